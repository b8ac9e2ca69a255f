using System.Collections;
using static ZTFirstLoadingState;

/// <summary>Takes the game from a cold start to the point where it can be played, one step after the other.</summary>
public class ZTFirstLoading : EngineComponent
{
    // Long enough to see the fleet, short enough for those who have seen it.
    private const float ShortestIntro = 1.9f;

    /// <summary>Some steps are done once in a process, however often this scene comes back.</summary>
    private static bool _isSetUp, _isLoaded;

    static ZTFirstLoading() => GameLoop.onReset += () => (_isSetUp, _isLoaded) = (false, false);

    public override void Start() => StartTask(Begin());

    private IEnumerator Begin()
    {
        var begun = EngineTime.unscaledTime;
        GameLoader.LoadingEnter();
        Reset();

        // The first picture comes before all that takes time.
        yield return null;
        if (!_isSetUp)
        {
            _isSetUp = true;
            GameLoader.AppSystemConfigSetup();
            GameLoader.WarmUpLetters();
            VaelFacade.Init();
            VaelResourceManager.Create_Resources();
            yield return null;
        }

        if (!VaelLuaClient.isInit)
        {
            stateDesc = Words("LuaSetup");
            StartScripts();
            yield return null;
            if (isGameStartError)
                yield break;
            GameLoader.New();
        }

        ZTAudioPlayer.PlayBGM("FirstLoading");
        (state, stateDesc) = (State_UserLogin, Words("GameNewLoad"));
        if (!_isLoaded)
            yield return StartTask(GameLoader.New_Load(1, part => progress += part, reason => Fail("GameNewLoad", "Game_New_Load_FirstTimeOnly error:" + reason)));
        _isLoaded = !isGameStartError;
        while (EngineTime.unscaledTime < begun + ShortestIntro)
            yield return null;
        if (isGameStartError)
            yield break;

        VaelLog.Info2($"### Game Init Complete ,total time = {EngineTime.realTime:f2}");
        (progress, stateDesc) = (-1, "");
        SystemTool.ClearMemory();
        ShowWelcome();
    }

    private static void ShowWelcome()
    {
        if (VaelModalDialogManager.ShowWindow("MessageBoxWelcome").Live() is VaelMessageBox box)
            box.Init().ShowLabel("WelcomeTitle").ShowMsg("Welcome").ShowOK("Quit").SetExitCallback(_ => GameLoop.Quit());
    }

    private static void StartScripts()
    {
        try
        {
            (VaelLuaClient.instance.Live() ?? VaelLuaClient.Create()).Init();
        }
        catch (LuaException e)
        {
            Fail("LuaSetup", "FirstLoad.LuaSetup error: " + e.Message);
        }
    }

    private static void Fail(string step, string reason)
    {
        (isGameStartError, stateDesc, progress) = (true, VaelLocalization.Get("InitError", step), -1);
        VaelLog.Error(reason);
    }

    private static string Words(string key) => VaelLocalization.Get("InitState", key) + " ";
}
