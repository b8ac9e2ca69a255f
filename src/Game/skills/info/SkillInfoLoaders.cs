/// <summary>From the values of a skill to what it strikes with.</summary>
public static class SkillAttackInfoLoader
{
    public static AttackInfo CreateAttackInfo(Skill skill, string bulletFieldName = "bullet")
    {
        var info = new AttackInfo(skill) { srcSkill = skill, srcPart = skill.part };
        Load(info, skill.infoSkill.info, skill.attr, skill.part, bulletFieldName);
        AddCharacteristics(info, skill.part);
        info.CalcF();
        return info.GenInfoWithTypeBuffed();
    }

    /// <summary>For screens.</summary>
    /// <param name="attr">With its detail.</param>
    public static SkillAttackInfoHelper CreateAttackInfoHelper(SkillInfo skillInfo, SkillAttr attr, Part? part, string bulletFieldName = "bullet")
    {
        var info = new AttackInfo(null);
        Load(info, skillInfo.infoSkill.info, attr, part, bulletFieldName);
        var own = info.Copy();
        AddCharacteristics(info, part);
        info.CalcF();
        return new SkillAttackInfoHelper(skillInfo, attr, own, info);
    }

    /// <summary>The shot first, then what the skill says itself.</summary>
    private static void Load(AttackInfo info, Param settings, SkillAttr attr, Part? part, string bulletFieldName)
    {
        var own = new SkillAttackInfo();
        if (settings.GetStr(bulletFieldName, "") is not "" and var bullet && InfoBullet.Get(bullet)?.shot is { } shot)
        {
            own.damageType = shot.damageType;
            own.aoeRadius = shot.aoeRadius;
            info.accuracy = shot.accuracy;
            info.isMissile = shot.isMissile;
            info.force = shot.force;
            info.dodgeMissile = shot.dodgeMissile;
        }
        Values.Fill(own, settings);
        Values.Fill(own, attr.attr);

        info.damageType = own.damageType.HasFlag(DamageType.Real) ? DamageType.Real : own.damageType;
        info.aoeRadius = own.aoeRadius;
        info.ignoreUnitType = own.ignoreUnitType;
        info.attack = own.attack;
        info.critProb = own.critProb;
        info.critAttackAddPercent = (int)own.critAttackAddPercent + (part == null ? 0 : AttackCalc.CritDefaultAttackAddPercent);
        info.defencePenetration = own.defencePenetration;
        info.armorPenetration = own.armorPenetration;
        info.resistancePenetration = own.resistancePenetration;
        info.armorIgnore = own.armorIgnore;
        info.shieldIgnore = own.shieldIgnore;
        info.dodgeIgnore = own.dodgeIgnore;
        info.shieldAbsorptivityIgnore = own.shieldAbsorptivityIgnore;
        if (own.accuracy != 0)
            info.accuracy = own.accuracy;
        info.antiList.Load(info.damageType, part.Live()?.charList, CharType.SkillAntiMini);
    }

    private static void AddCharacteristics(AttackInfo info, Part? part)
    {
        if (part == null)
            return;
        var chars = part.charList;
        info.critProb += Whole(CharType.SkillCritProbAdd);
        chars.GetCharGain(CharType.SkillCritAttackAddPercent, out float critical);
        info.critAttackAddPercent += critical;
        info.defencePenetration += Whole(CharType.SkillDefencePenetrate);
        info.armorPenetration += Whole(CharType.SkillArmorPenetrate);
        info.resistancePenetration += Whole(CharType.SkillResistancePenetrate);
        info.accuracy += Whole(CharType.SkillAccuracy);
        info.armorIgnore |= chars.GetCharBool(CharType.SkillArmorIgnore);
        info.shieldIgnore |= chars.GetCharBool(CharType.SkillShieldIgnore);
        info.dodgeIgnore |= chars.GetCharBool(CharType.SkillDodgeIgnore);
        info.shieldAbsorptivityIgnore |= chars.GetCharBool(CharType.SkillShieldAbsorptivityIgnore);

        int Whole(CharType type)
        {
            chars.GetCharGain(type, out int add);
            return add;
        }
    }
}

/// <summary>From the values of a skill to what it heals with.</summary>
public static class SkillMedicInfoLoader
{
    public static MedicInfo CreateMedicInfo(Skill skill)
    {
        var info = new MedicInfo(skill) { srcSkill = skill, srcPart = skill.part };
        Load(info, skill.skillInfo, skill.attr);
        ApplySkillMedicChar(skill, info);
        info.CalcDPS();
        return info.GenInfoWithTypeBuffed();
    }

    /// <summary>For a repair that lasts as long as its cast and comes to this amount in all.</summary>
    public static MedicInfo CreateRepair(Skill skill, float amount)
    {
        var beat = new SecondBeat(skill.duration);
        var info = new MedicInfo(skill)
        {
            extraMedic = false, medicType = MedicType.DPC, dsc = beat.pace, medicDistance = 1,
            unitMedic = skill.duration > 0 ? (int)(amount / beat.count) : 0,
        };
        info.FinishLoad();
        return info;
    }

