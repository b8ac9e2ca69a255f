/// <summary>One step of a longer piece of work, such as a login, that goes on while frames are drawn.</summary>
public interface ILoadTask
{
    void Start();
    void GiveUp();

    /// <summary>Ends it as failed, because it cannot even tell whether it may start.</summary>
    void Fail();

    /// <summary>Once a frame after the start.</summary>
    void Update();

    /// <summary>Whether it may start now. Only the background queue asks.</summary>
    bool ReadyCheck();

    bool isStart { get; }

    /// <summary>Ended, well or not.</summary>
    bool isComplete { get; }

    bool isOK { get; }

    /// <summary>0 to 1.</summary>
    float progress { get; }

    string taskName { get; }
    int rspCode { get; }
    int priority { get; set; }

    /// <summary>State of the task, for the log.</summary>
    string debugMsg { get; }

    string debugName { get; }
}
