using System.Collections;

/// <summary>Lists, arrays and dictionaries in scripts: live, counted from 0, with # and pairs.</summary>
internal static unsafe class LuaContainers
{
    private static readonly Dictionary<Type, Type[]> _elements = [];

    public static void Register()
    {
        LuaClasses.Class(typeof(ICollection), "Collection", "Collection", typeof(object), &CollectionCode, "q Count\nf ToTable"u8);
        LuaClasses.Class(typeof(IList), "List", "List", typeof(ICollection), &ListCode,
            "f get\nf get_Item\nf set\nf set_Item\ni this\nf Add\nf Insert\nf Remove\nf RemoveAt\nf Contains\nf IndexOf\nf Clear\nf AddRange\nf Reverse\nf Sort\nf ToArray"u8);
        LuaClasses.Class(typeof(IDictionary), "Dictionary", "Dictionary", typeof(ICollection), &DictionaryCode,
            "f get\nf get_Item\nf set\nf set_Item\ni this\nf Add\nf Remove\nf ContainsKey\nf Clear\nf Keys\nf Values"u8);
        foreach (var kind in (Type[])[typeof(ICollection), typeof(IList), typeof(IDictionary)])
        {
            LuaClasses.AddOperator(kind, "__len", &Count);
            LuaClasses.AddOperator(kind, "__pairs", &Pairs);
        }
    }

    private static nint CollectionCode(int place) => place == 0 ? (nint)(delegate*<nint, int>)&Count : (nint)(delegate*<nint, int>)&ToTable;

    private static nint ListCode(int place) => (nint)(place switch
    {
        0 or 1 => (delegate*<nint, int>)&Get,
        2 or 3 => &Set,
        4 => &This,
        5 => &Add,
        6 => &Insert,
        7 => &Remove,
        8 => &RemoveAt,
        9 => &Contains,
        10 => &IndexOf,
        11 => &Clear,
        12 => &AddRange,
        13 => &Reverse,
        14 => &Sort,
        _ => &ToArray,
    });

    private static nint DictionaryCode(int place) => (nint)(place switch
    {
        0 or 1 => (delegate*<nint, int>)&Look,
        2 or 3 => &Put,
        4 => &LookThis,
        5 => &AddKey,
        6 => &RemoveKey,
        7 => &ContainsKey,
        8 => &ClearKeys,
        9 => &Keys,
        _ => &Values,
    });

    private static int Count(nint s)
    {
        Lua.Push(s, Lua.Self<ICollection>(s).Count);
        return 1;
    }

    /// <summary>A plain Lua table with the same values: a sequence, or the keys with their values.</summary>
    private static int ToTable(nint s)
    {
        var all = Lua.Self<ICollection>(s);
        LuaApi.lua_createtable(s, all.Count, 0);
        if (all is IDictionary map)
        {
            foreach (DictionaryEntry entry in map)
            {
                Lua.Push(s, entry.Key);
                Lua.Push(s, entry.Value);
                LuaApi.lua_rawset(s, -3);
            }

            return 1;
        }

        var i = 0;
        foreach (var value in all)
        {
            Lua.Push(s, value);
            LuaApi.lua_rawseti(s, -2, ++i);
        }

        return 1;
    }

    private static int Pairs(nint s)
    {
        var all = Lua.Self<ICollection>(s);
        LuaApi.PushRef(s, LuaPrelude.walk);
        LuaApi.lua_createtable(s, all.Count * 2, 0);
        var i = 0;
        foreach (var value in all)
        {
            Lua.Push(s, value is DictionaryEntry entry ? entry.Key : i / 2);
            LuaApi.lua_rawseti(s, -2, ++i);
            Lua.Push(s, value is DictionaryEntry same ? same.Value : value);
            LuaApi.lua_rawseti(s, -2, ++i);
        }

        Lua.Push(s, i);
        LuaApi.lua_pcallk(s, 2, 1, 0, 0, 0);
        return 1;
    }

