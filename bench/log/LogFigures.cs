/*
 * Finds the longest of 60 frames in which the log is flooded. LogFlood sends the console streams
 * and the data folder to a temporary directory, Listen attaches a collector with three receivers,
 * and Frame writes the lines, steps the game loop and times both together. Console and data folder
 * are shared by the whole process, so they are put back even when a frame throws.
 */
using System.Diagnostics;

/// <summary>What the log costs when everything goes wrong at once.</summary>
internal static class LogFigures
{
    /// <summary>
    /// Whole division gives 1,666. Frame writes four lines a round for i = 0, 4, up to 1664, which
    /// makes 417 rounds and 1,668 lines.
    /// </summary>
    private const int LinesInAFrame = 100_000 / 60;

    /// <summary>The longest frame of a second with 100,000 lines, of which a quarter repeat each other and half are errors or warnings.</summary>
    [Figure(16, FigureAttribute.ByTheClock)]
    public static double LogFlood()
    {
        var (screen, errors, usual) = (Console.Out, Console.Error, DataFolder.persistent);
        var folder = Directory.CreateTempSubdirectory("log-flood").FullName;
        DataFolder.persistent = folder;
        using var console = new StreamWriter(Path.Combine(folder, "console")) { AutoFlush = true };
        Console.SetOut(console);
        Console.SetError(console);
        try
        {
            Listen();
            // The time of this first frame is dropped, so that one-time costs such as compiling do
            // not become the maximum.
            Frame();
            return Enumerable.Range(0, 60).Max(_ => Frame());
        }
        finally
        {
            Console.SetOut(screen);
            Console.SetError(errors);
            GameLoop.Reset();
            // Closed here because the using acts only after the finally block, and on Windows an
            // open file cannot be deleted with its folder.
            console.Dispose();

            // Or the next figure would save there, and make it anew.
            DataFolder.persistent = usual;
            Directory.Delete(folder, true);
        }
    }

    private static void Listen()
    {
        VaelLog.Init();
        VaelLog.getLuaStackCallback = () => "stack traceback:\n\tMain:12\n\tMain:30\n";
        VaelLogReceiverErrorAPI.logSendAPI = VaelLogReceiverLogAPI.logSendAPI = (_, _, _) => { };
        var log = new SceneObject("Log");
        var collector = log.Add<VaelLogCollector>();
        VaelLogReceiver[] receivers = [log.Add<VaelLogReceiverErrorAPI>(), log.Add<VaelLogReceiverFileWriter>(), log.Add<VaelLogReceiverLogAPI>()];
        foreach (var receiver in receivers)
        {
            receiver.SetReceiveEnable(true);
            collector.AddRecevier(receiver);
        }
    }

    private static double Frame()
    {
        var start = Stopwatch.GetTimestamp();
        for (var i = 0; i < LinesInAFrame; i += 4)
        {
            VaelLog.MInfo("Net", $"request {i} sent in frame {EngineTime.frame}, with its name and its body");
            VaelLog.Debug("the same again");
            VaelLog.Warning($"unit {i} has no target");
            VaelLog.Error($"unit {i} has no weapon");
        }

        GameLoop.Step(1 / 60f);
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }
}
