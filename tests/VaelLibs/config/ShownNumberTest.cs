public class ShownNumberTest
{
    [TestCase(5, 0.5f)]
    [TestCase(100, 1)]
    public void LargeJumpsTakeNoLongerThanTheLimit(float target, float seconds)
    {
        var number = new VaelGradientNumber(0, 10, 1);
        number.Set(target);
        number.Update(seconds - 0.1f);
        Assert.That(number.Get(), Is.LessThan(target));
        number.Update(0.11f);
        Assert.That(number.Get(), Is.EqualTo(target));
    }

    [Test]
    public void ASmallerJumpOnTheWayDoesNotSlowItDown()
    {
        var number = new VaelGradientNumber(0, 10, 1);
        number.Set(100);
        number.Update(0.5f);
        number.Set(60);
        number.Update(0.1f);
        Assert.That(number.Get(), Is.EqualTo(60));
    }

    [Test]
    public void AJumpWithoutTimeSurvivesAPause()
    {
        var number = new VaelGradientNumber(0, 10, 0);
        number.Set(100);
        number.Update(0);
        number.Update(0.02f);
        Assert.That(number.Get(), Is.EqualTo(100));
    }

    [TestCase(90, 0.1f, 0.25f, Description = "rests on its target after 0.1 s, the trail follows 0.1 s later")]
    [TestCase(0, 0.45f, 0.6f, Description = "still moving, the trail waits no longer than 0.5 s")]
    public void TheTrailWaits(float target, float waiting, float moving)
    {
        var bar = new VaelTrailNumber(100, 100, 1, 100, 1);
        bar.Set(target);
        var time = 0f;
        for (; time < waiting; time += 0.01f)
            bar.Update(0.01f);
        Assert.That(bar.Trail(), Is.EqualTo(100));
        for (; time < moving; time += 0.01f)
            bar.Update(0.01f);
        Assert.That(bar.Trail(), Is.LessThan(100));
        Assert.That(bar.Value(), Is.LessThanOrEqualTo(bar.Trail()));
    }
}
