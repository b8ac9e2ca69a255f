/// <summary>A function that is called once; 0 means that all went well.</summary>
public class LoadTaskSimpleSync(string name, Func<int> task, Func<bool>? onReadyCheck = null) : ILoadTask
{
    public string taskName { get; } = name;
    public string debugName => "LoadTaskSimpleSync." + taskName;
    public string debugMsg => $"{debugName}: rspCode={rspCode}";
    public int priority { get; set; }
    public bool isStart { get; set; }
    public bool isComplete => true;
    public bool isOK { get; set; }
    public int rspCode { get; set; }
    public float progress => 0;

    public void Start()
    {
        isStart = true;
        rspCode = FunctionTask.Run(task, "LoginTaskSimple: Exception: " + taskName);
        isOK = rspCode == RspCodeBasic.Succ;
        if (!isOK && rspCode != FunctionTask.Failed)
            VaelLog.Error($"LoginTaskSimple:{taskName}: return false");
    }

    public void Update() { }
    public void GiveUp() { }
    public void Fail() => rspCode = FunctionTask.Failed;
    public bool ReadyCheck() => onReadyCheck?.Invoke() ?? true;
}
