using System.Globalization;

/// <summary>Ready-made ships of the enemy, one after the other: "Ember_Maul,Ember_Anvil.5,Ember_Scout.5.2", with level and stars where they differ.</summary>
[ParamNames(typeof(PrefabUnitDefine), isList = true)]
public abstract class BattleEventShips : BattleEvent
{
    protected const int Side = BattlePlayerId.PlayerId_DefaultEnemy;

    /// <summary>In one wave, or on the field.</summary>
    protected const int UnitCount = 3;

    private readonly Queue<DataPrefabUnit> _coming = [];
    private string _param = "";
    private int _unitLevel, _unitStar;

    protected bool isAnyLeft => _coming.Count > 0;
    protected int wavesLeft => (_coming.Count + UnitCount - 1) / UnitCount;

    public override void OnBattleStart()
    {
        var parts = Battle.players[Side]!.prefabParts;
        foreach (var entry in _param.Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries))
        {
            var pieces = entry.Split('.');
            _coming.Enqueue(new DataPrefabUnit(parts) { prefabUnitName = pieces[0], level = Number(pieces, 1, _unitLevel, entry), star = Number(pieces, 2, _unitStar, entry) });
        }
    }

    protected override void OnNew(string param, int unitLevel, int unitStar) => (_param, _unitLevel, _unitStar) = (param, unitLevel, unitStar);

    /// <summary>One each frame, the first one now. The task is done when all are there.</summary>
    protected StepTask Send(int count, FillUnitType type)
    {
        var ships = new List<DataPrefabUnit>();
        while (ships.Count < count && _coming.TryDequeue(out var next))
            ships.Add(next);
        return Battle.StartTask(UnitCreateHelper.FillPrefabUnits(Side, ships, type));
    }

    private int Number(string[] pieces, int at, int otherwise, string entry)
    {
        if (at >= pieces.Length)
            return otherwise;
        if (!int.TryParse(pieces[at], CultureInfo.InvariantCulture, out var number))
            VaelLog.Error($"{GetType().Name}: \"{pieces[at]}\" in \"{entry}\" is no whole number");
        return number < 1 ? otherwise : number;
    }
}

/// <summary>The next three come when no large ship of the enemy is left.</summary>
public class BattleEventWaves : BattleEventShips
{
    private int _waves;

    public override bool IsComplete() => !isAnyLeft;

    public override void OnBattleStart()
    {
        base.OnBattleStart();
        _waves = wavesLeft;
    }

    public override void OnBattleUpdate()
    {
        if (!isAnyLeft || UnitManager.GetLargeUnits(Side).Count > 0)
            return;
        Send(UnitCount, FillUnitType.Further);
        BattleMessage.SendTaskMessageChange();
    }

    public override string GetTaskMessageText() =>
        _waves > wavesLeft ? VaelLocalization.FormatScene("BattleResultEventTaskMessage", "Waves", _waves - wavesLeft, _waves) : "";
}

/// <summary>As long as there are some, the enemy has three large ships. The battle can be won before all have come.</summary>
public class BattleEventFill : BattleEventShips
{
    private StepTask? _sending;

    public override void OnBattleUpdate()
    {
        // Those who are on their way are not missing.
        if (!isAnyLeft || _sending is { isDone: false })
            return;
        var missing = UnitCount - UnitManager.GetLargeUnits(Side).Count;
        if (missing > 0)
            _sending = Send(missing, FillUnitType.Far);
    }
}
