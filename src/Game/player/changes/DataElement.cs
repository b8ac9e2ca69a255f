/// <summary>One element of a list from the server: an object with short keys, or a text of the same fields in the same order, split by "|".</summary>
internal ref struct DataElement(JsonNode json)
{
    private readonly string[]? _fields = json.asString?.Split('|');
    private int _next;

    public int Int(string key) => _fields is null ? json.NeedInt(key) : VaelStrReader.ReadInt(Next(key));
    public string Text(string key) => _fields is null ? json.NeedText(key) : Next(key);

    /// <summary>An object may leave the field out, a text may not.</summary>
    public string TextOr(string key) => _fields is null ? json.TextOr(key) : Next(key);

    /// <summary>A text may end before it, too.</summary>
    public string LastTextOr(string key) => _fields is null ? json.TextOr(key) : _next < _fields.Length ? Next(key) : "";

    public DateTime Time(string key) => VaelDateTime.TimestampToDateTime(TextOr(key));

    private string Next(string key) => _next < _fields!.Length ? _fields[_next++] : throw new FormatException($"\"{key}\" is missing");
}
