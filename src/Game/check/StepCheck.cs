using System.Xml;

/// <summary>
/// Lists in which each line brings or takes more than the one before: levels, stars, qualities, places. A nought too many, or two lines that changed
/// places, show as a step back or as a leap.
/// </summary>
internal static class StepCheck
{
    private const float Leap = 5;

    /// <summary>With what stands once for each step. Whoever adds such a list names it here.</summary>
    private static readonly (string file, string lines)[] _rising =
    [
        ("Config/PartGrowth", "PartMaxStar/Quality"),
        ("Config/PartGrowth", "PartStarLevelLimit/Star"),
        ("Config/PartRandom", "Ilvl/Quality"),
        ("Config/PartPrice", "PartLevelUpMoneyCost_BaseValue"),
        ("Config/PartPrice", "ResolveBillCostPerStar"),
        ("Config/PartPrice", "ResolveReward[@quality < 10]"),
        ("Config/PartPrice", "StarUpConsume[@quality < 10]"),
        ("Config/PartPrice", "StarUpConsume/StarUpCost"),
        ("Config/PartQuality", "AffixCount/PartSub/Quality"),
        ("Config/Difficulty", "Step"),
        ("Config/Driver", "ValueFactor/Quality"),
        ("Config/Driver", "SlotUnlockLevelRequire/Slot"),
        ("Config/P5v5", "ExtraBattleCountBillCost/Item"),
        ("Config/TopUp", "VipLevelRequire/Level"),
        ("Config/Privilege", "VipLevelRewardList/VipLevelReward"),
        ("Define/CommonBonus/ServiceRecord", "CommonReward[not(@type)]"),
        ("Define/CommonBonus/RewardRenownLevelMiners", "CommonReward"),
        ("Define/CommonBonus/RewardRenownLevelTraders", "CommonReward"),
        ("Define/MissionDefine", "Mission"),
        ("Define/StarMapPoint/Home", "Point"),
    ];

    /// <summary>The best comes first.</summary>
    private static readonly (string file, string lines)[] _falling =
    [
        ("Config/BlueprintRandom", "RewardCount/Quality"),
        ("Define/RankReward", "InfoRankReward"),
        ("Define/MissionDefine_Arena", "Mission"),
    ];

    public static IEnumerable<Mistake> Run() => [.. _rising.SelectMany(list => Of(list, isFalling: false)), .. _falling.SelectMany(list => Of(list, isFalling: true))];

    private static IEnumerable<Mistake> Of((string file, string lines) list, bool isFalling)
    {
        var file = $"Data/{list.file}";
        if (VaelResourceLoad.LoadXmlDoc(file)?.DocumentElement?.SelectNodes(list.lines) is not { } lines)
            yield break;
        foreach (var steps in lines.Cast<XmlElement>().GroupBy(line => line.ParentNode))
        {
            var last = new Dictionary<string, float>();
            foreach (var line in isFalling ? steps.Reverse() : steps)
                foreach (var (name, value, least) in NumbersOf(line))
                {
                    if (last.TryGetValue(name, out var before) && (value < before * least || before > 1 && value > before * Leap))
                        yield return new Mistake(file, XmlLines.LineOf(line),
                            $"{name} is {value}, but {before} {(isFalling ? "below" : "above")} it: each line has a little more than that");
                    last[name] = value;
                }
        }
    }

    /// <summary>Its own, and the amounts of what it brings or takes: these may be fewer where something else makes up for it.</summary>
    private static IEnumerable<(string name, float value, float least)> NumbersOf(XmlElement line)
    {
        foreach (XmlAttribute found in line.Attributes)
            if (found.Name is not ("id" or "rank" or "faction" or "zone") && TextValue.TryFloat(found.Value, out var number))
                yield return (found.Name, number, 1);
        foreach (var goods in line.SelectNodes(".//*[@clazz and @amount]")!.Cast<XmlElement>().DistinctBy(NameOf))
            if (TextValue.TryFloat(goods.GetAttribute("amount"), out var amount))
                yield return (NameOf(goods), amount, 0.25f);

        static string NameOf(XmlElement goods) => goods.GetAttribute("name") + goods.GetAttribute("type") is { Length: > 0 } name ? name : goods.GetAttribute("clazz");
    }
}
