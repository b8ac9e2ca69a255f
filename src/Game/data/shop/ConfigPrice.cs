using System.Xml.Serialization;

/// <summary>What levels of units, skills and turrets cost, and starting anew.</summary>
[XmlRoot("Price")]
public class ConfigPrice : ConfigTable<ConfigPrice>
{
    public VaelXmlValueGrowthInt UnitLevelUpMoneyCost, SkillLevelUpMoneyCost, TurretLevelUpMoneyCost;
    public AmountChange TalentTechResetCost, CustomUnitStatPointResetCost;

    public static int GetUnitLevelUpMoneyCost(int level, float factor) => (int)(_.UnitLevelUpMoneyCost.Get(level - 1) * factor);
    public static int GetSkillLevelUpMoneyCost(int level) => _.SkillLevelUpMoneyCost.Get(level - 1);
    public static int GetTurretLevelUpMoneyCost(int level) => _.TurretLevelUpMoneyCost.Get(level - 1);
}
