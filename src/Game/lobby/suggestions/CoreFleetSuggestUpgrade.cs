/// <summary>
/// Raises a whole fleet evenly: its ships with all their parts, and the craft that they launch. All come to the highest level that the player can
/// pay for all of them, so that no ship takes everything. Where the money is too short for that, one ship grows a little.
/// </summary>
public class CoreFleetSuggestUpgrade
{
    private const int MostNames = 3, FarBehind = 2;

    private readonly DtrlFleetSuggestUpgrade _plan = new();
    private List<CustomUnit> _ships = [];
    private List<DataPart> _parts = [];
    private List<DataGenericUnitEx> _craft = [];
    private CustomUnit? _only;

    /// <summary>What the player is told to replace: nobody pays for its levels before.</summary>
    private HashSet<DataPart> _leaving = [];

    /// <summary>The money is enough for the ships, but not for the craft as well.</summary>
    private bool _leavesCraft;

    /// <summary>Where the plan leads.</summary>
    public int level { get; private set; }

    public int moneyCost => _plan.moneyCost;

    /// <summary>The money reaches for more than a single ship.</summary>
    public bool isForAll => _only == null;

    /// <summary>The level of the ship that is behind all others.</summary>
    private int lowestLevel => shipLevels.DefaultIfEmpty().Min();

    /// <summary>
    /// Ships can follow the commander, if only one of them. When one is far behind him, a level for its parts or the craft is worth a word, too.
    /// </summary>
    public bool isPressing => lowestLevel < level || lowestLevel <= WorldData.playerBase.level - FarBehind;

    /// <summary>What the plan is for, or why there is none.</summary>
    public string stateText =>
        VaelLocalization.FormatUIType("FleetSuggest", "AutoUpgradeDesc_" + state, state == "Star" ? NextStar() : [_only == null ? "" : raisedText])
        + (state is "Yes" or "NoCraft" or "Ships" && held.Any()
            ? "\n" + VaelLocalization.GetUI("FleetSuggest", held.Any(PartInfoOperButtonInfoStarUp.IsPossible) ? "SomeWait" : "SomeLackMetal") : "");

    /// <summary>What the ships gain. Craft have scores of their own.</summary>
    public int scoreGain => _plan.partLevelUps.Sum(static up => up.part.ScoreAt(up.part.level + up.levelAdd) - up.part.score);

    private IEnumerable<int> shipLevels => _ships.Select(ship => ship.rootPart!.dataPart!.level);

    private string state =>
        _only != null ? "One"
            : _plan.partLevelUps.Count == 0 && _plan.unitLevelUps.Count > 0 ? "Craft"
            : _plan.partLevelUps.Count > 0 ? lowestLevel >= level ? "Parts" : shipLevels.Any(own => own >= level) ? "Ships" : _leavesCraft ? "NoCraft" : "Yes"
            : _parts.Exists(static part => part.level < part.levelLimit)
                || _craft.Exists(static craft => craft.level < CoreGenericUnitOper.highestLevel) ? "Money"
            : held.Any() ? "Star" : "No";

    private IEnumerable<DataPart> held => PartInfoOperButtonInfoStarUp.HeldBack(_parts);

    /// <summary>Who needs the cheapest star, and what it takes.</summary>
    private object[] NextStar() => [PartDefine.GetNameText(held.First().name), PartInfoOperButtonInfoStarUp.Costs(held.First())[0].desc];

    /// <summary>Plans it. Nothing changes before <see cref="Commit"/>.</summary>
    public bool Do()
    {
        _ships = CoreFleetSuggestShip.staying;
        _leaving = [.. ZTMsgBoxFleetSuggest.leavingParts];
        if (!PlanAll())
        {
            // A newcomer may be too dear, and others behind their hulls not.
            var next = levels.FirstOrDefault(level => CalcUpgradeAllCost(level) > 0);
            return Enumerable.Range(next, Math.Max(0, lowestLevel - next) + 1).Any(PlanOne);
        }

        if (raisesHull || lowestLevel >= WorldData.playerBase.level)
            return true;

        // Only what is behind would follow. A whole ship may give more for the money.
        var worth = gainForMoney;
        return PlanOne(lowestLevel + 1) && raisesHull && gainForMoney > worth || PlanAll();
    }

