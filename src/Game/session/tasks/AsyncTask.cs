/// <summary>What tasks share whose work is done elsewhere, over many frames.</summary>
public abstract class AsyncTask(string name) : ILoadTask
{
    private readonly LoginTaskAsyncResultWait _wait = new();

    public string taskName { get; } = name;
    public virtual string debugName => $"{GetType().Name}.{taskName}";
    public string debugMsg => $"{debugName}: {_wait}";
    public int priority { get; set; }
    public bool isStart { get; set; }
    public bool isComplete => _wait.isComplete;
    public bool isOK => _wait.isOK;
    public int rspCode => isOK ? RspCodeBasic.Succ : RspCodeBasic.UserDataLoadError;
    public float progress => _wait.progress;

    public void Start()
    {
        _wait.isComplete = false;
        _wait.isOK = false;
        _wait.completeCount = 0;
        isStart = true;
        var code = FunctionTask.Run(() =>
        {
            Begin(_wait);
            return RspCodeBasic.Succ;
        }, debugName);

        // Nobody else would end it.
        if (code != RspCodeBasic.Succ)
            Fail();
    }

    public void Fail()
    {
        _wait.isComplete = true;
        _wait.isOK = false;
    }

    public void Update() { }
    public abstract void GiveUp();
    public abstract bool ReadyCheck();

    /// <summary>Hands the work over, and returns at once.</summary>
    protected abstract void Begin(LoginTaskAsyncResultWait wait);
}
