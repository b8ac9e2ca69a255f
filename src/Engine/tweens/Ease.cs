/// <summary>How a change speeds up and slows down.</summary>
public enum Ease
{
    Linear,
    InSine, OutSine, InOutSine,
    InQuad, OutQuad, InOutQuad,
    InCubic, OutCubic, InOutCubic,
    InCircular, OutCircular, InOutCircular,
    /// <summary>Draws back first, or swings past the end.</summary>
    InBack, OutBack, InOutBack,
    InBounce, OutBounce, InOutBounce,
}

internal static class EaseExtensions
{
    /// <summary>The share of the way that is done after this share of the time. 0 and 1 stay exactly that.</summary>
    public static float At(this Ease ease, float t)
    {
        if (ease == Ease.Linear || t <= 0 || t >= 1)
            return t;
        // Each shape comes in three forms: as it is, reversed, and one after the other.
        var shape = ((int)ease - 1) / 3;
        return (((int)ease - 1) % 3) switch
        {
            0 => In(shape, t),
            1 => 1 - In(shape, 1 - t),
            _ => t < 0.5f ? In(shape, t * 2) / 2 : 1 - In(shape, 2 - t * 2) / 2,
        };
    }

    private static float In(int shape, float t) => shape switch
    {
        0 => 1 - MathF.Cos(t * MathF.PI / 2),
        1 => t * t,
        2 => t * t * t,
        3 => 1 - MathF.Sqrt(1 - t * t),
        4 => t * t * (2.7f * t - 1.7f),
        _ => 1 - Bounce(1 - t),
    };

    /// <summary>Falls, and jumps up again three times, each time lower.</summary>
    private static float Bounce(float t)
    {
        const float Pull = 7.5625f;
        return t switch
        {
            < 1 / 2.75f => Pull * t * t,
            < 2 / 2.75f => Pull * Squared(t - 1.5f / 2.75f) + 0.75f,
            < 2.5f / 2.75f => Pull * Squared(t - 2.25f / 2.75f) + 0.9375f,
            _ => Pull * Squared(t - 2.625f / 2.75f) + 0.984375f,
        };
    }

    private static float Squared(float x) => x * x;
}
