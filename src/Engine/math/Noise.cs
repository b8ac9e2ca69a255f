/// <summary>Smooth random hills: the same place always has the same height.</summary>
public static class Noise
{
    /// <summary>A height from 0 to 1; exactly half at whole coordinates.</summary>
    public static float Perlin(float x, float y)
    {
        var (left, below) = ((int)MathF.Floor(x), (int)MathF.Floor(y));
        var (dx, dy) = (x - left, y - below);
        var (across, up) = (Ease(dx), Ease(dy));
        var low = Mix(Slope(left, below, dx, dy), Slope(left + 1, below, dx - 1, dy), across);
        var high = Mix(Slope(left, below + 1, dx, dy - 1), Slope(left + 1, below + 1, dx - 1, dy - 1), across);
        // Unit slopes reach 0.707 in the middle of a cell.
        return Math.Clamp(0.5f + Mix(low, high, up) * 0.7071f, 0, 1);
    }

    /// <summary>Each corner of the grid has a slope of its own, in a direction taken from its place.</summary>
    private static float Slope(int cornerX, int cornerY, float dx, float dy)
    {
        var hash = unchecked((uint)cornerX * 0x9E3779B1 ^ (uint)cornerY * 0x85EBCA77);
        hash = unchecked((hash ^ hash >> 15) * 0x2C1B3C6D);
        var (sin, cos) = MathF.SinCos((hash >> 8) * (MathF.Tau / (1 << 24)));
        return dx * cos + dy * sin;
    }

    private static float Ease(float t) => t * t * t * (t * (t * 6 - 15) + 10);

    private static float Mix(float a, float b, float share) => a + (b - a) * share;
}
