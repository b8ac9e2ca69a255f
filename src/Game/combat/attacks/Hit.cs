/// <summary>One hit on its way from the gun to the hull. <see cref="AttackInfo.AttackOn"/> makes it, and all others hand it on.</summary>
/// <param name="from">Where the attack came from.</param>
/// <param name="info">As the buffs of both sides have left it.</param>
public record struct Hit(Unit? attacker, TargetPick target, Vector3 from, AttackInfo info, IDamageSource? source)
{
    /// <summary>Before all defences.</summary>
    public int damage;

    public bool isCrit;

    /// <summary>The rest of a hit that broke a shield.</summary>
    public bool isOverflow;
}

/// <summary>The road of a hit: the buffs that hear of it first, the shield, the hull.</summary>
public partial class AttackInfo
{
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
            return Math.Min(attack, Const.DamageMaxValue);

        crit = true;
        var usual = AttackCalc.CritDefaultAttackAddPercent;
        var bonus = resistance < 1 || critAttackAddPercent <= usual ? critAttackAddPercent : usual + weakened * (critAttackAddPercent - usual);
        return (int)Math.Min((1 + bonus * 0.01f) * attack, Const.DamageMaxValue);
    }
}

/// <summary>What a hull or a shield makes of a hit, from their TakeDamage.</summary>
public static partial class AttackCalc
{
    /// <summary>Dodge, resistance, defence, buffs, record. Returns the points to take off.</summary>
    public static int DamageOnUnit(Unit unit, in Hit hit)
    {
        var info = hit.info;
        if (!info.dodgeIgnore && UnitDodgeTest(unit, info, hit.target, out var isLargeDodge))
        {
            Missed(isLargeDodge ? BattleRecordType.DamageUnitDodgeLarge : BattleRecordType.DamageUnitDodge, unit, hit);
            unit.OnDodge(hit);
            return 0;
        }

        var result = hit.damage;
        if (info.damageType != DamageType.Real)
        {
            var resistance = (int)((1 - info.fResistancePenetration) * unit.resistanceList.Resistance(info.damageType));
            if (unit.resistanceList.Immune(info.damageType) && ImmuneTest(resistance))
                return Missed(BattleRecordType.DamageUnitImmune, unit, hit);
            if (!info.armorIgnore && DeflectTest((int)((1 - info.fArmorPenetration) * unit.resistanceList.Deflection(info.damageType))))
                return Missed(BattleRecordType.DamageUnitDeflect, unit, hit);

            var defence = info.armorIgnore ? 0 : unit.defenceBuffed;
            if (!hit.isOverflow)
                defence = (int)((1 - info.fDefencePenetration) * defence);
            var anti = info.antiList[unit.defenceType];

            // What a shield let through counted there already.
            result = Weakened(hit.damage, hit.isOverflow ? Math.Min(0, anti) : anti, resistance, defence);
        }

        var final = unit.DamageAfterBuffs(hit, result);
        if (final < 1)
            Missed(BattleRecordType.DamageUnitZero, unit, hit);
        else
            BattleRecordDispatcher.Damage(BattleRecordType.DamageUnit, unit, hit, final);
        return final;
    }

    /// <summary>Negative when the shield feeds on the hit.</summary>
    public static int DamageOnShield(Unit unit, Shield shield, in Hit hit)
    {
        var info = hit.info;
        if (info.shieldIgnore)
            return 0;

        var result = hit.damage;
        if (info.damageType != DamageType.Real)
        {
            var resistance = (int)((1 - info.fResistancePenetration) * shield.resistanceList.Resistance(info.damageType));
            if (shield.resistanceList.Immune(info.damageType) && ImmuneTest(resistance))
                return Missed(BattleRecordType.DamageShieldImmune, unit, hit, shield);

            var defence = (int)((1 - info.fDefencePenetration) * shield.defenceBuffed);
            var absorbed = info.shieldAbsorptivityIgnore
                ? 0
                : AbsorbTest(shield.resistanceList.Absorptivity(info.damageType), info.attack, info.damageType, defence);
            if (absorbed >= 1)
            {
                BattleRecordDispatcher.NoDamage(BattleRecordType.DamageShieldAbsorb, unit, hit, shield, absorbed);
                return -unit.AbsorbedAfterBuffs(hit, absorbed);
            }
            result = Weakened(hit.damage, info.antiList[DefenceType.Shield], resistance, defence);
        }

        var final = unit.ShieldDamageAfterBuffs(hit, result);
        if (final < 1)
            Missed(BattleRecordType.DamageShieldZero, unit, hit, shield);
        else
            BattleRecordDispatcher.Damage(BattleRecordType.DamageShield, unit, hit, final, shield);
        return final;
    }

    public static bool UnitDodgeTest(Unit unit, AttackInfo info, TargetPick target, out bool isLargeDodge)
    {
        isLargeDodge = !(unit.dodgeBuffed > 0 || info.accuracy != 0);
        return Happens(isLargeDodge ? unit.dodgeLargeBuffed : Math.Min(unit.dodgeBuffed - info.accuracy, UnitDodgeMaxLimit));
    }

    public static bool MissileDodgeTest(Bullet missile, AttackInfo info, TargetPick target)
    {
        var dodge = missile.isMissile ? missile.attackInfo.dodgeMissile : 0;
        return dodge > 0 && Happens(Math.Min(dodge - info.accuracy, MissileDodgeMaxLimit));
    }

    public static bool DeflectTest(int deflection) => deflection >= 1 && Happens(deflection / (float)(deflection + DeflectionProbFactor) * 100);
    public static bool ImmuneTest(int resistance) => resistance >= ImmuneResistanceCondition;

    /// <summary>What a shield takes in as new strength; mostly nothing.</summary>
    public static int AbsorbTest(int absorptivity, int attack, DamageType type, int defence)
    {
        if (absorptivity < 1 || !Happens(absorptivity / (float)(absorptivity + AbsorptivityProbFactor) * 100))
            return 0;
        return (int)(absorptivity / (float)(absorptivity + AbsorptivityTransferFactor)
            * ((defence + AbsorptivityDefenceTransferBase) / (float)(defence + AbsorptivityDefenceTransferFactor)) * attack);
    }

    private static int Missed(BattleRecordType how, Unit unit, in Hit hit, Shield? shield = null)
    {
        BattleRecordDispatcher.NoDamage(how, unit, hit, shield);
        return 0;
    }

    /// <summary>At least 1: no armour stops a hit entirely.</summary>
    private static int Weakened(int damage, float antiPercent, int resistance, int defence)
    {
        var factor = (antiPercent + 100) * 0.01f;
        if (factor < 0)
            factor = 0.01f;
        var passesResistance = ResistanceDamageFactor / (float)(resistance + ResistanceDamageFactor);
        var passesDefence = DefenceDamageFactor / (float)(DefenceDamageFactor + defence);
        return Math.Max(1, (int)(factor * damage * passesResistance * passesDefence));
    }

    /// <summary>Draws only where there is a chance.</summary>
    private static bool Happens(float percent) => percent > 0 && VaelRandom.Range(0f, 100f) < percent;
}
