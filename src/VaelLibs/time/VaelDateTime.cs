using System.Globalization;

/// <summary>Dates as servers, files and scripts write them. Every year before 1889 means "not set".</summary>
public class VaelDateTime
{
    public static DateTime NO_INIT_DATETIME = new(1888, 8, 8);
    public static string NO_INIT_DATE_STR = "1888-08-08";

    public static bool IsNoInitTime(DateTime dt) => dt.Year < 1889;
    public static bool IsNoInitDate(string text) => text == NO_INIT_DATE_STR;

    public static DateTime StringToDateTime(string? str) => StringToDateTime(str, NO_INIT_DATETIME);

    public static DateTime StringToDateTime(string? str, DateTime defaultValue) =>
        DateTime.TryParse(str, CultureInfo.InvariantCulture, out var date) ? date : defaultValue;

    public static string DateTimeToString(DateTime dt) => dt.ToString("yyyy-MM-dd HH:mm:ss", CultureInfo.InvariantCulture);
    public static string DateTimeToDateString(DateTime dt) => dt.ToString("yyyy-MM-dd", CultureInfo.InvariantCulture);

    /// <summary>Milliseconds since 1970 in UTC, as servers send them, in local time.</summary>
    public static DateTime TimestampToDateTime(string? text)
    {
        if (!long.TryParse(text, CultureInfo.InvariantCulture, out var milliseconds))
            return NO_INIT_DATETIME;
        try
        {
            return DateTimeOffset.FromUnixTimeMilliseconds(milliseconds).LocalDateTime;
        }
        catch (ArgumentOutOfRangeException)
        {
            return NO_INIT_DATETIME;
        }
    }

    public static string DateTimeToTimestamp(DateTime dt) =>
        IsNoInitTime(dt) ? "" : ((dt.ToUniversalTime() - DateTime.UnixEpoch).Ticks / TimeSpan.TicksPerMillisecond).ToString(CultureInfo.InvariantCulture);

    /// <summary>Sunday is 0, or 7 when <paramref name="isoWeekday"/> is set.</summary>
    public static int GetDayOfWeek(DateTime dt, bool isoWeekday) =>
        isoWeekday && dt.DayOfWeek == DayOfWeek.Sunday ? 7 : (int)dt.DayOfWeek;

    /// <summary>The latest such weekday up to this date, which may be the date itself.</summary>
    public static DateTime GetLastWeekDayDate(DateTime dt, int dayOfWeek) => dt.AddDays(-DaysBetween(dayOfWeek, (int)dt.DayOfWeek));

    /// <summary>The first such weekday from this date on, which may be the date itself.</summary>
    public static DateTime GetNextWeekDayDate(DateTime dt, int dayOfWeek) => dt.AddDays(DaysBetween((int)dt.DayOfWeek, dayOfWeek));

    public static DateTime GetLastMondayDate(DateTime dt) => GetLastWeekDayDate(dt, 1);
    public static DateTime GetNextMondayDate(DateTime dt) => GetNextWeekDayDate(dt, 1);

    public static DateTime GetCurrentMonthFirstDayDate(DateTime dt) => new(dt.Year, dt.Month, 1);
    public static DateTime GetCurrentMonthLastDayDate(DateTime dt) => new(dt.Year, dt.Month, DateTime.DaysInMonth(dt.Year, dt.Month));
    public static DateTime GetNextMonthFirstDayDate(DateTime dt) => GetCurrentMonthFirstDayDate(dt).AddMonths(1);
    public static DateTime GetLastMonthLastDayDate(DateTime dt) => GetCurrentMonthFirstDayDate(dt).AddDays(-1);

    private static int DaysBetween(int from, int to) => (to - from + 7) % 7;
}
