using System.Collections;

// What lists do with a function of the script: it is asked for each value, and anything but false and nil is a yes.
internal static unsafe partial class LuaContainers
{
    private static int Find(nint s)
    {
        var list = Lua.Self<IList>(s);
        var place = Where(s, list).DefaultIfEmpty(-1).First();
        Lua.Push(s, place < 0 ? null : list[place]);
        return 1;
    }

    private static int FindIndex(nint s)
    {
        Lua.Push(s, Where(s, Lua.Self<IList>(s)).DefaultIfEmpty(-1).First());
        return 1;
    }

    private static int Exists(nint s)
    {
        Lua.Push(s, Where(s, Lua.Self<IList>(s)).Any());
        return 1;
    }

    /// <summary>A new list.</summary>
    private static int FindAll(nint s)
    {
        var list = Lua.Self<IList>(s);
        var found = (IList)Activator.CreateInstance(typeof(List<>).MakeGenericType(Types(list)[0]))!;
        foreach (var place in Where(s, list))
            found.Add(list[place]);
        Lua.Push(s, found);
        return 1;
    }

    private static int ForEach(nint s)
    {
        using var call = Function(s);
        // Over a copy, so that the function may remove what it is given.
        foreach (var value in new ArrayList(Lua.Self<IList>(s)))
            call.Call(value);
        return 0;
    }

    /// <summary>Tells how many went.</summary>
    private static int RemoveAll(nint s)
    {
        var list = Lua.Self<IList>(s);
        var places = Where(s, list).ToArray();
        for (var i = places.Length - 1; i >= 0; i--)
            list.RemoveAt(places[i]);
        Lua.Push(s, places.Length);
        return 1;
    }

    private static IEnumerable<int> Where(nint s, IList list)
    {
        using var isWanted = Function(s);
        for (var i = 0; i < list.Count; i++)
            if (isWanted.Get<object?, object?>(list[i]) is not (null or false))
                yield return i;
    }

    private static LuaFunction Function(nint s) =>
        LuaApi.lua_type(s, 2) == LuaKind.Function ? new LuaFunction(s, 2) : throw Lua.Wrong(s, 2, "function");
}
