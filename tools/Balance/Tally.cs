using System.Globalization;

/// <summary>Counts what becomes of the ships in all battles of one mission and fleet, and what their parts, cards and craft do.</summary>
public sealed class Tally : VaelView
{
    private readonly Dictionary<(int side, string name), Record> _ships = [];
    private readonly List<float> _lengths = [];
    private int _won, _endless;
    private float _left, _quiet, _dealt, _lost;

    public float seconds => _lengths.Sum();
    public int won => _won;

    /// <summary>What all ships did together, and how often, by the names that are printed.</summary>
    public ILookup<string, (long sum, int times)> deeds => _ships.Values.SelectMany(ship => ship.done).ToLookup(deed => deed.Key, deed => deed.Value);

    /// <summary>Of each battle: the hull that enemies lost, and ours, where each ship counts as one.</summary>
    public List<(float dealt, float lost)> exchanges { get; } = [];

    private sealed class Record
    {
        public int met, lost;
        public long taken;
        public readonly Dictionary<string, (long sum, int times)> done = [];

        public void Add(string what, int value)
        {
            var (sum, times) = done.GetValueOrDefault(what);
            done[what] = (sum + value, times + 1);
        }
    }

    public override void Awake() => RegisterNsMessage(BattleRecordDispatcher.NS, BattleRecordMessage.MessageName);

    public override void OnMessage(IVaelMessage message)
    {
        var record = (BattleRecordMessage)message;
        switch (record.recordType)
        {
            case BattleRecordType.DamageUnit or BattleRecordType.DamageShield when Attacker(record) is { } from && record.targetUnit?.playerId != from.playerId:
                var hit = record.attackInfo;
                Of(from).Add(NameOf(from, hit?.srcSkill?.name ?? hit?.srcBuff?.buffName ?? hit?.srcPart?.name ?? record.damageSource?.name), record.value);
                if (record.targetUnit is { } target)
                    Of(target).taken += record.value;
                break;
            case BattleRecordType.MedicUnit or BattleRecordType.MedicShield when record.srcUnit is { } from:
                Of(from).Add("+" + NameOf(from, record.medicSource?.name), record.value);
                break;
            case BattleRecordType.MissileDie when Attacker(record) is { } from:
                Of(from).Add("-" + NameOf(from, record.damageSource?.name), 1);
                break;
            case BattleRecordType.UnitValid when record.targetUnit is { creator: null } ship:
                Of(ship).met++;
                break;
            case BattleRecordType.UnitLeave when record.targetUnit is { creator: null, isDie: true } ship:
                Of(ship).lost++;
                Exchange(ship, 1);
                break;
        }

        // What a shield takes is what its generator is worth.
        if (record.recordType is BattleRecordType.DamageShield && record.targetUnit is AssembleUnit { shieldGen: { } shield } held)
            Of(held).Add("=" + shield.name, record.value);
    }

    /// <summary>A player who has nobody to fight and nothing to dig waits.</summary>
    public void Watch(float frame)
    {
        if (Battle.isRunning && !UnitManager.GetLargeUnits(BattlePlayerId.PlayerId_DefaultEnemy).Any(IsAwake)
            && !UnitManager.GetLargeUnits(BattlePlayerId.PlayerId_MainPlayer).Any(Digs))
            _quiet += frame;

        // Mines lie in wait for who comes near.
        static bool IsAwake(Unit ship) => !ship.isMine && !ship.isAsleep;
        static bool Digs(Unit ship) => ship.typeTargets[ConstBattle.UnitTargetType_Mine] != null;
    }

    /// <summary>While the ships are still there.</summary>
    public void AddBattle(BattleResult result)
    {
        foreach (var ship in UnitManager.allUnits)
            if (ship != null && ship.isAlive && ship.creator == null)
                Exchange(ship, 1 - (float)ship.curHp / ship.hp);
        exchanges.Add((_dealt, _lost));
        _dealt = 0;
        _lost = 0;
        _lengths.Add(BattleFramework.gameTimer);
        _endless += result is BattleResult.NoResult or BattleResult.LoseForTimeout ? 1 : 0;
        if (result != BattleResult.Win)
            return;
        _won++;
        _left += UnitManager.GetLargeUnits(BattlePlayerId.PlayerId_MainPlayer).Where(ship => ship.isAssemblyUnit && ship.isAlive)
            .Sum(ship => (float)ship.curHp / ship.hp) / Fleet.size;
    }

    public void Print(string title)
    {
        _lengths.Sort();
        var hull = _won == 0 ? "" : Text($"{100 * _left / _won:0} %");
        var endless = _endless == 0 ? "" : Text($"   {_endless} without an end");
        var minutes = Text($"{_lengths.Average() / 60,8:0.0}{_lengths[0] / 60,6:0.0}{_lengths[^1] / 60,6:0.0}");
        Console.WriteLine(Text($"{title}{_won,5} of {_lengths.Count,-4}{minutes}{hull,7}{_quiet / _lengths.Count,5:0} s{endless}"));
        foreach (var ((side, name), ship) in _ships.OrderBy(s => s.Key.side).ThenByDescending(s => s.Value.met))
        {
            var parts = ship.done.OrderByDescending(p => p.Value.sum).Select(p => Text($"{p.Key} {p.Value.sum / ship.met}"));
            Console.WriteLine(Text($"  {(side == 0 ? "own" : "enemy"),-6}{name,-18}{ship.lost,5} of {ship.met,-5} lost {ship.taken / ship.met,6} hits  ")
                + string.Join(", ", parts));
        }
    }

    private void Exchange(Unit ship, float share)
    {
        // Mines that our ships lay are there to be lost.
        if (ship.playerId == BattlePlayerId.PlayerId_MainPlayer)
            _lost += ship.isAssemblyUnit ? share : 0;
        else
            _dealt += share * ship.hp;
    }

    private static string Text(FormattableString text) => text.ToString(CultureInfo.InvariantCulture);

    /// <summary>Blasts have none of their own.</summary>
    private static Unit? Attacker(BattleRecordMessage record) =>
        record.srcUnit.Live() ?? record.attackInfo?.srcSkill?.unit ?? (record.damageSource as Weapon).Live()?.unit;

    /// <summary>What craft, escorts and mines of a ship do counts as its own.</summary>
    private Record Of(Unit unit)
    {
        while (unit.creator is { } creator)
            unit = creator;
        var key = (unit.playerId, unit is CustomUnit own ? own.nickName : unit.unitName);
        return _ships.TryGetValue(key, out var record) ? record : _ships[key] = new Record();
    }

    // Guns of craft and towers have no names worth knowing.
    private static string NameOf(Unit unit, string? source) => unit is SimpleUnit ? unit.unitName : source?.Split('.')[0] ?? "other";
}
