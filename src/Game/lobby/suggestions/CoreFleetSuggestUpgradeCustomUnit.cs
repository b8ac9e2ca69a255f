using LevelUpLimitType = CorePartOper.LevelUpLimitType;

/// <summary>Raises a hull and all parts on its ship, one after the other, as far as the money goes.</summary>
public partial class CoreFleetSuggestUpgradeCustomUnit(CustomUnit unit)
{
    /// <summary>What has stopped parts since the last <see cref="Reset"/>.</summary>
    public LevelUpLimitType totalLimitType;

    public CustomUnit unit { get; private set; } = unit;
    public DtrlFleetSuggestUpgrade dtrlFleetSuggetUpgrade { get; } = new();

    /// <summary>The hull first, then the parts in the order of their places.</summary>
    public static IEnumerable<DataPart> PartsOf(CustomUnit unit) =>
        from id in (int[])[unit.dataCustomUnit!.rootId, .. unit.dataCustomUnit.slots.Select(slot => slot.id)]
        where id > 0
        let part = WorldData.parts.Get(id)
        where part is not null
        select part;

    /// <summary>Has the ship follow what is stored of its parts.</summary>
    public static void ShowLevels(CustomUnit unit)
    {
        foreach (var part in unit.allParts)
            part.SetLevel(part.dataPart!.level);
        unit.Recalc();
    }

    public static bool CanUpgrade(int id, ref LevelUpLimitType totalLimitType) => CanUpgrade(UnitSources.GetCustomUnit(id)!, ref totalLimitType);

    /// <summary>Whether one part could have one level.</summary>
    /// <param name="totalLimitType">What stops them all.</param>
    public static bool CanUpgrade(CustomUnit unit, ref LevelUpLimitType totalLimitType)
    {
        totalLimitType = LevelUpLimitType.None;
        foreach (var part in PartsOf(unit))
            if (_CanPartLevelUp(unit, part, ref totalLimitType))
                return true;
        return false;
    }

    public static bool Do(DtrlFleetSuggestUpgrade dtrl, int id, ref LevelUpLimitType totalLimitType) =>
        Do(dtrl, UnitSources.GetCustomUnit(id)!, ref totalLimitType);

    /// <summary>Plans all levels that the money reaches for.</summary>
    /// <param name="totalLimitType">Takes up what stops parts.</param>
    public static bool Do(DtrlFleetSuggestUpgrade dtrl, CustomUnit unit, ref LevelUpLimitType totalLimitType)
    {
        var isAny = false;
        foreach (var part in PartsOf(unit))
            isAny |= _PartLevelUp(dtrl, unit, part, ref totalLimitType);
        return isAny;
    }

    public static bool _CanPartLevelUp(CustomUnit unit, DataPart dataPart, ref LevelUpLimitType totalLimitType)
    {
        var can = CorePartOper.CalcLevelUp(unit, dataPart, 1, 0, 0, out _, out _, out _, out var limit, onlyLevelUpWithoutLock: true);
        totalLimitType |= limit;
        return can;
    }

    public static bool _PartLevelUp(DtrlFleetSuggestUpgrade dtrl, CustomUnit unit, DataPart dataPart, ref LevelUpLimitType totalLimitType)
    {
        var can = CorePartOper.CalcLevelUp(unit, dataPart, -1, dtrl.moneyCost, dtrl.powerCost,
            out var levels, out var money, out var power, out var limit, onlyLevelUpWithoutLock: true);
        totalLimitType |= limit;
        return can && dtrl.Add(unit.dataCustomUnit!, dataPart, levels, money, power);
    }

    public void Reset(CustomUnit? unit)
    {
        this.unit = unit.Live() ?? this.unit;
        dtrlFleetSuggetUpgrade.Clear();
        totalLimitType = LevelUpLimitType.None;
    }

    /// <inheritdoc cref="CanUpgrade(CustomUnit, ref LevelUpLimitType)"/>
    /// <param name="limitByLevel">All parts are as high as they can be.</param>
    public bool CanUpgrade(out string msg, out bool limitByLevel)
    {
        var limits = LevelUpLimitType.None;
        var can = CanUpgrade(unit, ref limits);
        limitByLevel = !can && limits == LevelUpLimitType.None;
        msg = can ? "" : Why(limits, PartsOf(unit));
        return can;
    }

    /// <summary>Plans it. Nothing changes before <see cref="Commit"/>.</summary>
    /// <param name="upgradeComplete">No part is left behind.</param>
    /// <param name="msgConfirm">Asks the player, and names the price.</param>
    public bool Do(out bool upgradeComplete, out string msgResult, out string msgConfirm)
    {
        dtrlFleetSuggetUpgrade.Clear();
        Do(dtrlFleetSuggetUpgrade, unit, ref totalLimitType);
        return Tell(dtrlFleetSuggetUpgrade, totalLimitType, PartsOf(unit), out upgradeComplete, out msgResult, out msgConfirm);
    }

    /// <summary>Buys what was planned. The ship shows what is stored then, whatever the answer.</summary>
    public VaelRequest? Commit()
    {
        var request = dtrlFleetSuggetUpgrade.Commit(autoClear: true);
        ShowLevels(unit);
        return request;
    }
}
