/// <summary>The whole way of a player, through the game's own services and scripts, to a server of his own.</summary>
public abstract class SessionTest : EngineTest
{
    private GameServer _server = null!;

    protected GameServer server => _server;

    [SetUp]
    public void BeginSession()
    {
        VaelFacade.Init(2);
        VaelResourceManager.Create_Resources();
        GameLoader.LoadTexts("English");
        for (var steps = ConfigLoader.LoadConfig(); steps.MoveNext();)
        {
        }

        _ = new LuaWrapBindImplement();
        VaelLuaClient.Create().Init();
        VaelLuaClient.instance.Call("GameLoaderLua.OnGlobalLoaded");
        VaelAppTool.InitChlCfg();
        _server = GameServer.Start(DataFolder.persistent);
        GameClient.Create();
        GameClient.Init();
    }

    [TearDown]
    public void EndSession()
    {
        GameLoop.Reset();
        _server.Dispose();
    }

    /// <summary>Lets the game run until something has happened. Hardly any time passes for it, or it would think that the server is slow.</summary>
    protected static void Await(Func<bool> happened, float step = 0.00001f)
    {
        var limit = DateTime.UtcNow.AddMinutes(1);
        while (!happened() && DateTime.UtcNow < limit)
        {
            GameLoop.Step(step);
            Thread.Yield();
        }

        Assert.That(happened(), $"It did not happen. {GameClient.stateDebugMsg}");
    }

    /// <summary>Asks where the servers are, and signs in as the guest of this device.</summary>
    protected void SignIn()
    {
        var entry = Add<EntryServer>();
        entry.Init(_server.entryUrl, previewMode: false, regression: false);
        var info = entry.GetEntryInfo();
        Await(() => info.isRsp);
        UserGlobalServer.Create(info.userURL, GameClient.SceneObject);
        var guest = UserGlobalServer.NewGuest();
        Await(() => guest.isRsp);
        Assert.That((info.rspCode, guest.rspCode), Is.EqualTo((0, 0)));

        LiteServer.Create(null);
        MainServerList.LoadUserData();
        var home = MainServerList.GetMostRecommandServerEntry()!;
        Await(() => home.server!.isUserDataLoaded);
        DataUser.Apply(home);
        DataUser.instance.id = home.server!.users.FirstOrDefault()?.id ?? "__new__";
    }

    protected static void Connect()
    {
        GameClient.IOClient.Connect(new VaelSocketIOCfg { url = DataUser.loginEntryInfo!.server!.mainURL, reconnectDelay = 0.01f, ackExpirationTime = 15 });
        Await(() => GameClient.isConnectionOK);
    }

    protected void LogIn()
    {
        SignIn();
        Connect();
        GameClient.Login();
        Await(() => GameClient.loginState is LoginState.OK or LoginState.Error);
        Assert.That(GameClient.loginState, Is.EqualTo(LoginState.OK), GameClient.stateDebugMsg);
    }
}
