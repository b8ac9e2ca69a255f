/// <summary>Reads an object of the server, whose fields stand under a long or a short name. A field that is missing keeps its value.</summary>
public readonly struct ShortJson(JsonNode json)
{
    public JsonNode? this[string name, string shortName] => json[name] ?? json[shortName];

    public int Int(string name, string shortName, int own) => this[name, shortName]?.asInt ?? own;
    public string Text(string name, string shortName, string own) => this[name, shortName]?.asString ?? own;
    public T Enum<T>(string name, string shortName, T own) where T : struct, Enum => VaelStrReader.ReadEnum(this[name, shortName]?.asString, own);
}
