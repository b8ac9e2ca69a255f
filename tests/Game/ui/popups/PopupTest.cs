using static ModalDialogExitCode;

public class PopupTest : GameUiTest
{
    private static VaelPopupMenu OpenMenu(float x, float y, bool closeAll = true)
    {
        var menu = VaelPopupMenu.ShowPopupMenu(new Vector2(x, y), list =>
        {
            foreach (var name in new[] { "Upgrade", "Sell", "Lock" })
                list.AddButton(name)!.InitNormal(name, null);
        }, closeAll)!;
        return menu;
    }

    /// <summary>The menu hangs below points in the upper half, stands above those in the lower one, and stays on the screen.</summary>
    [TestCase(300, 1500, 300, 1500)]
    [TestCase(300, 400, 300, 400)]
    [TestCase(1000, 1500, 1080 - 16 - 460, 1500)]
    [TestCase(300, 5, 300, 16)]
    public void AMenuOpensBesideThePoint(float x, float y, float left, float edge)
    {
        var menu = OpenMenu(x, y);
        Assert.That(menu.GetMainPanel().Get<CanvasGroup>()!.alpha, Is.Zero, "not before it knows its size");
        Run(seconds: 0.5f);
        Span<Vector2> corners = stackalloc Vector2[4];
        menu.rect!.GetWorldCorners(corners);
        Assert.That(menu.GetMainPanel().Get<CanvasGroup>()!.alpha, Is.EqualTo(1));
        Assert.That((corners[0].X, y > 960 ? corners[1].Y : corners[0].Y), Is.EqualTo((left, edge)));
        Assert.That(corners[1].Y - corners[0].Y, Is.EqualTo(3 * 88 + 2 * 8 + 14 + 18));
    }

    [Test]
    public void EachRefreshCounts()
    {
        var menu = OpenMenu(300, 1500);
        var changes = "";
        menu.Refresh(() => changes += "a");
        Run(seconds: 0.05f);
        menu.Refresh(() => changes += "b");
        Run(seconds: 0.05f);
        menu.Show(new Vector2(300, 1500));
        Run(seconds: 1);
        Assert.That((changes, menu.GetMainPanel().Get<CanvasGroup>()!.alpha), Is.EqualTo(("ab", 1f)));
    }

    /// <summary>The game stands still for it.</summary>
    [Test]
    public void APopupThatCannotBeRefreshedIsSeenAgain()
    {
        var menu = OpenMenu(300, 1500);
        Run(seconds: 0.5f);
        menu.Refresh(() => throw new InvalidOperationException("no part"));
        Run(seconds: 1);
        ExpectError("no part");
        Assert.That(menu.GetMainPanel().Get<CanvasGroup>()!.alpha, Is.EqualTo(1));
    }

    [Test]
    public void APopupThatIsClosedMeanwhileHasNothingToRefresh()
    {
        var isChanged = false;
        var menu = OpenMenu(300, 1500);
        Run(seconds: 0.5f);
        menu.Refresh(() => isChanged = true);
        RunFrames();
        menu.Exit(Ok);
        Run(seconds: 0.5f);
        OpenMenu(300, 1500);
        Run(seconds: 0.5f);
        Assert.That((isChanged, menu.GetMainPanel().Get<CanvasGroup>()!.alpha), Is.EqualTo((false, 1f)));
    }

    [Test]
    public void AnEntryThatIsUsedAgainWorks()
    {
        var chosen = "";
        for (var i = 0; i < 2; i++)
        {
            var menu = VaelPopupMenu.ShowPopupMenu(new Vector2(300, 1500), list =>
            {
                list.usePool = true;
                var entry = list.AddButton("sell")!.InitNormal("Sell", b => chosen += b.itemName);
                if (i == 0)
                    entry.interactable = false;
            })!;
            Run(seconds: 0.5f);
            Tap(menu.rootList!.items[0].transform);
            menu.Exit(Ok);
        }

        Assert.That(chosen, Is.EqualTo("sell"));
    }

    [Test]
    public void ALongMessageWrapsInsideTheScreen()
    {
        VaelPopupTextWindow.ShowMsg(string.Concat(Enumerable.Repeat("Hull breach on all decks. ", 12)), new Vector2(1000, 900));
        RunFrames(3);
        var window = VaelPopupTextWindow.inst!.rect!;
        Assert.That((window.ToPixel().X - window.size.X / 2, window.ToPixel().X + window.size.X / 2), Is.EqualTo((1048 - window.size.X, 1048f)).Within(0.1f));
        Assert.That(window.size.X, Is.LessThan(1080));
        Assert.That(window.size.Y, Is.GreaterThan(200));
    }

    [Test]
    public void AMenuThatCannotBeFilledDoesNotHoldTheGame()
    {
        Assert.That(() => VaelPopupMenu.ShowPopupMenu(new Vector2(300, 1500), _ => throw new InvalidOperationException()), Throws.InvalidOperationException);
        Assert.That((manager.IsInModel(), VaelGlobal.pause), Is.EqualTo((false, false)));
    }

