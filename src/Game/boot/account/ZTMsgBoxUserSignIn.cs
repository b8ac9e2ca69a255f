/// <summary>Lets somebody in who has an account.</summary>
public class ZTMsgBoxUserSignIn : AccountForm
{
    public InputField inputPhoneNumberOrEMail;
    public InputField inputPassword;
    public Toggle toggle;

    protected override InputField[] fields => [inputPhoneNumberOrEMail, inputPassword];
    protected override bool isSentFromAnywhere => true;

    public static VaelModalDialog? ShowWindow() => VaelModalDialogManager.ShowWindow("MessageBoxUserSignIn");

    public override void Show(float animTime)
    {
        base.Show(animTime);
        toggle.SetQuietly(false);
    }

    public override void OnClickModify(VaelButton b)
    {
        var account = inputPhoneNumberOrEMail.text.Trim();
        var isMail = account.Contains('@');
        if (!(isMail ? VaelStringTool.IsEmail(account) : VaelStringTool.IsPhoneNumber(account)))
            Refuse("PhoneNumberOrEMailInputInvalid", b, inputPhoneNumberOrEMail);
        else if (!toggle.isOn)
            Refuse("NeedAgreePrivacyAndAgreement", toggle);
        else
            Send(b, UserGlobalServer.SignIn(isMail ? "" : account, isMail ? account : "", Hash(inputPassword.text)), onFail: OnFail);
    }

    private void OnFail(int code)
    {
        VaelLog.Info("ZTMsgBoxUserSignIn.SignIn, rspMsg=" + RspCodeBasic.GetMsg(code));
        ZTAudioPlayer.PlayOneShot(ZTAudio.UIError);
        if (!RspCodeBasic.IsHttpOrNetworkError(code))
            inputPassword.Focus();
    }
}
