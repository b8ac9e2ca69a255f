public enum LoadSceneMode
{
    /// <summary>In place of all other scenes.</summary>
    Single = 0,
    Additive = 1,
}

/// <summary>The loaded scenes. Changes happen at the end of a frame, in the order in which they were asked for.</summary>
public static class Scenes
{
    private static readonly List<Scene> _loaded = [];
    private static readonly List<SceneOperation> _operations = [];

    static Scenes() => GameLoop.onReset += Reset;

    /// <summary>Finds a scene by name: what it gives fills the new scene with objects. Null when there is none.</summary>
    public static Func<string, Action<Scene>?> source { get; set; } = Templates.FindScene;

    /// <summary>Where new objects go.</summary>
    public static Scene current { get; private set; } = MakeEmpty("");

    /// <summary>Home of all objects that outlive scene changes.</summary>
    public static Scene kept { get; private set; } = MakeEmpty("Kept");

    /// <summary>All loaded scenes, the kept objects first.</summary>
    public static IEnumerable<Scene> all => [kept, current, .. _loaded.Where(s => s != current)];

    public static Scene? Find(string name) => all.FirstOrDefault(s => s.name == name && s.isLoaded);

    /// <summary>Loads a scene at the end of this frame. A single load drops all loads that are still held back.</summary>
    public static void Load(string name, LoadSceneMode mode = LoadSceneMode.Single)
    {
        if (mode == LoadSceneMode.Single)
            _operations.RemoveAll(o => !o.allowActivation);
        LoadAsync(name, mode);
    }

    /// <summary>Loads a scene that can be held at 0.9 until its activation is allowed.</summary>
    public static AsyncOperation LoadAsync(string name, LoadSceneMode mode = LoadSceneMode.Single)
    {
        var fill = source(name);
        if (fill is null)
        {
            EngineLog.Error($"There is no scene \"{name}\".");
            return new AsyncOperation { isDone = true };
        }

        return Queue(new SceneOperation(() => Open(name, fill, mode)));
    }

    public static AsyncOperation Unload(string name) => Queue(new SceneOperation(() =>
    {
        if (_loaded.Find(s => s.name == name) is not { } scene || scene == current)
        {
            EngineLog.Error($"The scene \"{name}\" cannot be unloaded: it is {(current.name == name ? "the only one" : "not loaded")}.");
            return;
        }

        _loaded.Remove(scene);
        scene.Clear();
    }));

    internal static void EndFrame()
    {
        while (_operations.Count > 0)
        {
            var next = _operations[0];
            next.progress = 0.9f;
            if (!next.allowActivation)
                return;
            _operations.RemoveAt(0);
            GameLoop.Guard(next.carryOut);
            next.progress = 1;
            next.isDone = true;
        }
    }

    internal static void DestroyAll()
    {
        // The second time for what the clean-up itself has made.
        for (var time = 0; time < 2; time++)
            foreach (var scene in all.Reverse())
                scene.Clear();
        _loaded.Clear();
    }

    private static SceneOperation Queue(SceneOperation operation)
    {
        _operations.Add(operation);
        return operation;
    }

    private static void Open(string name, Action<Scene> fill, LoadSceneMode mode)
    {
        var scene = new Scene(name);
        if (mode == LoadSceneMode.Single)
        {
            var old = all.Where(s => s != kept).ToArray();
            _loaded.Clear();
            current = scene;
            foreach (var gone in old)
                gone.Clear();
        }

        _loaded.Add(scene);
        fill(scene);
        scene.Activate();
    }

    private static Scene MakeEmpty(string name) => new(name) { isLoaded = true };

    private static void Reset()
    {
        source = Templates.FindScene;
        _operations.Clear();
        _loaded.Clear();
        current = MakeEmpty("");
        kept = MakeEmpty("Kept");
    }

    private sealed class SceneOperation(Action carryOut) : AsyncOperation
    {
        public readonly Action carryOut = carryOut;
    }
}
