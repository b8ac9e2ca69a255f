/// <summary>The steering of large ships.</summary>
public class LargeUnitAIMTool : ShipAIMTool
{
    public bool isSuperUnit;

    public static LargeUnitAIMTool Create(Unit unit) =>
        Create<LargeUnitAIMTool>(unit, unit.unitType == UnitType.Huge ? "AIMSuperUnitStandard" : "AIMLargeUnitStandard");
}
