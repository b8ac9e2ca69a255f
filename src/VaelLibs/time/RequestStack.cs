/// <summary>Wishes of several parts of the game for one and the same value. The latest one that still holds decides.</summary>
internal sealed class RequestStack<T>(T normal, Action<T> apply)
{
    // A request that is withdrawn below the top stays until it comes up.
    private readonly Stack<StackRequest<T>> _requests = [];

    /// <summary>In force while nobody asks for anything.</summary>
    public T normal
    {
        get;
        set
        {
            field = value;
            Update();
        }
    } = normal;

    public void Push(StackRequest<T> request)
    {
        request.cancel = false;
        _requests.Push(request);
        apply(request.value);
    }

    /// <summary>True when the value in force may have changed.</summary>
    public bool Withdraw(StackRequest<T>? request)
    {
        if (_requests.Count == 0)
            return true;
        if (request == null || !_requests.Contains(request))
            return false;

        var wasTop = IsTop(request);
        request.cancel = true;
        if (wasTop)
            Update();
        return wasTop;
    }

    /// <summary>All are withdrawn, so that their owners may ask again.</summary>
    public void Clear(T normal)
    {
        foreach (var request in _requests)
            request.cancel = true;
        _requests.Clear();
        this.normal = normal;
    }

    public void Modify(StackRequest<T> request, T value)
    {
        request.value = value;
        if (IsTop(request))
            apply(value);
    }

    private bool IsTop(StackRequest<T> request) => _requests.TryPeek(out var top) && top == request;

    private void Update()
    {
        while (_requests.TryPeek(out var top) && top.cancel)
            _requests.Pop();
        apply(_requests.TryPeek(out var active) ? active.value : normal);
    }
}

/// <summary>One wish for a value.</summary>
public abstract class StackRequest<T>(T value)
{
    internal T value = value;

    /// <summary>True while the request is not in force: before it was set and after it was withdrawn.</summary>
    public bool cancel { get; internal set; } = true;
}
