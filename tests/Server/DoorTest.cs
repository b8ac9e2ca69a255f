using System.Net;
using System.Net.WebSockets;

public class DoorTest : ServerTest
{
    private static readonly HttpClient _browser = new();

    [TestCase("Origin", "http://example.com")]
    [TestCase("Host", "example.com")]
    public void PagesInBrowsersAreTurnedAway(string header, string value)
    {
        var call = new HttpRequestMessage(HttpMethod.Post, $"http://{host}/entry/info") { Content = new StringContent($$"""{"v": "{{ZTConst.version}}"}""") };
        call.Headers.Add(header, value);
        Assert.That(Status(call), Is.EqualTo(HttpStatusCode.Forbidden));

        using var socket = new ClientWebSocket();
        socket.Options.SetRequestHeader(header, value);
        Assert.ThrowsAsync<WebSocketException>(() => socket.ConnectAsync(new Uri($"ws://{host}/main/?EIO=4&transport=websocket"), CancellationToken.None));
    }

    [Test]
    public void WhatNoGameSendsIsRefused()
    {
        var huge = new HttpRequestMessage(HttpMethod.Post, $"http://{host}/entry/info") { Content = new StringContent(new string(' ', 2 << 20)) };
        huge.Headers.ExpectContinue = true; // the line closes while the rest is still under way
        Assert.That(Status(huge), Is.EqualTo(HttpStatusCode.RequestEntityTooLarge));

        LogIn();
        var deep = NewBody();
        deep["customUnitSubs"] = JsonNode.Parse(new string('[', 40) + new string(']', 40));
        Assert.That(Code(Ask("customUnits.pushSub", deep)), Is.EqualTo(RspCodeBasic.ClientError));

        now += TimeSpan.FromMinutes(1);
        var unknown = NewBody();
        unknown["accountAdds"] = JsonNode.Parse("""[{"type": "money", "amount": 1}]""");
        string[] events = ["user.online", "parts.userFlagSet", "no.such.event"];
        Assert.That(events.Select(ev => Code(Ask(ev, unknown))),
            Is.EqualTo((int[])[RspCodeBasic.ClientError, RspCodeBasic.ClientError, RspCodeBasic.ClientError]));
    }

    /// <summary>A game that is refused something signs in anew. When it then asks the same, it would go on for ever.</summary>
    [TestCase("mails.claim", "mailId", "none", RspCodeBasic.ClientError)]
    [TestCase("no.such.event", "mailId", "none", RspCodeBasic.ClientError)]
    [TestCase("user.online", "token", "none", RspCodeBasic.TokenError)]
    [TestCase("user.online", "id", null, RspCodeBasic.ClientError)]
    public void AGameThatIsRefusedAfterEachLoginIsStopped(string ev, string field, string? value, int refused)
    {
        var codes = new List<int>();
        for (var i = 0; i < 5; i++)
        {
            game?.Free();
            LogIn();
            var wrong = NewBody();
            wrong[field] = value;
            codes.Add(Code(Ask(ev, wrong)));
            now += TimeSpan.FromSeconds(i == 3 ? 60 : 5);
        }

        Assert.That(codes, Is.EqualTo((int[])[refused, refused, refused, RspCode.GameError_DataModifyFail, refused]));
    }

    [Test]
    public void AServiceOnTheWebMayTellTheTime()
    {
        var folder = Path.Combine(DataFolder.persistent, "web");
        using var web = new FolderServer(folder);
        File.WriteAllText(Path.Combine(folder, "time"), """{"data":{"t":"4102444800000"}}""");
        ServerINI.instance.configDict["Clock.URL"] = web.url + "/time";
        server.Dispose();
        using var other = GameServer.Start(DataFolder.persistent);
        host = other.host;
        Await(() => VaelNetworkTime_ExtenServer.isStateOK);
        LogIn();
        Assert.That(VaelDateTime.TimestampToDateTime(Ask("common.heart")["time"]!.asString).ToUniversalTime().Year, Is.EqualTo(2100));
    }

    [Test]
    public void OnlyOneGameHasThePlayers()
    {
        LogIn();
        using var second = GameServer.Start(DataFolder.persistent);
        host = second.host;
        Assert.That(Code(Call("entry/info", new JsonNode { ["v"] = ZTConst.version })), Is.EqualTo(RspCode.ServerStop));
        server.Dispose();
        Assert.That(Code(Call("entry/info", new JsonNode { ["v"] = ZTConst.version })), Is.Zero, "after the first one has ended");
    }

    [Test]
    public void DataThatCannotBeReadAreKeptAside()
    {
        LogIn();
        server.Dispose();
        foreach (var file in Directory.GetFiles(DataFolder.persistent, "players.db*"))
            File.WriteAllText(file, "no data");
        Restart();
        Assert.That(LogIn()["isNew"]!.asBool);
        Assert.That(Directory.GetFiles(DataFolder.persistent, "players.db.*").Select(File.ReadAllText), Has.Some.EqualTo("no data"));
    }

    private static HttpStatusCode Status(HttpRequestMessage call)
    {
        var answer = _browser.SendAsync(call);
        Await(() => answer.IsCompleted);
        return answer.Result.StatusCode;
    }
}
