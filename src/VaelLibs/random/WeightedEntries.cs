/// <summary>The walk that all weighted tables share.</summary>
internal static class WeightedEntries
{
    /// <summary>The entry in whose band a draw lies, or -1. The end of the range belongs to the last band, for a draw can reach it.</summary>
    public static int Pick<TEntry>(List<TEntry> entries, float draw, float range) where TEntry : IWeightedEntry
    {
        var last = -1;
        var sum = 0f;
        for (var i = 0; i < entries.Count; i++)
        {
            sum += entries[i].weight;
            if (draw < sum)
                return i;
            if (entries[i].weight > 0)
                last = i;
        }

        return draw >= range ? last : -1;
    }
}

internal interface IWeightedEntry
{
    float weight { get; }
}
