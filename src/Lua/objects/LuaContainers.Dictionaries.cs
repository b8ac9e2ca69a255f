using System.Collections;

// Dictionaries.
internal static unsafe partial class LuaContainers
{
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

    private static int Look(nint s)
    {
        var map = Lua.Self<IDictionary>(s);
        Lua.Push(s, map[Element(s, 2, map)!]);
        return 1;
    }

    private static int LookThis(nint s) => LuaClasses.PushIndexer(s, &Look, &Put);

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
}
