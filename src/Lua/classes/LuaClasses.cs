using System.Buffers.Text;

/// <summary>The classes that scripts know: registered once for each machine, then linked to their bases.</summary>
/// <remarks>
/// The members of a class come as one text, a line for each: a letter and the name. Functions are f. Variables are
/// v (read and write) and r (read only); p and q are the same with the functions get+name and set+name. Capitals
/// are static ones. n is a number: "n maxCount=99". i is the indexer behind "this".
/// Each f, r, q and i takes one place of the class's code, each v and p two.
/// </remarks>
public static unsafe partial class LuaClasses
{
    private static readonly List<LuaClass> _all = [];
    private static readonly Dictionary<Type, LuaClass> _types = [];
    private static readonly Dictionary<nint, LuaClass> _tables = [];
    private static string _module = "";
    private static int _toString, _clone, _equal;

    internal static void Open()
    {
        var s = Lua.state;
        _toString = Shared(s, &ToText, "__tostring");
        _clone = Shared(s, &Clone, "__clone__");
        _equal = Shared(s, &IsEqual, "__eq");
        _module = "";
        Class(typeof(object), "Object", "Object", null, null, default);
        LuaCallbacks.Register();
        LuaContainers.Register();
        Link();
    }

    internal static void Close()
    {
        _all.Clear();
        _types.Clear();
        _tables.Clear();
        LuaMember.FreeAll();
    }

    /// <summary>What follows belongs to this module: a dotted path of tables, or of a class for its nested types; "" is the global one.</summary>
    public static void Module(string path) => _module = path;

    /// <summary>A class, value type or interface; a base may come later than the classes built on it.</summary>
    public static void Class(Type type, string luaName, string fullName, Type? parent, delegate*<int, nint> code, ReadOnlySpan<byte> members)
    {
        var s = Lua.state;
        var added = Add(type, fullName);
        added.code = code;
        added.parent = parent;
        LuaApi.PushRef(s, added.statics);
        LuaApi.PushRef(s, added.members);
        AddMembers(s, added, members);
        if (!type.IsInterface && !(type.IsAbstract && type.IsSealed))
        {
            AddShared(s, "__tostring", _toString);
            if (type.IsValueType)
                AddShared(s, "__clone__", _clone);
            if (type.IsAssignableTo(typeof(EngineObject)))
                AddShared(s, "__eq", _equal);
        }

        LuaApi.Pop(s, 2);
        if (!type.IsInterface && type.IsAssignableTo(typeof(System.Collections.ICollection)))
            LuaContainers.AddOperators(type);
        Publish(s, added, luaName);
    }

    /// <summary>An enumeration with its values, one "name=number" in a line.</summary>
    public static void Enumeration(Type type, string luaName, string fullName, ReadOnlySpan<byte> values)
    {
        var s = Lua.state;
        var added = Add(type, fullName);
        added.isListed = true;
        // Whoever writes to a value then hears that it is read-only, not that it isn't there.
        added.members = added.statics;
        LuaApi.PushRef(s, added.statics);
        foreach (var line in values.Split((byte)'\n'))
        {
            var row = values[line];
            if (row.IsEmpty)
                continue;
            var split = row.IndexOf((byte)'=');
            Utf8Parser.TryParse(row[(split + 1)..], out long number, out _);
            Lua.PushBytes(s, row[..split]);
            LuaEnums.Push(s, type, number);
            LuaApi.lua_rawset(s, -3);
            Lua.PushBytes(s, [.. row[..split], .. "_Int"u8]);
            Lua.Push(s, number);
            LuaApi.lua_rawset(s, -3);
        }

        Lua.PushText(s, "IntToEnum");
        LuaApi.lua_pushinteger(s, added.index);
        LuaApi.lua_pushcclosure(s, &LuaGates.IntToEnum, 1);
        LuaApi.lua_rawset(s, -3);
        LuaApi.Pop(s);
        Publish(s, added, luaName);
    }

    /// <summary>Values of this enumeration are plain numbers to scripts.</summary>
    public static void Numeric(Type type)
    {
        var added = Add(type, type.Name);
        added.isNumeric = true;
        added.isListed = true;
    }

    /// <summary>A list or dictionary type that listed classes are built on.</summary>
    public static void Container<T>(string luaName, string fullName) where T : class, new()
    {
        static int New(nint s)
        {
            Lua.Push(s, (object)new T());
            return 1;
        }

        static nint Code(int place) => (nint)(delegate*<nint, int>)&New;

        var kind = typeof(T).IsAssignableTo(typeof(System.Collections.IDictionary)) ? typeof(System.Collections.IDictionary) : typeof(System.Collections.IList);
        Class(typeof(T), luaName, fullName, kind, &Code, "f New"u8);
    }

    /// <summary>Lets objects of a class take part in an operation of the language, such as + or #.</summary>
    internal static void AddOperator(Type type, string name, delegate*<nint, int> function)
    {
        var s = Lua.state;
        LuaApi.PushRef(s, _types[type].metatable);
        Lua.PushText(s, name);
        LuaMember.PushFunction(s, LuaMember.Make(function, name));
        LuaApi.lua_rawset(s, -3);
        LuaApi.Pop(s);
    }

