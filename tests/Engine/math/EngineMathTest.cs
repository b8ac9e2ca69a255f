public class EngineMathTest
{
    [TestCase(10, 350, -20)]
    [TestCase(350, 10, 20)]
    [TestCase(0, 180, 180)]
    [TestCase(0, -180, 180)]
    [TestCase(-725, 0, 5)]
    public void TheShortestTurnCrossesNorth(float from, float to, float turn)
    {
        Assert.That(EngineMath.DeltaAngle(from, to), Is.EqualTo(turn).Within(0.001f));
    }

    [TestCase(10, 350, 5, 5)]
    [TestCase(10, 350, 20, 350)]
    [TestCase(0, 720, 1, 720)]
    public void AStepOfTurningEndsOnTheGoalAsGiven(float from, float to, float step, float reached)
    {
        Assert.That(EngineMath.MoveTowardsAngle(from, to, step), Is.EqualTo(reached).Within(0.001f));
    }

    [TestCase(0.5f, 0.5f)]
    [TestCase(1.5f, 0.5f)]
    [TestCase(2f, 0f)]
    [TestCase(-0.25f, 0.25f)]
    public void PingPongSwings(float time, float value)
    {
        Assert.That(EngineMath.PingPong(time, 1), Is.EqualTo(value).Within(1e-6f));
    }

    [Test]
    public void DampingArrivesWithoutSwingingAndStandsStillWithTheClock()
    {
        float place = 0, speed = 0, highest = 0;
        for (var i = 0; i < 120; i++)
        {
            place = EngineMath.SmoothDamp(place, 10, ref speed, 0.3f, 1 / 60f);
            highest = MathF.Max(highest, place);
        }

        Assert.That(place, Is.EqualTo(10).Within(0.01f));
        Assert.That(highest, Is.LessThanOrEqualTo(10.0001f));

        speed = 3;
        Assert.That((EngineMath.SmoothDamp(2, 10, ref speed, 0, 0), speed), Is.EqualTo((2f, 3f)));
    }

    [Test]
    public void NoiseIsSmoothAndUsesItsRange()
    {
        float lowest = 1, highest = 0, steepest = 0;
        for (var x = -50f; x < 50; x += 0.01f)
        {
            var height = Noise.Perlin(x, x * 0.37f);
            steepest = MathF.Max(steepest, MathF.Abs(height - Noise.Perlin(x + 0.01f, (x + 0.01f) * 0.37f)));
            (lowest, highest) = (MathF.Min(lowest, height), MathF.Max(highest, height));
        }

        Assert.That(lowest, Is.InRange(0, 0.25f));
        Assert.That(highest, Is.InRange(0.75f, 1));
        Assert.That(steepest, Is.LessThan(0.03f));
    }

    [TestCase(-1, 2)]
    [TestCase(0.5f, 3)]
    [TestCase(1, 4)]
    [TestCase(9, 0)]
    public void CurvesPassTheirKeysAndStayAtTheEnds(float time, float value)
    {
        var curve = AnimationCurve.Parse("1,4;0,2;3,0")!;
        Assert.That(curve.Evaluate(time), Is.EqualTo(value).Within(1e-5f));
    }

    [Test]
    public void ASlopeBendsTheCurve()
    {
        var straight = new AnimationCurve(new(0, 0, 2), new(1, 2, 2));
        Assert.That(straight.Evaluate(0.3f), Is.EqualTo(0.6f).Within(1e-5f));
    }
}
