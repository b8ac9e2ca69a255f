/// <summary>A message whose body is JSON, with typed reads of its fields.</summary>
public class VaelJSONMessage(string name, JsonNode? json, string? type) : VaelJSONObject(json), IVaelMessage
{
    public VaelJSONMessage(string name) : this(name, null, null) { }

    public VaelJSONMessage(string name, JsonNode? json) : this(name, json, null) { }

    public string name { get; } = name;
    public string? type { get; set; } = type;

    /// <summary>Takes nothing but JSON.</summary>
    public object? body
    {
        get => json;
        set => json = value as JsonNode ?? json;
    }

    public override string ToString() => VaelMessage.Describe(name, json, type);
}
