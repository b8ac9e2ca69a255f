#pragma warning disable SA1402 // a function that the lessons of the test name

/// <summary>Lessons over a screen with two buttons.</summary>
public class VaelUIGuideTest : GameUiTest
{
    private const string TapFirst = """
        <Mask mode="Focus" inputAction="Click" /> <Focus target="SceneUI/Pages/First" />
        <EnterCondition /> <LeaveCondition condition="InputAction" />
        """;

    private readonly List<string> _heard = [];
    private Transform _first = null!, _second = null!;

    [SetUp]
    public void BeginGuide()
    {
        _heard.Clear();
        VaelResourceManager.Create_Resources();
        GameUIGuide.Create();
        _first = AddButton("First", -300);
        _second = AddButton("Second", 300);
        RunFrames();
    }

    [Test]
    public void OnlyWhatIsShownCanBeTouched()
    {
        Teach(TapFirst);
        Tap(_first);
        Assert.That(_heard, Is.Empty, "the veil is still closing in");

        Run(seconds: 0.6f);
        Tap(_second);
        Assert.That(_heard, Is.Empty);
        Tap(_first);
        Assert.That(_heard, Is.EqualTo(["First", "done"]));
        Tap(_second);
        Assert.That(_heard, Is.EqualTo(["First", "done", "Second"]), "the lesson is over");
    }

    [Test]
    public void WhatEndsByMoreThanAPressCanBePressedAgain()
    {
        Teach(TapFirst.Replace("""<LeaveCondition condition="InputAction" />""", """<LeaveCondition condition="ObjectActive" value="Nowhere" />"""));
        Run(seconds: 0.6f);
        Tap(_first);
        Tap(_second);
        Tap(_first);
        Assert.That(_heard, Is.EqualTo(["First", "First"]));
    }

    [Test]
    public void TheWayOutCoversNothingThatIsShown()
    {
        Teach(TapFirst);
        _first.position = new Vector3(VaelUIGuide.instance!.buttonSkip.transform.ToPixel(), 0);
        VaelUIGuide.Quit();
        VaelUIGuide.Show("Lesson", () => _heard.Add("done"));
        Run(seconds: 0.6f);
        VaelUIGuide.Show("Lesson", VaelUIGuide.instance.onComplete); // the next one waits
        Tap(_first);
        Assert.That(_heard, Is.EqualTo(["First", "done"]));
    }

    /// <summary>After a lost line the page may be made anew, and its buttons with it.</summary>
    [Test]
    public void AStepGoesOnWithTheNewButton()
    {
        Teach(TapFirst);
        _first.sceneObject.Destroy();
        Run(seconds: 0.6f);
        _first = AddButton("First", -300);
        RunFrames(2);
        Tap(_second);
        Assert.That(_heard, Is.Empty);
        Tap(_first);
        Assert.That(_heard, Is.EqualTo(["First", "done"]));
    }

    [Test]
    public void ASkippedStepLetsTheGameGoOn()
    {
        Teach("""<EnterCondition condition="ObjectActive" value="Nowhere" /> <LeaveCondition />""", """pause="true" """);
        Assert.That((EngineTime.timeScale, VaelUIGuide.InWorking()), Is.EqualTo((0f, true)));
        Tap(SceneObject.Find("UIGuide/Main/Skip")!.transform);
        Assert.That((EngineTime.timeScale, VaelUIGuide.instance!.isShown), Is.EqualTo((1f, false)));
        Assert.That(_heard, Is.EqualTo(["done"]));
    }

    [Test]
    public void AStepThatCannotBeDoneEndsByItself()
    {
        Teach("""<Mask mode="Focus" inputAction="Click" /> <Focus target="Nowhere" /> <EnterCondition /> <LeaveCondition condition="InputAction" />""");
        ExpectError("VaelUIGuideItem is input action but focus is invalid : Lesson.1");
        Run(seconds: 1);
        Assert.That(VaelUIGuide.instance!.focusMask.Get<Image>()!.material!.GetFloat("_Width"),
            Is.GreaterThan(1920), "there is nothing to darken the rest for");
        Run(seconds: 4.2f);
        Assert.That(_heard, Is.EqualTo(["done"]));
    }

