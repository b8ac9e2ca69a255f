/// <summary>Fills lists from replies. A bad element is left out and the others are kept; each kind of mistake is told once.</summary>
internal static class DataPull
{
    /// <summary>Hands over each element of a list. False when there was a mistake.</summary>
    /// <param name="tell">Gets the mistake and the first element that has it.</param>
    public static bool Each(JsonNode json, string key, Action<JsonNode> read, Action<DataMistake> tell)
    {
        HashSet<string>? told = null;
        if (!json.isArray)
        {
            tell(new DataMistake(new FormatException($"\"{key}\" is no list"), 0, json));
            return false;
        }

        for (var i = 0; i < json.count; i++)
        {
            try
            {
                read(json[i]!);
            }
            catch (FormatException e)
            {
                if ((told ??= []).Add(e.Message))
                    tell(new DataMistake(e, i, json[i]!));
            }
        }

        return told is null;
    }

    /// <summary>Reads each element of a list, and tells the session the mistakes.</summary>
    public static bool Each(JsonNode json, string key, Action<JsonNode> read, string place, JsonNode reply) =>
        Each(json, key, read, mistake => Tell(mistake, place, reply));

    public static void Tell(DataMistake mistake, string place, JsonNode reply) =>
        SessionLink.onParseError(place, reply, $"{mistake}", $"{mistake.error}");

    /// <summary>Reads what is no list. False when there was a mistake, which the session is told.</summary>
    public static bool Whole(Action read, string place, JsonNode? reply)
    {
        try
        {
            read();
            return true;
        }
        catch (FormatException e)
        {
            SessionLink.onParseError(place, reply, e.Message, $"{e}");
            return false;
        }
    }
}

/// <summary>Something in a reply that cannot be read.</summary>
internal readonly record struct DataMistake(FormatException error, int index, JsonNode element)
{
    public override string ToString() => $"{error.Message}&&number={index}&&{element}";
}
