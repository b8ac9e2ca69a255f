/// <summary>
/// What testers may see and switch. It is on where a file of a certain name lies among the player's data, or where the account
/// service has turned it on for this player.
/// </summary>
public class ClientDebugManager : EngineComponent
{
    private const string Module = nameof(ClientDebugManager);
    private const string MarkerFile = "com.veldanoth.debug";

    /// <summary>With this word in the marker file, its owner is one of those who write the game.</summary>
    private const string DevMode = "devMode";

    private static readonly VaelPerfBool _enableFlag = new("ClientDebug_enableFlag");
    private static readonly VaelPerfBool _fileLog = new("ClientDebug_fileLog");
    private static readonly VaelPerfBool _apiLog = new("ClientDebug_apiLog");
    private static readonly VaelPerfBool _disableUserAgent = new("ClientDebug_disableUserAgent");
    private static readonly VaelPerfInt _uiLog = new("ClientDebug_uiLog");
    private static readonly VaelPerfInt _level = new("VaelLogLevel");

    /// <summary>It does not depend on the account service.</summary>
    private static bool _isMarked;

    private float _untilRead;

    static ClientDebugManager() => GameLoop.onReset += () =>
    {
        debugEnable = false;
        devMode = false;
        entryURL = "";
        _isMarked = false;
    };

    public static ClientDebugManager? instance { get; private set; }
    public static bool debugEnable { get; private set; }

    /// <summary>More switches, for those who write the game.</summary>
    public static bool devMode { get; private set; }

    /// <summary>Another first server from the next start on; empty for the usual one.</summary>
    public static string entryURL { get; private set; } = "";

    public static bool fileLog => _fileLog;
    public static bool apiLog => _apiLog;

    /// <summary>Nobody signs in at the channel.</summary>
    public static bool disableUserAgent => _disableUserAgent;

    public ClientDebugPanel debugPanel;

    /// <summary>Opens it.</summary>
    public SceneObject debugPanelEntry;

    public VaelLogReceiverErrorAPI errorAPIPanel;
    public VaelLogReceiverLogAPI logAPIPanel;
    public VaelLogReceiverErrorTextPanel errorTextPanel;
    public VaelLogReceiverTextListMainPanel logListPanel;

    /// <summary>The log over the game, where the account service asks for it.</summary>
    public VaelLogReceiverSimpleTextPanel logLinesPanel;

    public SceneObject clientStatePanel;
    public SceneObject devModePanel;
    public SceneObject debugModeLockPanel;

    /// <summary>At the beginning of each start of the game.</summary>
    public static void AppConfigureInit()
    {
        foreach (var flag in new[] { _enableFlag, _fileLog, _apiLog, _disableUserAgent })
            flag.Load(false);
        _uiLog.Load(0);
        var marker = Path.Combine(VaelPersistentFile.dataPath, MarkerFile);
        var (hasFile, hasApp) = (File.Exists(marker), VaelAppTool.systemUtils?.IsAppInstalled(MarkerFile) == true);
        devMode |= hasFile && File.ReadAllText(marker).Contains(DevMode, StringComparison.Ordinal);
        _isMarked = hasFile || hasApp;
        debugEnable = _isMarked || _enableFlag;
        _level.Load((int)VaelLogLevel.Info);
        VaelLog.level = (VaelLogLevel)_level.value;
        UserGlobalServer.onClientDebug = Load;
        (bool isSo, string what)[] summary =
        [
            (hasFile, "debugFileFound. "), (hasApp, "debugAppFound. "), (_enableFlag, "ClientDebug_enableFlag=1. "), (debugEnable, "Debug is enable. "),
            (true, $"logLevel = {VaelLog.level}. "), (fileLog, "fileLog = True. "), (apiLog, "apiLog = True. "),
            (_uiLog.value > 0, $"uiLog = {_uiLog.value}. "), (disableUserAgent, "disableUserAgent = True. "),
        ];
        VaelLog.MInfo(Module, "AppConfigureInit: " + string.Concat(summary.Where(piece => piece.isSo).Select(piece => piece.what)));
        if (instance == null)
            Resources.Load<SceneObject>("GUI/Debug/ClientDebug")!.Copy();
    }

