/// <summary>Holds its place beside its leader until there is an enemy.</summary>
public class UnitAICmd_FrigateFollow_Idle : UnitAICmd_Common_Idle
{
    private bool _isFollowing;

    private new FrigateFollowUnitAI ai => (FrigateFollowUnitAI)base.ai;

    public override void OnEnter()
    {
        base.OnEnter();
        ai.attackTarget = null;
        _isFollowing = false;
        ai.destMoveStrategy.Init();
    }

    public override bool OnUpdate(float deltaTime, float time)
    {
        if (_isFollowing)
            ai.destMoveStrategy.Update(deltaTime, time);
        return true;
    }

    public override bool OnFixedUpdate(float deltaTime, float time)
    {
        if (_isFollowing)
            ai.destMoveStrategy.FixedUpdate(deltaTime, time);
        return true;
    }

    protected override void Rest()
    {
        _isFollowing = ai.leader != null;
        if (_isFollowing)
        {
            ai.attackTarget = null;
            ai.TakePlace();
            return;
        }

        base.Rest();
        ai.destPosition = ConstBattle.InvalidVector;
    }
}

/// <summary>Attacks what its leader attacks, and comes back to its place when that is nothing. Without a leader it fights for itself.</summary>
public class UnitAICmd_FrigateFollow_FreeAttack : UnitAICmd_Large_FreeAttack
{
    private bool _isReturning;

    private new FrigateFollowUnitAI ai => (FrigateFollowUnitAI)base.ai;

    public override void OnEnter()
    {
        base.OnEnter();
        _isReturning = false;
    }

    public override bool OnUpdate(float deltaTime, float time)
    {
        if (NamedTarget() != null || ai.leader == null || ai.leader.mainTarget != null)
        {
            if (_isReturning)
                ai.destMoveStrategy.Free();
            _isReturning = false;
            return base.OnUpdate(deltaTime, time);
        }

        if (!_isReturning)
        {
            moveStrategy.SetNoTarget();
            ai.destMoveStrategy.Init();
        }

        _isReturning = true;
        ai.attackTarget = null;
        ai.TakePlace();
        ai.destMoveStrategy.Update(deltaTime, time);

        // At rest it would only be sent back here, and begin its way anew.
        return HasEnemy(deltaTime) || ai.hasLargeEnemy;
    }

    public override bool OnFixedUpdate(float deltaTime, float time)
    {
        if (!_isReturning)
            return base.OnFixedUpdate(deltaTime, time);
        ai.destMoveStrategy.FixedUpdate(deltaTime, time);
        return true;
    }

    protected override Unit? DetectAttackTarget(Unit? curTarget) =>
        ai.leader != null ? ai.leader.mainTarget : SearchAttackTarget(curTarget);
}

/// <summary>Advances a little slower than its leader, so that it does not run ahead, and catches up when it falls behind.</summary>
public class UnitAICmd_FrigateFollow_MoveUp : UnitAICmd_Large_MoveUp
{
    private const float PlaceRadius = 5, ShareOfThrust = 0.875f;

    private new FrigateFollowUnitAI ai => (FrigateFollowUnitAI)base.ai;

    public override void OnExit()
    {
        base.OnExit();
        ai.unit.throttle = 1;
    }

    protected override void OnCalm() => Advance();

    protected override void Advance()
    {
        var isBehind = ai.leader != null && (ai.GetFollowPosition() - ai.unit.position).Length() > PlaceRadius;
        ai.unit.throttle = isBehind ? 1 : ShareOfThrust;
        if (isBehind)
            ai.TakePlace();
        else
            base.Advance();
    }
}
