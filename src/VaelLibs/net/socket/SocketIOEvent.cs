/// <summary>Something that happened on the line: sent by the server, or "connect", "disconnect" and the like from the line itself.</summary>
public sealed class SocketIOEvent(string name, JsonNode? data = null)
{
    /// <summary>Where it came from, if the server sent it.</summary>
    internal SocketIOLine? line;

    /// <summary>The line that is closed with this.</summary>
    internal SocketIOLine? ended;

    public string name { get; set; } = name;
    public JsonNode? data { get; set; } = data;

    /// <summary>What to answer to; -1 when the server wants no answer.</summary>
    public int packetId { get; set; } = -1;

    public bool needACK => packetId != -1;

    public override string ToString() => $"[SocketIOEvent: name={name}, data={data}]";

    /// <summary>Reads <c>["name"]</c> or <c>["name",{...}]</c>.</summary>
    /// <exception cref="SocketIOException">It has another form.</exception>
    internal static SocketIOEvent Parse(JsonNode json)
    {
        if (!json.isArray || json.count is not (1 or 2))
            throw new SocketIOException($"Invalid number of parameters received: {json.count}");
        if (json[0]!.asString is not { } name)
            throw new SocketIOException($"Invalid parameter type. {json[0]!.kind} received while expecting {JsonKind.STRING}");
        if (json[1] is { isObject: false } other)
            throw new SocketIOException($"Invalid argument type. {other.kind} received while expecting {JsonKind.OBJECT}");
        return new SocketIOEvent(name, json[1]);
    }
}
