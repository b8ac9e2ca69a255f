using System.Text.RegularExpressions;

/// <summary>Times as the player reads them, and as the tables write them.</summary>
public partial class TimeUtils
{
    /// <summary>"1M2w3d4h5m6s", or some of it.</summary>
    public const string DurationForm = "^(?:([0-9]*)M)?(?:([0-9]*)w)?(?:([0-9]*)d)?(?:([0-9]*)h)?(?:([0-9]*)m)?(?:([0-9]*)s)?$";

    private const int Minute = 60, Hour = 60 * Minute, Day = 24 * Hour, Week = 7 * Day, Month = 31 * Day;

    /// <summary>01:02:03</summary>
    public static string FormatTime(int hour, int min, int sec) => $"{hour:00}:{min:00}:{sec:00}";
    public static string FormatTime(int sec) => FormatTime(sec / Hour, sec / Minute % 60, sec % 60);

    public static string DurationShortNumber(int hour, int min, int sec) => FormatTime(hour, min, sec);
    public static string DurationShortNumber(int min, int sec) => $"{min:00}:{sec:00}";

    /// <summary>All units from the largest to the last that is not zero: "1 day 0 hours 5 minutes".</summary>
    public static string Duration(int day, int hour, int min, int sec) => Words(day, hour, min, sec, "", most: 4);

    /// <inheritdoc cref="Duration"/>
    public static string DurationShort(int day, int hour, int min, int sec) => Words(day, hour, min, sec, "Short", most: 4);

    /// <summary>The two largest units.</summary>
    public static string DurationShort2Word(int day, int hour, int min, int sec) => Words(day, hour, min, sec, "Short", most: 2);

    /// <summary>The largest unit alone.</summary>
    public static string DurationApproximate(int day, int hour, int min, int sec) => Largest(day, hour, min, sec, "");

    /// <inheritdoc cref="DurationApproximate"/>
    public static string DurationApproximateShort(int day, int hour, int min, int sec) => Largest(day, hour, min, sec, "Short");

    /// <summary>The seconds in a text such as "1M2w3d4h5m6s": months of 31 days, weeks, days, hours, minutes, seconds.</summary>
    public static int CalcDurationStr(string? durationStr)
    {
        CalcDurationStr(durationStr, out var month, out var week, out var day, out var hour, out var min, out var sec);
        return month * Month + week * Week + day * Day + hour * Hour + min * Minute + sec;
    }

    /// <summary>The numbers in such a text, each in its own unit.</summary>
    public static void CalcDurationStr(string? durationStr, out int month, out int week, out int day, out int hour, out int min, out int sec)
    {
        month = 0;
        week = 0;
        day = 0;
        hour = 0;
        min = 0;
        sec = 0;
        durationStr = durationStr?.Trim();
        if (string.IsNullOrEmpty(durationStr))
        {
            VaelLog.Warning("CalcDurationStr: durationStr == null ");
            return;
        }

        var match = DurationText().Match(durationStr);
        if (!match.Success)
            VaelLog.Warning($"CalcDurationStr: invalid str: {durationStr}");
        month = Number(1);
        week = Number(2);
        day = Number(3);
        hour = Number(4);
        min = Number(5);
        sec = Number(6);

        // A letter without a number counts as none.
        int Number(int group) => int.TryParse(match.Groups[group].ValueSpan, out var number) ? number : 0;
    }

    private static string Words(int day, int hour, int min, int sec, string form, int most)
    {
        var words = new List<string>();
        Add("Day", day, day);
        Add("Hour", hour, hour + min + sec);
        Add("Minute", min, min + sec);
        if (sec != 0 && words.Count < most)
            words.Add(sec < 1 ? VaelLocalization.Get("Second0" + form) : VaelLocalization.FormatDefault("Second" + form, sec));
        return string.Join(' ', words);

        // Behind a larger unit zeros are written too, as long as something follows them.
        void Add(string unit, int value, int rest)
        {
            if (words.Count < most && rest != 0 && (value > 0 || words.Count > 0))
                words.Add(VaelLocalization.FormatDefault(unit + form, value));
        }
    }

    /// <summary>Negative numbers are moments just passed: they become "less than a day" and so on.</summary>
    private static string Largest(int day, int hour, int min, int sec, string form) => (day, hour, min, sec) switch
    {
        ( >= 1, _, _, _) => VaelLocalization.FormatDefault("Day" + form, day),
        (_, <= -2, _, _) => VaelLocalization.Get("Day0" + form),
        (_, >= 1, _, _) => VaelLocalization.FormatDefault("Hour" + form, hour),
        (_, _, <= -2, _) => VaelLocalization.Get("Hour0" + form),
        (_, _, >= 1, _) => VaelLocalization.FormatDefault("Minute" + form, min),
        (_, _, _, <= -2) => VaelLocalization.Get("Minute0" + form),
        (_, _, _, < 1) => VaelLocalization.Get("Second0" + form),
        _ => VaelLocalization.FormatDefault("Second" + form, sec),
    };

    [GeneratedRegex(DurationForm)]
    private static partial Regex DurationText();
}
