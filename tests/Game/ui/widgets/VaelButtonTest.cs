public class VaelButtonTest : WidgetTest
{
    [Test]
    public void AButtonThatMayNotBeClickedGreysAndRefuses()
    {
        var box = ButtonBox("Buy");
        var (title, icon, light) = (Part<Text>("Text", box), Part<Image>("Icon", box), Part<Image>("HighLight", box));
        var button = box.Add<VaelButton>();
        var (bought, refused) = (0, 0);
        button.AddListener(_ => bought++, _ => bought < 2, _ => refused++);
        button.AddAdditionalListener(_ => Assert.That(bought, Is.GreaterThan(0)));
        Show(box);

        Tap(box.transform);
        Assert.That((button.interactable, title.color), Is.EqualTo((true, ink)));
        Tap(box.transform);
        Assert.That((button.interactable, title.color), Is.EqualTo((false, VaelUISetting.DisableColor.WithAlpha(ink.a))));
        Assert.That((icon.color.r, icon.color.a, light.sceneObject.isActive), Is.EqualTo((ink.r * 0.3f, ink.a, false)));

        Assert.That(IsRefused(() => Tap(box.transform)), Is.True);
        Assert.That((bought, refused), Is.EqualTo((2, 1)));

        // A copy of a greyed one has its colours back when it may be used.
        var copy = box.Copy(manager.transform).Get<VaelButton>()!;
        copy.interactable = button.interactable = true;
        Assert.That((copy.textTitle!.color, title.color, icon.color), Is.EqualTo((ink, ink, ink)));
    }

    [Test]
    public void AButtonWhoseResultBreaksTakesTheNextClick()
    {
        var box = ButtonBox("Send");
        var button = box.Add<VaelButton>();
        button.AddListenerAysncResult(_ => { }, (_, _) => throw new InvalidOperationException("no fleet"));
        Show(box);
        Tap(box.transform);
        Assert.Throws<InvalidOperationException>(() => button.AsyncResultRsp(null));
        Assert.That((button.inWaiting, box.Get<Button>()!.interactable), Is.EqualTo((false, true)));
    }

    [Test]
    public void AButtonWaitsForTheResultOfItsClick()
    {
        var box = ButtonBox("Send");
        var button = box.Add<VaelButton>();
        var told = "";
        button.AddListenerAysncResult(_ => told += "click ", (b, data) => told += $"{data} {b.inWaiting} ", _ => told.Length < 20);
        Show(box);

        Tap(box.transform);
        Tap(box.transform);
        Assert.That((told, button.inWaiting, button.interactable), Is.EqualTo(("click ", true, true)));
        button.AsyncResultRsp("done");
        Assert.That((told, button.inWaiting), Is.EqualTo(("click done True ", false)));

        Tap(box.transform);
        box.isActive = false;
        box.isActive = true;
        Assert.That((button.inWaiting, box.Get<Button>()!.interactable), Is.EqualTo((false, true)));
    }

    [Test]
    public void AButtonCanAskBySelf()
    {
        var box = ButtonBox("Claim");
        var button = box.Add<VaelButton>();
        var (isReady, asked) = (false, 0);
        button.AddListener(null, _ => asked++ >= 0 && isReady);
        button.autoCheck = true;
        Show(box);
        Assert.That((button.interactable, asked), Is.EqualTo((false, 1)));
        isReady = true;
        RunFrames(6);
        Assert.That((button.interactable, asked), Is.EqualTo((true, 2)));
    }

    [Test]
    public void AHelpButtonExplains()
    {
        var box = ButtonBox("?");
        box.Add<ButtonHelp>().textKey = "Forge";
        VaelLocalization.langIndexDicts[VaelLocalization.UI]["HelpTitle"] = new() { ["Forge"] = "The forge" };
        VaelLocalization.langIndexDicts[VaelLocalization.UI]["HelpDesc"] = new() { ["Forge"] = "Makes parts." };
        Show(box);
        Tap(box.transform);
        var help = manager.sceneObject.GetBelow<VaelMessageBox>()!;
        Assert.That((help.textLabel!.text, help.textMessage!.text), Is.EqualTo(("The forge", "Makes parts.")));
    }

    [Test]
    public void APlainButtonDimsItsWordsWhileItCannotBeUsed()
    {
        var box = ButtonBox("Plain");
        var words = Part<Text>("Words", box);
        box.Add<ZTButtonState>();
        Show(box);
        box.Get<Button>()!.interactable = false;
        RunFrames();
        Assert.That((words.color.r, words.color.a), Is.EqualTo((ink.r * 0.7f, ink.a * 0.7f)));
        box.Get<Button>()!.interactable = true;
        RunFrames();
        Assert.That(words.color, Is.EqualTo(ink));
    }
}
