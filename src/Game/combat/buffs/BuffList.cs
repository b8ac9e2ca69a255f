/// <summary>The buffs of one unit, in order of arrival; a better one takes the place of the one it replaces.</summary>
/// <remarks>Hooks add and remove buffs while the list is walked. How each walk copes is part of what players see; see the tests.</remarks>
public class BuffList(Unit unit)
{
    /// <summary>What a weapon or a skill keeps of its attack, whatever weakens it.</summary>
    public const float BuffCalcMinKeep = 0.05f;

    public readonly Unit unit = unit;
    public List<Buff> buffs = [];

    // Read before anything is prepared for a hook.
    public bool hasAttackOnEffect, hasAttackByEffect, hasDispelBuffEffect, hasForbidSkillEffect, hasForbidWeaponEffect,
        hasForbidMedicEffect, haForbidsMoveEffect, hasMedicOnEffect, hasMedicByEffect, hasDodgeEffect, hasKillEffect;

    /// <summary>Weapons and skills of the unit listen.</summary>
    public event Action? onBuffChange;

    public void StartOnValid() { }
    public void Update() { }

    /// <summary>The flags anew; then the listeners hear it at once.</summary>
    public void Recalc() => onBuffChange?.Invoke();

    public void Clear() { }
    public void OnCalcWeaponAttackInfo(AttackInfo info, Weapon weapon, ref bool resetCD) { }
    public void OnCalcSkillAttackInfo(AttackInfo info, Skill skill) { }
    public void OnCalcSkillMedicInfo(MedicInfo info, Skill skill) { }

    // Giving, in this order, from Buff.CreateAndAdd… alone.
    public bool CanAddAndRefresh(string buffKeyName, float genericLevel, float inputDuration) => false;
    public bool IsInDispelDisable(Buff buff) => false;
    public void Add(Buff buff) { }

    // From its unit, which everybody else asks.
    public Buff? Get(string name) => null;
    public Buff? GetLike(string name) => null;
    public bool Has(string name) => false;
    public int GetCanDispelCount(BuffGainType buffGainType, BuffGetMode buffGetModeMask) => 0;
    public bool CheckIsInDispelDisable(BuffGainType buffGainType, BuffGetMode buffGetMode) => false;
    public void Cancel(Buff buff) { }
    public void Cancel(string buffName) { }
    public void CancelWithType(string buffTypeName) { }
    public void CancelLike(string buffName, bool all) { }

    /// <summary>Those it took away. The next dispel fills the same list.</summary>
    public List<Buff> Dispel(BuffGainType buffGainType, BuffGetMode buffGetModeMask, float time) => [];

