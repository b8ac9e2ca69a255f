using System.Diagnostics.CodeAnalysis;

/// <summary>Hits and healing.</summary>
public partial class Unit
{
    private readonly List<Unit> _damagedBy = [], _healedBy = [];

    private bool canBeTouched => GameState.isInBattle && isAlive && !specialStateIgnore;

    /// <summary>From <see cref="AttackInfo.AttackOn"/> alone. Changes the hull; the death follows in the unit's next frame.</summary>
    public virtual void TakeDamage(Unit? attacker, TargetPick target, Vector3 attackFromPos, AttackInfo info, bool crit, int damage, bool overflow, IDamageSource? damageSource)
    {
        if (!GameState.isInBattle)
            return;
        if (info.force > 0 && rigid != null)
            MoveCtrlRigidAddForceAtPosition(target.dir.Direction() * info.force, target.point);
        if (!canBeTouched)
            return;
        var realDamage = AttackCalc.DamageOnUnit(this, attacker, target, attackFromPos, info, crit, damage, overflow, damageSource);
        if (realDamage < 1)
            return;

        unitCtrls.OnTakeDamageEffect(attacker, target, attackFromPos, info, crit, damage, damageSource, realDamage);
        _repairTimer = ConfigBattleCore._.UnitRecoveryStopOnDamage;
        curHp = Math.Max(0, curHp - realDamage);
        if (curHp > 0)
            return;

        if (IsAlive(attacker))
            attacker.OnKill(this, damageSource);

        // Buffs may strike back and change the list.
        for (var i = 0; i < _damagedBy.Count; i++)
            if (_damagedBy[i] != attacker && IsAlive(_damagedBy[i]))
                _damagedBy[i].OnKillAssist(this, damageSource);
    }

    /// <summary>From <see cref="MedicInfo.MedicOn"/> alone.</summary>
    public virtual void TakeMedic(Unit? caster, Vector3 medicFromPos, MedicInfo info, bool crit, int medicHp, bool enableExtraMedic, bool showTextPop, IMedicSource? medicSource)
    {
        if (!canBeTouched || medicHp < 1)
            return;
        var healed = MedicCalc.MedicOnUnit(this, medicFromPos, info, caster, crit, medicHp, enableExtraMedic, medicSource);
        unitCtrls.OnTakeMedicEffect(caster, medicFromPos, info, crit, medicHp, medicSource, healed);
        if (healed == 0)
            return;
        var restored = Math.Min(healed, hp - curHp);
        curHp += restored;
        BattleRecordDispatcher.MedicUnit(this, info, medicFromPos, caster, crit, restored, showTextPop, medicSource);
    }

    // From the rules of damage and healing, while they work out a number. Each asks the buffs of this unit first, then those of the
    // other one, while they live. The final ones also tell the source and keep who it was.
    public void OnDamageBy(Unit? attacker, TargetPick target, Vector3 attackFromPos, AttackInfo info, bool isCrit, int realDamage, ref int realDamageModify, IDamageSource? damageSource)
    {
        if (isAlive)
            buffList.OnDamageBy(attacker, target, attackFromPos, info, isCrit, realDamage, ref realDamageModify, damageSource);
        if (IsAlive(attacker))
            attacker.buffList.OnDamageOn(target, attackFromPos, info, isCrit, realDamage, ref realDamageModify, damageSource);
    }

    public void OnFinalDamageBy(Unit? attacker, TargetPick target, Vector3 attackFromPos, AttackInfo info, bool isCrit, int realDamage, int realDamageFinal, IDamageSource? damageSource)
    {
        if (isAlive)
            buffList.OnFinalDamageBy(attacker, target, attackFromPos, info, isCrit, realDamage, realDamageFinal, damageSource);
        if (IsAlive(attacker))
            attacker.buffList.OnFinalDamageOn(target, attackFromPos, info, isCrit, realDamage, realDamageFinal, damageSource);
        NoteActor(_damagedBy, attacker, realDamageFinal);
        damageSource.Live()?.OnDamageOn(this, realDamageFinal);
    }

    public void OnShieldDamageBy(Unit? attacker, TargetPick target, Vector3 attackFromPos, AttackInfo info, bool isCrit, int realDamage, ref int realDamageModify, IDamageSource? damageSource)
    {
        if (isAlive)
            buffList.OnShieldDamageBy(attacker, target, attackFromPos, info, isCrit, realDamage, ref realDamageModify, damageSource);
        if (IsAlive(attacker))
            attacker.buffList.OnShieldDamageOn(target, attackFromPos, info, isCrit, realDamage, ref realDamageModify, damageSource);
    }

