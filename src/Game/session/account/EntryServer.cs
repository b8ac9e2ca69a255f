/// <summary>The first service that the game asks: it tells where all the others are.</summary>
public class EntryServer : VaelStdWebService
{
    private string _realUrl = "";

    private bool _previewMode, _regression;

    /// <summary>Refused a line of the log, and is not asked again.</summary>
    private string _deafUrl = "";

    /// <summary>Only while it is enabled.</summary>
    public static EntryServer? instance { get; private set; }

    public string url { get; private set; } = "";

    /// <summary>The address for later calls.</summary>
    public static void SetRealUrl(string realUrl) => instance.Live()?._realUrl = realUrl;

    public static JsonNode GenReqJsonVersionWithoutIdToken() => new JsonNode().WithVersion();

    /// <summary>Sends a line of the log to those who look after the game.</summary>
    public static void ClientLog(string type, string? msg, string? trace)
    {
        if (instance.Live() is not { } service)
            return;
        var url = (service._realUrl == "" ? service.url : service._realUrl) + "log";

        // What the log says of its own way there would never end.
        if (url == service._deafUrl || msg?.Contains(url, StringComparison.Ordinal) == true)
            return;
        VaelLog.HandleCharForJSON(ref msg);
        VaelLog.HandleCharForJSON(ref trace);
        var request = GenReqJsonVersionWithoutIdToken();
        request["deviceId"] = Device.id;
        request["type"] = type;
        request["msg"] = msg;
        request["trace"] = trace;
        service.PostSilent(url, request).AddRspFail(answer =>
        {
            // A line that broke says nothing about the service, nor does what it answers.
            if (RspCodeBasic.IsHttpError(answer.rspCode))
                service._deafUrl = url;
        });
    }

    /// <param name="previewMode">Shows servers that are not open yet.</param>
    /// <param name="regression">Shows those of the testers.</param>
    public void Init(string url, bool previewMode, bool regression)
    {
        this.url = url.EndsWith('/') ? url : url + "/";
        _realUrl = "";
        _previewMode = previewMode;
        _regression = regression;
    }

    public EntryInfo GetEntryInfo(int timeout = 5)
    {
        var body = GenReqJsonVersionWithoutIdToken();
        body.SetFlag("previewMode", _previewMode);
        body.SetFlag("regression", _regression);
        var info = Post<EntryInfo>(url + "info", body, timeout);
        info.AddRspSucc(_ =>
        {
            if (info.entryURL != "")
                SetRealUrl(info.entryURL);
        });
        return info;
    }

    public override void OnEnable() => instance = this;

    public override void OnDisable()
    {
        if (instance == this)
            instance = null;
    }
}
