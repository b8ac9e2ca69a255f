/// <summary>Fits a suggested part and raises it as far as the money goes, in one go.</summary>
public static class CoreFleetSuggestPartChange
{
    public static VaelRequest? Fit(CoreCustomUnitPartAnalyticSlotInfo place)
    {
        var (part, unit) = (place.suggest, place.unit);
        var levelUp = LevelUp(unit, part);
        if (part.isInstalled || !PartFitting.Install(part, unit, place.slot))
            return null;
        List<DataPartList.PartLevelUp> levelUps = levelUp.levelAdd > 0 ? [levelUp] : [];
        List<DataPartList.PartUserFlagSet> seen = part.isNew ? [new() { part = part, userFlag = part.CalcUserFlag_New_Unset() }] : [];
        var request = DataAPI.FleetSuggest_PartChange(seen, levelUps, [unit.dataCustomUnit!], new AccountChange(AccountType.Money, levelUp.moneyCost));

        // The stored level: the server may have refused.
        if (place.slot.partPlugin.Live() is { } built)
            built.SetLevel(part.level);
        unit.Recalc();
        return request;
    }

    /// <summary>The levels that the part can have now, maybe none, and their price.</summary>
    public static DataPartList.PartLevelUp LevelUp(CustomUnit unit, DataPart part)
    {
        CorePartOper.CalcLevelUp(unit, part, -1, 0, 0, out var levels, out var money, out var power, out _, onlyLevelUpWithoutLock: true);
        return new(part, levels, money, power);
    }
}
