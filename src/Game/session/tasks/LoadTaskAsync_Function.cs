public delegate void LoadTaskAsyncStartFunc(LoginTaskAsyncResultWait wait, object? data);
public delegate void LoadTaskAsyncGiveUpFunc(object? data);
public delegate bool LoadTaskAsyncReadyCheckFunc(object? data);

/// <summary>Work that functions do over many frames, mostly those of scripts.</summary>
/// <param name="data">Handed to each of them.</param>
public class LoadTaskAsync_Function(string name, object? data, LoadTaskAsyncStartFunc funcStart,
    LoadTaskAsyncGiveUpFunc? funcGiveUp = null, LoadTaskAsyncReadyCheckFunc? funcReadyCheck = null) : ILoadTask
{
    private readonly LoginTaskAsyncResultWait _wait = new();

    public string taskName { get; } = name;
    public string debugName => "LoadTaskAsync_Function." + taskName;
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
        funcStart(_wait, data);
    }

    public void Update() { }
    public void GiveUp() => funcGiveUp?.Invoke(data);
    public bool ReadyCheck() => funcReadyCheck?.Invoke(data) ?? true;
}
