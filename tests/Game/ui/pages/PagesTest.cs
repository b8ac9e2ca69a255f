public class PagesTest : WidgetTest
{
    private class Numbers : VaelPageGridView
    {
        public int broken = -1;

        public override void OnItemShow(int index, SceneObject frame) =>
            frame.name = index == broken ? throw new FormatException("no number") : $"{index}";
    }

    private static Numbers MakeGrid(int perPage)
    {
        SceneObject Box(string name, Transform parent, float x = 0)
        {
            var box = new SceneObject(name, parent);
            box.rect!.sizeDelta = new Vector2(400, 100);
            box.rect.anchoredPosition = new Vector2(x, 0);
            return box;
        }

        var top = Box("Grid", manager.transform);
        top.isActive = false;
        var grid = top.Add<Numbers>();
        grid.viewContent = [Box("A", top.transform).rect!, Box("B", top.transform).rect!];
        grid.itemButtonType = Box("Item", top.transform);
        grid.buttonPrevPage = Box("Prev", top.transform, -400).Add<Button>();
        grid.buttonNextPage = Box("Next", top.transform, 400).Add<Button>();
        grid.buttonNextPage.sceneObject.Add<Image>();
        grid.textPageState = Box("State", top.transform).Add<Text>();
        grid.itemCountPerPage = perPage;
        top.isActive = true;
        return grid;
    }

    private static string Shown(Numbers grid)
    {
        var shown = new List<string>();
        grid.ForEach((_, frame) => shown.Add(frame.name));
        return $"{string.Join(",", shown)} of {grid.textPageState!.text}";
    }

    [Test]
    public void ALongListTurnsItsPages()
    {
        var grid = MakeGrid(4);
        grid.ShowView(10);
        Assert.That(Shown(grid), Is.EqualTo("0,1,2,3 of 1/3"));
        var (old, next) = (grid.viewContent[0], grid.viewContent[1]);
        Tap(grid.buttonNextPage.transform);
        Tap(grid.buttonNextPage.transform);
        Assert.That((old.localPosition.X < 0, next.localPosition.X > 0), Is.EqualTo((true, true)), "both move to the left");
        Run(seconds: 0.3f);
        Assert.That(Shown(grid), Is.EqualTo("4,5,6,7 of 2/3"));

        grid.SelectPage(2);
        Run(seconds: 0.3f);
        Assert.That(Shown(grid), Is.EqualTo("8,9 of 3/3"));
        Assert.That((grid.GetInCurPage(1).isActive, grid.GetInCurPage(2).isActive, grid.buttonNextPage.interactable), Is.EqualTo((true, false, false)));

        grid.ReloadView(5);
        Assert.That(Shown(grid), Is.EqualTo("4 of 2/2"));
        grid.Resize(6);
        Assert.That(Shown(grid), Is.EqualTo("0,1,2,3,4 of 1/1"));
        grid.ShowView(0);
        Assert.That(Shown(grid), Is.EqualTo(" of 1/1"));
    }

    [Test]
    public void AnItemThatCannotBeShownCostsOnlyItsPlace()
    {
        var grid = MakeGrid(4);
        grid.broken = 1;
        grid.ShowView(10);
        ExpectError("no number");
        Assert.That(Enumerable.Range(0, 4).Select(i => grid.GetInCurPage(i).isActive), Is.EqualTo(new[] { true, false, true, true }));
        Assert.That((grid.GetInCurPage(3).name, grid.buttonNextPage.interactable), Is.EqualTo(("3", true)));
    }

    private static VaelMultiPageFrame MakeFrame()
    {
        var frame = new SceneObject("Frame", manager.transform) { isActive = false }.Add<VaelMultiPageFrame>();
        var row = new SceneObject("Row", frame.transform);
        frame.toggleGroup = row.Add<ToggleGroup>();
        frame.toggle = [.. Enumerable.Range(0, 3).Select(i =>
        {
            var tab = new SceneObject($"Tab{i}", row.transform);
            tab.rect!.anchoredPosition = new Vector2(i * 200 - 200, 0);
            tab.rect.sizeDelta = new Vector2(150, 80);
            tab.Add<Image>();
            return tab.Add<Toggle>();
        })];
        frame.panelSub = [.. Enumerable.Range(0, 3).Select(i =>
        {
            var page = new SceneObject($"Page{i}", frame.transform);
            page.Add<CanvasGroup>();
            return page.Add<VaelMultiPageSub>();
        })];
        frame.autoInitPageOnEnable = true;
        frame.sceneObject.isActive = true;
        RunFrames(2);
        return frame;
    }

    private static string Open(VaelMultiPageFrame frame) => string.Join(",", frame.panelSub.Where(p => p.sceneObject.isActive).Select(p => p.name));

    [Test]
    public void ATabOpensItsPage()
    {
        var frame = MakeFrame();
        Assert.That((Open(frame), frame.toggle[0].isOn), Is.EqualTo(("Page0", true)));
        Tap(frame.toggle[1].transform);
        Tap(frame.toggle[2].transform);
        Assert.That(Open(frame), Is.EqualTo("Page0"), "the old page goes first, and no other tab counts meanwhile");
        Run(seconds: 0.3f);
        Assert.That((Open(frame), frame.currentSelect, frame.panelSub[1].Get<CanvasGroup>()!.alpha), Is.EqualTo(("Page1", 1, 1f)));
        frame.sceneObject.isActive = false;
        frame.sceneObject.isActive = true;
        Assert.That(Open(frame), Is.EqualTo("Page1"));
    }

    private static VaelMultiPageFrame2 MakeFrame2(bool hasGroup)
    {
        var top = new SceneObject("Frame", manager.transform) { isActive = false };
        var frame = top.Add<VaelMultiPageFrame2>();
        var row = new SceneObject("Row", top.transform);
        frame.toggleGroup = hasGroup ? row.Add<VaelToggleGroup>() : null;
        frame.toggle = [.. Enumerable.Range(0, 2).Select(i =>
        {
            var tab = Resources.Load<SceneObject>("GUI/Prefab/Tab")!.Copy(row.transform);
            tab.rect!.anchoredPosition = new Vector2(i * 300, 0);
            return tab.Get<VaelToggle>()!;
        })];
        frame.panelSub = [.. Enumerable.Range(0, 2).Select(i => new SceneObject($"Page{i}", top.transform).Add<VaelMultiPageSub>())];
        frame.autoInitPageOnEnable = true;
        frame.currentSelect = 1;
        top.isActive = true;
        RunFrames(2);
        return frame;
    }

    [Test]
    public void ATabWithoutAGroupClicksToo()
    {
        var frame = MakeFrame2(hasGroup: false);
        VaelUISoundId.Click = VaelUISoundId.Error; // the one that can be heard
        Tap(frame.toggle[0].transform);
        Assert.That((frame.currentSelect, VaelUISoundPlayer.instance!.Get<AudioSource>()!.isPlaying), Is.EqualTo((0, true)));
        Tap(frame.toggle[0].transform);
        Assert.That(frame.toggle[0].isOn, "its page is still open");
    }

    [Test]
    public void OnlyATouchOnATabOfTheGameChangesThePage()
    {
        var frame = MakeFrame2(hasGroup: true);
        var group = frame.toggleGroup!;
        var heard = "";
        frame.onPageChangeByToggle = (from, to) => heard += $"{from}>{to} ";
        Assert.That((frame.toggle[1].isOn, frame.panelSub[1].sceneObject.isActive), Is.EqualTo((true, true)));
        group.SetOn(frame.toggle[0], true);
        group.SetOn(frame.toggle[1], true);
        Run(seconds: 0.2f);
        Assert.That((heard, frame.currentSelect), Is.EqualTo(("", 1)));
        Tap(frame.toggle[0].transform);
        Run(seconds: 0.2f);
        Assert.That((heard, frame.panelSub[0].sceneObject.isActive), Is.EqualTo(("1>0 ", true)));
    }

    [Test]
    public void ThePageThatIsOpenStaysAndTabsFollow()
    {
        var frame = MakeFrame();
        frame.ChangePage(0);
        Run(seconds: 0.3f);
        Assert.That(Open(frame), Is.EqualTo("Page0"));
        frame.ChangePage(1);
        frame.ChangePage(1);
        Run(seconds: 0.3f);
        Assert.That((Open(frame), frame.toggle[1].isOn), Is.EqualTo(("Page1", true)));
        Tap(frame.toggle[0].transform);
        Run(seconds: 0.3f);
        Assert.That(Open(frame), Is.EqualTo("Page0"), "its tab is free again");
    }

    [Test]
    public void ThePagesTurnThoughTheirOwnCodeFails()
    {
        var frame = MakeFrame();
        frame.panelSub[0].onHide = frame.panelSub[1].onShow = () => throw new InvalidOperationException("no page");
        frame.ChangePage(1);
        Run(seconds: 0.3f);
        Assert.That((Open(frame), frame.panelSub[1].Get<CanvasGroup>()!.alpha), Is.EqualTo(("Page1", 1f)));
        ExpectErrors();
    }

    [Test]
    public void QuickPageChangesEndAtTheLastPage()
    {
        var frame = MakeFrame();
        frame.ChangePage(1);
        RunFrames(2);
        frame.ChangePage(2);
        Run(seconds: 0.5f);
        Assert.That(Open(frame), Is.EqualTo("Page2"));
    }
}
