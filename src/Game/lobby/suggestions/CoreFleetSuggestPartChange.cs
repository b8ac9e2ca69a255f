/// <summary>Fits a suggested part, as it is or raised as far as the money goes, in one go.</summary>
public static class CoreFleetSuggestPartChange
{
    public static VaelRequest? Fit(CoreCustomUnitPartAnalyticSlotInfo place, bool raises)
    {
        var (part, unit) = (place.suggest!, place.unit);
        var giver = place.giver;
        var levelUp = raises ? LevelUp(unit, part) : new(part, 0, 0, 0);
        if (giver != null ? !PartFitting.Exchange(part, giver, unit, place.slot) : part.isInstalled || !PartFitting.Install(part, unit, place.slot))
            return null;
        List<DataCustomUnit> changed = giver != null ? [unit.dataCustomUnit!, giver.dataCustomUnit!] : [unit.dataCustomUnit!];
        List<DataPartList.PartLevelUp> levelUps = levelUp.levelAdd > 0 ? [levelUp] : [];
        List<DataPartList.PartUserFlagSet> seen = part.isNew ? [new() { part = part, userFlag = part.CalcUserFlag_New_Unset() }] : [];
        var request = DataAPI.FleetSuggest_PartChange(seen, levelUps, changed, new AccountChange(AccountType.Money, levelUp.moneyCost));

        // The stored level: the server may have refused.
        if (place.slot.partPlugin.Live() is { } built)
            built.SetLevel(part.level);
        unit.Recalc();
        return request;
    }

    /// <summary>The levels that the part can have now, maybe none, and their price.</summary>
    /// <param name="credit">As if the player had so much more money.</param>
    public static DataPartList.PartLevelUp LevelUp(CustomUnit unit, DataPart part, int credit = 0)
    {
        if (CoreCustomUnitPartAnalytic.IsBorrowed(part, unit))
            return new(part, 0, 0, 0);
        CorePartOper.CalcLevelUp(unit, part, -1, -credit, 0, out var levels, out var money, out var power, out _, onlyLevelUpWithoutLock: true);
        return new(part, levels, money, power);
    }
}
