/// <summary>One hit, from the buffs that hear of it first to the hull.</summary>
public partial class AttackInfo
{
    private const int MostDamage = 512000000;

    /// <summary>The damage before all defences, and whether it is a critical hit.</summary>
    /// <param name="resistance">Makes critical hits rarer, and what they add beyond the usual smaller.</param>
    public int GetAttackDamage(TargetPick pick, out bool crit, int resistance)
    {
        crit = false;
        if (critProb < 1)
            return attack;

        var weakened = AttackCalc.ResistanceCritFactor / ((1 - fResistancePenetration) * resistance + AttackCalc.ResistanceCritFactor);
        var chance = fCritProb * weakened;
        if (chance < 99.999f && VaelRandom.Range(0f, 100f) >= chance)
            return Math.Min(attack, MostDamage);

        crit = true;
        var usual = AttackCalc.CritDefaultAttackAddPercent;
        var bonus = resistance < 1 || critAttackAddPercent <= usual ? critAttackAddPercent : usual + weakened * (critAttackAddPercent - usual);
        return (int)Math.Min((1 + bonus * 0.01f) * attack, MostDamage);
    }

    /// <summary>One hit from beginning to end. Called by <see cref="TargetPick.TakeAttack(AttackInfo, Unit)"/>, which all others call.</summary>
    public void AttackOn(TargetPick pick, Vector3 attackFromPos, Unit? fromUnit)
    {
        if (_derived)
            CalcF();
        if (pick.missile != null)
        {
            pick.missile.TakeDamage(fromUnit, pick, attackFromPos, this);
            return;
        }

        var target = pick.unit;
        if (target == null || !target.isAlive || target.specialStateIgnore || IsIgnore(target))
            return;
        if (AskBuffs(pick, attackFromPos, fromUnit, target) is not { } info)
            return;
        if (info.attack < 1)
        {
            var buffs = fromUnit == null ? "" : string.Concat(fromUnit.GetBuffList().Select(b => b.buffName + ","));
            VaelLog.Error($"info.attack<=0, oldAttack={attack},{buffs}");
            return;
        }

        damageSource.Live()?.OnAttackOn(pick);

        var hit = new Hit(fromUnit, pick, attackFromPos, info, damageSource);
        var shield = pick.shield;
        if (shield != null && shield.IsWork() && !info.shieldIgnore)
        {
            hit.damage = info.GetAttackDamage(pick, out hit.isCrit, shield.resistanceList.Resistance(info.damageType));
            hit.damage = shield.TakeDamage(hit);
            if (hit.damage < 1)
                return;
            // What a shield let through was critical there, if at all, and is not so again.
            hit.isCrit = false;
            hit.isOverflow = true;
        }
        // The shield may have broken while the shot was under way, and a circle finds a ship but no place on it.
        if (pick.part == null)
            pick.ToUnit();
        if (!target.isAlive)
            return;
        if (!hit.isOverflow)
            hit.damage = info.GetAttackDamage(pick, out hit.isCrit, target.resistanceList.Resistance(info.damageType));
        target.TakeDamage(hit);
    }

    /// <summary>The numbers of this very hit, as the buffs of both sides leave them; null when one of them cancels it.</summary>
    private AttackInfo? AskBuffs(TargetPick pick, Vector3 attackFromPos, Unit? fromUnit, Unit target)
    {
        var attacker = triggerAttackOnEffect && fromUnit != null && fromUnit.isAlive && fromUnit.buffList.hasAttackOnEffect ? fromUnit.buffList : null;
        var defender = triggerAttackByEffect && target.buffList.hasAttackByEffect ? target.buffList : null;
        if (attacker is null && defender is null)
            return this;

        if (infoAE is null)
        {
            infoAE = Alike(InfoType_Effect);
            infoAE.infoOrign = this;
            infoAE.infoBuffed = infoBuffed;
            infoBuffed?.infoAE = infoAE;
        }
        MiniCopyTo(infoAE);
        var info = infoAE;
        if (attacker is not null)
            foreach (var buff in attacker.buffs)
                buff.OnAttackOn(pick, attackFromPos, this, info, damageSource);

        var isCancelled = false;
        if (defender is not null)
            foreach (var buff in defender.By(this))
                isCancelled |= buff.OnAttackBy(fromUnit, pick, attackFromPos, this, info, damageSource);
        return isCancelled ? null : info;
    }
}
