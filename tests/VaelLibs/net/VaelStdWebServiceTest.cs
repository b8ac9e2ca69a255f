public class VaelStdWebServiceTest : EngineTest
{
    private readonly TinyServer _server = new();
    private readonly List<string> _told = [];

    [TearDown]
    public void EndServer() => _server.Dispose();

    [TestCase("200 OK", """{"rspCode":0,"ship":"Halberd"}""", RspState.RspSucc, 0, 0)]
    [TestCase("200 OK", """{"rspCode":5,"rspCodeApp":2}""", RspState.RspFail, 5, -1)]
    [TestCase("200 OK", "{}", RspState.Error, RspCodeBasic.NoCodeError, -1)]
    [TestCase("200 OK", "<html>", RspState.Error, RspCodeBasic.NoCodeError, -1)]
    [TestCase("404 Not Found", """{"rspCode":0}""", RspState.Error, -10404, -1)]
    public void TheAnswerDecides(string status, string answer, RspState state, int code, int appCode)
    {
        var request = Told(Add<VaelStdWebService>().Post(_server.Answer("/info", answer, status), new JsonNode { ["v"] = 3 }));
        Assert.That((request.rspState, request.rspCode, request.rspCodeApp), Is.EqualTo((state, code, appCode)));
        Assert.That(_told, Is.EqualTo([state == RspState.RspSucc ? "success" : "failure"]));
        Assert.That(_server.lastRequest, Does.Contain("Content-Type: application/json").And.EndsWith("""{"v":3}"""));
    }

    [Test]
    public void ASilentServerIsANetworkError()
    {
        var request = Told(Add<VaelStdWebService>().Post(_server.Url("/silence"), null, timeout: 1));
        Assert.That((request.rspCode, request.ToString()),
            Is.EqualTo((RspCodeBasic.WebNetworkError, "VaelStdWebServiceRequest:rspCode=-100|rspState=Errornull")));
    }

    [Test]
    public void WhatIsGivenUpFailsAtOnceAndOnlyOnce()
    {
        var service = Add<VaelStdWebService>();
        var request = service.Post(_server.Answer("/info", """{"rspCode":0}"""), null);
        request.AddRspFail(_ => _told.Add("failure")).GiveUp().GiveUp();
        Told(service.Get(_server.Url("/info")));
        Assert.That(request.rspCode, Is.EqualTo(RspCodeBasic.GiveUp));
        Assert.That(_told, Is.EqualTo(["failure", "success"]));
    }

    [Test]
    public void ATryIsRepeatedAfterAPauseUntilItSucceedsOrNoneIsLeft()
    {
        var service = Add<VaelStdWebService>();
        var url = _server.Answer("/info", "", "503 Busy");
        var lucky = service.PostRetry(url, null, tryCount: 1, tryWaitSeconds: 10);
        var unlucky = service.PostRetry(url, null, tryCount: 2);
        Told(unlucky);
        WaitFor(() => lucky.rspState == RspState.NoStart);
        Assert.That((unlucky.rspCode, unlucky.tryCount), Is.EqualTo((-10503, 0)));

        _server.Answer("/info", """{"rspCode":0}""");
        Run(9.5f);
        Assert.That(lucky.rspState, Is.EqualTo(RspState.NoStart));
        Run(1);
        WaitFor(() => lucky.isRspOK);
    }

    [Test]
    public void WhatIsGivenUpBetweenTwoTriesIsNotSentAgain()
    {
        var request = Add<VaelStdWebService>().PostRetry(_server.Answer("/info", "", "503 Busy"), null, tryCount: 1, tryWaitSeconds: 10);
        request.AddRspFail(_ => _told.Add("failure"));
        WaitFor(() => request.isWebRequestDone == false && request.tryCount == 0);
        request.GiveUp();
        _server.Answer("/info", """{"rspCode":0}""");
        Run(11);
        Assert.That((request.rspCode, request.request), Is.EqualTo((RspCodeBasic.GiveUp, (EngineWebRequest?)null)));
        Assert.That(_told, Is.EqualTo(["failure"]));
    }

    [TestCase("""{"rspCode":0,"ship":"Halberd"}""", RspState.RspSucc, -1, "Halberd")]
    [TestCase("""{"rspCode":8}""", RspState.RspFail, -1, "")]
    [TestCase("""{"rspCode":{}}""", RspState.Error, RspCodeBasic.RspDataParseError, null)]
    [TestCase("<html>", RspState.Error, RspCodeBasic.RspDataParseError, null)]
    public void AnswersAreReadIntoObjects(string answer, RspState state, int code, string? ship)
    {
        var request = Told(Add<VaelStdWebService>().Post2(_server.Answer("/ship", answer), new ShipQuestion { id = 7 }, typeof(ShipAnswer)));
        Assert.That((request.rspState, request.rspCode, ((ShipAnswer?)request.dataRsp)?.ship), Is.EqualTo((state, code, ship)));
        Assert.That(_server.lastRequest, Does.EndWith("""{"id":7}"""));
    }

    [Test]
    public void TheClockFollowsTheServiceAndTriesAgain()
    {
        VaelNetworkTime_ExtenServer.timeURL = _server.Answer("/time", "{}");
        VaelNetworkTime_ExtenServer.Init();
        WaitFor(() => log.Any(l => l.text.StartsWith("NetworkTime parse data error:", StringComparison.Ordinal)));
        Assert.That(VaelNetworkTime_ExtenServer.isStateOK, Is.False);

        _server.Answer("/time", """{"data":{"t":"1565000000000"}}""");
        Run(3.1f);
        WaitFor(() => VaelNetworkTime_ExtenServer.isStateOK);
        Run(60);
        var passed = VaelNetworkTime_ExtenServer.time.ToUniversalTime() - new DateTime(2019, 8, 5, 10, 13, 20, DateTimeKind.Utc);
        Assert.That(passed.TotalSeconds, Is.EqualTo(60).Within(0.5));
    }

    private T Told<T>(T request) where T : IVaelRequest
    {
        request.AddRspSucc(_ => _told.Add("success")).AddRspFail(_ => _told.Add("failure"));
        WaitFor(() => request.isRsp);
        return request;
    }

    private static void WaitFor(Func<bool> isSo) => SocketTest.WaitFor(isSo);

    private class ShipQuestion
    {
        public int id;
    }

    private class ShipAnswer : VaelStdResponseBody
    {
        public string ship = "";
    }
}
