/// <summary>A request that goes out beside others.</summary>
public class VaelRTRequest : VaelRequest
{
    public VaelRTRequest(VaelSocketIOClient? socketIOClient, string ev, JsonNode? dataReq) : base(socketIOClient)
    {
        eventName = ev;
        this.dataReq = dataReq;
    }

    protected override string module => "VaelRTRequest";

    /// <summary>
    /// VaelRTRequestManager calls this at once, or, for a request added during a work pause, from
    /// Update after WorkContinue, recognising it by its NoStart state.
    /// </summary>
    public VaelRTRequest StartTask()
    {
        Begin(eventName, dataReq, "VaelRTRequest startTask");
        Ask(socketIOClient);
        return this;
    }

    public override string ToString() => $"{base.ToString()}|allowError={allowError}";
}