    private static int Get(nint s)
    {
        Lua.Push(s, Lua.Self<IList>(s)[Lua.Int(s, 2)]);
        return 1;
    }

    private static int Set(nint s)
    {
        var list = Lua.Self<IList>(s);
        list[Lua.Int(s, 2)] = Element(s, 3, list);
        return 0;
    }

    private static int This(nint s) => LuaClasses.PushIndexer(s, &Get);

    private static int Add(nint s)
    {
        var list = Lua.Self<IList>(s);
        list.Add(Element(s, 2, list));
        return 0;
    }

    private static int Insert(nint s)
    {
        var list = Lua.Self<IList>(s);
        list.Insert(Lua.Int(s, 2), Element(s, 3, list));
        return 0;
    }

    private static int Remove(nint s)
    {
        var list = Lua.Self<IList>(s);
        var place = list.IndexOf(Element(s, 2, list));
        if (place >= 0)
            list.RemoveAt(place);
        Lua.Push(s, place >= 0);
        return 1;
    }

    private static int RemoveAt(nint s)
    {
        Lua.Self<IList>(s).RemoveAt(Lua.Int(s, 2));
        return 0;
    }

    private static int Contains(nint s)
    {
        var list = Lua.Self<IList>(s);
        Lua.Push(s, list.Contains(Element(s, 2, list)));
        return 1;
    }

    private static int IndexOf(nint s)
    {
        var list = Lua.Self<IList>(s);
        Lua.Push(s, list.IndexOf(Element(s, 2, list)));
        return 1;
    }

    private static int Clear(nint s)
    {
        Lua.Self<IList>(s).Clear();
        return 0;
    }

    private static int AddRange(nint s)
    {
        var list = Lua.Self<IList>(s);
        var more = (ICollection)Lua.ReadAs(s, 2, typeof(ICollection).IsInstanceOfType(Lua.Find(s, 2)) ? typeof(ICollection) : Types(list)[0].MakeArrayType())!;
        foreach (var value in more is IList { IsFixedSize: false } ? new ArrayList(more) : more)
            list.Add(value);
        return 0;
    }

    private static int Reverse(nint s)
    {
        var list = Lua.Self<IList>(s);
        for (int i = 0, k = list.Count - 1; i < k; i++, k--)
            (list[i], list[k]) = (list[k], list[i]);
        return 0;
    }

    /// <summary>With a function that tells the order: a negative number, or true, when its first argument goes first.</summary>
    private static int Sort(nint s)
    {
        var list = Lua.Self<IList>(s);
        var sorted = new ArrayList(list);
        if (LuaApi.lua_type(s, 2) == LuaKind.Function)
        {
            using var order = new LuaFunction(s, 2);
            sorted.Sort(Comparer<object>.Create((a, b) => order.Get<object, object, object>(a, b) switch
            {
                double number => Math.Sign(number),
                true => -1,
                _ => order.Get<object, object, object>(b, a) is true ? 1 : 0,
            }));
        }
        else
        {
            sorted.Sort();
        }

        for (var i = 0; i < sorted.Count; i++)
            list[i] = sorted[i];
        return 0;
    }

    private static int ToArray(nint s)
    {
        var list = Lua.Self<IList>(s);
        var array = Array.CreateInstance(Types(list)[0], list.Count);
        list.CopyTo(array, 0);
        Lua.Push(s, array);
        return 1;
    }

    private static int Look(nint s)
    {
        var map = Lua.Self<IDictionary>(s);
        Lua.Push(s, map[Element(s, 2, map)!]);
        return 1;
    }

    private static int LookThis(nint s) => LuaClasses.PushIndexer(s, &Look);

    private static int Put(nint s)
    {
        var map = Lua.Self<IDictionary>(s);
        map[Element(s, 2, map)!] = Element(s, 3, map, 1);
        return 0;
    }

