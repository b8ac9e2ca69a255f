using Microsoft.Data.Sqlite;

/// <summary>The whole way of a player, through the game's own services and scripts, to a server of his own.</summary>
[Category("Session")]
public abstract class SessionTest : EngineTest
{
    private GameServer _server = null!;

    /// <summary>How far the server's clock is ahead.</summary>
    private TimeSpan _later;

    /// <summary>Between the game and its server, once it has signed in.</summary>
    protected BadLine line { get; private set; } = null!;

    [SetUp]
    public void BeginSession()
    {
        VaelFacade.Init(2);
        VaelResourceManager.Create_Resources();
        TextUtils.Setup();
        GameLoader.LoadTexts("English");
        for (var steps = ConfigLoader.LoadConfig(); steps.MoveNext();)
        {
        }

        _ = new LuaWrapBindImplement();
        VaelLuaClient.Create().Init();
        VaelLuaClient.instance.Call("GameLoaderLua.OnGlobalLoaded");
        VaelAppTool.InitChlCfg();
        ZT2GenericSourceMainPlayerList.Connect();
        _server = GameServer.Start(DataFolder.persistent, clock: Now);
        _later = TimeSpan.Zero;
        line = new BadLine(_server.host);
        GameClient.Create();
    }

    [TearDown]
    public void EndSession()
    {
        GameLoop.Reset();
        line.Dispose();
        _server.Dispose();
    }

    /// <summary>
    /// Lets the game run until something has happened.
    /// While it waits for the server hardly any time passes, or a busy machine would make the server slow.
    /// </summary>
    protected static void Await(Func<bool> happened)
    {
        var limit = DateTime.UtcNow.AddMinutes(1);
        while (!happened() && DateTime.UtcNow < limit)
        {
            GameLoop.Step(GameClient.loginState == LoginState.ReloginWaitTime ? 0.1f : 0.00001f);
            Thread.Yield();
        }

        Assert.That(happened(), $"It did not happen. {GameClient.stateDebugMsg}");
    }

    /// <summary>All that the start of the game does until the player is in the lobby, or an error is shown.</summary>
    protected void LogIn()
    {
        GameClient.Init();
        var entry = Add<EntryServer>();
        entry.Init(_server.entryUrl, previewMode: false, regression: false);
        var info = entry.GetEntryInfo(timeout: 60);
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

        var url = home.server.mainURL.Replace(_server.host, line.host, StringComparison.Ordinal);
        GameClient.IOClient.Connect(new VaelSocketIOCfg { url = url, reconnectDelay = 0.01f, ackExpirationTime = 15 });
        Await(() => GameClient.isConnectionOK);
        GameClient.Login();
        AwaitEnd();
    }

    /// <summary>A server that minds how often something happens thinks that time has passed.</summary>
    protected void LetServerTimePass(TimeSpan time) => _later += time;

    /// <summary>It stands still with the game's clock.</summary>
    private DateTime Now() => (VaelNetworkTime.stopped?.ToUniversalTime() ?? DateTime.UtcNow) + _later;

    /// <summary>The server starts anew with other data of the player, who has to log in again.</summary>
    protected void ChangeOnServer(params (string list, string json)[] changes)
    {
        GameClient.Free();
        line.Dispose();
        _server.Dispose();
        using (var file = new SqliteConnection($"Data Source={DataFolder.persistent}/players.db;Pooling=False"))
        {
            file.Open();
            foreach (var (list, json) in changes)
            {
                using var command = file.CreateCommand();
                command.CommandText = "UPDATE record SET json = $json, sum = NULL WHERE name = $name";
                command.Parameters.AddWithValue("$json", json);
                command.Parameters.AddWithValue("$name", list);
                Assert.That(command.ExecuteNonQuery(), Is.EqualTo(1), list);
            }
        }

        _server = GameServer.Start(DataFolder.persistent, clock: Now);
        line = new BadLine(_server.host);
    }

    /// <summary>What the server keeps of a player who has won the missions up to this one.</summary>
    /// <param name="levels">The hardest victory in each mission, a digit for one.</param>
    protected static (string list, string json) Won(int mission, string levels = "") =>
        ("playerStates", $$"""[{"id": 3, "i": {{mission}}, "s": "{{levels}}"}]""");

    /// <summary>Until the player is in the lobby, or sees an error.</summary>
    protected static void AwaitEnd()
    {
        RunFrames();
        Await(() => GameClient.loginState is LoginState.OK or LoginState.Error or LoginState.Init);
    }

    /// <summary>Until the player is in the lobby and nothing is under way, or he sees an error.</summary>
    protected static void AwaitRest() => Await(() => GameClient.loginState == LoginState.Error || (GameClient.isLoginOK && !GameClient.isInRspWaiting));
}
