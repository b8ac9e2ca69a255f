/// <summary>Tells the others how much room an object needs and how much it matters to them.</summary>
public class SteeringMark : EngineComponent
{
    public float radius = 1;

    /// <summary>0 = nobody minds it, 1 = like any ship.</summary>
    public float significance = 1;

    /// <summary>It lets others pass. Those behind it wait too.</summary>
    public bool isWaiting { get; internal set; }
}
