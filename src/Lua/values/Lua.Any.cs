/*
 * Converts values on the Lua stack to C# and tells beforehand whether they fit a type. Any lets
 * the Lua kind decide the result. Read handles common primitives, text and held objects itself and
 * passes the rest to ReadAs, which works from a run-time type and comes back to itself for
 * nullables and, through ReadArray, for array elements. Is mirrors these rules without converting,
 * so a change to what ReadAs accepts usually needs a matching one there.
 */
using System.Runtime.CompilerServices;

// Values whose type is known only at run time, or as a type parameter.
public static unsafe partial class Lua
{
    /// <summary>The C# value that fits a Lua value best.</summary>
    public static object? Any(nint s, int i)
    {
        switch (LuaApi.lua_type(s, i))
        {
            case LuaKind.Boolean:
                return LuaApi.lua_toboolean(s, i) != 0;
            case LuaKind.Number:
                return Number(s, i);
            case LuaKind.Text:
                return Text(s, i);
            case LuaKind.Table:
                // Only a table with the metatable of a vector class becomes a vector; others get a
                // handle that holds a registry reference until it is disposed.
                return LuaVectors.Read(s, i) ?? new LuaTable(s, i);
            case LuaKind.Function:
                return new LuaFunction(s, i);
            case LuaKind.Object:
                // A script's copy of a value type stays its own.
                return LuaObjects.IsGone(s, i) ? null : RuntimeHelpers.GetObjectValue(LuaObjects.Find(s, i));
            case LuaKind.Thread:
                throw Wrong(s, i, "value");
            default:
                return null;
        }
    }

    /// <summary>Reads a value as this type; a value of another kind is an error.</summary>
    public static T Read<T>(nint s, int i)
    {
        // For value types these comparisons are settled when the method is compiled for T, so the
        // common numbers pass without boxing.
        if (typeof(T) == typeof(bool))
            return As<bool, T>(Bool(s, i));
        if (typeof(T) == typeof(int))
            return As<int, T>(Int(s, i));
        if (typeof(T) == typeof(float))
            return As<float, T>(Float(s, i));
        if (typeof(T) == typeof(double))
            return As<double, T>(Number(s, i));
        if (typeof(T) == typeof(long))
            return As<long, T>(Long(s, i));
        if (typeof(T) == typeof(string))
            return (T)(object)Text(s, i)!;
        if (!typeof(T).IsValueType && LuaObjects.Find(s, i) is T found)
            return found;
        return (T)ReadAs(s, i, typeof(T))!;

        // Reinterprets the bits without any conversion, which is valid only because each caller
        // has just checked that both types are the same.
        static B As<A, B>(A value) => Unsafe.As<A, B>(ref value);
    }

    /// <summary>Reads a value as this type; a value of another kind is an error.</summary>
    internal static object? ReadAs(nint s, int i, Type type)
    {
        // A number becomes the enum value; anything else must be a held object of exactly this
        // enum type.
        if (type.IsEnum)
            return LuaApi.lua_type(s, i) == LuaKind.Number ? System.Enum.ToObject(type, Long(s, i)) : Exactly(s, i, type);
        // ChangeType checks the range: 300 read as a byte throws an OverflowException instead of
        // wrapping to 44.
        if (type.IsPrimitive)
            return type == typeof(bool) ? Bool(s, i) : type == typeof(char) ? (char)Int(s, i)
                : type == typeof(double) ? Number(s, i) : type == typeof(float) ? Float(s, i)
                : System.Convert.ChangeType(Long(s, i), type);
        // A nullable takes nil or a missing argument as null and otherwise reads its inner type.
        // LuaVectors.Read gives null for types that are no vector, which leads on to the held
        // objects.
        if (type.IsValueType)
            return Nullable.GetUnderlyingType(type) is { } inner ? LuaApi.lua_type(s, i) <= LuaKind.Nil ? null : ReadAs(s, i, inner)
                : LuaVectors.Read(s, i, type) ?? RuntimeHelpers.GetObjectValue(Exactly(s, i, type));
        if (type == typeof(object))
            return Any(s, i);