    [Test]
    public void ALongMenuIsScrolledToItsLastEntry()
    {
        var chosen = false;
        var menu = VaelPopupMenu.ShowPopupMenu(new Vector2(300, 1500), list =>
        {
            for (var i = 1; i <= 40; i++)
                list.AddButton($"Ship {i}")!.InitNormal($"Ship {i}", button => chosen = button.itemName == "Ship 40");
        })!;
        Run(seconds: 0.5f);
        Assert.That(menu.rect!.size.Y, Is.EqualTo(1400 + 14 + 18));
        menu.GetBelow<ScrollView>()!.position = Vector2.Zero;
        RunFrames(2);
        Tap(menu.rootList!.items[^1].transform);
        Assert.That(chosen);
    }

    [TestCase(true, "MessageBoxOK")]
    [TestCase(false, "MessageBoxPopupMenu")]
    public void ATouchBesidePopupsClosesThemDownToTheDialog(bool closeAll, string left)
    {
        Open();
        OpenMenu(100, 1500);
        Run(seconds: 0.4f);
        var upper = OpenMenu(500, 1500, closeAll);
        Tap(540, 300);
        Assert.That(manager.IsTop(upper), "too early");
        Run(seconds: 0.4f);
        Tap(upper.transform);
        Assert.That(manager.IsTop(upper), "its own touches don't count");
        Tap(540, 300);
        Assert.That((upper.shown, manager.IsTop(left)), Is.EqualTo((false, true)));
    }

    [Test]
    public void TheTutorialKeepsPopupsOpen()
    {
        var menu = OpenMenu(100, 1500);
        VaelPopupTextWindow.ShowMsg("Fire!", new Vector2(500, 500));
        var guide = Add<Guide>();
        Run(seconds: 0.4f);
        Tap(540, 300);
        Assert.That((menu.isTop, VaelPopupTextWindow.IsShown()), Is.EqualTo((true, true)));
        guide.enablePopupWindowTouchToClose = true;
        Tap(540, 300);
        Assert.That((menu.isTop, VaelPopupTextWindow.IsShown()), Is.EqualTo((false, false)));
    }

    [Test]
    public void EscapeClosesAMessageBeforeTheDialogBelow()
    {
        var dialog = Open();
        VaelPopupTextWindow.ShowMsg("Hull breach", new Vector2(540, 900));
        foreach (var left in new[] { true, false })
        {
            InputQueue.Press(Key.Escape, true);
            RunFrames();
            InputQueue.Press(Key.Escape, false);
            RunFrames(2);
            Assert.That((VaelPopupTextWindow.IsShown(), dialog.shown), Is.EqualTo((false, left)));
        }
    }

    [Test]
    public void EscapeClosesAReportTogetherWithTheDialogBelow()
    {
        var dialog = Open();
        VaelPopupTextWindow.ShowMsg("Now level 7", new Vector2(540, 900));
        VaelPopupTextWindow.inst!.LeaveEscape();
        InputQueue.Press(Key.Escape, true);
        RunFrames();
        InputQueue.Press(Key.Escape, false);
        RunFrames(2);
        Assert.That((VaelPopupTextWindow.IsShown(), dialog.shown), Is.EqualTo((false, false)));
    }

    private class Guide : VaelUIGuide
    {
        public override void Awake() => instance = this;
        public override void Update() { }
    }

    [Test]
    public void AMenuTellsWhatWasChosenAndForgetsItsEntries()
    {
        var chosen = "";
        for (var i = 0; i < 2; i++)
        {
            var menu = VaelPopupMenu.ShowPopupMenu(new Vector2(300, 1500), list =>
            {
                list.AddButton("sell", "remark", data: 7)!.InitNormal("Sell", b => chosen += $"{b.itemName} {b.data} ");
                list.AddButton("lock")!.InitNormal("Lock", b => chosen += b.itemName).interactable = false;
            })!;
            Run(seconds: 0.5f);
            foreach (var item in menu.rootList!.items)
                Tap(item.transform);
            menu.Exit(Ok);
        }

        Assert.That(chosen, Is.EqualTo("sell 7 sell 7 "));
    }

    /// <summary>Each kind of window stands on its point in its own way, and never leaves the screen.</summary>
    [Test]
    public void AMessageStandsOnItsPoint()
    {
        VaelPopupTextWindow.ShowMsg("Hull breach", new Vector2(540, 900));
        VaelPopupFixWidthWindow.ShowMsg("Hull breach on all decks, and no crew left to repair them", new Vector2(300, 300));
        RunFrames(2);
        var (text, wide) = (VaelPopupTextWindow.inst!.rect!, VaelPopupFixWidthWindow.inst!.rect!);
        Assert.That(text.ToPixel(), Is.EqualTo(new Vector2(540, 900 + text.size.Y / 2)));
        Assert.That(wide.ToPixel() - wide.size / 2, Is.EqualTo(new Vector2(250, 270)));

        VaelPopupTextWindow.ShowMsg("Hull breach", new Vector2(1079, 1919));
        Assert.That(text.ToPixel() + text.size / 2, Is.EqualTo(new Vector2(1048, 1920)));
    }

