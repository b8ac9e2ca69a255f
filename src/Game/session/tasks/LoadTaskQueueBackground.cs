/// <summary>Runs tasks in the order of their priority, those first that are ready. A failure stops only the task itself.</summary>
/// <param name="checkIOState">Whether all stands still without a line to the server.</param>
public class LoadTaskQueueBackground(bool checkIOState = true)
{
    public bool checkIOState = checkIOState;

    /// <summary>Highest priority first.</summary>
    private readonly List<ILoadTask> _waiting = [];
    private readonly List<ILoadTask> _urgent = [];
    private Action<ILoadTask, int>? _onFail;
    private Action<ILoadTask>? _onSucc;

    public ILoadTask? inDoingTask { get; private set; }

    public void AddTask(ILoadTask task, int priority)
    {
        task.priority = priority;
        var place = _waiting.FindIndex(t => t.priority < priority);
        _waiting.Insert(place < 0 ? _waiting.Count : place, task);
    }

    public void SetCallback(Action<ILoadTask, int>? onFail, Action<ILoadTask>? onTaskSucc = null) => (_onFail, _onSucc) = (onFail, onTaskSucc);

    public ILoadTask? Get(string taskName) => IsInDoing(taskName) ?? _waiting.Find(t => t.taskName == taskName);

    /// <summary>The running task, if it has this name.</summary>
    public ILoadTask? IsInDoing(string taskName) => inDoingTask?.taskName == taskName ? inDoingTask : null;

    /// <summary>Takes a waiting task out, without giving it up.</summary>
    public ILoadTask? Remove(string taskName)
    {
        var task = _waiting.Find(t => t.taskName == taskName);
        if (task is not null)
            _waiting.Remove(task);
        return task;
    }

    /// <summary>Puts a waiting task before all others.</summary>
    public ILoadTask? JumpQueue(string taskName)
    {
        if (IsInDoing(taskName) is { } running)
            return running;
        var task = Remove(taskName);
        if (task is not null)
            _waiting.Insert(0, task);
        return task;
    }

    /// <summary>Lets a waiting task run beside the others. The caller starts it.</summary>
    public ILoadTask? Urgent(string taskName)
    {
        if (IsInDoing(taskName) is { } running)
            return running;
        var task = Remove(taskName);
        if (task is not null)
            _urgent.Add(task);
        return task;
    }

    public void Clear()
    {
        ILoadTask?[] dropped = [inDoingTask, .. _urgent];
        inDoingTask = null;
        _waiting.Clear();
        _urgent.Clear();
        foreach (var task in dropped)
            task?.GiveUp();
    }

    /// <summary>The owner calls it once a frame.</summary>
    public void OnUpdate()
    {
        if (checkIOState && (VaelSocketIOClient.main == null || !VaelSocketIOClient.main.isConnetOK))
            return;

        foreach (var task in _urgent.ToArray())
        {
            task.Update();
            if (task.isComplete && _urgent.Remove(task))
                Report(task, "task(urgent)");
        }

        if (inDoingTask is not { } running)
        {
            StartNext();
            return;
        }

        running.Update();
        if (!running.isComplete || running != inDoingTask)
            return;
        inDoingTask = null;
        Report(running, "task");
    }

    private void StartNext()
    {
        ILoadTask? asked = null;
        ILoadTask? next;
        try
        {
            next = _waiting.Find(task => (asked = task).ReadyCheck());
        }
        catch (Exception e)
        {
            VaelLog.Error($"LoadTaskQueueBackground: ready check of [{asked!.taskName}]:", e);
            _waiting.Remove(asked);
            asked.Fail();
            _onFail?.Invoke(asked, FunctionTask.Failed);
            return;
        }

        if (next is null)
            return;
        _waiting.Remove(next);
        inDoingTask = next;
        next.Start();
        VaelLog.Debug($"LoadTaskQueueBackground: start task [{next.taskName}]");
    }

    private void Report(ILoadTask task, string kind)
    {
        if (task.isOK)
        {
            VaelLog.Debug($"LoadTaskQueueBackground: {kind} finish [{task.taskName}]");
            _onSucc?.Invoke(task);
        }
        else
        {
            VaelLog.Error($"LoadTaskQueueBackground: {kind} fail [{task.taskName}]");
            _onFail?.Invoke(task, task.rspCode);
        }
    }
}
