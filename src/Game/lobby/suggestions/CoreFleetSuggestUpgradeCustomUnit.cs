/// <summary>Raises a hull and all parts on its ship, one after the other, as far as the money goes.</summary>
public class CoreFleetSuggestUpgradeCustomUnit(CustomUnit unit)
{
    private const string Message = "CustomUnitUpgradeAll";

    private readonly DtrlFleetSuggestUpgrade _plan = new();

    public CustomUnit unit { get; private set; } = unit;

    /// <summary>What has stopped parts so far.</summary>
    public CorePartOper.LevelUpLimitType totalLimitType { get; private set; }

    private IEnumerable<DataPart> parts => PartsOf(unit);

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

    public void Reset(CustomUnit? unit)
    {
        this.unit = unit.Live() ?? this.unit;
        _plan.Clear();
        totalLimitType = CorePartOper.LevelUpLimitType.None;
    }

    /// <summary>Whether one part could have one level.</summary>
    /// <param name="limitByLevel">All parts are as high as they can be.</param>
    public bool CanUpgrade(out string msg, out bool limitByLevel)
    {
        var limits = CorePartOper.LevelUpLimitType.None;
        msg = "";
        limitByLevel = false;
        foreach (var part in parts)
        {
            if (CorePartOper.CalcLevelUp(unit, part, 1, 0, 0, out _, out _, out _, out var limit, onlyLevelUpWithoutLock: true))
                return true;
            limits |= limit;
        }

        limitByLevel = limits == CorePartOper.LevelUpLimitType.None;
        msg = Why(limits);
        return false;
    }

    /// <summary>Plans it. Nothing changes before <see cref="Commit"/>.</summary>
    /// <param name="upgradeComplete">No part is left behind.</param>
    /// <param name="msgConfirm">Asks the player, and names the price.</param>
    public bool Do(out bool upgradeComplete, out string msgResult, out string msgConfirm)
    {
        Reset(null);
        foreach (var part in parts)
        {
            if (CorePartOper.CalcLevelUp(unit, part, -1, _plan.moneyCost, _plan.powerCost, out var levels,
                out var money, out var power, out var limit, onlyLevelUpWithoutLock: true))
                _plan.Add(part, levels, money, power);
            totalLimitType |= limit;
        }

        upgradeComplete = _plan.partLevelUps.Count > 0 && totalLimitType == CorePartOper.LevelUpLimitType.None;
        if (_plan.partLevelUps.Count == 0)
        {
            msgResult = msgConfirm = Why(totalLimitType);
            return false;
        }

        var how = upgradeComplete ? "_Complete" : totalLimitType.HasFlag(CorePartOper.LevelUpLimitType.ByMoney) ? "_UncompleteByMoney" : "_UncompleteByPower";
        var (price, highest) = (VaelAmount.FormatThousandSeparated(_plan.moneyCost), _plan.partLevelUps.Max(up => up.part.level + up.levelAdd));
        msgResult = VaelLocalization.FormatSceneType("Msg", Message + how, price, highest);
        msgConfirm = VaelLocalization.FormatSceneType("Msg", $"{Message}Confirm{how}", price, highest);
        return true;
    }

    /// <summary>Buys what was planned. The ship shows what is stored then, whatever the answer.</summary>
    public VaelRequest? Commit()
    {
        var request = _plan.Commit(autoClear: true);
        ShowLevels(unit);
        return request;
    }

    private static string Why(CorePartOper.LevelUpLimitType limits) => VaelLocalization.GetScene("Msg",
        limits.HasFlag(CorePartOper.LevelUpLimitType.ByMoney) ? "NoEnoughMoney"
            : limits.HasFlag(CorePartOper.LevelUpLimitType.ByPower) ? "NoEnoughPower"
            : Message + "_NoNeed");
}
