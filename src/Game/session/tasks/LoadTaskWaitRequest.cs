/// <summary>Waits for requests that somebody else makes when it starts.</summary>
/// <param name="onCreateReq">Makes them, and adds each to the task.</param>
public class LoadTaskWaitRequest(string taskName, Action<LoadTaskWaitRequest> onCreateReq, Func<bool>? onReadyCheck = null) : ILoadTask
{
    private readonly List<IVaelRequest> _requests = [];
    private int _startCode;

    public string taskName { get; } = taskName;
    public string debugName => "LoadTaskWaitingRequest." + taskName;
    public string debugMsg => $"{debugName}: {nameof(LoadTaskWaitRequest)}";
    public int priority { get; set; }
    public bool isStart { get; private set; }
    public bool isComplete { get; private set; }
    public bool isOK => isComplete && rspCode == RspCodeBasic.Succ;

    public int rspCode => _startCode != 0 ? _startCode
        : !isComplete ? RspCodeBasic.Unknown
        : _requests.Find(r => r.isRspFailOrError)?.rspCode ?? RspCodeBasic.Succ;

    /// <summary>All or nothing: 1 once the last answer is there.</summary>
    public float progress => _requests.All(r => r.isRsp) ? 1 : 0;

    public void AddRequest(IVaelRequest req)
    {
        ArgumentNullException.ThrowIfNull(req);
        _requests.Add(req);
    }

    public void Start()
    {
        isStart = true;
        isComplete = false;
        _startCode = 0;
        _requests.Clear();
        _startCode = FunctionTask.Run(() =>
        {
            onCreateReq(this);
            return 0;
        }, "LoginTaskSimple:" + taskName);
    }

    public void Update() => isComplete = isStart && _requests.All(r => r.isRsp);
    public void Fail() => (isComplete, _startCode) = (true, FunctionTask.Failed);
    public bool ReadyCheck() => onReadyCheck?.Invoke() ?? true;

    public void GiveUp()
    {
        foreach (var request in _requests)
            request.GiveUp();
    }
}