    /// <summary>For screens.</summary>
    /// <param name="attr">With its detail.</param>
    public static SkillMedicInfoHelper CreateMedicInfoHelper(SkillInfo skillInfo, SkillAttr attr, Part? part)
    {
        var info = new MedicInfo(null);
        Load(info, skillInfo, attr);
        var own = info.Copy();
        AddCharacteristics(info, part, attr);
        info.CalcDPS();
        return new SkillMedicInfoHelper(skillInfo, attr, own, info);
    }

    /// <summary>For scripted skills that work out their own amounts: adds what characteristics give.</summary>
    /// <param name="baseUnitMedic">What shares are taken of; 0 or less for the number of the skill. The same for the shield.</param>
    public static void ApplySkillMedicChar(Skill skill, MedicInfo medicInfo, int baseUnitMedic = -1, int baseShieldMedic = -1, int baseArmorMedic = -1) =>
        AddCharacteristics(medicInfo, skill.part, skill.attr, baseUnitMedic, baseShieldMedic);

    /// <summary>With what characteristics give, for skills that spread a heal over their duration.</summary>
    public static int Raised(float whole, SkillInfo skill)
    {
        var heal = new MedicInfo(null) { medicType = MedicType.DPC, dsc = skill.duration, unitMedic = (int)whole };
        AddCharacteristics(heal, skill.partLevel.charList, heal.unitMedic, 0);
        return heal.unitMedic;
    }

    [IsPlayed] private const string HullHeal = "UnitNormal", ShieldHeal = "ShieldNormal";

    private static void Load(MedicInfo info, SkillInfo skill, SkillAttr attr)
    {
        var own = new SkillMedicInfo { medicDistance = skill.infoSkill.target.castDistance, medicRadius = skill.infoSkill.target.castRadius };
        Values.Fill(own, skill.infoSkill.info);
        Values.Fill(own, attr.attr);
        info.medicDistance = own.medicDistance;
        info.medicRadius = own.medicRadius;
        info.medicType = own.medicType;
        info.dsc = own.dsc;
        info.extraMedic = own.extraMedic;
        info.unitMedic = own.unitMedic;
        info.shieldMedic = own.shieldMedic;
        info.duration = skill.duration;
        info.cooldown = own.medicType == MedicType.OneTime && own.rate > 0 ? 1 / own.rate : skill.cooldown;
        info.medicEffect = own.medicEffect != "" ? own.medicEffect : own.unitMedic >= 1 ? HullHeal : own.shieldMedic >= 1 ? ShieldHeal : "";
    }

    private static void AddCharacteristics(MedicInfo info, Part? part, SkillAttr attr, int baseUnitMedic = -1, int baseShieldMedic = -1)
    {
        if (part != null)
            AddCharacteristics(info, part.charList, baseUnitMedic > 0 ? baseUnitMedic : (int)attr.GetBase("unitMedic"),
                baseShieldMedic > 0 ? baseShieldMedic : (int)attr.GetBase("shieldMedic"));
    }

    private static void AddCharacteristics(MedicInfo info, CharacteristicsList chars, int baseUnitMedic, int baseShieldMedic)
    {
        if (info.unitMedic >= 1)
            info.unitMedic += Gain(baseUnitMedic,
                CharType.SkillMedicUnitMedicAdd, CharType.SkillMedicUnitMedicAddPercent, CharType.SkillMedicUnitMedicAddDps);
        if (info.shieldMedic >= 1)
            info.shieldMedic += Gain(baseShieldMedic,
                CharType.SkillMedicShieldMedicAdd, CharType.SkillMedicShieldMedicAddPercent, CharType.SkillMedicShieldMedicAddDps);

        // Those for all heals join those of the kind.
        int Gain(int of, CharType add, CharType percent, CharType perSecond)
        {
            chars.GetCharGain(add, out int own);
            chars.GetCharGain(CharType.SkillMedicAllMedicAdd, out int all);
            chars.GetCharGain(percent, out float ownShare);
            chars.GetCharGain(CharType.SkillMedicAllMedicAddPercent, out float allShare);
            chars.GetCharGain(perSecond, out int ownRate);
            chars.GetCharGain(CharType.SkillMedicAllMedicAddDps, out int allRate);
            return own + all + info.DPS2DPH(ownRate + allRate) + (int)((ownShare + allShare) * of * 0.01f);
        }
    }
}

/// <summary>What every skill that heals can say of it.</summary>
public class SkillMedicInfo
{
    // That of the target, unless the skill says something else.
    [Value] public float medicDistance, medicRadius;

    [Value] public MedicType medicType = MedicType.OneTime;

    /// <summary>Seconds between two heals of a lasting one.</summary>
    [Value] public float dsc = MedicInfo.DEFAULT_DSC;

    [Value] public string medicEffect = "";
    [Value] public bool extraMedic = true;
    [Value(grows = true)] public int unitMedic, shieldMedic;

    /// <summary>Heals a second, in place of the cooldown.</summary>
    [Value(grows = true)] public float rate;
}