    // The hooks of Buff, for all of them. Each tests its own flag first. Attacks and heals call those that begin one,
    // skills and shields what befalls them, the unit all others: its own list first, then that of the other unit.
    public void OnSkillCast(Skill skill) { }
    public void OnShieldDestroy() { }
    public bool OnDyingCheck() => false;
    public void OnLeave(bool isDie) { }
    public void OnKill(Unit target, IDamageSource? damageSource) { }
    public void OnKillAssist(Unit target, IDamageSource? damageSource) { }
    public void OnAttackOn(TargetPick pick, Vector3 attackFromPos, AttackInfo orignInfo, AttackInfo aeInfo, IDamageSource? damageSource) { }
    public bool OnAttackBy(Unit? attacker, TargetPick target, Vector3 attackFromPos, AttackInfo orignInfo, AttackInfo aeInfo, IDamageSource? damageSource) => false;
    public void OnDamageOn(TargetPick target, Vector3 attackFromPos, AttackInfo info, bool isCrit, int realDamage, ref int realDamageModify, IDamageSource? damageSource) { }
    public void OnDamageBy(Unit? attacker, TargetPick target, Vector3 attackFromPos, AttackInfo info, bool isCrit, int realDamage, ref int realDamageModify, IDamageSource? damageSource) { }
    public void OnFinalDamageOn(TargetPick target, Vector3 attackFromPos, AttackInfo info, bool isCrit, int realDamage, int realDamageFinal, IDamageSource? damageSource) { }
    public void OnFinalDamageBy(Unit? attacker, TargetPick target, Vector3 attackFromPos, AttackInfo info, bool isCrit, int realDamage, int realDamageFinal, IDamageSource? damageSource) { }
    public void OnShieldDamageOn(TargetPick target, Vector3 attackFromPos, AttackInfo info, bool isCrit, int realDamage, ref int realDamageModify, IDamageSource? damageSource) { }
    public void OnShieldDamageBy(Unit? attacker, TargetPick target, Vector3 attackFromPos, AttackInfo info, bool isCrit, int realDamage, ref int realDamageModify, IDamageSource? damageSource) { }
    public void OnShieldFinalDamageOn(TargetPick target, Vector3 attackFromPos, AttackInfo info, bool isCrit, int realDamage, int realDamageFinal, IDamageSource? damageSource) { }
    public void OnShieldFinalDamageBy(Unit? attacker, TargetPick target, Vector3 attackFromPos, AttackInfo info, bool isCrit, int realDamage, int realDamageFinal, IDamageSource? damageSource) { }
    public void OnShieldDamageAbsorb(Unit? attacker, TargetPick target, Vector3 attackFromPos, AttackInfo info, bool isCrit, int damage, int ab, ref int realAbModify, IDamageSource? damageSource) { }
    public void OnUnitDodge(Unit? attacker, TargetPick target, Vector3 attackFromPos, AttackInfo info, bool isCrit, int damage, IDamageSource? damageSource) { }
    public void OnMedicStartOn(Unit target, Vector3 medicFromPos, MedicInfo orginInfo, MedicInfo effectInfo, IMedicSource? medicSource) { }
    public void OnMedicStartBy(Unit? caster, Vector3 medicFromPos, MedicInfo orginInfo, MedicInfo effectInfo, IMedicSource? medicSource) { }
    public void OnUnitMedicOn(Unit target, Vector3 medicFromPos, MedicInfo info, bool isCrit, int realMedicHp, ref int realMedicHpModify, IMedicSource? medicSource) { }
    public void OnUnitMedicBy(Unit? caster, Vector3 medicFromPos, MedicInfo info, bool isCrit, int realMedicHp, ref int realMedicHpModify, IMedicSource? medicSource) { }
    public void OnUnitFinalMedicOn(Unit target, Vector3 medicFromPos, MedicInfo info, bool isCrit, int realMedicHp, int realMedicHpFinal, IMedicSource? medicSource) { }
    public void OnUnitFinalMedicBy(Unit? caster, Vector3 medicFromPos, MedicInfo info, bool isCrit, int realMedicHp, int realMedicHpFinal, IMedicSource? medicSource) { }
    public void OnShieldMedicOn(Unit target, Vector3 medicFromPos, MedicInfo info, bool isCrit, int realMedicHp, ref int realMedicHpModify, IMedicSource? medicSource) { }
    public void OnShieldMedicBy(Unit? caster, Vector3 medicFromPos, MedicInfo info, bool isCrit, int realMedicHp, ref int realMedicHpModify, IMedicSource? medicSource) { }
    public void OnShieldFinalMedicOn(Unit target, Vector3 medicFromPos, MedicInfo info, bool isCrit, int realMedicHp, int realMedicHpFinal, IMedicSource? medicSource) { }
    public void OnShieldFinalMedicBy(Unit? caster, Vector3 medicFromPos, MedicInfo info, bool isCrit, int realMedicHp, int realMedicHpFinal, IMedicSource? medicSource) { }
    public bool OnForbidSkillCheck(Unit? caster, Vector3 casterFromPos, float time, IDamageSource? damageSource) => false;
    public void OnForbidSkillOn(Unit target, Vector3 casterFromPos, float time, List<Skill>? skillForbidden, IDamageSource? damageSource) { }
    public void OnForbidSkillBy(Unit? caster, Vector3 casterFromPos, float time, List<Skill>? skillCastBreak, IDamageSource? damageSource) { }
    public bool OnForbidMoveCheck(Unit? caster, Vector3 casterFromPos, float time, IDamageSource? damageSource) => false;
    public void OnForbidMoveOn(Unit target, Vector3 casterFromPos, float time, IDamageSource? damageSource) { }
    public void OnForbidMoveBy(Unit? caster, Vector3 casterFromPos, float time, IDamageSource? damageSource) { }
    public bool OnForbidMedicCheck(Unit? caster, Vector3 casterFromPos, float time, IDamageSource? damageSource) => false;
    public void OnForbidMedicOn(Unit target, Vector3 casterFromPos, float time, IDamageSource? damageSource) { }
    public void OnForbidMedicBy(Unit? caster, Vector3 casterFromPos, float time, IDamageSource? damageSource) { }
    public bool OnForbidWeaponCheck(Unit? caster, Vector3 casterFromPos, float time, IDamageSource? damageSource) => false;
    public void OnForbidWeaponOn(Unit target, Vector3 casterFromPos, float time, IDamageSource? damageSource) { }
    public void OnForbidWeaponBy(Unit? caster, Vector3 casterFromPos, float time, IDamageSource? damageSource) { }
    public bool OnDispelBuffCheck(Unit? caster, Vector3 casterFromPos, BuffGainType buffGainType, BuffGetMode buffGetModeMask, float time, IDamageSource? damageSource) => false;
    public void OnDispelBuffOn(Unit target, Vector3 casterFromPos, BuffGainType buffGainType, BuffGetMode buffGetModeMask, float time, List<Buff> buffDispeled, IDamageSource? damageSource) { }
    public void OnDispelBuffBy(Unit? caster, Vector3 casterFromPos, BuffGainType buffGainType, BuffGetMode buffGetModeMask, float time, List<Buff> buffDispeled, IDamageSource? damageSource) { }
}
