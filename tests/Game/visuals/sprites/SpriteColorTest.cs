public class SpriteColorTest : EngineTest
{
    [Test]
    public void ALampShownWhileItGoesOutStaysOn()
    {
        var lamp = Lamp<SpriteOnOff>(l => (l.onAlpha, l.onDuration, l.offDuration) = (1, 0.1f, 0.5f));
        lamp.Show();
        Run(seconds: 0.2f);
        lamp.Hide();
        Run(seconds: 0.2f);
        lamp.Show();
        Run(seconds: 1);
        Assert.That((lamp.inPlay, Shown(lamp)), Is.EqualTo((true, (true, 1f))));
        lamp.Hide();
        Run(seconds: 0.6f);
        Assert.That(Shown(lamp), Is.EqualTo((false, 0f)));
    }

    [Test]
    public void APulseBeginsAfterTheFadeAndEndsWithTheLamp()
    {
        var lamp = Lamp<SpriteOnOffLoop>(l =>
        {
            l.onAlpha = 0.5f;
            l.loopAlphaMax = 1;
            l.onDuration = 0.2f;
            l.loopDuration = 0.2f;
        });
        lamp.SetColor(new Color(1, 0, 0));
        Assert.That(Shown(lamp), Is.EqualTo((false, 0f)), "a colour lights no lamp");
        lamp.Show();
        Run(seconds: 0.42f);
        Assert.That(Shown(lamp).Item2, Is.EqualTo(1).Within(0.05f));
        Run(seconds: 0.2f);
        Assert.That(Shown(lamp).Item2, Is.EqualTo(0.5f).Within(0.1f));
        lamp.Reset();
        Assert.That((lamp.inPlay, Shown(lamp).Item1), Is.EqualTo((false, false)));
    }

    [TestCase(0, 0)]
    [TestCase(0.1f, 0.1f)]
    public void AFlashEndsByItselfEachTime(float onDuration, float offDuration)
    {
        var flash = Lamp<SpriteOneTime>(l =>
        {
            l.onAlpha = 0.8f;
            l.onDuration = onDuration;
            l.stayDuration = 0.3f;
            l.offDuration = offDuration;
        });
        for (var i = 0; i < 2; i++)
        {
            flash.Show();
            Run(seconds: 0.25f);
            Assert.That(Shown(flash), Is.EqualTo((true, 0.8f)));
            Run(seconds: 0.4f);
            Assert.That((flash.inPlay, Shown(flash).Item1), Is.EqualTo((false, false)));
        }
    }

    [Test]
    public void LightsOfDronesStandStillInAPause()
    {
        var drone = Lamp<SpriteDrone>(l => l.duration = 1);
        drone.SetColor(new Color(0, 0, 1));
        drone.SetDurationFast();
        VaelGlobal.pause = true;
        var before = Shown(drone);
        Run(seconds: 0.2f);
        Assert.That(Shown(drone), Is.EqualTo(before));
        VaelGlobal.pause = false;
        Run(seconds: 0.2f);
        Assert.That(Shown(drone), Is.Not.EqualTo(before));
    }

    private static (bool, float) Shown(SpriteColor lamp) => (lamp.Get<SpriteRenderer>()!.enabled, lamp.Get<SpriteRenderer>()!.color.a);

    /// <summary>Made as from a template, with its values set before it wakes.</summary>
    private static T Lamp<T>(Action<T> set) where T : SpriteColor, new()
    {
        var made = new SceneObject("Lamp") { isActive = false };
        made.Add<SpriteRenderer>();
        var lamp = made.Add<T>();
        set(lamp);
        made.isActive = true;
        return lamp;
    }
}
