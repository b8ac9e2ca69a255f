using System.Net;

public class EngineWebRequestTest : EngineTest
{
    private readonly TinyServer _server = new();

    [TearDown]
    public void EndServer() => _server.Dispose();

    [Test]
    public void PostsAndReadsTheAnswerOnALaterFrame()
    {
        var request = EngineWebRequest.Post(_server.Answer("/info", "舰队"), "{\"v\":3}"u8.ToArray(), "application/json");
        request.SetHeader("X-Token", "abc");
        request.Send();
        Assert.That(request.isDone, Is.False);
        WaitFor(request);
        Assert.That((request.text, request.status, request.isError, request.error), Is.EqualTo(("舰队", 200, false, "")));
        Assert.That(_server.lastRequest,
            Does.StartWith("POST /info").And.Contain("Content-Type: application/json").And.Contain("X-Token: abc").And.EndsWith("{\"v\":3}"));
    }

    [Test]
    public void HttpAndNetworkErrorsAreToldApart()
    {
        var missing = Sent(_server.Answer("/missing", "no such page", "404 Not Found"));
        Assert.That((missing.isHttpError, missing.isNetworkError, missing.status, missing.error, missing.text),
            Is.EqualTo((true, false, 404, "404 Not Found", "no such page")));

        var gone = new TinyServer();
        gone.Dispose();
        foreach (var url in new[] { gone.Url("/"), "no address", _server.Answer("/half", "half", claimed: 100) })
        {
            var failed = Sent(url);
            Assert.That((failed.isHttpError, failed.isNetworkError, failed.error), Is.Not.EqualTo((false, true, "")), url);
            Assert.That(failed.isNetworkError, url);
        }
    }

    [Test]
    public void ARequestWithoutAnswerEndsByTimeOutOrByHand()
    {
        var slow = new EngineWebRequest(_server.Url("/silence")) { timeout = 1 };
        slow.Send();
        var stopped = new EngineWebRequest(_server.Url("/silence"));
        stopped.Send();
        stopped.Abort();
        WaitFor(slow);
        WaitFor(stopped);
        Assert.That((slow.error, stopped.error), Is.EqualTo(("No answer within 1 s", "Stopped")));
        Assert.That(slow.isNetworkError && stopped.isNetworkError);
    }

    [TestCase("200 OK", null, "new")]
    [TestCase("200 OK", 100, "old")]
    [TestCase("500 Broken", null, "old")]
    public void ADownloadReplacesTheFileOnlyWhenItIsWhole(string status, int? claimed, string expected)
    {
        var path = Path.Combine(DataFolder.persistent, "ships.abb");
        File.WriteAllText(path, "old");
        var request = new EngineWebRequest(_server.Answer("/ships", "new", status, claimed)) { savePath = path };
        request.Send();
        WaitFor(request);
        Assert.That(File.ReadAllText(path), Is.EqualTo(expected));
        Assert.That(Directory.GetFiles(DataFolder.persistent), Has.Length.EqualTo(1));
    }

    [TestCase(null)]
    [TestCase(-1)]
    public void AnAnswerWithoutEndIsCutOff(int? claimed)
    {
        var request = new EngineWebRequest(_server.Answer("/large", new string('x', 500_000), claimed: claimed)) { mostBytes = 300_000 };
        WaitFor(request);
        Assert.That((request.isNetworkError, request.isFileError, request.bytes.Length), Is.EqualTo((true, false, 0)));
        Assert.That(request.error, Does.Contain("longer than 300000 bytes"));
    }

    [Test]
    public void WhatCannotBeWrittenIsNoFaultOfTheNetwork()
    {
        var request = new EngineWebRequest(_server.Answer("/ships", "new")) { savePath = Path.Combine(DataFolder.persistent, "none", "ships") };
        WaitFor(request);
        Assert.That(request.isFileError);
    }

    [Test]
    public void AReceiverGetsBlocksOnTheMainThreadUntilItWantsNoMore()
    {
        var url = _server.Answer("/large", new string('x', 500_000));
        var all = new Counter { wanted = int.MaxValue };
        WaitFor(new EngineWebRequest(url) { receiver = all });
        Assert.That((all.announced, all.received, all.isComplete), Is.EqualTo((500_000L, 500_000, true)));

        var few = new Counter { wanted = 1 };
        var ended = new EngineWebRequest(url) { receiver = few };
        WaitFor(ended);
        Assert.That((ended.isNetworkError, few.isComplete), Is.EqualTo((true, false)));
    }

    [Test]
    public void OnlyServersElsewhereAreAskedByWayOfTheProxy()
    {
        var system = HttpClient.DefaultProxy;
        HttpClient.DefaultProxy = new WebProxy(_server.Url("/"));
        try
        {
            Sent(_server.Answer("/info", ""));
            Assert.That(_server.lastRequest, Does.StartWith("GET /info"));
            _server.Answer("http://example.com/info", "");
            Sent("http://example.com/info");
            Assert.That(_server.lastRequest, Does.StartWith("GET http://example.com/info"));
        }
        finally
        {
            HttpClient.DefaultProxy = system;
        }
    }

    private static EngineWebRequest Sent(string url)
    {
        var request = EngineWebRequest.Get(url);
        WaitFor(request);
        return request;
    }

    private static void WaitFor(EngineWebRequest request)
    {
        request.Send();
        for (var i = 0; i < 60_000 && !request.isDone; i++)
        {
            Thread.Sleep(1);
            GameLoop.Step(0.001f);
        }

        Assert.That(request.isDone, "no answer within a minute");
    }

    private class Counter : WebReceiver
    {
        public long announced;
        public int received, wanted;
        public bool isComplete;

        public override void ReceiveContentLength(long length) => announced = length;

        public override bool ReceiveData(byte[] block, int length)
        {
            Assert.That(MainThread.isCurrent && length <= 200 * 1024);
            received += length;
            return received < wanted;
        }

        public override void CompleteContent() => isComplete = true;
    }
}
