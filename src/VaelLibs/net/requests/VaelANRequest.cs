/// <summary>A request that waits for its turn.</summary>
public class VaelANRequest : VaelRequest
{
    public VaelANRequest(VaelSocketIOClient? socketIOClient, string ev, JsonNode? dataReq) : base(socketIOClient)
    {
        eventName = ev;
        this.dataReq = dataReq;
    }

    protected override string module => "VaelANRequest";

    /// <summary>
    /// VaelANRequestManager calls this when the request's turn comes: straight from Add if nothing
    /// runs and work is not paused, otherwise later from Update.
    /// </summary>
    public void StartTask()
    {
        Begin(eventName, dataReq, "VaelANRequest startTask");
        Ask(socketIOClient);
    }

    public override string ToString() => $"{base.ToString()}|allowError={allowError}";
}
