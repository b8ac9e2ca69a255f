/// <summary>Craft that a larger ship has launched. They fight what it fights, and go home when there is nothing left.</summary>
public abstract class CarrierUnitAI : UnitAIBase
{
    private const float DockDistance = 5;

    /// <summary>Null when it is lost.</summary>
    public Unit? home => unit.creator != null && unit.creator.isAlive ? unit.creator : null;

    /// <summary>Also when there is no home any more.</summary>
    public bool isHome => home is var ship && (ship == null || (ship.position - unit.position).Length() <= unit.boundRadius + ship.boundRadius + DockDistance);

    /// <summary>It leaves the field, but it is not lost.</summary>
    public void Dock()
    {
        ClearCmd();
        PushCmd(UnitAICmdType.Leave);
    }
}

/// <summary>Fighters.</summary>
public abstract class LightCarrierUnitAI(string steering) : CarrierUnitAI
{
    public SmallUnitAIMTool aimTool = null!;

    protected void RegisterCommands<TFreeAttack>() where TFreeAttack : UnitAICmd, new()
    {
        aimTool = SmallUnitAIMTool.Create(unit, steering);
        Register<UnitAICmd_LightCarrier_Idle>(UnitAICmdType.Idle, setAsDefaultCmd: true);
        Register<UnitAICmd_LightCarrier_CarrierBack>(UnitAICmdType.CarrierBack);
        Register<TFreeAttack>(UnitAICmdType.FreeAttack);
        Register<UnitAICmd_LightCarrier_Stop>(UnitAICmdType.Stop);
        Register<UnitAICmd_Common_Leave>(UnitAICmdType.Leave);
    }

    /// <summary>Along the way that its steering has found.</summary>
    public void Fly() => unit.Command(UnitCtrlCmd.Move, aimTool.decidedDirection, ConstBattle.InvalidVector);
}

/// <summary>Dives at its target, breaks away and comes again.</summary>
public class LightCarrierDiveUnitAI() : LightCarrierUnitAI("Dive")
{
    protected override void OnNew() => RegisterCommands<UnitAICmd_LightCarrierDive_FreeAttack>();
}

/// <summary>Circles its target.</summary>
public class LightCarrierOrbitUnitAI() : LightCarrierUnitAI("Standard")
{
    protected override void OnNew() => RegisterCommands<UnitAICmd_LightCarrierOrbit_FreeAttack>();
}

/// <summary>Bombers and gunships.</summary>
public abstract class MiddleCarrierUnitAI : CarrierUnitAI
{
    public MiddleUnitAIMTool aimTool = null!;

    protected void RegisterCommands<TFreeAttack>() where TFreeAttack : UnitAICmd, new()
    {
        aimTool = MiddleUnitAIMTool.Create(unit);
        Register<UnitAICmd_MiddleCarrier_Idle>(UnitAICmdType.Idle);
        Register<UnitAICmd_MiddleCarrier_CarrierBack>(UnitAICmdType.CarrierBack, setAsDefaultCmd: true);
        Register<TFreeAttack>(UnitAICmdType.FreeAttack);
        Register<UnitAICmd_MiddleCarrier_Stop>(UnitAICmdType.Stop);
        Register<UnitAICmd_Common_Leave>(UnitAICmdType.Leave);
    }
}

/// <summary>Flies through the enemy and turns behind him.</summary>
public class MiddleCarrierAroundFBUnitAI : MiddleCarrierUnitAI
{
    protected override void OnNew() => RegisterCommands<UnitAICmd_MiddleCarrierAroundFB_FreeAttack>();
}

/// <summary>Swings from side to side before the enemy.</summary>
public class MiddleCarrierAroundLRUnitAI : MiddleCarrierUnitAI
{
    protected override void OnNew() => RegisterCommands<UnitAICmd_MiddleCarrierAroundLR_FreeAttack>();
}

/// <summary>Jumps behind the enemy.</summary>
public class MiddleCarrierHeiDongUnitAI : MiddleCarrierUnitAI
{
    protected override void OnNew() => RegisterCommands<UnitAICmd_MiddleCarrierHeiDong_FreeAttack>();
}

/// <summary>Guards its ship against other craft. Its controller has to know the carriers' commands.</summary>
public class AntiAirLightCarrierUnitAI : CarrierUnitAI
{
    protected override void OnNew()
    {
        Register<UnitAICmd_AntiAirLightCarrier_Idle>(UnitAICmdType.Idle, setAsDefaultCmd: true);
        Register<UnitAICmd_AntiAirLightCarrier_CarrierBack>(UnitAICmdType.CarrierBack);
        Register<UnitAICmd_AntiAirLightCarrier_CarrierAttack>(UnitAICmdType.CarrierAttack);
        Register<UnitAICmd_AntiAirLightCarrier_CarrierFree>(UnitAICmdType.CarrierFree);
        Register<UnitAICmd_Common_Stop>(UnitAICmdType.Stop);
        Register<UnitAICmd_Common_Leave>(UnitAICmdType.Leave);
    }
}