    /// <summary>What the account service says about this player; null for nothing.</summary>
    public static void Load(JsonNode? clientDebug)
    {
        bool Flag(string name) => VaelJSONObjectReader.ReadBool(clientDebug, name);

        if (clientDebug is null)
        {
            _enableFlag.Set(false);
            debugEnable &= _isMarked;
        }
        else
        {
            _enableFlag.Set(Flag("debugEnable"));
            debugEnable |= _enableFlag;
            devMode = VaelJSONObjectReader.ReadBool(clientDebug, "devMode", devMode);
            entryURL = VaelJSONObjectReader.ReadStr(clientDebug, "entryURL", entryURL) ?? "";
            _uiLog.Set(VaelJSONObjectReader.ReadInt(clientDebug, "uiLog"));
        }

        // Who debugs this device has chosen for himself.
        if (!debugEnable)
        {
            _apiLog.Set(Flag("apiLog"));
            _fileLog.Set(Flag("fileLog"));
            _disableUserAgent.Set(Flag("disableUserAgent"));
            SetLogLevel(GetLogLevel(VaelJSONObjectReader.ReadStr(clientDebug, "logLevel") ?? ""));
            if (clientDebug is null)
                _uiLog.Set(0);
        }

        VaelLog.MInfo(Module, $"Load: {clientDebug?.ToString() ?? "null"}");
        instance.Live()?.Apply();
    }

    public static VaelLogLevel GetLogLevel(string name) =>
        Enum.TryParse<VaelLogLevel>(name, out var level) && $"{level}" == name && level <= VaelLogLevel.Error ? level : VaelLogLevel.Info;

    public static void SetLogLevel(VaelLogLevel level)
    {
        VaelLog.level = level;
        _level.Set((int)level);
    }

    public static void SetFileLog(bool yes) => Set(_fileLog, yes);
    public static void SetApiLog(bool yes) => Set(_apiLog, yes);
    public static void SetDisableUserAgent(bool yes) => Set(_disableUserAgent, yes);

    public static void CancelDebugMode()
    {
        debugEnable = false;
        foreach (var flag in new[] { _enableFlag, _fileLog, _apiLog, _disableUserAgent })
            flag.Set(false);
        SetLogLevel(VaelLogLevel.Info);
        instance.Live()?.Apply();
    }

    /// <summary>Only the first screens take the code.</summary>
    public static void EnableDebugModeLockPanel(bool yes) => instance.Live()?.debugModeLockPanel.isActive = yes;

    public override void Awake()
    {
        instance = this;
        sceneObject.KeepAcrossScenes();
        var collector = sceneObject.Need<VaelLogCollector>();
        foreach (var receiver in new VaelLogReceiver[] { errorAPIPanel, errorTextPanel, logAPIPanel, logListPanel, logLinesPanel })
            collector.AddRecevier(receiver);
        VaelLogReceiverErrorAPI.logSendAPI = HelperAPI.Bug;
        VaelLogReceiverLogAPI.logSendAPI = EntryServer.ClientLog;
        debugPanel.UsePanels();
        debugPanel.Hide();
    }

    public override void Start() => Apply();

    /// <summary>The level may be changed from outside while the game runs.</summary>
    public override void Update()
    {
        _untilRead -= EngineTime.unscaledDeltaTime;
        if (_untilRead > 0)
            return;
        _untilRead = 0.1f;
        VaelLog.level = (VaelLogLevel)Preferences.GetInt("VaelLogLevel", 0);
    }

    /// <summary>Shows what is switched on, and nothing else.</summary>
    public void Apply()
    {
        VaelLogCommand.SetDebug(debugEnable);
        VaelLogCommand.SetDevMode(devMode);
        ZT2BattlePlaySpeedButton.hasAllSteps = devMode;
        DebugPanelSelector.debug_v = debugEnable;
        DebugPanelSelector.debug_vv = devMode;
        debugPanelEntry.isActive = debugEnable;
        devModePanel.isActive = debugEnable && devMode;
        errorTextPanel.SetReceiveEnable(debugEnable || _uiLog.value > 0);
        logListPanel.SetReceiveEnable(debugEnable || _uiLog.value > 1);
        logLinesPanel.SetReceiveEnable(_uiLog.value > 1);
        clientStatePanel.isActive = debugEnable || _uiLog.value > 1;
        errorAPIPanel.SetReceiveEnable(true);
        logAPIPanel.SetReceiveEnable(apiLog);
        VaelLogEvent.writeFile = VaelLogReport.writeFile = fileLog;
    }

    private static void Set(VaelPerfBool flag, bool yes)
    {
        flag.Set(yes);
        instance.Live()?.Apply();
    }
}
