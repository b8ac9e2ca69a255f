/// <summary>Adds to each hit that its ship lands.</summary>
public abstract class BuffDamageDealt : Buff
{
    protected abstract float percent { get; }

    /// <summary>
    /// Asked only for shield hits; a hull hit gets the bonus whatever this returns.
    /// </summary>
    protected virtual bool isForShield => true;

    public override void OnNew() => attackOnEffect = true;

    /// <summary>
    /// The share is taken from realDamageModify, not from realDamage, so the bonus builds on what
    /// earlier handlers made of the hit.
    /// </summary>
    public override void OnDamageOn(TargetPick target, Vector3 attackFromPos,
        AttackInfo info, bool isCrit, int realDamage, ref int realDamageModify, IDamageSource? damageSource) =>
        realDamageModify += ShareOf(realDamageModify, percent);

    public override void OnShieldDamageOn(TargetPick target, Vector3 attackFromPos,
        AttackInfo info, bool isCrit, int realDamage, ref int realDamageModify, IDamageSource? damageSource)
    {
        if (isForShield)
            realDamageModify += ShareOf(realDamageModify, percent);
    }
}

public class BuffCarrierAttackUp : BuffDamageDealt
{
    [Value(grows = true)] public float attackUpPercent;

    protected override float percent => attackUpPercent;

    public override void OnInit(object? initData) => LastAsCast();
}

/// <summary>On hulls alone.</summary>
public class BuffKuangPaoYouHua : BuffDamageDealt
{
    [Value(grows = true)] public float storageAddPercent;

    protected override float percent => storageAddPercent;
    protected override bool isForShield => false;
}

/// <summary>Hits from behind do more to a hull, as much again for each class that it is greater.</summary>
public class BuffAttackBack : Buff
{
    [Value(grows = true)] public float damageAddPercent;

    public override void OnNew() => attackOnEffect = true;

    public override void OnDamageOn(TargetPick target, Vector3 attackFromPos,
        AttackInfo info, bool isCrit, int realDamage, ref int realDamageModify, IDamageSource? damageSource)
    {
        var hull = target.unit;
        // With damageAddPercent 10, a class number of 0 gives 10 percent and one of 2 gives 10 *
        // (1 + 2) = 30. A target without a unit, or a hit from another side, leaves the damage as
        // it came.
        if (hull != null && AttackInfo.IsAttackBack(target.dir.Direction().WithDepth(0), hull))
            realDamageModify += ShareOf(realDamageModify, damageAddPercent * (1 + UnitTypeNumber.Get(hull.defenceType)));
    }
}

/// <summary>Attacks better after the shield has risen, and stands more after it fell. Its skill keeps the times.</summary>
public class BuffGongFangZhuanHuan : Buff
{
    /// <summary>
    /// Null when srcSkill is of another type. A comparison of null with 0 is false, so both
    /// handlers then leave the hit alone.
    /// </summary>
    private SkillGongFangZhuanHuan? _skill;

    public override void OnNew() => attackOnEffect = attackByEffect = true;

    public override void OnInit(object? initData) => _skill = srcSkill as SkillGongFangZhuanHuan;

    public override void OnDamageOn(TargetPick target, Vector3 attackFromPos,
        AttackInfo info, bool isCrit, int realDamage, ref int realDamageModify, IDamageSource? damageSource)
    {
        if (_skill?.attackTimer > 0)
            realDamageModify = Scaled(realDamageModify, _skill.damageAddPecent);
    }

    /// <summary>
    /// Forwards to the hull handler, so a change there also changes shield hits.
    /// </summary>
    public override void OnShieldDamageOn(TargetPick target, Vector3 attackFromPos,
        AttackInfo info, bool isCrit, int realDamage, ref int realDamageModify, IDamageSource? damageSource) =>
        OnDamageOn(target, attackFromPos, info, isCrit, realDamage, ref realDamageModify, damageSource);

    public override void OnDamageBy(Unit? attacker, TargetPick target, Vector3 attackFromPos,
        AttackInfo info, bool isCrit, int realDamage, ref int realDamageModify, IDamageSource? damageSource)
    {
        // The minus turns resistance into a cut: 20 is passed on as -20.
        if (_skill?.defenceTimer > 0)
            realDamageModify = Scaled(realDamageModify, -_skill.resistance);
    }

    public override void OnShieldDamageBy(Unit? attacker, TargetPick target, Vector3 attackFromPos,
        AttackInfo info, bool isCrit, int realDamage, ref int realDamageModify, IDamageSource? damageSource) =>
        OnDamageBy(attacker, target, attackFromPos, info, isCrit, realDamage, ref realDamageModify, damageSource);
}

/// <summary>The more its ship suffers, the harder it strikes.</summary>
public class BuffHaiDaoFangYu : Buff
{
    [Value(grows = true)] public float damageReducePercent = 5, attackAddPercentMax = 25;

    /// <summary>
    /// _step is the loss that buys one more percent of attack, and _suffered is the loss not yet
    /// spent on it.
    /// </summary>
    private int _step, _suffered;
    private float _attackAdd;

    public override void OnNew() => attackOnEffect = attackByEffect = true;

    public override void OnInit(object? initData)
    {
        LastAsCast();
        // Worked out once, so later changes of hp do not move it. With a step of 0 the subtraction
        // in OnDamageBy would take nothing off, and after the first loss every hit would raise the
        // attack; hence the floor of 1.
        _step = Math.Max(1, ShareOf(unitOn.hp, 1));
        _suffered = 0;
        _attackAdd = 0;
    }

    public override void OnAttackOn(TargetPick pick, Vector3 attackFromPos, AttackInfo orignInfo, AttackInfo aeInfo, IDamageSource? damageSource) =>
        aeInfo.attack = Scaled(orignInfo.attack, _attackAdd);

    public override void OnDamageBy(Unit? attacker, TargetPick target, Vector3 attackFromPos,
        AttackInfo info, bool isCrit, int realDamage, ref int realDamageModify, IDamageSource? damageSource)
    {
        // Cut first and counted after, so only the loss that is left moves the ship towards its
        // next step.
        realDamageModify = Scaled(realDamageModify, -damageReducePercent);
        _suffered += realDamageModify;
        // One step a hit, however heavy it was.
        if (_suffered <= _step)
            return;
        // The rest is kept for later hits. With a step of 100, a loss of 350 leaves 250 and adds
        // 1; the next two hits, even of 0, leave 150 and then 50 and add 1 each. After that, new
        // losses are needed.
        _suffered -= _step;
        _attackAdd = Math.Min(_attackAdd + 1, attackAddPercentMax);
    }
}