    private float gainForMoney => scoreGain / (float)moneyCost;
    private bool raisesHull => _plan.partLevelUps.Exists(static up => up.part.type == PartType.MainFrame);

    private bool PlanAll()
    {
        Reset();
        if (Plan(levels.Last(IsPayable)))
            return true;

        // Ships before their craft.
        var craft = _craft;
        _craft = [];
        if (!Plan(levels.Last(IsPayable)))
            return false;
        _leavesCraft = craft.Exists(craft => craft.level < level);
        return true;
    }

    /// <summary>A single ship, and a single step: the next victory may bring what all of them need. None runs ahead of one that waits for credits.</summary>
    private bool PlanOne(int next)
    {
        _craft = [];
        _leavesCraft = false;
        var lowestFirst = _ships.OrderBy(static ship => ship.rootPart!.dataPart!.level).ToArray();

        // If need be only some of its parts.
        foreach (var isWhole in new[] { true, false })
            foreach (var ship in lowestFirst)
            {
                _parts = isWhole ? [.. StayingOf(ship)] : PayableOf(ship, next);
                if (!IsPayable(next) || !Plan(next))
                    continue;
                _only = ship;
                return true;
            }

        Reset();
        return false;
    }

    private void Reset()
    {
        _parts = [.. _ships.SelectMany(StayingOf)];
        _craft = [.. WorldData.units.allUnitArray.Where(craft => craft.isUnlock && _ships.Exists(ship => ShipCraft.IsLaunchedBy(ship, craft.name)))];
        _only = null;
        _leavesCraft = false;
    }

    /// <summary>The hull goes first: a ship counts by its level.</summary>
    private List<DataPart> PayableOf(CustomUnit ship, int level)
    {
        var (money, payable) = ((long)WorldData.account.money, new List<DataPart>());
        foreach (var part in StayingOf(ship))
        {
            var price = 0;
            CalcPartLevelUpCost(part, ref price, level);
            if (price <= money)
            {
                payable.Add(part);
                money -= price;
            }
            else if (part.type == PartType.MainFrame)
                return [];
        }

        return payable;
    }

    private static IEnumerable<int> levels => Enumerable.Range(1, WorldData.playerBase.level);

    internal static IEnumerable<DataPart> PartsOf(CustomUnit ship) => CoreFleetSuggestUpgradeCustomUnit.PartsOf(ship)
        .Where(part => !part.isLock && !CoreCustomUnitPartAnalytic.IsBorrowed(part, ship));

    private IEnumerable<DataPart> StayingOf(CustomUnit ship) => PartsOf(ship).Where(part => !_leaving.Contains(part));

    private bool IsPayable(int level) => CalcUpgradeAllCost(level) <= WorldData.account.money;

    private bool Plan(int level)
    {
        this.level = level;
        _plan.Clear();
        foreach (var part in _parts)
        {
            var money = 0;
            _plan.Add(part, CalcPartLevelUpCost(part, ref money, level), money, 0);
        }

        foreach (var craft in _craft)
        {
            var money = 0;
            _plan.Add(craft.name, CalcUnitLevelUpCost(craft, ref money, level), money);
        }

        // Without more stars ships may not come as far as the commander.
        if (_plan.partLevelUps.Count > 0)
            this.level = _plan.partLevelUps.Max(up => up.part.level + up.levelAdd);
        return _plan.partLevelUps.Count + _plan.unitLevelUps.Count > 0;
    }

