/// <summary>What counted things have in common when they change.</summary>
internal static class AmountMath
{
    /// <summary>Never beyond what a number can hold.</summary>
    public static int Add(int amount, int more) => (int)Math.Clamp((long)amount + more, int.MinValue, int.MaxValue);

    /// <summary>Adds to the record that a request already has of the same thing. False when there is none.</summary>
    public static bool Merge(JsonNode records, string idKey, JsonNode id, int amount)
    {
        var isAny = false;
        foreach (var record in records.items)
        {
            if (record[idKey] is not { } own || (id.isString ? own.asString != id.asString : own.asInt != id.asInt))
                continue;
            record["amount"] = Add(record["amount"]?.asInt ?? 0, amount);
            isAny = true;
        }

        return isAny;
    }
}
