using System.Collections;
using static ZTFirstLoadingState;

/// <summary>Takes the game from a cold start to the lobby, one step after the other.</summary>
public partial class ZTFirstLoading : EngineComponent
{
    private const string Agreed = "FirstLoading_firstShowAgreement";
    private const string Background = "Background";

    /// <summary>Some steps are done once in a process, however often this scene comes back. The last three are done anew when the content is at fault.</summary>
    private static bool _isAppSetUp, _areServicesSetUp, _isUpdated, _isGameMade, _hasTables;

    private static bool _isContentBroken;

    private static int _failedUpdates;

    private readonly VaelPerfBool _newInstall = new("FirstLoading_newInstall");

    private EntryInfo _entry = null!;
    private StepTask _start = null!;

    /// <summary>Seen until the player enters.</summary>
    private SceneObject _menu = null!;

    private ZTFirstLoadingUserSignInPanel _signInPanel = null!;
    private ZTFirstLoadingServerSelectMainPanel _serverPanel = null!;

    static ZTFirstLoading() => GameLoop.onReset += () =>
    {
        _isAppSetUp = false;
        _areServicesSetUp = false;
        _isGameMade = false;
        _isUpdated = false;
        _failedUpdates = 0;
        _hasTables = false;
        _isContentBroken = false;
    };

    private static Transform uiRoot => ZTFirstLoadingUIPanel.instance!.uiRoot.transform;

    public static void LoadingAnalyticsEvent(string eventName) => VaelAppTool.AnalyticsEvent("loading_" + eventName);

    public override void Start() => _start = StartTask(Begin());

    /// <summary>A fault of the game must not leave the player before a picture that waits for ever.</summary>
    public override void Update()
    {
        // Whoever goes back to the first screen takes the panels away at once. This start ends with them, the next one brings its own.
        if (!ZTFirstLoadingUIPanel.isShown)
            StopAllTasks();
        else if (_start.isDone && !gameInitAndLoginOK && !isGameStartError)
            FailContent("GameInitLoad");
    }

    private IEnumerator Begin()
    {
        _watchTotal.Restart();
        GameLoader.LoadingEnter();
        Reset();
        progress = -1;

        // The first picture comes before all that takes time.
        yield return null;
        AppSystemConfigSetup();
        ResetTempWatch();
        LoadBackground();
        SendStage("MC_OptionLoaded");
        NoteStep("LoadBackground");
        yield return null;
        yield return WaitForAgreement();
        ResetTempWatch();
        AppChlModuleSetup();
        while (!VaelAppTool.IsInitOK() || !FullScreenBlockController.CheckAppFaultQuitTime())
            yield return null;

        foreach (var step in (Func<IEnumerator>[])[AskEntry, URUpdate, LoadAB, StartGame])
        {
            yield return step();
            if (isGameStartError)
                yield break;
        }

        NoteTotal("Game Init Complete");
        LoadingAnalyticsEvent("signin_start");

        // Tables take a moment. Until the player has said who he is and where he plays, they are there.
        var loading = StartTask(LoadGame());
        while (!gameInitAndLoginOK && !isGameStartError)
        {
            yield return SignIn();
            if (!isGameStartError)
                yield return ChooseServer();
            if (!isGameStartError && _server is not null)
                yield return Enter(loading);
        }
    }

    private void AppSystemConfigSetup()
    {
        _newInstall.Load(true);
        if (_isAppSetUp)
            return;
        GameLoader.AppSystemConfigSetup();
        GameLoader.WarmUpLetters();
        VaelAppTool.InitChlCfg();
        VaelFacade.Init();
        VaelResourceManager.Create_Resources();
        _isAppSetUp = true;
    }

    /// <summary>Once for each device.</summary>
    private static IEnumerator WaitForAgreement()
    {
        var isNeeded = VaelPerfBool.Create(Agreed, true);
        if (!isNeeded)
            yield break;
        ZTMsgBoxUserAgreement.ShowWindow(showOrAgree: false);
        while (!ZTMsgBoxUserAgreement.agree)
            yield return null;
        isNeeded.Set(false);
    }

    private void AppChlModuleSetup()
    {
        if (_areServicesSetUp)
            return;
        _areServicesSetUp = true;
        NoteService("VaelAppTool.InitSystemUtils()");
        VaelAppTool.InitSystemUtils();
        NoteService("VaelAppTool.AnalyticsInit()");
        VaelAppTool.AnalyticsInit();
        NoteService("VaelAppTool.AutoAdsInit()");
        VaelAppTool.AutoAdsInit(null, null, null, null);
        VaelAppTool.AutoAdsApplyFromAppConfig("AdsInterstitialWeight", "AdsRewardedVideoWeight", "AdsWeightRandom");
        VaelAppTool.AutoAdsPrepareInterstitial();
        VaelAppTool.AutoAdsPrepareRewardedVideo();
        NoteService("UserAgentTool.Init");
        UserAgentTool.Init();
        UserSocialPlatform.socialPlatformEnable = false;
        UserSocialPlatform.socialPlatformType = "";
        if (_newInstall)
            VaelAppTool.AnalyticsSetNewInstall();
        LoadingAnalyticsEvent("appCofigure");

        static void NoteService(string call) => VaelLog.Debug("AppCofigure: " + call);
    }

