/// <summary>Fighters fly to something or circle it.</summary>
public class SmallUnitAIMTool : EngineComponent
{
    public float diveSeekDistance, diveAvoidDistance;
    public Vector3 decidedDirection => default;
    public float decidedValue => 0;

    public static SmallUnitAIMTool Create(Unit unit, string type) => unit.sceneObject.Add<SmallUnitAIMTool>();
    public void DisableAll() { }
    public void ForwardEnableTarget(SceneObject target) { }
    public void ForwardEnablePosition(Vector3 targetPosition) { }
    public void ForwardUpdatePosition(Vector3 targetPosition) { }
    public void ForwardUpdateTarget(SceneObject target) { }
    public void ForwardDisable() { }
    public void OrbitEnableTarget(SceneObject target, float radius, int dir) { }
    public void OrbitEnablePosition(Vector3 targetPosition, float radius, int dir) { }
    public void OrbitUpdatePosition(Vector3 targetPosition) { }
    public void OrbitUpdateTarget(SceneObject target) { }
    public void OrbitUpdateRadius(float radius) { }
    public void OrbitUpdateDir(int dir) { }
    public void OrbitUpdateSwitchDir() { }
    public void OrbitDisable() { }
}
