using System.Globalization;

/// <summary>Takes something off each hit that its ship suffers.</summary>
public abstract class BuffArmour : Buff
{
    /// <summary>Off the damage; less than 0 to make it worse.</summary>
    protected abstract float percent { get; }

    protected virtual bool isForHull => true;
    protected virtual bool isForShield => false;

    public override void OnNew() => attackByEffect = true;

    public override void OnDamageBy(Unit? attacker, TargetPick target, Vector3 attackFromPos,
        AttackInfo info, bool isCrit, int realDamage, ref int realDamageModify, IDamageSource? damageSource)
    {
        if (isForHull && IsMeant(info, isCrit))
            realDamageModify = Scaled(realDamageModify, -percent);
    }

    public override void OnShieldDamageBy(Unit? attacker, TargetPick target, Vector3 attackFromPos,
        AttackInfo info, bool isCrit, int realDamage, ref int realDamageModify, IDamageSource? damageSource)
    {
        if (isForShield && IsMeant(info, isCrit))
            realDamageModify = Scaled(realDamageModify, -percent);
    }

    protected virtual bool IsMeant(AttackInfo info, bool isCrit) => true;
}

/// <summary>Against some kinds of damage, also mixed with others.</summary>
public class BuffTgDamageTypeReduce : BuffArmour
{
    [Value(grows = true)] public float damageReducePercent;
    [Value] public DamageType reduceDamageType = DamageType.Kinetic;

    protected override float percent => damageReducePercent;

    public override void OnInit(object? initData) => LastAsCast();
    protected override bool IsMeant(AttackInfo info, bool isCrit) => (info.damageType & reduceDamageType) != 0;
}

public class BuffDamageReduce : BuffArmour
{
    [Value(grows = true)] public float damageReducePercent = 1, timer = 5;

    protected override float percent => damageReducePercent;

    public override void OnInit(object? initData) => duration = timer;
}

/// <summary>A divisor, which whoever gave the buff can change.</summary>
public class BuffDamageReduceHalf : Buff
{
    private float _divisor;

    public override void OnNew() => attackOnEffect = attackByEffect = true;
    public override void OnInit(object? initData) => _divisor = 2;

    public override void OnDamageBy(Unit? attacker, TargetPick target, Vector3 attackFromPos,
        AttackInfo info, bool isCrit, int realDamage, ref int realDamageModify, IDamageSource? damageSource) =>
        realDamageModify = (int)(realDamageModify / _divisor);

    public override void Call(string method, object? data)
    {
        if (method == nameof(SetIgoreNumberical))
            SetIgoreNumberical(Convert.ToSingle(data, CultureInfo.InvariantCulture));
    }

    public void SetIgoreNumberical(float number)
    {
        if (number > 0)
            _divisor = number;
    }

    public override bool IsShowBattleIcon() => false;
}

/// <summary>The ship is weak against one kind of damage.</summary>
public class BuffDfDamageTypeIncrease : BuffArmour
{
    [IsPlayed] private const string Look = "LookHarm";

    /// <summary>Where whoever gives the buff names no time.</summary>
    [Value(grows = true)] public float debuffDuration;

    [Value(grows = true)] public float damageIncreasePercent;
    [Value] public DamageType increaseDamageType = DamageType.Kinetic;

    protected override float percent => -damageIncreasePercent;
    protected override string look => Look;

    public override void OnNew()
    {
        base.OnNew();
        buffGainType = BuffGainType.Debuff;
    }

    public override void OnInit(object? initData)
    {
        if (duration <= 0)
            duration = debuffDuration;
        varDisplayText = AttributeValueFmt.Percent(damageIncreasePercent);
    }

    protected override bool IsMeant(AttackInfo info, bool isCrit) => (info.damageType & increaseDamageType) != 0;
}

/// <summary>Against pure explosions.</summary>
public class BuffZhiMiZhuangJia : BuffArmour
{
    [Value(grows = true)] public float remissionExplosivePercent;

    protected override float percent => remissionExplosivePercent;

    public override void OnInit(object? initData) => LastAsCast();
    protected override bool IsMeant(AttackInfo info, bool isCrit) => duration > 0 && info.damageType == DamageType.Explosive;
}

/// <summary>Against critical hits.</summary>
public class BuffJieGouHuaZhuangJia : BuffArmour
{
    [Value(grows = true)] public float critAtkRemission;

    protected override float percent => critAtkRemission;

    public override void OnInit(object? initData) => LastAsCast();
    protected override bool IsMeant(AttackInfo info, bool isCrit) => duration > 0 && isCrit;
}

/// <summary>For the shield, and defence for the hull.</summary>
public class BuffEnergyPingZhang : BuffArmour
{
    [Value(grows = true)] public float damagePercent = 25;
    [Value(grows = true)] public int shieldDefence;

    protected override float percent => damagePercent;
    protected override bool isForHull => false;
    protected override bool isForShield => true;

    public override void OnInit(object? initData) => LastAsCast();
    public override void OnStart() => unitOn.defenceBuffAdd += shieldDefence;
    public override void OnCancel(BuffCancelReason reason) => unitOn.defenceBuffAdd -= shieldDefence;
    protected override bool IsMeant(AttackInfo info, bool isCrit) => duration > 0;
}

/// <summary>Pure energy does nothing to the hull.</summary>
public class BuffLeiYun : BuffArmour
{
    protected override float percent => 100;

    protected override bool IsMeant(AttackInfo info, bool isCrit) => info.damageType == DamageType.Energy;
}

/// <summary>Nothing hurts the ship.</summary>
public class BuffWuDi : BuffArmour
{
    protected override float percent => 100;
    protected override bool isForShield => true;

    public override void OnNew() => attackOnEffect = attackByEffect = true;
}

/// <summary>The last stand of a ship that is nearly lost.</summary>
public class BuffLangWuDi : BuffArmour
{
    [IsPlayed] private const string Glow = "HpLowInvincible";

    [Value(grows = true)] public float wuDiTimer = 10;

    protected override float percent => 100;
    protected override bool isForShield => true;

    public override void OnInit(object? initData)
    {
        duration = wuDiTimer;
        srcSkill?.UseEffect(Glow);
    }

    public override void OnCancel(BuffCancelReason reason) => srcSkill?.UseEffectStop(Glow);
}
