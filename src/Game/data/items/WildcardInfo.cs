using System.Xml.Serialization;

/// <summary>
/// A definition for one name or, written "Blueprint.*", for every name that begins so. What follows in such a name is the
/// name of something else, of the kind that <see cref="relation"/> tells.
/// </summary>
public abstract class WildcardInfo<T> where T : WildcardInfo<T>
{
    public static Dictionary<string, T> itemDict = [];

    /// <summary>In the order of the file: the first that fits is taken.</summary>
    public static List<T> itemDictWildcard = [];

    [XmlAttribute, IsName, HasOwnTexts] public string name = "";
    [XmlAttribute] public string relation = "", prefixType = "";
    [XmlAttribute] public bool serverDelete, clientDisable;
    [XmlIgnore] public bool isWildcard;

    /// <summary>What stands before the first dot; empty for a name of one piece.</summary>
    protected string kind => isWildcard || name.Contains('.') ? name.Split('.')[0] : "";

    public bool isRelation => relation != "" && prefixType != "";

    /// <summary>"Laser" for "Blueprint.Laser".</summary>
    public virtual string GetRelationTargetName(string name) => isRelation ? AfterPrefix(name) : name;

    /// <summary>"Part.Laser" for "Blueprint.Laser".</summary>
    public string GetRelationTargetGenericFullName(string name) => isRelation ? $"{relation}.{GetRelationTargetName(name)}" : name;

    protected static void Fill(IEnumerable<T> definitions)
    {
        itemDict = [];
        itemDictWildcard = [];
        foreach (var info in definitions)
        {
            if (info.name.EndsWith(".*", StringComparison.Ordinal))
            {
                info.isWildcard = true;
                info.prefixType = info.name = info.name[..^2];
                itemDictWildcard.Add(info);
                if (info.relation == "")
                    Complain("wildcard relation is empty", info);
            }
            else if (!itemDict.TryAdd(info.name, info))
            {
                Complain("same name info found", info);
                continue;
            }

            info.OnLoaded();
        }

        Tables.SetNames(typeof(T), [.. itemDict.Keys, .. itemDictWildcard.Select(w => w.name + ".*")],
            $"Data/Define/{typeof(T).Name["Info".Length..]}.xml");
    }

    public static bool Has(string name) => Find(name) is not null;

    protected static T? Find(string name) =>
        itemDict.TryGetValue(name, out var own) ? own : Tables.First(itemDictWildcard, name, static (w, name) => w.Covers(name));

    protected static void Complain(string what, T info) => VaelLog.Error($"{typeof(T).Name} Init: {what}:{info.name}");

    /// <summary>A name without the prefix stands for itself.</summary>
    protected string AfterPrefix(string name) => name.StartsWith(prefixType + ".", StringComparison.Ordinal) ? name[(prefixType.Length + 1)..] : name;

    private bool Covers(string other) => other.Length > name.Length && other[name.Length] == '.' && other.StartsWith(name, StringComparison.Ordinal);

    /// <summary>Works out what follows from the name and the attributes.</summary>
    protected abstract void OnLoaded();
}
