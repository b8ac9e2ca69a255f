/// <summary>Runs tasks one after the other, until one fails.</summary>
public class LoadTaskQueue
{
    public int rspCode = RspCodeBasic.Unknown;
    public RspState rspState = RspState.Waiting;

    /// <summary>For scripts; the queue itself runs without a line too.</summary>
    public bool checkIOState = true;

    private readonly Queue<ILoadTask> _waiting = [];
    private ILoadTask? _current;
    private int _total;
    private Action? _onAllComplete;
    private Action<ILoadTask, int>? _onFail;
    private Func<ILoadTask, int>? _onTaskCompleteCheck;

    public float progress => _total == 0 ? 0 : ((_current?.progress ?? 0) + _total - _waiting.Count - (_current is null ? 0 : 1)) / _total;
    public bool isErrorOrFail => rspState is RspState.RspFail or RspState.Error;
    public bool isAllDone => _waiting.Count == 0 && rspState == RspState.RspSucc;

    /// <summary>Nothing was added since the last <see cref="Clear"/>.</summary>
    public bool isEmpty => _total == 0;

    public void AddTask(ILoadTask task)
    {
        task.priority = 0;
        _total++;
        _waiting.Enqueue(task);
    }

    /// <param name="onTaskCompleteCheck">Asked after each task; anything but 0 is a failure with this code.</param>
    public void SetCallback(Action? onAllComplete, Action<ILoadTask, int>? onFail, Func<ILoadTask, int>? onTaskCompleteCheck)
    {
        _onAllComplete = onAllComplete;
        _onFail = onFail;
        _onTaskCompleteCheck = onTaskCompleteCheck;
    }

    public void Clear()
    {
        var current = _current;
        _waiting.Clear();
        _current = null;
        _total = 0;
        _onAllComplete = null;
        rspCode = RspCodeBasic.Unknown;
        rspState = RspState.Waiting;
        current?.GiveUp();
    }

    /// <summary>The owner calls it once a frame.</summary>
    public void OnUpdate()
    {
        if (isErrorOrFail)
            return;
        if (_current is not { } task)
        {
            if (_waiting.TryDequeue(out _current))
            {
                _current.Start();
                VaelLog.Debug($"LoadTaskQueue: start task [{_current?.debugName}]");
            }

            return;
        }

        task.Update();

        // An update may have cleared the queue.
        if (_current == task && task.isComplete)
            Finish(task);
    }

    private void Finish(ILoadTask task)
    {
        if (_onTaskCompleteCheck?.Invoke(task) is { } refusal and not 0)
        {
            VaelLog.Error($"LoadTaskQueue: task complete check fail:[{task.debugName}], rspCode={refusal}");
            Fail(task, refusal);
        }
        else if (!task.isOK)
        {
            VaelLog.Error($"LoadTaskQueue: task fail [{task.debugName}]");
            Fail(task, task.rspCode);
        }
        else
        {
            VaelLog.Debug($"LoadTaskQueue: task finish [{task.debugName}]");
            if (_waiting.TryDequeue(out _current))
            {
                _current.Start();
                return;
            }

            rspCode = RspCodeBasic.Succ;
            rspState = RspState.RspSucc;
            _onAllComplete?.Invoke();
        }
    }

    private void Fail(ILoadTask task, int code)
    {
        rspCode = code;
        rspState = RspState.RspFail;
        _waiting.Clear();
        _onFail?.Invoke(task, code);
        _current = null;
    }
}
