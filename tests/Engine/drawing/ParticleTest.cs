/// <summary>
/// Runs particle systems for set times and checks how many particles live, where they are drawn and
/// how their values are read from text. System makes a one-second system whose particles live for
/// 100 seconds, so unless a test shortens that, the count equals what was emitted. Positions are
/// read from the corners that Draw puts into a batch.
/// </summary>
public class ParticleTest : EngineTest
{
    /// <summary>
    /// Without a loop, emission ends with the duration: 2.5 seconds at 10 still give 10. With a
    /// loop, 1.1 seconds hold both bursts of the first round and the first of the second: 30 + 10 +
    /// 30 = 70.
    /// </summary>
    [TestCase(0.5f, 10, "", true, 5, TestName = "Evenly over time")]
    [TestCase(2.5f, 10, "", false, 10, TestName = "Only for its duration")]
    [TestCase(0.1f, 0, "0 30; 0.5 10", true, 30, TestName = "A burst at its time")]
    [TestCase(1.1f, 0, "0 30; 0.5 10", true, 70, TestName = "The same bursts in each round of a loop")]
    [TestCase(9, 0, "0 30; 0.5 10", false, 40, TestName = "Once without a loop")]
    public void Emits(float seconds, float rate, string bursts, bool loops, int count)
    {
        var system = System(rate, loops);
        system.bursts = ParticleBursts.Parse(bursts, null);
        Run(seconds);
        Assert.That(system.particleCount, Is.EqualTo(count));
        Assert.That(system.isEmitting, Is.EqualTo(loops || seconds < 1));
    }

    [Test]
    public void StoppedOnesFinishTheirLifeAndClearedOnesDont()
    {
        var system = System(100, loops: true);
        system.startLife = 1;
        var child = new SceneObject("Child", system.transform).Add<ParticleSystem>();
        child.startLife = 2;
        Run(0.5f);

        system.Stop();
        Run(0.4f);
        // Half a second at 100 makes 50 particles, and at 0.9 seconds none has reached its life of
        // 1. By 1.6 the last of them is gone, while the child's live for 2.
        Assert.That(system.particleCount, Is.EqualTo(50).Within(1));
        Run(0.7f);
        Assert.That(system.IsAlive(withChildren: false), Is.False);
        Assert.That(system.IsAlive(), Is.True, "the child's particles live longer");
        system.Clear();
        Assert.That(system.IsAlive(), Is.False);
    }

    [TestCase(true, 0, TestName = "In the world they stay behind")]
    [TestCase(false, 100, TestName = "In the object's space they move along")]
    public void MovingObject(bool isWorld, float expected)
    {
        var system = System(0, loops: true);
        system.isWorld = isWorld;
        system.startSpeed = 0;
        system.sprite = new Sprite(Texture.white);
        RunFrames();
        system.EmitNow(1);
        system.transform.position = new Vector3(100, 0, 0);
        RunFrames();

        var batch = new Batcher();
        system.Draw(batch);
        // The sprite is one unit wide and centred, so its first corner lies half a unit left of
        // the particle.
        Assert.That(batch.corners[0].position.X, Is.EqualTo(expected - 0.5f).Within(0.001f));
    }

    [Test]
    public void WhoeverJumpsAndClearsLeavesNothingOnTheWay()
    {
        var system = System(600, loops: true);
        system.isWorld = true;
        system.startSpeed = 0;
        system.sprite = new Sprite(Texture.white);
        RunFrames();
        system.transform.position = new Vector3(100, 0, 0);
        // Clearing must also forget where the system was. Otherwise the ten or so particles of the
        // next frame would be spread along the way from 0 to 100.
        system.Clear();
        RunFrames();

        var batch = new Batcher();
        system.Draw(batch);
        Assert.That(system.particleCount, Is.GreaterThan(5));
        Assert.That(batch.corners[0].position.X, Is.EqualTo(99.5f).Within(0.001f));
    }

    [TestCase("5", 5, 5)]
    [TestCase("3..6", 3, 6)]
    [TestCase("0,2;1,4", 3, 3)]
    [TestCase("0,0;1,2..0,10;1,10", 1, 10)]
    public void StartValuesHaveFourModes(string text, float least, float most)
    {
        var value = ParticleValue.Parse(text, null);
        // The first number is the time, the second the chance from 0 to 1. At 0.5 the curve
        // "0,2;1,4" gives 3 for any chance; two curves give 1 from the first and 10 from the
        // second.
        Assert.That((value.Pick(0.5f, 0), value.Pick(0.5f, 1)), Is.EqualTo((least, most)));
    }

    /// <summary>
    /// Values with which stepping round by round, or catching up on a leap in time, might never
    /// end. The test passes by coming back at all, with no more particles than allowed.
    /// </summary>
    [TestCase(float.NaN, 1)]
    [TestCase(1e-45f, 1)]
    [TestCase(1, float.PositiveInfinity)]
    public void NoRoundAndNoLeapTakesForEver(float duration, float speed)
    {
        var system = System(10, loops: true);
        system.duration = duration;
        system.simulationSpeed = speed;
        RunFrames(3);
        system.Simulate(float.MaxValue);
        Assert.That(system.particleCount, Is.LessThanOrEqualTo(system.mostParticles));
    }

    [TestCase("#ff0000", ParticleColorMode.Color)]
    [TestCase("#ff0000..#00ff00", ParticleColorMode.TwoColors)]
    [TestCase("0 #ff0000; 1 #00ff00", ParticleColorMode.Gradient)]
    [TestCase("0 #ff0000; 1 #00ff00..0 #ffffff", ParticleColorMode.TwoGradients)]
    public void ColoursHaveFourModes(string text, ParticleColorMode mode)
    {
        var color = ParticleColor.Parse(text, null);
        Assert.That(color.mode, Is.EqualTo(mode));
        // Writing a colour out and reading it again must give the same text, in each mode.
        Assert.That(ParticleColor.Parse(color.ToString(), null).ToString(), Is.EqualTo(color.ToString()));
    }

    static ParticleSystem System(float rate, bool loops)
    {
        var system = Add<ParticleSystem>();
        system.rate = rate;
        system.loops = loops;
        system.duration = 1;
        system.startLife = 100;
        return system;
    }
}
