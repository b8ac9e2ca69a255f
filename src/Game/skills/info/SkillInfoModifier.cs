/// <summary>What a skill takes from the very ship that has it: whether it works there, and numbers.</summary>
[ScriptFamily("SkillInfoModifierLua")]
public class SkillInfoModifier
{
    /// <summary>Before the numbers of the skill are worked out.</summary>
    public virtual void OnGenericBaseLoad(Unit? unit, Part? part) { }

    /// <summary>After them: it may change them.</summary>
    public virtual void OnSkillAttrLoad(Unit? unit, Part? part) { }

    /// <param name="attrDict">What the description of the skill names, "{hp}", and the text for it.</param>
    public virtual void OnInfoTextShow(Unit? unit, Part? part, SkillAttr skillAttrDetail, Dictionary<string, string> attrDict) { }

    /// <summary>What the ship lacks.</summary>
    [NotForScripts] public virtual string GetNotValidDesc() => "";
}

public partial class SkillInfoModifierLuaBridge
{
    public SkillInfoModifierLuaBridge(string className, SkillInfo skillInfo) => Create(className, skillInfo);
}

/// <summary>Makes modifiers by the class that a skill names.</summary>
public static class SkillInfoModifierFactory
{
    public static SkillInfoModifier? Create(string clazz, SkillInfo skillInfo)
    {
        SkillInfoModifier? made = null;
        if (!LuaUtils.SmartCreate<SkillInfoModifier>(clazz, type => made = (SkillInfoModifier)Activator.CreateInstance(type, skillInfo)!,
            lua => made = new SkillInfoModifierLuaBridge(lua, skillInfo)))
            VaelLog.Warning("Create SkillInfoModifier fail" + clazz);
        return made;
    }
}
