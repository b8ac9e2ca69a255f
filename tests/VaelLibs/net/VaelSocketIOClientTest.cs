public class VaelSocketIOClientTest : SocketTest
{
    [Test]
    public void BothSidesAskAndAnswer()
    {
        var client = Connected();
        JsonNode? answer = null;
        Assert.That(client.Require("answer", new JsonNode { ["ship"] = "戟 \"H\"" }, a => answer = a));
        WaitFor(() => answer is not null);
        Assert.That(answer!.ToString(), Is.EqualTo("""[{"ship":"戟 \"H\""}]"""));

        SocketIOEvent? question = null;
        client.RegisterEvent("question", e => question = e);
        client.Notice("ask", new JsonNode());
        WaitFor(() => question is not null);
        Assert.That((question!.needACK, question.data!["ships"]!.asInt), Is.EqualTo((true, 3)));
        var line = client.socketIO!;
        Assert.That((line.Ack(question.packetId, 3), line.Ack(question.packetId, 3), line.Ack(-1, 3)), Is.EqualTo((true, false, false)));
        Assert.That(server.Expect("answer"), Is.EqualTo("""["3"]"""));
    }

    [Test]
    public void PingsAreAnsweredWhileTheGameIsBusy()
    {
        var client = Connected();
        server.Forget();
        for (var i = 0; i < 3; i++)
            server.Expect("pong " + client.socketIO!.sid);
    }

    [Test]
    public void ALostLineIsOpenedAgainAndWhoStillWaitsIsTold()
    {
        var client = Connected();
        List<string> happened = [];
        client.onDisconnected = () => happened.Add("disconnected");
        client.onConnected = () => happened.Add("connected");
        client.Require("silence", null, a => happened.Add(a is null ? "no answer" : "answer"));
        client.Notice("cut", new JsonNode());
        WaitFor(() => happened.Count == 3);
        Assert.That(happened, Is.EquivalentTo(["disconnected", "no answer", "connected"]));

        client.Require("answer", new JsonNode(), a => happened.Add(a is null ? "no answer" : "answer"));
        WaitFor(() => happened.Count == 4);
        Assert.That(happened[3], Is.EqualTo("answer"));
    }

    [Test]
    public void UnansweredEventsExpireOneAFrameOldestFirst()
    {
        var client = Connected(c => c.ackExpirationTime = 10);
        List<int> expired = [];
        client.Require("silence", null, _ => expired.Add(1));
        client.Require("silence", null, _ => expired.Add(2), timeout: 3);
        Run(9.9f);
        Assert.That(expired, Is.Empty);
        Run(0.2f);
        Assert.That(expired, Is.EqualTo([1, 2]));

        client.Require("silence", null, _ => expired.Add(3), timeout: 3);
        client.Require("silence", null, _ => expired.Add(4), timeout: 3);
        GameLoop.Step(3);
        Assert.That(expired, Is.EqualTo([1, 2, 3]));
        client.ClearAck(callback: true);
        Assert.That(expired, Is.EqualTo([1, 2, 3, 4]));
    }

    [Test]
    public void AMinimisedGameLeavesTheServerAndComesBack()
    {
        var client = Connected(c => c.inBackgroundDisconnectTime = 0.05f);
        List<string> happened = [];
        client.onDisconnected = () => happened.Add("disconnected");
        client.onConnected = () => happened.Add("connected");
        GameLoop.Pause(true);
        WaitFor(() => happened.Count == 1);
        Assert.That(client.isConnetOK, Is.False);
        GameLoop.Pause(false);
        WaitFor(() => happened.Count == 2);
        Assert.That(happened, Is.EqualTo(["disconnected", "connected"]));
    }

    [Test]
    public void TheLastWordsReachTheServer()
    {
        var client = Connected();
        client.onBeforQuitClose = () => client.Notice("notice", new JsonNode { ["bye"] = true });
        server.Forget();
        GameLoop.End();
        Assert.That(server.Expect("notice"), Does.EndWith("""{"bye":true}]"""));
        Assert.That(server.Expect("leave"), Is.EqualTo("client namespace disconnect"));
    }

    [Test]
    public void AListenerThatFailsHoldsUpNobody()
    {
        var client = Connected();
        var told = 0;
        client.Require("silence", null, _ => throw new InvalidOperationException("no answer"));
        client.Require("silence", null, _ => told++);
        client.onBeforQuitClose = () => throw new InvalidOperationException("no last words");
        server.Forget();
        client.Free();
        Assert.That((told, server.Expect("leave")), Is.EqualTo((1, "client namespace disconnect")));
        ExpectError("no answer");
        ExpectError("no last words");
    }

    [Test]
    public void AnEventOfTheWrongFormIsAnErrorAndTheLineHolds()
    {
        var client = Connected();
        var errors = 0;
        client.onError = () => errors++;
        client.Notice("nonsense", new JsonNode());
        WaitFor(() => errors == 1);
        Assert.That(client.isConnetOK);
    }

    [TestCase(1_000_000, true)]
    [TestCase(17 * 1024 * 1024, false)]
    public void AMessageWithoutEndIsCutOff(int length, bool isHeard)
    {
        var client = Connected();
        var (heard, lost) = (false, false);
        client.RegisterEvent("flood", _ => heard = true);
        client.onDisconnected = () => lost = true;
        client.Notice("flood", new JsonNode { ["length"] = length });
        WaitFor(() => heard || lost);
        Assert.That(heard, Is.EqualTo(isHeard));
    }

    [Test]
    public void WithoutAConnectionTheAnswerIsNullInTheNextFrame()
    {
        var client = VaelSocketIOClient.Create();
        client.Connect(new VaelSocketIOCfg());
        ExpectError("Connect: no Init");
        client.Init();

        var answers = 0;
        Assert.That(client.Require("answer", null, a => answers += a is null ? 1 : 100), Is.False);
        Assert.That(answers, Is.Zero);
        RunFrames();
        Assert.That(answers, Is.EqualTo(1));
        Assert.That(VaelSocketIOClient.Create(), Is.Not.SameAs(VaelSocketIOClient.main));
    }

    [Test]
    public void SettingsComeFromAFileWithTheirOwnDefaults()
    {
        var ini = new VaelINIFile();
        ini.LoadStr("Main.URL = ws://fleet\nMain.PingTimeout = 7.5\nMainSocketIOInBackgroundDisconnectTime = 60");
        var cfg = new VaelSocketIOCfg();
        cfg.Load("Main", ini);
        Assert.That(cfg.url, Is.EqualTo("ws://fleet"));
        Assert.That(cfg.ToString(), Is.EqualTo("reconnectDelay=10,ackExpirationTime=15,pingInterval=5,pingTimeout=7.5,inBackgroundDisconnectTime=60"));
    }
}
