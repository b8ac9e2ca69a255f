public class PointerEventsTest : UiTest
{
    private readonly List<string> _heard = [];

    private class Clickable : EngineComponent, IPointerDown, IPointerUp, IPointerClick
    {
        public PointerEventsTest test = null!;
        public void OnPointerDown(PointerEvent e) => test._heard.Add(name + ".down");
        public void OnPointerUp(PointerEvent e) => test._heard.Add(name + ".up");
        public void OnPointerClick(PointerEvent e) => test._heard.Add(name + ".click");
    }

    private class Draggable : Clickable, IBeginDrag, IDrag, IEndDrag, IDrop
    {
        public bool refuses;

        public void OnBeginDrag(PointerEvent e)
        {
            test._heard.Add(name + ".begin");
            e.isDragging = !refuses;
        }

        public void OnDrag(PointerEvent e) { }
        public void OnEndDrag(PointerEvent e) => test._heard.Add(name + ".end");
        public void OnDrop(PointerEvent e) => test._heard.Add($"{name}.drop {e.dragged!.name}");
    }

    private T Make<T>(string name, float x, float y, Transform? parent = null) where T : Clickable, new()
    {
        var made = Box(name, x, y, parent: parent);
        made.Add<Image>();
        var part = made.Add<T>();
        part.test = this;
        return part;
    }

    [Test]
    public void AClickShorterThanAFrameReachesTheTopmostTarget()
    {
        Make<Clickable>("below", 0, 0);
        var top = Make<Clickable>("top", 20, 0);
        Click(10, 0);
        top.Get<Image>()!.isTarget = false;
        Click(10, 0);
        Click(400, 0);
        Assert.That(_heard, Is.EqualTo(new[] { "top.down", "top.up", "top.click", "below.down", "below.up", "below.click" }));
    }

    [Test]
    public void ATouchThatTheSystemTakesBackPressesNothing()
    {
        Make<Clickable>("button", 0, 0);
        InputQueue.Touch(1, TouchPhase.Began, Pixel(0, 0));
        RunFrames();
        InputQueue.Touch(1, TouchPhase.Canceled, Pixel(0, 0));
        RunFrames(2);
        Assert.That(_heard, Is.EqualTo(new[] { "button.down", "button.up" }));
    }

    [Test]
    public void ACanvasInsideAnotherKeepsItsPlaceAndLiesOnTop()
    {
        var inner = Box("inner", 200, 0, 100, 100);
        inner.Add<Canvas>().order = 1;
        Make<Clickable>("top", 0, 0, inner.transform);
        Make<Clickable>("below", 200, 0);
        RunFrames();
        Click(200, 0);
        Click(0, 0);
        inner.Get<Canvas>()!.enabled = false;
        Click(200, 0);
        Assert.That(_heard, Is.EqualTo(new[] { "top.down", "top.up", "top.click", "below.down", "below.up", "below.click" }));
    }

    [Test]
    public void ATouchAndItsEventComeInTheSameFrame()
    {
        var seen = "";
        var watcher = Add<Watcher>();
        watcher.onUpdate = () => seen += $"{string.Join(",", Input.touches.Select(t => t.phase))}/{_heard.Count} ";
        Make<Clickable>("button", 0, 0);
        Click(0, 0);
        Assert.That(seen, Is.EqualTo("Began/1 Ended/3 /3 "));
    }

    private class Watcher : EngineComponent
    {
        public Action? onUpdate;
        public override void Update() => onUpdate?.Invoke();
    }

    [Test]
    public void ADropComesBeforeTheEndOfTheDragAndNoClickAfterIt()
    {
        Make<Draggable>("slot", 300, 0);
        Make<Draggable>("part", 0, 0);
        Drag((0, 0), (100, 0), (300, 0));
        Assert.That(_heard, Is.EqualTo(new[] { "part.down", "part.begin", "part.up", "slot.drop part", "part.end" }));
    }

    /// <summary>A list closes the gap when a row is bought, or a window closes over a ship.</summary>
    [Test]
    public void AQuickSecondPressReachesOnlyWhatTheFirstOneDid()
    {
        PointerEvents.doublePressTime = 0.3f;
        try
        {
            Make<Clickable>("below", 0, 0);
            var top = Make<Clickable>("top", 0, 0);
            Click(0, 0);
            Click(0, 0);
            top.sceneObject.isActive = false;
            Click(0, 0);
            RunFrames(20);
            Click(0, 0);
            Assert.That(_heard.FindAll(e => e.EndsWith("click", StringComparison.Ordinal)), Is.EqualTo(new[] { "top.click", "top.click", "below.click" }));
        }
        finally
        {
            PointerEvents.doublePressTime = 0;
        }
    }

    [Test]
    public void EscapeSendsBackWhatIsDragged()
    {
        Make<Draggable>("slot", 300, 0);
        Make<Draggable>("part", 0, 0);
        InputQueue.PressMouse(0, true, Pixel(0, 0));
        RunFrames();
        InputQueue.MoveMouse(Pixel(300, 0));
        RunFrames();
        InputQueue.Press(Key.Escape, true);
        RunFrames();
        Assert.That(Input.WasPressed(Key.Escape), Is.False);
        InputQueue.PressMouse(0, false, Pixel(300, 0));
        RunFrames(2);
        Assert.That(_heard, Is.EqualTo(new[] { "part.down", "part.begin", "part.up", "part.end" }));
    }

    [Test]
    public void ARefusedDragCallsOffEverything()
    {
        Make<Draggable>("part", 0, 0).refuses = true;
        Drag((0, 0), (30, 0), (0, 0));
        Assert.That(_heard, Is.EqualTo(new[] { "part.down", "part.begin", "part.up" }));
    }

    [Test]
    public void EventsClimbToTheNearestHandler()
    {
        var slot = Make<Draggable>("slot", 0, 0);
        var part = Make<Clickable>("part", 0, 0, slot.transform);
        Box("icon", 0, 0, parent: part.transform).Add<Image>();
        Drag((0, 0), (10, 0), (60, 0));
        Assert.That(_heard, Does.Contain("part.down").And.Contain("slot.begin").And.Not.Contain("part.click"));
    }

    [Test]
    public void ACameraCanLetPointersHitTheWorldBehindTheScreen()
    {
        var view = Add<Camera>();
        view.sceneObject.Add<WorldTargets>();
        var ship = Add<Clickable>("ship");
        ship.test = this;
        ship.sceneObject.Add<CircleCollider>().radius = 1;
        Click(0, 0);
        Make<Clickable>("panel", 0, 0);
        Click(0, 0);
        Click(300, 0);
        Assert.That(_heard, Is.EqualTo(new[] { "ship.down", "ship.up", "ship.click", "panel.down", "panel.up", "panel.click" }));
    }

    [Test]
    public void GroupsAndMasksKeepPointersOut()
    {
        var group = Box("group", 0, 0, 400, 400);
        Make<Clickable>("a", 0, 0, group.transform);
        group.Add<CanvasGroup>().blocksPointer = false;
        Click(0, 0);
        Assert.That(_heard, Is.Empty);

        var window = Box("window", 0, 600, 100, 100);
        window.Add<RectMask>();
        Make<Clickable>("b", 60, 0, window.transform);
        Click(80, 600);
        Click(30, 600);
        Assert.That(_heard, Is.EqualTo(new[] { "b.down", "b.up", "b.click" }));
    }

    [Test]
    public void ButtonsAndTogglesObey()
    {
        var clicks = 0;
        var button = Make<Clickable>("button", 0, 0).sceneObject.Add<Button>();
        button.onClick += () => clicks++;
        Click(0, 0);
        button.interactable = false;
        Click(0, 0);
        Assert.That(clicks, Is.EqualTo(1));

        var group = canvas.sceneObject.Add<ToggleGroup>();
        var toggles = new[] { -200f, 200f }.Select(x => Make<Clickable>("toggle", x, 300).sceneObject.Add<Toggle>()).ToArray();
        foreach (var toggle in toggles)
            toggle.group = group;
        Click(-200, 300);
        Click(200, 300);
        Click(200, 300);
        Assert.That(toggles.Select(t => t.isOn), Is.EqualTo(new[] { false, true }));
    }
}
