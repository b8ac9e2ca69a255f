/// <summary>The real game from its first picture on, with a server of its own.</summary>
[Category("Start")]
public abstract class StartedGameTest : EngineTest
{
    private GameServer? _server;

    [TearDown]
    public void EndServer()
    {
        GameLoop.Reset();
        _server?.Dispose();
    }

    protected void Begin()
    {
        StartServer();
        Open();
    }

    protected void StartServer()
    {
        _server = GameServer.Start(DataFolder.persistent);
        ServerINI.entryUrl = _server.entryUrl;
    }

    protected static void Open()
    {
        new SceneObject("Scripts").Add<LuaWrapBoot>();
        Scenes.Load("ZTFirstLoading");
    }
}
