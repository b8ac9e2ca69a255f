public class TimerTest : EngineTest
{
    private readonly VaelTimer _timer = new();
    private readonly List<string> _calls = [];

    [TestCase(0, 1, "1")]
    [TestCase(-1, 0, "1 2 3 4 5 6 7 8 9 10")]
    [TestCase(1, 3, "3 6 9")]
    [TestCase(0.5f, 0, "2 4 6 8 10")]
    public void CallsAtItsRateSoManyTimes(float rate, int ticks, string frames)
    {
        var frame = 0;
        _timer.Add(rate, ticks, () => _calls.Add($"{frame}"));
        while (frame++ < 10)
            _timer.Update(0.4f);
        Assert.That(string.Join(' ', _calls), Is.EqualTo(frames));
    }

    [Test]
    public void WithoutRateAndEndItCallsAtOnce()
    {
        Assert.That(_timer.Add(0, 0, () => _calls.Add("now")), Is.EqualTo(-1));
        Assert.That((_calls.Count, _timer.timers.Count), Is.EqualTo((1, 0)));
    }

    [Test]
    public void CallsMayRemoveAndAddTimers()
    {
        var first = -1;
        first = _timer.Add(0, 1, () =>
        {
            _timer.Remove(first);
            _timer.Add(0, 1, () => _calls.Add("second"));
        });
        _timer.Update(1);
        _timer.Update(1);
        _timer.Update(1);
        Assert.That(_calls, Is.EqualTo(new[] { "second" }));

        Assert.That(_timer.Add(1, 1, _timer.Clear), Is.Zero, "places are used again");
        _timer.Add(1, 1, () => _calls.Add("cleared"));
        _timer.Update(1);
        Assert.That((_calls.Count, _timer.timers.Count), Is.EqualTo((1, 0)));
    }

    [Test]
    public void ANewTimerHasNoTimeBehindIt()
    {
        var old = _timer.Add(1, 1, () => _calls.Add("old"));
        _timer.Update(0.9f);
        _timer.Remove(old);
        Assert.That(_timer.Add(1, 1, () => _calls.Add("new")), Is.EqualTo(old), "in the same place");
        _timer.Update(0.9f);
        Assert.That(_calls, Is.Empty);
    }

    [Test]
    public void AWaitGoesOnWhenABattleBegins()
    {
        Run(seconds: 30);
        var wait = new WaitForSecondsGameTime(1);
        Run(seconds: 0.5f);
        GameTime.BeginBattle();
        Run(seconds: 0.4f);
        Assert.That(wait.keepWaiting, Is.True);
        Run(seconds: 0.2f);
        Assert.That(wait.keepWaiting, Is.False);
    }

    [Test]
    public void AFailingCallStopsNoOther()
    {
        _timer.Add(0, 1, () => throw new InvalidOperationException("jammed"));
        _timer.Add(0, 1, () => _calls.Add("next"));
        _timer.Update(1);
        _timer.Update(1);
        ExpectError("jammed");
        Assert.That(_calls, Is.EqualTo(new[] { "next" }));
    }

    [Test]
    public void OwnersAreValuesAndTextsByContentAndObjectsByIdentity()
    {
        _timer.Add((object)7, 1, 1, () => { }, "number");
        _timer.Add(_calls, 1, 1, () => { }, "list");
        _timer.Add("ship 4", 1, 1, () => { }, "text");
        _timer.Remove((object)7);
        _timer.Remove($"ship {4}");
        Assert.That(_timer.timers.Count(t => !t.isFree), Is.EqualTo(1));
        _timer.Remove(new List<string>());
        Assert.That((_timer.Debug(7), _timer.Debug(_calls)), Is.EqualTo(("", "debugName=listisFree =False,id =1,rate=1,ticksElapsed=0,last=0")));
    }

    [Test]
    public void ACallThatGetsItsOwnerLeavesNoGarbage()
    {
        Shoot();
        var before = GC.GetAllocatedBytesForCurrentThread();
        Shoot();
        Assert.That((GC.GetAllocatedBytesForCurrentThread() - before, _calls.Count), Is.EqualTo((0, 2)));

        void Shoot()
        {
            _timer.Add(_calls, 1, 1, static calls => calls.Add("shot"));
            _timer.Update(1);
        }
    }

    [Test]
    public void OnlyRealTimeRunsWhileTheGameStandsStill()
    {
        VaelFacade.Init().AddManager<TimerUpdater>("TimerUpdater");
        BattleTimer.DelayCall(0.5f, () => _calls.Add("battle"));
        GlobalRealTimer.DelayCall(0.5f, () => _calls.Add("real"));

        EngineTime.timeScale = 0;
        Run(seconds: 1);
        Assert.That(_calls, Is.EqualTo(new[] { "real" }));
        EngineTime.timeScale = 1;
        Run(seconds: 1);
        Assert.That(_calls, Is.EqualTo(new[] { "real", "battle" }));
    }
}
