public class EngineRandomTest
{
    [TestCase(0, 3, new[] { 0, 1, 2 })]
    [TestCase(3, 0, new[] { 0, 1, 2 })]
    [TestCase(-2, 0, new[] { -2, -1 })]
    [TestCase(5, 5, new[] { 5 })]
    public void WholeNumbersLeaveOutTheUpperEnd(int min, int max, int[] possible)
    {
        Assert.That(Draw(() => EngineRandom.Range(min, max)).Distinct().Order(), Is.EqualTo(possible));
        Assert.That(Draw(() => EngineRandom.Range(int.MinValue, int.MaxValue)).Distinct().Count(), Is.GreaterThan(990));
    }

    [TestCase(10f, 5f)]
    [TestCase(0.1f, 0.1f)]
    public void FractionsStayBetweenTheEnds(float a, float b)
    {
        Assert.That(Draw(() => EngineRandom.Range(a, b)), Is.All.InRange(MathF.Min(a, b), MathF.Max(a, b)));
    }

    [Test]
    public void PointsFillTheDiscEvenly()
    {
        var points = Draw(EngineRandom.InDisc);
        Assert.That(points.Max(p => p.Length()), Is.InRange(0.95f, 1.00001f));
        // Half the radius holds a quarter of the disc.
        Assert.That(points.Count(p => p.Length() < 0.5f), Is.InRange(200, 300));
    }

    [Test]
    public void TheSameSeedGivesTheSameNumbers()
    {
        Assert.That(Draw(() => EngineRandom.value), Is.EqualTo(Draw(() => EngineRandom.value)));
    }

    private static T[] Draw<T>(Func<T> one)
    {
        EngineRandom.Seed(7);
        return [.. Enumerable.Range(0, 1000).Select(_ => one())];
    }
}
