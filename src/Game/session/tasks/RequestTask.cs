/// <summary>What all tasks share that ask the game server.</summary>
public abstract class RequestTask : VaelRequest, ILoadTask
{
    private readonly Func<JsonNode> _onCreateReq;
    private readonly Func<bool>? _onReadyCheck;

    /// <param name="taskName">The event's name if null.</param>
    /// <param name="ioClient">The main client if null.</param>
    /// <param name="onCreateReq">Makes a new body each time that something is sent.</param>
    protected RequestTask(string? taskName, VaelSocketIOClient? ioClient, string ev, Func<JsonNode> onCreateReq, Func<bool>? onReadyCheck) : base(ioClient)
    {
        this.taskName = taskName ?? ev;
        eventName = ev;
        _onCreateReq = onCreateReq;
        _onReadyCheck = onReadyCheck;
        debugName = $"{GetType().Name}.{(taskName is null ? "" : taskName + ".")}{ev}";
    }

    public string taskName { get; }
    public string debugName { get; }
    public string debugMsg => $"{debugName}: {this}";
    public int priority { get; set; }
    public virtual bool isComplete => isRsp;
    public bool isOK => isComplete && isRspOK;
    public virtual float progress => isComplete ? 1 : 0;

    /// <summary>A request that could not even be sent never started.</summary>
    public virtual bool isStart { get => rspState is RspState.Waiting or RspState.RspSucc or RspState.RspFail; set { } }

    public virtual void Start() => Send("req");
    public virtual void Update() { }
    public bool ReadyCheck() => _onReadyCheck?.Invoke() ?? true;
    void ILoadTask.GiveUp() => GiveUpTask();
    void ILoadTask.Fail() => SetError(FunctionTask.Failed, "not started");

    protected virtual void GiveUpTask() => GiveUp();

    /// <param name="what">For the log.</param>
    /// <param name="complete">Adds to the body.</param>
    /// <param name="evenOffline">Whoever wants it hears that there is no line. Otherwise the task ends then.</param>
    protected void Send(string what, Action<JsonNode>? complete = null, bool evenOffline = false)
    {
        var client = socketIOClient;
        if (!evenOffline && (client == null || !client.isConnetOK))
        {
            SetError(RspCodeBasic.NoConnection, "no line");
            return;
        }

        JsonNode? body = null;
        var isMade = FunctionTask.Run(() =>
        {
            body = _onCreateReq();
            complete?.Invoke(body);
            return RspCodeBasic.Succ;
        }, debugName) == RspCodeBasic.Succ;
        if (!isMade)
        {
            SetError(FunctionTask.Failed, "no body");
            return;
        }

        Begin(eventName, body, what);
        Ask(client);
    }

    /// <summary>Has a good answer read. False, and the task has failed, when it makes no sense.</summary>
    protected bool Read(Action<IVaelRequest> reader)
    {
        try
        {
            reader(this);
        }
        catch (Exception e)
        {
            // An answer that was read by half must not pass for a good one.
            GameClient.SetRspDataParseError(taskName, this, e.Message, $"{e}");
        }

        if (!GameClientSideError.isError)
            return true;
        rspState = RspState.RspFail;
        rspCode = GameClientSideError.rspCode;
        return false;
    }
}
