/// <summary>A canvas of 1000 x 2000 on a screen half that size, and a finger.</summary>
public abstract class UiTest : EngineTest
{
    protected Canvas canvas { get; private set; } = null!;

    [SetUp]
    public void BeginCanvas()
    {
        Screen.Resize(500, 1000);
        canvas = MakeCanvas();
        canvas.sceneObject.Add<CanvasScaler>().referenceSize = new Vector2(1000, 2000);
        canvas.FitScreen();
    }

    protected static Canvas MakeCanvas()
    {
        var top = new SceneObject("Canvas", isRect: true, Scenes.current);
        top.Refresh();
        return top.Add<Canvas>();
    }

    /// <summary>A box whose centre lies at this place of its parent, in units from its centre.</summary>
    protected SceneObject Box(string name, float x, float y, float width = 100, float height = 100, Transform? parent = null)
    {
        var box = new SceneObject(name, parent ?? canvas.transform);
        box.rect!.sizeDelta = new Vector2(width, height);
        box.rect.anchoredPosition = new Vector2(x, y);
        return box;
    }

    /// <summary>Screen pixels of a place on the canvas.</summary>
    protected static Vector2 Pixel(float x, float y) => new(250 + x / 2, 500 + y / 2);

    protected static void Click(float x, float y)
    {
        InputQueue.PressMouse(0, true, Pixel(x, y));
        InputQueue.PressMouse(0, false, Pixel(x, y));
        RunFrames(3);
    }

    protected static void Drag(params (float x, float y)[] way)
    {
        InputQueue.PressMouse(0, true, Pixel(way[0].x, way[0].y));
        RunFrames();
        foreach (var (x, y) in way)
        {
            InputQueue.MoveMouse(Pixel(x, y));
            RunFrames();
        }

        InputQueue.PressMouse(0, false, Pixel(way[^1].x, way[^1].y));
        RunFrames(2);
    }
}
