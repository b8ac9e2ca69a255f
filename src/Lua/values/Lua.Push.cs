using System.Runtime.CompilerServices;
using System.Text;

// Results, each pushed as the Lua value that scripts expect.
public static unsafe partial class Lua
{
    public static void Push(nint s, bool value) => LuaApi.lua_pushboolean(s, value ? 1 : 0);
    public static void Push(nint s, int value) => LuaApi.lua_pushinteger(s, value);
    public static void Push(nint s, long value) => LuaApi.lua_pushinteger(s, value);
    public static void Push(nint s, double value) => LuaApi.lua_pushnumber(s, value);

    public static void Push(nint s, Vector2 value) => LuaVectors.Push(s, value);
    public static void Push(nint s, Vector3 value) => LuaVectors.Push(s, value);
    public static void Push(nint s, Vector4 value) => LuaVectors.Push(s, value);
    public static void Push(nint s, Color value) => LuaVectors.Push(s, value);

    public static void Push(nint s, string? value)
    {
        if (value is null)
            LuaApi.lua_pushnil(s);
        else
            PushText(s, value);
    }

    public static void PushText(nint s, ReadOnlySpan<char> text)
    {
        var most = text.Length * 3;
        var bytes = most <= 512 ? stackalloc byte[512] : new byte[most];
        var length = Encoding.UTF8.GetBytes(text, bytes);
        fixed (byte* start = bytes)
            LuaApi.lua_pushlstring(s, start, (nuint)length);
    }

    public static void PushBytes(nint s, ReadOnlySpan<byte> bytes)
    {
        fixed (byte* start = bytes)
            LuaApi.lua_pushlstring(s, start, (nuint)bytes.Length);
    }

    public static void PushEnum<T>(nint s, T value) where T : struct, Enum => LuaEnums.Push(s, typeof(T), LuaEnums.ToLong(value));

    /// <summary>A copy of its own for the script.</summary>
    public static void PushStruct<T>(nint s, T value) where T : struct
    {
        if (!LuaVectors.Push(s, value))
            LuaObjects.Push(s, value);
    }

    /// <summary>An object, or whatever else stands behind the reference. Null and destroyed engine objects are nil.</summary>
    public static void Push(nint s, object? value)
    {
        if (value is null or EngineObject { isGone: true } or LuaRef { isAlive: false })
            LuaApi.lua_pushnil(s);
        else if (value is LuaRef reference)
            reference.Push(s);
        else if (!LuaObjects.PushKnown(s, value))
            PushNew(s, value);
    }

    /// <summary>Pushes an object with the members of a declared type, whatever more it is.</summary>
    public static void PushAs(nint s, object? value, Type type)
    {
        if (value is null or EngineObject { isGone: true })
            LuaApi.lua_pushnil(s);
        else if (!LuaObjects.PushKnown(s, value))
            LuaObjects.Push(s, value, LuaClasses.Of(type));
    }

    private static void PushNew(nint s, object value)
    {
        switch (value)
        {
            case string text:
                PushText(s, text);
                break;
            case bool flag:
                Push(s, flag);
                break;
            case int or long or short or byte or sbyte or ushort or uint or char:
                Push(s, System.Convert.ToInt64(value));
                break;
            case float or double:
                // A whole number that only passed through C# must come back without a ".0" in texts.
                var number = System.Convert.ToDouble(value);
                if (number == (long)number)
                    Push(s, (long)number);
                else
                    Push(s, number);
                break;
            case System.Enum:
                LuaEnums.Push(s, value.GetType(), System.Convert.ToInt64(value));
                break;
            case LuaIEnumerator enumerator:
                Push(s, (object)enumerator.table);
                break;
            case Type type when LuaClasses.PushClass(s, type):
                break;
            case ValueType when LuaVectors.Push(s, value):
                break;
            default:
                LuaObjects.Push(s, RuntimeHelpers.GetObjectValue(value));
                break;
        }
    }

    /// <summary>Pushes a value by its static type; numbers and flags make no garbage.</summary>
    public static void PushValue<T>(nint s, T value)
    {
        if (typeof(T) == typeof(int))
            Push(s, Unsafe.As<T, int>(ref value));
        else if (typeof(T) == typeof(float))
            Push(s, Unsafe.As<T, float>(ref value));
        else if (typeof(T) == typeof(double))
            Push(s, Unsafe.As<T, double>(ref value));
        else if (typeof(T) == typeof(long))
            Push(s, Unsafe.As<T, long>(ref value));
        else if (typeof(T) == typeof(bool))
            Push(s, Unsafe.As<T, bool>(ref value));
        else if (typeof(T).IsEnum)
            LuaEnums.Push(s, typeof(T), LuaEnums.ToLong(value));
        else
            Push(s, (object?)value);
    }
}
