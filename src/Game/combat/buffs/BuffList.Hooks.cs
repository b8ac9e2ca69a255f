/// <summary>
/// The hooks of Buff, for all buffs of a unit. Attacks and heals call those that begin one, skills and shields what befalls them,
/// the unit all others: its own list first, then that of the other unit.
/// </summary>
/// <remarks>
/// Walks by number let hooks add and remove buffs: a newcomer at the end is still asked. The others must find the list as it was;
/// a hook that has to change it there does so a moment later, by a timer.
/// </remarks>
public partial class BuffList
{
    // Heals, as in the names of the hooks: "On" at the one who gives them, "By" at the other.
    public Walk On(MedicInfo info) => AllIf(hasMedicOnEffect && info.triggerMedicOnEffect);
    public Walk By(MedicInfo info) => AllIf(hasMedicByEffect && info.triggerMedicByEffect);

    /// <param name="isWanted">One of the flags: a buff that wants a hook wakes it for all.</param>
    public Walk AllIf(bool isWanted) => isWanted ? new Walk(buffs) : default;

    public void OnSkillCast(Skill skill)
    {
        foreach (var buff in buffs.ToArray())
            if (buff.isValid)
                buff.OnSkillCast(skill);
    }

    public void OnShieldDestroy()
    {
        foreach (var buff in buffs)
            buff.OnShieldDestroy();
    }

    public bool OnDyingCheck()
    {
        var any = false;
        for (var i = 0; i < buffs.Count; i++)
            any |= buffs[i].OnDyingCheck();
        return any;
    }

    public void OnLeave(bool isDie)
    {
        foreach (var buff in buffs)
            buff.OnLeave(isDie);
    }

    public void OnKill(Unit target, IDamageSource? damageSource)
    {
        if (!hasKillEffect)
            return;
        for (var i = 0; i < buffs.Count; i++)
            buffs[i].OnKill(target, damageSource);
    }

    public void OnKillAssist(Unit target, IDamageSource? damageSource)
    {
        if (!hasKillEffect)
            return;
        for (var i = 0; i < buffs.Count; i++)
            buffs[i].OnKillAssist(target, damageSource);
    }

    public void OnAttackOn(TargetPick pick, Vector3 attackFromPos, AttackInfo orignInfo, AttackInfo aeInfo, IDamageSource? damageSource)
    {
        if (!(hasAttackOnEffect && orignInfo.triggerAttackOnEffect))
            return;
        foreach (var buff in buffs)
            buff.OnAttackOn(pick, attackFromPos, orignInfo, aeInfo, damageSource);
    }

    public bool OnAttackBy(Unit? attacker, TargetPick target, Vector3 attackFromPos, AttackInfo orignInfo, AttackInfo aeInfo, IDamageSource? damageSource)
    {
        var any = false;
        for (var i = 0; hasAttackByEffect && orignInfo.triggerAttackByEffect && i < buffs.Count; i++)
            any |= buffs[i].OnAttackBy(attacker, target, attackFromPos, orignInfo, aeInfo, damageSource);
        return any;
    }

    public void OnDamageOn(TargetPick target, Vector3 attackFromPos, AttackInfo info, bool isCrit, int realDamage, ref int realDamageModify, IDamageSource? damageSource)
    {
        if (!(hasAttackOnEffect && info.triggerAttackOnEffect))
            return;
        for (var i = 0; i < buffs.Count; i++)
            buffs[i].OnDamageOn(target, attackFromPos, info, isCrit, realDamage, ref realDamageModify, damageSource);
    }

    public void OnDamageBy(Unit? attacker, TargetPick target, Vector3 attackFromPos, AttackInfo info, bool isCrit, int realDamage, ref int realDamageModify, IDamageSource? damageSource)
    {
        if (!(hasAttackByEffect && info.triggerAttackByEffect))
            return;
        for (var i = 0; i < buffs.Count; i++)
            buffs[i].OnDamageBy(attacker, target, attackFromPos, info, isCrit, realDamage, ref realDamageModify, damageSource);
    }

