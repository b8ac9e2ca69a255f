using System.Xml.Serialization;

public enum ZTTalentTechType
{
    LightAttackAdd, LightHpAdd, LightSpeedUp, LightDodge, MiddleAttackAdd, MiddleHpAdd, MiddleDefencePenetrate, MiddleCrit,
    HeavyAttackAdd, HeavyHpAdd, HeavyHP, HeavyShield, CommonBasePowerUp, CommonBuildPointRecoverAdd, CommonSkillPointRecoverAdd,
    CommonBuildPointInit, CommonReinforceLight, CommonReinforceMiddle, CommonReinforceHeavy, CommonTurretGetSkillPoint,
    CommonAntiDamageAdd, CritProbAdd, CritAttackAddPercent, Greed, AllDefenceAddPercent, AllAttackAddPercent,
}

/// <summary>The branches of the tree of technologies.</summary>
public enum ZTTalentTechClassify
{
    HeavyUnit,
    LightUnit,
    MiddleUnit,
    Common,
}

/// <summary>A technology that the player raises with talent points. It makes all ships of some classes better.</summary>
[XmlRoot("Tech")]
public class InfoTalentTech
{
    [XmlAttribute, IsInTemplate("GUI/Page/Technology", "Tree")] public ZTTalentTechType type;
    [XmlAttribute] public int id;
    [XmlAttribute] public ZTTalentTechClassify classify;
    [XmlAttribute, AtMost(DataTalentTechList.HighestDigit)] public int maxLevel;

    /// <summary>Of the first bonus at level 0, and of the others for each level.</summary>
    [XmlAttribute] public float value, value2, value3;

    /// <summary>
    /// What must be raised before: "ClassifyAll", "Classify" with a branch, or a technology.
    /// <see cref="frontParam"/> is the sum of its levels.
    /// </summary>
    [XmlAttribute] public string front = "";
    [XmlAttribute] public int frontParam;

    [XmlAttribute] public float valueLevelUpAdd, value2LevelUpAdd, value3LevelUpAdd;
}

/// <summary>All technologies. Players store their levels as one digit for each, in this order.</summary>
[XmlRoot("ZTTalentTechDefine")]
public class ZTTalentTechDefine
{
    public static ZTTalentTechDefine inst = new();

    [XmlElement("Tech")] public List<InfoTalentTech> techs = [];

    public static bool Init() => Tables.Load<ZTTalentTechDefine>("Data/Define", "TalentTech", table => inst = table);

    public static InfoTalentTech? Get(ZTTalentTechType techType) => Tables.First(inst.techs, techType, static (t, type) => t.type == type);
    public static InfoTalentTech? Get(int id) => Tables.First(inst.techs, id, static (t, id) => t.id == id);

    public static void RunTechCharFunc(ZTTalentTechType techType, int techLevel, PlayerGlobalChars chars) =>
        ZTTechFunc.RunTechCharFunc(Get(techType), techLevel, chars);
}
