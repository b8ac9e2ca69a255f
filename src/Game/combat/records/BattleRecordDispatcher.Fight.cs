/// <summary>Hits, bans, buffs and skills.</summary>
public static partial class BattleRecordDispatcher
{
    public static void DamageUnit(Unit unit, AttackInfo info, TargetPick target, Vector3 attackFromPos, Unit? attacker, int realDamageModify, bool crit, bool overflow, IDamageSource? damageSource)
    {
        if (realDamageModify < 1)
            return;
        Hit(BattleRecordType.DamageUnit, unit, null, info, target, attackFromPos, attacker, realDamageModify, 0, crit, overflow, damageSource);
        if (Live(unit, attacker))
            unit.OnEnemyBattleAction(attacker!, BattleRecordType.DamageUnit);
    }

    public static void DamageUnitImmune(Unit unit, AttackInfo info, TargetPick target, Vector3 attackFromPos, Unit? attacker, int rawDamage, bool crit, bool overflow, IDamageSource? damageSource) =>
        DamageUnitFailed(BattleRecordType.DamageUnitImmune, unit, info, target, attackFromPos, attacker, rawDamage, crit, overflow, damageSource);

    public static void DamageUnitZero(Unit unit, AttackInfo info, TargetPick target, Vector3 attackFromPos, Unit? attacker, int rawDamage, bool crit, bool overflow, IDamageSource? damageSource) =>
        DamageUnitFailed(BattleRecordType.DamageUnitZero, unit, info, target, attackFromPos, attacker, rawDamage, crit, overflow, damageSource);

    public static void DamageUnitDeflect(Unit unit, AttackInfo info, TargetPick target, Vector3 attackFromPos, Unit? attacker, int rawDamage, bool crit, bool overflow, IDamageSource? damageSource) =>
        DamageUnitFailed(BattleRecordType.DamageUnitDeflect, unit, info, target, attackFromPos, attacker, rawDamage, crit, overflow, damageSource);

    public static void DamageUnitDodge(Unit unit, AttackInfo info, TargetPick target, Vector3 attackFromPos, Unit? attacker, int rawDamage, bool crit, bool overflow, IDamageSource? damageSource) =>
        DamageUnitFailed(BattleRecordType.DamageUnitDodge, unit, info, target, attackFromPos, attacker, rawDamage, crit, overflow, damageSource);

    public static void DamageUnitDodgeLarge(Unit unit, AttackInfo info, TargetPick target, Vector3 attackFromPos, Unit? attacker, int rawDamage, bool crit, bool overflow, IDamageSource? damageSource) =>
        DamageUnitFailed(BattleRecordType.DamageUnitDodgeLarge, unit, info, target, attackFromPos, attacker, rawDamage, crit, overflow, damageSource);

    /// <summary>One of the five above.</summary>
    internal static void DamageUnitFailed(BattleRecordType type, Unit unit, AttackInfo info, TargetPick target, Vector3 attackFromPos, Unit? attacker, int rawDamage, bool crit, bool overflow, IDamageSource? damageSource) =>
        Hit(type, unit, null, info, target, attackFromPos, attacker, 0, rawDamage, crit, overflow, damageSource);

    public static void DamageShield(Unit unit, Shield shield, AttackInfo info, TargetPick target, Vector3 attackFromPos, Unit? attacker, int realDamage, bool crit, IDamageSource? damageSource)
    {
        if (realDamage < 1)
            return;
        Hit(BattleRecordType.DamageShield, unit, shield, info, target, attackFromPos, attacker, realDamage, 0, crit, false, damageSource);
        if (Live(unit, attacker))
            unit.OnEnemyBattleAction(attacker!, BattleRecordType.DamageShield);
    }

    public static void DamageShieldImmune(Unit unit, Shield shield, AttackInfo info, TargetPick target, Vector3 attackFromPos, Unit? attacker, int rawDamage, bool crit, IDamageSource? damageSource) =>
        Hit(BattleRecordType.DamageShieldImmune, unit, shield, info, target, attackFromPos, attacker, 0, rawDamage, crit, false, damageSource);

    public static void DamageShieldZero(Unit unit, Shield shield, AttackInfo info, TargetPick target, Vector3 attackFromPos, Unit? attacker, int rawDamage, bool crit, IDamageSource? damageSource) =>
        Hit(BattleRecordType.DamageShieldZero, unit, shield, info, target, attackFromPos, attacker, 0, rawDamage, crit, false, damageSource);

