using System.Collections;

/// <summary>Lists, arrays, dictionaries and sets in scripts: live, counted from 0, with # and pairs.</summary>
internal static unsafe partial class LuaContainers
{
    private static readonly Dictionary<Type, Type[]> _elements = [];

    public static void Register()
    {
        LuaClasses.Class(typeof(ICollection), "Collection", "Collection", typeof(object), &CollectionCode, "q Count\nf ToTable"u8);
        LuaClasses.Class(typeof(IList), "List", "List", typeof(ICollection), &ListCode,
            "f get\nf get_Item\nf set\nf set_Item\ni this\nf Add\nf Insert\nf Remove\nf RemoveAt\nf Contains\nf IndexOf\nf Clear\n"u8
            + "f AddRange\nf Reverse\nf Sort\nf ToArray\nf Find\nf FindIndex\nf FindAll\nf Exists\nf ForEach\nf RemoveAll"u8);
        LuaClasses.Class(typeof(IDictionary), "Dictionary", "Dictionary", typeof(ICollection), &DictionaryCode,
            "f get\nf get_Item\nf set\nf set_Item\ni this\nf Add\nf Remove\nf ContainsKey\nf Clear\nf Keys\nf Values"u8);
        foreach (var kind in (Type[])[typeof(ICollection), typeof(IList), typeof(IDictionary)])
            AddOperators(kind);

        LuaClasses.Class(typeof(ISet<>), "Set", "Set", typeof(object), &SetMembers, "q Count\nf Add\nf Remove\nf Contains\nf Clear\nf ToTable"u8);
        LuaClasses.AddOperator(typeof(ISet<>), "__len", &SetCount);
        LuaClasses.AddOperator(typeof(ISet<>), "__pairs", &SetPairs);
    }

    /// <summary>Each class has its own: Lua does not look for them in the class that it is built on.</summary>
    internal static void AddOperators(Type kind)
    {
        LuaClasses.AddOperator(kind, "__len", &Count);
        LuaClasses.AddOperator(kind, "__pairs", &Pairs);
    }

    private static nint CollectionCode(int place) => place == 0 ? (nint)(delegate*<nint, int>)&Count : (nint)(delegate*<nint, int>)&ToTable;

    private static int Count(nint s)
    {
        Lua.Push(s, Lua.Self<ICollection>(s).Count);
        return 1;
    }

    /// <summary>A plain Lua table with the same values: a sequence, or the keys with their values.</summary>
    private static int ToTable(nint s)
    {
        var all = Lua.Self<ICollection>(s);
        if (all is not IDictionary map)
            return PushSequence(s, all);

        LuaApi.lua_createtable(s, 0, all.Count);
        foreach (DictionaryEntry entry in map)
        {
            if (!PushKey(s, entry.Key))
                continue;
            Lua.Push(s, entry.Value);
            LuaApi.lua_rawset(s, -3);
        }

        return 1;
    }

    /// <summary>False, and nothing pushed, for a key that was destroyed: to scripts it is nil, which no table takes.</summary>
    private static bool PushKey(nint s, object? key)
    {
        if (key is float.NaN or double.NaN)
            throw new LuaException("a key is no number (NaN)");
        Lua.Push(s, key);
        if (LuaApi.lua_type(s, -1) != LuaKind.Nil)
            return true;
        LuaApi.Pop(s);
        return false;
    }

    private static int PushSequence(nint s, ICollection values)
    {
        LuaApi.lua_createtable(s, values.Count, 0);
        var i = 0;
        foreach (var value in values)
        {
            Lua.Push(s, value);
            LuaApi.lua_rawseti(s, -2, ++i);
        }

        return 1;
    }

    private static int Pairs(nint s)
    {
        var all = Lua.Self<ICollection>(s);
        return PushPairs(s, all.Count, all is IDictionary map ? Entries(map) : all.Cast<object?>().Select((value, i) => ((object?)i, value)));

        static IEnumerable<(object?, object?)> Entries(IDictionary map)
        {
            foreach (DictionaryEntry entry in map)
                yield return (entry.Key, entry.Value);
        }
    }

    private static int PushPairs(nint s, int count, IEnumerable<(object? key, object? value)> pairs)
    {
        LuaApi.PushRef(s, LuaPrelude.walk);
        LuaApi.lua_createtable(s, count * 2, 0);
        var i = 0;
        foreach (var (key, value) in pairs)
        {
            if (!PushKey(s, key))
                continue;
            LuaApi.lua_rawseti(s, -2, ++i);
            Lua.Push(s, value);
            LuaApi.lua_rawseti(s, -2, ++i);
        }

        Lua.Push(s, i);
        LuaApi.lua_pcallk(s, 2, 1, 0, 0, 0);
        return 1;
    }

    private static object? Element(nint s, int i, object container, int which = 0) => Lua.ReadAs(s, i, Types(container)[which]);

    /// <summary>What a container holds: the element, or key and value.</summary>
    private static Type[] Types(object container)
    {
        var type = container.GetType();
        if (_elements.TryGetValue(type, out var elements))
            return elements;
        var known = type.GetInterface("IDictionary`2") ?? type.GetInterface("IList`1") ?? type.GetInterface("ISet`1");
        return _elements[type] = type.IsArray ? [type.GetElementType()!] : known?.GenericTypeArguments ?? [typeof(object), typeof(object)];
    }
}
