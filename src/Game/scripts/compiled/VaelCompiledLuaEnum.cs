/// <summary>Enumerations of any type compared and converted by their numbers, as compiled game code needs them.</summary>
public static class VaelCompiledLuaEnum
{
    public static bool Equals(object? a, object? b, string who = "VaelCompiledLuaEnum.Equals") => Compare(a, b, who) == true;

    public static bool NotEquals(object? a, object? b) => Compare(a, b, "VaelCompiledLuaEnum.NotEquals") == false;

    public static int ToInt(object a) => a switch
    {
        Enum or int or long or short or byte or sbyte or ushort or uint => unchecked((int)Convert.ToInt64(a)),
        // From a script.
        double number when double.IsInteger(number) => (int)number,
        _ => throw new InvalidCastException($"{a} is no enumeration value."),
    };

    public static int FromString(string? text, Type type, int defaultValue) => ToInt(VaelStrReader.ReadEnum(text, type, Enum.ToObject(type, defaultValue)));

    public static object FromStringEnum(string? text, Type type, object defaultValue) => VaelStrReader.ReadEnum(text, type, defaultValue);

    public static T FromStringEnumT<T>(string? text) where T : struct, Enum => VaelStrReader.ReadEnum<T>(text);

    /// <summary>The name of the member with this value, if there is one.</summary>
    public static string? ToString(object value, Type type) => Enum.GetName(type, Enum.ToObject(type, ToInt(value)));

    /// <summary>Null, and a line in the log, when one of the two is no number.</summary>
    private static bool? Compare(object? a, object? b, string who)
    {
        try
        {
            return ToInt(a!) == ToInt(b!);
        }
        catch (Exception e)
        {
            VaelLog.Error($"{who}({a}:{b})", e);
            return null;
        }
    }
}
