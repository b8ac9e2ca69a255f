using System.Text.Json;
using System.Text.Json.Serialization;

/// <summary>Fills objects from JSON by the names of their fields, and writes them. A missing field keeps what the constructor gave it.</summary>
public static class JsonMapper
{
    private static readonly JsonSerializerOptions _options = new()
    {
        IncludeFields = true,
        NumberHandling = JsonNumberHandling.AllowReadingFromString,
        Converters = { new JsonStringEnumConverter(), new NodeConverter() },
    };

    /// <exception cref="FormatException">A value does not fit its field; the message names it.</exception>
    public static object? Read(JsonNode json, Type type)
    {
        try
        {
            return JsonSerializer.Deserialize(json.ToString(), type, _options);
        }
        catch (JsonException e)
        {
            throw new FormatException($"{type.Name}: {e.Message}", e);
        }
    }

    /// <inheritdoc cref="Read(JsonNode, Type)"/>
    public static T? Read<T>(JsonNode json) => (T?)Read(json, typeof(T));

    /// <summary>The fields of an object by their names.</summary>
    public static JsonNode Write(object? value) => JsonNode.Parse(JsonSerializer.Serialize(value, _options));

    /// <summary>A field of type <see cref="JsonNode"/> takes whatever stands there.</summary>
    private sealed class NodeConverter : JsonConverter<JsonNode>
    {
        public override JsonNode Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
        {
            using var part = JsonDocument.ParseValue(ref reader);
            return JsonNode.Parse(part.RootElement.GetRawText());
        }

        public override void Write(Utf8JsonWriter writer, JsonNode value, JsonSerializerOptions options) =>
            writer.WriteRawValue(value.ToString());
    }
}
