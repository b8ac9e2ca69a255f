/// <summary>Uses the pages of the lobby as players do.</summary>
public abstract class PageTest : SessionTest
{
    protected SceneObject page { get; private set; } = null!;

    /// <summary>Signs in, to a lobby without pages.</summary>
    protected void Begin()
    {
        Resources.Load<SceneObject>("GUI/Prefab/SceneUI")!.Copy();
        LogIn();
        ConstCommon.Init();
    }

    /// <summary>Shows a page as the lobby does.</summary>
    protected void Open(string name)
    {
        page = Resources.Load<SceneObject>("GUI/Page/" + name)!.Copy(SceneObject.Find("SceneUI/Pages")!.transform);
        var script = VaelLuaClassBridge.GetComponent(page, name + "Page")!;
        if (script.TryBegin("Show", out var show))
            show.With("").Run();
        Settle();
    }

    protected void Tap(string path) => Press(page.transform.Find(path)!);

    /// <summary>A button of the window on top.</summary>
    protected static void Answer(string button)
    {
        Run(seconds: 0.5f);
        var windows = SceneObject.Find("SceneUI/Dialogs/Open")!.transform;
        Press(windows.Child(windows.childCount - 1).sceneObject.GetAllBelow<Button>().First(b => b.name == button).transform);
        Run(seconds: 0.5f);
    }

    protected static void Press(Transform button)
    {
        button.Get<Button>()!.OnPointerClick(new PointerEvent());
        Settle();
    }

    /// <summary>Until the server has taken all changes.</summary>
    protected static void Settle()
    {
        RunFrames(2);
        AwaitRest();
        Assert.That(GameClient.isLoginOK, GameClient.stateDebugMsg);
        RunFrames(2);
    }
}