    public void OnShieldFinalDamageBy(Unit? attacker, TargetPick target, Vector3 attackFromPos, AttackInfo info, bool isCrit, int realDamage, int realDamageFinal, IDamageSource? damageSource)
    {
        if (isAlive)
            buffList.OnShieldFinalDamageBy(attacker, target, attackFromPos, info, isCrit, realDamage, realDamageFinal, damageSource);
        if (IsAlive(attacker))
            attacker.buffList.OnShieldFinalDamageOn(target, attackFromPos, info, isCrit, realDamage, realDamageFinal, damageSource);
        NoteActor(_damagedBy, attacker, realDamageFinal);
        damageSource.Live()?.OnShieldDamageOn(this, realDamageFinal);
    }

    public void OnShieldDamageAbsorb(Unit? attacker, TargetPick target, Vector3 attackFromPos, AttackInfo info, bool isCrit, int damage, int ab, ref int realAbModify, IDamageSource? damageSource)
    {
        if (isAlive)
            buffList.OnShieldDamageAbsorb(attacker, target, attackFromPos, info, isCrit, damage, ab, ref realAbModify, damageSource);
    }

    public void OnDodge(Unit? attacker, TargetPick target, Vector3 attackFromPos, AttackInfo info, bool isCrit, int damage, IDamageSource? damageSource)
    {
        if (isAlive)
            buffList.OnUnitDodge(attacker, target, attackFromPos, info, isCrit, damage, damageSource);
    }

    public void OnMedicBy(Unit? caster, Vector3 medicFromPos, MedicInfo info, bool isCrit, int realMedicHp, ref int realMedicHpModify, IMedicSource? medicSource)
    {
        if (isAlive)
            buffList.OnUnitMedicBy(caster, medicFromPos, info, isCrit, realMedicHp, ref realMedicHpModify, medicSource);
        if (IsAlive(caster))
            caster.buffList.OnUnitMedicOn(this, medicFromPos, info, isCrit, realMedicHp, ref realMedicHpModify, medicSource);
    }

    public void OnFinalMedicBy(Unit? caster, Vector3 medicFromPos, MedicInfo info, bool isCrit, int realMedicHp, int realMedicHpFinal, IMedicSource? medicSource)
    {
        if (isAlive)
            buffList.OnUnitFinalMedicBy(caster, medicFromPos, info, isCrit, realMedicHp, realMedicHpFinal, medicSource);
        if (IsAlive(caster))
            caster.buffList.OnUnitFinalMedicOn(this, medicFromPos, info, isCrit, realMedicHp, realMedicHpFinal, medicSource);
        NoteActor(_healedBy, caster, realMedicHpFinal);
        medicSource.Live()?.OnUnitMedicOn(this, realMedicHpFinal);
    }

    public void OnShieldMedicBy(Unit? caster, Vector3 medicFromPos, MedicInfo info, bool isCrit, int realMedicHp, ref int realMedicHpModify, IMedicSource? medicSource)
    {
        if (isAlive)
            buffList.OnShieldMedicBy(caster, medicFromPos, info, isCrit, realMedicHp, ref realMedicHpModify, medicSource);
        if (IsAlive(caster))
            caster.buffList.OnShieldMedicOn(this, medicFromPos, info, isCrit, realMedicHp, ref realMedicHpModify, medicSource);
    }

    public void OnShieldFinalMedicBy(Unit? caster, Vector3 medicFromPos, MedicInfo info, bool isCrit, int realMedicHp, int realMedicHpFinal, IMedicSource? medicSource)
    {
        if (isAlive)
            buffList.OnShieldFinalMedicBy(caster, medicFromPos, info, isCrit, realMedicHp, realMedicHpFinal, medicSource);
        if (IsAlive(caster))
            caster.buffList.OnShieldFinalMedicOn(this, medicFromPos, info, isCrit, realMedicHp, realMedicHpFinal, medicSource);
        NoteActor(_healedBy, caster, realMedicHpFinal);
        medicSource.Live()?.OnShieldMedicOn(this, realMedicHpFinal);
    }

    public virtual void OnKill(Unit unitKilled, IDamageSource? damageSource) => buffList.OnKill(unitKilled, damageSource);
    public virtual void OnKillAssist(Unit unitKilled, IDamageSource? damageSource) => buffList.OnKillAssist(unitKilled, damageSource);

    private static bool IsAlive([NotNullWhen(true)] Unit? unit) => unit != null && unit.isAlive;

    private void NoteActor(List<Unit> actors, Unit? actor, int amount)
    {
        if (amount > 0 && isAlive && actor != null && !actors.Contains(actor))
            actors.Add(actor);
    }
}
