using System.Globalization;

/// <summary>Times as server and game exchange them. Days begin at midnight and weeks on Monday, where the server stands.</summary>
internal static class ServerClock
{
    public static string Text(DateTime time) => new DateTimeOffset(time).ToUnixTimeMilliseconds().ToString(CultureInfo.InvariantCulture);

    public static DateTime? Read(string? text) =>
        long.TryParse(text, CultureInfo.InvariantCulture, out var milliseconds) && Math.Abs(milliseconds) < 1L << 47
            ? DateTimeOffset.FromUnixTimeMilliseconds(milliseconds).UtcDateTime
            : null;

    public static DateTime Today(DateTime now) => now.ToLocalTime().Date;
    public static DateTime Monday(DateTime now) => Today(now) is var today ? today.AddDays(-((int)today.DayOfWeek + 6) % 7) : today;
}
