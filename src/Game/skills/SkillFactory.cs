/// <summary>Makes skills by the class that their definition names.</summary>
public class SkillFactory
{
    /// <summary>Players read of it, and it is never cast.</summary>
    private const string ShowOnly = "SkillShowOnly";

    /// <summary>Null for skills that are only shown, and after an error in the log.</summary>
    public static Skill? CreateAndNew(SkillInfo skillInfo, Unit unit, Part? part)
    {
        var skill = Create(skillInfo);
        skill?.New(skillInfo, unit, part);
        return skill;
    }

    public static Skill? Create(SkillInfo skillInfo)
    {
        if (skillInfo.infoSkill is not { controller.clazz: not ("" or ShowOnly) and var clazz })
            return null;
        Skill? skill = null;
        if (!LuaUtils.SmartCreate<Skill>(clazz, type => skill = (Skill)Activator.CreateInstance(type)!, lua => skill = new SkillLuaBridge(lua)))
            VaelLog.Error("Create Skill fail : " + clazz);
        return skill;
    }
}

/// <summary>A skill that does nothing.</summary>
public class SkillNone(string skillName = "None") : Skill
{
    public string skillName = skillName;

    public SkillNone() : this("None") { }

    public override void OnNew() => mode = SkillCastMode.Special;
}
