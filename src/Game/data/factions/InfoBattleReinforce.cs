using System.Xml.Serialization;

/// <summary>What a reinforcement gives.</summary>
public enum BattleReinforceType
{
    _None,
    Char,

    /// <summary>Like Char, but whoever grants it gives the value too.</summary>
    VarChar,
    Skill,
    Buff,
}

/// <summary>One bonus of a reinforcement.</summary>
[XmlRoot("Sub")]
public class InfoBattleReinforceItem
{
    [XmlAttribute] public BattleReinforceType type;
    [XmlAttribute] public string buff = "";
    [XmlAttribute, RefersTo(typeof(InfoSkill))] public string skill = "";
    [XmlAttribute("char"), HasText("Char")] public CharType charType;

    /// <summary>At level 1.</summary>
    [XmlAttribute] public int value;

    [XmlAttribute] public float valueLevelAdd;

    public int GetValue(int level) => (int)(valueLevelAdd * (level - 1) + value);
}

/// <summary>A bonus for one side of a battle, which the player's permissions and variables grant.</summary>
[XmlRoot("Item")]
public class InfoBattleReinforce : InfoBattleReinforceItem
{
    private static InfoBattleReinforceList _reinforces = [];

    [XmlAttribute] public string name = "";
    [XmlAttribute] public string icon = "";

    /// <summary>Named beside the bonus as its source.</summary>
    [XmlAttribute, HasText("CharRemark")] public string provider = "";

    /// <summary>"All", "Carrier", "Light", "Heavy" or "Super".</summary>
    [XmlAttribute, HasForm("^(All|Carrier|Light|Heavy|Super)$", "Light")] public string target = "";

    [XmlElement("Sub")] public InfoBattleReinforceItem[] _sub = [];

    /// <summary>All its bonuses, its own one first.</summary>
    [XmlIgnore] public List<InfoBattleReinforceItem> items => field ??= [.. _sub.Prepend(this).Where(i => i.type != BattleReinforceType._None)];

    public static bool Init() => Tables.Load<InfoBattleReinforceList>("Data/Define", "BattleReinforce", list => _reinforces = list);

    public static InfoBattleReinforce? Get(string name) => Tables.Find(_reinforces, name, "Get InfoBattleReinforce fail: ");

    public static bool Has(string name) => _reinforces.ContainsKey(name);
}

[XmlRoot("BattleReinforceList")]
public class InfoBattleReinforceList : VaelXmlDictionary_Item<InfoBattleReinforce>;
