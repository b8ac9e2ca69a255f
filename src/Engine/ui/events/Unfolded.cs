/// <summary>
/// What lies open for a moment above a page or a window, such as the entries of a list. The Escape key closes the newest,
/// and nobody else hears that it was pressed.
/// </summary>
public static class Unfolded
{
    private static readonly List<(EngineComponent owner, Action? close)> _open = [];

    static Unfolded() => GameLoop.onReset += _open.Clear;

    public static void Add(EngineComponent owner, Action close) => Put(owner, close);

    /// <summary>A window that hears the key itself lies above all that is open now.</summary>
    public static void Cover(EngineComponent window) => Put(window, null);

    public static void Remove(EngineComponent owner) => _open.RemoveAll(o => o.owner == owner);

    internal static void ForgetGone() => _open.RemoveAll(static o => o.owner.isGone);

    internal static bool CloseNewest()
    {
        _open.RemoveAll(static o => o.owner.Live() is not { sceneObject.isActiveInScene: true });
        if (_open.Count == 0 || _open[^1].close is not { } close)
            return false;
        _open.RemoveAt(_open.Count - 1);
        close();
        return true;
    }

    private static void Put(EngineComponent owner, Action? close)
    {
        Remove(owner);
        _open.Add((owner, close));
    }
}
