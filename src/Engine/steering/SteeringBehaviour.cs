/// <summary>One of the things that a steering tool wants. Switch it with <see cref="EngineComponent.enabled"/>.</summary>
public abstract class SteeringBehaviour : EngineComponent
{
    /// <summary>Free text by which tools tell their behaviours apart.</summary>
    public string label = "";

    public float weight = 1;

    /// <summary>Where it wants to go right now: a direction whose length is how much it wants it.</summary>
    internal virtual Vector2 Pull(in Pilot pilot) => Vector2.Zero;

    public override void OnEnable() => Get<SteeringContext>()?.DecideSoon();

    public override void OnDisable() => Get<SteeringContext>()?.DecideSoon();
}

/// <summary>A behaviour that minds the marked objects of some environments, up to a distance.</summary>
public abstract class SteeringRadiusBehaviour : SteeringBehaviour
{
    /// <summary>Labels of environments; unknown ones count as empty.</summary>
    public List<string> environments = [];

    /// <summary>Free space between the hulls beyond which an object is of no interest.</summary>
    public float outerRadius = 15;

    /// <summary>What this behaviour makes of one object that is near enough.</summary>
    internal abstract void Mind(in Percept other, in Pilot pilot, SteeringDecision decision);
}

/// <summary>The ship that decides. It turns by so many degrees a second when it has to.</summary>
internal readonly record struct Pilot(SceneObject self, Vector2 place, Vector2 velocity, Vector2 heading, float radius, float turnRate)
{
    /// <summary>Half a second ahead: where a ship comes to rest after its engines stop.</summary>
    public Vector2 restPlace => place + velocity * 0.5f;

    public float GapTo(in Percept other) => (other.place - place).Length() - radius - other.radius;
}
