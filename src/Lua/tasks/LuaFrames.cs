/// <summary>Calls functions of scripts at each frame or physics step, and keeps the machine tidy.</summary>
public class LuaFrames : EngineComponent
{
    private static LuaFrames? _running;

    // Never changed, only replaced: a function may add and remove others while all are being called.
    private LuaFunction[] _update = [];
    private LuaFunction[] _lateUpdate = [];
    private LuaFunction[] _fixedUpdate = [];

    public static void OnUpdate(LuaFunction call) => _running!._update = [.. _running._update, call];
    public static void OnLateUpdate(LuaFunction call) => _running!._lateUpdate = [.. _running._lateUpdate, call];
    public static void OnFixedUpdate(LuaFunction call) => _running!._fixedUpdate = [.. _running._fixedUpdate, call];

    /// <summary>Stops calling a function, wherever it was added.</summary>
    public static void Remove(LuaFunction call)
    {
        var running = _running!;
        running._update = [.. running._update.Where(c => !c.Equals(call))];
        running._lateUpdate = [.. running._lateUpdate.Where(c => !c.Equals(call))];
        running._fixedUpdate = [.. running._fixedUpdate.Where(c => !c.Equals(call))];
    }

    public override void Awake() => _running = this;
    public override void LateUpdate() => Run(_lateUpdate);
    public override void FixedUpdate() => Run(_fixedUpdate);

    public override void Update()
    {
        LuaMachine.current?.Tick();
        Run(_update);
    }

    private void Run(LuaFunction[] calls)
    {
        foreach (var call in calls)
        {
            try
            {
                call.Call();
            }
            catch (Exception e)
            {
                EngineLog.Exception(e, this);
            }
        }
    }
}
