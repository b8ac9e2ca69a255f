/// <summary>Sends all records. A method for each type; these are the ones from which the others can be guessed.</summary>
public static class BattleRecordDispatcher
{
    public const int NS = 1;

    public static void DamageUnit(Unit unit, AttackInfo info, TargetPick target, Vector3 attackFromPos, Unit? attacker, int realDamageModify, bool crit, bool overflow, IDamageSource? damageSource) { }
    public static void DamageShield(Unit unit, Shield shield, AttackInfo info, TargetPick target, Vector3 attackFromPos, Unit? attacker, int realDamage, bool crit, IDamageSource? damageSource) { }
    public static void MissileDie(Bullet targetMissile, AttackInfo info, TargetPick target, Vector3 attackFromPos, Unit? attacker, IDamageSource? damageSource) { }
    public static void MedicUnit(Unit unit, MedicInfo info, Vector3 medicFromPos, Unit? caster, bool crit, int medicHp, bool showTextPop, IMedicSource? medicSource) { }
    public static void BuffAdd(Unit unit, Unit? caster, Buff buff, bool showTextPop, IDamageSource? damageSource) { }
    public static void BuffCancel(Unit unit, Buff buff, BuffCancelReason reson, bool showTextPop) { }
    public static void SkillCast(Unit unit, Skill skill, Unit? targetUnit) { }
    public static void ShieldBroken(Unit unit, Vector3 attackFromPos, Unit? attacker, IDamageSource? damageSource) { }
    public static void UnitValid(Unit unit) { }
    public static void CardPointAdd(Unit unit, Unit? caster, float value, IMedicSource? source) { }
    public static void UserDefine(Unit targetUnit, Vector3 fromPos, Unit? srcUnit, string userDefineName, int value, bool special, bool goodOrBad, bool showTextPop) { }
}
