/// <summary>The UI that lies over every scene, on a screen of 1080 x 1920, and a finger.</summary>
public abstract class GameUiTest : EngineTest
{
    protected static VaelModalDialogManager manager => VaelModalDialogManager.instance!;

    [SetUp]
    public void BeginUi()
    {
        GameLoader.LoadTexts("English");
        Resources.Load<SceneObject>("GUI/Prefab/SceneUI")!.Copy();
        RunFrames();
    }

    /// <summary>Opens a dialog and waits until it can be closed.</summary>
    protected static VaelModalDialog Open(string name = "MessageBoxOK")
    {
        var dialog = manager.Show(name)!;
        Run(seconds: 0.35f);
        return dialog;
    }

    protected static void Tap(Transform what) => Tap(what.ToPixel());

    protected static void Tap(float x, float y) => Tap(new Vector2(x, y));

    protected static void Tap(Vector2 at)
    {
        InputQueue.PressMouse(0, true, at);
        RunFrames();
        InputQueue.PressMouse(0, false, at);
        RunFrames(2);
    }
}

internal static class Pixels
{
    public static Vector2 ToPixel(this Transform what) => Vector2.Transform(((RectTransform)what).rectangle.center, what.localToWorld);
}
