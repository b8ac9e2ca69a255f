/// <summary>The skills of a unit, and which of them keep each other from being cast.</summary>
public class SkillList
{
    /// <summary>While one prepares no other begins.</summary>
    public bool isInPreparing;

    public List<Skill> skills = [];

    private readonly HashSet<string> _locked = [];
    private readonly List<Skill> _broken = [];

    /// <summary>Of several skills of one name only the best stays, unless its definition allows more.</summary>
    public void Add(Unit unit, Part part, SkillInfoList skillInfos)
    {
        foreach (var info in skillInfos.skillInfos)
            if (info.valid && (info.infoSkill.specific.allowMulti || IsBest(info)) && SkillFactory.CreateAndNew(info, unit, part) is { } skill)
                skills.Add(skill);
    }

    /// <summary>One that was made elsewhere.</summary>
    public void AddSpecial(Skill skill) => skills.Add(skill);

    public void Init()
    {
        foreach (var skill in skills)
            skill.Init();
        Unlock();
    }

    public void Update()
    {
        // A cast may build the unit anew.
        for (var i = 0; i < skills.Count; i++)
            skills[i].Update();
    }

    public void Leave(bool isDie)
    {
        foreach (var skill in skills)
            skill.Leave(isDie);
        Unlock();
    }

    public void Free()
    {
        foreach (var skill in skills)
            skill.Free();
        Unlock();
    }

    public void Delete()
    {
        foreach (var skill in skills)
            skill.Delete();
        skills.Clear();
        Unlock();
    }

    public void ClearOnRecalc()
    {
        foreach (var skill in skills)
        {
            skill.StateLeave();
            skill.Free();
            skill.Delete();
        }
        skills.Clear();
        Unlock();
    }

    /// <summary>Those whose casts it broke. The next ban fills the same list.</summary>
    public List<Skill> Forbid(float time)
    {
        _broken.Clear();
        foreach (var skill in skills)
            if (skill.Forbid(time))
                _broken.Add(skill);
        return _broken;
    }

    public int Count() => skills.Count;
    public Skill? Get(int index) => index >= 0 && index < skills.Count ? skills[index] : null;
    public Skill? Get(string name) => skills.Find(s => s.name == name);
    public Skill? GetLike(string name) => skills.Find(s => s.name.Contains(name, StringComparison.Ordinal));
    public List<Skill> GetCarrierList() => skills.FindAll(s => s.useMode == SkillUseMode.Carrier);
    public List<Skill> GetFrigateList() => skills.FindAll(s => s.useMode == SkillUseMode.Frigate);

    // From the skills: one name and one group at a time.
    public bool IsExclusiveLocked(string name, string exclusiveName) => _locked.Contains(name) || exclusiveName != "" && _locked.Contains(exclusiveName);

    public void ExclusiveLock(string name, string exclusiveName)
    {
        _locked.Add(name);
        if (exclusiveName != "")
            _locked.Add(exclusiveName);
    }

    public void ExclusiveUnlock(string name, string exclusiveName)
    {
        _locked.Remove(name);
        _locked.Remove(exclusiveName);
    }

    private void Unlock()
    {
        _locked.Clear();
        isInPreparing = false;
    }

    /// <summary>Makes room for it.</summary>
    private bool IsBest(SkillInfo info)
    {
        var rank = ConstCore.GetGenericLevel(info.level, info.star);
        if (skills.Exists(s => s.name == info.name && s.genericLevel >= rank))
            return false;
        foreach (var worse in skills.FindAll(s => s.name == info.name))
        {
            skills.Remove(worse);
            worse.Delete();
        }
        return true;
    }
}
