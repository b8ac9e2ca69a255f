/// <summary>Closes the dialog when the shade behind it is clicked; what lies on the shade doesn't count.</summary>
public class VaelModalDialogBlockExit : EngineComponent, IPointerClick
{
    public ModalDialogExitCode defaultExitCode;
    public VaelModalDialog? modalDialog;

    public override void Start() => modalDialog = modalDialog.Live() ?? GetAbove<VaelModalDialog>();

    public virtual void OnPointerClick(PointerEvent eventData)
    {
        if (modalDialog.Live() is { isEnableClose: true, shown: true } dialog && eventData.hit == sceneObject)
            DialogExit.Exit(this, dialog, defaultExitCode);
    }
}
