/// <summary>Lets scripts build JSON from whatever values they have, tables too.</summary>
public static class ScriptJson
{
    public static JsonNode NewArray() => JsonNode.Array();

    public static void Set(JsonNode node, string name, object? value) => node[name] = From(value);

    public static void Add(JsonNode node, object? value) => node.Add(From(value));

    private static JsonNode? From(object? value) => value is LuaTable table ? JsonNode.Parse(table.ToJson()) : JsonNode.From(value);
}
