using System.Globalization;
using System.Text;

/// <summary>The one Lua state of the game: opened, fed with scripts, ticked once a frame, closed.</summary>
public sealed unsafe class LuaMachine : IDisposable
{
    private readonly Func<string, byte[]?> _loader;
    private int _uncollectedFrames;

    /// <summary>The machine that is open now, if any. All of it belongs to the main thread.</summary>
    public static LuaMachine? current { get; private set; }

    /// <param name="loader">Gives the text of a script by its name, or null. Files and <c>require</c> both read through it.</param>
    public LuaMachine(Func<string, byte[]?> loader)
    {
        if (current is not null)
            throw new InvalidOperationException("A Lua machine is open already.");
        _loader = loader;
        current = this;
        Lua.state = Lua.caller = LuaApi.luaL_newstate();
        LuaApi.luaL_openlibs(Lua.state);
        LuaObjects.Open();
        LuaClasses.Open();
        LuaPrelude.Run();
        LuaWatch.Open();
    }

    public void Dispose()
    {
        if (current != this)
            return;
        current = null;
        LuaWatch.Close();
        Lua.machine++;
        LuaApi.lua_close(Lua.state);
        Lua.state = 0;
        LuaObjects.Close();
        LuaClasses.Close();
        LuaCallbacks.Close();
    }

    /// <summary>Runs the script of this name, each time it is asked to.</summary>
    public void RunFile(string name) =>
        Run(_loader(name) ?? throw new LuaException($"There is no script \"{name}\"."), "@" + name);

    /// <summary>Runs a piece of script text; its name stands in front of its errors.</summary>
    public void Run(string code, string name) => Run(Encoding.UTF8.GetBytes(code), "=" + name);

    /// <summary>Runs a piece of script text and gives its first result.</summary>
    public T? Run<T>(string code, string name)
    {
        var call = new LuaCall(Lua.state);
        Load(Encoding.UTF8.GetBytes(code), "=" + name);
        return call.GetOrDefault<T>();
    }

    private static void Run(byte[] code, string name)
    {
        var call = new LuaCall(Lua.state);
        Load(code, name);
        call.Run();
    }

    private static void Load(byte[] code, string name)
    {
        if (Lua.Load(Lua.state, code, name))
            return;
        var text = Lua.Text(Lua.state, -1);
        LuaApi.Pop(Lua.state, 2);
        throw new LuaException(text ?? "");
    }

    /// <summary>Reads a script without running it, and without a machine: null when it is sound.</summary>
    public static (int line, string text)? FindMistake(byte[] code)
    {
        var state = LuaApi.luaL_newstate();
        try
        {
            if (Lua.Load(state, code, "=script"))
                return null;
            var pieces = Lua.Text(state, -1)!.Split(':', 3);
            return (int.Parse(pieces[1], CultureInfo.InvariantCulture), pieces[2].Trim());
        }
        finally
        {
            LuaApi.lua_close(state);
        }
    }

    /// <summary>The value at a dotted global path, such as "BattleFrameworkLua.Init"; null when there is none.</summary>
    public T? Get<T>(string path)
    {
        var top = LuaApi.lua_gettop(Lua.state);
        Lua.PushGlobal(Lua.state, path);
        var value = Lua.Is(Lua.state, -1, typeof(T)) ? Lua.Read<T>(Lua.state, -1) : default;
        LuaApi.lua_settop(Lua.state, top);
        return value;
    }

    /// <summary>Begins a call of the function at a dotted global path; false when there is none.</summary>
    public bool TryBegin(string path, out LuaCall call)
    {
        call = new LuaCall(Lua.state);
        if (Lua.PushGlobal(Lua.state, path) == LuaKind.Function)
            return true;
        LuaApi.Pop(Lua.state, 2);
        return false;
    }

    public void Set<T>(string name, T value)
    {
        LuaApi.PushRef(Lua.state, LuaApi.Globals);
        Lua.PushText(Lua.state, name);
        Lua.PushValue(Lua.state, value);
        LuaApi.lua_rawset(Lua.state, -3);
        LuaApi.Pop(Lua.state);
    }

    /// <summary>Once a frame: lets go of objects that no script holds any more, and collects a little.</summary>
    public void Tick()
    {
        LuaWatch.Rest();
        LuaRef.ReleaseDropped();
        LuaObjects.Sweep(2000);
        // Lua does not see how large the C# objects are that its small values keep alive, so it must not wait for its own limits.
        if (++_uncollectedFrames < 8)
            return;
        _uncollectedFrames = 0;
        LuaPrelude.Step();
    }

    /// <summary>A full collection; takes milliseconds, so it belongs between battles.</summary>
    public void CollectGarbage()
    {
        const int collect = 2;
        LuaRef.ReleaseDropped();
        LuaApi.lua_gc(Lua.state, collect);
        LuaObjects.Sweep(int.MaxValue);
    }

    /// <summary>What the scripts are doing at this moment, innermost call first; of a coroutine, if one has called.</summary>
    public string Traceback() => LuaPrelude.Traceback(Lua.caller);

    internal byte[]? Find(string name) => _loader(name);
}
