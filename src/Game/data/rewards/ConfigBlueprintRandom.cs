using System.Xml.Serialization;

/// <summary>How many blueprints a reward holds.</summary>
[XmlRoot("BlueprintRandom")]
public class ConfigBlueprintRandom : ConfigTable<ConfigBlueprintRandom>
{
    // By quality.
    [XmlArrayItem("Quality")] public SRange[] RewardCount;

    /// <summary>Counts at challenge level 0 and at 100.</summary>
    public struct SRange
    {
        [XmlAttribute] public int min, max, clevelMinExp, clevelMaxExp, align;
    }

    public static int RandomGet_RewardCount(int quality, int cLevel) =>
        RandomGet_RewardCount(quality, cLevel, _.RewardCount[quality].min, _.RewardCount[quality].max);

    public static int RandomGet_RewardCount(int quality, int cLevel, int min, int max)
    {
        var row = _.RewardCount[quality];
        return VaelGrowthFormulaCalc.Align(CLevelDraw.Range(cLevel, min, max, row.clevelMinExp, row.clevelMaxExp), row.align);
    }
}