        var kind = LuaApi.lua_type(s, i);
        // Stands before the conversions, so that a destroyed object arrives as null for every
        // reference type handled below and raises no error.
        if (kind <= LuaKind.Nil || LuaObjects.IsGone(s, i))
            return null;
        if (LuaObjects.Find(s, i) is { } found && type.IsInstanceOfType(found))
            return found;
        if (type == typeof(string))
            return Text(s, i);
        if (type == typeof(LuaTable))
            return kind == LuaKind.Table ? new LuaTable(s, i) : throw Wrong(s, i, "table");
        if (type == typeof(LuaFunction))
            return kind == LuaKind.Function ? new LuaFunction(s, i) : throw Wrong(s, i, "function");
        if (type == typeof(System.Collections.IEnumerator) && kind == LuaKind.Table)
            return LuaIEnumerator.Create(new LuaTable(s, i));
        if (type == typeof(Type))
            return LuaClasses.TypeAt(s, i) ?? throw Wrong(s, i, "type");
        // Text gives its bytes directly; a table of numbers falls through to ReadArray.
        if (type == typeof(byte[]) && kind == LuaKind.Text)
            return Bytes(s, i);
        if (type.IsArray && kind == LuaKind.Table)
            return ReadArray(s, i, type);
        if (type.IsSubclassOf(typeof(Delegate)) && kind is LuaKind.Function or LuaKind.Table)
            return LuaCallbacks.Make(s, i, 0, type);
        throw Wrong(s, i, NameOf(type));
    }

    /// <summary>
    /// Subclasses do not count, and nil is an error here, since Find returns nothing for it.
    /// </summary>
    private static object Exactly(nint s, int i, Type type) =>
        LuaObjects.Find(s, i) is { } found && found.GetType() == type ? found : throw Wrong(s, i, NameOf(type));

    private static Array ReadArray(nint s, int i, Type type)
    {
        var element = type.GetElementType()!;
        var array = System.Array.CreateInstance(element, (int)LuaApi.lua_rawlen(s, i));
        // Each element is pushed on top, so a relative index would no longer point at the table.
        i = LuaApi.lua_absindex(s, i);
        for (var k = 0; k < array.Length; k++)
        {
            // Lua counts from 1: a length of 3 reads entries 1 to 3 into places 0 to 2.
            LuaApi.lua_rawgeti(s, i, k + 1);
            if (!Is(s, -1, element))
                throw Wrong(s, i, NameOf(type));
            array.SetValue(ReadAs(s, -1, element), k);
            LuaApi.Pop(s);
        }

        return array;
    }

    /// <summary>Whether a value would do for this type; what chooses between functions of one name.</summary>
    public static bool Is(nint s, int i, Type type)
    {
        var kind = LuaApi.lua_type(s, i);
        if (type.IsEnum)
            return kind == LuaKind.Number || LuaObjects.Find(s, i)?.GetType() == type;
        if (type == typeof(bool))
            return kind == LuaKind.Boolean;
        if (type.IsPrimitive)
            return kind == LuaKind.Number;
        if (type.IsValueType)
            return LuaVectors.Is(s, i, type) || LuaObjects.Find(s, i)?.GetType() == type;
        // Value types have all returned above, so nil fits only reference types, where ReadAs
        // gives null.
        if (kind <= LuaKind.Nil || type == typeof(object) || LuaObjects.IsGone(s, i))
            return true;
        if (type == typeof(string))
            return kind == LuaKind.Text;
        // The && binds first: LuaTable demands a table, while an array type without one goes on to
        // the tests below, where a held C# array or, for byte[], text can still fit.
        if (type == typeof(LuaTable) || type.IsArray && kind == LuaKind.Table)
            return kind == LuaKind.Table;
        if (type == typeof(LuaFunction) || type.IsSubclassOf(typeof(Delegate)) && kind == LuaKind.Function)
            return kind == LuaKind.Function;
        if (type == typeof(Type))
            return LuaClasses.TypeAt(s, i) is not null;
        // For a value that is no held object Find gives null, and IsInstanceOfType answers false
        // to null.
        return type == typeof(byte[]) && kind == LuaKind.Text || type.IsInstanceOfType(LuaObjects.Find(s, i));
    }

    public static bool Is<T>(nint s, int i) => Is(s, i, typeof(T));

    /// <summary>The place of a value that only comes back: nil, or Out where nil would mean another form.</summary>
    public static bool IsOut(nint s, int i) => LuaApi.lua_type(s, i) is LuaKind.Pointer or <= LuaKind.Nil;
    /// <summary>
    /// Goes by the kind alone, so the text "5" is not a number here.
    /// </summary>
    public static bool IsNumber(nint s, int i) => LuaApi.lua_type(s, i) == LuaKind.Number;
    public static bool IsBool(nint s, int i) => LuaApi.lua_type(s, i) == LuaKind.Boolean;
    /// <summary>
    /// Nil passes too, because a string parameter may be null.
    /// </summary>
    public static bool IsText(nint s, int i) => LuaApi.lua_type(s, i) is LuaKind.Text or <= LuaKind.Nil;
}
