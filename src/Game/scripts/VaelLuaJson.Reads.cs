// A field that is missing gives the default; one that is no text reads like an empty text.
public partial class VaelLuaJson
{
    public string? ReadStr(string name, string? defaultValue = null) => Find(name) is { } field ? field.asString : defaultValue;
    public string? ReadStr(int index, string? defaultValue = null) => Find(index) is { } field ? field.asString : defaultValue;

    public int ReadInt(string name, int defaultValue = 0) => VaelStrReader.ReadInt(Find(name)?.asString, defaultValue);
    public int ReadInt(int index, int defaultValue = 0) => VaelStrReader.ReadInt(Find(index)?.asString, defaultValue);

    public float ReadFloat(string name, float defaultValue = 0) => VaelStrReader.ReadFloat(Find(name)?.asString, defaultValue);
    public float ReadFloat(int index, float defaultValue = 0) => VaelStrReader.ReadFloat(Find(index)?.asString, defaultValue);

    public bool ReadBool(string name, bool defaultValue = false) => VaelStrReader.ReadBool(Find(name)?.asString, defaultValue);
    public bool ReadBool(int index, bool defaultValue = false) => VaelStrReader.ReadBool(Find(index)?.asString, defaultValue);

    /// <summary>The one read that takes real numbers.</summary>
    public long ReadLong(string name, int defaultValue = 0) => Find(name)?.asLong ?? defaultValue;
    public long ReadLong(int index, int defaultValue = 0) => Find(index)?.asLong ?? defaultValue;

    public T ReadEnum<T>(string name, T defaultValue = default) where T : struct, Enum => VaelStrReader.ReadEnum(Find(name)?.asString, defaultValue);

    public T ReadEnumCombin<T>(string name, T defaultValue = default) where T : struct, Enum =>
        VaelStrReader.ReadEnumCombin(Find(name)?.asString, defaultValue);

    public DateTime ReadDateTime(string name) => ReadDateTime(name, VaelDateTime.NO_INIT_DATETIME);
    public DateTime ReadDateTime(int index) => ReadDateTime(index, VaelDateTime.NO_INIT_DATETIME);
    public DateTime ReadDateTime(string name, DateTime defaultValue) => VaelStrReader.ReadDateTime(Find(name)?.asString, defaultValue);
    public DateTime ReadDateTime(int index, DateTime defaultValue) => VaelStrReader.ReadDateTime(Find(index)?.asString, defaultValue);

    /// <summary>Milliseconds since 1970, written as a text.</summary>
    public DateTime ReadDateTimeTS(string name) => ReadDateTimeTS(name, VaelDateTime.NO_INIT_DATETIME);
    public DateTime ReadDateTimeTS(int index) => ReadDateTimeTS(index, VaelDateTime.NO_INIT_DATETIME);
    public DateTime ReadDateTimeTS(string name, DateTime defaultValue) => FromTimestamp(Find(name), defaultValue);
    public DateTime ReadDateTimeTS(int index, DateTime defaultValue) => FromTimestamp(Find(index), defaultValue);

    public T? ReadObject<T>(string name) where T : class => Find(name) is { } field ? ToObject<T>(field) : null;
    public T? ReadObject<T>(int index) where T : class => Find(index) is { } field ? ToObject<T>(field) : null;

    private static DateTime FromTimestamp(JsonNode? field, DateTime defaultValue) =>
        field is null ? defaultValue : VaelDateTime.TimestampToDateTime(field.asString);
}
