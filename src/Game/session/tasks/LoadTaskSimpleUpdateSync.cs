/// <summary>A function that is called once a frame until it says how it ended.</summary>
public class LoadTaskSimpleUpdateSync(string name, Func<int> func, Func<bool>? onReadyCheck = null) : ILoadTask
{
    public const int State_Succ = 0;
    public const int State_Doing = -1;

    public string taskName { get; } = name;
    public string debugName => "LoadTaskSimpleUpdateSync." + taskName;
    public string debugMsg => $"{debugName}: isStart={isStart}, isComplete={isComplete}, rspCode={rspCode}";
    public int priority { get; set; }
    public bool isStart { get; set; }
    public bool isComplete { get; set; }
    public bool isOK { get; set; }
    public int rspCode { get; set; }
    public float progress => 0;

    public void Start() => (isStart, isComplete) = (true, false);

    public void Update()
    {
        var result = FunctionTask.Run(func, "LoadTaskSimpleUpdateSync: Exception:" + taskName);
        if (result == State_Doing)
            return;
        isComplete = true;
        isOK = result == State_Succ;
        rspCode = result;
        if (!isOK && result != FunctionTask.Failed)
            VaelLog.Error($"LoadTaskSimpleUpdateSync:{taskName}: return Error {result}");
    }

    public void GiveUp() { }
    public void Fail() => (isComplete, rspCode) = (true, FunctionTask.Failed);
    public bool ReadyCheck() => onReadyCheck?.Invoke() ?? true;
}
