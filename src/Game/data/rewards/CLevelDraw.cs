/// <summary>
/// A range that moves with the challenge level: from its own bounds at level 0 to others at level 100, and on in the
/// same way up to level 200.
/// </summary>
public static class CLevelDraw
{
    /// <summary>A whole number by chance, both ends included.</summary>
    public static int Range(float cLevel, float min, float max, float minAt100, float maxAt100)
    {
        var t = Math.Clamp(cLevel, 0, ConstCore.MaxExCLevel) / ConstCore.MaxCLevel;
        return VaelRandom.Range((int)(min + (minAt100 - min) * t), (int)(max + (maxAt100 - max) * t) + 1);
    }
}
