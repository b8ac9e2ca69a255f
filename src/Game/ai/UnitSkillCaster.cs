/// <summary>Casts the skills of units that have no cards.</summary>
public class UnitSkillCaster(Unit unit, string unitSkillAIName)
{
    public readonly Unit unit = unit;
    public readonly string unitSkillAIName = unitSkillAIName;

    public void Init() { }
    public void Update() { }
}
