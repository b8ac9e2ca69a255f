/// <summary>A named list of objects that steering tools can see, such as the large ships of one side.</summary>
public class SteeringEnvironment : EngineComponent
{
    public string label = "";
    public List<SceneObject> objects = [];

    private readonly List<Percept> _percepts = [];
    private int _seenAt = -1;

    /// <summary>What is there in this physics step; all tools share one look. Absent and inactive objects are left out.</summary>
    internal List<Percept> Look()
    {
        if (_seenAt == EngineTime.step)
            return _percepts;
        _seenAt = EngineTime.step;
        _percepts.Clear();
        foreach (var thing in objects)
            if (thing != null && thing.isActiveInScene)
                _percepts.Add(Percept.Of(thing));
        return _percepts;
    }
}

/// <summary>An object as a steering tool sees it.</summary>
internal record struct Percept(SceneObject thing, Vector2 place, Vector2 velocity, float radius, float significance, bool isWaiting)
{
    public static Percept Of(SceneObject thing)
    {
        var mark = thing.Get<SteeringMark>();
        var velocity = thing.Get<Body2D>() is { } body ? body.velocity : Vector2.Zero;
        var place = thing.transform.position.Flat();
        return mark == null
            ? new Percept(thing, place, velocity, 1, 1, false)
            : new Percept(thing, place, velocity, mark.radius, mark.significance, mark.isWaiting);
    }
}
