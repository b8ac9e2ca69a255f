/// <summary>Lets scripts build JSON from whatever values they have.</summary>
public static class ScriptJson
{
    public static JsonNode NewArray() => JsonNode.Array();

    public static void Set(JsonNode node, string name, object? value) => node[name] = JsonNode.From(value);

    public static void Add(JsonNode node, object? value) => node.Add(JsonNode.From(value));
}