    [Test]
    public void AMessageGoesWithATouchOrInTimeOrByItsCaller()
    {
        void Show(float seconds) => VaelPopupTextWindow.ShowMsg("Hull breach", new Vector2(540, 900), seconds, callerId: 5);

        Show(0);
        Tap(10, 10);
        Assert.That(VaelPopupTextWindow.IsShown(), "the touch that opened it");
        Run(seconds: 60);
        Tap(10, 10);
        Assert.That(VaelPopupTextWindow.IsShown(), Is.False);

        InputQueue.PressMouse(0, true, new Vector2(10, 10));
        RunFrames();
        Show(0);
        VaelPopupTextWindow.inst!.OutlastTouch();
        Run(seconds: 2);
        Assert.That(VaelPopupTextWindow.IsShown(), "while something is dragged");
        InputQueue.PressMouse(0, false, new Vector2(10, 10));
        RunFrames(2);
        Assert.That(VaelPopupTextWindow.IsShown());
        Tap(10, 10);
        Assert.That(VaelPopupTextWindow.IsShown(), Is.False);

        Show(2);
        EngineTime.timeScale = 0;
        VaelPopupTextWindow.HideMsg(6);
        Run(seconds: 1.9f);
        Assert.That(VaelPopupTextWindow.IsShownForCaller(5));
        Run(seconds: 0.2f);
        Assert.That(VaelPopupTextWindow.IsShown(), Is.False);

        Show(0);
        VaelPopupTextWindow.HideMsg(5);
        Assert.That(VaelPopupTextWindow.IsShown(), Is.False);
    }

    /// <summary>Also when it is touched twice, and only the first touch still finds it.</summary>
    [Test]
    public void ATouchOnAMessagePressesNothingBelow()
    {
        var dialog = Open();
        var button = dialog.GetBelow<VaelModalDialogButton>()!.transform.ToPixel();
        VaelPopupFixWindow.ShowMsg("Hull breach", button);
        Run(seconds: 0.5f);
        PointerEvents.doublePressTime = 0.35f;
        Tap(button);
        Tap(button);
        PointerEvents.doublePressTime = 0;
        Assert.That((dialog.shown, VaelPopupFixWindow.IsShown()), Is.EqualTo((true, false)));
        Tap(button);
        Assert.That(dialog.shown, Is.False);
    }

    /// <param name="screen">From the lower edge to the upper one: buttons, words, and what is free.</param>
    /// <param name="expected">Where the message comes that is meant for the fifth of these places.</param>
    [TestCase("............", 5)]
    [TestCase(".....bb.....", 4)]
    [TestCase("....ww......", 6)]
    [TestCase("...bwbw.....", 4, TestName = "{m}(but words where it would go far)")]
    [TestCase("wwwwbbwwwwww", 6, TestName = "{m}(but words where all is full)")]
    [TestCase("bbbbbbbbbbbb", 5, TestName = "{m}(unless there are only buttons)")]
    public void AMessageHidesNothing(string screen, int expected)
    {
        const float Height = 1920 / 12;
        for (var i = 0; i < screen.Length; i++)
        {
            if (screen[i] == '.')
                continue;
            var thing = new SceneObject("Thing", manager.transform);
            thing.rect!.sizeDelta = new Vector2(300, Height - 10);
            thing.transform.position = new Vector3(540, (i + 0.5f) * Height, 0);
            if (screen[i] == 'b')
                thing.Add<Button>();
            else
                thing.Add<Text>().text = "Guns\nShields\nEngines";
        }

        VaelPopupTextWindow.ShowMsg("Hull breach", new Vector2(540, 5 * Height + 20));
        RunFrames(2);
        Assert.That((int)(VaelPopupTextWindow.inst!.transform.ToPixel().Y / Height), Is.EqualTo(expected));
    }

    [TestCase(1500, true, 1450)]
    [TestCase(500, false, 550)]
    public void MessagesGoWhereThereIsMoreRoom(float y, bool isUpper, float expected)
    {
        var element = new SceneObject("Part", manager.transform);
        element.rect!.sizeDelta = new Vector2(200, 100);
        element.transform.position = new Vector3(400, y, 0);
        var point = VaelPopupWindowHelper.GetPopupScreenPointAutoUpperOrLower(out var upper, element.rect);
        Assert.That((upper, point), Is.EqualTo((isUpper, new Vector2(400, expected))));
        Assert.That(VaelPopupWindowHelper.GetPopupScreenPoint(element.rect, new Vector2(1, 0)), Is.EqualTo(new Vector2(500, y)));
    }

    [TestCase(1)]
    [TestCase(0.375f, TestName = "In a small window messages stand as much nearer")]
    public void ADistanceIsMeasuredInUnits(float scale)
    {
        manager.transform.localScale = new Vector3(scale, scale, 1);
        var element = new SceneObject("Part", manager.transform).rect!;
        element.sizeDelta = new Vector2(200, 100);
        var edge = VaelPopupWindowHelper.GetPopupScreenPoint(element, new Vector2(0, 1));
        Assert.That(VaelPopupWindowHelper.GetPopupScreenPoint(element, new Vector2(0, 1), 40).Y - edge.Y, Is.EqualTo(40 * scale).Within(0.01f));
    }
}
