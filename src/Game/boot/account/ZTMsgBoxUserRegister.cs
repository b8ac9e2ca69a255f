/// <summary>Gives the player an account that other devices can use too: a new one, or the one he plays with as a guest.</summary>
public class ZTMsgBoxUserRegister : AccountForm
{
    private bool _newOrGuest;

    public InputField inputPhoneNumber;
    public InputField inputEmail;
    public InputField inputPassword;
    public InputField inputPasswordConfirm;
    public Toggle toggle;
    public Text textNote;

    protected override InputField[] fields => [inputPhoneNumber, inputEmail, inputPassword, inputPasswordConfirm];

    /// <param name="newOrGuest">False: the present guest registers.</param>
    public static VaelModalDialog? ShowWindow(bool newOrGuest)
    {
        var dialog = VaelModalDialogManager.ShowWindow("MessageBoxUserRegister");
        if (dialog.Live() is ZTMsgBoxUserRegister form)
            form._newOrGuest = newOrGuest;
        return dialog;
    }

    public override void Awake()
    {
        base.Awake();
        inputEmail.onEndEdit += text => inputEmail.text = text.ToLowerInvariant();
    }

    public override void Show(float animTime)
    {
        base.Show(animTime);
        textNote.text = VaelLocalization.GetUI("User", ServerINI.isAtHome ? "RegisterNoteAtHome" : "RegisterNote");
        toggle.SetQuietly(false);
    }

    public override void OnClickModify(VaelButton b)
    {
        var (mail, phone) = (inputEmail.text.Trim().ToLowerInvariant(), inputPhoneNumber.text.Trim());
        if (!VaelStringTool.IsEmail(mail))
            Refuse("EMailInputInvalid", inputEmail, inputEmail);
        else if (!VaelStringTool.IsPhoneNumber(phone))
            Refuse("PhoneNumberInvalid", inputPhoneNumber, inputPhoneNumber);
        else if (inputPassword.text.Length < passwordMinLength)
            Refuse("PasswordIsShort", inputPassword, inputPassword);
        else if (inputPasswordConfirm.text != inputPassword.text)
            Refuse("PasswordConfirmDismatch", inputPassword, inputPassword);
        else if (!toggle.isOn)
            Refuse("NeedAgreePrivacyAndAgreement", toggle);
        else
            Send(b, Register(phone, mail, Hash(inputPassword.text)), SimpleAntiAddictionTool.OpenRealName);
    }

    private VaelStdWebServiceRequest Register(string phone, string mail, string password) =>
        _newOrGuest ? UserGlobalServer.NewRegister(phone, mail, password) : UserGlobalServer.Register(phone, mail, password);
}
