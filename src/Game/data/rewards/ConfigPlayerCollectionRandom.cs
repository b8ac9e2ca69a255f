using System.Xml.Serialization;

/// <summary>Collectables by chance: first a subclass of the wanted kind, then one thing in it.</summary>
[XmlRoot("PlayerCollectionRandom")]
public class ConfigPlayerCollectionRandom : ConfigTable<ConfigPlayerCollectionRandom>
{
    [XmlElement("WildcardKind")] public ConfigPlayerCollectionRandomWildcardKind[] wildcardKinds = [];

    /// <param name="subclassName">Empty for any.</param>
    /// <param name="amount">Below 1 for an amount by chance.</param>
    public static IReward? CreateRandom(string wildcardKindName, string subclassName = "", int amount = -1, int clevel = 0) =>
        Find("GetRandom", wildcardKindName)?.CreateRandom(subclassName, amount, clevel);

    /// <inheritdoc cref="CreateRandom"/>
    public static string CreateRandomName(string wildcardKindName, string subclassName = "") =>
        Find("GetRandomName", wildcardKindName)?.CreateRandomName(subclassName) ?? "";

    protected override void OnLoaded() =>
        Tables.SetNames(typeof(ConfigPlayerCollectionRandomWildcardKind), wildcardKinds.Select(k => k.name), "Data/Config/PlayerCollectionRandom.xml");

    private static ConfigPlayerCollectionRandomWildcardKind? Find(string asker, string name)
    {
        var kind = Array.Find(_.wildcardKinds, k => k.name == name);
        if (kind is null)
            VaelLog.Error($"ConfigPlayerCollectionRandom.{asker}: wildcardKindName not found: {name}");
        return kind;
    }
}

[XmlRoot("WildcardKind")]
public class ConfigPlayerCollectionRandomWildcardKind
{
    private readonly VaelWeightEvent<ConfigPlayerCollectionRandomSubclass> _weSubclass = new() { debug = true };
    private readonly VaelWeightEvent<string> _weSubclassName = new();

    [XmlElement("Subclass")] public ConfigPlayerCollectionRandomSubclass[] subclasses = [];

    [XmlAttribute, IsName] public string name { get; set; } = "";

    public string GetRandomSubclassName() => Draw(_weSubclassName, subclass => subclass.name) ?? "";
    public ConfigPlayerCollectionRandomSubclass? GetRandomSubclass() => Draw(_weSubclass, subclass => subclass);

    public string CreateRandomName(string subclassName = "") => Choose(subclassName)?.GetRandomItem()?.name ?? "";

    public IReward? CreateRandom(string subclassName = "", int amount = -1, int clevel = 0) =>
        Choose(subclassName) is { } subclass && subclass.GetRandomItem() is { } item
            ? new RewardPlayerCollection(item.name, amount < 1 ? subclass.GetAmount(clevel) : amount)
            : null;

    /// <summary>Filled anew each time: scripts may change the chances.</summary>
    private T? Draw<T>(VaelWeightEvent<T> table, Func<ConfigPlayerCollectionRandomSubclass, T> entry)
    {
        table.Clear();
        foreach (var subclass in subclasses)
            table.AddEvent(entry(subclass), subclass.prob);
        return table.Get();
    }

    private ConfigPlayerCollectionRandomSubclass? Choose(string subclassName)
    {
        if (string.IsNullOrEmpty(subclassName))
            return GetRandomSubclass();
        var subclass = Array.Find(subclasses, s => s.name == subclassName);
        if (subclass is null)
            VaelLog.Error($"ConfigPlayerCollectionWildcardKind.GetRandomItem: subclass not found: {subclassName}");
        return subclass;
    }
}

[XmlRoot("Subclass")]
public class ConfigPlayerCollectionRandomSubclass
{
    private readonly VaelWeightEvent<ConfigPlayerCollectionRandomItem> _weItem = new();

    [XmlElement("Item")] public ConfigPlayerCollectionRandomItem[] items = [];

    [XmlAttribute] public string name { get; set; } = "";
    [XmlAttribute] public float prob { get; set; }

    // Amounts at challenge level 0 and at 100.
    [XmlAttribute] public float min { get; set; } = -1;
    [XmlAttribute] public float max { get; set; }
    [XmlAttribute] public float clevelMinExp { get; set; }
    [XmlAttribute] public float clevelMaxExp { get; set; }

    [XmlAttribute] public int align { get; set; }

    public int GetAmount(int clevel = 0) => Align(CLevelDraw.Range(clevel, min, max, clevelMinExp, clevelMaxExp));
    public int GetAmount(int clevel, int min, int max) => Align(CLevelDraw.Range(clevel, min, max, clevelMinExp, clevelMaxExp));
    public int Align(int v) => VaelGrowthFormulaCalc.Align(v, align);

    public ConfigPlayerCollectionRandomItem? GetRandomItem()
    {
        if (_weItem.Count == 0)
            foreach (var item in items)
                _weItem.AddEvent(item, item.weight);
        if (_weItem.Count == 0)
            VaelLog.Error($"ConfigPlayerCollectionWildcardKind.GetInSubclass: subclass has no valid item: {name}");
        return _weItem.Get();
    }
}

[XmlRoot("Item")]
public class ConfigPlayerCollectionRandomItem
{
    [XmlAttribute] public float weight { get; set; }
    [XmlAttribute, RefersTo(typeof(InfoPlayerCollection)), IsNeeded] public string name { get; set; } = "";
}
