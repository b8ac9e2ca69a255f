using System.Collections.Concurrent;

/// <summary>Holds a table, function or coroutine of a script. Give it back with <see cref="Dispose"/>; forgotten ones follow later.</summary>
/// <remarks>A Lua function that captures the object which holds it keeps both alive: release such handles in OnDestroy.</remarks>
public abstract class LuaRef : IDisposable
{
    // Finalizers run on a thread of their own and must not touch the machine.
    private static readonly ConcurrentQueue<(int machine, int reference)> _dropped = new();

    private readonly int _owner = Lua.machine;
    private int _reference;

    internal LuaRef(nint s, int i)
    {
        LuaApi.lua_pushvalue(s, i);
        _reference = LuaApi.TakeRef(s);
    }

    ~LuaRef() => _dropped.Enqueue((_owner, _reference));

    /// <summary>False once it was given back, or the machine has closed.</summary>
    public bool isAlive => _reference != 0 && _owner == Lua.machine;

    protected bool isOfClosedMachine => _reference != 0 && _owner != Lua.machine;

    public void Dispose()
    {
        GC.SuppressFinalize(this);
        if (isAlive)
            LuaApi.luaL_unref(Lua.state, LuaApi.Registry, _reference);
        _reference = 0;
    }

    protected void Require()
    {
        if (!isAlive)
            throw new ObjectDisposedException(GetType().Name);
    }

    /// <summary>Pushes the value; one whose machine has closed fails here, before anything reaches a machine that is gone.</summary>
    internal void Push(nint s)
    {
        Require();
        LuaApi.PushRef(s, _reference);
    }

    /// <summary>Equal when both hold the same Lua value.</summary>
    public override bool Equals(object? other) => other is LuaRef reference && reference.identity == identity;

    public override int GetHashCode() => identity.GetHashCode();

    internal nint identity
    {
        get
        {
            if (!isAlive)
                return 0;
            Push(Lua.state);
            var pointer = LuaApi.lua_topointer(Lua.state, -1);
            LuaApi.Pop(Lua.state);
            return pointer;
        }
    }

    internal static void ReleaseDropped()
    {
        while (_dropped.TryDequeue(out var dropped))
            if (dropped.machine == Lua.machine && dropped.reference != 0)
                LuaApi.luaL_unref(Lua.state, LuaApi.Registry, dropped.reference);
    }
}
