public class VaelMessage(string name, object? body, string? type) : IVaelMessage
{
    public VaelMessage(string name) : this(name, null, null) { }

    public VaelMessage(string name, object? body) : this(name, body, null) { }

    public string name { get; } = name;
    public object? body { get; set; } = body;
    public string? type { get; set; } = type;

    public override string ToString() => Describe(name, body, type);

    internal static string Describe(string name, object? body, string? type) =>
        // A message in a message may be the same one, so only its name is told.
        $"Notification Name: {name}\nBody:{(body as IVaelMessage)?.name ?? body ?? "null"}\nType:{type ?? "null"}";
}
