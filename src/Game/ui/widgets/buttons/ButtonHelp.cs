/// <summary>Explains something: the texts with this key are in the types "HelpTitle" and "HelpDesc".</summary>
public class ButtonHelp : EngineComponent
{
    public string textKey;

    public override void Awake() => Get<Button>()!.onClick += Click;

    public void Click()
    {
        ZTAudioPlayer.PlayOneShot(ZTAudio.UIButtonClick);
        if (VaelModalDialogManager.ShowWindow("MessageBoxHelp").Live() is not VaelMessageBox box)
            return;
        box.ShowOK("OK");
        box.ShowMsgWithText(VaelLocalization.FormatUIType("HelpDesc", textKey));
        box.ShowLabelWithText(VaelLocalization.FormatUIType("HelpTitle", textKey));
    }
}
