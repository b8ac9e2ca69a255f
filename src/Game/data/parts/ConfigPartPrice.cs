using System.Xml.Serialization;

/// <summary>What it costs to improve parts, and what comes of selling them and taking them apart.</summary>
[XmlRoot("PartPrice")]
public class ConfigPartPrice : ConfigTable<ConfigPartPrice>
{
    private const int NeverSold = 99999;

    public VaelXmlField<float> PartLevelUpMoneyCost_BaseValueBaseFactor, PartLevelUpMoneyCost_BaseValueLevelFactor;
    public VaelXmlField<float> PartSellPrice_BaseValueBaseFactor, PartSellPrice_BaseValueLevelFactor;

    [XmlElement] public SQualityValue[] PartLevelUpMoneyCost_BaseValue = [];
    [XmlElement] public SQualityValue[] ResolveBillCostPerStar = [];
    [XmlElement] public SResolveReward[] ResolveReward = [];
    [XmlElement] public SStarUpConsume[] StarUpConsume = [];

    public class SQualityValue
    {
        [XmlAttribute] public int quality, value;
    }

    public class SResolveReward
    {
        [XmlAttribute] public int quality;
        [XmlElement("Reward")] public List<InfoReward> rewards = [];
    }

    public class SStarUpConsume
    {
        [XmlAttribute] public int quality;

        /// <summary>In order of the stars, from 0 on. The last one holds for all further stars.</summary>
        [XmlElement("StarUpCost")] public SStarUpCost[] costs = [];
    }

    public class SStarUpCost
    {
        [XmlAttribute] public int star;
        [XmlElement("Consume")] public List<InfoConsume> consumes = [];
    }

    /// <summary>The money for one more level.</summary>
    /// <param name="level">The level to start from; the part's own when it is below 1.</param>
    public static int GetPartLevelUpMoneyCost(DataPart partData, int level = -1)
    {
        var steps = Steps((level < 1 ? partData.level : level) - 1);
        return Nearest((_.PartLevelUpMoneyCost_BaseValueBaseFactor + steps * _.PartLevelUpMoneyCost_BaseValueLevelFactor) * partData.baseValue);
    }

    public static int GetPartSellMoney(DataPart partData)
    {
        var value = partData.baseValue + (Array.FindLast(_.PartLevelUpMoneyCost_BaseValue, row => row.quality == partData.quality)?.value ?? 0);
        var steps = Steps(partData.level + ConfigPartGrowth.starUpAddFactor * partData.star - 1);
        return Nearest(_.PartSellPrice_BaseValueBaseFactor * value + steps * _.PartSellPrice_BaseValueLevelFactor);
    }

    /// <summary>The costs of one more star.</summary>
    public static List<InfoConsume> GetStarUpConsumeList(int quality, int star) =>
        Array.Find(_.StarUpConsume, row => row.quality == quality)?.costs is { Length: > 0 } costs ? costs[Math.Min(star, costs.Length - 1)].consumes : [];

    public static List<InfoReward> GetResolveRewardList(DataPart part) =>
        Array.Find(_.ResolveReward, row => row.quality == part.quality)?.rewards ?? [];

    public static int GetResolveBillCostPerStar(int quality) =>
        Array.Find(_.ResolveBillCostPerStar, row => row.quality == quality)?.value ?? NeverSold;

    /// <summary>1, 1, 3, 7, 13 ...: slow at first, then with the square of the level.</summary>
    private static float Steps(float x) => (x - 1) * x + 1;

    private static int Nearest(float value) => (int)MathF.Round(value);
}
