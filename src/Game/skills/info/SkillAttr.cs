/// <summary>The named numbers of a skill. Read them in OnNew, OnInit or when a cast begins, and keep them in fields.</summary>
public class SkillAttr
{
    public const int CooldownFactor = 100;

    public Param info = [];
    public Dictionary<string, float> attr = [], attrBase = [], attrLimit = [];
    public int attackCount, attackCountBase, attackCountCharAdd;

    public float Get(string name, float defaultValue = 0) => 0;
    public float GetBase(string name) => 0;
    public void Load(SkillInfo skillInfo, Unit? unit, bool detail = false) { }
    public void Clear() { }
}
