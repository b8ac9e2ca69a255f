/// <summary>
/// Tells how long ago something was. It goes on while the game is minimised and the machine asleep, which no frame knows of,
/// and never back, whatever is done to the device's clock.
/// </summary>
public static class SteadyClock
{
    private static long _count;
    private static DateTimeOffset _date;
    private static double _now;

    static SteadyClock()
    {
        source = TimeProvider.System;
        GameLoop.onReset += () => source = TimeProvider.System;
    }

    /// <summary>The system's own unless a test has another.</summary>
    public static TimeProvider source
    {
        get;
        set
        {
            field = value;
            _count = value.GetTimestamp();
            _date = value.GetUtcNow();
        }
    }

    /// <summary>Seconds since any moment.</summary>
    public static double now
    {
        get
        {
            var (count, date) = (source.GetTimestamp(), source.GetUtcNow());

            // On some systems the count stands still during sleep. The date doesn't, but it can be set.
            _now += Math.Max(source.GetElapsedTime(_count, count).TotalSeconds, (date - _date).TotalSeconds);
            _count = count;
            _date = date;
            return _now;
        }
    }
}
