/// <summary>Finds nobody: a class answers what it knows. Skills that need no target have one that is always content.</summary>
[ScriptFamily("SkillTargetFinderLua")]
public class SkillTargetFinder : ISkillTargetFinder
{
    public virtual bool IsTargetFound() => false;
    public virtual bool InputFind(float p1, float p2, float p3, float p4) => false;
    public virtual bool AutoFind(string option) => false;
    [ScriptHook(otherwise = true)] public virtual bool CheckCurTarget() => false;
    [ScriptHook(otherwise = false)] public virtual bool ExistAnyTarget() => true;
    [NotForScripts] public virtual string WhyNobody() => Say("SkillTargetNoFound");
    public virtual Unit? GetUnit() => null;
    public virtual int GetMultiUnitCount() => 0;
    public virtual Unit? GetMultiUnit(int index) => null;
    public virtual Vector3 GetPoint() => default;
    public virtual Bounds GetArea() => default;
    public virtual Vector4 GetSpecialTargetData() => default;

    protected static string Say(string reason) => VaelLocalization.GetScene("BattleMsg", reason);
}

/// <summary>Makes finders by the class that a skill names.</summary>
public class SkillTargetFinderFactory
{
    /// <param name="caller">Whose card it is: a friend's skill looks out from here.</param>
    public static ISkillTargetFinder? Create(string clazz, Skill skill, Unit caller)
    {
        SkillTargetFinder? finder = null;
        if (!LuaUtils.SmartCreate<SkillTargetFinder>(clazz, type => finder = (SkillTargetFinder)Activator.CreateInstance(type, skill, caller)!,
            lua => finder = new SkillTargetFinderLuaBridge(lua, skill, caller)))
            VaelLog.Warning("Create SkillTargetFinder fail" + clazz);
        return finder;
    }
}
