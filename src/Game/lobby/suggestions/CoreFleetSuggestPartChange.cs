/// <summary>Fits a suggested part and raises it as far as the money goes, in one go.</summary>
public static class CoreFleetSuggestPartChange
{
    public static VaelRequest? Fit(CoreCustomUnitPartAnalyticSlotInfo place)
    {
        var (part, unit) = (place.suggest!, place.unit);
        if (part.isInstalled || !PartFitting.Install(part, unit, place.slot))
            return null;
        List<DataPartList.PartLevelUp> levelUps = [];
        if (CorePartOper.CalcLevelUp(unit, part, -1, 0, 0, out var levels, out var money, out var power, out _, onlyLevelUpWithoutLock: true))
            levelUps.Add(new() { part = part, levelAdd = levels, moneyCost = money, powerCostAdd = power });
        List<DataPartList.PartUserFlagSet> seen = part.isNew ? [new() { part = part, userFlag = part.CalcUserFlag_New_Unset() }] : [];
        var request = DataAPI.FleetSuggest_PartChange(seen, levelUps, [unit.dataCustomUnit!], new AccountChange(AccountType.Money, money));

        // The stored level: the server may have refused.
        if (place.slot.partPlugin.Live() is { } built)
            built.SetLevel(part.level);
        unit.Recalc();
        return request;
    }
}
