/// <summary>Work that another object does over many frames.</summary>
/// <param name="taskId">Tells the object which of its jobs is meant.</param>
public class LoadTaskAsync(string name, LoadTaskAsync.ILoginTaskAsyncBridge bridge, string taskId = "") : AsyncTask(name)
{
    /// <summary>The object that does the work.</summary>
    public interface ILoginTaskAsyncBridge
    {
        /// <summary>Begins, and returns at once.</summary>
        void Start(LoginTaskAsyncResultWait wait, string taskId);

        void GiveUp(string taskId);
        bool ReadyCheck(string taskId);
    }

    public override string debugName => base.debugName + (taskId == "" ? "" : "." + taskId);

    public override void GiveUp() => bridge.GiveUp(taskId);
    public override bool ReadyCheck() => bridge.ReadyCheck(taskId);
    protected override void Begin(LoginTaskAsyncResultWait wait) => bridge.Start(wait, taskId);
}