    private static int AddKey(nint s)
    {
        var map = Lua.Self<IDictionary>(s);
        map.Add(Element(s, 2, map)!, Element(s, 3, map, 1));
        return 0;
    }

    private static int RemoveKey(nint s)
    {
        var map = Lua.Self<IDictionary>(s);
        var key = Element(s, 2, map)!;
        Lua.Push(s, map.Contains(key));
        map.Remove(key);
        return 1;
    }

    private static int ContainsKey(nint s)
    {
        var map = Lua.Self<IDictionary>(s);
        Lua.Push(s, map.Contains(Element(s, 2, map)!));
        return 1;
    }

    private static int ClearKeys(nint s)
    {
        Lua.Self<IDictionary>(s).Clear();
        return 0;
    }

    private static int Keys(nint s) => PushAll(s, Lua.Self<IDictionary>(s).Keys, 0);

    private static int Values(nint s) => PushAll(s, Lua.Self<IDictionary>(s).Values, 1);

    private static int PushAll(nint s, ICollection values, int element)
    {
        var array = Array.CreateInstance(Types(Lua.Find(s, 1)!)[element], values.Count);
        values.CopyTo(array, 0);
        Lua.Push(s, array);
        return 1;
    }

    private static object? Element(nint s, int i, object container, int which = 0) => Lua.ReadAs(s, i, Types(container)[which]);

    /// <summary>What a container holds: the element, or key and value.</summary>
    private static Type[] Types(object container)
    {
        var type = container.GetType();
        if (!_elements.TryGetValue(type, out var elements))
            _elements[type] = elements = (type.GetInterface("IDictionary`2") ?? type.GetInterface("IList`1"))?.GenericTypeArguments
                ?? [typeof(object), typeof(object)];
        return elements;
    }

    /// <summary>ListOf(type, table): a C# list of this type with the values of a Lua sequence.</summary>
    public static int MakeList(nint s)
    {
        var list = (IList)Activator.CreateInstance(typeof(List<>).MakeGenericType(TypeNamed(s, 1)))!;
        for (var i = 1; LuaApi.lua_type(s, 2) == LuaKind.Table && i <= (int)LuaApi.lua_rawlen(s, 2); i++)
        {
            LuaApi.lua_rawgeti(s, 2, i);
            list.Add(Element(s, -1, list));
            LuaApi.Pop(s);
        }

        Lua.Push(s, list);
        return 1;
    }

    /// <summary>DictionaryOf(keyType, valueType, table): a C# dictionary with the fields of a Lua table.</summary>
    public static int MakeDictionary(nint s)
    {
        var map = (IDictionary)Activator.CreateInstance(typeof(Dictionary<,>).MakeGenericType(TypeNamed(s, 1), TypeNamed(s, 2)))!;
        if (LuaApi.lua_type(s, 3) == LuaKind.Table)
        {
            LuaApi.lua_pushnil(s);
            while (LuaApi.lua_next(s, 3) != 0)
            {
                map[Element(s, -2, map)!] = Element(s, -1, map, 1);
                LuaApi.Pop(s);
            }
        }

        Lua.Push(s, map);
        return 1;
    }

    /// <summary>A class, or the name of a type of the language, with [] behind it for an array.</summary>
    private static Type TypeNamed(nint s, int i)
    {
        if (LuaClasses.TypeAt(s, i) is { } type)
            return type;
        var name = Lua.Text(s, i) ?? "";
        var element = name.Split('[')[0] switch
        {
            "int" => typeof(int),
            "long" => typeof(long),
            "float" => typeof(float),
            "double" => typeof(double),
            "bool" => typeof(bool),
            "string" => typeof(string),
            "any" => typeof(object),
            _ => throw Lua.Wrong(s, i, "a class, or int, long, float, double, bool, string or any"),
        };
        return name.EndsWith("[]") ? element.MakeArrayType() : element;
    }
}
