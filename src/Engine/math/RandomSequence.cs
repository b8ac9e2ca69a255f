/// <summary>A row of random numbers. The same seed gives the same row.</summary>
public sealed class RandomSequence
{
    private ulong _state = (ulong)Environment.TickCount64;

    /// <summary>Begins a new row that is the same each time.</summary>
    public void Seed(long seed) => _state = (ulong)seed;

    /// <summary>0 to 1, both included.</summary>
    public float value => (Next() >> 40) / (float)((1 << 24) - 1);

    /// <summary>A whole number from the lower end up to, not including, the upper one; equal ends give that number.</summary>
    public int Range(int min, int max)
    {
        if (min > max)
            (min, max) = (max, min);
        var count = (uint)((long)max - min);
        return (int)(min + (long)((Next() >> 32) * count >> 32));
    }

    /// <summary>A number between the two, both included.</summary>
    public float Range(float min, float max) => (float)(min + ((double)max - min) * value);

    /// <summary>A point in the disc of radius 1; all places are equally likely.</summary>
    public Vector2 InDisc()
    {
        var (sin, cos) = MathF.SinCos(value * MathF.Tau);
        return new Vector2(cos, sin) * MathF.Sqrt(value);
    }

    /// <summary>64 random bits. SplitMix64: one addition and a good stir.</summary>
    public ulong Next()
    {
        var z = _state += 0x9E3779B97F4A7C15;
        z = (z ^ z >> 30) * 0xBF58476D1CE4E5B9;
        z = (z ^ z >> 27) * 0x94D049BB133111EB;
        return z ^ z >> 31;
    }
}
