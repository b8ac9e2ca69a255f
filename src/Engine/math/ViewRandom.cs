/// <summary>Chance that is only seen or heard: effects, sounds, shakes, the choice of words. It never shifts what <see cref="EngineRandom"/> decides.</summary>
public static class ViewRandom
{
    private static readonly RandomSequence _sequence = new();

    public static void Seed(long seed) => _sequence.Seed(seed);

    /// <inheritdoc cref="RandomSequence.Range(int, int)"/>
    public static int Range(int min, int max) => _sequence.Range(min, max);

    /// <inheritdoc cref="RandomSequence.Range(float, float)"/>
    public static float Range(float min, float max) => _sequence.Range(min, max);

    public static T OneOf<T>(IReadOnlyList<T> list) => list[Range(0, list.Count)];

    public static Vector2 OnCircle(float radius) => new Vector2(0, radius).Turned(Range(0f, 360f));
}
