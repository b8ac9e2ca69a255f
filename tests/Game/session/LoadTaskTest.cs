public class LoadTaskTest : SessionTest
{
    private readonly List<string> _told = [];

    [SetUp]
    public void Forget() => _told.Clear();

    [Test]
    public void TasksRunOneAfterTheOtherUntilOneFails()
    {
        var queue = new LoadTaskQueue();
        queue.AddTask(Step("fuel", 0));
        queue.AddTask(new LoadTaskSimpleUpdateSync("crew",
            () => _told.Count(t => t == "crew") < 2 ? Tell("crew", LoadTaskSimpleUpdateSync.State_Doing) : Tell("crew", 0)));
        queue.AddTask(Step("guns", 5));
        queue.AddTask(Step("start", 0));
        queue.SetCallback(() => Tell("done", 0), (task, code) => Tell($"{task.taskName} failed: {code}", 0), null);
        Turn(queue);
        Assert.That(_told, Is.EqualTo(["fuel", "crew", "crew", "crew", "guns", "guns failed: 5"]));
        Assert.That((queue.rspCode, queue.isErrorOrFail), Is.EqualTo((5, true)));

        queue.Clear();
        _told.Clear();
        queue.AddTask(Step("start", 0));
        queue.SetCallback(() => Tell("done", 0), null, null);
        queue.OnUpdate();
        Assert.That(queue.progress, Is.LessThan(1), "the last one still runs");
        Turn(queue);
        Assert.That((_told, queue.isAllDone, queue.progress), Is.EqualTo((new[] { "start", "done" }, true, 1f)));
        ExpectErrors();
    }

    [Test]
    public void TheMostImportantTaskThatIsReadyGoesFirst()
    {
        var queue = new LoadTaskQueueBackground(checkIOState: false);
        foreach (var (name, priority) in new[] { ("mails", 1), ("fleet", 3), ("shop", 3), ("news", 2) })
            queue.AddTask(new LoadTaskSimpleSync(name, () => Tell(name, 0), () => name != "fleet" || _told.Contains("news")), priority);
        queue.AddTask(new LoadTaskSimpleSync("tides", () => 0, () => throw new LuaException("no moon")), 4);
        queue.SetCallback((task, code) => Tell($"{task.taskName} failed: {code}", 0));
        for (var i = 0; i < 10; i++)
            queue.OnUpdate();
        Assert.That(_told, Is.EqualTo(["tides failed: -2", "shop", "news", "fleet", "mails"]));
        ExpectError("no moon");
    }

    /// <summary>Whoever waits for it would wait for ever.</summary>
    [Test]
    public void ATaskWhoseReadyCheckBreaksHasEnded()
    {
        Func<bool> check = () => throw new LuaException("no moon");
        ILoadTask[] tasks =
        [
            new LoadTaskSimpleSync("tides", () => 0, check),
            new LoadTaskSimpleUpdateSync("tides", () => 0, check),
            new LoadTaskWaitRequest("tides", _ => { }, check),
            new LoadTaskRequest(null, "tides", () => new JsonNode(), _ => { }, null, check),
            new LoadTaskCursorRequest(null, "tides", () => new JsonNode(), _ => { }, check),
            new LoadTaskBatchRequest("tides", null, ["tides"], ["moons"], () => new JsonNode(), _ => { }, _ => { }, null, check),
            new LoadTaskAsync_Function("tides", null, (_, _) => { }, null, _ => check()),
        ];
        var queue = new LoadTaskQueueBackground(checkIOState: false);
        foreach (var task in tasks)
            queue.AddTask(task, 0);
        for (var i = 0; i < 10; i++)
            queue.OnUpdate();
        Assert.That(tasks.Where(t => !t.isComplete || t.isOK || t.rspCode >= 0).Select(t => t.debugName), Is.Empty);
        ExpectErrors();
    }

    // Each answer as "size,cursor"; "!" for a refusal, "-" for none.
    [TestCase("3,1 3,2 3,3", "0 1 2", 0)]
    [TestCase("0,0", "0", 0)]
    [TestCase("3,1 !", "0 1", 12)]
    [TestCase("3,1 -", "0 1", RspCodeBasic.RspTimeout)]
    [TestCase("-1,1", "0", RspCodeBasic.RspDataParseError)]
    [TestCase("3,1 3,1", "0 1", RspCodeBasic.RspDataParseError)]
    public void ALongListComesInPagesAndAlwaysEnds(string answers, string asked, int code)
    {
        LogIn();
        var task = new LoadTaskCursorRequest(null, "fleets", () => new JsonNode(), _ => { });
        task.Start();
        foreach (var answer in answers.Split(' '))
        {
            Assert.That(task.isComplete, Is.False);
            _told.Add(task.dataReq!["cursor"]!.ToString());
            var numbers = answer.Split(',');
            task.OnRsp(answer switch
            {
                "-" => null,
                "!" => JsonNode.Array(new JsonNode { ["rspCode"] = 12 }),
                _ => JsonNode.Array(new JsonNode { ["rspCode"] = 0, ["size"] = int.Parse(numbers[0]), ["cursor"] = int.Parse(numbers[1]) }),
            });
            task.Update();
        }

        Assert.That((string.Join(' ', _told), task.isComplete, task.isOK, task.rspCode), Is.EqualTo((asked, true, code == 0, code)));
        ExpectErrors();
    }

    [Test]
    public void WhoeverAlwaysWantsAnotherTryGetsTwoASecondAlsoWithoutALine()
    {
        LogIn();
        var tries = 0;
        var task = new LoadTaskRequestReliable(null, "tides", () => new JsonNode(), _ => true, _ => ++tries > 0);
        task.Start();
        GameClient.Free();
        Run(seconds: 3.2f);
        Assert.That((task.isComplete, tries), Is.EqualTo((false, 7)));

        task.GiveUp();
        Run(seconds: 1);
        Assert.That((task.isComplete, task.isOK, tries), Is.EqualTo((true, false, 8)));
    }

    /// <summary>As a reply would that lacks what the game needs.</summary>
    [Test]
    public void AnAnswerThatCannotBeReadIsAFailure()
    {
        LogIn();
        var task = new LoadTaskRequest(null, "fleets", () => new JsonNode(), _ => throw new FormatException("no ships"));
        task.Start();
        task.OnRsp(JsonNode.Array(new JsonNode { ["rspCode"] = 0 }));
        Assert.That((task.isOK, task.rspCode, GameClient.allowDataAPI), Is.EqualTo((false, RspCodeBasic.RspDataParseError, false)));
        ExpectErrors();
    }

    /// <summary>A login that waits for ever would keep the player before its picture.</summary>
    [Test]
    public void AStepWhoseScriptBreaksAtItsBeginningFails()
    {
        LogIn();
        ILoadTask[] steps =
        [
            new LoadTaskRequest(null, "fleets", () => throw new LuaException("no fleet"), _ => { }),
            new LoadTaskAsync_Function("ships", null, (_, _) => throw new LuaException("no ships")),
            new LoadTaskWaitRequest("mails", task => task.AddRequest(null!)),
        ];
        foreach (var step in steps)
        {
            var queue = new LoadTaskQueue();
            queue.AddTask(step);
            Turn(queue);
            Assert.That(queue.isErrorOrFail, step.debugMsg);
        }

        ExpectErrors();
    }

    private static void Turn(LoadTaskQueue queue)
    {
        for (var i = 0; i < 10; i++)
            queue.OnUpdate();
    }

    private LoadTaskSimpleSync Step(string name, int result) => new(name, () => Tell(name, result));

    private int Tell(string what, int result)
    {
        _told.Add(what);
        return result;
    }
}
