/// <summary>A request in a list, whose body is made when its turn comes.</summary>
public class VaelRequestTask : VaelRequest
{
    public Func<JsonNode?> onCreateReq;

    public VaelRequestTask(VaelSocketIOClient? ioClient, string ev, Func<JsonNode?> onCreateReq,
        Action<IVaelRequest>? onRspSucc, Action<IVaelRequest>? onRspFail = null)
        : base(ioClient)
    {
        eventName = ev;
        this.onCreateReq = onCreateReq;
        this.onRspSucc = onRspSucc;
        this.onRspFail = onRspFail;
    }

    /// <summary>Asks the main client's server, whichever client the task was made with.</summary>
    public void StartTask()
    {
        Begin(eventName, onCreateReq());
        Ask(VaelSocketIOClient.main);
    }
}
