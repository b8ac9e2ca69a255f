using System.Xml.Serialization;

/// <summary>What items and states have in common: numbers by which the server calls them, and a second set, "Sc", in a file of its own.</summary>
public abstract class PlayerValueInfo
{
    /// <summary>Unique within its set.</summary>
    [XmlAttribute] public int id;

    [XmlAttribute] public bool serverDelete, clientDisable;
    [XmlIgnore] public bool isSc;

    protected static bool Load<TList, T>(string file, Action<TList, Dictionary<int, T>, Dictionary<int, T>> use)
        where TList : VaelXmlDictionary_Item<T> where T : PlayerValueInfo
    {
        TList all = null!;
        return Tables.Load<TList>("Data/Define", file, list => all = list)
            && Tables.Load<TList>("Data/Define", "Sc" + file, list =>
            {
                foreach (var (name, info) in list)
                {
                    info.isSc = true;
                    all.Add(name, info);
                }

                Tables.SetNames(typeof(T), all.Keys);
                var sets = all.Values.ToLookup(info => info.isSc);
                use(all, sets[false].ToDictionary(info => info.id), sets[true].ToDictionary(info => info.id));
            });
    }
}
