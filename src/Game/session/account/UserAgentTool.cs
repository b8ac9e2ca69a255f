/// <summary>Signs players in who have an account at the channel that sold the game: first there, then at our account service.</summary>
public static class UserAgentTool
{
    public const int LoginState_NoLogin = 9;
    public const int LoginState_LoginOK = 0;
    public const int LoginState_LoginWaiting = 1;
    public const int LoginState_LogoutWaiting = 2;

    /// <summary>The channel refused, or the player changed his mind.</summary>
    public const int LoginState_SDKFail = 3;

    /// <summary>The channel agreed, our service did not.</summary>
    public const int LoginState_LoginCheckFail = -2;

    /// <summary>
    /// Waits here between Logout and OnUserAgentLogout, which takes it out and clears it.
    /// </summary>
    private static Action? _onLogout;

    /// <summary>
    /// Static values outlive a reset of the game loop. All three go back together, so that the next
    /// run finds neither an old login nor a callback from before.
    /// </summary>
    static UserAgentTool() => GameLoop.onReset += () => (userAgentLoginState, userAgentSignRspCode, _onLogout) = (LoginState_NoLogin, 0, null);

    /// <summary>
    /// The starting value has to be written out: LoginOK is 0, so a plain int would begin as signed
    /// in.
    /// </summary>
    public static int userAgentLoginState { get; private set; } = LoginState_NoLogin;
    /// <summary>
    /// The code of the last login that ended; 0 again as soon as Login starts another.
    /// </summary>
    public static int userAgentSignRspCode { get; private set; }

    public static bool isUserAgentEnable => VaelAppTool.userAgent is not null;
    public static bool isUserAgentLogin => userAgentLoginState == LoginState_LoginOK;
    /// <summary>
    /// Tells that a login has ended, well or badly: 0, 3 and -2 count. NoLogin (9) and the two
    /// waiting states (1 and 2) do not.
    /// </summary>
    public static bool isUserAgentLoginCallComplete => userAgentLoginState is LoginState_LoginOK or LoginState_SDKFail or LoginState_LoginCheckFail;

    public static string logEventDetail =>
        $"userAgentLoginState={userAgentLoginState}\nuserAgentSignRspCode={userAgentSignRspCode}\nisUserAgentEnable={isUserAgentEnable}\n" +
        $"LoginState: NoLogin={LoginState_NoLogin},LoginOK={LoginState_LoginOK},LoginWaiting={LoginState_LoginWaiting}," +
        $"LogoutWaiting={LoginState_LogoutWaiting},SDKFail={LoginState_SDKFail},LoginCheckFail={LoginState_LoginCheckFail}";

    /// <summary>
    /// Hands over the callbacks through which the channel reports. Login and Logout only start
    /// something; these methods bring the result.
    /// </summary>
    public static void Init() =>
        VaelAppTool.InitUserAgent(OnUserAgentLoginSucc, OnUserAgentLoginFail, OnUserAgentLoginFailNotice, OnUserAgentLoginCancel, OnUserAgentLogout);

    /// <summary>
    /// Returns before there is a result; watch isUserAgentLoginCallComplete for the end. Without a
    /// channel nothing starts and the state stays as it was.
    /// </summary>
    public static void Login()
    {
        Note("Login: userAgentLoginState=" + userAgentLoginState);

        // The channel may know him since an earlier start of the game. That start's user is gone, so our service is asked again.
        if (VaelAppTool.userAgent is not { } agent || (isUserAgentLogin && DataUser.instance.signInSucc))
            return;
        // Set before agent.Login, because a channel that answers inside that call would otherwise
        // have its result overwritten with LoginWaiting.
        userAgentLoginState = LoginState_LoginWaiting;
        userAgentSignRspCode = 0;
        agent.Login();
    }

    /// <param name="onInitiativeCallLogOutSuccCallback">Called when that is done; at once if nobody is signed in there.</param>
    public static void Logout(Action? onInitiativeCallLogOutSuccCallback)
    {
        Note("Logout: userAgentLoginState=" + userAgentLoginState);
        // Only NoLogin spares the channel the call. After LoginCheckFail (-2), for example, the
        // channel had agreed to the user, so it is still asked to log him out.
        if (VaelAppTool.userAgent is not { } agent || userAgentLoginState == LoginState_NoLogin)
        {
            onInitiativeCallLogOutSuccCallback?.Invoke();
            return;
        }

        // State and callback must be in place before agent.Logout: OnUserAgentLogout knows by
        // LogoutWaiting that the game asked, and finds in _onLogout whom to tell.
        userAgentLoginState = LoginState_LogoutWaiting;
        _onLogout = onInitiativeCallLogOutSuccCallback;
        agent.Logout();
    }

