/// <summary>One ship, tower or mine in battle.</summary>
public partial class Unit : EngineComponent
{
    public UnitClass unitClass;
    public string unitName = "";
}
