public partial class SkillTargetFinderLuaBridge
{
    public SkillTargetFinderLuaBridge(string className, Skill skill, Unit caller) => Create(className, skill, caller);
}
