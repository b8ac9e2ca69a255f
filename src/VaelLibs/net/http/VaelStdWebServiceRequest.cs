/// <summary>An HTTP request with JSON in both directions.</summary>
public class VaelStdWebServiceRequest : WebRequestBase
{
    public string url { get; private set; } = "";

    /// <summary>True for POST.</summary>
    public bool postOrGet { get; private set; }

    /// <summary>Tries left after network and HTTP errors.</summary>
    public int tryCount;

    /// <summary>Real seconds before each further try.</summary>
    public float tryWaitSeconds { get; private set; }

    public int timeout { get; private set; }

    /// <summary>Between two tries.</summary>
    private bool _isPausing;

    protected override string module => "VaelStdWebServiceRequest";

    public virtual void Init(string url, bool postOrGet, JsonNode? dataReq, int timeout = 5, int tryCount = 0, float tryWaitSeconds = 0)
    {
        this.url = url;
        eventName = url;
        this.postOrGet = postOrGet;
        this.dataReq = dataReq;
        this.timeout = timeout;
        this.tryCount = tryCount;
        this.tryWaitSeconds = tryWaitSeconds;
        Reset();
    }

    /// <summary>
    /// Builds a new web request from the stored values for each try, and sets Waiting, without
    /// which neither GiveUp nor a retry would take effect.
    /// </summary>
    public EngineWebRequestOperation Start()
    {
        VaelLog.MDebug2(module, "Start url=" + url);
        request = postOrGet
            ? VaelStdWebServiceHelper.CreateRequestPost(url, dataReq, timeout)
            : VaelStdWebServiceHelper.CreateRequestGet(url, timeout);
        rspState = RspState.Waiting;
        _isPausing = false;
        return request.Send();
    }

    public override IVaelRequest GiveUp()
    {
        // Between tries the state is NoStart, which the base method ignores; Waiting lets it end
        // the request and tell the callbacks.
        if (_isPausing)
            rspState = RspState.Waiting;
        _isPausing = false;
        return base.GiveUp();
    }

    public virtual void OnRsp()
    {
        if (HasAnswer())
            Settle(JsonNode.Parse(request!.text));
    }

    public virtual void OnRspSilent()
    {
        // Unlike OnRsp, this also takes rspCodeApp from an answer whose rspCode is not 0.
        if (HasAnswer(isSilent: true))
            Settle(JsonNode.Parse(request!.text), wantsAppCode: true);
    }

    /// <summary>True when the request is to be started again.</summary>
    public virtual bool OnRspNetworkErrorRetry()
    {
        // Only network and HTTP errors are retried. An answer with a failing rspCode, a request
        // given up, or one with no tries left goes to OnRsp, which ends it or drops the data.
        if (rspState != RspState.Waiting || !isWebRequestError || tryCount <= 0)
        {
            OnRsp();
            return false;
        }

        // The log line needs timeRsp for its milliseconds and the failed web request for its
        // status, so both steps precede Reset, which clears that request.
        timeRsp = DateTime.Now;
        LogWebError();
        VaelLog.MDebug2(module, "Retry eventName(url)=" + eventName);
        tryCount--;
        Reset();
        _isPausing = true;
        return true;
    }

    public override string ToString() => $"VaelStdWebServiceRequest:rspCode={rspCode}|rspState={rspState}{dataRsp?.ToString() ?? "null"}";

    private void Reset()
    {
        request = null;
        // NoStart still counts as unanswered, so a task waiting on this object keeps waiting
        // through the pause.
        rspState = RspState.NoStart;
        // Start does not renew this time, so a further try's logged milliseconds include the pause
        // before it.
        timeReq = DateTime.Now;
        rspCode = RspCodeBasic.Unknown;
        rspCodeApp = -1;
    }
}
