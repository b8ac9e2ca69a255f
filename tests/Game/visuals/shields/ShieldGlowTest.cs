public class ShieldGlowTest : EngineTest
{
    [Test]
    public void HitsFadeAndAClosedShieldOpensInTime()
    {
        var glow = Add<ShieldGlow>();
        glow.Switch(true);
        glow.Hit(new Vector3(10, 0, 0), 5);
        Run(seconds: 0.5f);
        Assert.That((glow.isSeen, glow.hitCount), Is.EqualTo((true, 1)));
        Run(seconds: 0.3f);
        Assert.That(glow.hitCount, Is.Zero);

        glow.Switch(false);
        Assert.That(glow.isSeen, Is.True, "it takes a moment to open");
        Run(seconds: 0.7f);
        Assert.That(glow.isSeen, Is.False);

        glow.Switch(true, isAnimated: false);
        glow.Switch(false, isAnimated: false);
        Assert.That(glow.isSeen, Is.False);
    }
}
