/// <summary>
/// Raises the ships of the fleet with all their parts, and the craft that they launch, as far as the money goes. What is behind comes first, hulls
/// before the rest, and nothing runs ahead while something else has to wait for money.
/// </summary>
public class CoreFleetSuggestUpgrade
{
    private readonly DtrlFleetSuggestUpgrade _plan = new();

    public int moneyCost => _plan.moneyCost;

    /// <summary>Plans it. Nothing changes before <see cref="Commit"/>.</summary>
    public bool Do()
    {
        _plan.Clear();
        var ships = ZTFleetUseEditorUIEvent.ships;
        List<Growth> all =
        [
            .. from part in ships.SelectMany(CoreFleetSuggestUpgradeCustomUnit.PartsOf)
               where !part.isLock
               orderby part.type == PartType.MainFrame descending
               select new Growth(part.level, part.levelLimit, part.GetLevelUpMoneyCost, (levels, money) => _plan.Add(part, levels, money, 0)),
            .. from craft in WorldData.units.allUnitArray
               where craft.isUnlock && Array.Exists(ships, ship => ShipCraft.IsLaunchedBy(ship, craft.name))
               select new Growth(craft.level, CoreGenericUnitOper.highestLevel, level => CoreGenericUnitOper.GetLevelUpMoneyCost(craft, level),
                   (levels, money) => _plan.Add(craft.name, levels, money)),
        ];

        var (left, isShort) = (WorldData.account.money, false);
        for (var level = 1; level < WorldData.playerBase.level && !isShort; level++)
            foreach (var one in all.Where(one => one.level == level && level < one.limit))
            {
                var price = one.PriceAt(level);
                isShort |= price > left;
                if (price > left)
                    continue;
                left -= price;
                one.money += price;
                one.level++;
            }

        foreach (var one in all)
            one.Plan(one.level - one.from, one.money);
        return _plan.partLevelUps.Count + _plan.unitLevelUps.Count > 0;
    }

    /// <summary>Buys what was planned. The ships show what is stored then, whatever the answer.</summary>
    public VaelRequest? Commit()
    {
        var request = _plan.Commit(autoClear: true);
        foreach (var ship in ZTFleetUseEditorUIEvent.ships)
            CoreFleetSuggestUpgradeCustomUnit.ShowLevels(ship);
        return request;
    }

    /// <summary>A part or a kind of craft, and how far it comes.</summary>
    private sealed record Growth(int from, int limit, Func<int, int> PriceAt, Func<int, int, bool> Plan)
    {
        public int level = from, money;
    }
}
