/// <summary>Makes skills by the class that their definition names.</summary>
public class SkillFactory
{
    /// <summary>Null for skills that are only shown, and after an error in the log.</summary>
    public static Skill? CreateAndNew(SkillInfo skillInfo, Unit? unit, Part? part) => null;
}
