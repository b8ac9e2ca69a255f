/// <summary>Ends the player's role for good. So that nobody does it by mistake, he has to type a word.</summary>
public class ZTMsgBoxUserDelete : AccountForm
{
    private const string Word = "DELETE";

    public InputField inputDelete;

    /// <summary>Says which word.</summary>
    public SceneObject msgTips;

    protected override InputField[] fields => [inputDelete];

    public static VaelModalDialog? ShowWindow() => VaelModalDialogManager.ShowWindow("MessageBoxUserDelete");

    public override void Show(float animTime)
    {
        base.Show(animTime);
        msgTips.isActive = false;
    }

    public override void OnClickModify(VaelButton b)
    {
        msgTips.isActive = inputDelete.text != Word;
        if (msgTips.isActive)
            inputDelete.Focus();
        else
            Send(b, UserAPI.Delete(), GameClient.LoginOut);
    }
}
