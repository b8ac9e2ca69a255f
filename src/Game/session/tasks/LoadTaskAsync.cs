/// <summary>Work that another object does over many frames.</summary>
/// <param name="taskId">Tells the object which of its jobs is meant.</param>
public class LoadTaskAsync(string name, LoadTaskAsync.ILoginTaskAsyncBridge bridge, string taskId = "") : ILoadTask
{
    private readonly LoginTaskAsyncResultWait _wait = new();

    /// <summary>The object that does the work.</summary>
    public interface ILoginTaskAsyncBridge
    {
        /// <summary>Begins, and returns at once.</summary>
        void Start(LoginTaskAsyncResultWait wait, string taskId);

        void GiveUp(string taskId);
        bool ReadyCheck(string taskId);
    }

    public string taskName { get; } = name;
    public string debugName => $"LoadTaskAsync.{taskName}{(taskId == "" ? "" : "." + taskId)}";
    public string debugMsg => $"{debugName}: {_wait}";
    public int priority { get; set; }
    public bool isStart { get; set; }
    public bool isComplete => _wait.isComplete;
    public bool isOK => _wait.isOK;
    public int rspCode => _wait.rspCode;
    public float progress => _wait.progress;

    public void Start()
    {
        _wait.Restart();
        isStart = true;
        bridge.Start(_wait, taskId);
    }

    public void Update() { }
    public void GiveUp() => bridge.GiveUp(taskId);
    public bool ReadyCheck() => bridge.ReadyCheck(taskId);
}
