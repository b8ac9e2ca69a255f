/// <summary>What a hull or a shield makes of a hit. The numbers stand in the other half of this class.</summary>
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
            result = Weakened(hit.damage, hit.isOverflow && anti > 0 ? 0 : anti, resistance, defence);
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
        return Happens(isLargeDodge ? Math.Min(unit.dodgeLargeBuffed, UnitDodgeLargeMaxLimit) : Math.Min(unit.dodgeBuffed - info.accuracy, UnitDodgeMaxLimit));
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
