using static ModalDialogExitCode;

public class ModalDialogTest : GameUiTest
{
    private readonly List<string> _heard = [];

    private ModalDialogExitCallback Note(string what) => md => _heard.Add($"{what} {md.exitCode}{(VaelGlobal.pause ? " paused" : "")}");

    [TestCase("bottom", "exit", false, "bottom middle top")]
    [TestCase("top", "exit", true, "bottom middle")]
    [TestCase("middle", "force", true, "bottom top")]
    [TestCase("middle", "above", true, "bottom")]
    [TestCase("nobody", "force", false, "bottom middle top")]
    [TestCase("nobody", "above", false, "bottom middle top")]
    public void DialogsAreClosedByTheirId(string id, string how, bool isClosed, string left)
    {
        foreach (var each in new[] { "bottom", "middle", "top" })
            Open().SetId(each);
        var done = how switch
        {
            "exit" => manager.Exit((object)id, Ok),
            "force" => manager.ExitForce((object)id, Ok),
            _ => manager.ExitIncludeAbove((object)id, Ok),
        };
        Assert.That(done, Is.EqualTo(isClosed));
        Assert.That(left.Split(' '), Is.EqualTo(new[] { "bottom", "middle", "top" }.Where(each => manager.IsInShown((object)each))));
    }

    [Test]
    public void WhatIsFilledBeforehandIsWhatShows()
    {
        var first = manager.Get("MessageBoxOK", false);
        Assert.That(Open().sceneObject, Is.SameAs(first), "never shown before");
        manager.ExitAll();
        Assert.That(manager.Get("MessageBoxOK", false), Is.SameAs(first));
        Assert.That(Open().sceneObject, Is.SameAs(first), "used again");
    }

    [Test]
    public void ANewDialogCannotBeClosedByADoubleTap()
    {
        var below = Open();
        var dialog = manager.Show("MessageBoxOK")!;
        Assert.That(dialog.Exit(), Is.False);
        Assert.That(below.ExitIncludeAbove(), Is.False, "nor together with the one below");
        Assert.That(dialog.ExitForce(), Is.True);
    }

    [Test]
    public void EverybodyIsToldInOrderAndTheGameGoesOnFirst()
    {
        Open().SetCloseCallback(Note("close")).SetExitCallback(Note("any")).SetExitCallback([Yes, Ok], Note("ok")).SetExitCallback(Ok, Note("ok too"))
            .SetExitCallback(No, Note("no")).SetHideCallback(Note("hide")).Exit(Ok);
        Assert.That(_heard, Is.EqualTo(new[] { "hide Ok paused", "ok Ok", "ok too Ok", "any Ok", "close Ok" }));
    }

    [Test]
    public void ADialogThatFadesHoldsTheGameUntilItIsGone()
    {
        var dialog = Open().SetExitCallback(Note("any"));
        dialog.hideAnimDelay = 0.5f;
        dialog.Exit();
        Assert.That((manager.IsInModel(), VaelGlobal.pause, EngineTime.timeScale), Is.EqualTo((false, true, 0f)));
        Run(seconds: 0.6f);
        Assert.That((_heard.Count, VaelGlobal.pause, EngineTime.timeScale), Is.EqualTo((1, false, 1f)));
    }

    [Test]
    public void TheGameStandsStillUntilTheLastDialogIsClosed()
    {
        var (below, above) = (Open(), Open());
        below.ExitForce();
        Assert.That((VaelGlobal.pause, EngineTime.timeScale), Is.EqualTo((true, 0f)));
        above.Exit();
        Assert.That((VaelGlobal.pause, EngineTime.timeScale), Is.EqualTo((false, 1f)));
    }

    [Test]
    public void AFaultInACallbackDoesNotHoldTheGame()
    {
        Open().SetHideCallback(_ => throw new InvalidOperationException("a faulty script")).SetCloseCallback(Note("close")).Exit();
        ExpectError("a faulty script");
        Assert.That(_heard, Is.EqualTo(new[] { "close Close" }));
    }

    [Test]
    public void AFaultWhileItHidesDoesNotHoldTheGame()
    {
        var dialog = Open().HideImp((_, _) => throw new InvalidOperationException("a faulty fade")).SetCloseCallback(Note("close"));
        dialog.Exit();
        ExpectError("a faulty fade");
        Assert.That((string.Join(",", _heard), dialog.sceneObject.isActive), Is.EqualTo(("close Close", false)));
    }

