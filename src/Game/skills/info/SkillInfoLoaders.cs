/// <summary>From the values of a skill to what it strikes with.</summary>
public static class SkillAttackInfoLoader
{
    public static AttackInfo CreateAttackInfo(Skill skill, string bulletFieldName = "bullet") => new(skill);
}

/// <summary>From the values of a skill to what it heals with.</summary>
public static class SkillMedicInfoLoader
{
    public static MedicInfo CreateMedicInfo(Skill skill) => new(skill);
}
