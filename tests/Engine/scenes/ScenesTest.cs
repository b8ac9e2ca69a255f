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

    /// <summary>So that no static field has to be reset because it holds a component.</summary>
    [Test]
    public void NoComponentOutlivesItsGame()
    {
        Add<Phoenix>().sceneObject.KeepAcrossScenes();
        GameLoop.Reset();
        Assert.That((Phoenix.risen is not null, Phoenix.risen == null), Is.EqualTo((true, true)));
    }

    [Test]
    public void ManySceneChangesLeaveNothingBehind()
    {
        var traces = new List<WeakReference>();
        Scenes.source = name => scene =>
        {
            if (name == "battle")
                new SceneObject("all", isRect: true, scene).Add<OneOfAll>().traces = traces;
        };
        for (var i = 0; i < 100; i++)
        {
            Scenes.Load("battle");
            RunFrames(3);
        }

        Scenes.Load("empty");
        RunFrames(3);
        GC.Collect();
        GC.WaitForPendingFinalizers();
        GC.Collect();
        var left = traces.Select(t => t.Target).OfType<EngineObject>().GroupBy(t => t.GetType().Name);
        Assert.That(traces, Has.Count.GreaterThan(3000));
        Assert.That(left.Select(g => $"{g.Key} {g.Count()}"), Is.Empty);
    }

    /// <summary>Its end makes another object.</summary>
    private class Phoenix : EngineComponent
    {
        public static SceneObject? risen;

        public override void OnDestroy()
        {
            risen = new SceneObject("risen");
            risen.KeepAcrossScenes();
        }
    }

    /// <summary>Makes an object with each component of the engine, and lets something of every kind run on it.</summary>
    private class OneOfAll : EngineComponent
    {
        public List<WeakReference> traces = [];

        public override void Start()
        {
            sceneObject.Add<Canvas>();
            Type[] needMore = [typeof(Call), typeof(Dropdown), typeof(InputField), typeof(ScrollView), typeof(ScrollBar)];
            var kinds = typeof(EngineComponent).Assembly.GetTypes().Where(t => t.IsSubclassOf(typeof(EngineComponent)) && !t.IsAbstract && t.IsPublic);
            foreach (var kind in kinds.Except(needMore))
            {
                var made = new SceneObject(kind.Name, transform).Add(kind);
                traces.Add(new WeakReference(made));
                traces.Add(new WeakReference(made.sceneObject));
                Tween.Scale(made.transform, 2, 60).isPaused = true;
                Tween.Turn(made.transform, 90, 60);
            }

            for (var i = 0; i < 2; i++)
            {
                var ship = new SceneObject("ship", transform);
                ship.Add<Body2D>();
                ship.Add<CircleCollider>().radius = 5;
            }

            StartTask(Wait());
            PointerEvents.selected = sceneObject;
            Unfolded.Cover(this);
        }

        private static System.Collections.IEnumerator Wait()
        {
            yield return new WaitSeconds(60);
        }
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
        Assert.That(Scenes.Find("map")!.rootObjects, Has.Count.EqualTo(1));
        var unload = Scenes.Unload("map");
        RunFrames();
        Assert.That((unload.isDone, Scenes.Find("map"), SceneObject.Find("map")), Is.EqualTo((true, (Scene?)null, (SceneObject?)null)));
        Assert.That(Scenes.LoadAsync("nowhere").isDone, Is.True);
        ExpectError("nowhere");
    }
}
