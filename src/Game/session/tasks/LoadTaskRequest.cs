/// <summary>One request to the game server.</summary>
public class LoadTaskRequest : VaelRequest, ILoadTask
{
    private readonly Func<JsonNode> _onCreateReq;
    private readonly Action<IVaelRequest> _onDataFill;
    private readonly Func<bool>? _onReadyCheck;

    /// <param name="ioClient">The main client if null.</param>
    /// <param name="onDataFill">Takes a good answer.</param>
    public LoadTaskRequest(VaelSocketIOClient? ioClient, string ev, Func<JsonNode> onCreateReq, Action<IVaelRequest> onDataFill,
        Action<IVaelRequest>? onRspFail = null, Func<bool>? onReadyCheck = null)
        : this(ev, ioClient, ev, onCreateReq, onDataFill, onRspFail, onReadyCheck) => debugName = "LoadTaskRequest." + ev;

    public LoadTaskRequest(string taskName, VaelSocketIOClient? ioClient, string ev, Func<JsonNode> onCreateReq, Action<IVaelRequest> onDataFill,
        Action<IVaelRequest>? onRspFail = null, Func<bool>? onReadyCheck = null) : base(ioClient)
    {
        (this.taskName, eventName, debugName) = (taskName, ev, $"LoadTaskRequest.{taskName}.{ev}");
        (_onCreateReq, _onDataFill, _onReadyCheck) = (onCreateReq, onDataFill, onReadyCheck);
        (onRspSucc, this.onRspFail) = (OnSucc, onRspFail);
    }

    public string taskName { get; }
    public string debugName { get; }
    public string debugMsg => $"{debugName}: {this}";
    public int priority { get; set; }
    public bool isStart => rspState is RspState.Waiting or RspState.RspSucc or RspState.RspFail;
    public bool isComplete => isRsp;
    public bool isOK => isRspOK;
    public float progress => isComplete ? 1 : 0;

    public void Start()
    {
        if (!socketIOClient.CanAsk())
        {
            SetError(RspCodeBasic.NoConnection, "no line");
            return;
        }

        Begin(eventName, _onCreateReq());
        Ask(socketIOClient);
    }

    public void Update() { }
    public bool ReadyCheck() => _onReadyCheck?.Invoke() ?? true;
    void ILoadTask.GiveUp() => GiveUp();

    private void OnSucc(IVaelRequest request)
    {
        if (LoadAnswer.Take(this, taskName, _onDataFill) is { } code)
            (rspState, rspCode) = (RspState.RspFail, code);
    }
}
