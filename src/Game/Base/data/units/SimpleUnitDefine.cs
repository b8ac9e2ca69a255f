/*
 * Holds a table of unit descriptions read from XML and answers questions about them by unit name.
 * Init must run first: it empties the table and builds one Item from each document, whose
 * constructor reads the marked fields and then works out those that depend on others. The static
 * lookups go through GetItem and replace a missing unit with a fallback, so callers need no check
 * of their own. Larger sections, such as weapon or skill list, are handed out as the XML elements
 * themselves, for other code to read.
 */
using System.Xml;

/// <summary>Units that come whole, not built of a player's parts: fighters, drones, frigates, towers, mines. Each is a file in Data/Define/SimpleUnit, known by its name.</summary>
public partial class SimpleUnitDefine
{
    /// <summary>
    /// Replaced as a whole by Init, so an Item fetched earlier is not the one that a lookup gives
    /// after a reload.
    /// </summary>
    private static Dictionary<string, Item> _units = [];

    public static bool Init()
    {
        _units = [];
        // The indexer overwrites, so if a name came twice, the later document would win without an
        // error.
        return Tables.LoadAllDocs<SimpleUnitDefine>("Data/Define/SimpleUnit", (name, document) => _units[name] = new Item(name, document));
    }

    /// <summary>Null for an unknown name. The other lookups give an empty value then; none of them logs.</summary>
    public static Item? GetItem(string name) => _units.GetValueOrDefault(name);

    /// <summary>
    /// Light is for an unknown name only. A known unit without a MainFrame section gives None,
    /// which its constructor sets.
    /// </summary>
    public static DefenceType GetDefenceType(string name) => GetItem(name)?.defenceType ?? DefenceType.Light;
    public static UnitType GetUnitType(string name) => GetItem(name)?.unitType ?? UnitType.Small;
    public static UnitSimType GetUnitSimType(string name) => GetItem(name)?.unitSimType ?? UnitSimType.Combat;
    public static bool GetHasShield(string name) => GetItem(name)?.hasShield ?? false;
    public static bool GetShowHpBar(string name) => GetItem(name)?.showHpBar ?? false;
    public static int GetDefaultQuality(string name) => GetItem(name)?.quality ?? 0;
    public static string GetPositionCategory(string name) => GetItem(name)?.positionCategory ?? "";
    /// <summary>
    /// An unknown name gives one empty flag, not an empty array, the same as the field's initial
    /// value. For a known unit this is the Item's own array, so a change to it would show in later
    /// lookups.
    /// </summary>
    public static string[] GetPositionFlag(string name) => GetItem(name)?.positionFlag ?? [""];

    /// <summary>
    /// Both values come from a single lookup, so they belong to the same unit or are both empty.
    /// </summary>
    public static void GetAI(string name, out string unitAI, out string skillAI) =>
        (unitAI, skillAI) = GetItem(name) is { } unit ? (unit.unitAI, unit.skillAI) : ("", "");

    /// <summary>
    /// An unknown unit gives scale 0 and a clear colour, so check the name for "" before using the
    /// other two.
    /// </summary>
    public static void GetModelRef(string unitName, out string name, out float scale, out Color color)
    {
        var unit = GetItem(unitName);
        (name, scale, color) = (unit?.modelRefName ?? "", unit?.modelRefScale ?? 0, unit?.modelRefColor ?? Color.clear);
    }

    /// <summary>What the unit has in place of a hull, a weapon or a shield generator.</summary>
    public static XmlElement? GetInfo(string name, PartType partType) => partType switch
    {
        PartType.MainFrame => GetItem(name)?.nodeMainFrame,
        PartType.Weapon => GetItem(name)?.nodeWeapon,
        PartType.ShieldGen => GetItem(name)?.nodeShieldGen,
        _ => null,
    };

    /// <summary>
    /// Null at any missing step: unknown name, a part type that GetInfo does not map, no such
    /// section, or no AttrBase child in it.
    /// </summary>
    public static XmlElement? GetInfoAttrBase(string name, PartType partType) => GetInfo(name, partType)?["AttrBase"];
    public static XmlElement? GetInfoAttrLevelUp(string name, PartType partType) => GetInfo(name, partType)?["AttrLevelUp"];
    public static XmlElement? GetInfoAttrStarUp(string name, PartType partType) => GetInfo(name, partType)?["AttrStarUp"];
    public static XmlElement? GetInfoWeapon(string name) => GetItem(name)?.nodeWeapon;
    /// <summary>
    /// The engine has no section of its own at the top; it is a child of MainFrame, so a unit
    /// without a MainFrame has none.
    /// </summary>
    public static XmlElement? GetEngineInfo(string name) => GetItem(name)?.nodeMainFrame?["Engine"];
    public static XmlElement? GetFixSkillListNode(string name) => GetItem(name)?.nodeFixSkillList;
    public static XmlElement? GetFixCharListNode(string name) => GetItem(name)?.nodeFixCharList;
    public static XmlElement? GetAllowDrivers(string name) => GetItem(name)?.nodeAllowDrivers;

