/// <summary>
/// Says where a unit should go. Its template, below Prefab/AIM, says what the unit minds; the moves of its AI switch that on and off.
/// </summary>
public abstract class UnitAIMTool : EngineComponent
{
    private int _life;

    protected Unit unit { get; private set; } = null!;
    protected SteeringContext context { get; private set; } = null!;
    protected FollowBehaviour follow { get; private set; } = null!;

    public Vector3 decidedDirection => context.decidedDirection;

    /// <summary>Up to 0.01 the ship wants to rest.</summary>
    public float decidedValue => context.decidedValues[0];

    /// <summary>Somebody else goes first.</summary>
    public bool mustWait => context.mustWait;

    protected static T Create<T>(Unit unit, string template) where T : UnitAIMTool
    {
        var tool = Find<T>(unit, template).Live() ?? Make<T>(unit, template);
        try
        {
            tool.Begin(unit);
        }
        catch (Exception e)
        {
            // Its template lacks something. Half a tool would fail in each frame: such a unit gets no mind.
            VaelLog.Error($"{typeof(T).Name}.Init fail, 可能是FilteredEnvironments的数量不对: ", e);
            throw;
        }

        return tool;
    }

    private void Begin(Unit unit)
    {
        if (this.unit == null)
            Init(unit);
        if (_life == unit.life)
            return;
        context.Forget();
        Rest();
        _life = unit.life;
    }

    /// <summary>At the begin of each life: nothing that the last one wanted.</summary>
    protected abstract void Rest();

    /// <summary>A unit from the pool has it already.</summary>
    private static T? Find<T>(Unit unit, string template) where T : UnitAIMTool
    {
        for (var i = 0; i < unit.transform.childCount; i++)
            if (unit.transform.Child(i).sceneObject is var child && child.name == template)
                return child.Get<T>()!;
        return null;
    }

    private static T Make<T>(Unit unit, string template) where T : UnitAIMTool
    {
        var made = VaelResourceManager.instance.LoadAsset_SceneObject("Prefab", "AIM/" + template)!.Copy(unit.transform);
        made.name = template;
        return made.Get<T>()!;
    }

    protected virtual void Init(Unit unit)
    {
        this.unit = unit;
        context = Get<SteeringContext>()!;
        follow = Get<FollowBehaviour>()!;
        context.self = unit.sceneObject;
        sceneObject.Need<SteeringFilter>().perceiver = BattleAIMManager.Create().perceiver;
        foreach (var behaviour in GetAll<SteeringRadiusBehaviour>())
            NameSides(behaviour);
    }

    protected void Follow(SceneObject? target, Vector3 place) => (follow.target, follow.targetPosition) = (target, place);

    /// <summary>Templates speak of friends and enemies; what is labelled as neither names its sides itself. All sides but the player's are seen together.</summary>
    private void NameSides(SteeringRadiusBehaviour behaviour)
    {
        var (own, isEnemy) = (unit.playerId == BattlePlayerId.PlayerId_MainPlayer ? 0 : 1, behaviour.label.Contains("Enemy"));
        if (!isEnemy && !behaviour.label.Contains("Friend"))
            return;
        var side = isEnemy ? 1 - own : own;
        behaviour.environments = behaviour.environments.ConvertAll(name =>
            name.StartsWith("Super", StringComparison.Ordinal) ? "Super" + side : name.StartsWith("Large", StringComparison.Ordinal) ? "Large" + side : name);
    }
}
