/*
 * Holds what a new particle starts with, a number or a colour, as two ends between which Pick
 * blends by chance. An end can also be a curve or gradient, which Pick first evaluates at the
 * system's running time. Both types read text in TryParse by splitting it at "..", and a single
 * part serves as both ends. Parse wraps TryParse and throws where that returns false.
 */
using System.Diagnostics.CodeAnalysis;

/// <summary>
/// What each new particle starts with: a number "5", one by chance between two "3..6", or either as a curve over the
/// running time of the system, "0,1;1,5".
/// </summary>
public readonly record struct ParticleValue(float low, float high, AnimationCurve? lowCurve = null, AnimationCurve? highCurve = null)
    : IParsable<ParticleValue>
{
    public static implicit operator ParticleValue(float value) => new(value, value);

    /// <param name="time">The running time of the system, 0 to 1.</param>
    public float Pick(float time, float chance)
    {
        // Each end is settled on its own, so a number can be paired with a curve. For "3..6",
        // chance 0.5 gives 3 + 3 * 0.5 = 4.5.
        var from = lowCurve?.Evaluate(time) ?? low;
        var to = highCurve?.Evaluate(time) ?? high;
        return from + (to - from) * chance;
    }

    public static ParticleValue Parse(string text, IFormatProvider? format) =>
        TryParse(text, format, out var made) ? made : throw new FormatException($"\"{text}\" is no number and no range.");

    public static bool TryParse([NotNullWhen(true)] string? text, IFormatProvider? format, out ParticleValue made)
    {
        made = default;
        var ends = (text ?? "").Split("..");
        // For "5" there is one part, so ends[0] and ends[^1] are the same and low equals high;
        // chance then changes nothing.
        if (ends.Length > 2 || !ReadEnd(ends[0], out var low, out var lowCurve) || !ReadEnd(ends[^1], out var high, out var highCurve))
            return false;
        made = new ParticleValue(low, high, lowCurve, highCurve);
        return true;
    }

    public override string ToString() => lowCurve is null
        ? low == high ? FormattableString.Invariant($"{low}") : FormattableString.Invariant($"{low}..{high}")
        : lowCurve == highCurve ? $"{lowCurve}" : $"{lowCurve}..{highCurve}";

    private static bool ReadEnd(string text, out float value, out AnimationCurve? curve)
    {
        value = 0;
        curve = null;
        // A comma marks a curve. The value stays 0 then, which does no harm because Pick prefers
        // the curve.
        if (text.Contains(','))
            return (curve = AnimationCurve.Parse(text)) is not null;
        if (TextForm.ReadFloats(text, 1, 1) is not [var number])
            return false;
        value = number;
        return true;
    }
}

public enum ParticleColorMode { Color = 0, Gradient = 1, TwoColors = 2, TwoGradients = 3 }

/// <summary>
/// The colour of each new particle: one "#ff8000", one by chance between two "#ff8000..#ffff00", or either as a gradient
/// over the running time of the system.
/// </summary>
public readonly record struct ParticleColor(Color color, Color otherColor, Gradient? gradient = null, Gradient? otherGradient = null)
    : IParsable<ParticleColor>
{
    public ParticleColor(Color color) : this(color, color) { }

    /// <summary>
    /// Worked out from the fields, not stored. Gradients are compared by reference: only the same
    /// object at both ends counts as one gradient, while two with equal keys count as two.
    /// </summary>
    public ParticleColorMode mode => gradient is not null
        ? gradient == otherGradient ? ParticleColorMode.Gradient : ParticleColorMode.TwoGradients
        : color == otherColor ? ParticleColorMode.Color : ParticleColorMode.TwoColors;

    public static implicit operator ParticleColor(Color color) => new(color);

    /// <summary>
    /// With no otherGradient, both ends come from the same gradient and only time matters.
    /// </summary>
    public Color Pick(float time, float chance) => gradient is null
        ? Color.Lerp(color, otherColor, chance)
        : Color.Lerp(gradient.Evaluate(time), (otherGradient ?? gradient).Evaluate(time), chance);

    public static ParticleColor Parse(string text, IFormatProvider? format) =>
        TryParse(text, format, out var made) ? made : throw new FormatException($"\"{text}\" is no colour and no gradient.");

    public static bool TryParse([NotNullWhen(true)] string? text, IFormatProvider? format, out ParticleColor made)
    {
        made = default;
        var ends = (text ?? "").Split("..");
        if (ends.Length > 2)
            return false;
        // Keys of a gradient are written "time colour", so a space in the first part tells
        // gradients from plain colours. The second part must then be a gradient too.
        if (ends[0].Contains(' '))
        {
            if (!Gradient.TryParse(ends[0], format, out var low))
                return false;
            // Sharing the object, not reading the text twice, is what lets mode see a single
            // gradient.
            var high = low;
            if (ends.Length == 2 && !Gradient.TryParse(ends[1], format, out high))
                return false;
            // The plain colours are left at default, since Pick doesn't look at them once gradient
            // is set.
            made = new ParticleColor(default, default, low, high);
            return true;
        }

        var form = TextForm.Of(typeof(Color))!;
        if (form.Read(ends[0]) is not Color from || form.Read(ends[^1]) is not Color to)
            return false;
        made = new ParticleColor(from, to);
        return true;
    }

    public override string ToString()
    {
        var write = TextForm.Of(typeof(Color))!.write;
        return mode switch
        {
            ParticleColorMode.Color => write(color),
            ParticleColorMode.TwoColors => $"{write(color)}..{write(otherColor)}",
            ParticleColorMode.Gradient => $"{gradient}",
            _ => $"{gradient}..{otherGradient}",
        };
    }
}
