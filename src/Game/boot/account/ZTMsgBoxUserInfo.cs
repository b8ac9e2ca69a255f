/// <summary>Who the player is, how his account can be opened, and all that he can change about it.</summary>
public class ZTMsgBoxUserInfo : EngineComponent
{
    private const string Name = "MessageBoxUserInfo";
    private const float Width = 1080;

    private VaelModalDialog _dialog = null!;

    /// <summary>What slides.</summary>
    public RectTransform mainPanel;

    public Image imageAvatar;
    public Text textNickName;
    public Text textLevel;

    // Each is seen only when it concerns the account.
    public SceneObject panelAccount;
    public SceneObject panelAccountUnregister;
    public SceneObject panelAnswers;
    public SceneObject panelAnswersUnregister;
    public SceneObject panelSocialPlatform;
    public SceneObject panelSocialPlatformNoBind;
    public SceneObject panelRealNameNeed;
    public SceneObject panelRealNamePass;

    public Button buttonNickNameModify;
    public Button buttonCopyUserId;
    public Button buttonPasswordModify;
    public Button buttonUserDelete;
    public Button buttonRegister;
    public Button buttonBind;
    public Button buttonSignOut;
    public Button buttonSignOutGuest;
    public Button buttonRealName;

    public Text textBindLabel;
    public Text textBindDesc;
    public Text textNoBindLabel;
    public Text textNoBindDesc;
    public Text textContact;
    public Text textGuest;

    private static DataUser user => DataUser.instance;
    private static string platform => VaelLocalization.Get("SocoalPlatformType", UserSocialPlatform.socialPlatformType);

    public static void ShowWindow() => VaelModalDialogManager.ShowWindow(Name);

    public override void Awake()
    {
        _dialog = Get<VaelModalDialog>()!;
        _dialog.showImp = Show;
        _dialog.hideImp = Hide;
        buttonNickNameModify.onClick += OnClickNickNameModify;
        buttonCopyUserId.onClick += OnClickCopyUserId;
        buttonPasswordModify.onClick += OnClickPasswordModify;
        buttonUserDelete.onClick += OnclickUserDelete;
        buttonRegister.onClick += OnClickRegister;
        buttonBind.onClick += OnClickBind;
        buttonSignOut.onClick += OnClickLoginOut;
        buttonSignOutGuest.onClick += OnClickLoginOut;
        buttonRealName.onClick += OnClickRealName;
    }

    public void Show(VaelModalDialog m, float animTime)
    {
        m.Show(0);
        _Show();
        mainPanel.SlideIn(0, Width, animTime);
    }

    public void Hide(VaelModalDialog m, float animTime) => mainPanel.SlideOut(0, Width, animTime, () => m.Hide(0));

    public void _Show()
    {
        textNickName.text = ZTWorldData.user.nickName;
        textLevel.text = VaelLocalization.FormatUIType("User", "LevelAndServer", ZTWorldData.playerBase.level, ZTWorldData.user.serverEntryName);
        imageAvatar.sprite = UserAvatar.Find(ZTWorldData.user.avatar);

        var isOurs = !user.useUserAgentLogin;
        panelAccount.isActive = buttonUserDelete.sceneObject.isActive = isOurs && user.isRegister;
        panelAccountUnregister.isActive = panelAnswersUnregister.isActive = isOurs && !user.isRegister;
        panelAnswers.isActive = !panelAnswersUnregister.isActive;
        panelRealNamePass.isActive = isOurs && SimpleAntiAddictionTool.isOpen && user.rnPass;
        panelRealNameNeed.isActive = isOurs && SimpleAntiAddictionTool.isOpen && !user.rnPass;
        textContact.text = string.Join(", ", new[] { Masked.Phone(user.phoneNumber), Masked.Mail(user.email) }.Where(text => text != ""));
        textGuest.text = VaelLocalization.GetUI("User", ServerINI.isAtHome ? "GuestDescAtHome" : "GuestDesc");
        ShowSocialPlatform();
    }

