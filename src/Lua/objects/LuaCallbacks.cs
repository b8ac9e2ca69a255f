/// <summary>Turns Lua functions into C# callbacks. The same function gives the same callback, so that it can be taken away again.</summary>
public static unsafe class LuaCallbacks
{
    private static readonly Dictionary<Type, Func<LuaFunction, Delegate>> _makers = [];
    private static readonly Dictionary<(nint function, nint self, Type type), WeakReference<Delegate>> _made = [];

    /// <summary>The types of callbacks that scripts know by name.</summary>
    internal static readonly Dictionary<string, Type> named = [];

    /// <summary>Teaches one type of callback: how it calls a Lua function.</summary>
    public static void Add<T>(Func<LuaFunction, T> maker) where T : Delegate => _makers[typeof(T)] = maker;

    /// <summary>Also gives scripts a function that makes such a callback: name(function) or name(function, self).</summary>
    public static void Add<T>(string name, Func<LuaFunction, T> maker) where T : Delegate
    {
        Add(maker);
        named[name] = typeof(T);
        var s = Lua.state;
        LuaClasses.PushModule(s);
        Lua.PushText(s, name);
        LuaMember.PushFunction(s, LuaMember.Make(&MakeNamed<T>, name));
        LuaApi.lua_rawset(s, -3);
        LuaApi.Pop(s);
    }

    internal static void Close() => _made.Clear();

    /// <summary>Whether scripts can call the value at this place: a function, or a table that has __call.</summary>
    internal static bool IsCallable(nint s, int i)
    {
        var kind = LuaApi.lua_type(s, i);
        if (kind != LuaKind.Table || LuaApi.lua_getmetatable(s, i) == 0)
            return kind == LuaKind.Function;
        Lua.PushText(s, "__call");
        var call = LuaApi.lua_rawget(s, -2);
        LuaApi.Pop(s, 2);
        return call != LuaKind.Nil;
    }

    /// <summary>The callback that calls the function at this place, with the table at another one first if there is one.</summary>
    internal static Delegate Make(nint s, int function, int self, Type type)
    {
        if (!_makers.TryGetValue(type, out var maker))
            throw new LuaException($"Delegate {Lua.NameOf(type)} not register");
        var key = (LuaApi.lua_topointer(s, function), self == 0 ? 0 : LuaApi.lua_topointer(s, self), type);
        if (_made.TryGetValue(key, out var known) && known.TryGetTarget(out var callback))
            return callback;
        if (_made.Count > 1000)
            Forget();
        callback = maker(new LuaFunction(s, function, self == 0 ? null : new LuaTable(s, self)));
        _made[key] = new WeakReference<Delegate>(callback);
        return callback;
    }

    private static int MakeNamed<T>(nint s) where T : Delegate
    {
        if (LuaApi.lua_type(s, 1) == LuaKind.Nil)
        {
            LuaApi.PushRef(s, LuaPrelude.nothing);
            Lua.Push(s, _makers[typeof(T)](new LuaFunction(s, -1, isEmpty: true)));
            return 1;
        }

        if (LuaApi.lua_type(s, 1) != LuaKind.Function)
            throw Lua.Wrong(s, 1, "function");
        var hasSelf = LuaApi.lua_gettop(s) > 1;
        if (hasSelf && LuaApi.lua_type(s, 2) != LuaKind.Table)
            throw Lua.Wrong(s, 2, "table");
        Lua.Push(s, Make(s, 1, hasSelf ? 2 : 0, typeof(T)));
        return 1;
    }

    private static void Forget()
    {
        foreach (var (key, made) in _made)
            if (!made.TryGetTarget(out _))
                _made.Remove(key);
    }

    /// <summary>What scripts can do with a callback they are given: call it, add a function to it, take one away.</summary>
    internal static void Register()
    {
        LuaClasses.Class(typeof(Delegate), "Delegate", "Delegate", typeof(object), null, default);
        LuaClasses.AddOperator(typeof(Delegate), "__call", &Invoke);
        LuaClasses.AddOperator(typeof(Delegate), "__add", &Combine);
        LuaClasses.AddOperator(typeof(Delegate), "__sub", &Remove);
    }

    private static int Invoke(nint s)
    {
        var callback = Lua.Self<Delegate>(s);
        var types = callback.GetType().GetMethod("Invoke")!.GetParameters();
        var arguments = new object?[types.Length];
        for (var i = 0; i < arguments.Length; i++)
            arguments[i] = Lua.ReadAs(s, i + 2, types[i].ParameterType);
        try
        {
            Lua.Push(s, callback.DynamicInvoke(arguments));
        }
        catch (System.Reflection.TargetInvocationException e)
        {
            throw e.InnerException!;
        }

        return 1;
    }

    private static int Combine(nint s)
    {
        var (first, second) = Both(s);
        Lua.Push(s, Delegate.Combine(first, second));
        return 1;
    }

    private static int Remove(nint s)
    {
        var (first, second) = Both(s);
        Lua.Push(s, Delegate.Remove(first, second));
        return 1;
    }

    private static (Delegate, Delegate) Both(nint s)
    {
        var type = (Lua.Find(s, 1) ?? Lua.Find(s, 2))!.GetType();
        return ((Delegate)Lua.ReadAs(s, 1, type)!, (Delegate)Lua.ReadAs(s, 2, type)!);
    }
}
