/// <summary>Circles near where it is.</summary>
public class UnitAICmd_LightCarrier_Stop : UnitAICmd
{
    /// <summary>
    /// The circle is laid in the first OnUpdate, not on entry. An idle craft that finds an enemy at
    /// once therefore never sets one up.
    /// </summary>
    private bool _isCircling;

    public override int cmdType => UnitAICmdType.Stop;
    protected new LightCarrierUnitAI ai => (LightCarrierUnitAI)base.ai;

    public override void OnEnter()
    {
        ai.attackTarget = null;
        _isCircling = false;
    }

    public override void OnExit() => ai.aimTool.OrbitDisable();

    public override bool OnUpdate(float deltaTime, float time)
    {
        if (!_isCircling)
            Circle();
        ai.Fly();
        return true;
    }

    private void Circle()
    {
        _isCircling = true;
        var (unit, radius) = (ai.unit, VaelRandom.Range(3, 6));
        var middle = unit.position + unit.up * VaelRandom.Range(2, 5) + unit.up.Flat().Left().WithDepth(0) * radius;
        ai.aimTool.OrbitEnablePosition(middle, radius, VaelRandom.Range(0, 2) == 0 ? 1 : -1);
    }
}

/// <summary>Circles until there is an enemy, and goes home when none comes.</summary>
public class UnitAICmd_LightCarrier_Idle : UnitAICmd_LightCarrier_Stop
{
    private const float NoEnemyExitDuration = 5;

    private float _noEnemyTimer;

    public override int cmdType => UnitAICmdType.Idle;

    public override void OnEnter()
    {
        base.OnEnter();
        _noEnemyTimer = 0;
    }

    public override bool OnUpdate(float deltaTime, float time)
    {
        // Looks in each update, before circling, so an enemy takes precedence over the way home.
        if (ai.AttackIfThereIsAnEnemy())
            return false;
        // Needs no reset on the way, because finding an enemy ends the command and OnEnter starts
        // from zero.
        _noEnemyTimer += deltaTime;
        if (_noEnemyTimer < NoEnemyExitDuration)
            return base.OnUpdate(deltaTime, time);
        // The way home is ordered first, then false ends the waiting.
        ai.PushCmd(UnitAICmdType.CarrierBack);
        return false;
    }
}

/// <summary>
/// Flies the craft to its ship and docks it there, unless an enemy turns up first.
/// </summary>
public class UnitAICmd_LightCarrier_CarrierBack : UnitAICmd
{
    public override int cmdType => UnitAICmdType.CarrierBack;
    private new LightCarrierUnitAI ai => (LightCarrierUnitAI)base.ai;

    public override void OnEnter()
    {
        ai.attackTarget = null;
        if (ai.home != null)
            ai.aimTool.ForwardEnableTarget(ai.home.sceneObject);
    }

    public override void OnExit() => ai.aimTool.ForwardDisable();

    public override bool OnUpdate(float deltaTime, float time)
    {
        // Asked before isHome, so even a craft that has arrived attacks instead of docking while
        // there is an enemy.
        if (ai.AttackIfThereIsAnEnemy())
            return false;
        if (ai.isHome)
        {
            ai.Dock();
            return false;
        }

        ai.Fly();
        return true;
    }
}