    /// <summary>Scripts, sounds and the panels of the start.</summary>
    private IEnumerator StartGame()
    {
        LoadingAnalyticsEvent("luaSetup");
        if (!_isGameMade)
        {
            stateDesc = Words("LuaSetup") + "...";
            yield return null;
            ResetTempWatch();
            VaelResourceManager.ForgetContent();
            try
            {
                (VaelLuaClient.instance.Live() ?? VaelLuaClient.Create()).Init();
            }
            catch (LuaException e)
            {
                FailContent("LuaSetup", "FirstLoad.LuaSetup error: " + e.Message);
                yield break;
            }

            var time = elapsedTime;
            VaelLogEvent.Event("Loading", "LuaSetup-Time:" + time);
            NoteStep("LuaSetup", time);
        }

        CreateUI();
        if (!_isGameMade)
        {
            LoadingAnalyticsEvent("gameNew");
            GameLoader.New();
        }

        _isGameMade = true;
        NoteStep("Game_New_FirstTimeOnly");
        ZTAudioPlayer.PlayBGM("FirstLoading");

        LoadingAnalyticsEvent("gameInit");
        GameClient.SetCallback(null, null, null);
        GameClient.Init();
        GameLoader.Init(_entry);
        NoteStep("GameBasic_Init");
        if (!MainServerList.HasServerEntry())
            Fail("NoValidServer", "Stopped");
    }

    /// <summary>They come from the newest bundles, not with the scene.</summary>
    private void CreateUI()
    {
        WebTextServer.Create(_entry, GameClient.SceneObject!);
        Panel("FirstLoadingAnnouncementPanel");
        _menu = Panel("FirstLoadingMenuPanel");
        _serverPanel = Panel("FirstLoadingServerSelectMainPanel").Get<ZTFirstLoadingServerSelectMainPanel>()!;
        _signInPanel = Panel("FirstLoadingUserSignPanel").Get<ZTFirstLoadingUserSignInPanel>()!;

        static SceneObject Panel(string name)
        {
            if (uiRoot.Find(name) is { } made)
                return made.sceneObject;
            var panel = VaelResourceManager.instance.LoadAsset<SceneObject>("GUI/Prefab", name)!.Copy(uiRoot);
            panel.name = name;
            return panel;
        }
    }

    private static void SendStage(string message) => uiRoot.Find(Background)?.sceneObject.Broadcast(message);

    private static string Words(string key) => VaelLocalization.Get("InitState", key);

    /// <summary>One, two or three: whoever waits sees that something moves.</summary>
    private static string Dots(int step) => new('.', 1 + step % 3);

    /// <summary>The start is over, but not for good: the player reads why, and begins anew with one press.</summary>
    /// <param name="error">Names the words on the screen.</param>
    /// <param name="reason">Names those of the question.</param>
    private static void Fail(string error, string reason, string log = "", string detail = "")
    {
        if (log != "")
            VaelLog.Error(log);
        FailWith(VaelLocalization.Get("InitError", error), reason, detail);
    }

    /// <summary>Scripts or tables have failed, as an update may have brought them. The next try brings others if it can, and reads all of them anew.</summary>
    private static void FailContent(string error, string log = "")
    {
        _isContentBroken = true;
        _isUpdated = false;
        _isGameMade = false;
        _hasTables = false;
        Fail(error, "Init", log);
    }

    private static void FailWith(string words, string reason = "Stopped", string detail = "")
    {
        isGameStartError = true;
        progress = -1;
        stateDesc = words;
        ResetFirstLoading(reason, detail == "" ? words : detail);
    }

    public static void ResetFirstLoading(string reason, string errorMsg)
    {
        const int longest = 320;
        LoadingAnalyticsEvent("errorReset_" + reason);
        if (errorMsg.Length > longest)
            errorMsg = errorMsg[..longest] + "\n...";
        ((VaelMessageBox)VaelModalDialogManager.ShowWindow("MessageBoxFirstLoadingReset")!).Init()
            .ShowLabelWithText(VaelLocalization.GetUI("InitUI", "ResetTitle_" + reason))
            .ShowMsgWithText(VaelLocalization.FormatUIType("InitUI", "ResetText_" + reason, errorMsg))
            .ShowOK(skipsUpdate ? "SkipUpdate" : "TryAgain")
            .SetExitCallback(ModalDialogExitCode.Ok, _ => ScreenLoading.GotoFirstLoading(false));
    }
}
