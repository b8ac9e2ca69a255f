using System.Xml.Serialization;

/// <summary>One skill that a unit, a part or a card can cast: a file in Data/Info/Skill, known by its file name.</summary>
[XmlRoot("Skill")]
[HasText("Skill", when = nameof(hasOwnName)), HasText("SkillDesc", when = nameof(hasOwnWords)), HasAsset(typeof(Sprite), "GUI/SkillIcon", when = nameof(hasOwnIcon))]
[HasAsset(typeof(Sprite), "GUI/BattleCard", when = nameof(isUseModeCard))]
public partial class InfoSkill
{
    private static Dictionary<string, InfoSkill> _skills = [];

    [XmlIgnore] public string name = "";
    [XmlElement("Controller")] public Controller controller = new();
    [XmlElement("Specific")] public Specific specific = new();
    [XmlElement("Category")] public Category category = new();
    [XmlElement("Generic")] public Generic generic = new();
    [XmlElement("CastEffect")] public CastEffect castEffect = new();
    [XmlElement("Misc")] public Misc misc = new();
    [XmlElement("Target")] public Target target = new();

    /// <summary>Settings of the skill's class.</summary>
    [XmlElement("Info")] public Param info = [];

    // Numbers by name: at level 1, more for each level, more for each star.
    [XmlElement("AttrBase")] public Param attrBase = [];
    [XmlElement("AttrLevelUp")] public Param attrLevelUp = [];
    [XmlElement("AttrStarUp")] public Param attrStarUp = [];

    /// <summary>The most that a number can be; a negative limit is the least.</summary>
    [XmlElement("AttrLimit")] public Param? attrLimit;

    /// <summary>Numbers that gain from those of the unit: the ones that grow with levels, unless given.</summary>
    [XmlElement("AttrGain")] public Param? attrGain;

    [XmlElement("AttrSpecialUp")] public Param? attrSpecialUp;
    [XmlElement("GainUnitSummaryAttr")] public GainUnitSummaryAttr[]? gainUnitSummaryAttr;
    [XmlElement("EffectList")] public InfoEffectList infoEffectList = [];
    [XmlElement("UseCombinList")] public InfoUseCombinList infoUseCombinList = [];

    public static bool Init()
    {
        _skills = [];
        return Tables.LoadAll<InfoSkill>("Data/Info/Skill", Add) && HasSkills();
    }

    public static InfoSkill? Get(string name) => Tables.Find(_skills, name, "Get skill info fail: ");

    private static void Add(string name, InfoSkill skill)
    {
        skill.name = name;
        skill.Check(name);
        skill.attrGain ??= skill.attrLevelUp;
        _skills.Add(name, skill);
    }

    private static bool HasSkills()
    {
        if (_skills.Count > 0)
            return true;
        VaelLog.Error("InfoSkill Init fail(null)");
        return false;
    }
}
