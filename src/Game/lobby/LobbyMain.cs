using System.Collections;

/// <summary>
/// The lobby from its first moment to its last.
/// It was made while the player logged in; whoever comes here in another way is led back to the start.
/// </summary>
public class LobbyMain : EngineComponent
{
    private const float UncoverTime = 0.5f;

    /// <summary>Seconds until the server hears how strong a changed ship is. Nobody waits for it.</summary>
    private const float ScoreInterval = 10;

    public static LobbyMain? instance;

    /// <summary>For work that nobody waits for. It goes on in later lobbies, and without a line to the server.</summary>
    public static readonly LoadTaskQueueBackground backgroundLoadTaskQueue = new(checkIOState: false);

    public bool firstEnterLobby = true;

    private readonly VaelRepeatExecutor _reTimeRefresh = new(unscaledTime: true);

    static LobbyMain() => GameLoop.onReset += backgroundLoadTaskQueue.Clear;

    private static LobbyPageManager pages => LobbyUI.instance!.pageManager;

    public override void Awake()
    {
        instance = this;
        if (!ZTFirstLoadingState.gameInitAndLoginOK)
        {
            VaelLog.Warning("gameInitAndLoginOK未完成，可能时在编辑器中，或者pull data中切出了游戏");
            ScreenLoading.GotoFirstLoading(false);
            return;
        }

        GameLoader.LobbyInit();
        ZTMsgBoxOption.onLanguageChosen = ChangeLanguage;
        VaelLuaClient.instance.Call("LobbyMainLua.Awake", sceneObject, pages.transform);
        SystemTool.WatchTime("pageManager.SceneInit", pages.SceneInit);
        pages.BeginPreloadPageScene();
    }

    public override void Start()
    {
        if (ZTFirstLoadingState.gameInitAndLoginOK)
            StartTask(Begin());
    }

    public override void Update()
    {
        if (!ZTFirstLoadingState.gameInitAndLoginOK)
            return;
        backgroundLoadTaskQueue.OnUpdate();
        _reTimeRefresh.Update(1, 0, static () =>
        {
            if (GameClient.isLoginOK && SimpleAntiAddictionTool.gamePlayingTimeLimit)
                VaelLog.Debug("SimpleAntiAddictionTool.gamePlayingTimeLimit");
        });
        _reTimeRefresh.Update(0.5f, 1, ZTWorldData.TimeRefresh);
        _reTimeRefresh.Update(ScoreInterval, 2, ZTWorldData.LazyPushScore);
    }

    public override void OnDestroy()
    {
        // A lesson shows things that are gone now.
        VaelUIGuide.Quit();

        // A newcomer's first battle may come before the lobby has shown itself.
        ZTFirstLoadingUIPanel.Close();
    }

    /// <summary>All screens are made anew, with the new words on them.</summary>
    private static void ChangeLanguage()
    {
        FullScreenBlockController.instance!.blackMask.Show(1, hard: true);
        GameLoader.ChangeLanguage();
        ZTWorldData.user.TranslateName();
        DataAPI.Mail_Get();
        Scenes.Load("ZTLobby");
    }

    /// <summary>After a lost line: what is open may show things that are no longer so.</summary>
    public static bool OnGameLoginFinish(string id)
    {
        // The session still asks while a battle runs.
        if (instance == null)
            return true;
        VaelLuaClient.instance.Call("LobbyMainLua.OnGameLoginFinish");
        Explain.Hide();
        ScreenPointerShow.Clear();
        VaelModalDialogManager.instance.Live()?.ExitAll(enableExitCallback: false, showAnim: false);
        pages.MDManager.ExitAll(enableExitCallback: false, showAnim: false);
        pages.ReloginShow();
        return true;
    }

    public static void OnBeforeQuitClose()
    {
        VaelLog.Debug("ZTLobbyMain: OnBeforeQuitClose");
        VaelLuaClient.instance.Call("LobbyMainLua.OnBeforeQuitClose");
    }

    private IEnumerator Begin()
    {
        while (!pages.IsPageScenePreloaded())
            yield return null;
        if (ZTFirstLoadingUIPanel.isShown)
            FullScreenBlockController.instance!.inputBlock.Show();
        else
            FullScreenBlockController.instance!.blackMask.Show(1, hard: true);
        GameState.LobbyInit();
        GameClient.SetCallback(OnGameLoginFinish, null, OnBeforeQuitClose);
        VaelNetworkTime.disableVersionCheck = false;
        pages.StartBackgroundTask();
        VaelLuaClient.instance.Tell("LobbyMainLua.Start");
        if (VaelLuaClient.instance.Invoke<bool>("LobbyMainLua.FirstTutorialBattle_IsNeedBoot"))
        {
            yield return FirstGameBootTutorial();
            yield break;
        }

        pages.FirstShow(() =>
        {
            ZTAudioPlayer.PlayOneShot(ZTAudio.UIOpenLoading);
            if (firstEnterLobby)
                Uncover();
            firstEnterLobby = false;
        });
    }

    /// <summary>A newcomer goes to a battle first. The lobby stays covered until that has taken over.</summary>
    private IEnumerator FirstGameBootTutorial()
    {
        VaelLuaClient.instance.Call("LobbyMainLua.FirstTutorialBattle_Prepare");
        VaelAppTool.AnalyticsEvent("tutorial_first_prepare", "tutorial", "1");
        var isShown = false;
        pages.FirstShow(() => isShown = true);
        while (!IsReady() || !isShown)
            yield return null;
        yield return new WaitRealSeconds(VaelLuaClient.instance.Invoke<float>("LobbyMainLua.FirstTutorialBattle_Start"));
        Uncover();
        VaelAppTool.AnalyticsEvent("tutorial_first_start", "tutorial", "1");

        // Scripts that don't know the question keep nobody waiting.
        static bool IsReady() =>
            !VaelLuaClient.instance.lua!.TryBegin("LobbyMainLua.FirstBattleTutorial_IsReady", out var call) || call.GetOrDefault<bool>();
    }

    private static void Uncover()
    {
        var blocks = FullScreenBlockController.instance!;
        if (ZTFirstLoadingUIPanel.isShown)
        {
            blocks.inputBlock.Hide();
            ZTFirstLoadingUIPanel.Close();
            ZTFirstLoading.UserLoadCompleteDebug();
        }
        else
        {
            blocks.blackMask.Hide(hard: false, UncoverTime);
        }
    }
}
