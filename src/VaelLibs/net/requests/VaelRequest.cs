/// <summary>One named question to the game server.</summary>
public class VaelRequest : RequestBase
{
    private readonly VaelSocketIOClient? _client;

    public VaelRequest() => Init();

    public VaelRequest(VaelSocketIOClient? socketIOClient) : this() => _client = socketIOClient;

    /// <summary>Its own client, or else the main one.</summary>
    public VaelSocketIOClient? socketIOClient => _client != null ? _client : VaelSocketIOClient.main.Live();

    internal bool isConnected => socketIOClient != null && socketIOClient.isConnetOK;

    protected override string module => "VaelRequest";

    public virtual VaelRequest Init()
    {
        giveUp = false;
        rspCode = RspCodeBasic.Unknown;
        rspState = RspState.NoStart;
        eventName = "";
        dataReq = null;
        onRspSucc = null;
        onRspFail = null;
        return this;
    }

    public virtual VaelRequest Start(string ev, JsonNode? dataReq) => Start(ev, dataReq, nextFrame: false);

    /// <summary>As <see cref="Start(string, JsonNode)"/>, but the server is asked one frame later.</summary>
    public virtual VaelRequest StartNextFrame(string ev, JsonNode? dataReq) => Start(ev, dataReq, nextFrame: true);

    /// <param name="data">The answer's array; null when none came.</param>
    public virtual void OnRsp(JsonNode? data)
    {
        timeRsp = DateTime.Now;
        if (giveUp)
        {
            VaelLog.MInfo2(module, "rsp: is already giveUp, drop data");
        }
        else if (rspState == RspState.Error)
        {
            VaelLog.MInfo(module, $"rsp: [{milliseconds:F0}ms] : rspState ==Error, send error");
            Fail(RspState.Error, rspCode);
        }
        else if (data?[0] is not { } answer)
        {
            VaelLog.MInfo(module, $"rsp: [{milliseconds:F0}ms] : data == null, maybe timeout");
            Fail(RspState.Error, RspCodeBasic.RspTimeout);
        }
        else
        {
            Trace($"rsp: [{milliseconds:F0}ms] :", answer);
            Settle(answer);
        }
    }

    public override string ToString() =>
        $"VaelRequest:ev={eventName}|req={dataReq?.ToString() ?? "null"}|rsp={dataRsp?.ToString() ?? "null"}|" +
        $"rspCode={rspCode}|rspState={rspState}|giveUp={giveUp}" + (string.IsNullOrEmpty(remark) ? "" : "|remark=" + remark);

    /// <summary>Gives up. One that was never sent ends without calling anybody: nothing failed, but tasks that wait for it have to go on.</summary>
    internal void Drop()
    {
        if (rspState == RspState.NoStart)
            SetError(RspCodeBasic.GiveUp, "dropped before it was sent");
        else
            GiveUp();
    }

    protected void Begin(string ev, JsonNode? dataReq, string what = "req")
    {
        giveUp = false;
        eventName = ev;
        this.dataReq = dataReq;
        rspCode = RspCodeBasic.Unknown;
        rspCodeApp = -1;
        rspState = RspState.Waiting;
        timeReq = DateTime.Now;
        Trace($"{what}: {ev}:", dataReq);
    }

    /// <summary>Asks the server. False without a connection; the request fails in the next frame then.</summary>
    protected bool Ask(VaelSocketIOClient? client, bool nextFrame = false)
    {
        if (client != null)
            return nextFrame ? client.RequireNextFrame(eventName, dataReq, OnRsp) : client.Require(eventName, dataReq, OnRsp);
        MainThread.Post(() => OnRsp(null));
        return false;
    }

    private VaelRequest Start(string ev, JsonNode? dataReq, bool nextFrame)
    {
        Begin(ev, dataReq);
        if (!Ask(socketIOClient, nextFrame))
        {
            rspState = RspState.Error;
            rspCode = RspCodeBasic.NoConnection;
        }

        return this;
    }
}
