using System.Collections;

// C# containers made from Lua tables.
internal static unsafe partial class LuaContainers
{
    /// <summary>ListOf(type, table): a C# list of this type with the values of a Lua sequence.</summary>
    public static int MakeList(nint s)
    {
        var list = (IList)Activator.CreateInstance(typeof(List<>).MakeGenericType(TypeNamed(s, 1)))!;
        var length = LuaApi.lua_type(s, 2) == LuaKind.Table ? Lua.SequenceLength(s, 2) : 0;
        for (var i = 1; i <= length; i++)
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
            _ when LuaCallbacks.named.TryGetValue(name, out var callback) => callback,
            _ => throw Lua.Wrong(s, i, "a class, or int, long, float, double, bool, string, any or a callback by its name"),
        };
        return name.EndsWith("[]") ? element.MakeArrayType() : element;
    }
}