    /// <param name="ab">What the shield has taken in.</param>
    public static void DamageShieldAbsorb(Unit unit, Shield shield, AttackInfo info, TargetPick target, Vector3 attackFromPos, Unit? attacker, int rawDamage, int ab, bool crit, IDamageSource? damageSource) =>
        Hit(BattleRecordType.DamageShieldAbsorb, unit, shield, info, target, attackFromPos, attacker, ab, rawDamage, crit, false, damageSource);

    public static void MissileDie(Bullet targetMissile, AttackInfo info, TargetPick target, Vector3 attackFromPos, Unit? attacker, IDamageSource? damageSource) =>
        Missile(BattleRecordType.MissileDie, targetMissile, info, target, attackFromPos, attacker, damageSource);

    public static void MissileDodge(Bullet targetMissile, AttackInfo info, TargetPick target, Vector3 attackFromPos, Unit? attacker, IDamageSource? damageSource) =>
        Missile(BattleRecordType.MissileDodge, targetMissile, info, target, attackFromPos, attacker, damageSource);

    public static void ShieldBroken(Unit unit, Vector3 attackFromPos, Unit? attacker, IDamageSource? damageSource)
    {
        var record = New(BattleRecordType.ShieldBroken, unit, attacker, attackFromPos);
        record.damageSource = damageSource;
        Send(record);
    }

    public static void Forbid(BattleRecordType type, Unit unit, in Ban ban, bool showTextPop)
    {
        var record = New(type, unit, ban.caster, ban.from);
        record.effectTime = ban.time;
        record.skillList = ban.brokenCasts;
        record.showPopText = showTextPop;
        record.damageSource = ban.source;
        Send(record);
    }

    public static void BuffAdd(Unit unit, Unit? caster, Buff buff, bool showTextPop, IDamageSource? damageSource)
    {
        var record = New(BattleRecordType.BuffAdd, unit, caster);
        var good = buff.buffGainType == BuffGainType.Buff;
        (record.buff, record.effectTime, record.damageSource, record.showPopText, record.goodOrBad) = (buff, buff.duration, damageSource, showTextPop, good);
        Send(record);
        if (!Live(unit, caster))
            return;
        if (good)
            unit.OnFriendBattleAction(caster!, BattleRecordType.BuffAdd);
        else if (buff.buffGainType == BuffGainType.Debuff)
            unit.OnEnemyBattleAction(caster!, BattleRecordType.BuffAdd);
    }

    public static void BuffCancel(Unit unit, Buff buff, BuffCancelReason reson, bool showTextPop)
    {
        var record = New(BattleRecordType.BuffCancel, unit);
        (record.buff, record.dataInt, record.showPopText, record.goodOrBad) = (buff, (int)reson, showTextPop, buff.buffGainType == BuffGainType.Buff);
        Send(record);
    }

    public static void BuffDispel(Unit unit, Vector3 casterFromPos, Unit? caster, float time, List<Buff> buffList, BuffGainType buffGainType, bool showTextPop, IDamageSource? damageSource)
    {
        var record = New(BattleRecordType.BuffDispel, unit, caster, casterFromPos);
        (record.buffList, record.effectTime, record.damageSource, record.showPopText, record.goodOrBad) = (buffList, time, damageSource, showTextPop, buffGainType == BuffGainType.Debuff);
        Send(record);
    }

    public static void SkillCast(Unit unit, Skill skill, Unit? targetUnit) => Cast(BattleRecordType.SkillCast, unit, skill, targetUnit);
    public static void SkillPrepare(Unit unit, Skill skill, Unit? targetUnit) => Cast(BattleRecordType.SkillPrepare, unit, skill, targetUnit);

    private static void Hit(BattleRecordType type, Unit unit, Shield? shield, AttackInfo info, TargetPick target, Vector3 attackFromPos, Unit? attacker,
        int value, int raw, bool crit, bool overflow, IDamageSource? damageSource)
    {
        var record = New(type, unit, attacker, attackFromPos);
        (record.targetShield, record.attackInfo, record.targetPick, record.damageSource) = (shield, info, target, damageSource);
        (record.value, record.valueRaw, record.crit, record.overflow) = (value, raw, crit, overflow);
        Send(record);
    }

    private static void Missile(BattleRecordType type, Bullet missile, AttackInfo info, TargetPick target, Vector3 attackFromPos, Unit? attacker, IDamageSource? damageSource)
    {
        var record = New(type, null, attacker, attackFromPos);
        (record.targetMissile, record.attackInfo, record.targetPick, record.damageSource) = (missile, info, target, damageSource);
        Send(record);
    }

    private static void Cast(BattleRecordType type, Unit unit, Skill skill, Unit? targetUnit)
    {
        var record = New(type, targetUnit, unit);
        record.skill = skill;
        Send(record);
    }
}
