/// <summary>Each card that its ship plays gives all large ships of the side one more stack of something.</summary>
public abstract class BuffHandOut<T> : Buff where T : Buff
{
    /// <summary>Its own ship too.</summary>
    [Value] public bool includeSelf;

    public override void OnSkillCast(Skill skill)
    {
        if (skill.useMode != SkillUseMode.SelfCard)
            return;
        var name = typeof(T).Name;
        foreach (var ship in UnitManager.GetLargeUnits(unitOn.playerId))
        {
            if (ship == null || !ship.isAlive || ship == unitOn && !includeSelf)
                continue;
            CreateAndAdd(ship, srcSkill, name, name, BuffGetMode.SkillPassive);
            // Also where another one was refused: the one that is there grows.
            if (ship.GetBuff(name) is T stack)
                Grow(stack);
        }
    }

    protected abstract void Grow(T stack);
}

[ValuesFor(typeof(BuffChuangShi))]
public class BuffAuraChuangShi : BuffHandOut<BuffChuangShi>
{
    protected override void Grow(BuffChuangShi stack) => stack.BuffAdd();
}

/// <summary>Damage and defence that grow. Below 100 percent in sum the damage stays as it is, then it doubles.</summary>
public class BuffChuangShi : Buff
{
    [Value(grows = true)] public int damageAddPercent, damageAddPercentLimit, defenceUp, defenceUpLimit;
    [Value(grows = true)] public float timer = 10;

    private int _damage, _defence, _shieldDefence;

    public override void OnInit(object? initData) => duration = timer;

    public void BuffAdd()
    {
        _damage = Math.Max(_damage, Math.Min(_damage + damageAddPercent, damageAddPercentLimit));
        unitOn.defenceBuffAdd += Grow(ref _defence);
        if (unitOn.shield != null)
            unitOn.shield.defenceBuffAdd += Grow(ref _shieldDefence);
    }

    public override void OnDamageOn(TargetPick target, Vector3 attackFromPos,
        AttackInfo info, bool isCrit, int realDamage, ref int realDamageModify, IDamageSource? damageSource) =>
        realDamageModify *= 1 + _damage / 100;

    public override void OnCancel(BuffCancelReason reason)
    {
        unitOn.defenceBuffAdd -= _defence;
        if (unitOn.shield != null)
            unitOn.shield.defenceBuffAdd -= _shieldDefence;
        _damage = 0;
        _defence = 0;
        _shieldDefence = 0;
        unitOn.RecalcBuff();
    }

    public override bool IsShowBattleIcon() => true;

    /// <summary>Returns what was added.</summary>
    private int Grow(ref int defence)
    {
        var add = Math.Max(0, Math.Min(defenceUp, defenceUpLimit - defence));
        defence += add;
        return add;
    }
}

[ValuesFor(typeof(BuffJiZhongCardPointRpsAdd))]
public class BuffJiZhong : BuffHandOut<BuffJiZhongCardPointRpsAdd>
{
    protected override void Grow(BuffJiZhongCardPointRpsAdd stack) => stack.CardPointRpsAdd();
}

/// <summary>Card points that come faster and faster.</summary>
public class BuffJiZhongCardPointRpsAdd : Buff
{
    [Value(grows = true)] public float energyRecover = 0.5f;
    [Value(grows = true)] public int energyRecoverLimit = 2;
    [Value(grows = true)] public float timer = 10;

    private float _added;

    public override void OnInit(object? initData) => duration = timer;

    public void CardPointRpsAdd()
    {
        var add = Math.Max(0, Math.Min(energyRecover, energyRecoverLimit - _added));
        _added += add;
        unitOn.cardPointRpsBuffAdd += add;
    }

    public override void OnCancel(BuffCancelReason reason)
    {
        unitOn.cardPointRpsBuffAdd -= _added;
        _added = 0;
    }

    public override bool IsShowBattleIcon() => true;
}

/// <summary>Each card that its ship plays protects the ship for a while.</summary>
[ValuesFor(typeof(BuffDamageReduce))]
public class BuffOnSkillCastDamageReduce : Buff
{
    public override void OnSkillCast(Skill skill)
    {
        if (skill.useMode == SkillUseMode.SelfCard)
            CreateAndAdd(unitOn, srcSkill, nameof(BuffDamageReduce), nameof(BuffDamageReduce), BuffGetMode.SkillPassive);
    }
}
