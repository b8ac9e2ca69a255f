/// <summary>One request to the game server.</summary>
public class LoadTaskRequest : RequestTask
{
    /// <param name="onDataFill">Takes a good answer.</param>
    public LoadTaskRequest(VaelSocketIOClient? ioClient, string ev, Func<JsonNode> onCreateReq, Action<IVaelRequest> onDataFill,
        Action<IVaelRequest>? onRspFail = null, Func<bool>? onReadyCheck = null)
        : this(null, ioClient, ev, onCreateReq, onDataFill, onRspFail, onReadyCheck)
    {
    }

    public LoadTaskRequest(string? taskName, VaelSocketIOClient? ioClient, string ev, Func<JsonNode> onCreateReq, Action<IVaelRequest> onDataFill,
        Action<IVaelRequest>? onRspFail = null, Func<bool>? onReadyCheck = null) : base(taskName, ioClient, ev, onCreateReq, onReadyCheck)
    {
        onRspSucc = _ => Read(onDataFill);
        this.onRspFail = onRspFail;
    }
}
