/// <summary>Advances up the field until there is an enemy.</summary>
public class UnitAICmd_Large_MoveUp : UnitAICmd
{
    private EnemyWatch _watch;

    public override int cmdType => UnitAICmdType.MoveUp;
    public override string debugMsg => moveStrategy.debugMsg;
    protected new LargeMovableUnitAI ai => (LargeMovableUnitAI)base.ai;
    protected DestinationMoveStrategy moveStrategy => ai.destMoveStrategy;

    public override void OnEnter()
    {
        // A fresh watch is due at once, so the first OnLUTUpdate already looks for enemies.
        _watch = default;
        // Has to come before Advance, which starts a move on this strategy.
        moveStrategy.Init();
        ai.attackTarget = null;
        Advance();
    }

    public override void OnExit()
    {
        ai.attackTarget = null;
        moveStrategy.Free();
        ai.destPosition = ConstBattle.InvalidVector;
    }

    public override bool OnLUTUpdate(float deltaTime, float time)
    {
        if (!_watch.IsDue())
            return true;
        // Once the attack is ordered, false ends the advance.
        if (ai.AttackIfThereIsAnEnemy())
            return false;
        // Runs only on the ticks that looked, not on those skipped above.
        OnCalm();
        return true;
    }

    public override bool OnUpdate(float deltaTime, float time)
    {
        moveStrategy.Update(deltaTime, time);
        return true;
    }

    public override bool OnFixedUpdate(float deltaTime, float time)
    {
        moveStrategy.FixedUpdate(deltaTime, time);
        return true;
    }

    /// <summary>It has looked, and there is nobody.</summary>
    protected virtual void OnCalm() { }

    /// <summary>
    /// Runs on entry, and a subclass may call it again from OnCalm, so an override must bear being
    /// repeated during the move.
    /// </summary>
    protected virtual void Advance()
    {
        moveStrategy.StartMoveToDir(Vector3.UnitY);
        // Read after the move has started, since the strategy holds the point that it now heads
        // for.
        ai.destPosition = moveStrategy.targetPosition;
    }
}
