/// <summary>Makes weapons hit harder, by percent of what they hit with when loaded.</summary>
public abstract class BuffWeaponAttack : Buff
{
    protected abstract float percent { get; }

    public override void OnCalcWeaponAttackInfo(AttackInfo info, Weapon weapon, ref bool resetCD)
    {
        if (IsMeant(info, weapon))
            AddAttack(info, percent);
    }

    protected virtual bool IsMeant(AttackInfo info, Weapon weapon) => true;
}

/// <summary>An aura.</summary>
public class BuffAttackGuangHuan : BuffWeaponAttack
{
    [Value(grows = true)] public int attackAddPercent = 3;

    protected override float percent => attackAddPercent;
}

public class BuffDamagePercentAdd : BuffWeaponAttack
{
    [Value(grows = true)] public float damageAddPercent;

    protected override float percent => damageAddPercent;

    public override void OnInit(object? initData) => LastAsCast();
}

public class BuffSdAttackAdd : BuffWeaponAttack
{
    [Value(grows = true)] public float attackAddDuration, attackUpPercent = 50;

    protected override float percent => attackUpPercent;

    public override void OnInit(object? initData) => duration = attackAddDuration;
    public override bool IsShowBattleIcon() => true;
}

public class BuffMineWeaponAttackAdd : BuffWeaponAttack
{
    [Value(grows = true)] public float attackMineAddPercent;

    protected override float percent => attackMineAddPercent;

    public override void OnNew() => attackOnEffect = true;
    public override void OnInit(object? initData) => LastAsCast();
}

/// <summary>Only what does nothing but explode.</summary>
public class BuffKuangHongLanZha : BuffWeaponAttack
{
    [Value(grows = true)] public float damageAddPercent = 20;
    [Value(grows = true)] public int buffDuration = 5;

    protected override float percent => damageAddPercent;

    public override void OnNew() => attackOnEffect = true;

    public override void OnInit(object? initData)
    {
        duration = buffDuration;
        varDisplayText = AttributeValueFmt.Percent(damageAddPercent);
    }

    protected override bool IsMeant(AttackInfo info, Weapon weapon) => info.damageType == DamageType.Explosive;
}

/// <summary>Only pure energy.</summary>
public class BuffShanDianQiu : BuffWeaponAttack
{
    [Value(grows = true)] public float damageAddPercent = 20;

    protected override float percent => damageAddPercent;

    public override void OnNew() => attackOnEffect = true;

    public override void OnInit(object? initData)
    {
        LastAsCast();
        varDisplayText = AttributeValueFmt.Percent(damageAddPercent);
    }

    protected override bool IsMeant(AttackInfo info, Weapon weapon) => info.damageType == DamageType.Energy;
}

public class BuffReQing : BuffWeaponAttack
{
    [Value(grows = true)] public float damageAddPecent;

    protected override float percent => damageAddPecent;

    protected override bool IsMeant(AttackInfo info, Weapon weapon) => IsHeavy(weapon.part);
}

/// <summary>The light weapons take over.</summary>
public class BuffZhuanZhuFangKong : BuffWeaponAttack
{
    [Value(grows = true)] public float attackAddPercent = 10;

    protected override float percent => attackAddPercent;

    public override void OnInit(object? initData) => LastAsCast();
    protected override bool IsMeant(AttackInfo info, Weapon weapon) => weapon.part != null && weapon.part.partSub == PartSub.WeaponLight;
}

/// <summary>Heavy weapons also fire twice as often, and keep that to the end of the battle.</summary>
public class BuffKuangReGangYin : BuffWeaponAttack
{
    [Value(grows = true)] public float damageAddPercent;

    protected override float percent => damageAddPercent;

    public override void OnInit(object? initData)
    {
        LastAsCast();
        varDisplayText = AttributeValueFmt.Percent(damageAddPercent);
    }

    public override void OnCalcWeaponAttackInfo(AttackInfo info, Weapon weapon, ref bool resetCD)
    {
        base.OnCalcWeaponAttackInfo(info, weapon, ref resetCD);
        if (!IsMeant(info, weapon))
            return;
        weapon.cooldownBuffReduce = weapon.cooldown * 0.5f;
        resetCD = true;
    }

    protected override bool IsMeant(AttackInfo info, Weapon weapon) => IsHeavy(weapon.part);
}
