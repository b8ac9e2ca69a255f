/// <summary>
/// Checks that a pool doesn't hand one list to two owners after a double release: the second
/// Release is reported as an error and leaves the counts alone.
/// </summary>
public class ObjectPoolTest : EngineTest
{
    [Test]
    public void OneThatIsGivenBackTwiceHasOneOwner()
    {
        var pool = new ObjectPool<List<int>>(actionOnGet: list => list.Add(1), actionOnRelease: list => list.Clear());
        var (first, second) = (pool.Get(), pool.Get());
        pool.Release(first);
        pool.Release(first);
        ExpectError("already released to pool");
        Assert.That((pool.CountAll, pool.CountActive, pool.CountInactive), Is.EqualTo((2, 1, 1)));
        // The list holds a single 1 because releasing cleared it and getting it added one again.
        Assert.That(pool.Get(), Is.SameAs(first).And.EqualTo(new[] { 1 }));
        Assert.That(pool.Get(), Is.Not.SameAs(first).And.Not.SameAs(second));
    }
}
