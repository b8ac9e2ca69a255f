using System.Diagnostics;
using System.Runtime.InteropServices;
using static SDL.SDL3;

/// <summary>Drives the game from its first frame to its last: events, frame, picture.</summary>
public static class MainLoop
{
    private const double MostSecondsOfLastWork = 1;

    private static volatile bool _isAskedToEnd;

    /// <summary>Runs until the game asks to end, its window is closed or the system ends it. Gives the exit code.</summary>
    public static int Run(GameWindow window)
    {
        PosixSignalRegistration[] signals =
        [
            PosixSignalRegistration.Create(PosixSignal.SIGTERM, EndInOrder),
            PosixSignalRegistration.Create(PosixSignal.SIGINT, EndInOrder),
            PosixSignalRegistration.Create(PosixSignal.SIGHUP, EndInOrder),
        ];
        var clock = Stopwatch.StartNew();
        var (last, due) = (0.0, 0.0);
        while (GameLoop.exitCode is null)
        {
            // Nobody sees a minimised game: it stands still until the window comes back.
            window.TakeEvents(patience: window.isMinimized ? 200 : 0);
            if (_isAskedToEnd)
                GameLoop.Quit();
            if (window.isMinimized || GameLoop.exitCode is not null)
                continue;

            var now = clock.Elapsed.TotalSeconds;
            GameLoop.Step((float)(now - last));
            last = now;
            window.Present();
            due = WaitForTurn(clock, due);
        }

        // What the player did last may still be on its way to a server.
        for (var end = clock.Elapsed.TotalSeconds + MostSecondsOfLastWork; GameLoop.hasLastWork?.Invoke() == true && clock.Elapsed.TotalSeconds < end;)
        {
            GameLoop.Step(0.001f);
            SDL_Delay(1);
        }

        GameLoop.End();
        Array.ForEach(signals, signal => signal.Dispose());
        return GameLoop.exitCode.Value;
    }

    private static void EndInOrder(PosixSignalContext signal)
    {
        // Whoever asks again has a game before him that hangs: the system ends it at once.
        signal.Cancel = !_isAskedToEnd;
        _isAskedToEnd = true;
    }

    /// <summary>Screens that show more pictures than wanted, or none at all, don't set the pace.</summary>
    private static double WaitForTurn(Stopwatch clock, double due)
    {
        var length = 1.0 / Screen.framesPerSecond;

        // A screen of just this rate keeps its own time; waiting as well would now and then miss a picture.
        due = Math.Max(due + length, clock.Elapsed.TotalSeconds - length);
        var left = due - clock.Elapsed.TotalSeconds - 0.001;
        if (left > 0)
            SDL_DelayPrecise((ulong)(left * 1e9));
        return due;
    }
}
