/*
 * Carries enum values between C# and Lua by way of a 64-bit number; those of numeric types go to
 * scripts as plain numbers, the rest as one cached object for each number.
 */
using System.Runtime.CompilerServices;

/// <summary>Enumeration values in scripts: one Lua value for each number, so that they compare with ==.</summary>
internal static class LuaEnums
{
    public static long ToLong<T>(T value) => Unsafe.SizeOf<T>() switch
    {
        1 => Unsafe.As<T, byte>(ref value),
        2 => Unsafe.As<T, short>(ref value),
        4 => Unsafe.As<T, int>(ref value),
        _ => Unsafe.As<T, long>(ref value),
    };

    public static T FromLong<T>(long number) => Unsafe.As<long, T>(ref number);

    public static void Push(nint s, Type type, long number)
    {
        var known = LuaClasses.Of(type);
        if (known.isNumeric)
        {
            Lua.Push(s, number);
            return;
        }

        LuaApi.PushRef(s, known.values);
        if (LuaApi.lua_rawgeti(s, -1, number) == LuaKind.Nil)
        {
            LuaApi.Pop(s);
            LuaObjects.Push(s, Enum.ToObject(type, number), known);
            LuaApi.lua_pushvalue(s, -1);
            // Here -3 is the table of known values; storing pops the copy and leaves the object on
            // top.
            LuaApi.lua_rawseti(s, -3, number);
        }

        LuaApi.DropBelow(s);
    }
}
