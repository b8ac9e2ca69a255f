/// <summary>Lets itself drift.</summary>
public class UnitAICmd_MiddleCarrier_Stop : UnitAICmd
{
    public override int cmdType => UnitAICmdType.Stop;

    public override void OnEnter() => ai.attackTarget = null;

    public override bool OnFixedUpdate(float deltaTime, float time)
    {
        ai.unit.Command(UnitCtrlCmd.Middle_Idle);
        return true;
    }
}

/// <summary>Waits a while for enemies, then goes home.</summary>
public class UnitAICmd_MiddleCarrier_Idle : UnitAICmd_MiddleCarrier_Stop
{
    private const float NoEnemyExitDuration = 5;

    private float _waitBackTimer;

    public override int cmdType => UnitAICmdType.Idle;

    public override void OnEnter()
    {
        base.OnEnter();
        _waitBackTimer = 0;
    }

    public override bool OnUpdate(float deltaTime, float time)
    {
        if (ai.AttackIfThereIsAnEnemy())
            return false;
        _waitBackTimer += deltaTime;
        if (_waitBackTimer < NoEnemyExitDuration)
            return true;
        ai.PushCmd(UnitAICmdType.CarrierBack);
        return false;
    }
}

/// <summary>What it does whenever it has nothing else to do.</summary>
public class UnitAICmd_MiddleCarrier_CarrierBack : UnitAICmd
{
    public override int cmdType => UnitAICmdType.CarrierBack;
    private new MiddleCarrierUnitAI ai => (MiddleCarrierUnitAI)base.ai;

    public override void OnEnter()
    {
        ai.attackTarget = null;
        if (ai.home != null)
            ai.aimTool.ForwardEnable(ai.home.sceneObject, ConstBattle.InvalidVector);
    }

    public override void OnExit() => ai.aimTool.ForwardDisable();

    public override bool OnUpdate(float deltaTime, float time)
    {
        if (ai.AttackIfThereIsAnEnemy())
            return false;
        if (!ai.isHome)
            return true;
        ai.Dock();
        return false;
    }

    public override bool OnFixedUpdate(float deltaTime, float time)
    {
        if (!ai.isHome)
            ai.unit.Command(UnitCtrlCmd.Move, ai.aimTool.decidedDirection, ConstBattle.InvalidVector);
        return true;
    }
}