    [TestCase("AtOnce")]
    [TestCase("Function")]
    public void AFaultyStepLetsThePlayerGo(string enter)
    {
        Teach($"""<Mask mode="Focus" /> <Function name="Faulty" at="OnFocusCheck" /> <EnterCondition condition="{enter}" /> <LeaveCondition condition="Function" />""");
        Run(seconds: 0.2f);
        ExpectError("The step Lesson.1 failed");
        Assert.That((_heard, VaelUIGuide.instance!.isShown), Is.EqualTo((new List<string> { "done" }, false)));
    }

    [Test]
    public void TheGameGoesOnAfterAFaultyEnd()
    {
        Teach("""<Function name="Faulty" at="Hide" /> <EnterCondition /> <LeaveCondition condition="WaitingTime" value="9" />""", """pause="true" """);
        Tap(SceneObject.Find("UIGuide/Main/Skip")!.transform);
        ExpectError("The step Lesson.1 could not end Faulty");
        Assert.That((EngineTime.timeScale, _heard), Is.EqualTo((1f, new List<string> { "done" })));
    }

    [TestCase(false)]
    [TestCase(true)]
    public void AScriptCanSayWhenAStepIsDone(bool isAnotherWaiting)
    {
        Teach("""<Function name="LeaveControl" key="Landed" /> <EnterCondition /> <LeaveCondition condition="Function" />""");
        if (isAnotherWaiting)
            VaelUIGuide.Show("Lesson");
        Tap(_second);
        UIGuideFunction_LeaveControl.ConditionAdd("Landed");
        Run(seconds: 0.1f);
        Assert.That(_heard, Is.EqualTo(["Second", "done"]), "without a veil the player is free meanwhile");
    }

    [Test]
    public void TheEndOfATipTakesNoTouch()
    {
        Teach("""<EnterCondition /> <LeaveCondition condition="WaitingTime" value="0.2" />""");
        while (VaelUIGuide.InWorking())
            RunFrames();
        Tap(_second);
        Assert.That(_heard, Does.Contain("Second"));
    }

    [TestCase("Click", "First,done", "Second")]
    [TestCase("DownUp", "done", "Second pressed")]
    public void APlaceOnTheScreenIsTouched(string action, string inside, string beside)
    {
        foreach (var button in new[] { _first, _second })
            button.sceneObject.Add<StdButton>().onPress += isDown => _heard.AddRange(isDown && action == "DownUp" ? [$"{button.name} pressed"] : []);
        Teach($"""<Mask mode="All" inputAction="{action}" /> <Focus x="240" y="960" w="200" h="90" /> <EnterCondition /> <LeaveCondition condition="InputAction" />""");
        Tap(_second);
        Assert.That(_heard, Is.EqualTo(beside.Split(',')));
        _heard.Clear();
        Tap(_first);
        Assert.That(_heard, Is.EqualTo(inside.Split(',')));
    }

    [Test]
    public void PlacesGrowWithTheScreenLikeAllElse()
    {
        VaelUIGuide.instance!.referenceResolution = Vector2.Zero;
        Screen.Resize(540, 960);
        var middle = new VaelUIGuideFocus(new VaelUIGuideInfoFocus { x = 540, y = 960 });
        Assert.That(middle.position, Is.EqualTo(new Vector2(270, 480)));
    }

    [Test]
    public void TheHandClosesAroundWhatItDrags()
    {
        Teach("""
            <Pointer name="Drag" inputAction="Drag" textKey="PlayCard" /> <Focus target="SceneUI/Pages/First" /> <Focus target="SceneUI/Pages/Second" />
            <EnterCondition /> <LeaveCondition condition="WaitingTime" value="9" />
            """);
        var hand = VaelUIGuide.instance!.nodePointer.Find("Drag")!;
        var mark = hand.Find("Marks/Left")!;
        Assert.That(hand.Get<Pointer_NormalDrag>()!.text.text, Is.EqualTo(VaelLocalization.GetUI("UIGuide", "PlayCard")));

        Run(seconds: 1);
        var places = new List<float>();
        for (var i = 0; i < 30; i++)
        {
            RunFrames();
            places.Add(-mark.localPosition.X);
        }

        Assert.That((places.Min(), places.Max()), Is.EqualTo((66 * 0.55f, 116 * 0.45f)).Within(2), "it breathes");

        var place = hand.position;
        GameLoop.Step(0.6f);
        Assert.That(hand.position, Is.EqualTo(place), "nobody has seen this frame");
        Run(seconds: 0.8f);
        Assert.That((mark.localPosition.X, mark.localScale.X), Is.EqualTo((-66f, 0f)).Within(0.1f), "it lets go");
    }

