/// <summary>Makes the button beside it an answer of its dialog.</summary>
public class VaelModalDialogButton : EngineComponent
{
    /// <summary>The answer.</summary>
    public ModalDialogExitCode mb;

    /// <summary>Played in place of the answer's usual sound.</summary>
    public string audioName = "";
    public AudioClip? clipAudio;

    /// <summary>The dialog around the button, unless a template names another one.</summary>
    public VaelModalDialog? dialog;

    public override void Awake() => Get<Button>()!.onClick += OnClick;

    public override void Start() => dialog = dialog.Live() ?? GetAbove<VaelModalDialog>();

    private void OnClick()
    {
        if (dialog.Live() is { isEnableClose: false })
            return;
        if (clipAudio != null && audioName == "" && dialog.Live()?.audioDict?.ContainsKey(mb) != true)
            VaelUISoundPlayer.Play(clipAudio);
        else
            DialogExit.PlaySound(dialog, mb, audioName);
        DialogExit.ExitTop(this, mb);
    }
}