    /// <summary>
    /// The index picks one entry of what the unit launches, 0 being the first. The lookups below
    /// work alike and fall back to 0 or an empty text when At gives null.
    /// </summary>
    public static string GetCreateUnitName(string partName, int index = 0) => UnitCreate.At(GetItem(partName)?.unitCreates, index)?.unitName ?? "";
    public static int GetCreateUnitCount(string name, int index = 0) => UnitCreate.At(GetItem(name)?.unitCreates, index)?.unitCount ?? 0;
    public static string GetCreateUnitPositionType(string name, int index = 0) => UnitCreate.At(GetItem(name)?.unitCreates, index)?.positionType ?? "";
    public static float GetCreateUnitPositionFactor(string name, int index = 0) => UnitCreate.At(GetItem(name)?.unitCreates, index)?.positionDisOffset ?? 0;

    /// <summary>Null for a unit that launches nothing.</summary>
    public static string[]? GetAllCreateUnitName(string name) => GetItem(name) is { } unit ? unit.createUnitNames : [];

    /// <summary>One simple unit.</summary>
    public class Item
    {
        [HasText("Unit"), HasText("UnitShortName"), HasText("UnitDesc")] public string name;

        public readonly XmlDocument doc;

        /// <summary>One of <see cref="PositionCategory"/>.</summary>
        [StandsIn("Info"), HasAsset(typeof(Sprite), "GUI/CommonIcon/PositionCategoryIcon")]
        public string positionCategory = "Error";

        [StandsIn("Info", separator = '|')] public string[] positionFlag = [""];
        [StandsIn("Info", "shield")] public bool hasShield;
        [StandsIn("Info")] public bool showHpBar;
        [StandsIn("Info")] public int quality;
        [StandsIn("Info")] public string unitAI = "", skillAI = "";

        [StandsIn("MainFrame")] public UnitSimType unitSimType;
        [StandsIn("MainFrame")] public UnitType unitType = UnitType.Small;
        /// <summary>
        /// Light holds only while there is a MainFrame section; the constructor sets None
        /// otherwise.
        /// </summary>
        [StandsIn("MainFrame")] public DefenceType defenceType = DefenceType.Light;

        [StandsIn("Misc")] public string descTextKey = "";

        [StandsIn("ModelRef", "name"), RefersTo(typeof(InfoModel))] public string modelRefName = "";
        [StandsIn("ModelRef", "scale")] public float modelRefScale;
        [StandsIn("ModelRef", "color")] public Color modelRefColor;
        [StandsIn("ModelRef"), HasAsset(typeof(Sprite), "GUI/UnitIcon")] public string icon = "";

        // For those who load the unit's values, skills and characteristics.
        [StandsIn("MainFrame")] public XmlElement? nodeMainFrame;
        [StandsIn("Weapon", names = "@bullet"), RefersTo(typeof(InfoBullet))] public XmlElement? nodeWeapon;
        [StandsIn("ShieldGen")] public XmlElement? nodeShieldGen;
        [StandsIn("Armor")] public XmlElement? nodeArmor;
        [StandsIn("AllowDrivers")] public XmlElement? nodeAllowDrivers;
        [StandsIn("FixSkillList", names = "Skill/@name"), RefersTo(typeof(InfoSkill))] public XmlElement? nodeFixSkillList;
        [StandsIn("FixCharList")] public XmlElement? nodeFixCharList;

        /// <summary>What the unit launches; null for nothing.</summary>
        public readonly UnitCreate[]? unitCreates;

        /// <summary>
        /// The names from unitCreates in the same order, so one index fits both; null when that is
        /// null.
        /// </summary>
        public readonly string[]? createUnitNames;

        public Item(string name, XmlDocument doc)
        {
            (this.name, this.doc) = (name, doc);
            var root = doc.DocumentElement!;
            // Must come before the steps below, which test nodeMainFrame, icon and modelRefName as
            // read from the document.
            DocumentFields.Read(root, this, name);
            unitCreates = UnitCreate.ReadAll(root, defaultOffset: 0);
            createUnitNames = unitCreates?.Select(u => u.unitName).ToArray();
            if (nodeMainFrame is null)
                defenceType = DefenceType.None;
            // An icon named in the document wins. Without a ModelRef section the unit's own name
            // serves; otherwise the last piece of the model's path does: "a/b/Scout" gives
            // "Scout". A path without a slash stays whole, as LastIndexOf gives -1 and the slice
            // then starts at 0.
            if (icon == "")
                icon = root["ModelRef"] is null ? name : modelRefName[(modelRefName.LastIndexOf('/') + 1)..];
        }

        /// <summary>
        /// The first of the names, or null for a unit that launches nothing.
        /// </summary>
        public string? createUnitName => createUnitNames?[0];
    }
}
