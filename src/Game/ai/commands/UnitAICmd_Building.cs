/// <summary>
/// Holds a unit still without a target: entry drops the target, and each update repeats the stop
/// command and returns true, while the idle variant changes only the command type.
/// </summary>
public class UnitAICmd_Building_FreeAttack : UnitAICmd
{
    public override int cmdType => UnitAICmdType.FreeAttack;

    public override void OnEnter() => ai.attackTarget = null;

    public override bool OnUpdate(float deltaTime, float time)
    {
        ai.unit.Command(UnitCtrlCmd.Stop);
        return true;
    }
}

public class UnitAICmd_Mine_Idle : UnitAICmd_Building_FreeAttack
{
    public override int cmdType => UnitAICmdType.Idle;
}
