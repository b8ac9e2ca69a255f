using System.Xml;
using System.Xml.Serialization;

/// <summary>A kind of pilot, who makes one or two values of his unit better.</summary>
[XmlRoot("Item")]
public class InfoDriver
{
    // For units that are built of parts.
    private static readonly List<string> _skillPilots =
        ["Skill", "SkillDefencePenetrate", "SkillArmorPenetrate", "SkillResistancePenetrate", "SkillCritProbAdd", "SkillCritAttackAddPercent"];

    private static VaelXmlDictionary_Item<InfoDriver> _drivers = [];
    private static readonly Dictionary<string, List<string>> _driverAllows = [];

    [XmlAttribute, HasText("Driver")] public string name = "";
    [XmlAttribute, HasAsset(typeof(Sprite), "GUI/DriverIcon")] public string icon = "";

    /// <summary>Weight in the draw of a new pilot.</summary>
    [XmlAttribute] public float prob;

    /// <summary>At level 1 without stars, and for each level after that.</summary>
    [XmlAttribute, HasText("Char")] public CharType charType;
    [XmlAttribute] public float valueBase, valueLevelAdd;

    [XmlAttribute, HasText("Char")] public CharType charType2;
    [XmlAttribute] public float valueBase2, valueLevelAdd2;

    /// <summary>What a unit must be, all of it: "Attack|Light". "None" fits no unit.</summary>
    [XmlAttribute] public string category = "";

    /// <summary>Units that ask for versions take only those; empty fits all.</summary>
    [XmlAttribute] public string version = "";

    public static bool Init() => Tables.Load<VaelXmlDictionary_Item<InfoDriver>>("Data/Define", "Driver", all =>
    {
        _drivers = all;
        _driverAllows.Clear();
    });

    public static bool Has(string name) => _drivers.ContainsKey(name);
    public static InfoDriver Get(string name) => _drivers[name];

    public static List<string> GetSkillAllowList(string name) => _skillPilots;

    /// <summary>The pilots who can fly a simple unit.</summary>
    public static List<string> GetAllowList(string unitName)
    {
        if (!_driverAllows.TryGetValue(unitName, out var names))
            _driverAllows[unitName] = names = SimpleUnitDefine.GetAllowDrivers(unitName) is { } wanted ? [.. Fitting(wanted)] : [];
        return names;
    }

    /// <summary>Those whom chance sends for a unit.</summary>
    public static List<string> GetComing(GenericType type, string genericName) =>
        (type == GenericType.SimpleUnit ? GetAllowList(genericName) : GetSkillAllowList(genericName)).FindAll(name => Has(name) && Get(name).prob > 0);

    /// <summary>A pilot for a unit, by chance; null when nobody comes.</summary>
    public static InfoDriver? RandomDriver(GenericType type, string genericName)
    {
        var draw = new VaelWeightEvent<string>();
        foreach (var name in GetComing(type, genericName))
            draw.AddEvent(name, Get(name).prob);
        return draw.Get() is { } drawn ? Get(drawn) : null;
    }

    private static IEnumerable<string> Fitting(XmlElement wanted)
    {
        var versions = VaelXmlUtils.ReadAttrStrList(wanted, "version", '|', ["N"]);
        var categories = wanted.ChildNodes.OfType<XmlElement>().Select(e => e.GetAttribute("category")).Where(c => c != "").ToList();
        return from pilot in _drivers.Values
               where pilot.category != "None" && pilot.category.Split('|').All(categories.Contains)
               where pilot.version == "" || versions.Contains(pilot.version)
               select pilot.name;
    }
}
