using System.Globalization;

public class VaelDateTimeTest
{
    [TestCase("0", "1970-01-01 00:00:00")]
    [TestCase("-1000", "1969-12-31 23:59:59")]
    [TestCase("1710082800000", "2024-03-10 15:00:00")]
    public void TimestampsGoThereAndBack(string timestamp, string utc)
    {
        var date = VaelDateTime.TimestampToDateTime(timestamp);
        Assert.That(date.Kind, Is.EqualTo(DateTimeKind.Local));
        Assert.That(date.ToUniversalTime().ToStdString(), Is.EqualTo(utc));
        Assert.That(date.ToTimestamp(), Is.EqualTo(timestamp));
        Assert.That(DateTime.SpecifyKind(date, DateTimeKind.Unspecified).ToTimestamp(), Is.EqualTo(timestamp));
    }

    [TestCase("")]
    [TestCase("abc")]
    [TestCase("9223372036854775807")]
    public void BadTimestampsAreNoDate(string timestamp)
    {
        Assert.That(VaelDateTime.TimestampToDateTime(timestamp), Is.EqualTo(VaelDateTime.NO_INIT_DATETIME));
        Assert.That(VaelDateTime.DateTimeToTimestamp(new DateTime(1888, 12, 31)), Is.Empty);
    }

    // 2024-03-10 is a Sunday.
    [TestCase("2024-03-10 15:00:00", 1, "2024-03-04 15:00:00", "2024-03-11 15:00:00")]
    [TestCase("2024-03-11 15:00:00", 1, "2024-03-11 15:00:00", "2024-03-11 15:00:00")]
    [TestCase("2024-03-12 15:00:00", 7, "2024-03-10 15:00:00", "2024-03-17 15:00:00")]
    public void WeekdaysAroundADate(string day, int weekday, string last, string next)
    {
        var date = VaelDateTime.StringToDateTime(day);
        Assert.That(date.GetLastWeekDayDate(weekday).ToStdString(), Is.EqualTo(last));
        Assert.That(date.GetNextWeekDayDate(weekday).ToStdString(), Is.EqualTo(next));
    }

    [Test]
    public void MonthsKnowTheirEnds()
    {
        var date = DateTime.Parse("2024-03-15 08:00", CultureInfo.InvariantCulture);
        Assert.That(date.GetLastMonthLastDayDate().ToStdDateString(), Is.EqualTo("2024-02-29"));
        Assert.That(date.GetCurrentMonthLastDayDate().ToStdString(), Is.EqualTo("2024-03-31 00:00:00"));
        Assert.That(date.GetNextMonthFirstDayDate().ToStdDateString(), Is.EqualTo("2024-04-01"));
        Assert.That(new DateTime(2024, 3, 10).GetDayOfWeek(true), Is.EqualTo(7));
    }
}
