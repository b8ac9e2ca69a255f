/// <summary>What scripts tell of hits, heals and bans, each with a function of its own. A hit that took nothing is not told as damage.</summary>
public static class ScriptRecords
{
    public static void DamageUnit(Unit unit, AttackInfo info, TargetPick target, Vector3 attackFromPos, Unit? attacker,
        int realDamageModify, bool crit, bool overflow, IDamageSource? damageSource)
    {
        if (realDamageModify >= 1)
            BattleRecordDispatcher.Damage(BattleRecordType.DamageUnit, unit,
                new Hit(attacker, target, attackFromPos, info, damageSource) { isCrit = crit, isOverflow = overflow }, realDamageModify);
    }

    public static void DamageShield(Unit unit, Shield shield, AttackInfo info, TargetPick target, Vector3 attackFromPos, Unit? attacker,
        int realDamage, bool crit, IDamageSource? damageSource)
    {
        if (realDamage >= 1)
            BattleRecordDispatcher.Damage(BattleRecordType.DamageShield, unit,
                new Hit(attacker, target, attackFromPos, info, damageSource) { isCrit = crit }, realDamage, shield);
    }

    public static void DamageUnitImmune(Unit unit, AttackInfo info, TargetPick target, Vector3 attackFromPos, Unit? attacker,
        int rawDamage, bool crit, bool overflow, IDamageSource? damageSource) =>
        Miss(BattleRecordType.DamageUnitImmune, unit, new Hit(attacker, target, attackFromPos, info, damageSource), rawDamage, crit, overflow);

    public static void DamageUnitZero(Unit unit, AttackInfo info, TargetPick target, Vector3 attackFromPos, Unit? attacker,
        int rawDamage, bool crit, bool overflow, IDamageSource? damageSource) =>
        Miss(BattleRecordType.DamageUnitZero, unit, new Hit(attacker, target, attackFromPos, info, damageSource), rawDamage, crit, overflow);

    public static void DamageUnitDeflect(Unit unit, AttackInfo info, TargetPick target, Vector3 attackFromPos, Unit? attacker,
        int rawDamage, bool crit, bool overflow, IDamageSource? damageSource) =>
        Miss(BattleRecordType.DamageUnitDeflect, unit, new Hit(attacker, target, attackFromPos, info, damageSource), rawDamage, crit, overflow);

    public static void DamageUnitDodge(Unit unit, AttackInfo info, TargetPick target, Vector3 attackFromPos, Unit? attacker,
        int rawDamage, bool crit, bool overflow, IDamageSource? damageSource) =>
        Miss(BattleRecordType.DamageUnitDodge, unit, new Hit(attacker, target, attackFromPos, info, damageSource), rawDamage, crit, overflow);

    public static void DamageUnitDodgeLarge(Unit unit, AttackInfo info, TargetPick target, Vector3 attackFromPos, Unit? attacker,
        int rawDamage, bool crit, bool overflow, IDamageSource? damageSource) =>
        Miss(BattleRecordType.DamageUnitDodgeLarge, unit, new Hit(attacker, target, attackFromPos, info, damageSource), rawDamage, crit, overflow);

    public static void DamageShieldImmune(Unit unit, Shield shield, AttackInfo info, TargetPick target, Vector3 attackFromPos, Unit? attacker,
        int rawDamage, bool crit, IDamageSource? damageSource) =>
        Miss(BattleRecordType.DamageShieldImmune, unit, new Hit(attacker, target, attackFromPos, info, damageSource), rawDamage, crit, false, shield);

    public static void DamageShieldZero(Unit unit, Shield shield, AttackInfo info, TargetPick target, Vector3 attackFromPos, Unit? attacker,
        int rawDamage, bool crit, IDamageSource? damageSource) =>
        Miss(BattleRecordType.DamageShieldZero, unit, new Hit(attacker, target, attackFromPos, info, damageSource), rawDamage, crit, false, shield);

    /// <param name="ab">What the shield took in.</param>
    public static void DamageShieldAbsorb(Unit unit, Shield shield, AttackInfo info, TargetPick target, Vector3 attackFromPos, Unit? attacker,
        int rawDamage, int ab, bool crit, IDamageSource? damageSource) =>
        Miss(BattleRecordType.DamageShieldAbsorb, unit, new Hit(attacker, target, attackFromPos, info, damageSource), rawDamage, crit, false, shield, ab);

    public static void MissileDie(Bullet targetMissile, AttackInfo info, TargetPick target, Vector3 attackFromPos,
        Unit? attacker, IDamageSource? damageSource) =>
        BattleRecordDispatcher.Missile(BattleRecordType.MissileDie, targetMissile, new Hit(attacker, target, attackFromPos, info, damageSource));

    public static void MissileDodge(Bullet targetMissile, AttackInfo info, TargetPick target, Vector3 attackFromPos,
        Unit? attacker, IDamageSource? damageSource) =>
        BattleRecordDispatcher.Missile(BattleRecordType.MissileDodge, targetMissile, new Hit(attacker, target, attackFromPos, info, damageSource));

    public static void MedicUnit(Unit unit, MedicInfo info, Vector3 medicFromPos, Unit? caster,
        bool crit, int medicHp, bool showTextPop, IMedicSource? medicSource) =>
        BattleRecordDispatcher.Medic(BattleRecordType.MedicUnit, unit,
            new Heal(caster, medicFromPos, info, medicSource) { isCrit = crit, showTextPop = showTextPop }, medicHp);

    public static void MedicShield(Unit unit, Shield shield, MedicInfo info, Vector3 medicFromPos, Unit? caster,
        bool crit, int medicHp, bool showTextPop, IMedicSource? medicSource) =>
        BattleRecordDispatcher.Medic(BattleRecordType.MedicShield, unit,
            new Heal(caster, medicFromPos, info, medicSource) { isCrit = crit, showTextPop = showTextPop }, medicHp, shield);

    public static void ForbidSkill(Unit unit, Vector3 casterFromPos, Unit? caster, float time,
        List<Skill>? listCastBreak, bool showTextPop, IDamageSource? damageSource) =>
        BattleRecordDispatcher.Forbid(BattleRecordType.ForbidSkill, unit,
            new Ban(caster, casterFromPos, time, showTextPop, damageSource) { brokenCasts = listCastBreak });

    public static void ForbidWeapon(Unit unit, Vector3 casterFromPos, Unit? caster, float time, bool showTextPop, IDamageSource? damageSource) =>
        BattleRecordDispatcher.Forbid(BattleRecordType.ForbidWeapon, unit, new Ban(caster, casterFromPos, time, showTextPop, damageSource));

    public static void ForbidMove(Unit unit, Vector3 casterFromPos, Unit? caster, float time, bool showTextPop, IDamageSource? damageSource) =>
        BattleRecordDispatcher.Forbid(BattleRecordType.ForbidMove, unit, new Ban(caster, casterFromPos, time, showTextPop, damageSource));

    public static void ForbidMedic(Unit unit, Vector3 casterFromPos, Unit? caster, float time, bool showTextPop, IDamageSource? damageSource) =>
        BattleRecordDispatcher.Forbid(BattleRecordType.ForbidMedic, unit, new Ban(caster, casterFromPos, time, showTextPop, damageSource));

    private static void Miss(BattleRecordType type, Unit unit, Hit hit, int rawDamage, bool crit, bool overflow, Shield? shield = null, int absorbed = 0)
    {
        hit.damage = rawDamage;
        hit.isCrit = crit;
        hit.isOverflow = overflow;
        BattleRecordDispatcher.NoDamage(type, unit, hit, shield, absorbed);
    }
}
