public class NoticesTest : GameUiTest
{
    private static string Stacked()
    {
        var texts = VaelMsgScrollManager.inst!.sceneObject.GetAllBelow<VaelMsgScrollText>();
        return string.Join(",", texts.Select(t => t.Get<Text>()!.text));
    }

    [Test]
    public void TheOldestNoticeMakesRoom()
    {
        VaelMsgScrollManager.inst!.maxCount = 2;
        foreach (var word in new[] { "one", "two", "three" })
        {
            VaelMsgScrollManager.ShowMsg(word);
            Run(seconds: 1);
        }

        Assert.That(Stacked(), Is.EqualTo("two,three"));

        // A notice fades and goes on one clock, also under a dialog that stops the game.
        EngineTime.timeScale = 0;
        Run(seconds: 1.5f);
        Assert.That(Stacked(), Is.EqualTo("three"));

        VaelMsgScrollManager.ShowMsg("four");
        VaelMsgScrollManager.ShowMsg("three");
        Assert.That(Stacked(), Is.EqualTo("four,three"), "said again, it does not stand there twice");
    }

    /// <summary>In its first picture it is still being arranged.</summary>
    /// <param name="isEarly">Whether it comes before or after most of the frame's work.</param>
    [TestCase(true)]
    [TestCase(false)]
    public void ANoticeIsNotSeenBeforeItFadesIn(bool isEarly)
    {
        if (isEarly)
            MainThread.Post(() => VaelMsgScrollManager.ShowMsg("one"));
        else
            Tween.After(0, () => VaelMsgScrollManager.ShowMsg("one"));
        RunFrames();
        var notice = VaelMsgScrollManager.inst!.sceneObject.GetBelow<VaelMsgScrollText>()!.GetAbove<CanvasGroup>()!;
        Assert.That(notice.alpha, Is.Zero);
        RunFrames();
        Assert.That(notice.alpha, Is.GreaterThan(0));
    }

    [Test]
    public void LinesWaitForEachOther()
    {
        var line = VaelMsgScrollSimple.inst!;
        VaelMsgScrollSimple.ShowMsg("first");
        Run(seconds: 1);
        Assert.That((line.textMsg!.text, line.rect!.anchoredPosition.X), Is.EqualTo(("first", 0f)));
        VaelMsgScrollSimple.ShowMsg("second");
        VaelMsgScrollSimple.ShowMsg("third");
        RunFrames(5);
        Assert.That((line.textMsg.text, line.rect.anchoredPosition.X > 0), Is.EqualTo(("first", true)), "slides out");
        Run(seconds: 1);
        Assert.That(line.textMsg.text, Is.EqualTo("second"));
        Run(seconds: 1.5f);
        Assert.That(line.textMsg.text, Is.EqualTo("third"));
        Run(seconds: 3);
        VaelMsgScrollSimple.ShowMsg("third");
        Run(seconds: 4);
        Assert.That(line.rect.anchoredPosition.X, Is.Zero, "said again, it stays longer");
    }
}
