/// <summary>Reads what servers send. A field that is missing or of the wrong kind is a format error that names it.</summary>
internal static class DataJson
{
    public static JsonNode Need(this JsonNode json, string name) => json[name] ?? throw new FormatException($"\"{name}\" is missing");
    public static int NeedInt(this JsonNode json, string name) => Int(json.Need(name), name);
    public static string NeedText(this JsonNode json, string name) => Text(json.Need(name), name);
    public static bool NeedBool(this JsonNode json, string name) => Bool(json.Need(name), name);
    public static DateTime NeedTime(this JsonNode json, string name) => VaelDateTime.TimestampToDateTime(json.NeedText(name));

    public static IReadOnlyList<JsonNode> NeedItems(this JsonNode json, string name) =>
        json.Need(name) is { isArray: true } array ? array.items : throw new FormatException($"\"{name}\" is no list");

    // Fields that may be absent.
    public static int IntOr(this JsonNode json, string name, int own = 0) => json[name] is { isNull: false } field ? Int(field, name) : own;
    public static string TextOr(this JsonNode json, string name, string own = "") => json[name] is { isNull: false } field ? Text(field, name) : own;
    public static bool BoolOr(this JsonNode json, string name, bool own = false) => json[name] is { isNull: false } field ? Bool(field, name) : own;
    public static DateTime TimeOr(this JsonNode json, string name) => VaelDateTime.TimestampToDateTime(json[name]?.asString);
    public static IReadOnlyList<JsonNode> ItemsOr(this JsonNode json, string name) => json[name] is { isNull: false } ? json.NeedItems(name) : [];

    private static int Int(JsonNode field, string name) =>
        field.isNumber && field.asDouble is > int.MinValue - 1.0 and < int.MaxValue + 1.0
            ? (int)field.asDouble
            : throw new FormatException($"\"{name}\" is no whole number");

    private static string Text(JsonNode field, string name) => field.asString ?? throw new FormatException($"\"{name}\" is no text");
    private static bool Bool(JsonNode field, string name) => field.isBool ? field.asBool : throw new FormatException($"\"{name}\" is neither true nor false");
}
