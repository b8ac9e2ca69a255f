/// <summary>Opens the libraries that scripts may <c>require</c> without a file of their own.</summary>
internal static unsafe class LuaLibraries
{
    public static void Open()
    {
        LuaPrelude.RunResource("libraries.lua", 0);
        AddJson("cjson", &LuaJson.Decode, &LuaJson.Encode);
        AddJson("cjson.safe", &LuaJson.SafeDecode, &LuaJson.SafeEncode);
    }

    /// <summary>
    /// Puts the library into package.loaded, where require looks first, so no script file is
    /// searched for.
    /// </summary>
    private static void AddJson(string name, delegate*<nint, int> decode, delegate*<nint, int> encode)
    {
        var s = Lua.state;
        LuaApi.PushRef(s, LuaApi.Globals);
        Lua.PushMember(s, "package");
        Lua.PushMember(s, "loaded");
        Lua.PushText(s, name);
        LuaApi.lua_createtable(s, 0, 3);
        Add(s, "decode", decode);
        Add(s, "encode", encode);
        Lua.PushText(s, "null");
        // The same null pointer that Decode pushes for a JSON null, so scripts can compare a
        // decoded value with it.
        LuaApi.lua_pushlightuserdata(s, null);
        LuaApi.lua_rawset(s, -3);
        // The first rawset filled the library's table; this one stores that table under its name.
        LuaApi.lua_rawset(s, -3);
        LuaApi.Pop(s);
    }

    private static void Add(nint s, string name, delegate*<nint, int> function)
    {
        Lua.PushText(s, name);
        // The name given to Make appears in errors about bad arguments.
        LuaMember.PushFunction(s, LuaMember.Make(function, name));
        LuaApi.lua_rawset(s, -3);
    }
}
