using System.Xml.Serialization;

/// <summary>What items and states have in common: numbers by which the server calls them, and a second set, "Sc", in a file of its own.</summary>
public abstract class PlayerValueInfo
{
    /// <summary>Unique within its set.</summary>
    [XmlAttribute, AtLeast(1)] public int id;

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

                Tables.SetNames(typeof(T), all.Keys, $"Data/Define/{file}.xml");
                use(all, ById(isSc: false), ById(isSc: true));
            });

        Dictionary<int, T> ById(bool isSc)
        {
            var byId = new Dictionary<int, T>();
            foreach (var same in all.Where(entry => entry.Value.isSc == isSc).GroupBy(entry => entry.Value.id))
            {
                byId.Add(same.Key, same.First().Value);
                if (same.Count() > 1)
                    VaelLog.Error($"{(isSc ? "Sc" : "")}{file}: {string.Join(" and ", same.Select(entry => entry.Key))} have the same id {same.Key}");
            }

            return byId;
        }
    }
}
