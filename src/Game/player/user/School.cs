/// <summary>What the fleet learns for good, some percent with each lesson: captains about their cards ("Skill"), gunners about their guns ("Turret").</summary>
public static class School
{
    /// <summary>Less would be lost where a small gun counts in whole points.</summary>
    private const int PercentOfLesson = 3;

    private const int Lessons = 5;

    /// <summary>Holds the percent learned, and brings the bonus.</summary>
    public static string GetPermission(string name) => $"Reinforce.{name}School";

    /// <summary>In percent, with the next lesson.</summary>
    public static int GetNext(int learned) => learned + PercentOfLesson;

    /// <summary>Credits for the next lesson, which may be free; -1 when there is none.</summary>
    public static int GetPrice(string name, int learned) => learned / PercentOfLesson is var lesson && lesson >= Lessons ? -1 : name switch
    {
        "Skill" => ConfigPrice.GetSkillLevelUpMoneyCost(lesson + 1),
        "Turret" => ConfigPrice.GetTurretLevelUpMoneyCost(lesson + 1),
        _ => -1,
    };
}
