using System.Xml;

/// <summary>All parts that ships are built of: hulls, weapons, shield generators and modules. Each is a file in Data/Define/Part, known by its name.</summary>
public partial class PartDefine
{
    private static Dictionary<string, Item> _parts = [];

    public static bool Init()
    {
        _parts = [];
        ClearPickTables();
        return Tables.LoadAllDocs<PartDefine>("Data/Define/Part", (name, document) =>
        {
            var part = _parts[name] = new Item(name, document);

            // Whoever gets these wrong has the part all the same, but nobody finds it by chance.
            DocumentFields.ReadLate(document.DocumentElement!, part);
            AddToPickTables(part);
        });
    }

    public static bool Exists(string name) => _parts.ContainsKey(name);

    /// <summary>Null for an unknown name. The other lookups give an empty value then; none of them logs.</summary>
    public static Item? GetItem(string name) => _parts.GetValueOrDefault(name);

    /// <param name="quality">Only those that a part of this quality has; all when it is left out, or not known yet.</param>
    public static IEnumerable<InfoSkill> GetSkills(string partName, int? quality = null) =>
        from skill in GetItem(partName)?.nodeFixSkillList?.SelectNodes("Skill")?.Cast<XmlElement>() ?? []
        where quality is null or < 0 || PartQuality.QualityReadAndCheck(quality.Value, skill.GetAttribute("quality"), partName, out _)
        let info = InfoSkill.Get(skill.GetAttribute("name"))
        where info is not null
        select info;

    public static void TraversalEvent(Action<Item> action)
    {
        foreach (var part in _parts.Values)
            action(part);
    }

    /// <summary>Below 0 for parts that get their quality when they are made.</summary>
    public static int GetQuality(string partName, out bool isRandomDefine)
    {
        var quality = GetItem(partName)?.quality ?? 0;
        isRandomDefine = quality < 0;
        return quality;
    }

    public static bool IsRandomDefine(string partName) => GetItem(partName)?.quality < 0;

    public static PartType GetType(string partName) => GetItem(partName)?.partType ?? PartType.Error;
    public static PartSub GetSub(string partName) => GetItem(partName)?.partSub ?? PartSub._Error;
    public static void GetPartTypeInfo(string partName, out PartType type, out PartSub sub) => (type, sub) = (GetType(partName), GetSub(partName));

    public static string GetSub2(string partName) => GetItem(partName)?.partSub2 ?? "";

    /// <summary>What parts of these kinds are told apart by, besides their kind.</summary>
    public static IEnumerable<string> AllSub2(params PartSub[] kinds) =>
        (from part in _parts.Values where part.partSub2 != "" && kinds.Contains(part.partSub) select part.partSub2).Distinct();

    public static string GetPackage(string partName) => GetItem(partName)?.package ?? "";
    public static string GetPartSetName(string partName) => GetItem(partName)?.partSet ?? "";
    public static string GetIcon(string partName) => GetItem(partName)?.icon ?? "";
    public static string GetPositionCategory(string partName) => GetItem(partName)?.positionCategory ?? "";
    public static string[] GetPositionFlag(string partName) => GetItem(partName)?.positionFlag ?? [""];
    public static UnitSimType GetUnitSimType(string partName) => GetItem(partName)?.unitSimType ?? UnitSimType.Combat;

    public static void GetModelRef(string partName, out string name, out float scale, out Color color)
    {
        var part = GetItem(partName);
        name = part?.modelRefName ?? "";
        scale = part?.modelRefScale ?? 0;
        color = part?.modelRefColor ?? Color.clear;
    }

    public static XmlElement? GetInfo(string partName) => GetItem(partName)?.nodeInfo;
    public static XmlElement? GetInfoEngine(string partName) => GetInfo(partName)?["Engine"];
    public static XmlElement? GetInfoAttrBase(string partName) => GetInfo(partName)?["AttrBase"];
    public static XmlElement? GetInfoAttrLevelUp(string partName) => GetInfo(partName)?["AttrLevelUp"];
    public static XmlElement? GetInfoAttrStarUp(string partName) => GetInfo(partName)?["AttrStarUp"];
    public static XmlElement? GetStatPoint(string partName) => GetItem(partName)?.nodeStatPoint;

    public static int GetBaseValue(string partName) => GetItem(partName)?.baseValue ?? 0;
    public static int GetGenericScore(string partName) => GetItem(partName) is { } part ? part.genericScore < 0 ? part.baseValue : part.genericScore : 0;
    public static int GetPowerCost(string partName) => GetItem(partName)?.powerCost ?? 0;

    public static int GetMilitarySupplyCost(string partName, int unitLevel) =>
        GetItem(partName) is { } part ? part.militarySupplyCostBase + unitLevel * part.militarySupplyCostLevelUp : 0;

    public static string GetCreateUnitName(string partName, int index = 0) => UnitCreate.At(GetItem(partName)?.unitCreates, index)?.unitName ?? "";
    public static int GetCreateUnitCount(string partName, int index = 0) => UnitCreate.At(GetItem(partName)?.unitCreates, index)?.unitCount ?? 0;
    public static string GetCreateUnitPositionType(string partName, int index = 0) => UnitCreate.At(GetItem(partName)?.unitCreates, index)?.positionType ?? "";

    public static float GetCreateUnitPositionDisOffset(string partName, int index = 0) =>
        UnitCreate.At(GetItem(partName)?.unitCreates, index)?.positionDisOffset ?? 0;

    /// <summary>The part that launches this craft, rather one that is called after it; null if none does.</summary>
    public static string? FindLaunching(string unitName) =>
        _parts.Values.Where(part => part.createUnitNames?.Contains(unitName) == true).MaxBy(part => part.createUnitName == unitName)?.name;

    /// <summary>Null for a part that launches nothing.</summary>
    public static string[]? GetAllCreateUnitName(string partName) => GetItem(partName) is { } part ? part.createUnitNames : [];
}
