/// <summary>A request that is sent again as long as its caller wants that.</summary>
public class LoadTaskRequestReliable : VaelRequest, ILoadTask
{
    private readonly Func<JsonNode> _onCreateReq;
    private readonly Func<IVaelRequest, bool> _onRspDataSucc;
    private readonly Func<IVaelRequest, bool>? _onRspDataFail;
    private readonly Func<bool>? _onReadyCheck;

    /// <param name="onRspSucc">Takes a good answer; true sends the request again.</param>
    /// <param name="onRspFail">The same for a failure.</param>
    public LoadTaskRequestReliable(VaelSocketIOClient? ioClient, string ev, Func<JsonNode> onCreateReq, Func<IVaelRequest, bool> onRspSucc,
        Func<IVaelRequest, bool>? onRspFail = null, Func<bool>? onReadyCheck = null)
        : this(ev, ioClient, ev, onCreateReq, onRspSucc, onRspFail, onReadyCheck) => debugName = "LoadTaskRequestReliable." + ev;

    public LoadTaskRequestReliable(string taskName, VaelSocketIOClient? ioClient, string ev, Func<JsonNode> onCreateReq, Func<IVaelRequest, bool> onRspSucc,
        Func<IVaelRequest, bool>? onRspFail = null, Func<bool>? onReadyCheck = null) : base(ioClient)
    {
        (this.taskName, eventName, debugName) = (taskName, ev, $"LoadTaskRequestReliable.{taskName}.{ev}");
        (_onCreateReq, _onRspDataSucc, _onRspDataFail, _onReadyCheck) = (onCreateReq, onRspSucc, onRspFail, onReadyCheck);
        (this.onRspSucc, this.onRspFail) = (OnSucc, OnFail);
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
        if (socketIOClient.CanAsk())
            Send("req");
        else
            SetError(RspCodeBasic.NoConnection, "no line");
    }

    public void Update() { }
    public bool ReadyCheck() => _onReadyCheck?.Invoke() ?? true;
    void ILoadTask.GiveUp() => GiveUp();

    private void Send(string what)
    {
        Begin(eventName, _onCreateReq(), what);
        Ask(socketIOClient);
    }

    private void OnSucc(IVaelRequest request)
    {
        var again = false;
        var fault = LoadAnswer.Take(this, taskName, r => again = _onRspDataSucc(r));
        if (fault is { } code)
            (rspState, rspCode) = (RspState.RspFail, code);
        else if (again)
            Send("req(try again)");
    }

    private void OnFail(IVaelRequest request)
    {
        // Nobody would hear the answer to a request that was given up.
        if (_onRspDataFail?.Invoke(this) == true && !giveUp)
            Send("req(try again)");
        else
            rspState = RspState.RspFail;
    }
}
