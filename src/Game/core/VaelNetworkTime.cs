/// <summary>The game server's clock, which counts for all dates of the player, and its time zone.</summary>
public partial class VaelNetworkTime : EngineComponent
{
    /// <summary>Gets every heartbeat with its answer.</summary>
    public static Action<IVaelRequest>? onHeart;

    /// <summary>Seconds by which the clocks on the walls differ: positive when the player lives east of the server.</summary>
    public static double serverZoneDiff;

    /// <summary>Seconds by which the server's clock is ahead of the device's own.</summary>
    private static double _ahead;

    /// <summary>For tests: it stays this moment.</summary>
    public static DateTime? stopped;

    static VaelNetworkTime()
    {
        GameLoop.onReset += () => (onHeart, serverZoneDiff, _ahead) = (null, 0, 0);
        GameLoop.onReset += () => stopped = null;
    }

    /// <summary>Now, on the player's wall.</summary>
    public static DateTime time => stopped ?? DateTime.Now.AddSeconds(_ahead);

    public static string timeTS => time.ToTimestamp();
    public static DateTime serverTime => LocalTimeToServer(time);
    public static double serverZoneDiffCircleRefresh => serverZoneDiff < 0 ? serverZoneDiff + 86400 : serverZoneDiff;

    // A date that was never set stays so.
    public static DateTime ServerTimeToLocal(DateTime t) => t.IsNoInitTime() ? t : t.AddSeconds(serverZoneDiff);
    public static DateTime LocalTimeToServer(DateTime t) => t.IsNoInitTime() ? t : t.AddSeconds(-serverZoneDiff);

    /// <summary>For times in tables, which are those of the server.</summary>
    public static DateTime ConfigTimeAdjust(DateTime t) => ServerTimeToLocal(t);

    /// <summary>For times of day: never the day before.</summary>
    public static DateTime ConfigTimeAdjustCircleRefresh(DateTime t) => t.IsNoInitTime() ? t : t.AddSeconds(serverZoneDiffCircleRefresh);
}
