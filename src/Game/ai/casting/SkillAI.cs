/// <summary>Decides when a unit casts its skills, and on whom.</summary>
[ScriptFamily("SkillAILua")]
public abstract class SkillAI
{
    [NotForScripts] public virtual void New(Unit unit) { }

    public virtual void Init() { }

    /// <summary>Each frame.</summary>
    public virtual void Update() { }

    /// <summary>The skill can be cast now. True when it was.</summary>
    public virtual bool OnSkillReady(Skill skill) => false;
}

/// <summary>Casts whatever it can, on whomever the skill finds by itself.</summary>
public class SkillAIAutoAlways : SkillAI
{
    public override bool OnSkillReady(Skill skill) => skill.defaultTargetFinder?.AutoFind("") == true && skill.Cast();
}

public partial class SkillAILuaBridge
{
    public SkillAILuaBridge(string className, Unit unit) => Create(className, unit);
}
