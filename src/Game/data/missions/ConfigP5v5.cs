using System.Xml.Serialization;

/// <summary>The arena, where five ships meet five.</summary>
[XmlRoot("P5v5")]
public class ConfigP5v5 : ConfigTable<ConfigP5v5>
{
    [XmlArrayItem("Item")] public int[] ExtraBattleCountBillCost;
    public int DailyBattleCount, DailyRefreshHour;

    /// <summary>What the ships of one side may weigh together, and must, in tons.</summary>
    public int TonnageLimitBase, TonnageMinRequire;
}
