/// <summary>One draw, tested against probabilities that add up: the first that holds names the band it fell into.</summary>
public class VaelProbability
{
    private static readonly VaelProbability _shared = new();

    public int f, test;

    public static VaelProbability New(int max) => new() { f = VaelRandom.Range(0, max) };
    public static VaelProbability Create(int max = 100) => New(max);

    public bool Test(int prob) => f < (test += prob);

    // One instance for everybody, so that nothing is allocated.
    public static VaelProbability FastNew(int max = 100)
    {
        _shared.f = VaelRandom.Range(0, max);
        _shared.test = 0;
        return _shared;
    }

    public static bool FastTest(int prob) => _shared.Test(prob);
    public static bool FastNewAndTest(int prob, int max = 100) => FastNew(max).Test(prob);
}

/// <inheritdoc cref="VaelProbability"/>
public class VaelProbabilityFloat
{
    private static readonly VaelProbabilityFloat _shared = new();

    public float f, test;

    public static VaelProbabilityFloat New(float max) => new() { f = VaelRandom.Range(0f, max) };
    public static VaelProbabilityFloat Create(float max = 1) => New(max);

    public bool Test(float prob) => f < (test += prob);

    public static VaelProbabilityFloat FastNew(float max = 1)
    {
        _shared.f = VaelRandom.Range(0f, max);
        _shared.test = 0;
        return _shared;
    }

    public static bool FastTest(float prob) => _shared.Test(prob);
    public static bool FastNewAndTest(float prob, float max = 1) => FastNew(max).Test(prob);
}
