/// <summary>A ship that is built of parts: which part sits in which slot.</summary>
public class DataAssembleUnit(DataPartList parts)
{
    /// <summary>The hull; 0 for none.</summary>
    public int rootId;

    public List<SSlot> slots = [];
    public DataPartList parts = parts;

    public record struct SSlot(string name, int id);

    private DataPart? root => parts.all.GetValueOrDefault(rootId);

    public int GetStar() => root?.star ?? 0;
    public int GetLevel() => root?.level ?? 0;
    public string GetMainFrameName() => root?.name ?? "";

    public virtual int GetScore()
    {
        var score = root?.score ?? 0;
        foreach (var slot in slots)
            score += parts.all.GetValueOrDefault(slot.id)?.score ?? 0;
        return score;
    }

    /// <summary>What one more level costs for all parts that may have one.</summary>
    public int GetLevelUpMoneyCost()
    {
        var cost = 0;
        foreach (var id in slots.Select(slot => slot.id).Prepend(rootId))
            if (parts.all.GetValueOrDefault(id) is { } part && part.level < part.levelLimit)
                cost += part.GetLevelUpMoneyCost();
        return cost;
    }
}

/// <summary>A ship that comes ready-made, with its escorts.</summary>
public class DataPrefabUnit(DataPartList parts) : DataAssembleUnit(parts)
{
    public string prefabUnitName = "";
    public int level;
    public int star;
    public List<DataSubUnit> subUnits = [];

    public DataGenericUnit ToGenericData() => new(prefabUnitName, level, star);
}

/// <summary>The ready-made ships of one side in battle, by their names.</summary>
public class DataPrefabUnitList
{
    public Dictionary<string, DataPrefabUnit> dict = [];

    /// <summary>The first one of a name stays.</summary>
    public void AddInList(DataPrefabUnit unit) => dict.TryAdd(unit.prefabUnitName, unit);

    /// <summary>Null for an unknown name. A ship that is there is taken as it is, whatever its level.</summary>
    public DataPrefabUnit? GetOrCreate(PlayerData player, string prefabUnitName, int level, int star) =>
        Get(prefabUnitName) ?? PrefabUnitDefine.CreateUnitAndParts(player, prefabUnitName, level, star);

    public DataPrefabUnit? Get(string prefabUnitName) => dict.GetValueOrDefault(prefabUnitName);

    public void Clear() => dict.Clear();
}
