using System.Xml;

/// <summary>The skills that a part brings.</summary>
public class SkillInfoList
{
    public List<SkillInfo> skillInfos = [];

    /// <summary>Shown, but not in force: a captain's, on a hero who is none.</summary>
    public List<SkillInfo> skillInfosDisable = [];

    public SkillInfo this[int index] => skillInfos[index];
    public int Count => skillInfos.Count;
    public int totalCountForShow => skillInfos.Count(s => !IsLaunch(s)) + skillInfosDisable.Count;

    /// <summary>What launches small craft or escorts.</summary>
    public SkillInfo? GetCarrierSkillInfo() => skillInfos.Find(IsLaunch);

    public void Add(IPartProperty part, string name, int quality, int levelAdd, int starAdd, string remark, bool isInDisableList = false)
    {
        var info = new SkillInfo(part, name, quality, levelAdd, starAdd, remark) { valid = !isInDisableList };
        if (info.infoSkill is not null)
            (isInDisableList ? skillInfosDisable : skillInfos).Add(info);
    }

    /// <summary>Once only, and none that no table knows.</summary>
    public void AddForShow(string name, IPartProperty part, string remark)
    {
        if (!Contain(name))
            Add(part, name, -1, 0, 0, remark);
    }

    public void Delete(string name)
    {
        foreach (var list in (List<SkillInfo>[])[skillInfos, skillInfosDisable])
        {
            list.FindAll(s => s.name == name).ForEach(static s => s.Release());
            list.RemoveAll(s => s.name == name);
        }
    }

    public bool Contain(string name) => skillInfos.Exists(s => s.name == name);
    public bool CanAdd(string name, int quality) => !Contain(name);

    // What one of those in force is.
    public bool CantainCategory(SkillCategory category) => Any(s => s.category.category == category);
    public bool ContainSkillHasCooldown() => Any(static s => s.isCooldown);
    public bool ContainSkillHasCardPointCost() => Any(static s => s.isCardPointCost);
    public bool ContainSkillHasMaxCastCount() => Any(static s => s.hasMaxCastCount);
    public bool ContainSkillHasInstruction() => Any(static s => s.isInstruction);
    public bool ContainIsInstructionCharTarget(string target) => Any(s => s.isInstruction && s.IsInstructionCharTarget(target));
    public bool ContainSkillCanLevelUp() => Any(static s => s.canLevelUp);
    public bool ContainSkillCanAttrGain() => Any(static s => s.canAttrGain);
    public bool ContainSkillIsAttack() => Any(static s => s.isAttack);
    public bool ContainSkillIsMedic() => Any(static s => s.isMedic);
    public bool ContainSkillIsUnitMedic() => Any(static s => s.isUnitMedic);
    public bool ContainSkillIsShieldMedic() => Any(static s => s.isShieldMedic);
    public bool ContainSkillCanSpecialUp() => Any(static s => s.canSpecialUp);
    public bool ContainSkillIsAttackCount() => Any(static s => s.hasAttackCount);
    public bool ContainSkillIsDuration() => Any(static s => s.isDuration);
    public bool ContainCharTarget(string target) => Any(s => s.IsCharTarget(target));

    /// <summary>From the part, at its end.</summary>
    public void Release()
    {
        skillInfos.ForEach(static s => s.Release());
        skillInfosDisable.ForEach(static s => s.Release());
    }

    // From the part, when it loads.
    public void Clear()
    {
        Release();
        skillInfos.Clear();
        skillInfosDisable.Clear();
    }

    /// <summary>What a part has by its definition, wherever it sits.</summary>
    public void Load(IPartProperty part, PartDefine.Item? partItem = null)
    {
        partItem ??= PartDefine.GetItem(part.name);
        LoadXml_Fix(partItem?.nodeFixSkillList, part);
        if (part.quality > 0 && part.star >= ConfigPartGrowth.StarUpUnlockCharCondition[0])
            LoadXml_StarUpUnlock(partItem?.nodeStarUpUnlockSkillList, part);
    }