    /// <summary>Also while a lesson halts the game.</summary>
    [Test]
    public void TheMarksOfATapCloseInOnItsPlace()
    {
        Teach("""
            <Pointer name="Tap" inputAction="Click" /> <Focus target="SceneUI/Pages/First" />
            <EnterCondition /> <LeaveCondition condition="WaitingTime" value="9" />
            """, """pause="true" """);
        var mark = VaelUIGuide.instance!.nodePointer.Find("Tap")!.Find("Marks/Left")!;
        Run(seconds: 1);
        var seen = new List<(float far, float size)>();
        for (var i = 0; i < 120; i++)
        {
            RunFrames();
            seen.Add((-mark.localPosition.X, mark.localScale.X));
        }

        Assert.That((seen.MinBy(at => at.far).size, seen.MaxBy(at => at.far).size), Is.EqualTo((0.5f, 1f)).Within(0.01f));
    }

    /// <inheritdoc cref="TheMarksOfATapCloseInOnItsPlace"/>
    [Test]
    public void WhoeverHadToWaitIsToldThatATouchWillDo()
    {
        Teach("""
            <Mask mode="AllAndBG" inputAction="TouchAnywhere" /> <EnterCondition /> <LeaveCondition condition="InputAction" value="2" />
            """, """pause="true" """);
        var tip = VaelUIGuide.instance!.touchContinueTips;
        Run(seconds: 1.5f);
        var isTold = tip.isActive;
        Run(seconds: 1);
        Assert.That((isTold, tip.isActive), Is.EqualTo((false, true)));
    }

    [Test]
    public void ALongPressCanBeginAtOnce()
    {
        Teach("""
            <Pointer name="Tap" inputAction="Press" loopTime="0" /> <Focus target="SceneUI/Pages/First" />
            <EnterCondition /> <LeaveCondition condition="WaitingTime" value="9" />
            """);
        var hand = VaelUIGuide.instance!.nodePointer.Find("Tap")!.Get<VaelUIGuidePointer>()!;
        var (loop, press) = (0, 0);
        hand.onLoop = _ => loop = EngineTime.frame;
        hand.onPress = _ => press = EngineTime.frame;
        Run(seconds: 0.5f);
        Assert.That(press, Is.EqualTo(loop).And.GreaterThan(0));
    }

    [Test]
    public void WhatIsGoneIsNoLongerShown()
    {
        var focus = new VaelUIGuideFocus(new VaelUIGuideInfoFocus());
        focus.SetTarget(_first.sceneObject);
        focus.UpdatePosition();
        var place = focus.position;
        _first.sceneObject.Destroy();
        RunFrames();
        focus.UpdatePosition();
        Assert.That((focus.isValid, focus.position), Is.EqualTo((false, place)), "and the hand does not jump away");
    }

    [Test]
    public void ASignLiftsItsControlAndPutsItBack()
    {
        var sign = new SceneObject("Sign", SceneObject.Find("SceneUI/Dialogs")!.transform).Add<GuidePositionSetter>();
        sign.offset = new Vector2(1, 0);
        sign.showFocusAnim = true;
        sign.SetTarget("SceneUI/Pages/First");
        var (home, index, place) = (_first.parent, _first.siblingIndex, _first.position);
        Assert.That(sign.transform.position.X - place.X, Is.EqualTo(((RectTransform)_first).size.X / 2).Within(0.1f), "at its right edge");

        sign.MC_ShowFront();
        sign.MC_ShowFront();
        Run(seconds: 0.2f);
        Assert.That((_first.parent == sign.transform.parent, _first.localScale.X > 1), Is.EqualTo((true, true)));
        sign.MC_Restore();
        Assert.That((_first.parent == home, _first.siblingIndex, _first.localScale.X), Is.EqualTo((true, index, 1f)));
        Assert.That(_first.position.X, Is.EqualTo(place.X).Within(0.1f));
    }

    [TestCase("", true)]
    [TestCase("Stranger", false)]
    public void WhoHasNoPictureIsOnlyHeard(string npc, bool isSeen)
    {
        Teach($"""<Mask textKey="PlayCard" npc="{npc}" /> <EnterCondition /> <LeaveCondition condition="WaitingTime" value="1" />""");
        Assert.That(VaelUIGuide.instance!.npcIcon!.enabled, Is.EqualTo(isSeen));
    }

