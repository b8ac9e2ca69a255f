using System.Collections;
using System.Globalization;

/// <summary>A clock that follows a time service on the web, whatever the device's own clock says.</summary>
public class VaelNetworkTime_ExtenServer : EngineComponent
{
    public static readonly DateTime NO_INIT_DATETIME = VaelDateTime.NO_INIT_DATETIME;

    public static Status status;

    /// <summary>What the service told last, in the device's time zone.</summary>
    public static DateTime networkTime;

    /// <summary>What it is now. Right only while <see cref="isStateOK"/>.</summary>
    public static DateTime time;

    /// <summary>Retries left; nothing refills them.</summary>
    public static int tryCount;

    /// <summary>Seconds from one look at the service to the next.</summary>
    public static float autoResyncTime;

    /// <summary>Address of a service that answers {"data":{"t": milliseconds since 1970}}.</summary>
    public static string timeURL = "";

    private const float RetrySeconds = 3;

    private static VaelNetworkTime_ExtenServer? _instance;
    private static float? _untilRetry;

    private float _untilResync;

    static VaelNetworkTime_ExtenServer()
    {
        Reset();
        GameLoop.onReset += Reset;
    }

    public enum Status
    {
        NoInit,

        /// <summary>The service was asked for the first time.</summary>
        Unknown,
        Valid,

        /// <summary>Valid, and the service is being asked again.</summary>
        InResync,

        /// <summary>Given up.</summary>
        Error,
    }

    public static bool isStateOK => status is Status.Valid or Status.InResync;

    /// <summary>Asks the service, and from then on again and again.</summary>
    public static void Init()
    {
        if (_instance == null)
        {
            var holder = new SceneObject("VaelNetworkTime");
            holder.KeepAcrossScenes();
            _instance = holder.Add<VaelNetworkTime_ExtenServer>();
            status = Status.NoInit;
        }

        _instance.StartTask(_instance.Fetch());
    }

    public static void SyncTime() => Init();

    public static bool IsNoInitTime(DateTime t) => t.Year == NO_INIT_DATETIME.Year;

    /// <summary>Reads "2019-08-01 12:30:05".</summary>
    public static DateTime SplitTime(string text)
    {
        var parts = text.Split('-', ' ', ':');
        int Part(int index) => int.Parse(parts[index], CultureInfo.InvariantCulture);
        return new DateTime(Part(0), Part(1), Part(2), Part(3), Part(4), Part(5));
    }

    public override void Update()
    {
        if (status == Status.Error)
            return;

        if (_untilRetry is not null)
            UpdateRetry();
        else
            UpdateResync();
        if (isStateOK)
            time = time.AddSeconds(EngineTime.unscaledDeltaTime);
    }

    public override void OnApplicationPause(bool paused)
    {
        if (!paused)
            StartTask(Fetch());
    }

    private static void Reset()
    {
        status = Status.NoInit;
        networkTime = default;
        time = default;
        timeURL = "";
        tryCount = 10;
        autoResyncTime = 180;
        _instance = null;
        _untilRetry = null;
    }

    private void UpdateRetry()
    {
        _untilRetry -= EngineTime.unscaledDeltaTime;
        if (_untilRetry >= 0)
            return;
        _untilRetry = null;

        // One last look: if it succeeds, the clock runs again.
        if (--tryCount < 0)
            status = Status.Error;
        StartTask(Fetch());
    }

    private void UpdateResync()
    {
        _untilResync -= EngineTime.unscaledDeltaTime;
        if (_untilResync > 0)
            return;
        _untilResync += autoResyncTime;
        if (status == Status.Valid)
            StartTask(Fetch());
    }

    private IEnumerator Fetch()
    {
        status = status switch { Status.NoInit => Status.Unknown, Status.Valid => Status.InResync, _ => status };
        var request = EngineWebRequest.Get(timeURL);
        yield return request.Send();

        var told = JsonNode.Parse(request.text)["data"]?["t"];
        var now = VaelDateTime.TimestampToDateTime(told?.asString ?? told?.ToString());
        if (request.isError || request.bytes.Length == 0)
            Retry("NetworkTime Get Fail");
        else if (IsNoInitTime(now))
            Retry("NetworkTime parse data error:no time in " + request.text);
        else
        {
            status = Status.Valid;
            networkTime = now;
            time = now;
        }
    }

    private static void Retry(string why)
    {
        EngineLog.Log(why);
        _untilRetry = RetrySeconds;
    }
}
