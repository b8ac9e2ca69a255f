/// <summary>Hits, bans, buffs and skills.</summary>
public static partial class BattleRecordDispatcher
{
    /// <summary>A hull or shield has lost points.</summary>
    public static void Damage(BattleRecordType type, Unit unit, in Hit hit, int points, Shield? shield = null)
    {
        var record = New(type, unit, hit);
        record.targetShield = shield;
        record.value = points;
        Send(record);
        // Asked after Send, so the views have already reacted, and a unit that is dead by now
        // remembers nobody. From here on unit and hit are read, not record, which Send may have
        // cleared and put back in the pool.
        if (Live(unit, hit.attacker))
            unit.OnEnemyBattleAction(hit.attacker!);
    }

    /// <summary>A hit went wide, or did nothing.</summary>
    /// <param name="absorbed">What the shield has taken in of it.</param>
    public static void NoDamage(BattleRecordType type, Unit unit, in Hit hit, Shield? shield = null, int absorbed = 0)
    {
        var record = New(type, unit, hit);
        record.targetShield = shield;
        record.value = absorbed;
        // The hit's full damage stands beside what the shield took: a hit of 40 with 15 absorbed
        // gives value 15 and valueRaw 40. Damage leaves valueRaw at 0.
        record.valueRaw = hit.damage;
        Send(record);
    }

    /// <summary>A missile was shot down, or dodged.</summary>
    public static void Missile(BattleRecordType type, Bullet missile, in Hit hit)
    {
        // The missile itself is the target, so views must expect targetUnit to be null here.
        var record = New(type, null, hit);
        record.targetMissile = missile;
        Send(record);
    }

    public static void ShieldBroken(Unit unit, Vector3 attackFromPos, Unit? attacker, IDamageSource? damageSource)
    {
        var record = New(BattleRecordType.ShieldBroken, unit, attacker, attackFromPos);
        record.damageSource = damageSource;
        Send(record);
    }

    public static void Forbid(BattleRecordType type, Unit unit, in Ban ban)
    {
        var record = New(type, unit, ban.caster, ban.from);
        record.effectTime = ban.time;
        // The ban's own list, not a copy. A view that wants it later has to call Keep, which
        // copies it.
        record.skillList = ban.brokenCasts;
        record.showPopText = ban.showTextPop;
        record.damageSource = ban.source;
        Send(record);
    }

    public static void BuffAdd(Unit unit, Unit? caster, Buff buff, bool showTextPop, IDamageSource? damageSource)
    {
        var record = New(BattleRecordType.BuffAdd, unit, caster);
        var good = buff.buffGainType == BuffGainType.Buff;
        record.buff = buff;
        record.effectTime = buff.duration;
        record.damageSource = damageSource;
        record.showPopText = showTextPop;
        record.goodOrBad = good;
        Send(record);
        // Without a living caster the record is the end of it. A buff that is neither Buff nor
        // Debuff also tells the unit nothing, though its record has goodOrBad false, like that of
        // a debuff.
        if (!Live(unit, caster))
            return;
        if (good)
            unit.OnFriendBattleAction(caster!);
        else if (buff.buffGainType == BuffGainType.Debuff)
            unit.OnEnemyBattleAction(caster!);
    }

    public static void BuffCancel(Unit unit, Buff buff, BuffCancelReason reson, bool showTextPop)
    {
        var record = New(BattleRecordType.BuffCancel, unit);
        record.buff = buff;
        // The reason travels as a plain number; readers cast dataInt back to BuffCancelReason.
        record.dataInt = (int)reson;
        record.showPopText = showTextPop;
        // Tells which kind of buff was lost, not whether the loss is welcome.
        record.goodOrBad = buff.buffGainType == BuffGainType.Buff;
        Send(record);
    }

    public static void BuffDispel(Unit unit, Vector3 casterFromPos,
        Unit? caster, float time, List<Buff> buffList, BuffGainType buffGainType, bool showTextPop, IDamageSource? damageSource)
    {
        var record = New(BattleRecordType.BuffDispel, unit, caster, casterFromPos);
        record.buffList = buffList;
        record.effectTime = time;
        record.damageSource = damageSource;
        record.showPopText = showTextPop;
        // The other way round than in BuffCancel: true when debuffs were taken away, which helps
        // the unit. It follows the argument; the buffs in the list are not looked at.
        record.goodOrBad = buffGainType == BuffGainType.Debuff;
        Send(record);
    }

    public static void SkillCast(Unit unit, Skill skill, Unit? targetUnit) => Cast(BattleRecordType.SkillCast, unit, skill, targetUnit);
    public static void SkillPrepare(Unit unit, Skill skill, Unit? targetUnit) => Cast(BattleRecordType.SkillPrepare, unit, skill, targetUnit);

    private static BattleRecordMessage New(BattleRecordType type, Unit? unit, in Hit hit)
    {
        var record = New(type, unit, hit.attacker, hit.from);
        record.attackInfo = hit.info;
        record.targetPick = hit.target;
        record.crit = hit.isCrit;
        record.overflow = hit.isOverflow;
        record.damageSource = hit.source;
        return record;
    }

    private static void Cast(BattleRecordType type, Unit unit, Skill skill, Unit? targetUnit)
    {
        // The roles turn round here: unit casts and becomes srcUnit, while the one aimed at, or
        // null, becomes targetUnit.
        var record = New(type, targetUnit, unit);
        record.skill = skill;
        Send(record);
    }
}