    public void LoadXml_Fix(XmlElement? skillsNode, IPartProperty part)
    {
        foreach (var skill in SkillsIn(skillsNode))
            if (PartQuality.QualityReadAndCheck(part.quality, skill.GetAttribute("quality"), part.name, out var quality))
                Add(part, skill, quality, SkillInfo.Remark_Fix);
    }

    public void LoadXml_StarUpUnlock(XmlElement? skillsNode, IPartProperty part)
    {
        var stars = ConfigPartGrowth.StarUpUnlockCharCondition;
        foreach (var skill in SkillsIn(skillsNode))
        {
            var condition = NumbersOf(skill).condition;
            if (condition is < 1 or > 5)
                VaelLog.Error($"part[{part.name}] _StarUpUnlock condition error, condition=[{condition}]");
            else if (stars[condition - 1] >= 1 && part.star >= stars[condition - 1])
                Add(part, skill, part.quality, SkillInfo.Remark_Fix);
        }
    }

    /// <summary>The names of those that wake with exactly so many stars.</summary>
    public static IEnumerable<string> WakingAt(int star, XmlElement? skillsNode) =>
        from skill in SkillsIn(skillsNode)
        where ConfigPartGrowth.StarUpUnlockCharCondition.ElementAtOrDefault(NumbersOf(skill).condition - 1) == star
        select skill.GetAttribute("name");

    public void LoadXml_Captain(XmlElement? skillsNode, IPartProperty part, bool isEnable)
    {
        foreach (var skill in SkillsIn(skillsNode))
            Add(part, skill, part.quality, SkillInfo.Remark_Captain, !isEnable);
    }

    public void Load_InstructionSkills(PlayerData player, IPartProperty part)
    {
        foreach (var name in player.instructionSkills)
            Add(part, name, 0, 0, 0, SkillInfo.Remark_Instruction);
    }

    public void Load_Affix(DataPart? dataPart, IPartProperty part)
    {
        foreach (var id in dataPart?.affixIds ?? [])
            if (InfoAffix.Get(id) is not { active: true } affix)
                VaelLog.Debug($"Load_Affix: affix not found or unactive : {dataPart!.id}:{id}");
            else if (affix.type == InfoAffix.Type.Skill)
                Add(part, affix.skillName, affix.quality, affix.skillLevelAdd, 0, $"{SkillInfo.Remark_Affix}.{affix.id}");
    }

    // From each recalculation, in this order.
    public void LoadChar(Part part)
    {
        foreach (var skill in skillInfos)
            part.charList.GetCharSkillGain(skill);
    }

    public void ApplySkillGenericAttr(Unit? unit, Part part)
    {
        foreach (var skill in skillInfos)
            skill.ApplySkillAttr(unit, part);
    }

    private bool Any(Predicate<InfoSkill> test) => skillInfos.Exists(s => test(s.infoSkill));

    private static bool IsLaunch(SkillInfo skill) => skill.useMode is SkillUseMode.Carrier or SkillUseMode.Frigate;

    private static IEnumerable<XmlElement> SkillsIn(XmlElement? list) => list is null ? [] : list.ChildNodes.OfType<XmlElement>().Where(e => e.Name == "Skill");

    private static Numbers NumbersOf(XmlElement skill)
    {
        var numbers = new Numbers();
        Values.Fill(numbers, skill);
        return numbers;
    }

    private void Add(IPartProperty part, XmlElement skill, int quality, string remark, bool isInDisableList = false)
    {
        var numbers = NumbersOf(skill);
        Add(part, skill.GetAttribute("name"), quality, numbers.levelAdd, numbers.starAdd, remark, isInDisableList);
    }

    /// <summary>What a definition says of one skill.</summary>
    public sealed class Numbers
    {
        [Value] public int levelAdd, starAdd;

        /// <summary>Which of the steps in stars wakes it: 1 to 5.</summary>
        [Value] public int condition;
    }
}
