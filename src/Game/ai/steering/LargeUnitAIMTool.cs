/// <summary>The steering of large ships. It only says where to go; the command passes that on to the unit.</summary>
public class LargeUnitAIMTool : EngineComponent
{
    public bool isSuperUnit;
    public Vector3 decidedDirection => default;

    /// <summary>Up to 0.01 the ship wants to rest.</summary>
    public float decidedValue => 0;

    public static LargeUnitAIMTool Create(Unit unit) => unit.sceneObject.Add<LargeUnitAIMTool>();
    public void DisableAll() { }
    public void ForwardEnable(SceneObject? target, Vector3 targetPosition) { }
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
