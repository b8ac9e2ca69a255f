/// <summary>The steering of middle ships.</summary>
public class MiddleUnitAIMTool : ShipAIMTool
{
    public static MiddleUnitAIMTool Create(Unit unit) => Create<MiddleUnitAIMTool>(unit, "AIMMiddleUnitStandard");

    /// <summary>For scripts: a long way is flown like a short one.</summary>
    public void ForwardTravelMode(bool travelMode) { }

    public void ForwardEnable(SceneObject? target, Vector3 targetPosition, bool travelMode = false) => base.ForwardEnable(target, targetPosition);
}
