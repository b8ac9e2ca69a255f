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
    public virtual void TakeMedic(in Heal heal)
    {
        if (!canBeTouched || heal.amount < 1)
            return;
        var healed = MedicCalc.MedicOnUnit(this, heal);
        unitCtrls.OnTakeMedicEffect(heal, healed);
        if (healed == 0)
            return;
        var restored = Math.Min(healed, hp - curHp);
        curHp += restored;
        BattleRecordDispatcher.Medic(BattleRecordType.MedicUnit, this, heal, restored);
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

    /// <summary>What the buffs make of a heal; then they and the source hear what it came to.</summary>
    public int MedicAfterBuffs(in Heal heal, int amount)
    {
        var final = amount;
        foreach (var buff in BuffsBy(heal))
            buff.OnUnitMedicBy(heal.caster, heal.from, heal.info, heal.isCrit, heal.amount, ref final, heal.source);
        foreach (var buff in BuffsOn(heal))
            buff.OnUnitMedicOn(this, heal.from, heal.info, heal.isCrit, heal.amount, ref final, heal.source);

        foreach (var buff in BuffsBy(heal))
            buff.OnUnitFinalMedicBy(heal.caster, heal.from, heal.info, heal.isCrit, heal.amount, final, heal.source);
        foreach (var buff in BuffsOn(heal))
            buff.OnUnitFinalMedicOn(this, heal.from, heal.info, heal.isCrit, heal.amount, final, heal.source);
        NoteActor(_healedBy, heal.caster, final);
        heal.source.Live()?.OnUnitMedicOn(this, final);
        return final;
    }

    /// <summary>Nobody hears what a healed shield came to.</summary>
    public int ShieldMedicAfterBuffs(in Heal heal, int amount)
    {
        var final = amount;
        foreach (var buff in BuffsBy(heal))
            buff.OnShieldMedicBy(heal.caster, heal.from, heal.info, heal.isCrit, heal.amount, ref final, heal.source);
        foreach (var buff in BuffsOn(heal))
            buff.OnShieldMedicOn(this, heal.from, heal.info, heal.isCrit, heal.amount, ref final, heal.source);
        return final;
    }

    public virtual void OnKill(Unit unitKilled, IDamageSource? damageSource) => buffList.OnKill(unitKilled, damageSource);
    public virtual void OnKillAssist(Unit unitKilled, IDamageSource? damageSource) => buffList.OnKillAssist(unitKilled, damageSource);

    private static bool IsAlive([NotNullWhen(true)] Unit? unit) => unit != null && unit.isAlive;

    // The dead are not asked.
    private BuffList.Walk BuffsBy(in Heal heal) => isAlive ? buffList.By(heal.info) : default;
    private static BuffList.Walk BuffsOn(in Heal heal) => IsAlive(heal.caster) ? heal.caster.buffList.On(heal.info) : default;

    private void NoteActor(List<Unit> actors, Unit? actor, int amount)
    {
        if (amount > 0 && isAlive && actor != null && !actors.Contains(actor))
            actors.Add(actor);
    }
}
