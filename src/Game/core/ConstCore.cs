public static class ConstCore
{
    public const int MaxCLevel = 100;
    public const int MaxExCLevel = 200;

    /// <summary>One number for level and star: level 3 at star 2 is 203.</summary>
    public static int GetGenericLevel(int level, int star) => level + star * 100;
}
