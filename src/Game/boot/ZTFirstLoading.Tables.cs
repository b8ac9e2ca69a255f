using System.Collections;
using static ZTFirstLoadingState;

// Everything that the lobby needs of the device itself. It goes on while the player signs in.
public partial class ZTFirstLoading
{
    /// <summary>What tables are worth in the progress; the login gets the rest.</summary>
    private const float TablesShare = 0.5f;

    /// <summary>Up to <see cref="TablesShare"/>.</summary>
    private float _loaded;

    private IEnumerator LoadGame()
    {
        LoadingAnalyticsEvent("gameNewLoad");
        _watchTables.Restart();
        if (!_hasTables)
            yield return GameLoader.New_Load(TablesShare, part => _loaded += part, OnError);

        if (isGameStartError)
            yield break;
        _hasTables = true;
        _loaded = TablesShare;
        NoteStep("Game_New_Load_FirstTimeOnly", Lap(_watchTables));
        LoadingAnalyticsEvent("gameInitLoad");
        yield return GameLoader.Init_Load();
        SystemTool.ClearMemory();

        VaelLog.Debug("#LoadScene# Start: frameCount=" + EngineTime.frame);
        _lobby = VaelResourceManager.instance.LoadSceneAsync("ZTLobby", LoadSceneMode.Single);
        _lobby.allowActivation = false;
        NoteStep("LoadScene", Lap(_watchTables));

        static void OnError(string reason) => FailContent("GameNewLoad", "Game_New_Load_FirstTimeOnly error:" + reason);
    }
}
