using System.Globalization;

/// <summary>Skills hit harder.</summary>
public class BuffHuoLiFuGai : Buff
{
    [Value(grows = true)] public float damageAddPercent = 20;

    public override void OnNew() => attackOnEffect = true;

    public override void OnInit(object? initData)
    {
        LastAsCast();
        varDisplayText = AttributeValueFmt.Percent(damageAddPercent);
    }

    public override void OnCalcSkillAttackInfo(AttackInfo info, Skill skill) => AddAttack(info, damageAddPercent);
}

public class BuffSkillCritProbAdd : Buff
{
    [Value(grows = true)] public int skillCritProbAdd = 5;

    public override void OnCalcSkillAttackInfo(AttackInfo info, Skill skill) => info.critProb += skillCritProbAdd;
}

public class BuffSkillcritAttackAddPercentAdd : Buff
{
    [Value(grows = true)] public int skillcritAttackAddPercentAdd = 20;

    public override void OnCalcSkillAttackInfo(AttackInfo info, Skill skill) => info.critAttackAddPercent += skillcritAttackAddPercentAdd;
}

/// <summary>The morale of the whole side, good or bad: for weapons, skills, heals and card points.</summary>
public class BuffBuiltInMorale : Buff
{
    public int moraleBuffValue { get; private set; }

    public override void OnNew() => (attackOnEffect, buffGetMode, dispelAvoid) = (true, BuffGetMode.Special, true);

    public override void OnInit(object? initData)
    {
        moraleBuffValue = Convert.ToInt32(initData, CultureInfo.InvariantCulture);
        buffGainType = moraleBuffValue < 1 ? BuffGainType.Debuff : BuffGainType.Buff;
        varDisplayText = moraleBuffValue > 0 ? $"+{moraleBuffValue}%" : $"{moraleBuffValue}%";
    }

    /// <summary>For the rest of the battle, whatever becomes of the buff.</summary>
    public override void OnStart() => unitOn.cardPointRpsBuffPermanentAdd += moraleBuffValue / 50f;

    public override void OnCalcWeaponAttackInfo(AttackInfo info, Weapon weapon, ref bool resetCD) => AddAttack(info, moraleBuffValue);
    public override void OnCalcSkillAttackInfo(AttackInfo info, Skill skill) => AddAttack(info, moraleBuffValue);

    public override void OnCalcSkillMedicInfo(MedicInfo info, Skill skill)
    {
        var loaded = info.infoOrign ?? info;
        info.unitMedic += ShareOf(loaded.unitMedic, moraleBuffValue);
        info.shieldMedic += ShareOf(loaded.shieldMedic, moraleBuffValue);
    }

    public override bool IsShowBattleIcon() => false;
}