    /// <summary>Pushes what stands behind "this": reading or writing a key of it calls the function with the object and the key.</summary>
    /// <param name="set">Null for what can only be read.</param>
    public static int PushIndexer(nint s, delegate*<nint, int> get, delegate*<nint, int> set = null)
    {
        LuaApi.lua_createtable(s, 0, 0);
        LuaApi.lua_createtable(s, 0, 2);
        Add("__index", get, &LuaGates.Indexer);
        Add("__newindex", set, &LuaGates.NewIndexer);
        LuaApi.lua_setmetatable(s, -2);
        return 1;

        void Add(string name, delegate*<nint, int> function, delegate* unmanaged[Cdecl]<nint, int> gate)
        {
            Lua.PushText(s, name);
            LuaApi.lua_pushlightuserdata(s, function);
            LuaApi.lua_pushvalue(s, 1);
            LuaApi.lua_pushcclosure(s, gate, 2);
            LuaApi.lua_rawset(s, -3);
        }
    }

    private static LuaClass Add(Type type, string name)
    {
        var s = Lua.state;
        var added = new LuaClass(type, name, _all.Count);
        _all.Add(added);
        _types[type] = added;
        added.table = Table(s);
        added.statics = Table(s);
        added.members = Table(s);
        added.metatable = Table(s);
        if (type.IsEnum)
            added.values = Table(s);

        Gate(s, added.metatable, "__index", added, &LuaGates.Index);
        Gate(s, added.metatable, "__newindex", added, &LuaGates.NewIndex);
        LuaApi.PushRef(s, added.metatable);
        Set(s, "__tostring", _toString);
        LuaApi.Pop(s);
        return added;
    }

    /// <summary>Puts the class where scripts look for it. Its table stays empty, so that nobody can overwrite a member.</summary>
    private static void Publish(nint s, LuaClass added, string luaName)
    {
        LuaApi.PushRef(s, added.table);
        _tables[LuaApi.lua_topointer(s, -1)] = added;
        var meta = Table(s);
        LuaApi.PushRef(s, meta);
        Set(s, "__index", added.statics);
        LuaApi.lua_setmetatable(s, -2);
        Gate(s, meta, "__newindex", added, &LuaGates.StaticNewIndex);

        LuaApi.PushRef(s, added.statics);
        _tables[LuaApi.lua_topointer(s, -1)] = added;
        meta = Table(s);
        Gate(s, meta, "__index", added, &LuaGates.StaticIndex);
        LuaApi.PushRef(s, meta);
        LuaApi.lua_setmetatable(s, -2);
        LuaApi.Pop(s);

        PushModule(s);
        Lua.PushText(s, luaName);
        LuaApi.lua_pushvalue(s, -3);
        LuaApi.lua_rawset(s, -3);
        LuaApi.Pop(s, 2);
    }

    /// <summary>Pushes the table of the open module. Types nested in a class stand among its static members.</summary>
    internal static void PushModule(nint s)
    {
        LuaApi.PushRef(s, LuaApi.Globals);
        if (_module == "")
            return;
        foreach (var range in _module.AsSpan().Split('.'))
        {
            var part = _module.AsSpan()[range];
            Lua.PushText(s, part);
            if (LuaApi.lua_rawget(s, -2) == LuaKind.Nil)
            {
                LuaApi.Pop(s);
                LuaApi.lua_createtable(s, 0, 0);
                Lua.PushText(s, part);
                LuaApi.lua_pushvalue(s, -2);
                LuaApi.lua_rawset(s, -4);
            }

            if (_tables.TryGetValue(LuaApi.lua_topointer(s, -1), out var outer))
            {
                LuaApi.Pop(s);
                LuaApi.PushRef(s, outer.statics);
            }

            LuaApi.DropBelow(s);
        }
    }

    private static int Table(nint s)
    {
        LuaApi.lua_createtable(s, 0, 0);
        return LuaApi.TakeRef(s);
    }

    private static void Gate(nint s, int table, string name, LuaClass owner, delegate* unmanaged[Cdecl]<nint, int> gate)
    {
        LuaApi.PushRef(s, table);
        Lua.PushText(s, name);
        LuaApi.PushRef(s, owner.members);
        LuaApi.lua_pushcclosure(s, gate, 1);
        LuaApi.lua_rawset(s, -3);
        LuaApi.Pop(s);
    }

    private static void Set(nint s, string name, int reference)
    {
        Lua.PushText(s, name);
        LuaApi.PushRef(s, reference);
        LuaApi.lua_rawset(s, -3);
    }

    private static int Shared(nint s, delegate*<nint, int> function, string name)
    {
        LuaMember.PushFunction(s, LuaMember.Make(function, name));
        return LuaApi.TakeRef(s);
    }
}
