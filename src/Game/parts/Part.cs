/// <summary>One part of a ship in battle or in the unit editor.</summary>
public class Part : EngineComponent, IGrowing
{
    public int level;
    public int star;

    /// <summary>How far levels and stars carry this part.</summary>
    public int potential;

    int IGrowing.level => level;
    int IGrowing.star => star;
    int IGrowing.potential => potential;
}
