// What the answer to a heartbeat says of the clocks.
public partial class VaelNetworkTime
{
    // The moment whose date the server tells in its own time zone.
    private static readonly DateTime _zoneCheckTime = new(2020, 1, 2);

    private static Reading Read(IVaelRequest request)
    {
        _inSync = false;
        var answer = request.dataRsp!;
        if (answer["gameTodayMinute"] is { isNumber: true } minutes)
            TellPlayTime(minutes.asFloat);
        var reading = new Reading(request, ReadTime(answer, "time"));
        serverZoneDiff = (ReadTime(answer, "zoneCheckTime") - _zoneCheckTime).TotalSeconds;
        return reading;
    }

    /// <summary>Whoever hears it may fail; the clock goes on.</summary>
    private static void TellPlayTime(float minutes)
    {
        try
        {
            onPlayTime?.Invoke(minutes);
        }
        catch (Exception e)
        {
            VaelLog.Error($"{Module}: onPlayTime fail:", e);
        }
    }

    private static DateTime ReadTime(JsonNode answer, string name) =>
        VaelJSONObjectReader.ReadDateTimeTS(answer, name) is var time && !time.IsNoInitTime() ? time : throw new FormatException($"\"{name}\" is no time");

    /// <param name="sent">The server's clock when it answered.</param>
    private sealed class Reading(IVaelRequest request, DateTime sent)
    {
        private readonly DateTime _now = DateTime.Now;
        private readonly double _ping = Math.Max(0, _instance!._client.ping);

        /// <summary>From the question to the answer.</summary>
        public double seconds => (_now - request.timeReq).TotalSeconds;

        /// <summary>Seconds by which the server's clock is ahead of the device's own.</summary>
        public double ahead => (adjusted - request.timeReq).TotalSeconds;

        private DateTime adjusted => sent.AddMilliseconds(-_ping);

        public override string ToString() =>
            $" ping={_ping}\n realNetworkTimeFromPacket={sent:O}\n realNetworkTimeAdjust={adjusted:O}\n costTime(ms)={seconds * 1000:F0}" +
            $"\n localNow={_now:O}\n timeReq={request.timeReq:O}\n TimeDiff={ahead}\n time={time:O}\n serverZoneDiff={serverZoneDiff}";
    }
}
