/// <summary>Counts the hits that its ship lands. Each so many of them bring a stack of protection, and after the last stack a strong one for a while.</summary>
public class BuffYingYongZanGe : Buff
{
    // Stacks come after the hit that earned them.
    private const float Moment = 0.01f;

    private readonly List<GivenBuff> _stacks = [];
    private int _hits, _count;
    private float _rest, _keep;

    private SkillYingYongZanGe? _skill => srcSkill as SkillYingYongZanGe;

    public override void OnNew() => attackOnEffect = true;

    public override void OnInit(object? initData)
    {
        _stacks.Clear();
        _hits = 0;
        _count = 0;
        _rest = 0;
        _keep = 0;
    }

    public override void OnAttackOn(TargetPick pick, Vector3 attackFromPos, AttackInfo orignInfo, AttackInfo aeInfo, IDamageSource? damageSource)
    {
        if (_rest > 0 || _skill is not { } skill)
            return;
        _keep = skill.keepTime;
        if (++_hits < skill.weaponAttackCount)
            return;
        _hits = 0;
        if (_count < skill.maxBuffCount)
        {
            _count++;
            SoonAfter(static b => b._stacks.Add(new GivenBuff(b.Stack())));
            return;
        }

        _rest = skill.cooldown;
        _keep = 0;
        SoonAfter(static b =>
        {
            b.EndStacks();
            b._skill!.canChange = true;
            b.Stack();
        });
    }

    public override void OnUpdate()
    {
        if (_keep > 0 && (_keep -= GameTime.deltaTime) <= 0)
            EndStacks();
        _rest = Math.Max(0, _rest - GameTime.deltaTime);
    }

    private Buff? Stack() => CreateAndAdd(unitOn, srcSkill, nameof(BuffYingYongZanGeJianShang), nameof(BuffYingYongZanGeJianShang), BuffGetMode.SkillPassive);

    private void EndStacks()
    {
        foreach (var stack in _stacks)
            stack.TakeBack();
        _stacks.Clear();
        _count = 0;
    }

    private void SoonAfter(Action<BuffYingYongZanGe> call)
    {
        var mine = use;
        BattleTimer.DelayCall(this, Moment, b =>
        {
            if (b.use == mine && b.isValidAndWork && b.unitOn != null && b.unitOn.isAlive)
                call(b);
        });
    }
}

/// <summary>One stack. Its share is so small on purpose: percent of a percent.</summary>
public class BuffYingYongZanGeJianShang : BuffArmour
{
    private float _percent;

    protected override float percent => _percent;
    protected override bool isForShield => true;

    public override void OnNew()
    {
        base.OnNew();
        multiple = true;
    }

    public override void OnInit(object? initData)
    {
        _percent = 0;
        if (srcSkill is not SkillYingYongZanGe skill)
            return;
        _percent = (skill.canChange ? skill.changePercent : skill.percent) / 100;
        if (skill.canChange)
            duration = skill.changeTime;
        skill.canChange = false;
    }
}
