/// <summary>The window of the testers: console, log, events and reports, and the switches of the debug mode.</summary>
public class ClientDebugPanel : EngineComponent
{
    private static readonly VaelLogLevel[] _levels = [VaelLogLevel.Debug2, VaelLogLevel.Debug, VaelLogLevel.Info2, VaelLogLevel.Info];

    public Button buttonClose;
    public Button buttonColseDebugMode;
    public Dropdown dropdownLogLevel;
    public Toggle toggleFileLog;
    public Toggle toggleApiLog;
    public Toggle toggleDisableUserAgent;
    public Text? textFileLogPath;

    /// <summary>The console is the first of them.</summary>
    public VaelMultiPageFrame pages;

    public VaelLogCommandMainPanel commandPanel;
    public VaelLogEventListMainPanel eventPanel;
    public VaelLogReportListMainPanel reportPanel;

    /// <summary>Lists and console hear what happens from now on, whether they are seen or not.</summary>
    public void UsePanels()
    {
        VaelLogEventListMainPanel.Use(eventPanel);
        VaelLogReportListMainPanel.Use(reportPanel);
        VaelLogCommandMainPanel.Use(commandPanel);
        commandPanel.Init(Show);
    }

    public override void Awake()
    {
        buttonClose.onClick += Hide;
        buttonColseDebugMode.onClick += CancelDebugMode;
        dropdownLogLevel.options = [.. _levels.Select(level => $"{level}")];
        dropdownLogLevel.onChange += chosen => ClientDebugManager.SetLogLevel(_levels[chosen]);
        toggleFileLog.onChange += ClientDebugManager.SetFileLog;
        toggleApiLog.onChange += ClientDebugManager.SetApiLog;
        toggleDisableUserAgent.onChange += ClientDebugManager.SetDisableUserAgent;
        textFileLogPath.Live()?.text = "log-path: " + DataFolder.persistent;
    }

    /// <summary>Who copies something from the log hands this on with it.</summary>
    public override void OnEnable()
    {
        var (account, role) = (DataUser.instance, ZTWorldData.user);
        VaelLog.userInfoMsg = (account.useUserAgentLogin ? $"AgentId = {account.userAgentId}\n" : "")
            + $"UserId = {account.id}\nServerId = {(role.init ? role.serverDebugInfo : "NULL")}\nDeviceId = {Device.id}\nDeviceModel = {Device.model}\n";
    }

    public void Show() => Show("");

    /// <param name="cmd">Beginning of a command.</param>
    public void Show(string cmd)
    {
        sceneObject.isActive = true;
        // The list ends there: who opens this window wants to see that much at least.
        if (VaelLog.level > VaelLogLevel.Info)
            ClientDebugManager.SetLogLevel(VaelLogLevel.Info);
        dropdownLogLevel.SetQuietly(Array.IndexOf(_levels, VaelLog.level));
        toggleFileLog.SetQuietly(ClientDebugManager.fileLog);
        toggleApiLog.SetQuietly(ClientDebugManager.apiLog);
        toggleDisableUserAgent.SetQuietly(ClientDebugManager.disableUserAgent);
        pages.InitPage(0);
        commandPanel.Show(cmd);
    }

    public void Hide() => sceneObject.isActive = false;

    public void CancelDebugMode()
    {
        Hide();
        ClientDebugManager.CancelDebugMode();
        if (UserGlobalServer.instance != null)
            UserGlobalServer.DebugModeCancel().AddRspSucc(_ => VaelLog.Info("DebugModeCancel Succ")).AddRspFail(_ => VaelLog.Info("DebugModeCancel Fail"));
    }
}

/// <summary>Opens it.</summary>
public class ClientDebugPanelEntryButton : EngineComponent
{
    public ClientDebugPanel panel;

    public override void Awake() => Get<Button>()!.onClick += panel.Show;
}

/// <summary>For scripts.</summary>
public static class ClientDebug
{
    public static void ShowDebugWindow() => ClientDebugManager.instance.Live()?.debugPanel.Show();
    public static void HideDebugWindow() => ClientDebugManager.instance.Live()?.debugPanel.Hide();
}
