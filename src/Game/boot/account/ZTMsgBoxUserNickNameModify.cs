/// <summary>Gives the player's role another name.</summary>
public class ZTMsgBoxUserNickNameModify : AccountForm
{
    public InputField inputNickName;

    /// <summary>Why he is asked.</summary>
    public Text textMsg;

    /// <summary>How often he still may.</summary>
    public Text? textNickNameModifyTips;

    protected override InputField[] fields => [inputNickName];
    protected override bool isTyped => inputNickName.text != ZTWorldData.user.nickName;

    public enum MsgType
    {
        /// <summary>He has no name yet.</summary>
        NoNameAutoTips = 0,

        /// <summary>By his own wish.</summary>
        UIEnter = 1,
    }

    public static VaelModalDialog? ShowWindow(MsgType msgType)
    {
        var dialog = VaelModalDialogManager.ShowWindow("MessageBoxUserNickNameModify");
        if (dialog.Live() is ZTMsgBoxUserNickNameModify form)
        {
            form.Init(msgType);
            if (msgType == MsgType.NoNameAutoTips)
                form.StayForNow();
        }

        return dialog;
    }

    public void Init(MsgType msgType)
    {
        textMsg.text = VaelLocalization.GetUI("User", "NickNameModifyMsg_" + msgType);
        inputNickName.text = ZTWorldData.user.nickName;
        inputNickName.Focus();
        inputNickName.MarkAll();
    }

    public override void Show(float animTime)
    {
        base.Show(animTime);
        var left = ZTWorldData.user.nickNameModifyCount;
        if (textNickNameModifyTips != null)
            textNickNameModifyTips.text = DataUser.instance.isGuest || left < 1
                ? ""
                : VaelLocalization.FormatUIType("User", "NickNameModifyTipsTextFormat", left);
    }

    public override void OnClickModify(VaelButton b)
    {
        var name = inputNickName.text.Trim();
        if (ZTUtils.NameInputCheck(name, out var problem, out var isBad))
        {
            Send(b, UserAPI.NickNameModify(name), () => VaelFacade.instance.SendMessageCommand("GuildSystem.Refresh"), _ => inputNickName.Focus());
            return;
        }

        Tips.Below(b, problem);
        if (isBad)
            inputNickName.text = "";
        inputNickName.Focus();
    }
}
