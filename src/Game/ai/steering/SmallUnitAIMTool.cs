/// <summary>The steering of fighters, which fly to something or circle it.</summary>
public class SmallUnitAIMTool : UnitAIMTool
{
    /// <summary>For scripts.</summary>
    public float diveSeekDistance = 4, diveAvoidDistance = 6;

    private OrbitBehaviour _orbit = null!;
    private float _step;

    public static SmallUnitAIMTool Create(Unit unit, string type) => Create<SmallUnitAIMTool>(unit, "AIMSmallUnit" + type);

    protected override void Init(Unit unit)
    {
        base.Init(unit);
        _orbit = Get<OrbitBehaviour>()!;
        _step = _orbit.deltaAngle;
    }

    protected override void Rest() => DisableAll();

    public void DisableAll() => follow.enabled = _orbit.enabled = false;

    // Enabling what is enabled changes nothing: update it.
    public void ForwardEnableTarget(SceneObject target) => ForwardEnable(target, default);
    public void ForwardEnablePosition(Vector3 targetPosition) => ForwardEnable(null, targetPosition);
    public void ForwardUpdatePosition(Vector3 targetPosition) => Follow(null, targetPosition);
    public void ForwardUpdateTarget(SceneObject target) => Follow(target, default);
    public void ForwardDisable() => DisableAll();

    /// <param name="dir">1 counter-clockwise, -1 clockwise.</param>
    public void OrbitEnableTarget(SceneObject target, float radius, int dir) => OrbitEnable(target, default, radius, dir);

    public void OrbitEnablePosition(Vector3 targetPosition, float radius, int dir) => OrbitEnable(null, targetPosition, radius, dir);
    public void OrbitUpdatePosition(Vector3 targetPosition) => (_orbit.target, _orbit.targetPosition) = (null, targetPosition);
    public void OrbitUpdateTarget(SceneObject target) => _orbit.target = target;
    public void OrbitUpdateRadius(float radius) => _orbit.radius = radius;
    public void OrbitUpdateDir(int dir) => _orbit.deltaAngle = _step * dir;
    public void OrbitUpdateSwitchDir() => _orbit.deltaAngle = -_orbit.deltaAngle;
    public void OrbitDisable() => DisableAll();

    private void ForwardEnable(SceneObject? target, Vector3 place)
    {
        if (follow.enabled)
            return;
        follow.enabled = true;
        _orbit.enabled = false;
        Follow(target, place);
    }

    private void OrbitEnable(SceneObject? target, Vector3 place, float radius, int dir)
    {
        if (_orbit.enabled)
            return;
        follow.enabled = false;
        _orbit.enabled = true;
        _orbit.target = target;
        _orbit.targetPosition = place;
        _orbit.radius = radius;
        OrbitUpdateDir(dir);
    }
}
