public class RequestManagerTest : SocketTest
{
    private static JsonNode Code(int code) => new() { ["rspCode"] = code };

    [Test]
    public void TheQueueSendsInOrderAndStopsAtAFailure()
    {
        var queue = VaelANRequestManager.Create(Connected(), -1, -1);
        List<int> told = [];
        VaelRequest[] requests = [.. new[] { 0, 5, 0, 8, 0 }.Select(c => queue.Add("answer", Code(c)))];
        foreach (var request in requests)
            request.AddRspSucc(r => told.Add(r.rspCode)).AddRspFail(r => told.Add(r.rspCode));
        requests[1].AllowError();
        Assert.That(requests.Select(r => r.rspState), Is.EqualTo([RspState.Waiting, .. Enumerable.Repeat(RspState.NoStart, 4)]));

        WaitFor(() => queue.rspError);
        ExpectError("rsp error: VaelRequest:ev=answer");
        RunFrames(3);
        Assert.That(told, Is.EqualTo([0, 5, 0, 8]));
        Assert.That((queue.rspCode, queue.errorMsg, queue.Add("answer", Code(0)).isError), Is.EqualTo((8, RspCodeBasic.GetMsg(8), true)));

        // The last one was never sent: its callbacks stay silent, but tasks that wait for it go on.
        queue.Clear();
        Assert.That((told.Count, requests[4].keepWaiting, queue.hasTask), Is.EqualTo((4, false, false)));
        var next = queue.Add("answer", Code(0));
        WaitFor(() => next.isRspOK);
    }

    [Test]
    public void TheQueueIsBusyWhenItIsLongOrSlowUntilItIsEmpty()
    {
        var queue = VaelANRequestManager.Create(Connected(), 2, 7);
        queue.Add("silence", null);
        Run(6.9f);
        Assert.That(queue.inBusy, Is.False);
        Run(0.2f);
        Assert.That(queue.inBusy);
        queue.Clear();

        var (first, second) = (queue.Add("answer", Code(0)), queue.Add("answer", Code(0)));
        RunFrames();
        Assert.That((queue.inBusy, second.isRsp), Is.EqualTo((true, false)));
        WaitFor(() => !queue.inBusy);
        Assert.That(first.isRspOK && second.isRspOK);
    }

    [Test]
    public void QueuedRequestsWaitForTheNextConnectionAndGoFirst()
    {
        var client = Connected();
        var queue = VaelANRequestManager.Create(client, -1, -1);
        var beside = VaelRTRequestManager.Create(client);
        client.onDisconnected = () =>
        {
            queue.DisconnectResetAndWorkPause();
            beside.DisconnectResetAndWorkPause();
        };

        List<string> told = [];
        void Watch(string name, VaelRequest request) => request.AddRspSucc(_ => told.Add(name)).AddRspFail(r => told.Add($"{name} {r.rspCode}"));
        Watch("running", queue.Add("silence", null));
        Watch("left 1", queue.Add("answer", Code(0)));
        Watch("left 2", queue.Add("answer", Code(0)));
        Watch("key", beside.StartKey("silence", null));
        client.Notice("cut", new JsonNode());
        WaitFor(() => queue.inWorkPause);
        Watch("late", queue.Add("answer", Code(0)));
        Watch("late key", beside.StartKey("answer", Code(0)));
        Assert.That(told, Is.EqualTo(["running -4", "key -4"]));

        WaitFor(() => queue.isResetLeftFinish);
        Assert.That(told.Skip(2), Is.EqualTo(["left 1", "left 2"]));
        queue.WorkContinue();
        beside.WorkContinue();
        WaitFor(() => told.Count == 6);
        Assert.That(told.Skip(4), Is.EquivalentTo(["late", "late key"]));
        Assert.That(beside.inRspWaiting || queue.rspError || beside.rspError, Is.False);
    }

    [Test]
    public void EachOfTenThousandRequestsIsAnsweredOrGivenUpThoughTheLineBreaksFiftyTimes()
    {
        const int All = 10_000, Breaks = 50;
        VaelLog.level = VaelLogLevel.Warning;
        var client = Connected();
        var queue = VaelANRequestManager.Create(client, All, 1000);
        var beside = VaelRTRequestManager.Create(client);
        client.onDisconnected = () =>
        {
            queue.DisconnectResetAndWorkPause();
            beside.DisconnectResetAndWorkPause();
            client.ClearAck(callback: true);
        };
        Report("cuts", new JsonNode { ["count"] = Breaks });

        var (told, answered, sent) = (new int[All], 0, 0);
        WaitFor(() =>
        {
            // Few at a time, or a slow server lets thousands gather, which the next break takes along.
            for (; sent < All && sent - told.Sum() < 60 && !beside.inWorkPause; sent++)
                Watch(sent, sent % 5 == 0 ? queue.Add("work", Work(sent)) : beside.StartParallel("work", Work(sent)));
            if (queue.inWorkPause && queue.isResetLeftFinish && client.isConnetOK)
            {
                queue.WorkContinue();
                beside.WorkContinue();
            }

            return sent == All && !queue.hasTask && !beside.inRspWaiting && queue.isResetLeftFinish;
        });

        var report = Report("report", null);
        Assert.That(told, Is.All.EqualTo(1), "each is told once");
        Assert.That((report["cutsLeft"]!.asInt, report["twice"]!.asInt), Is.EqualTo((0, 0)));
        Assert.That(answered, Is.GreaterThan(All / 2).And.LessThanOrEqualTo(report["seen"]!.asInt));

        static JsonNode Work(int number) => new() { ["number"] = number };

        void Watch(int number, VaelRequest request) => request
            .AddRspSucc(r =>
            {
                told[number]++;
                answered++;
                Assert.That(r.dataRsp!["number"]!.asInt, Is.EqualTo(number));
            })
            .AddRspFail(_ => told[number]++);

        JsonNode Report(string what, JsonNode? data)
        {
            var request = new VaelRequest().Start(what, data);
            WaitFor(() => request.isRsp);
            return request.dataRsp!;
        }
    }
}
