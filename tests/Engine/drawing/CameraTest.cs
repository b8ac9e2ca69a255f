/// <summary>
/// Checks how an orthographic camera maps between the world, the viewport and the screen, and which
/// camera counts as the main one. The helper's camera sees 100 units up and down from z = -10. On
/// the screen of 1000 by 2000 that makes 10 pixels a unit and 50 units to either side.
/// </summary>
public class CameraTest : EngineTest
{
    [SetUp]
    public void SetScreen() => Screen.Resize(1000, 2000);

    [TestCase(0, 0, 500, 1000, TestName = "The middle of the view is the middle of the screen")]
    [TestCase(-50, 100, 0, 2000, TestName = "Up is up")]
    public void FindsPlacesOnTheScreen(float x, float y, float screenX, float screenY)
    {
        var camera = Camera();
        camera.transform.position = new Vector3(30, 40, -10);
        var seen = camera.WorldToScreen(new Vector3(30 + x, 40 + y, 5));
        // The third number is the depth before the camera: 5 - (-10) = 15. ScreenToWorld needs it
        // to find the way back.
        Assert.That(Vector3.Distance(seen, new Vector3(screenX, screenY, 15)), Is.LessThan(0.001f));
        Assert.That(Vector3.Distance(camera.ScreenToWorld(seen), new Vector3(30 + x, 40 + y, 5)), Is.LessThan(0.001f));
    }

    [Test]
    public void SeesTheWorldTurnedTheOtherWay()
    {
        var camera = Camera();
        camera.transform.angle = 90;
        // With the camera turned a quarter, the world's up points to the right, and 50 units is
        // just the edge of the view.
        var seen = camera.WorldToViewport(new Vector3(0, 50, 0));
        Assert.That(seen.X, Is.EqualTo(1).Within(0.001f));
        Assert.That(seen.Y, Is.EqualTo(0.5f).Within(0.001f));
    }

    [Test]
    public void CountsFromTheWholeScreenInAPartOfIt()
    {
        var camera = Camera();
        camera.viewport = new Rect(0.5f, 0, 0.5f, 0.5f);
        // The part spans 500 to 1000 across and 0 to 1000 up, so its middle is at (750, 500).
        Assert.That(camera.WorldToScreen(Vector3.Zero), Is.EqualTo(new Vector3(750, 500, 10)));
    }

    [Test]
    public void MainIsTheFirstLiveOneWithItsTag()
    {
        var (first, second) = (Camera(), Camera());
        first.sceneObject.tag = second.sceneObject.tag = "MainCamera";
        // The helper method Camera hides the type of that name inside this class, hence global::.
        Assert.That(global::Camera.main, Is.SameAs(first));
        first.sceneObject.Destroy();
        Assert.That(global::Camera.main, Is.SameAs(second));
    }

    static Camera Camera()
    {
        var camera = Add<Camera>();
        camera.transform.position = new Vector3(0, 0, -10);
        camera.orthographicSize = 100;
        return camera;
    }
}
