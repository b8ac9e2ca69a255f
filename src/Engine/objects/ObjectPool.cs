/// <summary>Objects of one type that are used again and again, each by one owner at a time. Main thread only.</summary>
/// <param name="actionOnGet">Prepares one for its next owner.</param>
/// <param name="actionOnRelease">Makes it forget the last one.</param>
public sealed class ObjectPool<T>(Action<T>? actionOnGet = null, Action<T>? actionOnRelease = null) where T : class, new()
{
    private readonly Stack<T> _free = [];

    /// <summary>Ever made.</summary>
    public int CountAll { get; private set; }

    public int CountActive => CountAll - CountInactive;
    public int CountInactive => _free.Count;

    public T Get()
    {
        if (!_free.TryPop(out var element))
        {
            element = new T();
            CountAll++;
        }

        actionOnGet?.Invoke(element);
        return element;
    }

    public void Release(T element)
    {
        if (_free.TryPeek(out var last) && ReferenceEquals(last, element))
        {
            EngineLog.Error("Internal error. Trying to destroy object that is already released to pool.");
            return;
        }

        actionOnRelease?.Invoke(element);
        _free.Push(element);
    }
}

/// <summary>One pool for the whole program, for objects that need neither to be prepared nor to forget.</summary>
public static class Pool<T> where T : class, new()
{
    private static readonly ObjectPool<T> _pool = new();

    public static T Get() => _pool.Get();
    public static void Release(T element) => _pool.Release(element);
}

/// <summary>Lists for a moment: they come empty.</summary>
public static class ListPool<T>
{
    private static readonly ObjectPool<List<T>> _pool = new(actionOnRelease: static list => list.Clear());

    public static List<T> Get() => _pool.Get();
    public static void Release(List<T> list) => _pool.Release(list);
}
