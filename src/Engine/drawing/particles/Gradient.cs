/*
 * Keeps colour keys in order of time and blends between the two that surround a moment. Text goes
 * through TryParse, which Parse wraps with an exception, and on to the constructor. Sorting
 * happens there, once, and Evaluate relies on it to stop at the first later key.
 */
using System.Diagnostics.CodeAnalysis;

/// <summary>A colour over time, from 0 to 1. Written "0 #ffffff; 0.4 #ff8000; 1 #ff000000".</summary>
public sealed class Gradient(params IReadOnlyList<Gradient.Key> keys) : IParsable<Gradient>
{
    public readonly record struct Key(float time, Color color);

    public IReadOnlyList<Key> keys { get; } = [.. keys.OrderBy(k => k.time)];

    public Color Evaluate(float time)
    {
        if (keys.Count == 0)
            return Color.white;
        // The first key later than time ends the search, so the one before it is not later and the
        // divisor is above zero. With keys at 0, 0.4 and 1, time 0.7 gives (0.7 - 0.4) / 0.6 =
        // 0.5, halfway between the last two.
        for (var i = 0; i < keys.Count; i++)
            if (time < keys[i].time)
                return i == 0 ? keys[0].color : Color.Lerp(keys[i - 1].color, keys[i].color, (time - keys[i - 1].time) / (keys[i].time - keys[i - 1].time));
        return keys[^1].color;
    }

    public static Gradient Parse(string text, IFormatProvider? format) =>
        TryParse(text, format, out var made) ? made : throw new FormatException($"\"{text}\" is no gradient.");

    public static bool TryParse([NotNullWhen(true)] string? text, IFormatProvider? format, [MaybeNullWhen(false)] out Gradient made)
    {
        made = null;
        var keys = new List<Key>();
        foreach (var part in (text ?? "").Split(';', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries))
        {
            if (part.Split(' ', StringSplitOptions.RemoveEmptyEntries) is not [var time, var color]
                || TextForm.ReadFloats(time, 1, 1) is not [var at] || TextForm.Of(typeof(Color))!.Read(color) is not Color value)
                return false;
            keys.Add(new Key(at, value));
        }

        // Text without a single key is refused, though made is set by then.
        made = new Gradient(keys);
        return keys.Count > 0;
    }

    public override string ToString() =>
        string.Join("; ", keys.Select(k => FormattableString.Invariant($"{k.time} {TextForm.Of(typeof(Color))!.write(k.color)}")));
}
