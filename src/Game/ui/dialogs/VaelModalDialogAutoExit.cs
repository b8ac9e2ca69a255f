/// <summary>Closes the dialog when a finger touches anything outside this object.</summary>
public class VaelModalDialogAutoExit : EngineComponent
{
    public ModalDialogExitCode defaultExitCode;
    public VaelModalDialog? modalDialog;

    public override void Start() => modalDialog = modalDialog.Live() ?? GetAbove<VaelModalDialog>();

    public override void Update()
    {
        if (modalDialog.Live() is { isEnableClose: true, shown: true } && OutsideTouch.Began(transform))
            Exit();
    }

    public void Exit() => DialogExit.Exit(this, modalDialog, defaultExitCode);
}
