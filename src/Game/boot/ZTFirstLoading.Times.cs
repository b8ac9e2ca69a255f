using System.Diagnostics;

// How long the start takes. The log tells it after each step.
public partial class ZTFirstLoading
{
    // Tables are loaded while the player signs in: their steps have a clock of their own.
    private static readonly Stopwatch _watchStep = new(), _watchTables = new(), _watchTotal = new();

    /// <summary>Since this was asked last.</summary>
    public static string elapsedTime => Lap(_watchStep);

    public static string elapsedTimeTotal => Seconds(_watchTotal);

    public static void ResetTempWatch() => _watchStep.Restart();

    /// <summary>The player sees the lobby.</summary>
    public static void UserLoadCompleteDebug() => NoteTotal("User Load Complete");

    private static void NoteTotal(string what)
    {
        _watchTotal.Stop();
        VaelLog.Debug(TextUtils.TextColor($"### {what} ,total time = {elapsedTimeTotal}", new Color(1, 1, 0)));
    }

    private static void NoteStep(string step) => NoteStep(step, elapsedTime);
    private static void NoteStep(string step, string time) => VaelLog.Debug(TextUtils.TextColor($"#{step}# OK: {time}", new Color(0, 1, 0)));

    private static string Lap(Stopwatch watch)
    {
        var time = Seconds(watch);
        watch.Restart();
        return time;
    }

    private static string Seconds(Stopwatch watch) => $" time: {watch.ElapsedMilliseconds / 1000f}";
}
