public class RequestTest : SocketTest
{
    [TestCase("""{"rspCode":0,"rspCodeApp":3}""", RspState.RspSucc, 0, 3)]
    [TestCase("""{"rspCode":0}""", RspState.RspSucc, 0, 0)]
    [TestCase("""{"rspCode":201,"rspCodeApp":3}""", RspState.RspFail, 201, -1)]
    [TestCase("""{"ships":3}""", RspState.Error, RspCodeBasic.NoCodeError, -1)]
    [TestCase("""{"rspCode":"7"}""", RspState.Error, RspCodeBasic.NoCodeError, -1)]
    public void TheCodeOfTheAnswerDecides(string answer, RspState state, int code, int appCode)
    {
        Connected();
        List<string> told = [];
        var request = new VaelRequest().Start("answer", JsonNode.Parse(answer));
        request.AddRspSucc(_ => told.Add("success")).AddRspFail(_ => told.Add("failure"));
        Assert.That(request.keepWaiting);
        WaitFor(() => request.isRsp);
        Assert.That((request.rspState, request.rspCode, request.rspCodeApp, request.dataRsp!.ToString()), Is.EqualTo((state, code, appCode, answer)));
        Assert.That(told, Is.EqualTo([state == RspState.RspSucc ? "success" : "failure"]));
    }

    [Test]
    public void AGivenUpRequestFailsAtOnceAndItsAnswerIsDropped()
    {
        Connected();
        var failures = 0;
        var request = new VaelRequest().Start("answer", new JsonNode { ["rspCode"] = 0 });
        request.AddRspFail(_ => failures++);
        request.GiveUp().GiveUp();
        var later = new VaelRequest().StartNextFrame("answer", new JsonNode { ["rspCode"] = 0 });
        WaitFor(() => later.isRsp);
        Assert.That((failures, request.rspCode, request.isRspOK, later.isRspOK), Is.EqualTo((1, RspCodeBasic.GiveUp, false, true)));
    }

    [TestCase(false)]
    [TestCase(true)]
    public void WithoutAConnectionItIsAnErrorAtOnceAndToldInTheNextFrame(bool hasClient)
    {
        if (hasClient)
            VaelSocketIOClient.Create();
        var failures = 0;
        var request = new VaelRequest().Start("answer", null);
        request.AddRspFail(_ => failures++);
        Assert.That((request.isError, request.rspCode, failures), Is.EqualTo((true, RspCodeBasic.NoConnection, 0)));
        RunFrames(2);
        Assert.That((request.rspCode, failures), Is.EqualTo((RspCodeBasic.NoConnection, 1)));
    }

    [Test]
    public void AListenerThatFailsKeepsTheAnswerFromNobody()
    {
        var told = 0;
        new VaelRequest().Start("answer", null).AddRspFail(_ => throw new InvalidOperationException("no ship")).AddRspFail(_ => told++);
        RunFrames(2);
        ExpectError("no ship");
        Assert.That(told, Is.EqualTo(1));
    }

    [TestCase(-1, "failure")]
    [TestCase(0, "success")]
    public void WhatHadFailedBeforehandTellsAtOnce(int code, string expected)
    {
        List<string> told = [];
        new VaelRequestError("no ship", code).AddRspSucc(_ => told.Add("success")).AddRspFail(_ => told.Add("failure"));
        Assert.That(told, Is.EqualTo([expected]));
    }

    [Test]
    public void AListAsksInTurnAndStopsAtTheFirstFailure()
    {
        var list = new VaelRequestTaskList(Connected());
        List<string> told = [];
        foreach (var code in new[] { 0, 0, 8, 0 })
            list.AddTask("answer", () => new JsonNode { ["rspCode"] = code }, _ => told.Add("success"));
        list.SetFinish(() => told.Add("all"), r => told.Add($"failure {r.rspCode}"));
        list.OnUpdate();
        Assert.That(list.progress, Is.EqualTo(0.25f));
        Finish();
        Assert.That(told, Is.EqualTo(["success", "success", "failure 8"]));

        list.Clear();
        list.SetFinish(() => told.Add("all"));
        list.AddTask("answer", () => new JsonNode { ["rspCode"] = 0 }, null);
        Finish();
        Assert.That((list.isDone, told[^1]), Is.EqualTo((true, "all")));
        list.AddTask("answer", () => new JsonNode { ["rspCode"] = 0 }, null);
        list.OnUpdate();
        Assert.That(list.isDone, Is.False, "there is another question");

        list.Clear();
        list.SetFinish(null, r => told.Add($"failure {r.rspCode}"));
        list.AddTask("answer", () => throw new FormatException("no ships"), null);
        Finish();
        Assert.That((list.rspCode, told[^1]), Is.EqualTo((-2, "failure -2")));
        ExpectError("no ships");

        void Finish() => WaitFor(() =>
        {
            list.OnUpdate();
            return list.isErrorOrFail || list.isDone;
        });
    }
}
