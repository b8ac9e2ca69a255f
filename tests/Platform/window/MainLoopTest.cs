using SDL;
using static SDL.SDL3;

public class MainLoopTest : PictureTest
{
    [Test]
    public void StandsStillWhileMinimizedAndEndsWithItsWindow()
    {
        var seen = Add<Witness>();
        seen.onFrame = frame =>
        {
            if (frame == 2)
            {
                Push(SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED);
                Push(SDL_EventType.SDL_EVENT_WINDOW_RESTORED);
            }

            if (frame == 4)
                Push(SDL_EventType.SDL_EVENT_QUIT);
        };
        Assert.That(MainLoop.Run(window), Is.Zero);
        Assert.That(seen.heard, Is.EqualTo("12(paused)(back)34(quit)"));
    }

    [Test]
    public void EndsWithTheCodeThatTheGameGives()
    {
        Add<Witness>().onFrame = _ => GameLoop.Quit(3);
        Assert.That(MainLoop.Run(window), Is.EqualTo(3));
    }

    [Test]
    public void LetsTheLastWorkBeDone()
    {
        var seen = Add<Witness>();
        seen.onFrame = _ => GameLoop.Quit();
        GameLoop.hasLastWork = () => seen.heard.Length < 3;
        MainLoop.Run(window);
        Assert.That(seen.heard, Is.EqualTo("123(quit)"));
    }

    /// <summary>The machine slept for an hour between two frames. Nothing that waits in the game has waited that long.</summary>
    [Test]
    public void SleepIsNoFrame()
    {
        var (clock, longest) = (new Sleeper(), 0f);
        Add<Witness>().onFrame = frame =>
        {
            clock.hours = frame;
            longest = Math.Max(longest, EngineTime.unscaledDeltaTime);
            if (frame == 3)
                GameLoop.Quit();
        };
        MainLoop.Run(window, clock);
        Assert.That(longest, Is.EqualTo(1));
    }

    /// <summary>Sixty pictures on a screen of 75 Hz would stay for one refresh, one, one, and two.</summary>
    [TestCase(60, 60, 60)]
    [TestCase(59.94, 60, 60)]
    [TestCase(75, 60, 75)]
    [TestCase(90, 60, 90)]
    [TestCase(144, 60, 72)]
    [TestCase(165, 60, 55)]
    [TestCase(60, 30, 30)]
    [TestCase(0, 60, 60)]
    public void EachPictureStaysForWholeRefreshes(double refreshRate, int wanted, double pace) =>
        Assert.That(MainLoop.EvenPace(refreshRate, wanted), Is.EqualTo(pace));

    static unsafe void Push(SDL_EventType type)
    {
        var e = new SDL_Event { type = (uint)type };
        SDL_PushEvent(&e);
    }

    class Sleeper : TimeProvider
    {
        public int hours;

        public override long GetTimestamp() => base.GetTimestamp() + hours * 3600 * TimestampFrequency;
    }

    class Witness : EngineComponent
    {
        public Action<int>? onFrame;
        public string heard = "";
        int _frame;

        public override void Update()
        {
            heard += ++_frame;
            onFrame?.Invoke(_frame);
        }

        public override void OnApplicationPause(bool paused) => heard += paused ? "(paused)" : "(back)";
        public override void OnApplicationQuit() => heard += "(quit)";
    }
}
