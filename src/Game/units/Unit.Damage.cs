using System.Diagnostics.CodeAnalysis;

/// <summary>Hits and healing.</summary>
public partial class Unit
{
    private readonly List<Unit> _damagedBy = [], _healedBy = [];

    private bool canBeTouched => GameState.isInBattle && isAlive && !specialStateIgnore;

    /// <summary>From <see cref="AttackInfo.AttackOn"/> alone. Changes the hull; the death follows in the unit's next frame.</summary>
    public virtual void TakeDamage(in Hit hit)
    {
        if (!GameState.isInBattle)
            return;
        if (hit.info.force > 0 && rigid != null)
            MoveCtrlRigidAddForceAtPosition(hit.target.dir.Direction() * hit.info.force, hit.target.point);
        if (!canBeTouched)
            return;
        var realDamage = AttackCalc.DamageOnUnit(this, hit);
        // Buffs strike back, and the answer to that may have been the end of this unit.
        if (realDamage < 1 || curHp < 1)
            return;

        unitCtrls.OnTakeDamageEffect(hit, realDamage);
        _repairTimer = ConfigBattleCore._.UnitRecoveryStopOnDamage;
        curHp = Math.Max(0, curHp - realDamage);
        if (curHp > 0)
            return;

        if (IsAlive(hit.attacker))
            hit.attacker.OnKill(this, hit.source);

        // Buffs may strike back and change the list.
        for (var i = 0; i < _damagedBy.Count; i++)
            if (_damagedBy[i] != hit.attacker && IsAlive(_damagedBy[i]))
                _damagedBy[i].OnKillAssist(this, hit.source);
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

    // What the buffs make of a number that the rules of damage and healing have worked out: those of this unit first, then those of
    // the other one. After that all hear what it came to, the source too, and this unit remembers who it was.
    public int DamageAfterBuffs(in Hit hit, int damage)
    {
        var final = damage;
        foreach (var buff in BuffsBy(hit))
            buff.OnDamageBy(hit.attacker, hit.target, hit.from, hit.info, hit.isCrit, damage, ref final, hit.source);
        foreach (var buff in BuffsOn(hit))
            buff.OnDamageOn(hit.target, hit.from, hit.info, hit.isCrit, damage, ref final, hit.source);

        foreach (var buff in BuffsBy(hit))
            buff.OnFinalDamageBy(hit.attacker, hit.target, hit.from, hit.info, hit.isCrit, damage, final, hit.source);
        foreach (var buff in BuffsOn(hit))
            buff.OnFinalDamageOn(hit.target, hit.from, hit.info, hit.isCrit, damage, final, hit.source);
        NoteActor(_damagedBy, hit.attacker, final);
        hit.source.Live()?.OnDamageOn(this, final);
        return final;
    }

    public int ShieldDamageAfterBuffs(in Hit hit, int damage)
    {
        var final = damage;
        foreach (var buff in BuffsBy(hit))
            buff.OnShieldDamageBy(hit.attacker, hit.target, hit.from, hit.info, hit.isCrit, damage, ref final, hit.source);
        foreach (var buff in BuffsOn(hit))
            buff.OnShieldDamageOn(hit.target, hit.from, hit.info, hit.isCrit, damage, ref final, hit.source);

        foreach (var buff in BuffsBy(hit))
            buff.OnShieldFinalDamageBy(hit.attacker, hit.target, hit.from, hit.info, hit.isCrit, damage, final, hit.source);
        foreach (var buff in BuffsOn(hit))
            buff.OnShieldFinalDamageOn(hit.target, hit.from, hit.info, hit.isCrit, damage, final, hit.source);
        NoteActor(_damagedBy, hit.attacker, final);
        hit.source.Live()?.OnShieldDamageOn(this, final);
        return final;
    }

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

    /// <summary>What the shield takes in of a hit on which it feeds.</summary>
    public int AbsorbedAfterBuffs(in Hit hit, int absorbed)
    {
        var final = absorbed;
        foreach (var buff in BuffsBy(hit))
            buff.OnShieldDamageAbsorb(hit.attacker, hit.target, hit.from, hit.info, hit.isCrit, hit.damage, absorbed, ref final, hit.source);
        return final;
    }

    public void OnDodge(in Hit hit)
    {
        foreach (var buff in buffList.AllIf(isAlive && buffList.hasDodgeEffect))
            buff.OnUnitDodge(hit.attacker, hit.target, hit.from, hit.info, hit.isCrit, hit.damage, hit.source);
    }

    public virtual void OnKill(Unit unitKilled, IDamageSource? damageSource)
    {
        foreach (var buff in buffList.AllIf(buffList.hasKillEffect))
            buff.OnKill(unitKilled, damageSource);
    }

    public virtual void OnKillAssist(Unit unitKilled, IDamageSource? damageSource)
    {
        foreach (var buff in buffList.AllIf(buffList.hasKillEffect))
            buff.OnKillAssist(unitKilled, damageSource);
    }

    private static bool IsAlive([NotNullWhen(true)] Unit? unit) => unit != null && unit.isAlive;

    // The dead are not asked.
    private BuffList.Walk BuffsBy(in Hit hit) => isAlive ? buffList.By(hit.info) : default;
    private BuffList.Walk BuffsBy(in Heal heal) => isAlive ? buffList.By(heal.info) : default;
    private static BuffList.Walk BuffsOn(in Hit hit) => IsAlive(hit.attacker) ? hit.attacker.buffList.On(hit.info) : default;
    private static BuffList.Walk BuffsOn(in Heal heal) => IsAlive(heal.caster) ? heal.caster.buffList.On(heal.info) : default;

    private void NoteActor(List<Unit> actors, Unit? actor, int amount)
    {
        if (amount > 0 && isAlive && actor != null && !actors.Contains(actor))
            actors.Add(actor);
    }
}
