/// <summary>Platforms that only stand there; what guns they have aim by themselves.</summary>
public class BuildingUnitAI : LargeUnitAI
{
    protected override void OnNew() => RegisterCommon<UnitAICmd_Building_FreeAttack>();
}

public class LightBuildingUnitAI : UnitAIBase
{
    protected override void OnNew() => RegisterCommon<UnitAICmd_Building_FreeAttack>();
}

/// <summary>A large ship that holds a line: it only turns, up or down the field.</summary>
public class FixSuperUnitAI : LargeUnitAI
{
    protected override void OnNew() => RegisterCommon<UnitAICmd_FixSuper_FreeAttack>();
}

public class FortressSuperUnitAI : LargeUnitAI
{
    protected override void OnNew() => RegisterCommon<UnitAICmd_FortressSuper_FreeAttack>();
}

/// <summary>A tower against large ships.</summary>
public class HeavyTowerUnitAI : LargeUnitAI
{
    protected override void OnNew() => RegisterCommon<UnitAICmd_HeavyTower_FreeAttack>();
}

/// <summary>A tower against missiles and fighters. It never waits.</summary>
public class LightTowerUnitAI : LargeUnitAI
{
    protected override void OnNew()
    {
        RegisterCommon<UnitAICmd_LightTower_FreeAttack>();
        SetDefaultCmdType(UnitAICmdType.FreeAttack);
    }
}

/// <summary>Ore does nothing, and nobody can make it leave.</summary>
public class MineUnitAI : LargeUnitAI
{
    protected override void OnNew() => Register<UnitAICmd_Mine_Idle>(UnitAICmdType.Idle, setAsDefaultCmd: true);
}
