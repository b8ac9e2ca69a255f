public class PointersTest : WidgetTest
{
    private static readonly Vector2 _free = new(300, 400);

    private class Camera : IFingerInputReceiver
    {
        public readonly List<string> told = [];
        public void OnTouchBegin(float posX, float posY) => told.Add($"begin {posX},{posY}");
        public void OnTouchMove(float deltaX, float deltaY, float posX, float posY) => told.Add($"move {deltaX},{deltaY}");
        public void OnTouchEnd() => told.Add("end");
        public void OnZoomLevelUp() => told.Add("up");
        public void OnZoomLevelDown() => told.Add("down");
        public void OnZoomScaleCancel() => told.Add("cancel");
        public void OnZoom(float deltaDistance, float deltaScroll) => told.Add($"zoom {deltaDistance}");
    }

    private readonly Camera _camera = new();
    private readonly FingerInputHelper _fingers = new() { mouseScrollToZoomDistance = 60 };

    private void Frame(params (int id, TouchPhase phase, float x, float y)[] touches)
    {
        foreach (var (id, phase, x, y) in touches)
            InputQueue.Touch(id, phase, new Vector2(x, y));
        RunFrames();
        _fingers.Update(_camera);
    }

    [Test]
    public void OneFingerMovesTheCameraButNotThroughTheUi()
    {
        var box = ButtonBox("Over");
        Show(box);
        var middle = box.transform.ToPixel();
        Frame((1, TouchPhase.Began, middle.X, middle.Y));
        Frame((1, TouchPhase.Moved, middle.X + 5, middle.Y));
        Frame((1, TouchPhase.Moved, _free.X, _free.Y));
        Frame((1, TouchPhase.Ended, _free.X, _free.Y));
        Assert.That(_camera.told, Is.Empty, "it began on the button");

        Frame((1, TouchPhase.Began, middle.X, middle.Y));
        Frame((2, TouchPhase.Began, _free.X, _free.Y));
        Frame((1, TouchPhase.Moved, _free.X, _free.Y + 50), (2, TouchPhase.Moved, _free.X, _free.Y - 50));
        Frame((2, TouchPhase.Ended, _free.X, _free.Y - 50));
        Frame((1, TouchPhase.Moved, _free.X, _free.Y + 90));
        Frame((1, TouchPhase.Ended, _free.X, _free.Y + 90));
        Assert.That(_camera.told, Is.Empty, "one of two began there");

        Frame((2, TouchPhase.Began, _free.X, _free.Y));
        Frame((2, TouchPhase.Moved, _free.X + 20, _free.Y - 10));
        Frame((2, TouchPhase.Ended, _free.X + 20, _free.Y - 10));
        Assert.That(_camera.told, Is.EqualTo((string[])["begin 300,400", "move 20,-10", "end"]));
    }

    [Test]
    public void TwoFingersZoomInSteps()
    {
        Frame((1, TouchPhase.Began, 300, 400), (2, TouchPhase.Began, 400, 400));
        Frame((2, TouchPhase.Moved, 500, 400));
        Frame((2, TouchPhase.Moved, 600, 400));
        Frame((2, TouchPhase.Moved, 650, 400));
        Frame((2, TouchPhase.Ended, 650, 400));
        Frame();
        Frame();
        Assert.That(_camera.told, Is.EqualTo((string[])["zoom 100", "zoom 200", "up", "zoom 50", "cancel"]));
    }

    [Test]
    public void TwoFingersTogetherMove()
    {
        _fingers.enableTwoFingerMove = true;
        Frame((1, TouchPhase.Began, 300, 400), (2, TouchPhase.Began, 400, 400));
        Frame((1, TouchPhase.Moved, 310, 400), (2, TouchPhase.Moved, 430, 400));
        Assert.That(_camera.told, Is.EqualTo((string[])["begin 350,400", "move 20,0"]));
    }

    [Test]
    public void TheWheelZoomsWhereNoListTakesIt()
    {
        void Turn(Vector2 place)
        {
            InputQueue.MoveMouse(place);
            InputQueue.Scroll(new Vector2(0, 2));
            RunFrames();
            _fingers.Update(_camera);
        }

        var box = ButtonBox("Over");
        Show(box);
        Turn(box.transform.ToPixel());
        Assert.That(_camera.told, Is.Empty);
        Turn(_free);
        Assert.That(_camera.told.Select(t => t[..2]), Is.EqualTo((string[])["zo", "up"]));
        Turn(_free);
        Assert.That(_camera.told, Has.Count.EqualTo(2), "a step at a time");
    }

    [Test]
    public void AnObjectIsDraggedWithinItsArea()
    {
        var moved = new SceneObject("Map").Add<SimpleMoveCameraControl>();
        moved.width = 10;
        moved.height = 10;
        moved.pickLayers = [7];
        var told = "";
        moved.AddMoveEvent(() => told += "move ");
        moved.AddStaticEvent(() => told += "rest ");
        var box = ButtonBox("Ship");
        box.layer = 7;
        Show(box);

        // What begins on a ship is meant for the ship, also beside it.
        var ship = box.transform.ToPixel();
        Frame((1, TouchPhase.Began, ship.X, ship.Y));
        Frame((1, TouchPhase.Moved, _free.X, _free.Y));
        Frame((1, TouchPhase.Ended, _free.X, _free.Y));
        Frame();
        Assert.That(told, Is.Empty);

        Frame((1, TouchPhase.Began, _free.X, _free.Y));
        Frame((1, TouchPhase.Moved, _free.X + 100, _free.Y));
        Frame((1, TouchPhase.Moved, _free.X + 400, _free.Y));
        Frame((1, TouchPhase.Moved, _free.X + 450, _free.Y));
        Frame((1, TouchPhase.Ended, _free.X + 450, _free.Y));
        Assert.That((told, moved.transform.localPosition.X), Is.EqualTo(("move move rest ", -5f)));
    }

    [Test]
    public void AStandardButtonHearsEverything()
    {
        var box = Box("Std");
        box.Add<Image>();
        var button = box.Add<StdButton>();
        var told = "";
        button.onPress += down => told += down ? "down " : "up ";
        button.onClick += () => told += "click ";
        button.onLeave += () => told += "leave ";
        var called = box.Add<Called>();
        box.Add<Call>().target = box;
        box.Get<Call>()!.method = nameof(called.Hear);
        Show(box);
        InputQueue.PressMouse(0, true, box.transform.ToPixel());
        RunFrames();
        InputQueue.MoveMouse(_free);
        RunFrames();
        InputQueue.PressMouse(0, false, _free);
        RunFrames(2);
        Assert.That((told, called.times), Is.EqualTo(("down leave click up ", 1)));

        told = "";
        button.interactable = false;
        Tap(box.transform);
        Assert.That(told, Is.EqualTo("up "));
    }

    private class Called : EngineComponent
    {
        public int times;
        public void Hear() => times++;
    }

    [Test]
    public void AMarkShowsWhereTheFingerLeft()
    {
        var box = Box("Marks");
        var shown = box.Add<ScreenPointerShow>();
        shown.pointer = Part<Image>("Mark", box);
        Show(box);
        Tap(_free);
        Assert.That((shown.pointer.sceneObject.isActive, Vector2.Distance(shown.pointer.transform.ToPixel(), _free)), Is.EqualTo((true, 0f)).Within(0.1f));
        Run(seconds: 0.5f);
        Assert.That(shown.pointer.sceneObject.isActive, Is.False);
    }
}
