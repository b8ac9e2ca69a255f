using System.Xml;

/// <summary>Reads one attribute of an element. A missing attribute gives the default, a wrong one is a format error.</summary>
public class VaelXmlUtils
{
    public static int ReadAttrInt(XmlElement? e, string name, int defaultValue = 0) => Text(e, name) is { } text ? TextValue.Int(text) : defaultValue;
    public static float ReadAttrFloat(XmlElement? e, string name, float defaultValue = 0) => Text(e, name) is { } text ? TextValue.Float(text) : defaultValue;
    public static bool ReadAttrBool(XmlElement? e, string name, bool defaultValue = false) => Text(e, name) is { } text ? TextValue.Bool(text) : defaultValue;
    public static string ReadAttrStr(XmlElement? e, string name, string defaultValue = "") => Text(e, name) ?? defaultValue;

    public static string[]? ReadAttrStrList(XmlElement? e, string name, char split = ',', string[]? defaultValue = null) =>
        VaelStrReader.ReadStrList(Text(e, name), split, defaultValue);

    /// <summary>A colour that cannot be read is transparent black, not the default.</summary>
    public static Color ReadAttrColor(XmlElement? e, string name, Color defaultValue) =>
        Text(e, name) is { } text ? VaelColor.HexStrToColor(text) : defaultValue;

    public static DateTime ReadAttrDateTime(XmlElement? e, string name) => VaelDateTime.StringToDateTime(Text(e, name));
    public static DateTime ReadAttrDateTime(XmlElement? e, string name, DateTime defaultValue) => VaelDateTime.StringToDateTime(Text(e, name), defaultValue);

    public static T ReadAttrEnum<T>(XmlElement? e, string name, T defaultValue = default) where T : struct, Enum =>
        Text(e, name) is { } text ? (T)TextValue.Enum(text, typeof(T)) : defaultValue;

    public static T ReadAttrEnumCombin<T>(XmlElement? e, string name, T defaultValue = default) where T : struct, Enum =>
        VaelStrReader.ReadEnumCombin(Text(e, name), defaultValue);

    private static string? Text(XmlElement? e, string name) => e?.GetAttributeNode(name)?.Value;
}
