/// <summary>One skill of a part.</summary>
public class SkillInfo(InfoSkill infoSkill)
{
    public InfoSkill infoSkill { get; } = infoSkill;
}

/// <summary>The skills that a part brings.</summary>
public class SkillInfoList
{
    public List<SkillInfo> skillInfos = [];

    /// <summary>A part has no skill twice.</summary>
    public bool CanAdd(string name, int quality) => !Exists(s => s.name == name);

    public bool Exists(Predicate<InfoSkill> match) => skillInfos.Exists(s => match(s.infoSkill));
}
