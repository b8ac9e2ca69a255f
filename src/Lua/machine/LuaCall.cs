/// <summary>One protected call into a script: begin it, add arguments With them, then Run it or Get its result.</summary>
public unsafe ref struct LuaCall
{
    private readonly nint _state;
    private readonly bool _isEmpty;
    private int _arguments;

    // From here on the stack holds: error handler, function, arguments.
    internal LuaCall(nint state, bool isEmpty = false)
    {
        _state = state;
        _isEmpty = isEmpty;
        LuaApi.PushRef(state, LuaPrelude.errorHandler);
    }

    /// <summary>The same call with one more argument.</summary>
    public readonly LuaCall With<T>(T value)
    {
        Lua.PushValue(_state, value);
        var call = this;
        call._arguments++;
        return call;
    }

    public readonly void Run()
    {
        Call(0);
        LuaApi.Pop(_state);
    }

    /// <summary>The first result, which must be of this kind.</summary>
    public readonly T Get<T>()
    {
        if (_isEmpty)
            return GetOrDefault<T>()!;
        Call(1);
        return Take<T>();
    }

    /// <summary>The first result, or the default when the script returned nothing.</summary>
    public readonly T? GetOrDefault<T>()
    {
        Call(1);
        if (LuaApi.lua_type(_state, -1) != LuaKind.Nil)
            return Take<T>();
        LuaApi.Pop(_state, 2);
        return default;
    }

    private readonly T Take<T>()
    {
        try
        {
            return Lua.Read<T>(_state, -1);
        }
        finally
        {
            LuaApi.Pop(_state, 2);
        }
    }

    private readonly void Call(int results)
    {
        if (LuaApi.lua_pcallk(_state, _arguments, results, -_arguments - 2, 0, 0) != 0)
            Fail();
    }

    private readonly void Fail()
    {
        // The handler has put message and traceback into one text.
        var text = Lua.Text(_state, -1) ?? "";
        LuaApi.Pop(_state, 2);
        var split = text.IndexOf('\0');
        throw split < 0 ? new LuaException(text) : new LuaException(text[..split], text[(split + 1)..]);
    }
}