    public void OnClickNickNameModify() => Leave(() => ZTMsgBoxUserNickNameModify.ShowWindow(ZTMsgBoxUserNickNameModify.MsgType.UIEnter));
    public void OnClickPasswordModify() => Leave(ZTMsgBoxUserPasswordModify.ShowWindow);
    public void OnclickUserDelete() => Leave(ZTMsgBoxUserDelete.ShowWindow);
    public void OnClickRegister() => Leave(() => ZTMsgBoxUserRegister.ShowWindow(newOrGuest: false));

    public void OnClickBind()
    {
        Click();
        FullScreenBlockController.instance!.greyBlockMask.Show();
        UserSocialPlatform.Bind(
            (_, _) =>
            {
                Answer(mainPanel, "BindSuccMsg");
                _Show();
            },
            code => Answer(buttonBind, "BindFailMsg", ": " + RspCodeBasic.GetMsg(code)));

        static void Answer(Component where, string key, string more = "")
        {
            Tips.Above(where, VaelLocalization.FormatUIType("User", key, platform) + more);
            FullScreenBlockController.instance!.greyBlockMask.Hide();
        }
    }

    /// <summary>A guest loses his fleet with it.</summary>
    public void OnClickLoginOut()
    {
        Click();
        GuestSignOut.Ask(() => GameClient.SignOut(true));
    }

    public void OnClickRealName()
    {
        Click();
        _dialog.Exit(ModalDialogExitCode.Close);
        SimpleAntiAddictionTool.OpenRealName();
    }

    /// <summary>What helpers ask for.</summary>
    public void OnClickCopyUserId()
    {
        Clipboard.text = (user.useUserAgentLogin ? $"AgentId = {user.userAgentId}\n" : "")
            + $"UserId = {user.id}\nServerId = {ZTWorldData.user.serverDebugInfo}\nDeviceId = {Device.id}\nDeviceModel = {Device.model}\n";
        Click();
        Tips.Above(buttonCopyUserId, VaelLocalization.GetUI("User", "DetailsCopied"));
    }

    private static void Click() => ZTAudioPlayer.PlayOneShot(ZTAudio.UIButtonClick);

    /// <summary>To a form of the account, and back when that is closed. Whoever opened this window hears only of its real end.</summary>
    private void Leave(Func<VaelModalDialog?> open)
    {
        Click();
        var opener = _dialog.exitCall;
        _dialog.exitCall = null;
        _dialog.Exit(ModalDialogExitCode.Close);
        open().Live()?.SetExitCallback(_ => VaelModalDialogManager.ShowWindow(Name)!.exitCall = opener);
    }

    private void ShowSocialPlatform()
    {
        var isOffered = UserSocialPlatform.socialPlatformEnable;
        panelSocialPlatform.isActive = false;
        panelSocialPlatformNoBind.isActive = isOffered && !user.isSocialPlatformBind;
        if (!isOffered)
            return;
        if (!user.isSocialPlatformBind)
        {
            textNoBindLabel.text = VaelLocalization.FormatUIType("User", "NoBindLabel", platform);
            textNoBindDesc.text = VaelLocalization.FormatUIType("User", "NoBindDesc", platform);
            return;
        }

        textBindLabel.text = VaelLocalization.FormatUIType("User", "BindLabel", platform);
        UserSocialPlatform.BindQuery(
            name => ShowBind(VaelLocalization.FormatUIType("User", "BindDesc_Current", platform, name)),
            () => ShowBind(VaelLocalization.FormatUIType("User", "BindDesc_Other", platform)),
            code => ShowBind(TextUtils.Labelled(VaelLocalization.FormatUIType("User", "BindDesc_Fail", platform), RspCodeBasic.GetMsg(code))));

        void ShowBind(string words)
        {
            panelSocialPlatform.isActive = true;
            textBindDesc.text = words;
        }
    }
}
