/// <summary>
/// Checks that preference objects write through to Preferences, fall back to a default without
/// storing it, and act like the value they hold.
/// </summary>
public class VaelPerfTest : EngineTest
{
    [Test]
    public void ValuesAreWrittenThrough()
    {
        var sound = VaelPerfBool.Create("sound", true);
        Assert.That((sound.value, Preferences.Has("sound")), Is.EqualTo((true, false)));
        sound.Set(false);
        // The default 7 tells a stored 0 from a missing entry.
        Assert.That(Preferences.GetInt("sound", 7), Is.Zero);
        Preferences.SetInt("sound", 2);
        sound.Load(true);
        // A stored 2 is not true, and the default does not replace it.
        Assert.That(sound.value, Is.False);

        Preferences.SetInt("day", 9);
        Assert.That((int)VaelPerfEnum<DayOfWeek>.Create("day", DayOfWeek.Monday).value, Is.EqualTo(9));
    }

    [Test]
    public void APreferenceIsItsValue()
    {
        var speed = new VaelPerfInt("speed");
        speed.Load(3);
        Assert.That(speed == 3 && speed.Equals(3) && speed + 1 == 4, Is.True);
        // Two preferences with equal values are still different objects.
        Assert.That(speed.Equals(VaelPerfInt.Create("speed", 3)), Is.False);
        Assert.That($"{VaelPerfBool.Create("sound", true)}", Is.EqualTo("True"));
    }
}
