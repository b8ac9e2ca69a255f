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
        JsonNode? body;
        try
        {
            body = onCreateReq();
        }
        catch (Exception e)
        {
            // It would never be sent, and whoever waits for its end would wait for ever.
            VaelLog.Error($"VaelRequestTask: {eventName} has no body:", e);
            Fail(RspState.Error, RspCodeBasic.NoCodeError);
            return;
        }

        Begin(eventName, body);
        Ask(VaelSocketIOClient.main);
    }
}
