using System.Xml.Serialization;

/// <summary>How far the player's base and the unit types can grow.</summary>
[XmlRoot("Common")]
public class ConfigCommon : ConfigTable<ConfigCommon>
{
    public int PlayerBaseMaxLevel;
    public int GenericUnitMaxLevel;
    public VaelXmlValueGrowthFloat PlayerBaseLevelExpRequire;
}
