using System.Xml.Serialization;

/// <summary>A unit that the player can unlock with blueprints, and how often they turn up.</summary>
[XmlRoot("Research")]
public class InfoGenericUnitResearch
{
    public static InfoGenericUnitResearchList researchDict = [];

    // By chance, with the weight of each. Nothing fills those of skills and turrets: they give null.
    public static readonly VaelWeightEvent<string> weAllRandom = new(), weUnitRandom = new(), weSkillRandom = new(), weTurretRanom = new(),
        weNormalRandom = new(), weRadiantRandom = new(), weEliteRandom = new();

    [XmlAttribute, RefersTo(typeof(SimpleUnitDefine), when = nameof(genericType), value = GenericType.SimpleUnit)] public string name = "";
    [XmlAttribute, IsAlone, AtLeast(1)] public int id;
    [XmlAttribute] public GenericType genericType;

    /// <summary>Blueprints that it takes.</summary>
    [XmlAttribute] public int unlockCount;

    [XmlAttribute] public int cost;
    [XmlAttribute] public float prob;
    [XmlAttribute] public float levelCostFactor = 1;
    [XmlAttribute] public float sort;
    [XmlAttribute] public UnitRarity rarity;

    public static bool Init() => Tables.Load<InfoGenericUnitResearchList>("Data/Define", "GenericUnitResearch", all =>
    {
        researchDict = all;
        VaelWeightEvent<string>[] pools = [weAllRandom, weUnitRandom, weSkillRandom, weTurretRanom, weNormalRandom, weRadiantRandom, weEliteRandom];
        foreach (var pool in pools)
            pool.Clear();
        foreach (var unit in all.Values)
            unit.AddToPools();
    });

    public static InfoGenericUnitResearch? Get(string name, bool showDebug = true) =>
        showDebug ? Tables.Find(researchDict, name, "Get InfoGenericUnitResearch fail: ") : researchDict.GetValueOrDefault(name);

    public static bool Has(string name) => researchDict.ContainsKey(name);

    /// <summary>Only for units that come whole; those built of parts are named by their owners.</summary>
    public static string GetNameText(string name) => Get(name)?.genericType == GenericType.SimpleUnit ? SimpleUnitDefine.GetNameText(name) : "";

    /// <inheritdoc cref="GetNameText"/>
    public static string GetInfoDesc(string name) => Get(name)?.genericType == GenericType.SimpleUnit ? SimpleUnitDefine.GetDescText(name) : "";

    public static string? GetAllRandom() => weAllRandom.Get();
    public static string? GetUnitRandom() => weUnitRandom.Get();
    public static string? GetSkillRandom() => weSkillRandom.Get();
    public static string? GetTurretRanom() => weTurretRanom.Get();
    public static string? GetNormalRandom() => weNormalRandom.Get();
    public static string? GetRadiantRandom() => weRadiantRandom.Get();
    public static string? GetEliteRandom() => weEliteRandom.Get();

    private void AddToPools()
    {
        weAllRandom.AddEvent(name, prob);
        if (genericType == GenericType.SimpleUnit)
            weUnitRandom.AddEvent(name, prob);
        var pool = rarity switch
        {
            UnitRarity.Normal => weNormalRandom,
            UnitRarity.Radiant => weRadiantRandom,
            UnitRarity.Elite => weEliteRandom,
            _ => null,
        };
        pool?.AddEvent(name, prob);
    }
}

[XmlRoot("GenericUnitResearchList")]
public class InfoGenericUnitResearchList : VaelXmlDictionary_Item<InfoGenericUnitResearch>;
