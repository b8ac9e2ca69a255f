using System.Collections;

// From C# types to classes and back, and what all objects can do.
public static unsafe partial class LuaClasses
{
    internal static LuaClass At(int index) => _all[index];

    /// <summary>The class of an object: that of its type, else of its nearest registered base, else of the kind of container it is.</summary>
    internal static LuaClass Of(Type type)
    {
        if (_types.TryGetValue(type, out var found))
            return found;
        return type.IsEnum ? Add(type, NameOf(type)) : _types[type] = Nearest(type);
    }

    private static LuaClass Nearest(Type type)
    {
        for (var t = type; t is not null && t != typeof(object); t = t.BaseType)
            if (_types.TryGetValue(t, out var found))
                return found;
        foreach (var kind in _kinds)
            if (kind.IsAssignableFrom(type))
                return _types[kind];
        return _types[type.GetInterface("ISet`1") is null ? typeof(object) : typeof(ISet<>)];
    }

    private static readonly Type[] _kinds = [typeof(IList), typeof(IDictionary), typeof(ICollection), typeof(Delegate)];

    /// <summary>The type that a class table or a type object stands for.</summary>
    internal static Type? TypeAt(nint s, int i) =>
        LuaApi.lua_type(s, i) == LuaKind.Table ? _tables.GetValueOrDefault(LuaApi.lua_topointer(s, i))?.type : LuaObjects.Find(s, i) as Type;

    internal static bool PushClass(nint s, Type type)
    {
        if (!_types.TryGetValue(type, out var found) || found.type != type)
            return false;
        LuaApi.PushRef(s, found.table);
        return true;
    }

    /// <summary>The name of a type in errors: short for what the language has, outer types with a dot, generic ones with their arguments.</summary>
    internal static string NameOf(Type type)
    {
        if (_types.TryGetValue(type, out var known) && known.type == type && type != typeof(IList))
            return known.name;
        if (type.IsArray)
            return NameOf(type.GetElementType()!) + "[]";
        var name = type.Name.Split('`')[0];
        if (type.IsGenericType)
            name += "<" + string.Join(",", type.GetGenericArguments().Select(NameOf)) + ">";
        return type.IsNested && !type.IsGenericParameter ? NameOf(type.DeclaringType!) + "." + name : name switch
        {
            "Single" => "float",
            "Int32" => "int",
            "Int64" => "long",
            "Boolean" => "bool",
            "Double" or "String" or "Char" or "Byte" => name.ToLowerInvariant(),
            _ => name,
        };
    }

    private static int ToText(nint s)
    {
        Lua.Push(s, Lua.Find(s, 1)?.ToString());
        return 1;
    }

    private static int Clone(nint s)
    {
        Lua.Push(s, Lua.Any(s, 1));
        return 1;
    }

    /// <summary>The engine's equality, in which a destroyed object equals nil.</summary>
    private static int IsEqual(nint s)
    {
        Lua.Count(s, 2);
        Lua.Push(s, Lua.Object<EngineObject>(s, 1) == Lua.Object<EngineObject>(s, 2));
        return 1;
    }
}
