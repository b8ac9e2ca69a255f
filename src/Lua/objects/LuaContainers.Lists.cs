using System.Collections;

// Lists and arrays.
internal static unsafe partial class LuaContainers
{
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
        15 => &ToArray,
        16 => &Find,
        17 => &FindIndex,
        18 => &FindAll,
        19 => &Exists,
        20 => &ForEach,
        _ => &RemoveAll,
    });

    /// <summary>Whether a script means list[i].</summary>
    public static bool HasPlace(nint s) => LuaApi.lua_type(s, 2) == LuaKind.Number && Lua.Find(s, 1) is IList;

    public static int Get(nint s)
    {
        var list = Lua.Self<IList>(s);
        Lua.Push(s, list[Place(s, list)]);
        return 1;
    }

    public static int Set(nint s)
    {
        var list = Lua.Self<IList>(s);
        list[Place(s, list)] = Element(s, 3, list);
        return 0;
    }

    private static int Place(nint s, IList list)
    {
        var place = Lua.Int(s, 2);
        return (uint)place < (uint)list.Count ? place
            : throw new LuaException($"[{place}] is outside the list: places count from 0, and it holds {list.Count}");
    }

    private static int This(nint s) => LuaClasses.PushIndexer(s, &Get, &Set);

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
            try
            {
                sorted.Sort(Comparer<object>.Create((a, b) => order.Get<object, object, object>(a, b) switch
                {
                    double number => Math.Sign(number),
                    true => -1,
                    _ => order.Get<object, object, object>(b, a) is true ? 1 : 0,
                }));
            }
            catch (InvalidOperationException e) when (e.InnerException is LuaException fault)
            {
                throw fault;
            }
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
}