    public void OnFinalDamageOn(TargetPick target, Vector3 attackFromPos, AttackInfo info, bool isCrit, int realDamage, int realDamageFinal, IDamageSource? damageSource)
    {
        if (!(hasAttackOnEffect && info.triggerAttackOnEffect))
            return;
        for (var i = 0; i < buffs.Count; i++)
            buffs[i].OnFinalDamageOn(target, attackFromPos, info, isCrit, realDamage, realDamageFinal, damageSource);
    }

    public void OnFinalDamageBy(Unit? attacker, TargetPick target, Vector3 attackFromPos, AttackInfo info, bool isCrit, int realDamage, int realDamageFinal, IDamageSource? damageSource)
    {
        if (!(hasAttackByEffect && info.triggerAttackByEffect))
            return;
        for (var i = 0; i < buffs.Count; i++)
            buffs[i].OnFinalDamageBy(attacker, target, attackFromPos, info, isCrit, realDamage, realDamageFinal, damageSource);
    }

    public void OnShieldDamageOn(TargetPick target, Vector3 attackFromPos, AttackInfo info, bool isCrit, int realDamage, ref int realDamageModify, IDamageSource? damageSource)
    {
        if (!(hasAttackOnEffect && info.triggerAttackOnEffect))
            return;
        for (var i = 0; i < buffs.Count; i++)
            buffs[i].OnShieldDamageOn(target, attackFromPos, info, isCrit, realDamage, ref realDamageModify, damageSource);
    }

    public void OnShieldDamageBy(Unit? attacker, TargetPick target, Vector3 attackFromPos, AttackInfo info, bool isCrit, int realDamage, ref int realDamageModify, IDamageSource? damageSource)
    {
        if (!(hasAttackByEffect && info.triggerAttackByEffect))
            return;
        for (var i = 0; i < buffs.Count; i++)
            buffs[i].OnShieldDamageBy(attacker, target, attackFromPos, info, isCrit, realDamage, ref realDamageModify, damageSource);
    }

    public void OnShieldFinalDamageOn(TargetPick target, Vector3 attackFromPos, AttackInfo info, bool isCrit, int realDamage, int realDamageFinal, IDamageSource? damageSource)
    {
        if (!(hasAttackOnEffect && info.triggerAttackOnEffect))
            return;
        for (var i = 0; i < buffs.Count; i++)
            buffs[i].OnShieldFinalDamageOn(target, attackFromPos, info, isCrit, realDamage, realDamageFinal, damageSource);
    }

    public void OnShieldFinalDamageBy(Unit? attacker, TargetPick target, Vector3 attackFromPos, AttackInfo info, bool isCrit, int realDamage, int realDamageFinal, IDamageSource? damageSource)
    {
        if (!(hasAttackByEffect && info.triggerAttackByEffect))
            return;
        for (var i = 0; i < buffs.Count; i++)
            buffs[i].OnShieldFinalDamageBy(attacker, target, attackFromPos, info, isCrit, realDamage, realDamageFinal, damageSource);
    }

    public void OnShieldDamageAbsorb(Unit? attacker, TargetPick target, Vector3 attackFromPos, AttackInfo info, bool isCrit, int damage, int ab, ref int realAbModify, IDamageSource? damageSource)
    {
        if (!(hasAttackByEffect && info.triggerAttackByEffect))
            return;
        for (var i = 0; i < buffs.Count; i++)
            buffs[i].OnShieldDamageAbsorb(attacker, target, attackFromPos, info, isCrit, damage, ab, ref realAbModify, damageSource);
    }

    public void OnUnitDodge(Unit? attacker, TargetPick target, Vector3 attackFromPos, AttackInfo info, bool isCrit, int damage, IDamageSource? damageSource)
    {
        if (!hasDodgeEffect)
            return;
        for (var i = 0; i < buffs.Count; i++)
            buffs[i].OnUnitDodge(attacker, target, attackFromPos, info, isCrit, damage, damageSource);
    }

    /// <summary>By number: a newcomer at the end is still asked.</summary>
    public struct Walk(List<Buff>? buffs)
    {
        private int _next;

        public readonly Buff Current => buffs![_next - 1];
        public bool MoveNext() => buffs is not null && _next++ < buffs.Count;
        public readonly Walk GetEnumerator() => this;
    }
}
