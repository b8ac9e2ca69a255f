public class TypewriterTest : TextTest
{
    [TestCase("0123456789", 0, 0.03f, 0.3f)]
    [TestCase("0123456789", 0.1f, 0.03f, 0.1f)]
    [TestCase("<color=red>01 23</color>", 0, 0.1f, 0.4f)]
    public void ATextIsWrittenInItsTime(string written, float most, float perLetter, float seconds)
    {
        var text = Show<KeyboardEffectText>(written);
        var done = 0;
        text.Show(() => done++, most, charDuration: perLetter);
        Run(seconds - 0.05f);
        Assert.That(text.IsComplete, Is.False);
        Run(0.1f);
        Assert.That((text.IsComplete, done), Is.EqualTo((true, 1)));
    }

    [Test]
    public void SectionsFollowByThemselvesOrByTouch()
    {
        LoadTexts(("Intro_1", "first"), ("Intro_2", "second"), ("Intro_3", "third"));
        var text = Show<KeyboardEffectText>("");
        text.RefreshFromLang(true, "Intro", "Test");
        text.Show(charDuration: 0.3f, stopTimeWhenSectionEnd: 0.5f);

        text.Touch();
        text.Touch();
        Assert.That(text.text, Is.EqualTo("first"), "the touch that ended the section is not meant for the next one");
        Run(0.3f);
        text.Touch();
        Assert.That(text.text, Is.EqualTo("second"));
        text.Touch();
        Run(0.8f);
        Assert.That(text.text, Is.EqualTo("third"));
        text.Touch();
        Run(0.1f);
        Assert.That(text.IsComplete, Is.True);
    }

    [Test]
    public void TheRestIsThereUnseenAndTagsStayWhole()
    {
        var (text, effect) = Effect("a<color=red>bc</color>");
        effect.Show(charDuration: 0.1f);
        var seen = new HashSet<string>();
        for (var i = 0; i < 60; i++)
        {
            RunFrames();
            seen.Add(text.text);
        }

        Assert.That(seen, Is.EqualTo((string[])
        [
            "<color=#00000000>abc</color>",
            "a<color=#00000000>bc</color>",
            "a<color=red><color=#00000000>bc</color>",
            "a<color=red>b<color=#00000000>c</color>",
            "a<color=red>bc<color=#00000000></color>",
            "a<color=red>bc</color>",
        ]));
    }

    [Test]
    public void BegunAnewItWritesAll()
    {
        var (text, effect) = Effect("0123456789");
        effect.Show(charDuration: 0.1f);
        Run(0.5f);
        effect.Show();
        Run(4);
        Assert.That(text.text, Is.EqualTo("0123456789"));
    }

    [Test]
    public void ATextFitsIntoTheTimeItGets()
    {
        var (_, effect) = Effect("123456789");
        effect.ShowWithMaxTime(0.2f);
        Assert.That((effect.charDuration, effect.stopTimeWhenSectionEnd), Is.EqualTo((0.02f, 0.02f)).Within(0.0001f));
        Run(0.25f);
        Assert.That(effect.isComplete, Is.True);
    }

    [Test]
    public void ASlowMachineShowsTheTextInTime()
    {
        var (text, effect) = Effect("Turn round. I ask this once.");
        effect.ShowWithMaxTime(1);
        for (var frame = 0; frame < 7; frame++)
            GameLoop.Step(0.2f);
        Assert.That(text.text, Is.EqualTo("Turn round. I ask this once."));
    }

    [Test]
    public void ASlowMachineStillWritesThirtyLettersASecond()
    {
        var (text, effect) = Effect("Nor do we. Shields when they fire, not before.");
        effect.Show(charDuration: 0.02f);
        for (var frame = 0; frame < 8; frame++)
            GameLoop.Step(0.125f);
        Assert.That(text.text.IndexOf('<'), Is.InRange(28, 36));
    }

    [Test]
    public void SpokenSectionsFollowEachOther()
    {
        LoadTexts(("Talk_1", "one"), ("Talk_2", "two"));
        var (text, effect) = Effect("");
        effect.key = "Talk";
        effect.type = "Test";
        effect.multiSection = true;
        effect.RefreshFromLang();
        effect.Show(stopTimeWhenSectionEnd: 0.5f);
        Run(0.7f);
        Assert.That(text.text, Is.EqualTo("two"));
        Run(2.2f);
        Assert.That((text.text, effect.isComplete), Is.EqualTo(("two", true)));
    }

    private (Text, TextKeyboardEffect) Effect(string written)
    {
        var text = Show<Text>(written);
        return (text, text.sceneObject.Add<TextKeyboardEffect>());
    }
}
