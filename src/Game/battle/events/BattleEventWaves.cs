using System.Globalization;

/// <summary>
/// Ready-made ships of the enemy, one after the other: "Ember_Maul,Ember_Anvil.5,Ember_Scout.5.2", with level and stars where they differ.
/// They come three at a time; "|" ends a wave before.
/// </summary>
[ParamNames(typeof(PrefabUnitDefine), isList = true)]
public abstract class BattleEventShips : BattleEvent, IBringsShips
{
    protected const int Side = BattlePlayerId.PlayerId_DefaultEnemy;

    /// <summary>In one wave, or on the field.</summary>
    protected const int UnitCount = 3;

    private string _param = "";
    private int _unitLevel, _unitStar;

    protected override void OnNew(string param, int unitLevel, int unitStar) => (_param, _unitLevel, _unitStar) = (param, unitLevel, unitStar);

    protected IEnumerable<DataPrefabUnit[]> ReadWaves() => _param.Split('|').SelectMany(group =>
        group.Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries).Select(ReadShip).Chunk(UnitCount));

    /// <summary>Mines fight nobody who stays away, and neither does who sleeps.</summary>
    protected static bool Fights(Unit ship) => ship != null && !ship.isMine && !ship.isAsleep;

    /// <summary>One each frame, the first one now. The task is done when all are there.</summary>
    protected static StepTask Send(IReadOnlyList<DataPrefabUnit> ships, FillUnitType type) =>
        Battle.StartTask(UnitCreateHelper.FillPrefabUnits(Side, ships, type));

    private DataPrefabUnit ReadShip(string entry)
    {
        var pieces = entry.Split('.');
        var level = Number(1, _unitLevel - BattleFramework.raisedBy) + BattleFramework.raisedBy;
        return new DataPrefabUnit(Battle.players[Side]!.prefabParts) { prefabUnitName = pieces[0], level = level, star = Number(2, _unitStar) };

        int Number(int at, int otherwise)
        {
            if (at >= pieces.Length)
                return otherwise;
            if (!int.TryParse(pieces[at], CultureInfo.InvariantCulture, out var number))
                VaelLog.Error($"{GetType().Name}: \"{pieces[at]}\" in \"{entry}\" is no whole number");
            return number < 1 ? otherwise : number;
        }
    }
}

/// <summary>The next wave comes when no ship of the enemy is left.</summary>
public class BattleEventWaves : BattleEventShips
{
    private readonly Queue<DataPrefabUnit[]> _waves = [];

    /// <summary>So many ships may still be there when it comes: a half one is badly hurt.</summary>
    protected virtual float enough => 0;

    public override bool IsComplete() => _waves.Count == 0;

    public override void OnBattleStart()
    {
        foreach (var wave in ReadWaves())
            _waves.Enqueue(wave);
    }

    public override void OnBattleUpdate()
    {
        if (_waves.Count > 0 && ShipsThere() <= enough)
            Send(_waves.Dequeue(), FillUnitType.Further);
    }

    /// <summary>Each counts as much as is left of its hull.</summary>
    private static float ShipsThere()
    {
        var sum = 0f;
        foreach (var ship in UnitManager.GetLargeUnits(Side))
            if (Fights(ship))
                sum += Math.Max(ship.hullShare, 0.01f);
        return sum;
    }
}

/// <summary>The next ones hurry to help as soon as less than half a ship is left of those before.</summary>
public class BattleEventRelief : BattleEventWaves
{
    protected override float enough => 0.5f;
}

/// <summary>As long as there are some, the enemy has three large ships. The battle can be won before all have come.</summary>
public class BattleEventFill : BattleEventShips
{
    private readonly Queue<DataPrefabUnit> _coming = [];
    private StepTask? _sending;

    public override void OnBattleStart()
    {
        foreach (var ship in ReadWaves().SelectMany(wave => wave))
            _coming.Enqueue(ship);
    }

    public override void OnBattleUpdate()
    {
        // Those who are on their way are not missing.
        if (_coming.Count == 0 || _sending is { isDone: false })
            return;
        var missing = UnitCount;
        foreach (var ship in UnitManager.GetLargeUnits(Side))
            if (Fights(ship))
                missing--;
        if (missing > 0)
            _sending = Send([.. Enumerable.Range(0, Math.Min(missing, _coming.Count)).Select(_ => _coming.Dequeue())], FillUnitType.Far);
    }
}
