/// <summary>Works only where the ship has something.</summary>
public abstract class SkillInfoNeeds(SkillInfo skillInfo) : SkillInfoModifier
{
    protected readonly SkillInfo skillInfo = skillInfo;

    protected abstract string missing { get; }

    public override string GetNotValidDesc() => VaelLocalization.GetCore("SkillDesc", "SpecialDesc_NotValid_" + missing);
}

public class SkillInfoCarrier(SkillInfo skillInfo) : SkillInfoNeeds(skillInfo)
{
    protected override string missing => "Carrier";

    public override void OnGenericBaseLoad(Unit? unit, Part? part)
    {
        if (unit != null)
            skillInfo.valid = unit is AssembleUnit { moduleCarriers.Count: > 0 };
    }
}

public class SkillInfoShield(SkillInfo skillInfo) : SkillInfoNeeds(skillInfo)
{
    protected override string missing => "Shield";

    public override void OnGenericBaseLoad(Unit? unit, Part? part)
    {
        if (unit != null)
            skillInfo.valid = unit.shieldGen != null;
    }
}

public class SkillInfoWeaponLight(SkillInfo skillInfo) : SkillInfoNeeds(skillInfo)
{
    protected override string missing => "WeaponLight";

    public override void OnGenericBaseLoad(Unit? unit, Part? part)
    {
        if (unit != null)
            skillInfo.valid = unit is AssembleUnit { lightWeapons.Count: > 0 };
    }
}

/// <summary>Heals with a share of what the ship can repair.</summary>
public class SkillInfoHpRecover(SkillInfo skillInfo) : SkillInfoNeeds(skillInfo)
{
    [Value(grows = true)] public float hpRecoverUsePercent = 100;

    protected int hpRecoverFinal;

    /// <summary>What characteristics add to it.</summary>
    private int _gain;

    protected override string missing => "HpRecover";

    public override void OnSkillAttrLoad(Unit? unit, Part? part)
    {
        if (unit == null)
            return;
        skillInfo.valid = unit.hpRecover > 0;
        if (!skillInfo.valid)
            return;
        var numbers = skillInfo.skillAttr.attr;
        Values.Fill(this, numbers);
        var own = Amount(unit);
        hpRecoverFinal = SkillMedicInfoLoader.Raised(own, skillInfo);
        _gain = hpRecoverFinal - own;
        numbers["hpRecoverFinal"] = hpRecoverFinal;
        numbers["hpRecover"] = unit.hpRecover;
    }

    public override void OnInfoTextShow(Unit? unit, Part? part, SkillAttr skillAttrDetail, Dictionary<string, string> attrDict)
    {
        if (unit == null)
        {
            Values.Fill(this, skillAttrDetail.attr);
            attrDict["hpRecoverFinal"] = shareText;
            return;
        }

        attrDict["hpRecoverFinal"] = AttributeValueFmt.Int(hpRecoverFinal, _gain);
        attrDict["hpRecover"] = AttributeValueFmt.Int(unit.hpRecover);
    }

    /// <summary>Of a part that lies in the warehouse: it has no hull yet.</summary>
    protected virtual string shareText =>
        VaelLocalization.FormatCore("SkillDesc", "SpecialDesc_ShareOfRepair", AttributeValueFmt.Percent(hpRecoverUsePercent));

    protected virtual int Amount(Unit unit) => ShareOf(unit.hpRecover, hpRecoverUsePercent);

    /// <summary>In double, so that 7 percent of 100 are 7 and not 8.</summary>
    protected static int ShareOf(int value, float percent) => (int)Math.Ceiling(Math.Round((double)percent * value * 0.01, 4));
}

/// <summary>And with a share of its hull.</summary>
public class SkillInfoHpRecoverWithHpPercent(SkillInfo skillInfo) : SkillInfoHpRecover(skillInfo)
{
    [Value(grows = true)] public float hpPercentToRecover = 100;

    public override void OnSkillAttrLoad(Unit? unit, Part? part)
    {
        base.OnSkillAttrLoad(unit, part);
        if (unit != null && skillInfo.valid)
            skillInfo.skillAttr.attr["hp"] = unit.hp;
    }

    public override void OnInfoTextShow(Unit? unit, Part? part, SkillAttr skillAttrDetail, Dictionary<string, string> attrDict)
    {
        base.OnInfoTextShow(unit, part, skillAttrDetail, attrDict);
        if (unit != null)
            attrDict["hp"] = AttributeValueFmt.Int(unit.hp);
    }

    protected override string shareText =>
        VaelLocalization.FormatCore("SkillDesc", "SpecialDesc_ShareOfBoth", base.shareText, AttributeValueFmt.Percent(hpPercentToRecover));

    protected override int Amount(Unit unit) => base.Amount(unit) + ShareOf(unit.hp, hpPercentToRecover);
}

/// <summary>Tells what the ships are worth that the skill makes.</summary>
public class SkillInfoSimpleUnitCreate(SkillInfo skillInfo) : SkillInfoModifier
{
    public override void OnInfoTextShow(Unit? unit, Part? part, SkillAttr skillAttrDetail, Dictionary<string, string> attrDict)
    {
        var unitName = skillInfo.infoSkill.info.GetStr("unitName", "");
        var made = unit == null ? null
            : UnitManager.CreateSimpleUnitNoReg(unit.player, unitName, skillInfo.level, skillInfo.star, UnitHideFlag.DataOnly, part);
        if (made == null)
            return;
        attrDict["unitHp"] = AttributeValueFmt.Int(made.hp);
        if (made.weapon != null)
            attrDict["unitAttack"] = AttributeValueFmt.Int(made.weapon.attackInfo.attack);
        made.Delete();
    }
}
