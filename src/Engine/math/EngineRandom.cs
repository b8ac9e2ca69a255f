/// <summary>Chance that decides something. The same seed gives the same battle, so what is only seen or heard draws from <see cref="ViewRandom"/>.</summary>
public static class EngineRandom
{
    private static readonly RandomSequence _sequence = new();

    public static void Seed(long seed) => _sequence.Seed(seed);
    public static ulong Next() => _sequence.Next();

    /// <inheritdoc cref="RandomSequence.value"/>
    public static float value => _sequence.value;

    /// <inheritdoc cref="RandomSequence.Range(int, int)"/>
    public static int Range(int min, int max) => _sequence.Range(min, max);

    /// <inheritdoc cref="RandomSequence.Range(float, float)"/>
    public static float Range(float min, float max) => _sequence.Range(min, max);

    /// <inheritdoc cref="RandomSequence.InDisc"/>
    public static Vector2 InDisc() => _sequence.InDisc();
}
