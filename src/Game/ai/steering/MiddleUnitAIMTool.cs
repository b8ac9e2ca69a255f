/// <summary>The same for middle ships.</summary>
public class MiddleUnitAIMTool : EngineComponent
{
    public Vector3 decidedDirection => default;
    public float decidedValue => 0;

    public static MiddleUnitAIMTool Create(Unit unit) => unit.sceneObject.Add<MiddleUnitAIMTool>();
    public void DisableAll() { }
    public void ForwardTravelMode(bool travelMode) { }
    public void ForwardEnable(SceneObject? target, Vector3 targetPosition, bool travelMode = false) { }
    public void ForwardUpdate(SceneObject? target, Vector3 targetPosition) { }
    public void ForwardUpdatePosition(Vector3 targetPosition) { }
    public void ForwardUpdateTarget(SceneObject target) { }
    public void ForwardDisable() { }
    public void BackwardEnable(Vector3 targetPosition) { }
    public void BackwardUpdate(Vector3 targetPosition) { }
    public void BackwardDisable() { }
    public void HoverEnable() { }
    public void HoverUpdate(bool enableWander, Vector3 wanderTargetPosition) { }
    public void HoverDisable() { }
}
