/// <summary>Hands out its items one after the other, at most one in each interval. The work of an item can hold up the rest.</summary>
public class VaelQueueExecutor<T>(bool unscaledTime = false)
{
    private const float Idle = -1;

    private readonly Queue<T> _queue = [];
    private float _time = Idle;
    private bool _inParallelAction;
    private float _parallelEnd;

    /// <summary>Set by the owner: nothing is handed out.</summary>
    public bool isBlock;

    public int Count => _queue.Count;

    private float now => unscaledTime ? EngineTime.unscaledTime : EngineTime.time;

    public void Enqueue(T e) => _queue.Enqueue(e);
    public T? Peek() => _queue.TryPeek(out var item) ? item : default;
    public void Clear() => _queue.Clear();

    /// <summary>Called by an item's action: the next one waits until <see cref="EndParallelAction"/>.</summary>
    public void StartParallelAction()
    {
        _inParallelAction = true;
        _parallelEnd = float.PositiveInfinity;
    }

    /// <summary>Lets the next item wait for so many seconds at most.</summary>
    public void StartParallelAction(float autoEndDuration)
    {
        _inParallelAction = true;
        _parallelEnd = now + autoEndDuration;
    }

    public void EndParallelAction()
    {
        _inParallelAction = false;
        _time = now;
    }

    public void Update(float interval, Action<T> action, Func<bool>? blockFunc = null)
    {
        if (isBlock || blockFunc?.Invoke() == true)
            return;
        if (_inParallelAction)
        {
            if (now > _parallelEnd)
                EndParallelAction();
            return;
        }

        if (!IsDue(interval))
            return;
        if (!_queue.TryDequeue(out var item))
        {
            // After a rest the next item goes out at once.
            _time = Idle;
            return;
        }

        action(item);
        if (!_inParallelAction)
            _time = now;
    }

    /// <summary>Shows the next item and leaves it in the queue.</summary>
    public void UpdatePeek(float interval, Action<T> action, Func<bool>? blockFunc = null)
    {
        if (!isBlock && blockFunc?.Invoke() != true && !_inParallelAction && IsDue(interval) && _queue.TryPeek(out var item))
            action(item);
    }

    private bool IsDue(float interval) => interval <= 0 || _time < 0 || now > _time + interval;
}
