using LevelUpLimitType = CorePartOper.LevelUpLimitType;

/// <summary>
/// Raises the ships of the fleet with all their parts, and the craft that they launch, as far as the money goes. What is behind comes first, hulls
/// before the rest, and nothing runs ahead while something else has to wait for money.
/// </summary>
public class CoreFleetSuggestUpgrade
{
    public DtrlFleetSuggestUpgrade dtrlFleetSuggetUpgrade { get; } = new();

    /// <summary>How many levels a part can still have, at most <paramref name="maxLevelAdd"/> if that is above 0. Adds their price, whatever the player has.</summary>
    public static int CalcPartLevelUpCost(DataPart dataPart, ref int moneyCost, int maxLevelAdd) => new Growth(dataPart).Price(ref moneyCost, maxLevelAdd);

    /// <inheritdoc cref="CalcPartLevelUpCost(DataPart, ref int, int)"/>
    public static int CalcPartLevelUpCost(CustomUnit unit, DataPart dataPart, ref int moneyCost, ref int powerCost, ref bool limitByPower, int maxLevelAdd) =>
        CalcPartLevelUpCost(dataPart, ref moneyCost, maxLevelAdd);

    /// <inheritdoc cref="CalcPartLevelUpCost(DataPart, ref int, int)"/>
    public static int CalcUnitLevelUpCost(DataGenericUnitEx unit, ref int cost, int maxLevelAdd) => new Growth(unit).Price(ref cost, maxLevelAdd);

    /// <summary>What it would take to have all of the fleet as high as it can be now.</summary>
    public static int CalcUpgradeAllCost()
    {
        var (cost, ships) = (0, ZTFleetUseEditorUIEvent.ships);
        foreach (var part in ships.SelectMany(CoreFleetSuggestUpgradeCustomUnit.PartsOf).Where(static part => !part.isLock))
            CalcPartLevelUpCost(part, ref cost, -1);
        foreach (var craft in CraftOf(ships))
            CalcUnitLevelUpCost(craft, ref cost, -1);
        return cost;
    }

    /// <param name="msg">Why not.</param>
    /// <param name="limitByLevel">All is as high as it can be.</param>
    public bool CanUpgrade(out string msg, out bool limitByLevel)
    {
        var can = Do(out _, out msg, out _);
        limitByLevel = !can && CalcUpgradeAllCost() == 0;
        if (can)
            msg = "";
        return can;
    }

    /// <inheritdoc cref="CoreFleetSuggestUpgradeCustomUnit.Do(out bool, out string, out string)"/>
    public bool Do(out bool upgradeComplete, out string msgResult, out string msgConfirm)
    {
        var (plan, ships) = (dtrlFleetSuggetUpgrade, ZTFleetUseEditorUIEvent.ships);
        plan.Clear();
        List<Growth> all =
        [
            .. from ship in ships
               from part in CoreFleetSuggestUpgradeCustomUnit.PartsOf(ship)
               where !part.isLock
               orderby part.type == PartType.MainFrame descending
               select new Growth(part) { Plan = (levels, money) => plan.Add(ship.dataCustomUnit!, part, levels, money, 0) },
            .. from craft in CraftOf(ships)
               select new Growth(craft) { Plan = (levels, money) => plan.Add(craft.name, levels, money) },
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
        return CoreFleetSuggestUpgradeCustomUnit.Tell(plan, isShort ? LevelUpLimitType.ByMoney : LevelUpLimitType.None,
            ships.SelectMany(CoreFleetSuggestUpgradeCustomUnit.PartsOf), out upgradeComplete, out msgResult, out msgConfirm);
    }

    /// <summary>Buys what was planned. The ships show what is stored then, whatever the answer.</summary>
    public VaelRequest? Commit()
    {
        var request = dtrlFleetSuggetUpgrade.Commit(autoClear: false);
        foreach (var ship in dtrlFleetSuggetUpgrade.customUnits)
            CoreFleetSuggestUpgradeCustomUnit.ShowLevels(UnitSources.GetCustomUnit(ship.id)!);
        dtrlFleetSuggetUpgrade.Clear();
        return request;
    }

    private static IEnumerable<DataGenericUnitEx> CraftOf(CustomUnit[] ships) =>
        WorldData.units.allUnitArray.Where(craft => craft.isUnlock && Array.Exists(ships, ship => ShipCraft.IsLaunchedBy(ship, craft.name)));

    /// <summary>A part or a kind of craft, and how far it comes.</summary>
    private sealed record Growth(int from, int limit, Func<int, int> PriceAt)
    {
        public int level = from, money;
        public Func<int, int, bool> Plan = static (_, _) => false;

        public Growth(DataPart part) : this(part.level, part.levelLimit, part.GetLevelUpMoneyCost) { }

        public Growth(DataGenericUnitEx craft)
            : this(craft.level, CoreGenericUnitOper.highestLevel, level => CoreGenericUnitOper.GetLevelUpMoneyCost(craft, level)) { }

        public int Price(ref int cost, int most)
        {
            var count = Math.Max(0, limit - from);
            if (most > 0)
                count = Math.Min(count, most);
            cost += Enumerable.Range(from, count).Sum(PriceAt);
            return count;
        }
    }
}
