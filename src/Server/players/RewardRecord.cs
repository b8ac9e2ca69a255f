/// <summary>Something that mails and offers give, in the form in which the game reads it.</summary>
internal sealed class RewardRecord
{
    /// <summary>Kind, name and amount.</summary>
    public string c = "", n = "";
    public int a;

    public int q;

    /// <summary>For parts: "Fix" for one that is always the same, "Data" for the one described.</summary>
    public string? pm;

    public PartRecord? pd;

    public RewardClazz clazz => Enum.Parse<RewardClazz>(c);

    /// <inheritdoc cref="GoodsKind.IsValid"/>
    public bool isValid => GoodsKind.Of(clazz).IsValid(pd?.n ?? n);

    public static RewardRecord Of(string clazz, string name, int amount) => new() { c = clazz, n = name, a = amount };

    /// <summary>Nothing is left to chance: what the game is told, it gives.</summary>
    public static RewardRecord Of(IReward reward)
    {
        var record = Of($"{reward.clazz}", reward.name, reward.amount);
        record.q = Math.Max(0, reward.quality);
        if (reward is RewardPart part)
        {
            record.pm = $"{RewardPartMode.Data}";
            record.pd = PartRecord.Of(Made(part)!);
        }

        return record;
    }

    /// <summary>Leaves out parts that can't be made today. Only for what costs nothing: a buyer is refused instead.</summary>
    public static IEnumerable<RewardRecord> Of(IEnumerable<IReward> rewards) =>
        rewards.Where(reward => reward is not RewardPart part || Made(part) is not null).Select(Of);

    /// <summary>What the player can be given of them. A game that is given an unknown part takes itself for too old, and goes back to its first screen.</summary>
    public static JsonNode ToJson(IEnumerable<RewardRecord> rewards) =>
        JsonNode.Array([.. rewards.Where(reward => reward.isValid).Select(reward => reward.ToJson())]);

    public JsonNode ToJson()
    {
        var json = new JsonNode { ["c"] = c, ["n"] = n, ["a"] = a, ["q"] = q };
        if (pd is not null)
        {
            json["pm"] = pm;
            json["pd"] = pd.ToJson();
        }

        return json;
    }

    /// <summary>One that was described stays what it is while the tables lack it.</summary>
    private static DataPart? Made(RewardPart part) => part.CreateData().dataPart ?? part.fromData?.Create();
}

/// <summary>One certain part: name, quality, item level, level, stars, affixes.</summary>
internal sealed class PartRecord
{
    public string n = "", a = "";
    public int q, i, l, s;

    public static PartRecord Of(DataPart part) => new() { n = part.name, q = part.quality, i = part.ilvl, l = part.level, s = part.star, a = part.affixStr };

    public bool IsLike(DataPart part) => (part.name, part.quality, part.ilvl, part.level, part.star, part.affixStr) == (n, q, i, l, s, a);

    public JsonNode ToJson()
    {
        var json = new JsonNode { ["n"] = n, ["q"] = q, ["i"] = i, ["l"] = l, ["s"] = s, ["p"] = i / 10 };
        for (var affix = 0; affix < a.Length / InfoAffix.IdLength; affix++)
            json[$"a{affix + 1}"] = a.Substring(affix * InfoAffix.IdLength, InfoAffix.IdLength);
        return json;
    }
}
