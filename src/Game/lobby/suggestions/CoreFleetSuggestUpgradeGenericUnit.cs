/// <summary>Raises a kind of craft as far as the money goes.</summary>
public static class CoreFleetSuggestUpgradeGenericUnit
{
    public static bool CanUpgrade(string unitName, ref CorePartOper.LevelUpLimitType totalLimitType) =>
        WorldData.units.Get(unitName) is { } unit && CanUpgrade(unit, ref totalLimitType);

    /// <summary>Whether it could have one level.</summary>
    /// <param name="totalLimitType">Takes up what stops it.</param>
    public static bool CanUpgrade(DataGenericUnitEx unit, ref CorePartOper.LevelUpLimitType totalLimitType)
    {
        var can = CoreGenericUnitOper.CalcLevelUp(unit, 1, 0, out _, out _, out var limit);
        totalLimitType |= limit;
        return can;
    }

    public static bool Do(DtrlFleetSuggestUpgrade dtrl, string unitName, ref CorePartOper.LevelUpLimitType totalLimitType) =>
        WorldData.units.Get(unitName) is { } unit && Do(dtrl, unit, ref totalLimitType);

    /// <summary>Plans it.</summary>
    /// <inheritdoc cref="CanUpgrade(DataGenericUnitEx, ref CorePartOper.LevelUpLimitType)"/>
    public static bool Do(DtrlFleetSuggestUpgrade dtrl, DataGenericUnitEx unit, ref CorePartOper.LevelUpLimitType totalLimitType)
    {
        var can = CoreGenericUnitOper.CalcLevelUp(unit, -1, dtrl.moneyCost, out var levels, out var money, out var limit);
        totalLimitType |= limit;
        return can && dtrl.Add(unit.name, levels, money);
    }
}
