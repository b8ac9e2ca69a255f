/// <summary>A table of a script, seen from C#.</summary>
public sealed class LuaTable : LuaRef
{
    internal LuaTable(nint s, int i) : base(s, i) { }

    /// <summary>How many values stand in sequence, counted from 1.</summary>
    public int length
    {
        get
        {
            Push(Lua.state);
            var length = (int)LuaApi.lua_rawlen(Lua.state, -1);
            LuaApi.Pop(Lua.state);
            return length;
        }
    }

    /// <summary>Reads a field through the table's classes, as scripts do; the default when it is missing.</summary>
    public T? Get<T>(string name)
    {
        Push(Lua.state);
        return Take<T>(Lua.PushMember(Lua.state, name));
    }

    public T? Get<T>(int index)
    {
        Push(Lua.state);
        var kind = LuaApi.lua_rawgeti(Lua.state, -1, index);
        LuaApi.DropBelow(Lua.state);
        return Take<T>(kind);
    }

    /// <summary>Whether the table or one of its classes has a method of this name.</summary>
    public bool Has(string method)
    {
        Push(Lua.state);
        var kind = Lua.PushMember(Lua.state, method);
        LuaApi.Pop(Lua.state);
        return kind == LuaKind.Function;
    }

    /// <summary>Begins a call of a method, with the table as its first argument; false when it has no such method.</summary>
    public bool TryBegin(string method, out LuaCall call)
    {
        call = default;
        if (!isAlive)
            return false;
        call = new LuaCall(Lua.state);
        Push(Lua.state);
        if (Lua.PushMember(Lua.state, method) != LuaKind.Function)
        {
            LuaApi.Pop(Lua.state, 2);
            return false;
        }

        call = call.With(this);
        return true;
    }

    /// <summary>Writes a field of the table itself; no script code runs.</summary>
    public void Set<T>(string name, T value)
    {
        Push(Lua.state);
        Lua.PushText(Lua.state, name);
        Lua.PushValue(Lua.state, value);
        LuaApi.lua_rawset(Lua.state, -3);
        LuaApi.Pop(Lua.state);
    }

    public void Set<T>(int index, T value)
    {
        Push(Lua.state);
        Lua.PushValue(Lua.state, value);
        LuaApi.lua_rawseti(Lua.state, -2, index);
        LuaApi.Pop(Lua.state);
    }

    /// <summary>All that is in the table, as JSON text: a sequence as an array.</summary>
    public string ToJson()
    {
        var top = LuaApi.lua_gettop(Lua.state);
        Push(Lua.state);
        try
        {
            return System.Text.Encoding.UTF8.GetString(LuaJson.Print(Lua.state));
        }
        finally
        {
            LuaApi.lua_settop(Lua.state, top);
        }
    }

    private static T? Take<T>(LuaKind kind)
    {
        var top = LuaApi.lua_gettop(Lua.state);
        try
        {
            return kind == LuaKind.Nil ? default : Lua.Read<T>(Lua.state, -1);
        }
        finally
        {
            LuaApi.lua_settop(Lua.state, top - 1);
        }
    }
}
