/// <summary>The one session with the game server. It lives as long as the program, and finds its way back after a fault or a lost line.</summary>
public partial class GameClient : EngineComponent
{
    /// <summary>Seconds that a button waits after it sent something whose answer it doesn't need.</summary>
    public const float ANRequestButtonWaitTime = 0.2f;

    /// <summary>Which files of the game are installed; the server may refuse old ones.</summary>
    public static string urListMD5 = "";
    public static string urdataTime = "";

    /// <summary>The player signed out, whether by his own wish or the channel's.</summary>
    public static Action? onSignedOut;

    private static GameClient? _instance;

    private readonly LoadTaskQueue _loginTaskList = new();
    private VaelSocketIOClient _ioClient = null!;
    private VaelRTRequestManager _rtReqMgr = null!;
    private VaelANRequestManager _anReqMgr = null!;
    private Func<string, bool>? _onLoginComplete;
    private Action<string>? _onUserSignOut;
    private Action? _onBeforeQuitClose;

    /// <summary>Since the last start: from then on the session mends itself, until then the start of the game sees to failures.</summary>
    private bool _wasLoggedIn;

    static GameClient() => GameLoop.onReset += () =>
    {
        urListMD5 = "";
        urdataTime = "";
        onSignedOut = null;
        VaelNetworkTime.Forget();
    };

    public static bool isInstanced => _instance != null;

    /// <summary>What carries the session; null without one.</summary>
    public static SceneObject? SceneObject => _instance.Live()?.sceneObject;

    public static VaelSocketIOClient IOClient => _instance!._ioClient;
    public static VaelRTRequestManager RTRequestManager => _instance!._rtReqMgr;
    public static VaelANRequestManager ANRequestManager => _instance!._anReqMgr;
    public static LoginState loginState => _instance == null ? LoginState.Init : _instance._state.name;

    /// <summary>0 to 1.</summary>
    public static float loginProgress => _instance!._loginTaskList.progress;

    public static bool isLoginOK => loginState == LoginState.OK;
    public static bool isInBackgroundPulling =>
        loginState is LoginState.BackgroundPullWaitReconnect or LoginState.BackgroundPullReady or LoginState.BackgroundPulling;

    public static bool isLoginRunnable => isLoginOK || isInBackgroundPulling;
    public static bool isInLogining =>
        loginState is LoginState.NoLogin or LoginState.Logining or LoginState.ReloginWaitTime or LoginState.ReloginWaitReconnect;

    /// <summary>The player can only wait or go back: the session's screens cover all others.</summary>
    public static bool isCovering =>
        isInLogining || loginState == LoginState.Error || isUnsaved || NetProblemGameStop.isInError || (isLoginRunnable && ANRequestManager.inBusy);

    /// <summary>Once his battle is decided a player waits for the server as in the lobby.</summary>
    internal static bool isFighting => GameState.isInBattle && !Battle.isOver;

    public static bool isConnectionOK => _instance != null && _instance._ioClient.isConnetOK;

    /// <summary>A player who was in the lobby has no line, or logs in again.</summary>
    public static bool isInTrouble => _instance != null && _instance._wasLoggedIn && (!isLoginOK || !isConnectionOK);

    /// <summary>A request is sent or waits to be.</summary>
    public static bool isInRspWaiting => _instance != null && (RTRequestManager.inRspWaiting || ANRequestManager.hasTask);

    /// <summary>Whether the player's data may be changed now.</summary>
    public static bool allowDataAPI =>
        (isLoginRunnable || loginState == LoginState.Logining) && !_instance!.hasFault;

    private bool hasFault => _rtReqMgr.rspError || _anReqMgr.rspError || VaelNetworkTime.isStateError || GameClientSideError.isError;

    /// <summary>Makes the session, unless there is one.</summary>
    public static void Create()
    {
        if (_instance == null)
            new SceneObject("GameClient").Add<GameClient>();
    }

    /// <param name="onLoginComplete">Gets the role's id; false refuses the login.</param>
    /// <param name="onUserSignOut">Gets the role's id.</param>
    /// <param name="onBeforeQuitClose">The last moment in which the server can be told something.</param>
    public static void SetCallback(Func<string, bool>? onLoginComplete, Action<string>? onUserSignOut, Action? onBeforeQuitClose)
    {
        if (_instance != null)
        {
            _instance._onLoginComplete = onLoginComplete;
            _instance._onUserSignOut = onUserSignOut;
            _instance._onBeforeQuitClose = onBeforeQuitClose;
        }
    }

    /// <summary>Makes it ready for a new start of the game.</summary>
    public static void Init()
    {
        CallScript("Init");
        IOClient.Init();
        _instance!.Rest();
    }

    /// <summary>Cuts the line.</summary>
    public static void Close()
    {
        CallScript("Close");
        IOClient.Close();
    }

    /// <summary>Ends the session; <see cref="Init"/> begins the next one.</summary>
    public static void Free()
    {
        _instance!.Rest();
        Close();
        CallScript("Free");
        IOClient.Free();
    }

