using System.Runtime.InteropServices;
using static SDL.SDL3;

/// <summary>Drives the game from its first frame to its last: events, frame, picture.</summary>
public static class MainLoop
{
    private const double MostSecondsOfLastWork = 1;

    /// <summary>What takes longer was no frame: the machine slept, or somebody held the window. For the game that time never was.</summary>
    private const double LongestFrame = 1;

    /// <summary>A system that ends a session may ask with several signals at once.</summary>
    private const int MillisecondsOfAsking = 2000;

    /// <summary>When the system first asked the game to end; 0: it hasn't.</summary>
    private static long _askedToEnd;

    /// <summary>Runs until the game asks to end, its window is closed or the system ends it. Gives the exit code.</summary>
    /// <param name="time">The system's own unless a test has another.</param>
    public static int Run(GameWindow window, TimeProvider? time = null)
    {
        PosixSignalRegistration[] signals =
        [
            PosixSignalRegistration.Create(PosixSignal.SIGTERM, EndInOrder),
            PosixSignalRegistration.Create(PosixSignal.SIGINT, EndInOrder),
            PosixSignalRegistration.Create(PosixSignal.SIGHUP, EndInOrder),
        ];
        var clock = new Clock(time ?? TimeProvider.System);
        var (last, due) = (0.0, 0.0);
        while (GameLoop.exitCode is null)
        {
            // Nobody sees a minimised game: it stands still until the window comes back.
            window.TakeEvents(patience: window.isMinimized ? 200 : 0);
            if (Volatile.Read(ref _askedToEnd) != 0)
                GameLoop.Quit();
            if (window.isMinimized || GameLoop.exitCode is not null)
            {
                last = clock.seconds;
                continue;
            }

            var now = clock.seconds;
            GameLoop.Step((float)Math.Min(now - last, LongestFrame));
            last = now;
            due = Show(window, clock, due);
        }

        // What the player did last may still be on its way to a server.
        for (var end = clock.seconds + MostSecondsOfLastWork; GameLoop.hasLastWork?.Invoke() == true && clock.seconds < end;)
        {
            GameLoop.Step(0.001f);
            SDL_Delay(1);
        }

        GameLoop.End();
        Array.ForEach(signals, signal => signal.Dispose());
        return GameLoop.exitCode.Value;
    }

    /// <summary>As many pictures a second as are wanted, or nearly: each stays for whole refreshes of the screen, or some would stay longer than others.</summary>
    /// <param name="refreshRate">0 when nobody knows.</param>
    public static double EvenPace(double refreshRate, int wanted) =>
        refreshRate > wanted ? refreshRate / Math.Round(refreshRate / wanted - 0.1) : wanted; // 90 pictures on a screen of 90 Hz, not 45

    private static void EndInOrder(PosixSignalContext signal)
    {
        // Whoever asks again later has a game before him that hangs: the system ends it at once.
        var now = Environment.TickCount64;
        var first = Interlocked.CompareExchange(ref _askedToEnd, now, 0);
        signal.Cancel = first == 0 || now - first < MillisecondsOfAsking;
    }

    /// <summary>Pictures come evenly, however unlike their work.</summary>
    /// <returns>When this one was due.</returns>
    private static double Show(GameWindow window, Clock clock, double due)
    {
        var length = 1 / EvenPace(window.refreshRate, Screen.framesPerSecond);

        // A screen of just this pace keeps its own time; waiting as well would now and then miss a picture.
        due = Math.Max(due + length, clock.seconds - length);
        window.device.Begin();
        WaitUntil(due, clock);
        window.Present();

        // Showing takes now longer, now shorter. Frames begin evenly all the same, and soon: slow machines need the time.
        WaitUntil(due + length / 8, clock);
        return due;
    }

    private static void WaitUntil(double moment, Clock clock)
    {
        var left = moment - clock.seconds;
        if (left > 0)
            SDL_DelayPrecise((ulong)(left * 1e9));
    }

    private sealed class Clock(TimeProvider time)
    {
        private readonly long _start = time.GetTimestamp();

        public double seconds => time.GetElapsedTime(_start).TotalSeconds;
    }
}
