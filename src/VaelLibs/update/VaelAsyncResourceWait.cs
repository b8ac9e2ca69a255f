/// <summary>Progress and result of a longer piece of work on the resources. A loading screen asks it once a frame.</summary>
public abstract class VaelAsyncResourceWait : WaitInstruction
{
    public abstract bool isError { get; }
    public abstract bool isDone { get; }

    /// <summary>0 to 1.</summary>
    public virtual float progress => 0;

    public virtual string textProgress => "";

    /// <summary>What is being done, for the log.</summary>
    public virtual string messsage => "";

    // Whoever waits must not go on with half of the resources: it asks for errors itself.
    public override bool keepWaiting => !isDone || isError;
}
