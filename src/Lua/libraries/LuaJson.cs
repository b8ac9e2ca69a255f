/*
 * Turns JSON into Lua values and back by walking both recursively. Decode drives a Utf8JsonReader,
 * and Push leaves one Lua value for each JSON value; Encode and Print hand the topmost value to
 * Write, which leaves the stack as it found it. Errors are C# exceptions that pass to the gate, or
 * that Safe turns into two results. MostDepth bounds both directions and the stack room they
 * reserve.
 */
using System.Buffers;
using System.Text;
using System.Text.Json;

/// <summary>The library "cjson": JSON texts to Lua tables and back.</summary>
internal static unsafe class LuaJson
{
    private const int MostDepth = 100;

    public static int Decode(nint s)
    {
        var text = Lua.Bytes(s, 1) ?? throw Lua.Wrong(s, 1, "string");
        var reader = new Utf8JsonReader(text, new JsonReaderOptions { MaxDepth = MostDepth });
        reader.Read();
        // One level of nesting holds up to three slots: the table, a key and the value.
        LuaApi.lua_checkstack(s, MostDepth * 3);
        Push(s, ref reader);
        // Reads on to the end so that the reader rejects leftovers: "1 2" fails here instead of
        // giving 1.
        while (reader.Read()) { }
        return 1;
    }

    public static int Encode(nint s)
    {
        // Drops further arguments so that the first is topmost. Without any argument it becomes
        // nil, which prints as null.
        LuaApi.lua_settop(s, 1);
        Lua.PushBytes(s, Print(s));
        return 1;
    }

    /// <summary>The topmost value as JSON.</summary>
    public static ReadOnlySpan<byte> Print(nint s)
    {
        var text = new ArrayBufferWriter<byte>();
        using (var writer = new Utf8JsonWriter(text, new JsonWriterOptions { Encoder = System.Text.Encodings.Web.JavaScriptEncoder.UnsafeRelaxedJsonEscaping }))
        {
            LuaApi.lua_checkstack(s, MostDepth * 3);
            Write(s, writer, 0);
        }

        // Read only after the using block, since disposing the writer flushes its last bytes into
        // the buffer.
        return text.WrittenSpan;
    }

    /// <summary>For cautious scripts: nil and the error's text in place of an error.</summary>
    public static int SafeDecode(nint s) => Safe(s, &Decode);

    public static int SafeEncode(nint s) => Safe(s, &Encode);

    private static int Safe(nint s, delegate*<nint, int> function)
    {
        try
        {
            return function(s);
        }
        catch (Exception e)
        {
            // Clears the arguments and half-built tables that the failed call left behind.
            LuaApi.lua_settop(s, 0);
            LuaApi.lua_pushnil(s);
            Lua.PushText(s, e.Message);
            return 2;
        }
    }

    /// <summary>
    /// Starts with the reader on the first token of a value and ends on its last, with exactly one
    /// value more on the stack.
    /// </summary>
    private static void Push(nint s, ref Utf8JsonReader reader)
    {
        switch (reader.TokenType)
        {
            case JsonTokenType.StartObject:
                LuaApi.lua_createtable(s, 0, 0);
                while (reader.Read() && reader.TokenType != JsonTokenType.EndObject)
                {
                    Lua.PushText(s, reader.GetString());
                    reader.Read();
                    Push(s, ref reader);
                    // Takes key and value off the stack. When a name comes twice, the later value
                    // wins.
                    LuaApi.lua_rawset(s, -3);
                }

                break;
            case JsonTokenType.StartArray:
                LuaApi.lua_createtable(s, 0, 0);
                // Lua counts from 1, so [5,6] becomes t[1] = 5 and t[2] = 6.
                for (var i = 1; reader.Read() && reader.TokenType != JsonTokenType.EndArray; i++)
                {
                    Push(s, ref reader);
                    LuaApi.lua_rawseti(s, -2, i);
                }

                break;
            case JsonTokenType.String:
                Lua.PushText(s, reader.GetString());
                break;
            // Whole numbers that fit 64 bits stay exact. 3.5, 1e3 and 9223372036854775808 fail
            // this test and are read as double.
            case JsonTokenType.Number when reader.TryGetInt64(out var whole):
                Lua.Push(s, whole);
                break;
            case JsonTokenType.Number:
                Lua.Push(s, reader.GetDouble());
                break;
            case JsonTokenType.Null:
                // A null must keep its place in a table, which nil would not.
                LuaApi.lua_pushlightuserdata(s, null);
                break;
            default:
                Lua.Push(s, reader.GetBoolean());
                break;
        }
    }

    /// <summary>Writes the topmost value.</summary>
    private static void Write(nint s, Utf8JsonWriter writer, int depth)
    {
        // A table that holds itself would otherwise recurse until the process dies of a stack
        // overflow, which no catch can stop.
        if (depth > MostDepth)
            throw new LuaException("the table is nested too deeply, or holds itself");
        switch (LuaApi.lua_type(s, -1))
        {
            case LuaKind.Nil or LuaKind.Pointer:
                writer.WriteNullValue();
                break;
            case LuaKind.Boolean:
                writer.WriteBooleanValue(LuaApi.lua_toboolean(s, -1) != 0);
                break;
            // Must stand before the general number case, where large integers would lose digits as
            // double.
            case LuaKind.Number when LuaApi.lua_isinteger(s, -1) != 0:
                writer.WriteNumberValue(Lua.Long(s, -1));
                break;
            case LuaKind.Number:
                // The writer throws for NaN and infinity, which JSON cannot express.
                writer.WriteNumberValue(Lua.Number(s, -1));
                break;
            case LuaKind.Text:
                writer.WriteStringValue(Lua.Bytes(s, -1));
                break;
            // An empty table has length 0 and so becomes {}, not [].
            case LuaKind.Table when SequenceLength(s) is var length and > 0:
                writer.WriteStartArray();
                for (var i = 1; i <= length; i++)
                {
                    LuaApi.lua_rawgeti(s, -1, i);
                    Write(s, writer, depth + 1);
                    LuaApi.Pop(s);
                }

                writer.WriteEndArray();
                break;
            case LuaKind.Table:
                writer.WriteStartObject();
                LuaApi.lua_pushnil(s);
                while (LuaApi.lua_next(s, -2) != 0)
                {
                    writer.WritePropertyName(Lua.Text(s, -2) ?? "");
                    Write(s, writer, depth + 1);
                    // Takes off the value alone; lua_next needs the key to find the following
                    // pair.
                    LuaApi.Pop(s);
                }

                writer.WriteEndObject();
                break;
            default:
                throw new LuaException($"a {LuaApi.lua_type(s, -1).ToString().ToLowerInvariant()} has no JSON form");
        }
    }

    /// <summary>0 for a table that also has named fields: as an array it would lose them.</summary>
    private static int SequenceLength(nint s)
    {
        // {1, 2, x = 3} has length 2 but 3 fields, so it gives 0 and is written as an object. With
        // fewer fields than the length it stays an array, and the gaps are written as null.
        var (length, fields) = (Lua.SequenceLength(s, -1), 0);
        LuaApi.lua_pushnil(s);
        while (LuaApi.lua_next(s, -2) != 0)
        {
            LuaApi.Pop(s);
            fields++;
        }

        return fields > length ? 0 : length;
    }
}
