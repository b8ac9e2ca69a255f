/// <summary>One ship, tower or mine in battle.</summary>
public partial class Unit : EngineComponent
{
    public UnitClass unitClass;
    public string unitName = "";

    /// <summary>The side that it fights for.</summary>
    public int playerId;

    /// <summary>The part that carries all others.</summary>
    public Part? mainFrame;
}
