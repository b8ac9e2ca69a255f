/// <summary>Fits suggested parts and raises them as far as the money goes. All that was added goes out as one request.</summary>
public class CoreFleetSuggestPartChange
{
    public DtrlFleetSuggestPartChange dtrlFleetSuggestPartChange { get; } = new();

    /// <summary>The ship has the part at once; it is stored with <see cref="Commit"/>. A part that sits elsewhere by now stays there, but is no longer new.</summary>
    public void Add(CoreCustomUnitPartAnalyticSlotInfo slotPartInfo, bool upgrade)
    {
        var (unit, part, plan) = (slotPartInfo.unit, slotPartInfo.suggest!, dtrlFleetSuggestPartChange);
        if (WorldData.parts.all.GetValueOrDefault(part.id) != part)
            return;
        var built = CorePartOper.Install(unit, slotPartInfo.slot, part, saveAndRecalcAtOnce: false);
        plan.AddUnit(unit.dataCustomUnit!);
        var (levels, money, power) = (0, 0, part.powerCost);
        if (upgrade && built != null)
            CorePartOper.CalcLevelUp(unit, part, -1, plan.moneyCost, plan.powerCost, out levels, out money, out power, out _, onlyLevelUpWithoutLock: true);
        if (plan.AddPartInstallAndLevelUp(part, levels, money, power))
            built!.SetLevel(part.level + levels);
    }

    /// <summary>The ships show what is stored then, whatever the answer.</summary>
    public VaelRequest? Commit()
    {
        var ships = dtrlFleetSuggestPartChange.customUnits.ConvertAll(static ship => UnitSources.GetCustomUnit(ship.id)!);
        ships.ForEach(static ship => ship.SaveSlots());
        var request = dtrlFleetSuggestPartChange.Commit(autoClear: true);
        ships.ForEach(CoreFleetSuggestUpgradeCustomUnit.ShowLevels);
        return request;
    }

    public void Clear() => dtrlFleetSuggestPartChange.Clear();
}
