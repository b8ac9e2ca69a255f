public partial class SkillLuaBridge
{
    public SkillLuaBridge(string className) => Create(className, this);
}