    [Test]
    public void ADialogThatFadesEndsWithItsScene()
    {
        var dialog = Open().SetExitCallback(Note("any"));
        dialog.hideAnimDelay = 0.5f;
        dialog.Exit();
        manager.sceneObject.Destroy();
        Run(seconds: 0.6f);
        Assert.That((_heard.Count, VaelGlobal.pause), Is.EqualTo((0, false)));
    }

    [Test]
    public void ASceneTakesItsOpenDialogsAlong()
    {
        Open();
        manager.sceneObject.Destroy();
        RunFrames();
        Assert.That((VaelGlobal.pause, VaelModalDialogManager.ShowWindow("MessageBoxOK")), Is.EqualTo((false, (VaelModalDialog?)null)));
    }

    [Test]
    public void ADestroyedDialogLeavesTheOneBelowOnTop()
    {
        var below = Open();
        Open().sceneObject.Destroy();
        RunFrames();
        Assert.That((below.isTop, below.Exit(), VaelGlobal.pause), Is.EqualTo((true, true, false)));
    }

    [Test]
    public void AClosedDialogIsUsedAgainAndForgetsItsLastUse()
    {
        var first = Open().SetId("first").SetCloseCallback(Note("close")).SetExitAudio(Ok, "UISell");
        first.Exit();
        var second = Open();
        Assert.That((second == first, second.id, second.closeCall, second.audioDict),
            Is.EqualTo((true, (object?)null, (ModalDialogExitCallback?)null, (object?)null)));
        Assert.That(Open(), Is.Not.EqualTo(second), "the same name once more while it is open");
        Assert.That((manager.Exit("MessageBoxOK"), manager.IsInShown("MessageBoxOK")), Is.EqualTo((true, true)));
    }

    [Test]
    public void AnExitCanWaitForTheDialogAbove()
    {
        var (below, above) = (Open(), Open());
        Assert.That(below.ExitCloseWait(Ok), Is.False);
        Run(seconds: 0.2f);
        Assert.That(below.shown);
        above.Exit();
        RunFrames();
        Assert.That((below.shown, below.exitCode), Is.EqualTo((false, Ok)));
    }

    [Test]
    public void AllDialogsCloseWithoutAskingTheirOwners()
    {
        for (var i = 0; i < 2; i++)
            manager.Show("MessageBoxOK")!.SetExitCallback(Note("any")).SetCloseCallback(Note("close"));
        VaelModalDialogManager.ExitAllWindow();
        Assert.That((string.Join(",", _heard), VaelModalDialogManager.inModel), Is.EqualTo(("close Close paused,close Close", false)));
    }

    [Test]
    public void ADialogThatAlwaysComesBackDoesNotHangTheGame()
    {
        void Reopen(VaelModalDialog? _) => manager.Show("MessageBoxOK")!.SetCloseCallback(Reopen);
        Reopen(null);
        VaelModalDialogManager.ExitAllWindow();
        ExpectError("MessageBoxOK opens again");
        Assert.That((manager.IsInModel(), VaelGlobal.pause), Is.EqualTo((true, true)));
    }

    [Test]
    public void AnswersAreTapped()
    {
        var box = VaelModalDialogManager.ShowWindow_MessageBoxYesNo()!;
        box.ShowMsgWithText("Scuttle the Halberd?").SetExitCallback(Note("any"));
        var yes = box.transform.Find("Box/Answers/Yes")!;
        RunFrames(2);
        Tap(yes);
        Assert.That(box.shown, "too early");
        Run(seconds: 0.3f);
        Tap(yes);
        Assert.That(_heard, Is.EqualTo(new[] { "any Yes" }));
    }

    [TestCase(typeof(VaelModalDialogBlockExit))]
    [TestCase(typeof(VaelModalDialogAutoExit))]
    public void ATapBesideTheBoxClosesIt(Type closer)
    {
        var dialog = Open();
        dialog.transform.Find(closer == typeof(VaelModalDialogBlockExit) ? "Shade" : "Box")!.sceneObject.Add(closer);
        RunFrames();
        Run(seconds: 0.4f);
        Tap(dialog.transform.Find("Box/Message")!);
        Assert.That(dialog.shown);
        Tap(540, 100);
        Assert.That(dialog.shown, Is.False);
    }

    [Test]
    public void AMissingTemplateIsNamed()
    {
        Assert.That(manager.Show("MessageBoxNowhere"), Is.Null);
        ExpectError("Load MessageBox fail: MessageBoxNowhere");
        Assert.That(VaelGlobal.pause, Is.False);
    }
}
