/// <summary>The skills of a unit, and which of them keep each other from being cast.</summary>
public class SkillList
{
    public bool isInPreparing;
    public List<Skill> skills = [];

    public void Add(Unit unit, Part part, SkillInfoList skillInfos) { }
    public void Init() { }
    public void Update() { }
    public void Leave(bool isDie) { }
    public void Free() { }
    public void Delete() { }
    public void ClearOnRecalc() { }

    /// <summary>Those whose casts it broke. The next ban fills the same list.</summary>
    public List<Skill> Forbid(float time) => [];

    public int Count() => 0;
    public Skill? Get(int index) => null;
    public Skill? Get(string name) => null;
    public Skill? GetLike(string name) => null;
    public List<Skill> GetCarrierList() => [];
    public List<Skill> GetFrigateList() => [];

    // From the skills: one name and one group at a time.
    public bool IsExclusiveLocked(string name, string exclusiveName) => false;
    public void ExclusiveLock(string name, string exclusiveName) { }
    public void ExclusiveUnlock(string name, string exclusiveName) { }
}
