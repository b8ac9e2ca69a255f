/*
 * Turns JSON text into a tree of JsonNode and back, by recursion over the tokens of
 * System.Text.Json. TryParse encodes the text as UTF-8, lets Read build the tree and reports
 * malformed text through its result and error instead of throwing. Print runs the other way, with
 * Write handing each node to a Utf8JsonWriter. Both directions share one nesting limit, and no
 * state is kept between calls.
 */
using System.Buffers;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;

/// <summary>Reads JSON text into nodes and prints them.</summary>
internal static class JsonText
{
    /// <summary>Deep enough for any data, and far from the end of the stack.</summary>
    private const int DeepestLevel = 1000;

    /// <summary>
    /// Laxer than strict JSON: [1,2,] and texts with comments are read too. Nesting beyond the
    /// limit raises a JsonException, which TryParse turns into an error.
    /// </summary>
    private static readonly JsonReaderOptions _reading = new()
    {
        AllowTrailingCommas = true,
        CommentHandling = JsonCommentHandling.Skip,
        MaxDepth = DeepestLevel,
    };

    private static readonly JsonWriterOptions _writing = new()
    {
        // Only what JSON demands: other languages than English stay readable in logs.
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        MaxDepth = DeepestLevel,
    };

    public static bool TryParse(string? text, out JsonNode node, out string error)
    {
        node = JsonNode.NewNull();
        error = "";
        // The reader takes no byte order mark, so a leading one is cut off. Null counts as an
        // empty text, which fails at the first Read.
        var reader = new Utf8JsonReader(Encoding.UTF8.GetBytes((text ?? "").TrimStart('\uFEFF')), _reading);
        try
        {
            reader.Read();
            node = Read(ref reader);
            // Anything but blanks behind the value is a mistake.
            reader.Read();
            return true;
        }
        catch (JsonException e)
        {
            error = e.Message;
        }
        catch (InvalidOperationException e)
        {
            error = $"A text at byte {reader.TokenStartIndex} holds half a character. {e.Message}";
        }

        // The value may have been read before the mistake came: for "1 2" the node already holds
        // 1.
        node = JsonNode.NewNull();
        return false;
    }

    public static string Print(JsonNode node)
    {
        // Leaving the using block flushes the writer; before that the buffer may lack the end of
        // the text.
        var buffer = new ArrayBufferWriter<byte>();
        using (var writer = new Utf8JsonWriter(buffer, _writing))
            Write(writer, node);
        return Encoding.UTF8.GetString(buffer.WrittenSpan);
    }

    /// <summary>
    /// Expects the reader on the first token of a value and leaves it on the last one, so that the
    /// caller's next Read moves past it.
    /// </summary>
    private static JsonNode Read(ref Utf8JsonReader reader)
    {
        switch (reader.TokenType)
        {
            case JsonTokenType.StartObject:
                var fields = new JsonNode();
                while (reader.Read() && reader.TokenType != JsonTokenType.EndObject)
                {
                    var name = reader.GetString()!;
                    reader.Read();
                    // A repeated name keeps its first place but takes the last value:
                    // {"a":1,"b":2,"a":3} gives a=3, b=2.
                    fields[name] = Read(ref reader);
                }

                return fields;
            case JsonTokenType.StartArray:
                var items = JsonNode.Array();
                while (reader.Read() && reader.TokenType != JsonTokenType.EndArray)
                    items.Add(Read(ref reader));
                return items;
            case JsonTokenType.Number:
                // Without the cast both branches would become double, and 9007199254740993 would
                // lose its last digit. 2.0 is no Int64 to the reader and goes the way of the
                // double.
                return reader.TryGetInt64(out var integer) ? (JsonNode)integer : reader.GetDouble();
            case JsonTokenType.String:
                return reader.GetString();
            case JsonTokenType.True or JsonTokenType.False:
                return reader.GetBoolean();
            default:
                return JsonNode.NewNull();
        }
    }

    private static void Write(Utf8JsonWriter writer, JsonNode node)
    {
        switch (node.kind)
        {
            case JsonKind.OBJECT:
                writer.WriteStartObject();
                for (var i = 0; i < node.count; i++)
                {
                    writer.WritePropertyName(node.names[i]);
                    Write(writer, node.items[i]);
                }

                writer.WriteEndObject();
                break;
            case JsonKind.ARRAY:
                writer.WriteStartArray();
                foreach (var item in node.items)
                    Write(writer, item);
                writer.WriteEndArray();
                break;
            case JsonKind.STRING:
                writer.WriteStringValue(node.asString);
                break;
            case JsonKind.NUMBER when node.isInteger:
                writer.WriteNumberValue(node.asLong);
                break;
            // JSON has no NaN or infinity, and the writer would throw on them; they fall through
            // to null.
            case JsonKind.NUMBER when double.IsFinite(node.asDouble):
                writer.WriteNumberValue(node.asDouble);
                break;
            case JsonKind.BOOL:
                writer.WriteBooleanValue(node.asBool);
                break;
            case JsonKind.BAKED:
                writer.WriteRawValue(node.bakedText!, skipInputValidation: true);
                break;
            default:
                writer.WriteNullValue();
                break;
        }
    }
}
