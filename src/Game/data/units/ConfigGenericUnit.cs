using System.Xml.Serialization;

/// <summary>What the score of a unit is made of.</summary>
[XmlRoot("GenericUnit")]
public class ConfigGenericUnit : ConfigTable<ConfigGenericUnit>
{
    public VaelXmlField<float> ScoreUnitBase, ScoreComputerBossBase, ScoreComputerEliteBase, ScoreComputerUnitBase;
    public VaelXmlField<float> ScoreLevelAddRate, ScoreDriverAddPercent, ScoreDriverLevelAddPercent;
}
