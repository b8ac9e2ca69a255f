/// <summary>Ships that come ready-made into battles: a file for each in Data/Define/PrefabUnit.</summary>
[HasText("PrefabUnit")]
public class PrefabUnitDefine
{
    private static Dictionary<string, UnitPlan> _units = [];

    public static bool Init()
    {
        _units = [];
        return Tables.LoadAllDocs<PrefabUnitDefine>("Data/Define/PrefabUnit", (name, document) => _units.Add(name, new UnitPlan(document)), "PrefabUnit");
    }

    public static List<string> GetAllPrefabUnitsName() => [.. _units.Keys];

    /// <summary>The beginning of a name is enough; and "Ember_Halberd_3" has the hull "MF_Halberd" without any definition.</summary>
    public static string GetMainFrameName(string prefabUnitName)
    {
        if ((_units.GetValueOrDefault(prefabUnitName) ?? FindByStart(prefabUnitName)) is { } unit)
            return unit.mainFrameName;
        if (prefabUnitName.Split('_') is [_, var hull, ..])
            return "MF_" + hull;
        VaelLog.Warning("PrefabUnitDefine.GetMainFrameName: define is not found: " + prefabUnitName);
        return "";
    }

    public static Sprite? GetMainFrameIcon(string prefabUnitName) => IconCacheManager.GetIcon("GUI/UnitIcon", GetMainFrameName(prefabUnitName));

    /// <summary>What the ship leaves behind; false for nothing.</summary>
    public static bool GetChestType(string prefabUnitName, out string type)
    {
        type = _units.GetValueOrDefault(prefabUnitName)?.chest ?? "";
        return type != "";
    }

    /// <summary>The set that the ship carries whole: its wreck shows how those parts are built. Null for none.</summary>
    public static InfoPartSet? GetPartSet(string prefabUnitName)
    {
        var parts = _units.GetValueOrDefault(prefabUnitName)?.places.Select(place => place.partName).ToHashSet() ?? [];
        return parts.Select(InfoPartSet.GetWithPartName).FirstOrDefault(set => set?.partNameList.All(part => parts.Contains(part.value)) == true);
    }

    /// <summary>Builds the ship for one side of a battle, without the parts that do not exist. Null for an unknown name.</summary>
    public static DataPrefabUnit? CreateUnitAndParts(PlayerData player, string prefabUnitName, int level, int star)
    {
        if (!_units.TryGetValue(prefabUnitName, out var plan))
        {
            VaelLog.Error("PrefabUnitDefine.CreateUnitAndParts: define is not found: " + prefabUnitName);
            return null;
        }

        var unit = new DataPrefabUnit(player.prefabParts) { prefabUnitName = prefabUnitName, level = level, star = star, subUnits = [.. plan.subUnits] };
        player.prefabUnits.AddInList(unit);
        foreach (var place in plan.places)
            if (place.CreatePart() is { } part)
            {
                part.level = level;
                part.star = star;
                place.Install(part, unit, Const.PREFAB_UNIT_ID);
            }

        return unit;
    }

    private static UnitPlan? FindByStart(string start) => _units.LastOrDefault(u => u.Key.StartsWith(start, StringComparison.Ordinal)).Value;
}
