/// <summary>Vectors and colours: Lua tables with named fields, so that scripts compute with them at full speed.</summary>
internal static unsafe class LuaVectors
{
    /// <summary>
    /// The place of a type here is its kind, which also indexes the classes and the cases of Read
    /// and Push. Vector2 and Vector3 must stay first, because Is tests them with kind &lt; 2.
    /// </summary>
    private static readonly Type[] _types = [typeof(Vector2), typeof(Vector3), typeof(Vector4), typeof(Color)];
    private static readonly int[] _classes = new int[4];
    /// <summary>
    /// Registry references to the field names, x y z w at 0 to 3 and r g b a at 4 to 7, so that no
    /// text is pushed anew for each access.
    /// </summary>
    private static readonly int[] _keys = new int[8];

    /// <summary>
    /// Needs an open machine whose globals already hold a class under each type's name. The
    /// references belong to that machine, so a new one needs another call.
    /// </summary>
    public static void Open()
    {
        var s = Lua.state;
        for (var i = 0; i < 4; i++)
        {
            Lua.PushGlobal(s, _types[i].Name);
            _classes[i] = LuaApi.TakeRef(s);
        }

        for (var i = 0; i < 8; i++)
        {
            Lua.PushText(s, "xyzwrgba".AsSpan(i, 1));
            _keys[i] = LuaApi.TakeRef(s);
        }
    }

    /// <summary>
    /// These go by field names and not by the class, so a plain table with only x = 1 reads as (1,
    /// 0).
    /// </summary>
    public static Vector2 Vector2(nint s, int i) => new(Part(s, i, 0), Part(s, i, 1));
    public static Vector3 Vector3(nint s, int i) => new(Part(s, i, 0), Part(s, i, 1), Part(s, i, 2));
    public static Vector4 Vector4(nint s, int i) => new(Part(s, i, 0), Part(s, i, 1), Part(s, i, 2), Part(s, i, 3));
    public static Color Color(nint s, int i) => new(Part(s, i, 4), Part(s, i, 5), Part(s, i, 6), Part(s, i, 7));

    public static void Push(nint s, Vector2 v) => Push(s, 0, [v.X, v.Y]);
    public static void Push(nint s, Vector3 v) => Push(s, 1, [v.X, v.Y, v.Z]);
    public static void Push(nint s, Vector4 v) => Push(s, 2, [v.X, v.Y, v.Z, v.W]);
    public static void Push(nint s, Color c) => Push(s, 3, [c.r, c.g, c.b, c.a]);

    public static bool Push(nint s, object value)
    {
        switch (value)
        {
            case Vector2 v: Push(s, v); return true;
            case Vector3 v: Push(s, v); return true;
            case Vector4 v: Push(s, v); return true;
            case Color c: Push(s, c); return true;
            default: return false;
        }
    }

    /// <summary>The value as this type of vector; null when the type is none.</summary>
    public static object? Read(nint s, int i, Type type) => Array.IndexOf(_types, type) switch
    {
        0 => Vector2(s, i),
        1 => Vector3(s, i),
        2 => Vector4(s, i),
        3 => Color(s, i),
        _ => null,
    };

    /// <summary>The vector or colour that a table is; null when it is neither.</summary>
    public static object? Read(nint s, int i) => KindOf(s, i) is var kind and >= 0 ? Read(s, i, _types[kind]) : null;

    /// <summary>A place on the map has two or three parts: either does for the other.</summary>
    public static bool Is(nint s, int i, Type type) =>
        KindOf(s, i) is var kind and >= 0 && (_types[kind] == type || kind < 2 && Array.IndexOf(_types, type, 0, 2) >= 0);

    public static string? NameOf(nint s, int i) => KindOf(s, i) is var kind and >= 0 ? _types[kind].Name : null;

    private static int KindOf(nint s, int i)
    {
        // When lua_getmetatable returns 0 it has pushed nothing, so this exit has nothing to pop.
        if (LuaApi.lua_type(s, i) != LuaKind.Table || LuaApi.lua_getmetatable(s, i) == 0)
            return -1;
        var kind = 3;
        // Without a match the loop runs out at -1, which callers take as no vector. The comparison
        // is raw, so no script code runs.
        for (; kind >= 0; kind--)
        {
            LuaApi.PushRef(s, _classes[kind]);
            var same = LuaApi.lua_rawequal(s, -1, -2) != 0;
            LuaApi.Pop(s);
            if (same)
                break;
        }

        LuaApi.Pop(s);
        return kind;
    }

    /// <summary>One component; what a shorter vector lacks is 0.</summary>
    private static float Part(nint s, int i, int key)
    {
        // A relative index would shift once the key is pushed: -1 would then mean the key and not
        // the table.
        i = LuaApi.lua_absindex(s, i);
        if (LuaApi.lua_type(s, i) != LuaKind.Table)
            throw Lua.Wrong(s, i, key < 4 ? "vector" : "Color");
        LuaApi.PushRef(s, _keys[key]);
        LuaApi.lua_rawget(s, i);
        int isNumber;
        var value = LuaApi.lua_tonumberx(s, -1, &isNumber);
        LuaApi.Pop(s);
        return (float)value;
    }

    private static void Push(nint s, int kind, ReadOnlySpan<float> parts)
    {
        LuaApi.lua_createtable(s, 0, parts.Length);
        for (var i = 0; i < parts.Length; i++)
        {
            // Colour names start at 4: part 1 of a colour takes key 5, which is g.
            LuaApi.PushRef(s, _keys[kind == 3 ? i + 4 : i]);
            LuaApi.lua_pushnumber(s, parts[i]);
            LuaApi.lua_rawset(s, -3);
        }

        // This shared metatable is what KindOf later recognises the table by.
        LuaApi.PushRef(s, _classes[kind]);
        LuaApi.lua_setmetatable(s, -2);
    }
}
