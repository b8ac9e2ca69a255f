public class ScenesTest : EngineTest
{
    [SetUp]
    public void Sources()
    {
        Recorder.calls.Clear();
        Scenes.source = name => name == "nowhere" ? null : scene => new SceneObject(name, isRect: false, scene).Add<Recorder>();
    }

    [TearDown]
    public void NoSources() => Scenes.source = _ => null;

    [Test]
    public void ASingleLoadReplacesAllButWhatIsKept()
    {
        Add<Recorder>("hub").sceneObject.KeepAcrossScenes();
        Add<Recorder>("old");
        Scenes.Load("lobby");
        Recorder.Take();
        RunFrames();
        Assert.That(Recorder.Take(), Does.EndWith("old.disable old.destroy lobby.awake lobby.enable"));
        RunFrames();
        Assert.That(Recorder.Take(), Is.EqualTo("lobby.start hub.update lobby.update hub.late lobby.late"));
    }

    [Test]
    public void AHeldLoadWaitsAtNineTenths()
    {
        var held = Scenes.LoadAsync("lobby");
        held.allowActivation = false;
        RunFrames(3);
        Assert.That((held.progress, held.isDone, Scenes.current.name), Is.EqualTo((0.9f, false, "")));
        held.allowActivation = true;
        RunFrames();
        Assert.That((held.isDone, Scenes.current.name), Is.EqualTo((true, "lobby")));
    }

    [Test]
    public void APlainLoadCancelsAHeldOne()
    {
        var held = Scenes.LoadAsync("lobby");
        held.allowActivation = false;
        Scenes.Load("boot");
        RunFrames();
        held.allowActivation = true;
        RunFrames(2);
        Assert.That(Scenes.current.name, Is.EqualTo("boot"));
    }

    [Test]
    public void AddedScenesComeAndGo()
    {
        Scenes.Load("map", LoadSceneMode.Additive);
        RunFrames();
        Assert.That(Scenes.Get("map")!.rootObjects, Has.Count.EqualTo(1));
        var unload = Scenes.Unload("map");
        RunFrames();
        Assert.That((unload.isDone, Scenes.Get("map"), SceneObject.Find("map")), Is.EqualTo((true, (Scene?)null, (SceneObject?)null)));
        Assert.That(Scenes.LoadAsync("nowhere").isDone, Is.True);
        ExpectError("nowhere");
    }
}
