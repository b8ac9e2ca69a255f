/// <summary>Ties one steering tool to the shared perceiver. Without a perceiver the tool is blind, and flies straight.</summary>
public class SteeringFilter : EngineComponent
{
    public SteeringPerceiver? perceiver;

    internal List<Percept>? Look(string environment) =>
        perceiver != null && perceiver.Find(environment) is { } found ? found.Look() : null;
}
