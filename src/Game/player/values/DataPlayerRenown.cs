/// <summary>How well one side thinks of the player, and which of its gifts he took.</summary>
public class DataPlayerRenown
{
    public const int maxLevel = 18;

    public int id;
    public bool[] rewardClaims = [];
    public bool[] affixClaims = [];

    /// <summary>Renown that each level takes.</summary>
    public int[] levelRequire = [];

    /// <summary>The gifts of each level; none where the table has switched them off.</summary>
    public List<InfoReward[]> commonRewards = [];

    public string name { get; set; } = "";
    public int amount { get; set; }

    /// <summary>So many gifts are open.</summary>
    public int level { get; set; }

    public bool isMaxLevel => level >= maxLevel;
    public bool hasOpenGift => rewardClaims.AsSpan(0, openGifts).Contains(false);

    /// <summary>The list of gifts may have become shorter than what the player has reached.</summary>
    internal int openGifts => Math.Min(level, commonRewards.Count);

    public bool IsClaim(int level) => level >= 0 && level < rewardClaims.Length && rewardClaims[level];

    public bool CheckCount() => amount <= DataPlayerRenownList.maxCount;

    public JsonNode ToJsonObject() => new() { ["id"] = id, ["name"] = name, ["a"] = amount, ["l"] = level, ["c"] = Claims() };

    public void AS_ClaimLevelReward(int level, JsonNode data)
    {
        if (level < 0 || level >= rewardClaims.Length || rewardClaims[level])
            return;
        Claim(level);
        data["playerRenownLevelClaims"] = JsonNode.Array(new JsonNode { ["id"] = id, ["name"] = name, ["levelClaimId"] = level, ["type"] = "Normal" });
    }

    internal JsonNode ToPull() => new() { ["id"] = id, ["a"] = amount, ["l"] = level, ["c2"] = Claims() };

    internal void ReadValues(JsonNode json)
    {
        (amount, level) = (json.NeedInt("a"), json.NeedInt("l"));
        foreach (var (i, claim) in json.ItemsOr("c2").Index())
            if (i < rewardClaims.Length && !claim.isNull)
                rewardClaims[i] = claim.asBool;
    }

    internal void Add(int more)
    {
        KeepForUndo();
        amount = AmountMath.Add(amount, more);
        Rise();
    }

    internal void Rise()
    {
        // The last level has no end.
        var reached = Array.FindLastIndex(levelRequire, need => need <= amount) + 1;
        level = Math.Max(level, Math.Min(reached, maxLevel));
    }

    internal void Claim(int level)
    {
        DataChange.OnUndo(() => rewardClaims[level] = false);
        rewardClaims[level] = true;
    }

    private void KeepForUndo()
    {
        var old = (amount, level);
        DataChange.OnUndo(() => (amount, level) = old);
    }

    private JsonNode Claims() => JsonNode.Array([.. rewardClaims.Select(claim => (JsonNode)claim)]);
}
