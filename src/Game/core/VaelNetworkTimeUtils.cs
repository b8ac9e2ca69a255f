/// <summary>Days, weeks and months as the server counts them, for a time on the player's wall.</summary>
/// <remarks>With returnWithLocal the result is the moment, on the player's wall, when that day begins at the server.</remarks>
public class VaelNetworkTimeUtils
{
    public static DateTime GetServerTime(DateTime localTime) => VaelNetworkTime.LocalTimeToServer(localTime);

    public static DateTime GetServerDate(DateTime localTime, bool returnWithLocal) => Day(localTime, returnWithLocal, t => t.Date);
    public static DateTime GetServerLastMondayDate(DateTime localTime, bool returnWithLocal) => GetServerLastWeekDayDate(localTime, 1, returnWithLocal);
    public static DateTime GetServerNextMondayDate(DateTime localTime, bool returnWithLocal) => GetServerNextWeekDayDate(localTime, 1, returnWithLocal);

    /// <param name="dayOfWeek">From Sunday, 0; 7 is Sunday too.</param>
    public static DateTime GetServerLastWeekDayDate(DateTime localTime, int dayOfWeek, bool returnWithLocal) =>
        Day(localTime, returnWithLocal, t => t.GetLastWeekDayDate(dayOfWeek));

    /// <inheritdoc cref="GetServerLastWeekDayDate"/>
    public static DateTime GetServerNextWeekDayDate(DateTime localTime, int dayOfWeek, bool returnWithLocal) =>
        Day(localTime, returnWithLocal, t => t.GetNextWeekDayDate(dayOfWeek));

    /// <summary>Sunday is 0, or 7 when <paramref name="isoWeekday"/> is set.</summary>
    public static int GetServerDayOfWeek(DateTime localTime, bool isoWeekday) => GetServerTime(localTime).GetDayOfWeek(isoWeekday);

    public static DateTime GetServerCurrentMonthFirstDayDate(DateTime localTime, bool returnWithLocal) =>
        Day(localTime, returnWithLocal, DateTimeHelper.GetCurrentMonthFirstDayDate);

    public static DateTime GetServerCurrentMonthLastDayDate(DateTime localTime, bool returnWithLocal) =>
        Day(localTime, returnWithLocal, DateTimeHelper.GetCurrentMonthLastDayDate);

    public static DateTime GetServerNextMonthFirstDayDate(DateTime localTime, bool returnWithLocal) =>
        Day(localTime, returnWithLocal, DateTimeHelper.GetNextMonthFirstDayDate);

    public static DateTime GetServerLastMonthLastDayDate(DateTime localTime, bool returnWithLocal) =>
        Day(localTime, returnWithLocal, DateTimeHelper.GetLastMonthLastDayDate);

    private static DateTime Day(DateTime localTime, bool returnWithLocal, Func<DateTime, DateTime> find)
    {
        var day = find(GetServerTime(localTime));
        return returnWithLocal ? VaelNetworkTime.ServerTimeToLocal(day.Date) : day;
    }
}

/// <summary>The name under which scripts call the same.</summary>
public class VaelNetworkTimeExtern : VaelNetworkTimeUtils;
