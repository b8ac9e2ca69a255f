using System.Runtime.CompilerServices;
using System.Text;

// Arguments, each read strictly: a value of another kind is an error that names both kinds.
public static unsafe partial class Lua
{
    public static void Count(nint s, int expected)
    {
        var given = LuaApi.lua_gettop(s);
        if (given != expected)
            throw new LuaCountException(given);
    }

    public static int ArgumentCount(nint s) => LuaApi.lua_gettop(s);

    public static double Number(nint s, int i)
    {
        int isNumber;
        var value = LuaApi.lua_tonumberx(s, i, &isNumber);
        return isNumber != 0 ? value : throw Wrong(s, i, "number");
    }

    public static float Float(nint s, int i) => (float)Number(s, i);

    /// <summary>Cut toward zero. Masks above the range of int keep their bits; what is larger still, such as math.huge, is the largest int.</summary>
    public static int Int(nint s, int i) => Long(s, i) switch
    {
        > uint.MaxValue => int.MaxValue,
        < int.MinValue => int.MinValue,
        var value => (int)value,
    };

    public static long Long(nint s, int i)
    {
        int isInteger;
        var value = LuaApi.lua_tointegerx(s, i, &isInteger);
        return isInteger != 0 ? value : (long)Number(s, i);
    }

    public static bool Bool(nint s, int i) =>
        LuaApi.lua_type(s, i) == LuaKind.Boolean ? LuaApi.lua_toboolean(s, i) != 0 : throw Wrong(s, i, "boolean");

    /// <summary>A text, or null for nil. A number gives its digits.</summary>
    public static string? Text(nint s, int i)
    {
        switch (LuaApi.lua_type(s, i))
        {
            case LuaKind.Text:
                return Decode(s, i);
            case LuaKind.Nil or LuaKind.None:
                return null;
            case LuaKind.Number:
                // On a copy, for the machine would turn the script's own number into a text.
                LuaApi.lua_pushvalue(s, i);
                var digits = Decode(s, -1);
                LuaApi.Pop(s);
                return digits;
            default:
                throw Wrong(s, i, "string");
        }
    }

    private static string Decode(nint s, int i)
    {
        nuint length;
        var text = LuaApi.lua_tolstring(s, i, &length);
        return length == 0 ? "" : Encoding.UTF8.GetString(text, (int)length);
    }

    /// <summary>A Lua text byte for byte.</summary>
    public static byte[]? Bytes(nint s, int i)
    {
        if (LuaApi.lua_type(s, i) != LuaKind.Text)
            return LuaApi.lua_type(s, i) <= LuaKind.Nil ? null : Find(s, i) as byte[] ?? throw Wrong(s, i, "string");
        nuint length;
        var text = LuaApi.lua_tolstring(s, i, &length);
        return new ReadOnlySpan<byte>(text, (int)length).ToArray();
    }

    /// <summary>The C# object behind a value; null for everything else.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static object? Find(nint s, int i) => LuaObjects.Find(s, i);

    /// <summary>An object of this class, or null for nil.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static T? Object<T>(nint s, int i) where T : class =>
        LuaObjects.Find(s, i) is T found ? found : (T?)NoObject(s, i, typeof(T));

    /// <summary>The object of a method. Without one the call itself fails, like any call on nothing.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static T Self<T>(nint s) where T : class => Object<T>(s, 1)!;

    /// <summary>The object whose variable is read or written.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static T Owner<T>(nint s, string variable) where T : class =>
        LuaObjects.Find(s, 1) is T found && found is not EngineObject { isGone: true } ? found : (T)NoOwner(s, variable, typeof(T));

    /// <summary>The script's own copy of a value type; what is written here stays in it.</summary>
    public static ref T Struct<T>(nint s, int i) where T : struct
    {
        if (LuaObjects.Find(s, i) is T)
            return ref Unsafe.Unbox<T>(LuaObjects.Find(s, i)!);
        throw Wrong(s, i, NameOf(typeof(T)));
    }

    public static ref T StructOwner<T>(nint s, string variable) where T : struct
    {
        if (LuaObjects.Find(s, 1) is T)
            return ref Unsafe.Unbox<T>(LuaObjects.Find(s, 1)!);
        NoOwner(s, variable, typeof(T));
        throw new InvalidCastException();
    }

    /// <summary>An enumeration value or any number.</summary>
    public static T Enum<T>(nint s, int i) where T : struct, Enum
    {
        if (LuaApi.lua_type(s, i) == LuaKind.Number)
            return LuaEnums.FromLong<T>(Long(s, i));
        return LuaObjects.Find(s, i) is T value ? value : throw Wrong(s, i, NameOf(typeof(T)));
    }

    /// <summary>An array, or a new one made of a Lua sequence.</summary>
    public static T[]? Array<T>(nint s, int i) => (T[]?)ReadAs(s, i, typeof(T[]));

    /// <summary>All arguments from this position on.</summary>
    public static T[] Rest<T>(nint s, int i)
    {
        var rest = new T[Math.Max(0, LuaApi.lua_gettop(s) - i + 1)];
        for (var k = 0; k < rest.Length; k++)
            rest[k] = Read<T>(s, i + k);
        return rest;
    }

    /// <summary>A callback of this type that calls the given function.</summary>
    public static T? Callback<T>(nint s, int i) where T : Delegate => (T?)ReadAs(s, i, typeof(T));

    public static Vector2 Vector2(nint s, int i) => LuaVectors.Vector2(s, i);
    public static Vector3 Vector3(nint s, int i) => LuaVectors.Vector3(s, i);
    public static Vector4 Vector4(nint s, int i) => LuaVectors.Vector4(s, i);
    public static Color Color(nint s, int i) => LuaVectors.Color(s, i);

    /// <summary>The error of a function none of whose forms takes these arguments.</summary>
    public static Exception NoForm(nint s, string what, string name) => new LuaException($"invalid arguments to {what}: {name}\n{LuaPrelude.Traceback(s)}");

    private static object? NoObject(nint s, int i, Type type) =>
        LuaApi.lua_type(s, i) <= LuaKind.Nil ? null : ReadAs(s, i, type);

    private static object NoOwner(nint s, string variable, Type type)
    {
        var value = LuaObjects.Find(s, 1);
        if (value is null or EngineObject { isGone: true })
            throw new LuaException($"attempt to index {variable} on a nil value");
        throw new InvalidCastException($"{NameOf(value.GetType())} has no {variable} of {NameOf(type)}.");
    }

    internal static Exception Wrong(nint s, int i, string expected) => new LuaArgumentException(i, expected, Describe(s, i));

    /// <summary>What an error calls the value: the native type, or the Lua kind.</summary>
    private static string Describe(nint s, int i) => LuaApi.lua_type(s, i) switch
    {
        LuaKind.None => "no value",
        LuaKind.Nil => "nil",
        LuaKind.Boolean => "boolean",
        LuaKind.Number => "number",
        LuaKind.Text => "string",
        LuaKind.Table => LuaVectors.NameOf(s, i) ?? "table",
        LuaKind.Function => "function",
        LuaKind.Thread => "thread",
        _ => LuaObjects.Find(s, i) is { } found ? NameOf(found.GetType()) : "userdata",
    };

    internal static string NameOf(Type type) => LuaClasses.NameOf(type);
}
