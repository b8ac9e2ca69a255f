/// <summary>Normally distributed values. They come in pairs, so that every second call is cheap.</summary>
public partial class VaelRandom
{
    /// <summary>
    /// The second value of a pair, one for each method, kept without mu and sigma so that the call
    /// which takes it applies its own. Forget clears both, or an old value would come out after a
    /// new seed.
    /// </summary>
    private static float? _noise, _polar;

    public static float _GaussianNoise(float mu, float sigma)
    {
        if (_noise is { } second)
        {
            _noise = null;
            return second * sigma + mu;
        }

        // A u1 near 0 is drawn again, for the logarithm of 0 is infinite.
        float u1, u2;
        do
        {
            u1 = Value();
            u2 = Value();
        }
        while (u1 <= 0.0001f);
        var (sin, cos) = MathF.SinCos(MathF.Tau * u2);
        var radius = MathF.Sqrt(-2 * MathF.Log(u1));
        _noise = radius * sin;
        return radius * cos * sigma + mu;
    }

    /// <summary>Each call is independent of the one before.</summary>
    public static float GaussianDistribution(float mu, float sigma = 1) => NormalPair().X * sigma + mu;

    public static float GaussianDistributionFast(float mu, float sigma = 1)
    {
        if (_polar is { } second)
        {
            _polar = null;
            return second * sigma + mu;
        }

        var pair = NormalPair();
        _polar = pair.Y;
        return pair.X * sigma + mu;
    }

    private static Vector2 NormalPair()
    {
        Vector2 point;
        float s;
        // Draws points in the square from -1 to 1 until one lies inside the unit circle but off
        // its centre, where the division by s would fail.
        do
        {
            point = new Vector2(EngineRandom.value, EngineRandom.value) * 2 - Vector2.One;
            s = point.LengthSquared();
        }
        while (s is < 0.0001f or > 0.9999f);
        return point * MathF.Sqrt(-2 * MathF.Log(s) / s);
    }
}
