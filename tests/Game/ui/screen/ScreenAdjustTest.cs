public class ScreenAdjustTest : EngineTest
{
    /// <summary>Wide screens must not cut off what lies above and below, long ones what lies at the sides.</summary>
    [TestCase(1536, 2048, 1)]
    [TestCase(1080, 1920, 0.75f)]
    [TestCase(1080, 2160, 0)]
    [TestCase(1080, 2500, 0)]
    public void TheUiFitsTheShapeOfTheScreen(int width, int height, float match)
    {
        Screen.Resize(width, height);
        Resources.Load<SceneObject>("GUI/Prefab/SceneUI")!.Copy();
        RunFrames(2);
        Assert.That(SceneObject.FindOne<CanvasScaler>()!.match, Is.EqualTo(match));
    }

    /// <summary>Or what keeps to the screen in a battle would have no room in the frame in which the player pulls at the window.</summary>
    [Test]
    public void WhoLooksForAPlaceHasTheNewSizeAtOnce()
    {
        Resources.Load<SceneObject>("GUI/Prefab/SceneUI")!.Copy();
        var seeker = Add<Seeker>();
        RunFrames(2);
        Screen.Resize(600, 340);
        RunFrames();
        Assert.That(seeker.height, Is.EqualTo(1920).Within(0.1f));
    }

    private class Seeker : EngineComponent
    {
        public float height;

        public override void LateUpdate() => height = Drawing.screenSize.Y / SceneObject.FindOne<CanvasScaler>()!.transform.worldScale.Y;
    }

    [Test]
    public void ACameraShowsItsPartOfTheWorld()
    {
        Screen.Resize(1080, 2400);
        var camera = Add<Camera>();
        var adjust = camera.sceneObject.Add<VaelCameraScreenAdjust>();
        RunFrames();
        Assert.That((camera.orthographicSize, adjust.screenHalfHeight, adjust.screenHalfWidth), Is.EqualTo((2425f, 2425f, 2425f * 1080 / 2400)));
    }

    [Test]
    public void ACameraKeepsItsSizeWhereOnlyItsPictureFits()
    {
        var camera = Add<Camera>();
        camera.orthographicSize = 960;
        camera.viewport = new Rect(0, 0, 0.5f, 0.5f);
        camera.sceneObject.Add<VaelCameraScreenSafeRectAdjust>();
        RunFrames();
        Assert.That((camera.orthographicSize, camera.viewport), Is.EqualTo((960f, new Rect(0, 0, 1, 1))));
    }

    [Test]
    public void TheFrameRateIsCountedTwiceASecond()
    {
        var label = new SceneObject("FPS", Resources.Load<SceneObject>("GUI/Skin/Screen")!.Copy().transform).Add<Text>();
        label.sceneObject.Add<VaelShowFPS>().text = label;
        RunFrames();
        Assert.That(label.text, Is.EqualTo("FPS: 0"));
        Run(seconds: 1.1f);
        Assert.That(label.text, Is.EqualTo("FPS: 60").Or.EqualTo("FPS: 62"));
    }
}
