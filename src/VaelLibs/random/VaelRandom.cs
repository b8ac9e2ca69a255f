/// <summary>
/// All chance that decides something: ranges, places, normal values, shuffles and choices.
/// What is only seen or heard draws from <see cref="ViewRandom"/>.
/// </summary>
public partial class VaelRandom
{
    /// <summary>The generator of whole numbers and of <see cref="Value"/>.</summary>
    public static RandomFunction randomFunction;

    /// <summary>The generator of ranges with fractions.</summary>
    public static RandomFunction randomFunctionForFloat;

    private static RandomSource[] _sources = NewSources();

    static VaelRandom() => GameLoop.onReset += () =>
    {
        randomFunction = randomFunctionForFloat = RandomFunction.EngineRandom;
        Forget();
    };

    /// <summary>Begins anew, so that the same seed gives the same battle, whatever was drawn before.</summary>
    public static void Seed(long seed)
    {
        EngineRandom.Seed(seed);
        Forget();
    }

    /// <summary>From the lower end up to, not including, the upper one; equal ends give that number.</summary>
    public static int Range(int min, int max) =>
        min == max ? min : _sources[(int)randomFunction].Range(Math.Min(min, max), Math.Max(min, max));

    public static int RangeInt(int min, int max) => Range(min, max);

    /// <summary>Both ends can come out.</summary>
    public static float Range(float min, float max) => _sources[(int)randomFunctionForFloat].Range(min, max);

    /// <summary>0 to 1.</summary>
    public static float Value() => _sources[(int)randomFunction].value;

    public static Vector2 InCircle(float radius) => EngineRandom.InDisc() * radius;

    /// <summary>One of 360 places on the circle.</summary>
    public static Vector2 OnCircle(float radius) => new Vector2(0, radius).Turned(EngineRandom.Range(0, 360));

    private static void Forget()
    {
        _sources = NewSources();
        _noise = _polar = null;
    }

    private static RandomSource[] NewSources() => [new RandomSource.Engine(), new RandomSource.Library(), new RandomSource.Twister()];
}
