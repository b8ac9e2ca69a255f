/// <summary>What ships with a body do: drive somewhere, back away, or hover in place and keep clear of the others.</summary>
public abstract class ShipAIMTool : UnitAIMTool
{
    private enum Mode
    {
        No,
        Forward,
        Backward,
        Hover,
    }

    private List<AvoidBehaviour> _avoids = null!;
    private List<FleeBehaviour> _flees = null!;
    private Mode _mode;

    protected override void Init(Unit unit)
    {
        base.Init(unit);
        _avoids = GetAll<AvoidBehaviour>();
        _flees = GetAll<FleeBehaviour>();
    }

    protected override void Rest() => Enter(Mode.No);

    public void DisableAll() => Change(Mode.No);

    // To an object, or to a place when there is none. Enabling what is enabled changes nothing: update it.
    public void ForwardEnable(SceneObject? target, Vector3 targetPosition)
    {
        if (Change(Mode.Forward))
            Follow(target, targetPosition);
    }

    public void ForwardUpdate(SceneObject? target, Vector3 targetPosition) => Follow(target, targetPosition);
    public void ForwardUpdatePosition(Vector3 targetPosition) => Follow(null, targetPosition);
    public void ForwardUpdateTarget(SceneObject target) => Follow(target, default);
    public void ForwardDisable() => DisableAll();

    public void BackwardEnable(Vector3 targetPosition)
    {
        if (Change(Mode.Backward))
            Follow(null, targetPosition);
    }

    public void BackwardUpdate(Vector3 targetPosition) => Follow(null, targetPosition);
    public void BackwardDisable() => DisableAll();
    public void HoverEnable() => Change(Mode.Hover);

    public void HoverUpdate(bool enableWander, Vector3 wanderTargetPosition)
    {
        if (_mode != Mode.Hover)
            return;
        follow.enabled = enableWander;
        Follow(null, wanderTargetPosition);
    }

    public void HoverDisable() => DisableAll();

    private bool Change(Mode mode)
    {
        if (mode == _mode)
            return false;
        Enter(mode);
        return true;
    }

    private void Enter(Mode mode)
    {
        _mode = mode;
        foreach (var avoid in _avoids)
            avoid.enabled = mode is Mode.Forward or Mode.Backward;
        foreach (var flee in _flees)
            flee.enabled = mode == Mode.Hover;
        follow.enabled = mode != Mode.Hover;
        Follow(null, unit.position + unit.up * 5);
    }
}
