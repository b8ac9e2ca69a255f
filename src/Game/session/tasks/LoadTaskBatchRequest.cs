/// <summary>Several requests that go out together, whole ones and some in pages.</summary>
public class LoadTaskBatchRequest : ILoadTask
{
    private readonly LoadTaskRequest[] _single;
    private readonly LoadTaskCursorRequest[] _paged;
    private readonly Func<bool>? _onReadyCheck;

    /// <param name="evSingle">Events whose answers come whole.</param>
    /// <param name="evCursor">Events whose answers come in pages.</param>
    public LoadTaskBatchRequest(string taskName, VaelSocketIOClient? ioClient, string[] evSingle, string[] evCursor, Func<JsonNode> onCreateReq,
        Action<IVaelRequest> onDataFill, Action<IVaelRequest> onCursorDataFill, Action<IVaelRequest>? onRspFail = null, Func<bool>? onReadyCheck = null)
    {
        this.taskName = taskName;
        _onReadyCheck = onReadyCheck;
        _single = [.. evSingle.Select(ev => new LoadTaskRequest(ioClient, ev, onCreateReq, onDataFill, onRspFail, onReadyCheck))];
        _paged = [.. evCursor.Select(ev => new LoadTaskCursorRequest(ioClient, ev, onCreateReq, onCursorDataFill, onReadyCheck))];
    }

    public string taskName { get; }
    public string debugName => "LoadTaskBatchRequest." + taskName;
    public string debugMsg => $"{debugName}: {string.Concat(requests.Select(r => $"{r.eventName}({r.rspCode}),"))}";
    public int priority { get; set; }
    public bool isStart => tasks.Any(t => t.isStart);
    public bool isComplete => tasks.All(t => t.isComplete);
    public bool isOK => tasks.All(t => t.isOK);
    public int rspCode => tasks.FirstOrDefault(t => !t.isOK)?.rspCode ?? RspCodeBasic.Succ;
    public float progress => tasks.Select(t => t.progress).DefaultIfEmpty(1).Average();

    private IEnumerable<ILoadTask> tasks => [.. _single, .. _paged];
    private IEnumerable<IVaelRequest> requests => [.. _single, .. _paged];

    public void Start()
    {
        foreach (var task in tasks)
            task.Start();
    }

    public void Update()
    {
        foreach (var task in _paged)
            task.Update();
    }

    public void GiveUp()
    {
        foreach (var task in tasks)
            task.GiveUp();
    }

    public void Fail()
    {
        foreach (var task in tasks)
            task.Fail();
    }

    public bool ReadyCheck() => _onReadyCheck?.Invoke() ?? true;
}
