public partial class DataGenericUnitList
{
    // What the tutorial leaves of a unit type.
    private const int TutorialBlueprints = 100;

    /// <summary>So many more levels for one type.</summary>
    /// <param name="moneyCost">For the caller's own sums.</param>
    public record struct UnitLevelUp(string name, int levelAdd, int moneyCost = 0);

    public void AS_BlueprintAdd(string name, int count, JsonNode data)
    {
        if (count < 1 || Get(name) is not { } unit)
            return;
        RecordBlueprints(unit, count, data.NeedArray("blueprintAdds"));
        SetBlueprint(unit, AmountMath.Add(unit.blueprint, count));
    }

    public bool ASRollback_BlueprintAdd(string name, int count)
    {
        if (count < 1)
            return true;
        if (Get(name) is not { } unit)
            return false;
        if (unit.blueprint < count)
            return Refuse("BlueprintCost");
        unit.blueprint -= count;
        return true;
    }

    public bool AS_BlueprintCost(string name, int count, JsonNode data)
    {
        if (count < 1)
            return true;
        if (Get(name) is not { } unit)
            return false;
        if (unit.blueprint < count)
            return Refuse("BlueprintCost");
        RecordBlueprints(unit, count, data.NeedArray("blueprintCosts"));
        SetBlueprint(unit, unit.blueprint - count);
        return true;
    }

    public bool AS_LevelUp(string name, int levelAdd, JsonNode reqData)
    {
        if (Get(name) is not { } unit)
            return false;
        if (!CanLevelUp(unit, levelAdd))
            return Refuse("LevelUp");
        reqData["unitLevelUp"] = LevelRecord(unit, levelAdd);
        SetLevel(unit, unit.level + levelAdd);
        ZTWorldData.Call_ZTWorldData2_OnGenericUnitLevelUp([unit], [levelAdd]);
        return true;
    }

    public bool AS_LevelUp(List<UnitLevelUp> unitLevelUps, JsonNode reqData)
    {
        if (unitLevelUps.Count == 0)
        {
            VaelLog.Error("DataGenericUnitList.LevelUp: unitLevelUps.Count == 0");
            return false;
        }

        return DataChange.All(reqData, () =>
        {
            var records = reqData.NeedArray("unitLevelUps");
            var applied = new List<(DataGenericUnitEx unit, int levelAdd)>();
            foreach (var (name, levelAdd, _) in unitLevelUps)
            {
                if (levelAdd < 1)
                    continue;
                if (Get(name) is not { } unit)
                    return false;
                if (!CanLevelUp(unit, levelAdd))
                    return Refuse("LevelUp");
                records.Add(LevelRecord(unit, levelAdd));
                SetLevel(unit, unit.level + levelAdd);
                applied.Add((unit, levelAdd));
            }

            ZTWorldData.Call_ZTWorldData2_OnGenericUnitLevelUp([.. applied.Select(a => a.unit)], [.. applied.Select(a => a.levelAdd)]);
            return true;
        });
    }

    public bool AS_Unlock(string name, JsonNode reqData)
    {
        if (Get(name) is not { } unit)
            return false;
        if (unit.isUnlock)
            return Refuse("Unlock");
        SetLevel(unit, 1);
        reqData["unitId"] = unit.id;
        ZTWorldData.Call_ZTWorldData2_OnGenericUnitAdd(unit);
        return true;
    }

    /// <summary>Back to research, with blueprints to try it.</summary>
    public bool AS_TutorialSet(string name, JsonNode reqData)
    {
        if (Get(name) is not { } unit)
            return false;
        SetLevel(unit, 0);
        SetBlueprint(unit, TutorialBlueprints);
        reqData["unitId"] = unit.id;
        return true;
    }

    internal void AddBlueprints(ChangeRecord record)
    {
        var unit = Find(record, "id");
        record.Old("old", unit.blueprint);
        SetBlueprint(unit, AmountMath.Add(unit.blueprint, record.Amount()));
    }

    internal void CostBlueprints(ChangeRecord record)
    {
        var unit = Find(record, "id");
        record.Old("old", unit.blueprint);
        record.Refuse(unit.blueprint < record.Amount(), "too few blueprints");
        SetBlueprint(unit, unit.blueprint - record.Amount());
    }

    internal void LevelUp(ChangeRecord record)
    {
        var unit = Find(record, "id");
        record.Old("oldLevel", unit.level);
        record.Refuse(!CanLevelUp(unit, record.Amount("levelAdd")), "no unit reaches this level");
        SetLevel(unit, unit.level + record.Amount("levelAdd"));
    }

    // All that these two say is the number of the type.
    internal void Unlock(ChangeRecord record)
    {
        var unit = FindByNumber(record);
        record.Refuse(unit.isUnlock, "unlocked already");
        SetLevel(unit, 1);
    }

    internal void TutorialSet(ChangeRecord record)
    {
        var unit = FindByNumber(record);
        SetLevel(unit, 0);
        SetBlueprint(unit, TutorialBlueprints);
    }

    private static JsonNode LevelRecord(DataGenericUnitEx unit, int levelAdd) => new() { ["id"] = unit.id, ["oldLevel"] = unit.level, ["levelAdd"] = levelAdd };

    private static void RecordBlueprints(DataGenericUnitEx unit, int count, JsonNode records)
    {
        if (!AmountMath.Merge(records, "id", unit.id, count))
            records.Add(new JsonNode { ["id"] = unit.id, ["name"] = unit.name, ["old"] = unit.blueprint, ["amount"] = count });
    }

    private static void SetBlueprint(DataGenericUnitEx unit, int count)
    {
        var old = unit.blueprint;
        DataChange.OnUndo(() => unit.blueprint = old);
        unit.blueprint = count;
    }

    private static void SetLevel(DataGenericUnitEx unit, int level)
    {
        var old = unit.level;
        DataChange.OnUndo(() => unit.level = old);
        unit.level = level;
    }

    private static bool CanLevelUp(DataGenericUnitEx unit, int levelAdd) => AmountMath.Add(unit.level, levelAdd) <= ConfigCommon._.GenericUnitMaxLevel;

    private static bool Refuse(string operation)
    {
        VaelLog.Error($"DataGenericUnitList.{operation}: Exception to data control");
        return false;
    }

    private DataGenericUnitEx Find(ChangeRecord record, string idKey) => record.Find(_byId.GetValueOrDefault(record.Int(idKey)), "unit type");
    private DataGenericUnitEx FindByNumber(ChangeRecord record) => record.Find(_byId.GetValueOrDefault(record.json.asInt), "unit type");
}
