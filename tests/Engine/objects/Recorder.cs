/// <summary>Writes down which of its hooks run.</summary>
public class Recorder : EngineComponent
{
    /// <summary>
    /// Shared by all recorders, so hooks of several objects stand in one order. It keeps its
    /// entries until Take empties it.
    /// </summary>
    public static readonly List<string> calls = [];

    public Action<string>? onHook;

    public static string Take()
    {
        var all = string.Join(" ", calls);
        calls.Clear();
        return all;
    }

    public override void Awake() => Note("awake");
    public override void OnEnable() => Note("enable");
    public override void Start() => Note("start");
    public override void Update() => Note("update");
    public override void LateUpdate() => Note("late");
    public override void OnDisable() => Note("disable");
    public override void OnDestroy() => Note("destroy");

    private void Note(string hook)
    {
        // Noted before onHook runs, so whatever the callback sets off is listed after the hook
        // that caused it.
        calls.Add(sceneObject.name + "." + hook);
        onHook?.Invoke(hook);
    }
}
