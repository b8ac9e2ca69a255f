/// <summary>
/// Tells all views what has happened to a unit. Some records then tell the unit who did it, which feeds its memory of recent
/// friends and enemies.
/// </summary>
public static partial class BattleRecordDispatcher
{
    public const int NS = Const.VaelMessageNamepace_Battle_1;

    // One for each record that is being heard: a view may cause the next one.
    private static readonly ObjectPool<BattleRecordMessage> _records = new(actionOnRelease: static record => record.Clear());

    /// <summary>
    /// Records of a unit's life carry the type and the unit; the other fields keep their cleared
    /// values.
    /// </summary>
    public static void UnitCreate(Unit unit) => Send(New(BattleRecordType.UnitCreate, unit));
    public static void UnitValid(Unit unit) => Send(New(BattleRecordType.UnitValid, unit));
    public static void UnitLeave(Unit unit) => Send(New(BattleRecordType.UnitLeave, unit));
    public static void UnitWreckage(Unit unit) => Send(New(BattleRecordType.UnitWreckage, unit));
    public static void UnitFree(Unit unit) => Send(New(BattleRecordType.UnitFree, unit));

    public static void UnitRecover(Unit unit, int value)
    {
        if (value < 1)
            return;
        var record = New(BattleRecordType.UnitRecover, unit);
        record.value = value;
        Send(record);
    }

    /// <summary>A hull or shield has got points back.</summary>
    public static void Medic(BattleRecordType type, Unit unit, in Heal heal, int points, Shield? shield = null)
    {
        // A heal that gave back no whole point sends no record and does not count as a friend's
        // deed either.
        if (points < 1)
            return;
        var record = New(type, unit, heal.caster, heal.from);
        record.targetShield = shield;
        record.medicInfo = heal.info;
        record.value = points;
        record.crit = heal.isCrit;
        record.medicSource = heal.source;
        record.showPopText = heal.showTextPop;
        Send(record);
        if (Live(unit, heal.caster))
            unit.OnFriendBattleAction(heal.caster!);
    }

    public static void CardPointAdd(Unit unit, Unit? caster, float value, IMedicSource? source)
    {
        // The order matters: CardPoint sends the record first and answers false if there was
        // nothing to send, so the unit remembers a friend only for points that were announced. A
        // unit that gives points to itself is left out.
        if (CardPoint(BattleRecordType.CardPointAdd, unit, caster, value, null, source) && caster != unit && Live(unit, caster))
            unit.OnFriendBattleAction(caster!);
    }

    public static void CardPointReduce(Unit unit, Unit? caster, float value, IDamageSource? source)
    {
        if (CardPoint(BattleRecordType.CardPointReduce, unit, caster, value, source, null) && caster != unit && Live(unit, caster))
            unit.OnEnemyBattleAction(caster!);
    }

    /// <summary>
    /// There is no caster, so the answer of CardPoint is dropped and nobody is remembered.
    /// </summary>
    public static void CardPointRecover(Unit unit, float value) => CardPoint(BattleRecordType.CardPointRecover, unit, null, value, null, null);

    /// <summary>For scripts, with a name of their own.</summary>
    public static void UserDefine(Unit targetUnit, Vector3 fromPos,
        Unit? srcUnit, string userDefineName, int value, bool special, bool goodOrBad, bool showTextPop)
    {
        var record = New(BattleRecordType.UserDefine, targetUnit, srcUnit, fromPos);
        record.userDefineName = userDefineName;
        record.value = value;
        record.special = special;
        record.goodOrBad = goodOrBad;
        record.showPopText = showTextPop;
        Send(record);
    }

    private static bool CardPoint(BattleRecordType type, Unit unit, Unit? caster, float value, IDamageSource? damageSource, IMedicSource? medicSource)
    {
        // Written as a negation so that NaN is turned away too; value <= 0 would let it through.
        if (!(value > 0))
            return false;
        var record = New(type, unit, caster);
        record.valueFloat = value;
        record.damageSource = damageSource;
        record.medicSource = medicSource;
        Send(record);
        return true;
    }

    /// <summary>
    /// Callers may use other with ! after this, since null answers false. Both must be alive at the
    /// moment of asking, which is after the record was sent.
    /// </summary>
    private static bool Live(Unit unit, Unit? other) => other != null && other.isAlive && unit.isAlive;

    private static BattleRecordMessage New(BattleRecordType type, Unit? unit, Unit? source = null, Vector3 from = default)
    {
        // A used record was cleared on its way back to the pool, so setting these four fields is
        // enough. A field added to BattleRecordMessage must be added to its Clear as well, or an
        // old value turns up in a later event.
        var record = _records.Get();
        record.recordType = type;
        record.targetUnit = unit;
        record.srcUnit = source;
        record.srcPosition = from;
        return record;
    }

    private static void Send(BattleRecordMessage record)
    {
        Battle.Send(record);
        // A record that was kept belongs to whoever called Keep. Releasing it would clear it in
        // their hands and give it out for another event. Clear leaves isKept alone, which works
        // because kept records stay out of the pool.
        if (!record.isKept)
            _records.Release(record);
    }
}
