/// <summary>Fills single records from pulls whose mistakes <see cref="ZTWorldData"/> keeps for the scripts.</summary>
internal static class HubPull
{
    /// <summary>False when the reply does not have it, or when something is wrong with it. What was read before the mistake stays.</summary>
    public static bool Whole(JsonNode data, string target, Action<JsonNode> read, string place)
    {
        if (data[target] is not { } json)
            return false;
        ZTWorldData.dataPullMessages.Add(target);
        try
        {
            read(json);
            return true;
        }
        catch (FormatException e)
        {
            ZTWorldData.PullFailed(target, place, new DataMistake(e, 0, json));
            return false;
        }
    }

    /// <summary>Reads what came after an absence.</summary>
    public static void Background(JsonNode data, string target, Action<JsonNode> read, string place)
    {
        if (data[target] is not { } json)
            return;
        ZTWorldData.dataBackgroundPullMessages.Add(target);
        try
        {
            read(json);
        }
        catch (FormatException e)
        {
            ZTWorldData.BackgroundPullFailed($"{target}: data parse exception", $"{place}: {e.Message}, {json}");
        }
    }
}
