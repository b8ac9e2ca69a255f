/// <summary>Changes the password of a registered account.</summary>
public class ZTMsgBoxUserPasswordModify : AccountForm
{
    public InputField inputPasswordOld;
    public InputField inputPassword;
    public InputField inputPasswordConfirm;

    protected override InputField[] fields => [inputPasswordOld, inputPassword, inputPasswordConfirm];

    public static VaelModalDialog? ShowWindow() => VaelModalDialogManager.ShowWindow("MessageBoxUserPasswordModify");

    public override void OnClickModify(VaelButton b)
    {
        if (inputPassword.text.Length < passwordMinLength)
            Refuse("PasswordIsShort", inputPassword, inputPassword);
        else if (inputPasswordConfirm.text != inputPassword.text)
            Refuse("PasswordConfirmDismatch", inputPassword, inputPassword);
        else
            Send(b, UserGlobalServer.PasswordModify(Hash(inputPassword.text), Hash(inputPasswordOld.text)),
                () => ZTAudioPlayer.PlayOneShot(ZTAudio.UISucc), OnFail);
    }

    private void OnFail(int code)
    {
        ZTAudioPlayer.PlayOneShot(ZTAudio.UIError);
        Empty();
    }
}
