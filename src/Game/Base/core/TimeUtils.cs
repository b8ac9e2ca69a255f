using System.Globalization;
using System.Text.RegularExpressions;

/// <summary>Lengths of time as texts.</summary>
public static partial class TimeUtils
{
    private static readonly int[] _secondsOf = [31 * 86400, 7 * 86400, 86400, 3600, 60, 1];

    /// <summary>Seconds of a duration as the tables write it: "1d2h" or "1M2w3d4h5m6s", larger units first, a month of 31 days.</summary>
    public static int CalcDurationStr(string? durationStr)
    {
        var seconds = 0;
        foreach (var (i, amount) in UnitsOf(durationStr).Index())
            seconds += amount * _secondsOf[i];
        return seconds;
    }

    /// <summary>The units of a duration, each by itself.</summary>
    public static void CalcDurationStr(string? durationStr, out int month, out int week, out int day, out int hour, out int min, out int sec)
    {
        var units = UnitsOf(durationStr);
        (month, week, day, hour, min, sec) = (units[0], units[1], units[2], units[3], units[4], units[5]);
    }

    private static int[] UnitsOf(string? text)
    {
        if (string.IsNullOrWhiteSpace(text))
        {
            VaelLog.Warning("CalcDurationStr: durationStr == null ");
            return new int[6];
        }

        if (Duration().Match(text.Trim()) is { Success: true } found)
            return [.. found.Groups.Values.Skip(1).Select(g => int.TryParse(g.Value, CultureInfo.InvariantCulture, out var amount) ? amount : 0)];

        VaelLog.Warning("CalcDurationStr: invalid str: " + text);
        return new int[6];
    }

    [GeneratedRegex("^(?:([0-9]*)M)?(?:([0-9]*)w)?(?:([0-9]*)d)?(?:([0-9]*)h)?(?:([0-9]*)m)?(?:([0-9]*)s)?$")]
    private static partial Regex Duration();
}
