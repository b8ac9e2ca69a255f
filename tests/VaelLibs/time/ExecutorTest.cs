/// <summary>
/// Checks the helpers that decide when an action may run: repeating executors, a queue with
/// distances, cooldowns and delayed coroutines. Engine time moves only when a test steps or runs
/// frames, or is passed in directly for the cooldowns. The tests count runs in _runs, and the queue
/// test notes names and times instead.
/// </summary>
public class ExecutorTest : EngineTest
{
    private int _runs;

    /// <summary>
    /// The step of 3.5 s holds three whole intervals. Simple runs once and forgets the others,
    /// OneExecuteInOneFrame makes up one per update, and LoopExcueteInOneFrame makes up all three
    /// at once.
    /// </summary>
    [TestCase(VaelRepeatExecutor.CatchUpMode.Simple, 1, 1)]
    [TestCase(VaelRepeatExecutor.CatchUpMode.OneExecuteInOneFrame, 1, 2)]
    [TestCase(VaelRepeatExecutor.CatchUpMode.LoopExcueteInOneFrame, 3, 3)]
    public void MissedIntervalsAreMadeUpAsAsked(VaelRepeatExecutor.CatchUpMode mode, int atOnce, int oneFrameLater)
    {
        var executor = new VaelRepeatExecutor(true, mode);
        Update();
        GameLoop.Step(3.5f);
        Update();
        Assert.That(_runs, Is.EqualTo(atOnce));
        RunFrames();
        Update();
        Assert.That(_runs, Is.EqualTo(oneFrameLater));

        void Update() => executor.Update(1, () => _runs++);
    }

    [Test]
    public void ATouchDelaysTheNextRun()
    {
        var executor = new VaelRepeatExecutor();
        executor.Touch(2);
        for (var i = 0; i < 90; i++)
        {
            RunFrames();
            executor.Update(1, 2, () => _runs++);
            if (i == 30)
                executor.Touch(2);
        }

        // At 60 frames a second the loop lasts 1.5 s, longer than the interval of 1 s, so only the
        // touches held the action back.
        Assert.That(_runs, Is.Zero);
    }

    [Test]
    public void AQueueKeepsItsDistances()
    {
        var queue = new VaelQueueExecutor<string>();
        var told = new List<string>();
        var times = new List<float>();
        foreach (var item in (string[])["a", "hold", "b"])
            queue.Enqueue(item);

        // a at once, hold after 1 s, its work takes 0.5 s, b 1 s later; the last one after a rest.
        for (var frame = 0; frame < 300; frame++)
        {
            queue.Update(1, item =>
            {
                told.Add(item);
                times.Add(EngineTime.time);
                if (item == "hold")
                    queue.StartParallelAction(0.5f);
            });
            // Frame 270 is at 4.5 s, more than a second after b, so c runs in the next update
            // without a wait.
            if (frame == 270)
                queue.Enqueue("c");
            RunFrames();
        }

        Assert.That(told, Is.EqualTo((string[])["a", "hold", "b", "c"]));
        Assert.That(times, Is.EqualTo((float[])[0, 1, 2.5f, 4.5f]).Within(0.1f));
        Assert.That(queue.Peek(), Is.Null);
    }

    [Test]
    public void CooldownsHoldBack()
    {
        var cooldowns = new VaelCooldownMulti();
        cooldowns.Set(1, 2, () => _runs++);
        cooldowns.Do(1);
        cooldowns.OnUpdate(1.9f);
        cooldowns.Do(1);
        // The first Do runs at once; the second comes 0.1 s before the cooldown ends and is
        // dropped.
        Assert.That(_runs, Is.EqualTo(1));

        cooldowns.SetAuto(1, true);
        for (var i = 0; i < 5; i++)
            cooldowns.OnUpdate(1);
        // With 0.1 s left, the first step ends the cooldown, and then every second step does.
        // Steps 1, 3 and 5 add three runs to the first.
        Assert.That(_runs, Is.EqualTo(4));
        Assert.That(() => cooldowns.Do(2), Throws.InstanceOf<ArgumentOutOfRangeException>());
    }

    /// <summary>
    /// The first run comes after 0.5 s and the others 1 s apart. A loop of 0 sets no limit, so by
    /// 4.9 s there are runs at 0.5, 1.5, 2.5, 3.5 and 4.5 s.
    /// </summary>
    [TestCase(1, 1)]
    [TestCase(3, 3)]
    [TestCase(0, 5)]
    public void ActionsRepeat(int loop, int runs)
    {
        Add<VaelComponent>().StartActionCoroutine(() => _runs++, 0.5f, 1, loop);
        Run(0.4f);
        Assert.That(_runs, Is.Zero);
        Run(4.5f);
        Assert.That(_runs, Is.EqualTo(runs));
    }
}
