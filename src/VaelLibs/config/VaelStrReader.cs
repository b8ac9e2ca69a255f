/// <summary>Reads values from plain texts. An empty text gives the default, a wrong one is a format error.</summary>
public class VaelStrReader
{
    /// <summary>
    /// Only null and "" count as empty; spaces alone are passed on and throw.
    /// </summary>
    public static int ReadInt(string? f, int defaultValue = 0) => string.IsNullOrEmpty(f) ? defaultValue : TextValue.Int(f);
    public static float ReadFloat(string? f, float defaultValue = 0) => string.IsNullOrEmpty(f) ? defaultValue : TextValue.Float(f);
    /// <summary>
    /// Stricter than GetBool of TextDictionary: words outside the yes and no lists must be whole
    /// numbers, true above 0. So "2" is true, "-1" is false and "maybe" throws.
    /// </summary>
    public static bool ReadBool(string? f, bool defaultValue = false) => string.IsNullOrEmpty(f) ? defaultValue : TextValue.Bool(f);

    /// <summary>
    /// Empty pieces are kept: "a,,b" gives three.
    /// </summary>
    public static string[]? ReadStrList(string? f, char split = ',', string[]? defaultValue = null) =>
        string.IsNullOrEmpty(f) ? defaultValue : f.Split(split);

    public static DateTime ReadDateTime(string? f) => VaelDateTime.StringToDateTime(f);
    public static DateTime ReadDateTime(string? f, DateTime defaultValue) => VaelDateTime.StringToDateTime(f, defaultValue);

    /// <summary>
    /// The cast back to T works because both the default and the parsed value are boxed as T.
    /// </summary>
    public static T ReadEnum<T>(string? f, T defaultValue = default) where T : struct, Enum => (T)ReadEnum(f, typeof(T), defaultValue);
    public static object ReadEnum(string? f, Type type) => ReadEnum(f, type, Enum.ToObject(type, 0));
    public static object ReadEnum(string? f, Type type, object defaultValue) => string.IsNullOrEmpty(f) ? defaultValue : TextValue.Enum(f, type);

    public static T ReadEnumCombin<T>(string? f, T defaultValue = default) where T : struct, Enum => (T)ReadEnumCombin(f, typeof(T), defaultValue);
    public static object ReadEnumCombin(string? f, Type type) => ReadEnumCombin(f, type, Enum.ToObject(type, 0));
    /// <summary>
    /// Unlike the other readers, this one takes spaces alone for empty, and trims the text before
    /// it is split at "|".
    /// </summary>
    public static object ReadEnumCombin(string? f, Type type, object defaultValue) =>
        string.IsNullOrWhiteSpace(f) ? defaultValue : TextValue.Flags(f.Trim(), type);
}
