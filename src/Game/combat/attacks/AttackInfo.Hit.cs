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

        var target = pick.unit != null ? pick.unit : pick.simpleUnit;
        if (target == null || !target.isAlive || target.specialStateIgnore || IsIgnore(target))
            return;
        if (AskBuffs(pick, attackFromPos, fromUnit, target) is not { } hit)
            return;
        if (hit.attack < 1)
        {
            VaelLog.Error($"info.attack<=0, oldAttack={attack},{string.Concat((fromUnit == null ? [] : fromUnit.GetBuffList()).Select(b => b.buffName + ","))}");
            return;
        }

        damageSource.Live()?.OnAttackOn(pick);

        var (damage, crit) = (0, false);
        var shield = pick.shield;
        if (shield != null && shield.IsWork() && !hit.shieldIgnore)
        {
            damage = hit.GetAttackDamage(pick, out crit, shield.resistanceList.Resistance(hit.damageType));
            damage = shield.TakeDamage(fromUnit, pick, attackFromPos, hit, crit, damage, damageSource);
            if (damage < 1)
                return;
        }
        // The shield may have broken while the shot was under way, and a circle finds a ship but no place on it.
        if (pick.simpleUnit == null && pick.part == null)
            pick.ToUnit();

        // What a shield let through was critical there, if at all, and is not so again.
        var overflow = damage > 0;
        crit = false;
        var victim = pick.simpleUnit;
        if (victim == null)
        {
            victim = pick.unit;
            if (victim == null || pick.part == null || !victim.isAlive)
                return;
        }
        if (!overflow)
            damage = hit.GetAttackDamage(pick, out crit, victim.resistanceList.Resistance(hit.damageType));
        victim.TakeDamage(fromUnit, pick, attackFromPos, hit, crit, damage, overflow, damageSource);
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
            (infoAE.infoOrign, infoAE.infoBuffed) = (this, infoBuffed);
            infoBuffed?.infoAE = infoAE;
        }
        MiniCopyTo(infoAE);
        var hit = infoAE;
        attacker?.OnAttackOn(pick, attackFromPos, this, hit, damageSource);
        return defender?.OnAttackBy(fromUnit, pick, attackFromPos, this, hit, damageSource) == true ? null : hit;
    }
}
