/// <summary>The parts of one player, by their numbers.</summary>
public class DataPartList
{
    public Dictionary<int, DataPart> all { get; } = [];

    /// <summary>Null for an unknown number.</summary>
    public DataPart? Get(int id) => all.GetValueOrDefault(id);

    /// <summary>Gives the part the lowest free number.</summary>
    public void AddInList(DataPart partData)
    {
        partData.id = FreeId.In(all);
        all.Add(partData.id, partData);
    }
}

/// <summary>The ships that one player built, by their numbers.</summary>
public class DataCustomUnitList
{
    public Dictionary<int, DataCustomUnit> all { get; } = [];

    /// <inheritdoc cref="DataPartList.AddInList"/>
    public void AddInList(DataCustomUnit unit)
    {
        unit.id = FreeId.In(all);
        all.Add(unit.id, unit);
    }
}

/// <summary>The ready-made ships of one side in battle, by their names.</summary>
public class DataPrefabUnitList
{
    public Dictionary<string, DataPrefabUnit> dict = [];

    /// <summary>The first one of a name stays.</summary>
    public void AddInList(DataPrefabUnit unit) => dict.TryAdd(unit.prefabUnitName, unit);

    /// <summary>Null for an unknown name.</summary>
    public DataPrefabUnit? GetOrCreate(PlayerData player, string prefabUnitName, int level, int star) =>
        dict.GetValueOrDefault(prefabUnitName) ?? PrefabUnitDefine.CreateUnitAndParts(player, prefabUnitName, level, star);
}

internal static class FreeId
{
    public static int In<T>(Dictionary<int, T> taken)
    {
        var id = 1;
        while (taken.ContainsKey(id))
            id++;
        return id;
    }
}
