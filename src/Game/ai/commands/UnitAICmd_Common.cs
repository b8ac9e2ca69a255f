/// <summary>Waits until there is a large enemy anywhere, and attacks.</summary>
public class UnitAICmd_Common_Idle : UnitAICmd
{
    public override int cmdType => UnitAICmdType.Idle;

    private EnemyWatch _watch;

    public override void OnEnter() => _watch = default;

    public override bool OnLUTUpdate(float deltaTime, float time)
    {
        if (!_watch.IsDue())
            return true;
        if (ai.AttackIfThereIsAnEnemy())
            return false;
        Rest();
        return true;
    }

    /// <summary>What it does while there is none.</summary>
    protected virtual void Rest()
    {
        ai.unit.Command(UnitCtrlCmd.Stop);
        ai.attackTarget = null;
    }
}

/// <summary>Gives up the battle.</summary>
public class UnitAICmd_Common_Leave : UnitAICmd
{
    public override int cmdType => UnitAICmdType.Leave;

    public override bool OnUpdate(float deltaTime, float time)
    {
        ai.attackTarget = null;
        if (ai.unit.isAlive)
            ai.unit.Disapper("", null);
        return true;
    }
}

/// <summary>Holds its fire and lets itself drift, until somebody clears its commands.</summary>
public class UnitAICmd_Common_Stop : UnitAICmd
{
    public override int cmdType => UnitAICmdType.Stop;

    public override void OnEnter() => ai.attackTarget = null;

    public override bool OnUpdate(float deltaTime, float time)
    {
        ai.unit.Command(UnitCtrlCmd.Stop);
        return true;
    }
}

/// <summary>Ships that wait look out for enemies in every third tick.</summary>
public struct EnemyWatch
{
    private int _ticksLeft;

    public bool IsDue()
    {
        if (_ticksLeft-- > 0)
            return false;
        _ticksLeft = 2;
        return true;
    }
}
