using System.Globalization;

/// <summary>Times as server and game exchange them. Days begin at midnight and weeks on Monday, where the server stands.</summary>
internal static class ServerClock
{
    /// <summary>The clock of this machine, or the web's where the settings name a service: setting one's clock then brings no gifts of tomorrow.</summary>
    public static Func<DateTime> Choose()
    {
        if (ServerINI.instance.Get("Clock.URL") is not { Length: > 0 } service)
            return () => DateTime.UtcNow;
        VaelNetworkTime_ExtenServer.timeURL = service;
        VaelNetworkTime_ExtenServer.Init();
        return () => VaelNetworkTime_ExtenServer.isStateOK ? VaelNetworkTime_ExtenServer.time.ToUniversalTime() : DateTime.UtcNow;
    }

    public static string Text(DateTime time) => new DateTimeOffset(time).ToUnixTimeMilliseconds().ToString(CultureInfo.InvariantCulture);

    public static DateTime? Read(string? text) =>
        long.TryParse(text, CultureInfo.InvariantCulture, out var milliseconds) && Math.Abs(milliseconds) < 1L << 47
            ? DateTimeOffset.FromUnixTimeMilliseconds(milliseconds).UtcDateTime
            : null;

    /// <summary>
    /// Whether what each day or week brings comes with this one. One that comes again, after the clock was set back, brings nothing.
    /// But a clock that was farther ahead was wrong, and nobody waits until it is as late again.
    /// </summary>
    /// <param name="last">The period that has brought it.</param>
    /// <param name="days">How long a period is.</param>
    public static bool IsDue(DateTime last, DateTime period, int days) => last < period || last - period >= TimeSpan.FromDays(2 * days);

    public static DateTime Today(DateTime now) => now.ToLocalTime().Date;
    public static DateTime Monday(DateTime now) => Today(now) is var today ? today.AddDays(-((int)today.DayOfWeek + 6) % 7) : today;
}
