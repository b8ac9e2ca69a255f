/// <summary>The qualities of parts.</summary>
public class PartQuality
{
    public const int Common0 = 0;
    public const int Good1 = 1;
    public const int Epic2 = 2;
    public const int Legendary5 = 5;
    public const int Set10 = 10;
    public const int MainFrame19 = 19;
    public const int QualityMaxCount = 20;

    /// <summary>The rank of each quality. Qualities are compared by it, not by their numbers.</summary>
    public static int[] sort = [.. Enumerable.Range(0, QualityMaxCount).Select(quality => quality * 10000)];
}
