/// <summary>Who plays? Most begin as guests. Only seen where the device knows nobody yet.</summary>
public class ZTFirstLoadingUserSignInPanel : EngineComponent
{
    private CanvasGroup _fader = null!;

    // A layout may do without any of these ways in.
    public VaelNetButton? buttonGuestEnter;
    public Button? buttonAccountSignIn;
    public Button? buttonNewRegister;
    public Button? buttonForgetPassword;

    /// <summary>For devices with a platform of their own.</summary>
    public Button? buttonSocialPlatformSignIn;

    public Text? textSocialPlatformSignIn;

    public UserSignInResult result { get; private set; } = new();

    private static string platform => VaelLocalization.Get("SocoalPlatformType", UserSocialPlatform.socialPlatformType);

    public override void Awake()
    {
        _fader = sceneObject.Need<CanvasGroup>();
        buttonGuestEnter.Live()?.AddListenerRspMode(OnClickGuestEnter);
        buttonAccountSignIn.Live()?.onClick += () => OpenForm("signin", ZTMsgBoxUserSignIn.ShowWindow);
        buttonNewRegister.Live()?.onClick += () => OpenForm("register", () => ZTMsgBoxUserRegister.ShowWindow(newOrGuest: true));
        buttonForgetPassword.Live()?.onClick += () => VaelLuaClient.instance.Call("WebTextMsgBox.ShowMessageBox", "forget-password", "");
        buttonSocialPlatformSignIn.Live()?.onClick += OnClickSocialPlatformSignIn;
        sceneObject.isActive = false;
    }

    public UserSignInResult Show()
    {
        ShowSocialPlatform();
        Appear(1);
        return result = new UserSignInResult();
    }

    public void Hide() => sceneObject.isActive = false;

    private void ShowSocialPlatform()
    {
        var isOffered = UserSocialPlatform.socialPlatformEnable;
        buttonSocialPlatformSignIn.Live()?.interactable = isOffered;
        textSocialPlatformSignIn.Live()?.text = isOffered
            ? VaelLocalization.FormatUIType("UserButton", "SocialPlatformSignIn", platform)
            : VaelLocalization.GetUI("UserButton", "SocialPlatformSignIndDisable");
    }

    private void OnClickGuestEnter(VaelButton b)
    {
        VaelAppTool.AnalyticsEvent("loading_signin_click_guest");
        var request = UserGlobalServer.NewGuest();
        request.AddRspSucc(_ => Finish()).AddRspFail(_ => Tips.Above(b, VaelLocalization.GetUI("UserErrorMsg", "ServerError")));
        buttonGuestEnter!.ClickRspMode_Request(request);
        FullScreenBlockController.ShowInputBlockRspWaitingScreen(request);
    }

    /// <summary>The panel gives way to a form, and comes back if that is closed without success.</summary>
    private void OpenForm(string name, Func<VaelModalDialog?> open)
    {
        VaelAppTool.AnalyticsEvent("loading_signin_click_" + name);
        _fader.interactable = false;
        Tween.Fade(_fader, 0, 0.2f).From(1).Unscaled().Then(Hide);
        ZTAudioPlayer.PlayOneShot(ZTAudio.UIButtonClick);
        open()!.SetExitCallback(form =>
        {
            if (form.exitCode == ModalDialogExitCode.Ok)
                Finish();
            else
                Appear(0.5f);
        });
    }

    private void OnClickSocialPlatformSignIn()
    {
        VaelAppTool.AnalyticsEvent("loading_signin_click_register");
        ZTAudioPlayer.PlayOneShot(ZTAudio.UIButtonClick);
        var block = FullScreenBlockController.instance!.greyBlockMask;
        block.Show();
        UserSocialPlatform.SignIn(
            () =>
            {
                Finish();
                block.Hide();
            },
            code =>
            {
                Tips.Above(buttonSocialPlatformSignIn!, TextUtils.Labelled(platform, RspCodeBasic.GetMsg(code)));
                block.Hide();
            });
    }

    private void Appear(float seconds)
    {
        sceneObject.isActive = _fader.interactable = true;
        Tween.Fade(_fader, 1, seconds).From(0).Unscaled();
    }

    private void Finish()
    {
        Hide();
        result.isDone = true;
    }
}