    /// <summary>What the plan raises: the whole fleet, or some ships, and what grows of the others. Nobody has to wonder about what is left out.</summary>
    public string planText => leavesOldParts ? grownText + "\n" + VaelLocalization.GetUI("FleetSuggest", "OldStay") : grownText;

    private bool leavesOldParts => _ships.Exists(ship => IsRaised(ship) && PartsOf(ship).Any(part => _leaving.Contains(part) && IsBehind(part)));

    private string grownText
    {
        get
        {
            if (_only == null && _ships.All(ship => IsRaised(ship) && !HasBorrowed(ship)) && _ships.Count == ZTFleetUseEditorUIEvent.GetCustomUnits().Length)
                return VaelLocalization.FormatUIType("FleetSuggest", _leavesCraft ? "GrownShips" : "GrownAll", level);
            return VaelLocalization.FormatUIType("FleetSuggest", "Grown", level, raisedText);

            static bool HasBorrowed(CustomUnit ship) =>
                CoreFleetSuggestUpgradeCustomUnit.PartsOf(ship).Any(part => CoreCustomUnitPartAnalytic.IsBorrowed(part, ship));
        }
    }

    private string raisedText
    {
        get
        {
            var ships = _ships.SelectMany(ship => IsRaised(ship) ? [NameOf(ship)] : PartsOf(ship).Where(IsRaised).Select(static part => part.nameText));
            if (_plan.unitLevelUps.Count > 0)
                ships = ships.Append(VaelLocalization.GetUI("FleetSuggest", "Craft"));
            string[] names = [.. ships.Distinct()];
            var first = TextUtils.Listed(names.Take(MostNames));
            return names.Length > MostNames ? VaelLocalization.FormatUIType("FleetSuggest", "AndMore", first, names.Length - MostNames) : first;
        }
    }

    private bool IsRaised(DataPart part) => _plan.partLevelUps.Exists(up => up.part == part);
    private bool IsRaised(CustomUnit ship) => IsRaised(ship.rootPart!.dataPart!);
    private bool IsBehind(DataPart part) => !IsRaised(part) && part.level < Math.Min(part.levelLimit, level);

    private string NameOf(CustomUnit ship) => StayingOf(ship).Any(IsBehind)
        ? VaelLocalization.FormatUIType("FleetSuggest", "NotAllParts", ship.nickName) : ship.nickName;

    /// <summary>Buys what was planned. The ships show what is stored then, whatever the answer.</summary>
    public VaelRequest? Commit()
    {
        var request = _plan.Commit(autoClear: true);
        foreach (var ship in _ships)
            CoreFleetSuggestUpgradeCustomUnit.ShowLevels(ship);
        return request;
    }

    /// <summary>What it takes until nothing of the fleet is below this level, as far as it can grow.</summary>
    private long CalcUpgradeAllCost(int level)
    {
        var total = 0L;
        foreach (var part in _parts)
        {
            var money = 0;
            CalcPartLevelUpCost(part, ref money, level);
            total += money;
        }

        foreach (var craft in _craft)
        {
            var money = 0;
            CalcUnitLevelUpCost(craft, ref money, level);
            total += money;
        }

        return total;
    }

    /// <summary>How many levels there are up to that one, and what they cost.</summary>
    private static int CalcPartLevelUpCost(DataPart part, ref int moneyCost, int upTo)
    {
        var last = Math.Min(part.levelLimit, upTo);
        for (var level = part.level; level < last; level++)
            moneyCost += part.GetLevelUpMoneyCost(level);
        return Math.Max(0, last - part.level);
    }

    /// <inheritdoc cref="CalcPartLevelUpCost"/>
    private static int CalcUnitLevelUpCost(DataGenericUnitEx craft, ref int moneyCost, int upTo)
    {
        var last = Math.Min(CoreGenericUnitOper.highestLevel, upTo);
        for (var level = craft.level; level < last; level++)
            moneyCost += CoreGenericUnitOper.GetLevelUpMoneyCost(craft, level);
        return Math.Max(0, last - craft.level);
    }
}
