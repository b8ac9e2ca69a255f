/// <summary>The great ships of a fleet. Their captains differ in how they attack.</summary>
public abstract class SuperUnitAI : LargeMovableUnitAI
{
    protected void RegisterCommands<TFreeAttack>() where TFreeAttack : UnitAICmd, new()
    {
        Register<UnitAICmd_Common_Idle>(UnitAICmdType.Idle, setAsDefaultCmd: true);
        Register<TFreeAttack>(UnitAICmdType.FreeAttack);
        Register<UnitAICmd_Common_Stop>(UnitAICmdType.Stop);
        Register<UnitAICmd_Common_Leave>(UnitAICmdType.Leave);
    }
}

public class SuperUnitAI_Normal : SuperUnitAI
{
    protected override void OnNew()
    {
        base.OnNew();
        RegisterCommands<UnitAICmd_Large_FreeAttack>();
    }
}
