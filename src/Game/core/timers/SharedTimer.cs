/// <summary>The timers of one clock, for everybody. T is only their name.</summary>
public abstract class SharedTimer<T> where T : SharedTimer<T>
{
    public static VaelTimer instance = new();

    static SharedTimer() => GameLoop.onReset += Clear;

    public static int DelayCall(float time, Action callBack, string debugName = "") => instance.Add(null, time, 1, callBack, debugName);
    public static int DelayCall(object? objId, float time, Action callBack, string debugName = "") => instance.Add(objId, time, 1, callBack, debugName);

    /// <summary>The call gets the owner: <c>DelayCall(ship, 0.5f, static s => s.Fire())</c> leaves no garbage.</summary>
    public static int DelayCall<TOwner>(TOwner owner, float time, Action<TOwner> callBack, string debugName = "") where TOwner : class =>
        instance.Add(owner, time, 1, callBack, debugName);

    public static int AddTimer(float rate, int ticks, Action callBack, string debugName = "") => instance.Add(null, rate, ticks, callBack, debugName);

    public static int AddTimer(object? objId, float rate, int ticks, Action callBack, string debugName = "") =>
        instance.Add(objId, rate, ticks, callBack, debugName);

    public static int AddTimer<TOwner>(TOwner owner, float rate, int ticks, Action<TOwner> callBack, string debugName = "") where TOwner : class =>
        instance.Add(owner, rate, ticks, callBack, debugName);

    public static void RemoveTimer(int timerId) => instance.Remove(timerId);
    public static void RemoveTimer(object? objId) => instance.Remove(objId);

    public static string DebugTimer(object? objId) => instance.Debug(objId);
    public static void Clear() => instance.Clear();
}

/// <summary>Game time; emptied before and after each battle.</summary>
public class BattleTimer : SharedTimer<BattleTimer>
{
    public static void Update() => instance.Update(GameTime.deltaTime);
}

/// <summary>Game time, across battles.</summary>
public class GlobalTimer : SharedTimer<GlobalTimer>
{
    public static void Update() => instance.Update(GameTime.deltaTime);
}

/// <summary>Real time: it runs on while the game is slow or stands still.</summary>
public class GlobalRealTimer : SharedTimer<GlobalRealTimer>
{
    public static void Update() => instance.Update(EngineTime.unscaledDeltaTime);
}
