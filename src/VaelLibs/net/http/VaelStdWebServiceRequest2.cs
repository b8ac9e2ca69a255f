/// <summary>What every answer holds; those of a service add their own fields.</summary>
public class VaelStdResponseBody
{
    public int rspCode = -1;
    public int rspCodeApp = -1;
}

/// <summary>An HTTP request whose answer is read into an object of the caller's type. The codes stand in the answer, not here.</summary>
public class VaelStdWebServiceRequest2(Type rspType) : WebRequestBase, IVaelRequest
{
    public Type rspType { get; } = rspType;

    /// <summary>Null after an error.</summary>
    public new VaelStdResponseBody? dataRsp { get; private set; }

    JsonNode? IVaelRequest.dataReq => Refuse(null);
    JsonNode? IVaelRequest.dataRsp => Refuse(new JsonNode());

    protected override string module => "VaelStdWebServiceRequest2";

    /// <param name="request">It is sent at once.</param>
    public virtual void Init(EngineWebRequest request, string eventName)
    {
        VaelLog.MDebug2(module, "Init eventName(url)=" + eventName);
        this.request = request;
        this.eventName = eventName;
        timeReq = DateTime.Now;
        rspState = RspState.Waiting;
        rspCode = RspCodeBasic.Unknown;
        rspCodeApp = -1;
    }

    public virtual void OnRsp()
    {
        if (!HasAnswer())
            return;
        try
        {
            dataRsp = (VaelStdResponseBody?)JsonMapper.Read(JsonNode.Parse(request!.text), rspType) ?? throw new FormatException("The answer is no object");
            End(dataRsp.rspCode == RspCodeBasic.Succ ? RspState.RspSucc : RspState.RspFail, rspCode);
        }
        catch (Exception e)
        {
            VaelLog.MWarning(module, $"Rsp[{eventName}]: ", e);
            End(RspState.Error, RspCodeBasic.RspDataParseError);
        }
    }

    public override string ToString() => $"VaelStdWebServiceRequest2:rspCode={rspCode}|rspState={rspState}";

    private JsonNode? Refuse(JsonNode? instead)
    {
        VaelLog.Error("this is a VaelStdWebServiceRequest2, you cannot visit dataRsp");
        return instead;
    }
}
