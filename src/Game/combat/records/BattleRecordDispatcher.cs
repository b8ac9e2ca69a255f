/// <summary>Sends all records. A method for each type.</summary>
public static class BattleRecordDispatcher
{
    public const int NS = 1;

    public static void DamageUnit(Unit unit, AttackInfo info, TargetPick target, Vector3 attackFromPos, Unit? attacker, int realDamageModify, bool crit, bool overflow, IDamageSource? damageSource) { }
    public static void DamageUnitImmune(Unit unit, AttackInfo info, TargetPick target, Vector3 attackFromPos, Unit? attacker, int rawDamage, bool crit, bool overflow, IDamageSource? damageSource) { }
    public static void DamageUnitZero(Unit unit, AttackInfo info, TargetPick target, Vector3 attackFromPos, Unit? attacker, int rawDamage, bool crit, bool overflow, IDamageSource? damageSource) { }
    public static void DamageUnitDeflect(Unit unit, AttackInfo info, TargetPick target, Vector3 attackFromPos, Unit? attacker, int rawDamage, bool crit, bool overflow, IDamageSource? damageSource) { }
    public static void DamageUnitDodge(Unit unit, AttackInfo info, TargetPick target, Vector3 attackFromPos, Unit? attacker, int rawDamage, bool crit, bool overflow, IDamageSource? damageSource) { }
    public static void DamageUnitDodgeLarge(Unit unit, AttackInfo info, TargetPick target, Vector3 attackFromPos, Unit? attacker, int rawDamage, bool crit, bool overflow, IDamageSource? damageSource) { }

    public static void DamageShield(Unit unit, Shield shield, AttackInfo info, TargetPick target, Vector3 attackFromPos, Unit? attacker, int realDamage, bool crit, IDamageSource? damageSource) { }
    public static void DamageShieldAbsorb(Unit unit, Shield shield, AttackInfo info, TargetPick target, Vector3 attackFromPos, Unit? attacker, int rawDamage, int ab, bool crit, IDamageSource? damageSource) { }
    public static void DamageShieldImmune(Unit unit, Shield shield, AttackInfo info, TargetPick target, Vector3 attackFromPos, Unit? attacker, int rawDamage, bool crit, IDamageSource? damageSource) { }
    public static void DamageShieldZero(Unit unit, Shield shield, AttackInfo info, TargetPick target, Vector3 attackFromPos, Unit? attacker, int rawDamage, bool crit, IDamageSource? damageSource) { }
    public static void ShieldBroken(Unit unit, Vector3 attackFromPos, Unit? attacker, IDamageSource? damageSource) { }

    public static void MissileDie(Bullet targetMissile, AttackInfo info, TargetPick target, Vector3 attackFromPos, Unit? attacker, IDamageSource? damageSource) { }
    public static void MissileDodge(Bullet targetMissile, AttackInfo info, TargetPick target, Vector3 attackFromPos, Unit? attacker, IDamageSource? damageSource) { }

    public static void MedicUnit(Unit unit, MedicInfo info, Vector3 medicFromPos, Unit? caster, bool crit, int medicHp, bool showTextPop, IMedicSource? medicSource) { }
    public static void MedicShield(Unit unit, Shield shield, MedicInfo info, Vector3 medicFromPos, Unit? caster, bool crit, int medicHp, bool showTextPop, IMedicSource? medicSource) { }
    public static void UnitRecover(Unit unit, int value) { }

    public static void ForbidSkill(Unit unit, Vector3 casterFromPos, Unit? caster, float time, List<Skill>? listCastBreak, bool showTextPop, IDamageSource? damageSource) { }
    public static void ForbidWeapon(Unit unit, Vector3 casterFromPos, Unit? caster, float time, bool showTextPop, IDamageSource? damageSource) { }
    public static void ForbidMove(Unit unit, Vector3 casterFromPos, Unit? caster, float time, bool showTextPop, IDamageSource? damageSource) { }
    public static void ForbidMedic(Unit unit, Vector3 casterFromPos, Unit? caster, float time, bool showTextPop, IDamageSource? damageSource) { }

    public static void BuffAdd(Unit unit, Unit? caster, Buff buff, bool showTextPop, IDamageSource? damageSource) { }
    public static void BuffCancel(Unit unit, Buff buff, BuffCancelReason reson, bool showTextPop) { }
    public static void BuffDispel(Unit unit, Vector3 casterFromPos, Unit? caster, float time, List<Buff> buffList, BuffGainType buffGainType, bool showTextPop, IDamageSource? damageSource) { }

    public static void SkillCast(Unit unit, Skill skill, Unit? targetUnit) { }
    public static void SkillPrepare(Unit unit, Skill skill, Unit? targetUnit) { }

    public static void UnitCreate(Unit unit) { }
    public static void UnitValid(Unit unit) { }
    public static void UnitLeave(Unit unit) { }
    public static void UnitWreckage(Unit unit) { }
    public static void UnitFree(Unit unit) { }

    public static void CardPointAdd(Unit unit, Unit? caster, float value, IMedicSource? source) { }
    public static void CardPointReduce(Unit unit, Unit? caster, float value, IDamageSource? source) { }
    public static void CardPointRecover(Unit unit, float value) { }

    public static void UserDefine(Unit targetUnit, Vector3 fromPos, Unit? srcUnit, string userDefineName, int value, bool special, bool goodOrBad, bool showTextPop) { }
}
