/// <summary>A server of its own for each test, and the game's own code to talk with it.</summary>
public abstract class ServerTest : EngineTest
{
    private VaelStdWebService _web = null!;
    private string _token = "";

    protected const string Device = "device-1";

    protected GameServer server { get; private set; } = null!;

    /// <summary>Where the game looks for its server.</summary>
    protected string host { get => field ?? server.host; set; }

    protected VaelSocketIOClient game { get; private set; } = null!;

    /// <summary>What the server takes for the present moment: the game's own time until a test says something else.</summary>
    protected DateTime now { get => DateTime.UtcNow + _ahead; set => _ahead = value - DateTime.UtcNow; }

    private TimeSpan _ahead;

    protected string account { get; private set; } = "";
    protected string role { get; private set; } = "";

    [SetUp]
    public void BeginServer()
    {
        _web = Add<VaelStdWebService>();
        server = GameServer.Start(DataFolder.persistent, clock: () => now);
    }

    [TearDown]
    public void EndServer()
    {
        GameLoop.Reset(); // or the server waits for the game's last words
        server.Dispose();
    }

    /// <summary>Ends the server and starts another one with the same data.</summary>
    protected void Restart()
    {
        server.Dispose();
        server = GameServer.Start(DataFolder.persistent, clock: () => now);
    }

    /// <summary>Lets the game run until something has happened.</summary>
    protected static void Await(Func<bool> happened)
    {
        var limit = DateTime.UtcNow.AddMinutes(1);
        while (!happened() && DateTime.UtcNow < limit)
        {
            // Hardly any time passes for the game, or it would think that the server is slow.
            GameLoop.Step(0.00001f);
            Thread.Yield();
        }

        Assert.That(happened(), "It did not happen.");
    }

    /// <summary>A web call, signed as the game does it.</summary>
    protected JsonNode Call(string path, JsonNode body, string device = Device, string password = "")
    {
        body["deviceId"] = device;
        body["password"] = password;
        body["auth"] = SecurityCfg.MakeAuth(device, password, out var hello);
        body["hello"] = hello;
        var request = _web.Post($"http://{host}/{path}", body, timeout: 60);
        Await(() => request.isRsp);
        return request.dataRsp!;
    }

    /// <summary>Signs in as the guest of a device and takes the role, as the game does when it starts.</summary>
    protected JsonNode LogIn(string device = Device)
    {
        var guest = Call("user/newGuest", new JsonNode(), device);
        var login = SecurityCfg.DecryptMainKey(guest["loginToken"]!.asString!);
        account = guest["id"]!.asString!;
        var roles = Call("lite/query/user/baseInfo", new JsonNode { ["gid"] = account, ["loginToken"] = login })["userBaseInfos"];
        Connect();
        var answer = Ask("user.login", new JsonNode { ["id"] = roles?[0]?["id"] ?? "__new__", ["gid"] = account, ["loginToken"] = login });
        role = answer["id"]!.asString!;
        _token = answer["token"]!.asString!;
        return answer;
    }

    protected void Connect()
    {
        game = VaelSocketIOClient.Create();
        game.Init();
        var isOpen = false;
        game.onConnected += () => isOpen = true;
        game.Connect(new VaelSocketIOCfg { url = $"ws://{host}/main/?EIO=4&transport=websocket" });
        Await(() => isOpen);
    }

    protected JsonNode Ask(string ev, JsonNode? body = null)
    {
        var request = new VaelRequest(game).Start(ev, body ?? NewBody());
        Await(() => request.isRsp);
        return request.dataRsp!;
    }

    /// <summary>What every request begins with.</summary>
    protected JsonNode NewBody() => new() { ["v"] = ZTConst.version, ["id"] = role, ["token"] = _token };

    protected JsonNode Pull() => Ask("userData.pull");

    protected static int Code(JsonNode answer) => answer["rspCode"]!.asInt;
}
