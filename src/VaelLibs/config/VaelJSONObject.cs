/// <summary>A JSON value with the reads of <see cref="VaelJSONObjectReader"/>.</summary>
public class VaelJSONObject(JsonNode? json)
{
    /// <summary>
    /// The initializer takes the constructor's parameter, while the methods read this field, so a
    /// node put in later is used from then on. Null is allowed and reads like an object without
    /// fields.
    /// </summary>
    public JsonNode? json = json;

    /// <summary>
    /// Starts with a node and not with null, so that fields can be put in through json.
    /// </summary>
    public VaelJSONObject() : this(new JsonNode()) { }

    public override string ToString() => json?.ToString() ?? "null";

    public int ReadInt(string name, int defaultValue = 0) => VaelJSONObjectReader.ReadInt(json, name, defaultValue);
    public bool ReadBool(string name, bool defaultValue = false) => VaelJSONObjectReader.ReadBool(json, name, defaultValue);
    public float ReadFloat(string name, float defaultValue = 0) => VaelJSONObjectReader.ReadFloat(json, name, defaultValue);
    public string? ReadStr(string name, string? defaultValue = "") => VaelJSONObjectReader.ReadStr(json, name, defaultValue);

    /// <summary>
    /// An empty text or a field that is no text counts as missing and gives the default, which is
    /// null unless the caller names one.
    /// </summary>
    public string[]? ReadStrList(string name, char split = ',', string[]? defaultValue = null) =>
        VaelJSONObjectReader.ReadStrList(json, name, split, defaultValue);

    public JsonNode? ReadObj(string name) => VaelJSONObjectReader.ReadObj(json, name);
    /// <summary>
    /// Stricter than ReadEnumCombin: an empty text is a format error here, while there it gives the
    /// default.
    /// </summary>
    public object ReadEnum(string name, Type type, object defaultValue) => VaelJSONObjectReader.ReadEnum(json, name, type, defaultValue);
    public T ReadEnum<T>(string name, T defaultValue = default) where T : struct, Enum => VaelJSONObjectReader.ReadEnum(json, name, defaultValue);
    public object ReadEnumCombin(string name, Type type, object defaultValue) => VaelJSONObjectReader.ReadEnumCombin(json, name, type, defaultValue);
    public T ReadEnumCombin<T>(string name, T defaultValue = default) where T : struct, Enum => VaelJSONObjectReader.ReadEnumCombin(json, name, defaultValue);
    public DateTime ReadDateTime(string name) => VaelJSONObjectReader.ReadDateTime(json, name);
    public DateTime ReadDateTime(string name, DateTime defaultValue) => VaelJSONObjectReader.ReadDateTime(json, name, defaultValue);
    /// <summary>
    /// A missing field gives VaelDateTime.NO_INIT_DATETIME, since no default can be passed here.
    /// </summary>
    public DateTime ReadDateTimeTS(string name) => VaelJSONObjectReader.ReadDateTimeTS(json, name);
}
