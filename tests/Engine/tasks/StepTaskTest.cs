using System.Collections;

public class StepTaskTest : EngineTest
{
    private class Captain : EngineComponent;

    private readonly List<string> _done = [];

    private IEnumerator Note(string text, object? wait, string? then = null)
    {
        _done.Add(text);
        yield return wait;
        _done.Add(then ?? text + "!");
    }

    [Test]
    public void RunsAtOnceAndResumesOnALaterFrame()
    {
        var captain = Add<Captain>();
        captain.StartTask(Note("a", null));
        Assert.That(_done, Is.EqualTo(new[] { "a" }));
        RunFrames();
        Assert.That(_done, Is.EqualTo(new[] { "a", "a!" }));
    }

    [Test]
    public void TimedWaitsKeepToTheirClock()
    {
        var captain = Add<Captain>();
        EngineTime.timeScale = 0;
        captain.StartTask(Note("game", new WaitSeconds(0.5f)));
        captain.StartTask(Note("real", new WaitRealSeconds(0.5f)));
        Run(seconds: 0.6f);
        Assert.That(_done, Is.EqualTo(new[] { "game", "real", "real!" }));
        EngineTime.timeScale = 2;
        Run(seconds: 0.3f);
        Assert.That(_done, Does.Contain("game!"));
    }

    [Test]
    public void TasksWaitForTasksAndRunThoseHandedOver()
    {
        var captain = Add<Captain>();
        var inner = captain.StartTask(Note("inner", new WaitSeconds(0.2f)));
        captain.StartTask(Note("outer", inner));
        captain.StartTask(Note("nested", Note("handed", null)));
        Run(seconds: 0.4f);
        Assert.That(_done, Is.EqualTo(new[] { "inner", "outer", "nested", "handed", "handed!", "nested!", "inner!", "outer!" }));
    }

    [Test]
    public void WaitingForATaskThatNobodyRunsRunsItAndStopsWithIt()
    {
        var captain = Add<Captain>();
        captain.StartTask(Note("steer", new StepTask(Note("aim", null))));
        Assert.That(_done, Is.EqualTo(new[] { "steer", "aim" }));
        RunFrames(2);
        Assert.That(_done, Is.EqualTo(new[] { "steer", "aim", "aim!", "steer!" }));

        var stopped = captain.StartTask(Note("turn", new StepTask(Note("brake", null))));
        stopped.Stop();
        RunFrames(2);
        Assert.That(_done[^1], Is.EqualTo("brake"));
    }

    [Test]
    public void EndsWithItsObjectButFinishesTheStep()
    {
        var captain = Add<Captain>();
        var cleaned = false;
        IEnumerator Leave()
        {
            try
            {
                yield return null;
                captain.sceneObject.isActive = false;
                _done.Add("last words");
                yield return null;
                _done.Add("never");
            }
            finally
            {
                cleaned = true;
            }
        }

        captain.StartTask(Leave());
        RunFrames(3);
        captain.sceneObject.isActive = true;
        RunFrames(3);
        Assert.That(_done, Is.EqualTo(new[] { "last words" }));
        Assert.That(cleaned, Is.True);
    }

    [Test]
    public void StoppingAllFromWithinLetsANewTaskLive()
    {
        var captain = Add<Captain>();
        IEnumerator Restart()
        {
            yield return null;
            captain.StopAllTasks();
            captain.StartTask(Note("new", null));
        }

        captain.StartTask(Restart());
        captain.StartTask(Note("old", new WaitSeconds(1)));
        Run(seconds: 2);
        Assert.That(_done, Is.EqualTo(new[] { "old", "new", "new!" }));
    }

    [Test]
    public void AFaultEndsOnlyThatTask()
    {
        var captain = Add<Captain>();
        captain.StartTask(Note("bad", new WaitUntil(() => throw new InvalidOperationException("lost course"))));
        captain.StartTask(Note("good", null));
        RunFrames(2);
        ExpectError("lost course");
        Assert.That(_done, Is.EqualTo(new[] { "bad", "good", "good!" }));
    }
}
