/// <summary>On the friends of a ship: when one of them dies, the ship grows stronger.</summary>
public class BuffXueXingZhiLi : Buff
{
    public override void OnUpdate() => LastAsGiver();

    public override void OnLeave(bool isDie)
    {
        if (isDie && srcSkill is SkillXueXingZhiLi { holder.now: BuffXueXingZhiLiHolder holder } && srcSkill.CheckUnit() != null)
            holder.PowerUp();
    }
}

/// <summary>On the ship itself.</summary>
public class BuffXueXingZhiLiHolder : BuffWeaponAttack
{
    [Value(grows = true)] public float attackAddPercentBase = 20, attackAddPercentLimit = 100, powerUpPercent = 2;

    private float _percent;

    protected override float percent => _percent;

    public override void OnInit(object? initData) => _percent = attackAddPercentBase;

    public void PowerUp()
    {
        if (_percent >= attackAddPercentLimit)
            return;
        _percent = Math.Min(_percent + powerUpPercent, attackAddPercentLimit);
        unitOn.RecalcBuff();
    }
}
