using System.Xml;

/// <summary>The skills that a part brings.</summary>
public class SkillInfoList
{
    public List<SkillInfo> skillInfos = [];

    /// <summary>A part has no skill twice.</summary>
    public bool CanAdd(string name, int quality) => !Exists(s => s.name == name);

    public bool Exists(Predicate<InfoSkill> match) => skillInfos.Exists(s => match(s.infoSkill));

    // From the part, when it loads.
    public void Clear() { }
    public void LoadXml_Fix(XmlElement? skillsNode, Part part) { }
    public void LoadXml_StarUpUnlock(XmlElement? skillsNode, Part part) { }
    public void LoadXml_Captain(XmlElement? skillsNode, Part part, bool isEnable) { }
    public void Load_InstructionSkills(PlayerData player, Part part) { }
    public void Load_Affix(DataPart? dataPart, Part part) { }

    // From each recalculation, in this order.
    public void LoadChar(Part part) { }
    public void ApplySkillGenericAttr(Unit? unit, Part part) { }
}
