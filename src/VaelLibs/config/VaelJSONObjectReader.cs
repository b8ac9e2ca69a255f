/// <summary>Reads fields of JSON objects as values of all kinds. "fleet.size" goes into objects; a missing field gives the default.</summary>
public class VaelJSONObjectReader
{
    public static bool Has(JsonNode? e, string name) => ReadObj(e, name) is not null;

    /// <summary>
    /// Goes down one part at a time: "fleet.size" takes "fleet" from e and then "size" from that.
    /// Once a step is missing the rest stays null, so callers need no checks on the way. A field
    /// whose own name holds a dot cannot be reached.
    /// </summary>
    public static JsonNode? ReadObj(JsonNode? e, string name)
    {
        // Split yields ranges and not texts, hence the cut with name[part].
        foreach (var part in name.AsSpan().Split('.'))
            e = e?[name[part]];
        return e;
    }

    /// <summary>
    /// A null e counts as a missing field, here and in the other readers, because ReadObj passes it
    /// through.
    /// </summary>
    public static int ReadInt(JsonNode? e, string name, int defaultValue = 0) => ReadObj(e, name)?.asInt ?? defaultValue;
    public static bool ReadBool(JsonNode? e, string name, bool defaultValue = false) => ReadObj(e, name)?.asBool ?? defaultValue;
    public static float ReadFloat(JsonNode? e, string name, float defaultValue = 0) => ReadObj(e, name)?.asFloat ?? defaultValue;

    /// <summary>Null for a field that is there but no text.</summary>
    public static string? ReadStr(JsonNode? e, string name, string? defaultValue = "") => ReadObj(e, name) is { } field ? field.asString : defaultValue;

    public static string[]? ReadStrList(JsonNode? e, string name, char split = ',', string[]? defaultValue = null) =>
        ReadObj(e, name)?.asString is { Length: > 0 } text ? text.Split(split) : defaultValue;

    /// <summary>
    /// The default must be a boxed value of the enum type itself; ToObject makes one from 0 even
    /// where no member is 0.
    /// </summary>
    public static object ReadEnum(JsonNode? e, string name, Type type) => ReadEnum(e, name, type, Enum.ToObject(type, 0));

    /// <summary>A field that is there must name a value.</summary>
    public static object ReadEnum(JsonNode? e, string name, Type type, object defaultValue) =>
        ReadObj(e, name) is { } field ? TextValue.Enum(field.asString ?? "", type) : defaultValue;

    /// <inheritdoc cref="ReadEnum(JsonNode?, string, Type, object)"/>
    public static T ReadEnum<T>(JsonNode? e, string name, T defaultValue = default) where T : struct, Enum =>
        (T)ReadEnum(e, name, typeof(T), defaultValue);

    /// <summary>
    /// A field that is no text arrives as null and gives the default, while ReadEnum takes it for
    /// an empty text and throws.
    /// </summary>
    public static object ReadEnumCombin(JsonNode? e, string name, Type type) => VaelStrReader.ReadEnumCombin(Text(e, name), type);

    public static object ReadEnumCombin(JsonNode? e, string name, Type type, object defaultValue) =>
        VaelStrReader.ReadEnumCombin(Text(e, name), type, defaultValue);

    public static T ReadEnumCombin<T>(JsonNode? e, string name, T defaultValue = default) where T : struct, Enum =>
        VaelStrReader.ReadEnumCombin(Text(e, name), defaultValue);

    public static DateTime ReadDateTime(JsonNode? e, string name) => ReadDateTime(e, name, VaelDateTime.NO_INIT_DATETIME);
    public static DateTime ReadDateTime(JsonNode? e, string name, DateTime defaultValue) => VaelDateTime.StringToDateTime(Text(e, name), defaultValue);

    /// <summary>Milliseconds since 1970, written as a text.</summary>
    public static DateTime ReadDateTimeTS(JsonNode? e, string name) => ReadDateTimeTS(e, name, VaelDateTime.NO_INIT_DATETIME);

    /// <summary>
    /// The default serves only a missing field. One that is there goes to TimestampToDateTime, even
    /// if its text is null.
    /// </summary>
    public static DateTime ReadDateTimeTS(JsonNode? e, string name, DateTime defaultValue) =>
        ReadObj(e, name) is { } field ? VaelDateTime.TimestampToDateTime(field.asString) : defaultValue;

    /// <summary>
    /// Here too the default is for a missing field; a text that is no colour gives Color.clear.
    /// </summary>
    public static Color ReadColor(JsonNode? e, string name, Color defaultValue) =>
        ReadObj(e, name) is { } field ? VaelColor.HexStrToColor(field.asString) : defaultValue;

    /// <summary>
    /// Missing and "no text" become the same null, for the readers that leave the rule for empty
    /// texts to others.
    /// </summary>
    private static string? Text(JsonNode? e, string name) => ReadObj(e, name)?.asString;
}
