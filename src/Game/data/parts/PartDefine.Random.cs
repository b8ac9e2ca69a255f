public partial class PartDefine
{
    private static readonly RandomEvent _random = new();
    private static readonly Dictionary<int, RandomEvent> _fixed = [];

    /// <summary>What a player needs to get a part by chance.</summary>
    public class WECondition
    {
        public int playerLevelRequire;
        public int cLevelRequire;
        public string package = "";
        public string name = "";
        public bool sim;
    }

    /// <summary>Parts of one quality that chance picks from, by their kind.</summary>
    public class RandomEvent
    {
        public readonly Dictionary<PartSub, VaelConditionalWeightEvent<string, WECondition>> weSubs = [];
    }

    /// <summary>Parts that get their quality when they are made.</summary>
    public static VaelConditionalWeightEvent<string, WECondition>? GetWERandomForSub(int quality, PartSub sub) =>
        Find(_random, sub, "GetWERandomForSub: get fail, random", quality);

    /// <summary>Parts that always have this quality.</summary>
    public static VaelConditionalWeightEvent<string, WECondition>? GetWEFixForSub(int quality, PartSub sub) =>
        Find(_fixed.GetValueOrDefault(quality), sub, "GetWEFixForSub: get fail, fix", quality);

    private static VaelConditionalWeightEvent<string, WECondition>? Find(RandomEvent? table, PartSub sub, string complaint, int quality)
    {
        if (table is not null && table.weSubs.TryGetValue(sub, out var found))
            return found;
        VaelLog.Error($"PartDefine.{complaint} : quality={quality} ,sub={sub}");
        return null;
    }

    private static void ClearPickTables()
    {
        _random.weSubs.Clear();
        _fixed.Clear();
    }

    private static void AddToPickTables(Item part)
    {
        if (part.weight <= 0 || part.partType == PartType.MainFrame)
            return;

        var table = _random;
        if (part.quality >= 0 && !_fixed.TryGetValue(part.quality, out table))
            table = _fixed[part.quality] = new RandomEvent();
        if (!table.weSubs.TryGetValue(part.partSub, out var parts))
            parts = table.weSubs[part.partSub] = new VaelConditionalWeightEvent<string, WECondition>();
        parts.AddEvent(part.name, new WECondition
        {
            playerLevelRequire = part.playerLevelRequire,
            cLevelRequire = part.cLevelRequire,
            package = part.package,
            name = part.name,
            sim = part.isSim,
        }, part.weight);
    }
}