    /// <summary>True when the channel sees to the end of the game itself.</summary>
    public static bool Exit()
    {
        Note("Exit: userAgentLoginState=" + userAgentLoginState);
        // Without a channel the comparison gives false, and the caller has to end the game.
        return VaelAppTool.userAgent?.Exit() == true;
    }

    /// <summary>
    /// Half of the way only: the state stays LoginWaiting until our service has answered too, and
    /// then End sets LoginOK or LoginCheckFail.
    /// </summary>
    public static void OnUserAgentLoginSucc(string userId, string loginData)
    {
        // This check and the next only write to the log; the sign-in goes on with the userId that
        // was passed in.
        if (VaelAppTool.userAgentId == "")
            VaelLog.Error("使用的可能是旧版本插件模块，新版本要求在login完成后，设置userAgentId");
        if (VaelAppTool.userAgent?.userProfile is null)
            VaelLog.Error("使用的可能是旧版本插件模块，新版本要求在login完成后，设置userProfile");
        Note($"OnUserAgentLoginSucc called: userId={userId}");
        if (UserGlobalServer.instance == null)
        {
            // Some channels sign in by themselves. The start of the game will ask again.
            VaelLog.Info("UserAgentTool.OnUserAgentLoginSucc, userServer or userData is not init, maybe sdk is auto login");
            return;
        }

        // UserAgentSignIn has already added its own handlers, which fill or clear the user's data;
        // these two come after them and only record how the login ended.
        UserGlobalServer.UserAgentSignIn(VaelAppTool.userAgent!.platformName, userId, loginData)
            .AddRspSucc(request => End(LoginState_LoginOK, request.rspCode, "OnUserAgentLoginSucc call UserAgentSignIn succ"))
            .AddRspFail(request => End(LoginState_LoginCheckFail, request.rspCode, "OnUserAgentLoginSucc call UserAgentSignIn-api fail"));
    }

    /// <summary>
    /// A refusal and a cancel end in the same state with the same code; only the text in the log
    /// tells them apart.
    /// </summary>
    public static void OnUserAgentLoginFail(string errorMsg) =>
        End(LoginState_SDKFail, RspCode.UserError_UserAgentSDKCallFail, "OnUserAgentLoginFail called: " + errorMsg);

    public static void OnUserAgentLoginCancel() => End(LoginState_SDKFail, RspCode.UserError_UserAgentSDKCallFail, "OnUserAgentLoginCancel called");
    /// <summary>
    /// Leaves the state alone, so a login that is waiting goes on waiting for one of the other
    /// callbacks.
    /// </summary>
    public static void OnUserAgentLoginFailNotice(string errorMsg) => Note("OnUserAgentLoginFailNotice called: " + errorMsg, VaelLogLevel.Error);

    public static void OnUserAgentLogout()
    {
        Note($"OnUserAgentLogout called: current userAgentLoginState={userAgentLoginState}. next-state is NoLogin");
        // Both values are taken out before the fields are reset, and the callback runs last. If it
        // calls Login or Logout at once, it starts from NoLogin and nothing here wipes what it
        // sets.
        var (wasAsked, onLogout) = (userAgentLoginState == LoginState_LogoutWaiting, _onLogout);
        userAgentLoginState = LoginState_NoLogin;
        _onLogout = null;
        // A logout the game asked for ends with the callback. One that comes from the channel
        // itself signs the player out of the game as well, with userAgentLogout false because the
        // channel is already done.
        if (wasAsked)
            onLogout?.Invoke();
        else if (GameClient.isInstanced)
            GameClient.SignOut(userAgentLogout: false);
    }

    /// <summary>
    /// Every finished login passes here. The fields are set before Note, since the event it sends
    /// reads them through logEventDetail.
    /// </summary>
    private static void End(int state, int code, string what)
    {
        userAgentLoginState = state;
        userAgentSignRspCode = code;
        Note($"{what}, userAgentLoginState={state}, userAgentSignRspCode={code}", state == LoginState_LoginOK ? VaelLogLevel.Debug : VaelLogLevel.Error);
    }

    /// <summary>
    /// Writes to the log and also sends an event, which carries the state at this moment.
    /// </summary>
    private static void Note(string what, VaelLogLevel level = VaelLogLevel.Debug)
    {
        VaelLog.Log(level, "UserAgentTool." + what);
        VaelLogEvent.Event("UserAgentTool", what, logEventDetail);
    }
}
