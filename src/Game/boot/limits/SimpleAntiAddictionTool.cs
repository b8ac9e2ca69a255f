/// <summary>
/// Where the law asks for it: players prove who they are before they play, and minors neither pay nor play for more than three hours a day.
/// The channel's switch "SimpleAntiAddiction" turns it on.
/// </summary>
public class SimpleAntiAddictionTool : EngineComponent
{
    private const string Module = "AntiAddiction";
    private const float LongestPlayMinutes = 180;
    private const float SlideSeconds = 0.15f;

    private static SimpleAntiAddictionTool? _instance;
    private static bool _isBegun;

    public RealNameAuthenticatePanel panelRealname;
    public GameTimeLimitPanel panelGameTimeLimit;

    static SimpleAntiAddictionTool() => GameLoop.onReset += () =>
    {
        _isBegun = false;
        isOpen = false;
        gamePlayingTimeLimit = false;
        isRealnameAuthenticateSucc = false;
    };

    public static bool isOpen { get; private set; }

    /// <summary>Today's time is used up.</summary>
    public static bool gamePlayingTimeLimit { get; private set; }

    /// <summary>Since this sign-in.</summary>
    public static bool isRealnameAuthenticateSucc { get; private set; }

    private static bool isMinor => DataUser.instance.rnAgeLimit is 1 or 2 or 3;

    public static void Init()
    {
        isOpen = VaelAppTool.cfg!.GetAppConfigBool("SimpleAntiAddiction");
        if (!isOpen)
            VaelLog.MInfo(Module, "SimpleAntiAddiction is disable, skip init");
        if (!isOpen || _isBegun)
            return;
        VaelLog.MInfo(Module, "Init");
        VaelNetworkTime.onPlayTime = GameTimeCheck;
        GameClient.onSignedOut = Logout;
        Resources.Load<SceneObject>("GUI/Prefab/PlayLimits")!.Copy();
        _isBegun = true;
        gamePlayingTimeLimit = false;
        isRealnameAuthenticateSucc = false;
    }

    /// <summary>Somebody has signed in. The start of the game waits until he is known.</summary>
    public static void Login()
    {
        Init();
        if (!isOpen)
            return;
        VaelLog.MInfo(Module, $"Login: {DataUser.instance.gid} : rnPass={DataUser.instance.rnPass}");
        isRealnameAuthenticateSucc = DataUser.instance.rnPass;
        if (!isRealnameAuthenticateSucc)
            AskRealName(allowQuit: false);
    }

    public static void Logout()
    {
        if (!isOpen)
            return;
        VaelLog.MInfo(Module, "Logout");
        gamePlayingTimeLimit = false;
        isRealnameAuthenticateSucc = false;
    }

    public static void OpenRealName()
    {
        if (isOpen && !DataUser.instance.rnPass)
            AskRealName(allowQuit: true);
    }

    /// <summary>Whether the player may pay.</summary>
    public static bool PayLimitCheck(int price)
    {
        if (!isOpen || !isMinor)
            return true;
        VaelAppTool.SystemUtilsShowMessage(VaelLocalization.GetUI("RealName", "NoPayment"));
        return false;
    }

    /// <param name="gameTodayMinute">As the server counts it.</param>
    public static void GameTimeCheck(float gameTodayMinute)
    {
        if (_instance == null || !isOpen || gameTodayMinute < LongestPlayMinutes || !isMinor)
            return;
        gamePlayingTimeLimit = true;

        // The server tells it again and again; the countdown goes on.
        if (!_instance.panelGameTimeLimit.sceneObject.isActive)
            _instance.panelGameTimeLimit.Show(VaelLocalization.GetUI("RealName", "TimeIsUp"));
    }

    public static bool ChatLimitCheck() => true;
    public static void OnPaySucc(int price) { }

    public override void Awake()
    {
        _instance = this;
        sceneObject.KeepAcrossScenes();
        panelRealname.sceneObject.isActive = panelGameTimeLimit.sceneObject.isActive = false;
    }

    private static void AskRealName(bool allowQuit) => _instance!.panelRealname.Show(() => isRealnameAuthenticateSucc = true, allowQuit, SlideSeconds);
}
