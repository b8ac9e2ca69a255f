/// <summary>Knows all environments: those on its object and below it.</summary>
public class SteeringPerceiver : EngineComponent
{
    private List<SteeringEnvironment>? _environments;

    /// <summary>The environment with exactly this label, or null.</summary>
    public SteeringEnvironment? Find(string label)
    {
        _environments ??= GetAllBelow<SteeringEnvironment>(inactive: true);
        foreach (var environment in _environments)
            if (environment.label == label)
                return environment;
        return null;
    }
}
