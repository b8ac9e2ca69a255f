/*
 * Runs Lua coroutines against the engine's clock and checks when they go on, stop or fail. Before
 * each case, AddWaits registers the coroutine functions with the Lua state and a new Host
 * component. The tests start threads from script text, let time pass with Run(seconds) or
 * RunFrames, and then read Lua globals such as done and n to see how far a thread got.
 */
using System.Collections;

public class LuaCoroutineTest : LuaTest
{
    private class Host : EngineComponent;

    [SetUp]
    public void AddWaits() => LuaCoroutine.Register(lua, Add<Host>());

    [TestCase("WaitForSeconds(1)", 2)]
    [TestCase("WaitForSecondsRealtime(1)", 1)]
    [TestCase("Yield(task)", 0.5f, TestName = "for a task of the engine")]
    public void Waits(string wait, float seconds)
    {
        EngineTime.timeScale = 0.5f;
        lua.Set("task", new StepTask(RealSeconds(0.5f)));
        Run<object>($"StartCoroutine(function() {wait} done = true end)");
        // Stops 0.1 s before the expected moment; the second run ends 0.1 s after it. At timeScale
        // 0.5, WaitForSeconds(1) takes 2 real seconds, so done is unset at 1.9 and true at 2.1.
        Run(seconds - 0.1f);
        Assert.That(lua.Get<bool>("done"), Is.False);
        Run(0.2f);
        Assert.That(lua.Get<bool>("done"), Is.True);

        static IEnumerator RealSeconds(float seconds)
        {
            yield return new WaitRealSeconds(seconds);
        }
    }

    [Test]
    public void StepsThatEndAtOnceAreWaitedForToo()
    {
        // The first MoveNext of an empty enumerator returns false, so there is no step at which
        // the wait could notice the end.
        lua.Set<object>("steps", Array.Empty<int>().GetEnumerator());
        Run<object>("StartCoroutine(function() Yield(steps) done = true end)");
        RunFrames(2);
        Assert.That(lua.Get<bool>("done"), Is.True);
    }

    [Test]
    public void GoesOnAtItsMomentOfTheFrame()
    {
        Run<object>("n = 0 StartCoroutine(function() while true do WaitForEndOfFrame() n = n + 1 Yield() n = n + 10 WaitForFixedUpdate() n = n + 100 end end)");
        Assert.That(lua.Get<int>("n"), Is.Zero);
        RunFrames();
        Assert.That(lua.Get<int>("n"), Is.EqualTo(1));
        // One round of the loop adds 1, 10 and 100. More than 111 is reached only if the thread
        // comes round to WaitForEndOfFrame again.
        RunFrames(5);
        Assert.That(lua.Get<int>("n"), Is.GreaterThan(111));
    }

    [Test]
    public void AStoppedThreadNeverGoesOn()
    {
        Run<object>("thread = StartCoroutine(function() WaitForSeconds(1) done = true end)");
        Run(0.5f);
        // The second call checks that a thread which has already stopped can be stopped again.
        Run<object>("StopCoroutine(thread) StopCoroutine(thread)");
        Run(1);
        Assert.That(lua.Get<object>("done"), Is.Null);
    }

    [Test]
    public void AnErrorEndsOnlyItsThread()
    {
        Assert.That(ErrorOf("StartCoroutine(function() error('early') end)"), Does.StartWith("test:1: early\nstack traceback:"));
        // The second thread sets done one Yield after the first has failed, so done shows that it
        // outlived the error.
        Run<object>("StartCoroutine(function() Yield() error('late') end) StartCoroutine(function() Yield() Yield() done = true end)");
        Run(0.1f);
        ExpectError("test:1: late");
        Assert.That(lua.Get<bool>("done"), Is.True);
        Assert.That(ErrorOf("WaitForSeconds(1)"), Does.Contain("only a coroutine can wait"));
        Assert.That(ErrorOf("_Yield(nil)"), Does.Contain("function expected"));
    }

    [Test]
    public void AWrappedFunctionRunsOnceAFrameForWhoeverStartsIt()
    {
        // Returning true asks for another frame: n < 3 holds at 1 and 2 and fails at 3, so five
        // frames still leave n at 3.
        var task = Run<StepTask>("n = 0 return WrapLuaCoroutine(function() n = n + 1 return n < 3 end)")!;
        RunFrames(2);
        Assert.That(lua.Get<int>("n"), Is.Zero);
        Add<Host>().StartTask(task);
        RunFrames(5);
        Assert.That((lua.Get<int>("n"), task.isDone), Is.EqualTo((3, true)));
    }
}
