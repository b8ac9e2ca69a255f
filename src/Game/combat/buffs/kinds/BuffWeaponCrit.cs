/// <summary>Weapons hit critically more often.</summary>
public class BuffCritProbAdd : Buff
{
    [Value(grows = true)] public int critProbAdd;

    public override void OnCalcWeaponAttackInfo(AttackInfo info, Weapon weapon, ref bool resetCD) => info.critProb += critProbAdd;
}

/// <summary>From an aura: it may sit on a ship beside the plain one.</summary>
public class BuffBaoJiGuangHuan : BuffCritProbAdd;

/// <summary>Critical hits of weapons do more.</summary>
public class BuffCritAttackAddPercent : Buff
{
    [Value(grows = true)] public int critAttackAddPercent;

    public override void OnCalcWeaponAttackInfo(AttackInfo info, Weapon weapon, ref bool resetCD) => info.critAttackAddPercent += critAttackAddPercent;
}

public class BuffRuoDianGanZhi : Buff
{
    [Value(grows = true)] public int probAddPecent;
    [Value(grows = true)] public float probDamageAddPecent;

    public override void OnCalcWeaponAttackInfo(AttackInfo info, Weapon weapon, ref bool resetCD)
    {
        if (!IsHeavy(weapon.part))
            return;
        info.critProb += probAddPecent;
        info.critAttackAddPercent += probDamageAddPecent;
    }
}

/// <summary>The chance counts only for hits that do not work it out anew.</summary>
public class BuffTgHeavyWeaponCritAdd : Buff
{
    [Value(grows = true)] public float critProbPercentAdd, critAttackAddPercent;

    public override void OnInit(object? initData) => LastAsCast();

    public override void OnCalcWeaponAttackInfo(AttackInfo info, Weapon weapon, ref bool resetCD)
    {
        if (!IsHeavy(weapon.part))
            return;
        info.fCritProb += Math.Max(0, critProbPercentAdd);
        info.critAttackAddPercent += Math.Max(0, critAttackAddPercent);
    }
}

/// <summary>The next hit is critical.</summary>
public class BuffHeiDong : Buff
{
    [Value(grows = true)] public float critAttackAddPercentAdd = 100;

    public override void OnNew() => attackOnEffect = true;
    public override void OnInit(object? initData) => duration = 0;

    public override void OnAttackOn(TargetPick pick, Vector3 attackFromPos, AttackInfo orignInfo, AttackInfo aeInfo, IDamageSource? damageSource)
    {
        // A gun without a chance of its own would not even draw.
        aeInfo.critProb = Math.Max(1, aeInfo.critProb);
        aeInfo.fCritProb = 100;
        aeInfo.critAttackAddPercent += critAttackAddPercentAdd;
    }

    public override void OnFire() => unitOn.CancelBuff(this);

    public override void OnFinalDamageOn(TargetPick target, Vector3 attackFromPos,
        AttackInfo info, bool isCrit, int realDamage, int realDamageFinal, IDamageSource? damageSource) =>
        OnFire();

    public override void OnShieldFinalDamageOn(TargetPick target, Vector3 attackFromPos,
        AttackInfo info, bool isCrit, int realDamage, int realDamageFinal, IDamageSource? damageSource) =>
        OnFire();
}

/// <summary>Critical hits do more and more.</summary>
public class BuffBaoShangGuangHuan : Buff
{
    [Value(grows = true)] public int damageBase = 10, damageUp = 10, damageUpLimit = 300;

    /// <summary>Seconds from step to step.</summary>
    [Value(grows = true)] public float upCool = 10;

    private int _damage;
    private float _timer;

    public override void OnInit(object? initData) => (_damage, _timer) = (damageBase, upCool);

    public override void OnUpdate()
    {
        _timer -= GameTime.deltaTime;
        if (_timer > 0 || _damage >= damageUpLimit)
            return;
        _timer = upCool;
        _damage = Math.Min(_damage + damageUp, damageUpLimit);
        unitOn.RecalcBuff();
    }

    public override void OnCalcWeaponAttackInfo(AttackInfo info, Weapon weapon, ref bool resetCD) => info.critAttackAddPercent += _damage;
}
