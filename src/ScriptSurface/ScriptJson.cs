/// <summary>Lets scripts build JSON from whatever values they have, tables too.</summary>
public static class ScriptJson
{
    public static JsonNode NewArray() => JsonNode.Array();

    public static void Set(JsonNode node, string name, object? value) => node[name] = From(value);

    public static void Add(JsonNode node, object? value) => node.Add(From(value));

    public static VaelStdWebServiceRequest2 Post2(VaelStdWebService service, string url, object? req, Type rspType, int timeout = 5) =>
        service.Post2(url, req is LuaTable ? From(req) : req, rspType, timeout);

    private static JsonNode? From(object? value) => value is LuaTable table ? JsonNode.Parse(table.ToJson()) : JsonNode.From(value);
}
