using System.Xml;

/// <summary>The skills that a part brings.</summary>
public class SkillInfoList
{
    public List<SkillInfo> skillInfos = [];

    /// <summary>Shown, but not in force: a captain's, on a hero who is none.</summary>
    public List<SkillInfo> skillInfosDisable = [];

    public int totalCountForShow => skillInfos.Count(s => !IsLaunch(s)) + skillInfosDisable.Count;

    /// <summary>What launches small craft or escorts.</summary>
    public SkillInfo? GetCarrierSkillInfo() => skillInfos.Find(IsLaunch);

    public void Add(IPartProperty part, string name, int quality, int levelAdd, int starAdd, string remark, bool isInDisableList = false)
    {
        var info = new SkillInfo(part, name, quality, levelAdd, starAdd, remark) { valid = !isInDisableList };
        if (info.infoSkill is not null)
            (isInDisableList ? skillInfosDisable : skillInfos).Add(info);
    }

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
            var condition = VaelXmlUtils.ReadAttrInt(skill, "condition", 0);
            if (condition is < 1 or > 5)
                VaelLog.Error($"part[{part.name}] _StarUpUnlock condition error, condition=[{condition}]");
            else if (stars[condition - 1] >= 1 && part.star >= stars[condition - 1])
                Add(part, skill, part.quality, SkillInfo.Remark_Fix);
        }
    }

    /// <summary>The names of those that wake with exactly so many stars.</summary>
    public static IEnumerable<string> WakingAt(int star, XmlElement? skillsNode) =>
        from skill in SkillsIn(skillsNode)
        where ConfigPartGrowth.StarUpUnlockCharCondition.ElementAtOrDefault(VaelXmlUtils.ReadAttrInt(skill, "condition", 0) - 1) == star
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

    private static bool IsLaunch(SkillInfo skill) => skill.useMode is SkillUseMode.Carrier or SkillUseMode.Frigate;

    private static IEnumerable<XmlElement> SkillsIn(XmlElement? list) => list is null ? [] : list.ChildNodes.OfType<XmlElement>().Where(e => e.Name == "Skill");

    private void Add(IPartProperty part, XmlElement skill, int quality, string remark, bool isInDisableList = false) =>
        Add(part, skill.GetAttribute("name"), quality,
            VaelXmlUtils.ReadAttrInt(skill, "levelAdd", 0), VaelXmlUtils.ReadAttrInt(skill, "starAdd", 0), remark, isInDisableList);
}
