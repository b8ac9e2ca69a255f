/// <summary>The operations of <see cref="VaelDateTime"/> under the names that scripts call on a date.</summary>
public static class DateTimeHelper
{
    public static bool IsNoInitTime(this DateTime dateTime) => VaelDateTime.IsNoInitTime(dateTime);
    public static string ToStdString(this DateTime dateTime) => VaelDateTime.DateTimeToString(dateTime);
    public static string ToStdDateString(this DateTime dateTime) => VaelDateTime.DateTimeToDateString(dateTime);
    /// <summary>
    /// Counts the milliseconds in UTC, taking a date of unspecified kind as local time. One second
    /// after the start of 1970 in UTC gives "1000"; a date that is not set gives an empty string.
    /// </summary>
    public static string ToTimestamp(this DateTime dateTime) => VaelDateTime.DateTimeToTimestamp(dateTime);
    public static int GetDayOfWeek(this DateTime dt, bool iosWeekday) => VaelDateTime.GetDayOfWeek(dt, iosWeekday);
    /// <summary>
    /// From a Wednesday (3) back to Friday (5) it is (3 - 5 + 7) % 7 = 5 days. Sunday may be given
    /// as 0 or 7, and the time of day is kept.
    /// </summary>
    public static DateTime GetLastWeekDayDate(this DateTime dt, int dayOfWeek) => VaelDateTime.GetLastWeekDayDate(dt, dayOfWeek);
    public static DateTime GetNextWeekDayDate(this DateTime dt, int dayOfWeek) => VaelDateTime.GetNextWeekDayDate(dt, dayOfWeek);
    public static DateTime GetLastMondayDate(this DateTime dt) => VaelDateTime.GetLastMondayDate(dt);
    public static DateTime GetNextMondayDate(this DateTime dt) => VaelDateTime.GetNextMondayDate(dt);
    public static DateTime GetCurrentMonthFirstDayDate(this DateTime dt) => VaelDateTime.GetCurrentMonthFirstDayDate(dt);
    /// <summary>
    /// Falls at midnight, so later hours of that last day lie beyond it.
    /// </summary>
    public static DateTime GetCurrentMonthLastDayDate(this DateTime dt) => VaelDateTime.GetCurrentMonthLastDayDate(dt);
    public static DateTime GetNextMonthFirstDayDate(this DateTime dt) => VaelDateTime.GetNextMonthFirstDayDate(dt);
    /// <summary>
    /// One day before the first of this month, which also leads from January to 31 December.
    /// </summary>
    public static DateTime GetLastMonthLastDayDate(this DateTime dt) => VaelDateTime.GetLastMonthLastDayDate(dt);
}
