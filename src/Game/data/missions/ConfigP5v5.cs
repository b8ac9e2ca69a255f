using System.Xml.Serialization;

/// <summary>Battles of five ships against five.</summary>
[XmlRoot("P5v5")]
public class ConfigP5v5 : ConfigTable<ConfigP5v5>
{
    [XmlArrayItem("Item")] public int[] ExtraBattleCountBillCost;
    public int DailyBattleCount, DailyRefreshHour, TonnageLimitBase, TonnageMinRequire;
}