    /// <summary>The player leaves his account.</summary>
    /// <param name="userAgentLogout">Whether the channel's login is left too.</param>
    public static void SignOut(bool userAgentLogout = true)
    {
        CallScript("SignOut");
        if (userAgentLogout)
            UserAgentTool.Logout(_instance!.SignOutNow);
        else
            _instance!.SignOutNow();
        VaelAppTool.AnalyticsEvent(VaelAnalyticsServerInterface.Event_Logout);
    }

    /// <summary>The role is gone, the account stays.</summary>
    public static void LoginOut()
    {
        CallScript("LoginOut");
        _instance!.SayGoodbye();
        Free();
        ScreenLoading.GotoFirstLoading(false);
        VaelAppTool.AnalyticsEvent(VaelAnalyticsServerInterface.Event_Logout);
    }

    /// <summary>What every request to the game server begins with.</summary>
    public static JsonNode GenReqJson()
    {
        var (account, role) = (DataUser.instance, ZTWorldData.user);
        var request = new JsonNode { ["v"] = ZTConst.version };
        request.SetText("id", account?.id);
        request.SetText("token", role?.token);
        if (account is { useUserAgentLogin: true })
            request["aid"] = account.userAgentId;
        request.SetText("roleName", role?.roleName);
        request.SetFlag("robot", role?.robot);
        request.SetFlag("super", role?.super);
        if (role is { robot: true } or { super: true })
            request["gid"] = account?.gid;
        return request;
    }

    public override void Awake()
    {
        _instance = this;
        sceneObject.KeepAcrossScenes();
        SecurityCfg.Init();
        _ioClient = VaelSocketIOClient.Create("MainSocketIO", sceneObject);
        _ioClient.onConnected = OnConnected;
        _ioClient.onDisconnected = OnDisconnected;
        _ioClient.onBeforQuitClose = OnBeforeQuitClose;
        _rtReqMgr = VaelRTRequestManager.Create(_ioClient, sceneObject);
        _anReqMgr = VaelANRequestManager.Create(
            _ioClient, ServerINI.instance.GetInt("ANRequest.QueueCountToWait", -1), ServerINI.instance.GetFloat("ANRequest.TimeToWait", -1), sceneObject);
        VaelNetworkTime.Create(_ioClient, sceneObject);
        GameLoop.hasLastWork = SendsLastChanges;
        LinkPlayerData();
        Rest();
    }

    public override void Update()
    {
        if (_state.name == LoginState.NoLogin && isConnectionOK)
            BeginLogin();
        if (_state is Absence { name: LoginState.BackgroundPullReady } absence && isConnectionOK)
            BeginPull(absence);

        _state.waited += EngineTime.unscaledDeltaTime;
        switch (_state.name)
        {
            case LoginState.Logining or LoginState.BackgroundPulling:
                _loginTaskList.OnUpdate();
                break;
            case LoginState.OK:
                FoldErrors();
                break;
            case LoginState.ReloginWaitTime:
                WaitForRelogin();
                break;
            case LoginState.NoLogin or LoginState.ReloginWaitReconnect:
                WaitForLine();
                break;
            case LoginState.BackgroundPullWaitReconnect:
                WaitToSave((Absence)_state);
                break;
            case LoginState.Error:
                WaitForQuit();
                break;
        }
    }

    private static void CallScript(string name) => VaelLuaClient.instance.Live()?.Tell("GameClient2." + name);

    private void Rest()
    {
        Clear();
        _state = new(LoginState.Init);
        _wasLoggedIn = false;
    }

    /// <summary>Drops all that is under way, and all errors.</summary>
    private void Clear()
    {
        (_state as Absence)?.Stop();
        _loginTaskList.Clear();
        _rtReqMgr.Clear();
        _anReqMgr.Clear();
        VaelNetworkTime.Clear();
        FullScreenBlockController.Clear();
        GameClientSideError.Clear();
    }

    private void SignOutNow()
    {
        _onUserSignOut?.Invoke(DataUser.instance?.id ?? "");
        SayGoodbye();
        Free();
        DataUser.instance?.SignOutClear();
        onSignedOut?.Invoke();
        ScreenLoading.GotoFirstLoading(false);
    }

    private void SayGoodbye()
    {
        if (_state.name is LoginState.Logining or LoginState.OK)
            UserAPI.LogOut();
    }

    /// <summary>Refits and technologies wait a little for further ones; whoever closes the game keeps them all the same.</summary>
    private static bool SendsLastChanges()
    {
        ZTWorldData.LazyPush();
        if (isLoginOK)
            ZTWorldData.talentTech.LazyPush();
        return isLoginOK && isInRspWaiting;
    }

    private void OnBeforeQuitClose()
    {
        VaelAppTool.AnalyticsEvent(VaelAnalyticsServerInterface.Event_Logout);
        _onBeforeQuitClose?.Invoke();
        SayGoodbye();
    }
}
