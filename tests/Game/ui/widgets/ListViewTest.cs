public class ListViewTest : WidgetTest
{
    private static ListView Make(Action<SceneObject> addLayout)
    {
        var box = Box("List");
        box.rect!.size = new Vector2(500, 100);
        addLayout(box);
        var list = box.Add<ListView>();
        list.itemButtonType = Resources.Load<SceneObject>("GUI/Prefab/ItemTextButton")!;
        Show(box);
        return list;
    }

    [Test]
    public void TheContentIsAsHighAsItsEntries()
    {
        var column = Make(box => (box.Add<VerticalLayout>().spacing, box.Get<VerticalLayout>()!.padding) = (10, new Vector4(0, 5, 0, 0)));
        for (var i = 0; i < 3; i++)
            column.CreateItem();
        Assert.That(column.rect!.size.Y, Is.EqualTo(5 + 3 * 90 - 10));
        column.Remove(column.items[1]);
        Assert.That((column.items.Count, column.rect.size.Y), Is.EqualTo((2, 175f)));
        column.Clear();
        Assert.That((column.items.Count, column.transform.childCount), Is.EqualTo((0, 0)));

        var grid = Make(box => (box.Add<GridLayout>().cellSize, box.Get<GridLayout>()!.spacing) = (new Vector2(120, 50), new Vector2(0, 10)));
        for (var i = 0; i < 9; i++)
            grid.CreateItemWithPool();
        Assert.That(grid.rect!.size.Y, Is.EqualTo(3 * 60 - 10));
        var first = grid.items[0];
        grid.ClearWithPool();
        Assert.That((grid.items.Count, grid.CreateItemWithPool() == first.sceneObject), Is.EqualTo((0, true)));
    }

    [Test]
    public void AnEntryAnswersOnceHoweverOftenItIsSetUp()
    {
        var list = Make(box => box.Add<VerticalLayout>());
        var chosen = "";
        var (sell, keep) = (list.CreateTextButton("Sell"), list.CreateTextButton("Keep"));
        foreach (var _ in Enumerable.Range(0, 2))
            sell.Init("a", 5, true, (item, data) => chosen += $"{item.name} {data};");
        keep.Init("b", null, false, (item, _) => chosen += item.name);
        RunFrames(2);

        Tap(sell.transform);
        list.SetItemInteractableByTypeRemark("a", false);
        Tap(sell.transform);
        Assert.That(chosen, Is.EqualTo("ItemTextButton_Sell 5;"));
        InputQueue.PressMouse(0, true, keep.transform.ToPixel());
        RunFrames();
        Assert.That(chosen, Does.EndWith("ItemTextButton_Keep"), "chosen as soon as it is pressed");
    }

    [Test]
    public void TheMouseReachesAMenuThatOpensUnderIt()
    {
        var menu = PopupMenu.Create("First", 400, manager.sceneObject, null, null);
        menu.Show(new Vector2(100, 1500));
        var entries = new[] { "Ships", "Parts" }.Select(menu.Get<ListView>()!.CreateItemButton).ToList();
        var inner = entries.ConvertAll(e => e.InitPopup(e.name, 300, manager.sceneObject, menu, clickOrEnter: false));
        foreach (var each in inner)
            each.Get<ListView>()!.CreateItemButton("Last");
        RunFrames(2);

        Hover(entries[0].transform.ToPixel());
        Hover(entries[0].transform.ToPixel() + new Vector2(200, 0));
        var last = inner[0].Get<ListView>()!.items[0].transform.ToPixel();
        Hover(last);
        Run(seconds: 0.5f);
        Assert.That(inner[0].shown, "over the menu");

        Hover(entries[1].transform.ToPixel());
        Assert.That((inner[0].shown, inner[1].shown), Is.EqualTo((false, true)), "one at a time");
        Hover(new Vector2(1000, 100));
        Run(seconds: 0.5f);
        Assert.That((menu.shown, inner[1].shown), Is.EqualTo((true, false)));

        static void Hover(Vector2 at)
        {
            InputQueue.MoveMouse(at);
            RunFrames(2);
        }
    }

    [Test]
    public void MenusCanBeFilledBeforeTheyOpen()
    {
        var menu = PopupMenu.Create("First", 400, manager.sceneObject, null, null);
        var entry = menu.Get<ListView>()!.CreateTextButton("More");
        var (inner, chosen) = (entry.InitPopup("Second", 300, manager.sceneObject, menu, clickOrEnter: true), "");
        inner.Get<ListView>()!.CreateTextButton("Last").Init("", "last", true, (_, data) => chosen = $"{data}");
        menu.Show(new Vector2(100, 1500));
        RunFrames(2);
        Tap(entry.transform);
        Tap(inner.Get<ListView>()!.items[0].transform);
        Assert.That((chosen, menu.shown, inner.shown), Is.EqualTo(("last", false, false)));
    }

    [TestCase(0)]
    [TestCase(9, Description = "the window of testers")]
    public void AMenuReachesBeyondTheWindowOfAListThatScrolls(int order)
    {
        manager.GetAbove<Canvas>()!.order = order;
        manager.sceneObject.Add<Image>();
        var box = Box("Window");
        box.rect!.sizeDelta = new Vector2(400, 300);
        var list = Resources.Load<SceneObject>("GUI/Prefab/ListView")!.Copy(box.transform).Get<ListView>()!;
        Show(box);
        var (entry, chosen) = (list.CreateTextButton("More"), "");
        var menu = entry.InitPopup("Second", 300, manager.sceneObject, null, clickOrEnter: true);
        menu.Get<ListView>()!.CreateTextButton("Last").Init("", "last", true, (_, data) => chosen = $"{data}");
        RunFrames(2);
        Tap(entry.transform);
        var last = menu.Get<ListView>()!.items[0].transform;
        Tap(last);
        Assert.That(chosen, Is.EqualTo("last"));

        // What covers the screen afterwards, as the guide does, covers the menu, too.
        menu.Show();
        var guide = Resources.Load<SceneObject>("GUI/Skin/Screen")!.Copy();
        guide.Get<Canvas>()!.order = order;
        guide.Add<Image>();
        RunFrames(2);
        Assert.That(PointerTargets.First(last.ToPixel())?.sceneObject, Is.EqualTo(guide));
    }

    [Test]
    public void AnEntryThatIsUsedAgainNoLongerOpensItsMenu()
    {
        var list = Make(box => box.Add<VerticalLayout>());
        var (entry, chosen) = (list.CreateTextButton("Ships"), 0);
        var old = entry.InitPopup("Old", 300, manager.sceneObject, null, clickOrEnter: true);
        entry.Init("", null, true, (_, _) => chosen++);
        RunFrames(2);
        Tap(entry.transform);
        Assert.That((chosen, entry.popup, old == null), Is.EqualTo((1, false, true)));
    }

    [TestCase(100, 1)]
    [TestCase(600, -1)]
    public void AMenuOpensWhereTheScreenHasRoom(float x, int side)
    {
        var menu = PopupMenu.Create("First", 400, manager.sceneObject, null, null);
        menu.Show(new Vector2(x, 1500));
        var more = menu.Get<ListView>()!.CreateItemButton("More");
        var inner = more.InitPopup("Second", 300, manager.sceneObject, menu, clickOrEnter: true);
        RunFrames(2);
        Tap(more.transform);
        var (first, second) = (menu.transform.ToPixel().X, inner.transform.ToPixel().X);
        Assert.That(second, Is.EqualTo(first + side * (200 + 14 + 150)).Within(1));

        menu.Show(new Vector2(x, 20));
        for (var i = 0; i < 5; i++)
            inner.Get<ListView>()!.CreateItemButton("Ship");
        RunFrames(3);
        Assert.That(inner.transform.ToPixel().Y, Is.EqualTo(inner.rect!.size.Y / 2).Within(1), "nor below the screen");
    }

    [Test]
    public void MenusLeadOnAndCloseTogether()
    {
        var menu = PopupMenu.Create("First", 400, manager.sceneObject, null, null);
        menu.Show(new Vector2(100, 1500));
        var list = menu.Get<ListView>()!;
        var (more, next) = (list.CreateItemButton("More"), "");
        var inner = more.InitPopup("Second", 300, manager.sceneObject, menu, true);
        inner.Get<ListView>();
        RunFrames(2);
        Tap(more.transform);
        var last = inner.Get<ListView>()!.CreateItemButton("Last");
        last.Init("", null, true, (_, _) => next = "chosen");
        RunFrames(2);
        Assert.That((menu.shown, inner.shown, menu.menus.Count), Is.EqualTo((true, true, 2)));

        Tap(last.transform);
        Assert.That((next, menu.shown, inner.shown), Is.EqualTo(("chosen", false, false)));
    }
}
