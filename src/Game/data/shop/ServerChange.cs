/// <summary>Takes over what the server changes in a definition. What it leaves out or empty stays as it is.</summary>
internal static class ServerChange
{
    public static void Take(this JsonNode json, string name, ref string own)
    {
        if (json[name]?.asString is { Length: > 0 } text)
            own = text;
    }

    public static void Take(this JsonNode json, string name, ref float own)
    {
        if (json[name]?.asFloat is > 0 and var number)
            own = number;
    }

    public static void Take(this JsonNode json, string name, ref InfoControllerParam? own)
    {
        if (json[name]?.asString is { Length: > 0 } text)
            own = new InfoControllerParam { name = text };
    }
}
