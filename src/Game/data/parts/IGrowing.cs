/// <summary>What levels and stars make better: a part of a ship.</summary>
public interface IGrowing
{
    int level { get; }
    int star { get; }

    /// <summary>How far levels and stars carry it.</summary>
    int potential { get; }
}
