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

    /// <summary>One each frame, the first one now. The task is done when all are there.</summary>
    protected static StepTask Send(IReadOnlyList<DataPrefabUnit> ships, FillUnitType type) =>
        Battle.StartTask(UnitCreateHelper.FillPrefabUnits(Side, ships, type));

    protected static string Text(string name, params object[] values) => VaelLocalization.FormatScene("BattleResultEventTaskMessage", name, values);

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

/// <summary>The next wave comes when no ship of the enemy is left, after a breath in which the player is warned.</summary>
public class BattleEventWaves : BattleEventShips
{
    /// <summary>Seconds until they jump in, which takes another one.</summary>
    private const float Breath = 2;

    private readonly Queue<DataPrefabUnit[]> _waves = [];

    /// <summary>With whoever waits for the player at the begin.</summary>
    private int _all;

    /// <summary>The next one is on its way.</summary>
    private bool _isCalled;

    private float _breath;

    /// <summary>So many ships may still be there when it is called: a half one is badly hurt.</summary>
    protected virtual float enough => 0;

    /// <summary>How many have come.</summary>
    private int number => _all - _waves.Count;

    public override bool IsComplete() => _waves.Count == 0;

    /// <summary>Whoever waits for the player at the begin is the first wave.</summary>
    public override void OnBattleStart()
    {
        foreach (var wave in ReadWaves())
            _waves.Enqueue(wave);
        _all = _waves.Count + (ShipsThere() > 0 ? 1 : 0);
    }

    public override void OnBattleUpdate()
    {
        if (_waves.Count == 0 || !isPreConditionComplete || (!_isCalled && ShipsThere() > enough))
            return;
        if (_isCalled && (_breath -= GameTime.deltaTime) > 0)
            return;

        // Nobody needs a warning before the first shot.
        _isCalled = !_isCalled && number > 0;
        if (_isCalled)
        {
            _breath = Breath;
            BattleMessage.Send(BattleMessage.EnemyComes);
        }
        else
            Send(_waves.Dequeue(), FillUnitType.Further);
        BattleMessage.SendTaskMessageChange();
    }

    public override string GetTaskMessageText() =>
        _isCalled ? Text("WaveComes", number + 1, _all) : _all > 1 && number > 0 ? Text("Waves", number, _all) : "";

    /// <summary>Each counts as much as is left of its hull. Mines fight nobody who stays away, and neither does who sleeps.</summary>
    private static float ShipsThere()
    {
        var sum = 0f;
        foreach (var ship in UnitManager.GetLargeUnits(Side))
            if (ship != null && !ship.isMine && !ship.isAsleep)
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
        var missing = Math.Min(UnitCount - UnitManager.GetLargeUnits(Side).Count, _coming.Count);
        if (missing <= 0)
            return;
        _sending = Send([.. Enumerable.Range(0, missing).Select(_ => _coming.Dequeue())], FillUnitType.Far);
        BattleMessage.SendTaskMessageChange();
    }

    public override string GetTaskMessageText() => _coming.Count > 0 ? Text("Fill", _coming.Count) : "";
}
