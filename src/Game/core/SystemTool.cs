using System.Diagnostics;

/// <summary>Memory between battles, and how long things take.</summary>
public static class SystemTool
{
    private static readonly Stopwatch _watch = new();

    /// <summary>Told between battles: whoever keeps what can be made again lets go of it.</summary>
    public static Action? onClearMemory;

    static SystemTool() => GameLoop.onReset += () => onClearMemory = null;

    public static void ClearMemory()
    {
        onClearMemory?.Invoke();
        if (VaelResourceManager.instance != null)
            VaelResourceManager.instance.ClearMemory();
        if (VaelLuaClient.isInit)
            VaelLuaClient.instance.LuaGC();
    }

    public static void WatchTime(string funcName, Action func)
    {
        _watch.Restart();
        func();
        Tell(funcName);
    }

    public static void WatchTimeStart() => _watch.Restart();

    /// <summary>Tells the time since the last start or end, and begins anew.</summary>
    public static void WatchTimeEnd(string name)
    {
        Tell(name);
        _watch.Restart();
    }

    private static void Tell(string name)
    {
        _watch.Stop();
        VaelLog.Debug(TextUtils.TextColor($"{name} cost time: {_watch.ElapsedMilliseconds / 1000f}s", new Color(0, 1, 0, 1)));
    }
}