    [Test]
    public void AMarkStandsAtWhatItsStepShows()
    {
        Teach("""<Function name="SkillPointUnitTarget" /> <Focus target="SceneUI/Pages/Second" /> <EnterCondition condition="Function" value="SkillPointUnitTarget" /> <LeaveCondition condition="WaitingTime" value="1" />""");
        var sign = VaelUIGuide.instance!.nodeFunction.Find("SkillPointUnitTarget/Sign")!;
        Assert.That(Vector2.Distance(sign.position.Flat(), _second.position.Flat() + new Vector2(0, ((RectTransform)_second).size.Y / 2)), Is.LessThan(1));
        Run(seconds: 1.2f);
        Assert.That(sign.sceneObject.isActiveInScene, Is.False);
    }

    [TestCase("", 0)]
    [TestCase("""mode="Focus" """, 1)]
    public void OnlyAVeilLiesOverWindows(string mask, float seen)
    {
        Teach($"""<Mask {mask}textKey="PlayCard" /> <Focus target="SceneUI/Pages/First" /> <EnterCondition /> <LeaveCondition condition="WaitingTime" value="9" />""");
        var window = VaelModalDialogManager.ShowWindow_MessageBoxOK()!;
        Run(seconds: 0.5f);
        Assert.That(VaelUIGuide.instance!.Get<CanvasGroup>()!.alpha, Is.EqualTo(seen));
        window.Exit(ModalDialogExitCode.Close);
        Run(seconds: 0.5f);
        Assert.That(VaelUIGuide.instance.Get<CanvasGroup>()!.alpha, Is.EqualTo(1));

        VaelPopupTextWindow.ShowMsg("Armour", Vector2.Zero, showTime: 1);
        Run(seconds: 0.5f);
        Assert.That(VaelUIGuide.instance.Get<CanvasGroup>()!.alpha, Is.EqualTo(seen), "an explanation that the player asked for");
        Run(seconds: 1);
        Assert.That(VaelUIGuide.instance.Get<CanvasGroup>()!.alpha, Is.EqualTo(1));
    }

    [TestCase("FleetSkillUnitClick", true)]
    [TestCase("FleetUnitLockDrag", false)]
    public void MarksOfDragsLastUntilTheLessonIsClosed(string mark, bool isOver)
    {
        Teach($"""<Function name="{mark}" /> <EnterCondition /> <LeaveCondition condition="Function" />""");
        Run(seconds: 0.2f);
        Assert.That(_heard, Is.EqualTo(isOver ? ["done"] : Array.Empty<string>()));
    }

    [Test]
    public void AStepTakesTheCardOfACraftAway()
    {
        manager.Show("PopupUnitInfoWindow");
        Teach("""<Function name="ClosePopupUnitInfoWindow" /> <EnterCondition /> <LeaveCondition condition="Function" />""");
        Assert.That(_heard, Is.Empty, "it has only just been opened");
        Run(seconds: 0.5f);
        Assert.That((manager.IsInModel(), _heard.Count), Is.EqualTo((false, 1)));
    }

    private void Teach(string step, string attributes = "")
    {
        var folder = Path.Combine(DataFolder.persistent, "Lessons");
        Directory.CreateDirectory(folder);
        File.WriteAllText(Path.Combine(folder, "Guide.xml"), $"""<UIGuide><Stage name="Lesson"><Item {attributes}>{step}</Item></Stage></UIGuide>""");
        Resources.source = new FolderSource([DataFolder.persistent, .. ContentFolder.roots]);
        VaelUIGuideInfo.Init("Lessons", "Guide");
        VaelUIGuide.Show("Lesson", () => _heard.Add("done"));
        RunFrames(2);
    }

    private Transform AddButton(string name, float x)
    {
        var button = Resources.Load<SceneObject>("GUI/Skin/Button")!.Copy(SceneObject.Find("SceneUI/Pages")!.transform);
        button.name = name;
        button.rect!.anchoredPosition = new Vector2(x, 0);
        button.Get<Button>()!.onClick += () => _heard.Add(name);
        return button.transform;
    }
}

/// <summary>Fails in the hook that its step names.</summary>
public class UIGuideFunction_Faulty : VaelUIGuideFunction
{
    public override void OnFocusCheck(VaelUIGuideFocus[] focus) => Fail(nameof(OnFocusCheck));
    public override void Hide() => Fail(nameof(Hide));

    private void Fail(string hook)
    {
        if (infoFunction.GetStr("at") == hook)
            throw new InvalidOperationException("no chart");
    }
}
