/// <summary>One protected call into a script: begin it, add the arguments, then run it or get its result.</summary>
public readonly unsafe ref struct LuaCall
{
    private readonly nint _state;
    private readonly int _handler;

    private readonly bool _isEmpty;

    internal LuaCall(nint state, bool isEmpty = false)
    {
        _state = state;
        _isEmpty = isEmpty;
        _handler = LuaApi.lua_gettop(state) + 1;
        LuaApi.PushRef(state, LuaPrelude.errorHandler);
    }

    public void Add<T>(T value) => Lua.PushValue(_state, value);

    public void Run()
    {
        Call(0);
        End();
    }

    /// <summary>The first result, which must be of this kind.</summary>
    public T Get<T>()
    {
        if (_isEmpty)
            return GetOrDefault<T>()!;
        Call(1);
        try
        {
            return Lua.Read<T>(_state, -1);
        }
        finally
        {
            End();
        }
    }

    /// <summary>The first result, or the default when the script returned nothing.</summary>
    public T? GetOrDefault<T>()
    {
        Call(1);
        if (LuaApi.lua_type(_state, -1) != LuaKind.Nil)
        {
            try
            {
                return Lua.Read<T>(_state, -1);
            }
            finally
            {
                End();
            }
        }

        End();
        return default;
    }

    internal void End() => LuaApi.lua_settop(_state, _handler - 1);

    private void Call(int results)
    {
        var arguments = LuaApi.lua_gettop(_state) - _handler - 1;
        if (LuaApi.lua_pcallk(_state, arguments, results, _handler, 0, 0) != 0)
            Fail();
    }

    private void Fail()
    {
        // The handler has put message and traceback into one text.
        var text = Lua.Text(_state, -1) ?? "";
        End();
        var split = text.IndexOf('\0');
        throw split < 0 ? new LuaException(text) : new LuaException(text[..split], text[(split + 1)..]);
    }
}
