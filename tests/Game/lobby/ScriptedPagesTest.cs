/// <summary>The pages that are scripts, as players use them: with their buttons, and with a real server that minds every change.</summary>
public class ScriptedPagesTest : SessionTest
{
    private SceneObject _page = null!;

    [SetUp]
    public void BeginPages()
    {
        Resources.Load<SceneObject>("GUI/Prefab/SceneUI")!.Copy();
        LogIn();
    }

    [Test]
    public void GiftsAreTakenFromAMail()
    {
        Open("Mail");
        var bills = ZTWorldData.account.bill;
        Tap("Letter/Actions/Claim");
        Assert.That(ZTWorldData.account.bill, Is.EqualTo(bills + 100));
        Tap("Letter/Actions/DeleteAll");
        Assert.That(_page.transform.Find("Empty")!.sceneObject.isActive, Is.True, "Nothing is left to read");
    }

    /// <summary>Shows a page as the lobby does.</summary>
    private void Open(string name)
    {
        _page = Resources.Load<SceneObject>("GUI/Page/" + name)!.Copy(SceneObject.Find("SceneUI/Pages")!.transform);
        var script = VaelLuaClassBridge.GetComponent(_page, name + "Page")!;
        if (script.TryBegin("Show", out var show))
            show.With("").Run();
        Settle();
    }

    private void Tap(string path)
    {
        _page.transform.Find(path)!.Get<Button>()!.OnPointerClick(new PointerEvent());
        Settle();
    }

    /// <summary>Until the server has taken all changes.</summary>
    private static void Settle()
    {
        RunFrames(2);
        AwaitRest();
        Assert.That(GameClient.isLoginOK, GameClient.stateDebugMsg);
        RunFrames(2);
    }
}
