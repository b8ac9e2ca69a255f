using System.Collections.Concurrent;

/// <summary>The only way from another thread into the game.</summary>
public static class MainThread
{
    private static readonly ConcurrentQueue<Action> _calls = new();
    private static int _id = Environment.CurrentManagedThreadId;

    public static bool isCurrent => Environment.CurrentManagedThreadId == _id;

    /// <summary>Has the call made at the beginning of the next frame.</summary>
    public static void Post(Action call) => _calls.Enqueue(call);

    /// <summary>The caller's thread is the main one from now on.</summary>
    internal static void Reset()
    {
        _calls.Clear();
        _id = Environment.CurrentManagedThreadId;
    }

    internal static void RunPosted()
    {
        // Only what is there now: a call that posts itself again must not hold the frame.
        for (var left = _calls.Count; left > 0 && _calls.TryDequeue(out var call); left--)
            GameLoop.Guard(call);
    }
}
