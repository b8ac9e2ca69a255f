/// <summary>A value over time, drawn smoothly through keys. Before the first and after the last key it keeps their values.</summary>
public sealed class AnimationCurve(params IReadOnlyList<AnimationCurve.Key> keys)
{
    /// <param name="slope">Change per second with which the curve passes the key.</param>
    public readonly record struct Key(float time, float value, float slope = 0);

    public IReadOnlyList<Key> keys { get; } = [.. keys.OrderBy(k => k.time)];

    public float Evaluate(float time)
    {
        if (keys.Count == 0)
            return 0;
        if (time <= keys[0].time)
            return keys[0].value;
        for (var i = 1; i < keys.Count; i++)
            if (time < keys[i].time)
                return Between(keys[i - 1], keys[i], time);
        return keys[^1].value;
    }

    /// <summary>Reads points "time,value" or "time,value,slope" with semicolons between them; null for any other text.</summary>
    public static AnimationCurve? Parse(string text)
    {
        var keys = new List<Key>();
        foreach (var point in text.Split(';', StringSplitOptions.RemoveEmptyEntries))
        {
            if (TextForm.ReadFloats(point, 2, 3) is not { } numbers)
                return null;
            keys.Add(new Key(numbers[0], numbers[1], numbers.Length > 2 ? numbers[2] : 0));
        }

        return new AnimationCurve(keys);
    }

    public override string ToString() => string.Join(';', keys.Select(k => FormattableString.Invariant($"{k.time},{k.value},{k.slope}")));

    private static float Between(Key a, Key b, float time)
    {
        var length = b.time - a.time;
        var t = (time - a.time) / length;
        var bend = t * t * (3 - 2 * t);
        return a.value + (b.value - a.value) * bend
            + (a.slope * (1 - t) - b.slope * t) * t * (1 - t) * length;
    }
}
