/// <summary>Counts what each kind of enemy does to the player's fleet, so that whoever has lost can learn from it.</summary>
public class BattleFoes : VaelView
{
    private static readonly Dictionary<string, long> _damage = [];

    static BattleFoes() => GameLoop.onReset += _damage.Clear;

    /// <summary>Who did most, as a line for the player; empty while nobody has done anything.</summary>
    public static string Tell()
    {
        var all = _damage.Values.Sum();
        if (all == 0)
            return "";
        var (name, worst) = _damage.MaxBy(foe => foe.Value);
        return VaelLocalization.FormatUI("Battle", "WorstFoe", name, 100 * worst / all);
    }

    public override void Awake()
    {
        RegisterNsMessage(BattleMessage.NS, BattleMessage.BattleStart);
        RegisterNsMessage(BattleRecordDispatcher.NS, BattleRecordMessage.MessageName);
    }

    public override void OnMessage(IVaelMessage message)
    {
        if (message is not BattleRecordMessage record)
            _damage.Clear();
        else if (record.recordType is BattleRecordType.DamageUnit or BattleRecordType.DamageShield
            && record.targetUnit.Live() is { isLvLarge: true, playerId: BattlePlayerId.PlayerId_MainPlayer }
            && record.srcUnit.Live() is { playerId: not BattlePlayerId.PlayerId_MainPlayer } foe)
            Add(foe, record.value);
    }

    /// <summary>What craft and escorts do counts for the ship that sent them.</summary>
    private static void Add(Unit foe, int damage)
    {
        while (foe.creator.Live() is { } sender)
            foe = sender;
        var name = foe is PrefabUnit ship ? VaelLocalization.GetCore("PrefabUnit", ship.prefabUnitName) : SimpleUnitDefine.GetNameText(foe.unitName);
        _damage[name] = _damage.GetValueOrDefault(name) + damage;
    }
}
