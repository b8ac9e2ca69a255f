/// <summary>Requests that go out one after the other, until one fails.</summary>
public class VaelRequestTaskList(VaelSocketIOClient? ioClient)
{
    public int rspCode = RspCodeBasic.Unknown;
    public RspState rspState = RspState.Waiting;

    private readonly Queue<VaelRequestTask> _queue = [];
    private VaelRequestTask? _current;
    private int _total;
    private Action? _onAllComplete;
    private Action<VaelRequest>? _onFail;

    /// <summary>0 to 1. A task counts from its start on.</summary>
    public float progress => _total == 0 ? 0 : (_total - _queue.Count) / (float)_total;

    public bool isErrorOrFail => rspState is RspState.RspFail or RspState.Error;
    public bool isDone => _queue.Count == 0 && rspState == RspState.RspSucc;

    public void AddTask(VaelRequestTask task)
    {
        ArgumentNullException.ThrowIfNull(task);
        if (isDone)
            rspState = RspState.Waiting;
        _total++;
        _queue.Enqueue(task);
    }

    public void AddTask(string ev, Func<JsonNode?> onCreateReq, Action<IVaelRequest>? onRspSucc) =>
        AddTask(new VaelRequestTask(ioClient, ev, onCreateReq, onRspSucc));

    public void SetFinish(Action? onAllComplete, Action<VaelRequest>? onFail = null) => (_onAllComplete, _onFail) = (onAllComplete, onFail);

    /// <summary>The owner calls it once a frame.</summary>
    public void OnUpdate()
    {
        if (ioClient == null || !ioClient.isConnetOK || isErrorOrFail || (_current is null && _queue.Count == 0))
            return;

        if (_current is { isRspFailOrError: true })
        {
            rspState = _current.rspState;
            rspCode = _current.rspCode;
            _onFail?.Invoke(_current);
        }
        else if (_current is not { isWaitingOrNoStart: true })
        {
            if (_queue.TryDequeue(out _current))
            {
                _current.StartTask();
                return;
            }

            rspState = RspState.RspSucc;
            rspCode = RspCodeBasic.Succ;
            _onAllComplete?.Invoke();
        }
    }

    public void Clear()
    {
        var current = _current;
        _current = null;
        _total = 0;
        _onAllComplete = null;
        _queue.Clear();
        rspCode = RspCodeBasic.Unknown;
        rspState = RspState.Waiting;
        current?.GiveUp();
    }
}
