/// <summary>Something that a task can wait for. Asked once a frame, from the next frame on.</summary>
public class WaitInstruction
{
    public virtual bool keepWaiting => false;

    internal virtual void Begin(StepTask task) { }

    internal virtual bool IsOver(StepTask task) => !keepWaiting;
}

/// <summary>Seconds of game time. One instance can serve any number of tasks.</summary>
public sealed class WaitSeconds(float seconds) : WaitInstruction
{
    internal override void Begin(StepTask task) => task.until = EngineTime.exactTime + seconds;

    internal override bool IsOver(StepTask task) => EngineTime.exactTime >= task.until;
}

/// <summary>Seconds that pass whatever the time scale.</summary>
public sealed class WaitRealSeconds(float seconds) : WaitInstruction
{
    internal override void Begin(StepTask task) => task.until = EngineTime.realTime + seconds;

    internal override bool IsOver(StepTask task) => EngineTime.realTime >= task.until;
}

public sealed class WaitUntil(Func<bool> condition) : WaitInstruction
{
    public override bool keepWaiting => !condition();
}

/// <summary>Until the next physics step is done.</summary>
public sealed class WaitPhysicsStep : WaitInstruction
{
    public static readonly WaitPhysicsStep next = new();
}

/// <summary>Until the frame has been drawn.</summary>
public sealed class WaitEndOfFrame : WaitInstruction
{
    public static readonly WaitEndOfFrame next = new();
}

/// <summary>A piece of work of the engine that takes several frames.</summary>
public class AsyncOperation : WaitInstruction
{
    public bool isDone { get; protected internal set; }

    /// <summary>0 to 1.</summary>
    public float progress { get; protected internal set; }

    /// <summary>A scene that is loaded stays at 0.9 until this is allowed.</summary>
    public bool allowActivation { get; set; } = true;

    public override bool keepWaiting => !isDone;
}
