public class VaelRandomTest : EngineTest
{
    private const int Draws = 20_000;

    [SetUp]
    public void BeginAnew() => EngineRandom.Seed(1);

    [Test]
    public void TheTwisterGivesThePublishedNumbers()
    {
        var twister = new MT19937(0x123, 0x234, 0x345, 0x456);
        var numbers = Enumerable.Range(0, 1000).Select(_ => twister.genrand_int32()).ToArray();
        Assert.That(numbers[..5], Is.EqualTo((uint[])[1067595299, 955945823, 477289528, 4107218783, 4228976476]));
        Assert.That(numbers[^1], Is.EqualTo(3460025646));
    }

    [TestCase(RandomFunction.EngineRandom)]
    [TestCase(RandomFunction.LibraryRandom)]
    [TestCase(RandomFunction.MersenneTwister)]
    public void AllGeneratorsKeepTheRange(RandomFunction function)
    {
        VaelRandom.randomFunction = VaelRandom.randomFunctionForFloat = function;
        var whole = Enumerable.Range(0, Draws).Select(_ => VaelRandom.Range(10, 20)).ToArray();
        var parts = Enumerable.Range(0, Draws).Select(_ => VaelRandom.Range(-1f, 1f)).ToArray();

        Assert.That((whole.Min(), whole.Max()), Is.EqualTo((10, 19)));
        Assert.That(whole.Average(), Is.EqualTo(14.5).Within(0.2));
        Assert.That(parts, Has.All.InRange(-1, 1));
        Assert.That(parts.Average(), Is.EqualTo(0).Within(0.05));
        Assert.That(VaelRandom.Range(5, 5), Is.EqualTo(5));
        Assert.That(VaelRandom.Range(6, 5), Is.EqualTo(5));
    }

    [Test]
    public void NormalValuesAreNormal()
    {
        foreach (var normal in (Func<float, float, float>[])[VaelRandom._GaussianNoise, VaelRandom.GaussianDistribution, VaelRandom.GaussianDistributionFast])
        {
            var values = Enumerable.Range(0, Draws).Select(_ => normal(10, 2)).ToArray();
            Assert.That(values.Average(), Is.EqualTo(10).Within(0.1));
            Assert.That(values.Count(v => Math.Abs(v - 10) < 2) / (float)Draws, Is.EqualTo(0.683f).Within(0.02f));
        }
    }

    [Test]
    public void TheSameSeedGivesTheSameBattleWhateverWasDrawnOrSeenBefore()
    {
        var battles = new[] { 0, 1 }.Select(earlier =>
        {
            for (var i = 0; i < earlier; i++)
                VaelRandom.GaussianDistributionFast(0);
            VaelRandom.Seed(5);
            ViewRandom.Range(0, 9);
            return (VaelRandom.GaussianDistributionFast(0), VaelRandom.Range(0, 1000));
        }).ToArray();
        Assert.That(battles[0], Is.EqualTo(battles[1]));
    }

    [Test]
    public void ShufflesHoldEverythingOnce()
    {
        Assert.That(VaelRandom.CreateDisorderNumberArray(0), Is.Empty);
        var numbers = VaelRandom.CreateDisorderNumberArray(50);
        Assert.That(numbers, Is.EquivalentTo(Enumerable.Range(0, 50)).And.Not.Ordered);
        Assert.That(VaelRandom.ArrayDisorder((string[])["a", "b", "c"]), Is.EquivalentTo((string[])["a", "b", "c"]));
    }

    [Test]
    public void PlacesAreTakenOnce()
    {
        var taken = new bool[5];
        Assert.That(VaelRandom.LoopPick(taken, 3, 3), Is.EqualTo(3));
        Assert.That(VaelRandom.LoopPick(taken, 3, 3), Is.EqualTo(-1));
        Assert.That(Enumerable.Range(0, 4).Select(_ => VaelRandom.LoopPick(taken)), Is.EquivalentTo((int[])[0, 1, 2, 4]));
        Assert.That(VaelRandom.LoopPick(taken), Is.EqualTo(-1));
    }

    [Test]
    public void ChoicesFollowTheirWeights()
    {
        Assert.That(VaelRandom.Choose(0, 0, 0), Is.EqualTo(2));
        Assert.That(VaelRandom.Choose(Array.Empty<int>()), Is.EqualTo(-1));
        Assert.That(VaelRandom.ChooseWithPercent(), Is.EqualTo(-1));
        Assert.That(Share(() => VaelRandom.Choose(1, 3) == 0), Is.EqualTo(0.25).Within(0.02));
        Assert.That(Share(() => VaelRandom.Choose(0.1f, 0.3f) == 0), Is.EqualTo(0.25).Within(0.02));
        Assert.That(Share(() => VaelRandom.ChooseWithPercent(30, 30) == 1), Is.EqualTo(0.7).Within(0.02));
        Assert.That(Share(() => VaelRandom.ChooseInTwo(1, 3)), Is.EqualTo(0.25).Within(0.02));
        Assert.That(Share(() => VaelProbability.FastNewAndTest(30)), Is.EqualTo(0.3).Within(0.02));

        var probability = new VaelProbability { f = 45 };
        Assert.That((probability.Test(20), probability.Test(30), probability.Test(50)), Is.EqualTo((false, true, true)));
    }

    private static double Share(Func<bool> draw) => Enumerable.Range(0, Draws).Count(_ => draw()) / (double)Draws;
}
