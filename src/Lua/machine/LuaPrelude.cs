using System.Text;

/// <summary>Brings in what every script relies on: the error handler, vectors, <c>require</c>, the older function names.</summary>
internal static unsafe class LuaPrelude
{
    public static int errorHandler, lookUp, nothing, walk;
    private static int _traceback, _step;

    public static void Run()
    {
        var s = Lua.state;
        errorHandler = 0;
        Register("_find", &FindScript);
        Register("_print", &Print);
        Register("_draw", &Draw);
        Register("IsGone", &IsGone);
        Register("ListOf", &LuaContainers.MakeList);
        Register("DictionaryOf", &LuaContainers.MakeDictionary);

        // The places of values that only come back: Out for any, OutInt, OutFloat and so on for one kind.
        LuaApi.PushRef(s, LuaApi.Globals);
        for (var kind = 0; kind <= Lua.outKinds.Length; kind++)
        {
            Lua.PushText(s, "Out" + (kind == 0 ? "" : Lua.outKinds[kind - 1].name));
            LuaApi.lua_pushlightuserdata(s, (void*)kind);
            LuaApi.lua_rawset(s, -3);
        }

        LuaApi.Pop(s);

        RunResource("prelude.lua", 6);
        walk = LuaApi.TakeRef(s);
        nothing = LuaApi.TakeRef(s);
        lookUp = LuaApi.TakeRef(s);
        _step = LuaApi.TakeRef(s);
        _traceback = LuaApi.TakeRef(s);
        errorHandler = LuaApi.TakeRef(s);
        LuaVectors.Open();
        LuaLibraries.Open();
    }

    /// <summary>Runs a script that comes with this library; its results stay on the stack.</summary>
    public static void RunResource(string name, int results)
    {
        using var text = typeof(LuaPrelude).Assembly.GetManifestResourceStream(name)!;
        var code = new byte[text.Length];
        text.ReadExactly(code);
        if (!Lua.Load(Lua.state, code, "=" + name) || LuaApi.lua_pcallk(Lua.state, 0, results, 0, 0, 0) != 0)
            throw new LuaException(Lua.Text(Lua.state, -1) ?? "");
    }

    public static void Step()
    {
        LuaApi.PushRef(Lua.state, _step);
        LuaApi.lua_pcallk(Lua.state, 0, 0, 0, 0, 0);
    }

    public static string Traceback(nint s)
    {
        LuaApi.PushRef(s, _traceback);
        LuaApi.lua_pcallk(s, 0, 1, 0, 0, 0);
        var text = Lua.Text(s, -1) ?? "";
        LuaApi.Pop(s);
        return text;
    }

    /// <summary>Makes a C# function global.</summary>
    public static void Register(string name, delegate*<nint, int> function)
    {
        var s = Lua.state;
        LuaApi.PushRef(s, LuaApi.Globals);
        Lua.PushText(s, name);
        LuaMember.PushFunction(s, LuaMember.Make(function, name));
        LuaApi.lua_rawset(s, -3);
        LuaApi.Pop(s);
    }

    /// <summary>What <c>require</c> asks for a module: the loaded chunk and its name, or a text that says why not.</summary>
    private static int FindScript(nint s)
    {
        var name = Lua.Text(s, 1) ?? "";
        if (LuaMachine.current?.Find(name) is not { } code)
        {
            Lua.PushText(s, $"no script \"{name}\"");
            return 1;
        }

        if (!Lua.Load(s, code, "@" + name))
            return Lua.Raise(s, Lua.Text(s, -1) ?? "");
        Lua.PushText(s, name);
        return 2;
    }

    private static int Print(nint s)
    {
        EngineLog.Log(Lua.Text(s, 1) ?? "");
        return 0;
    }

    private static int Draw(nint s)
    {
        LuaApi.lua_pushinteger(s, (long)EngineRandom.Next());
        return 1;
    }

    private static int IsGone(nint s)
    {
        var value = Lua.Find(s, 1);
        LuaApi.lua_pushboolean(s, value is null or EngineObject { isGone: true } ? 1 : 0);
        return 1;
    }
}
