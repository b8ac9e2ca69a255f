public class DialogKeysTest : GameUiTest
{
    [TestCase("YesNo", Key.Return, ModalDialogExitCode.Yes)]
    [TestCase("YesNo", Key.Escape, ModalDialogExitCode.No)]
    [TestCase("Loss", Key.Return, null)]
    [TestCase("Loss", Key.Escape, ModalDialogExitCode.Cancel)]
    [TestCase("PrivacyAndAgreement", Key.Return, ModalDialogExitCode.Ok)]
    public void AQuestionIsAnsweredWithoutTheMouseUnlessSomethingWouldBeLost(string question, Key key, ModalDialogExitCode? expected)
    {
        var dialog = Open("MessageBox" + question);
        Type(key);
        Assert.That(dialog.shown ? default(ModalDialogExitCode?) : dialog.exitCode, Is.EqualTo(expected));
    }

    [Test]
    public void TabWalksAndEnterPressesWhatItHasReached()
    {
        var dialog = Open("MessageBoxYesNo");
        Type(Key.Tab);
        var first = PointerEvents.selected;
        Type(Key.Tab);
        Assert.That(PointerEvents.selected, Is.Not.EqualTo(first));
        Type(Key.Tab);
        Assert.That((PointerEvents.selected, first!.name), Is.EqualTo((first, "No")));
        Type(Key.Return);
        Assert.That(dialog.exitCode, Is.EqualTo(ModalDialogExitCode.No));
    }

    [Test]
    public void AFormIsFilledWithoutTheMouse()
    {
        var form = (ZTMsgBoxUserRegister)Open("MessageBoxUserRegister");
        InputQueue.Type("13812345678");
        Type(Key.Tab);
        InputQueue.Type("me@mail.com");
        Type(Key.Return);
        InputQueue.Type("secret");
        RunFrames();
        Assert.That((form.inputPhoneNumber.text, form.inputEmail.text, form.inputPassword.text), Is.EqualTo(("13812345678", "me@mail.com", "secret")));
    }

    [TestCase("UserRegister")]
    [TestCase("UserSignIn")]
    [TestCase("UserPasswordModify")]
    [TestCase("UserDelete")]
    [TestCase("GiftCode")]
    public void AFormCanBeSentOnceNoFieldIsEmpty(string name)
    {
        var form = (AccountForm)Open("MessageBox" + name);
        var fields = form.GetAllBelow<InputField>();
        foreach (var empty in fields.Append(null))
        {
            foreach (var field in fields)
                field.text = field == empty ? "" : "8";
            RunFrames(2);
            Assert.That(form.buttonModify.interactable, Is.EqualTo(empty == null), $"without {empty?.name}");
        }
    }

    [TestCase("", 1)]
    [TestCase("138", 2)]
    public void EscapeDoesNotThrowAwayWhatIsTyped(string typed, int needed)
    {
        var form = Open("MessageBoxUserRegister");
        InputQueue.Type(typed);
        RunFrames();
        for (var i = 1; i <= needed; i++)
        {
            Assert.That(form.shown, Is.True);
            Type(Key.Escape);
        }

        Assert.That(form.shown, Is.False);
    }

    [Test]
    public void EscapeLeavesAStoryThatIsComplete()
    {
        var dialog = Open("MessageBoxStory");
        dialog.Get<ZTMsgBoxStory>()!.Init("S0");
        Run(seconds: 20);
        Type(Key.Escape);
        Assert.That(dialog.shown, Is.False);
    }

    [Test]
    public void KeysReachOnlyTheTopDialogAndNothingBelowABlock()
    {
        var (below, above) = (Open("MessageBoxYesNo"), Open());
        var block = FullScreenBlockController.instance!.inputBlock.sceneObject;
        block.isActive = true;
        Type(Key.Return);
        Assert.That(above.shown, Is.True);
        block.isActive = false;
        Type(Key.Escape);
        Assert.That((above.shown, below.shown), Is.EqualTo((false, true)), "its only answer closes it");
    }

    [TestCase(Key.Return)]
    [TestCase(Key.Space)]
    public void WhatIsToldGoesOnWithAKey(Key key)
    {
        VaelResourceManager.Create_Resources();
        var dialog = Open("MessageBoxScene");
        dialog.Get<ZTMsgBoxScene>()!.Show(new ZTDialogStage { dialogItems = [new ZTDialogItem { content = "At towers?" }] });
        Type(key);
        Assert.That(dialog.shown, "the line is written first");
        Type(key);
        Assert.That(dialog.shown, Is.False);
    }

    [Test]
    public void EscapeClosesWhatLiesOnTop()
    {
        var closed = new List<string>();
        var below = Open();
        Unfolded.Add(manager, () => closed.Add("list"));
        var above = Open();
        Type(Key.Escape);
        Assert.That((above.shown, closed), Is.EqualTo((false, new List<string>())));
        Type(Key.Escape);
        Assert.That((below.shown, closed), Is.EqualTo((true, new List<string> { "list" })));
    }

    private static void Type(Key key)
    {
        InputQueue.Press(key, true);
        RunFrames();
        InputQueue.Press(key, false);
        RunFrames(2);
    }
}
