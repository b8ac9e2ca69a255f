/// <summary>Hits and healing.</summary>
public partial class Unit
{
    /// <summary>From <see cref="AttackInfo.AttackOn"/> alone. Changes the hull; the death follows in the unit's next frame.</summary>
    public virtual void TakeDamage(Unit? attacker, TargetPick target, Vector3 attackFromPos, AttackInfo info, bool crit, int damage, bool overflow, IDamageSource? damageSource) { }

    /// <summary>From <see cref="MedicInfo.MedicOn"/> alone.</summary>
    public virtual void TakeMedic(Unit? caster, Vector3 medicFromPos, MedicInfo info, bool crit, int medicHp, bool enableExtraMedic, bool showTextPop, IMedicSource? medicSource) { }

    // From the rules of damage and healing, while they work out a number. Each asks the buffs of this unit first, then those of the
    // other one, while they live. The final ones also tell the source and keep who it was.
    public void OnDamageBy(Unit? attacker, TargetPick target, Vector3 attackFromPos, AttackInfo info, bool isCrit, int realDamage, ref int realDamageModify, IDamageSource? damageSource) { }
    public void OnFinalDamageBy(Unit? attacker, TargetPick target, Vector3 attackFromPos, AttackInfo info, bool isCrit, int realDamage, int realDamageFinal, IDamageSource? damageSource) { }
    public void OnShieldDamageBy(Unit? attacker, TargetPick target, Vector3 attackFromPos, AttackInfo info, bool isCrit, int realDamage, ref int realDamageModify, IDamageSource? damageSource) { }
    public void OnShieldFinalDamageBy(Unit? attacker, TargetPick target, Vector3 attackFromPos, AttackInfo info, bool isCrit, int realDamage, int realDamageFinal, IDamageSource? damageSource) { }
    public void OnShieldDamageAbsorb(Unit? attacker, TargetPick target, Vector3 attackFromPos, AttackInfo info, bool isCrit, int damage, int ab, ref int realAbModify, IDamageSource? damageSource) { }
    public void OnDodge(Unit? attacker, TargetPick target, Vector3 attackFromPos, AttackInfo info, bool isCrit, int damage, IDamageSource? damageSource) { }
    public void OnMedicBy(Unit? caster, Vector3 medicFromPos, MedicInfo info, bool isCrit, int realMedicHp, ref int realMedicHpModify, IMedicSource? medicSource) { }
    public void OnFinalMedicBy(Unit? caster, Vector3 medicFromPos, MedicInfo info, bool isCrit, int realMedicHp, int realMedicHpFinal, IMedicSource? medicSource) { }
    public void OnShieldMedicBy(Unit? caster, Vector3 medicFromPos, MedicInfo info, bool isCrit, int realMedicHp, ref int realMedicHpModify, IMedicSource? medicSource) { }
    public void OnShieldFinalMedicBy(Unit? caster, Vector3 medicFromPos, MedicInfo info, bool isCrit, int realMedicHp, int realMedicHpFinal, IMedicSource? medicSource) { }

    public virtual void OnKill(Unit unitKilled, IDamageSource? damageSource) { }
    public virtual void OnKillAssist(Unit unitKilled, IDamageSource? damageSource) { }
}
