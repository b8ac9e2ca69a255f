/// <summary>A JSON node with typed reads by field name ("fleet.size" goes into objects) or by array index.</summary>
/// <remarks>The typed reads take texts only: this data writes its numbers as "12".</remarks>
public partial class VaelLuaJson(JsonNode json)
{
    public VaelLuaJson() : this(new JsonNode()) { }

    public VaelLuaJson(string text) : this(JsonNode.Parse(text)) { }

    public JsonNode json { get; } = json;

    public bool IsBool => json.isBool;
    public bool IsNumber => json.isNumber;
    public bool IsNull => json.isNull;
    public bool IsArray => json.isArray;
    public bool IsObject => json.isObject;
    public bool IsString => json.isString;
    public int ArrayLength => json.isArray ? json.count : 0;

    public int Int => json.asInt;
    public long Long => json.asLong;
    public float Float => json.asFloat;
    public bool Bool => json.asBool;
    public string Str => json.asString ?? "";

    public T Enum<T>(T defaultValue = default) where T : struct, Enum => json.isString ? VaelStrReader.ReadEnum(json.asString, defaultValue) : defaultValue;

    public T EnumCombin<T>(T defaultValue = default) where T : struct, Enum =>
        json.isString ? VaelStrReader.ReadEnumCombin(json.asString, defaultValue) : defaultValue;

    public override string ToString() => json.ToString();

    public JsonNode ToJsonObject() => json;

    public VaelLuaJson Clone(bool deep = false) => new(deep ? json.Copy() : json);

    public T? Object<T>() where T : class => ToObject<T>(json);

    public static T? ToObject<T>(JsonNode json) where T : class => JsonMapper.Read<T>(json);
    public static T? ToObject<T>(string json) where T : class => ToObject<T>(JsonNode.Parse(json));

    public bool Has(string name) => Find(name) is not null;

    public VaelLuaJson? Read(string name) => Find(name) is { } node ? new VaelLuaJson(node) : null;
    public VaelLuaJson? Read(int index) => Find(index) is { } node ? new VaelLuaJson(node) : null;

    /// <summary>Sets a field; missing objects on the way to it are made.</summary>
    public void Write(string name, JsonNode value)
    {
        var at = json;
        var parts = name.Split('.');
        foreach (var part in parts[..^1])
        {
            if (!at.isObject)
                return;
            at = at[part] ?? at.NeedObject(part);
        }

        if (at.isObject)
            at[parts[^1]] = value;
    }

    public void Write(string name, VaelLuaJson value) => Write(name, value.json);

    /// <summary>Replaces an item of an array.</summary>
    public void Write(int index, JsonNode value)
    {
        if (json.isArray)
            json[index] = value;
    }

    /// <summary>Replaces an item by what a JSON text says.</summary>
    public void Write(int index, string text) => Write(index, JsonNode.Parse(text));

    public void Write(int index, VaelLuaJson value) => Write(index, value.json);

    /// <summary>Appends to an array.</summary>
    public void Add(JsonNode value) => json.Add(value);

    public void Add(VaelLuaJson value) => json.Add(value.json);

    private JsonNode? Find(string name) => VaelJSONObjectReader.ReadObj(json, name);

    private JsonNode? Find(int index) => json.isArray && index >= 0 ? json[index] : null;
}
