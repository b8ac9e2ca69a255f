/// <summary>What the whole fleet learns for good, a percent with each level: captains about their cards ("Skill"), gunners about their turrets ("Turret").</summary>
public static class School
{
    public const int MostLevels = 10;

    /// <summary>Holds the level, and brings the bonus.</summary>
    public static string GetPermission(string name) => $"Reinforce.{name}School";

    /// <summary>Credits for the level after this one; 0 when there is none.</summary>
    public static int GetPrice(string name, int level) => level >= MostLevels ? 0 : name switch
    {
        "Skill" => ConfigPrice.GetSkillLevelUpMoneyCost(level + 1),
        "Turret" => ConfigPrice.GetTurretLevelUpMoneyCost(level + 1),
        _ => 0,
    };
}
