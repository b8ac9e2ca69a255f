/// <summary>Lets a task wait until something is loaded, and tells how much of it is there.</summary>
public class LoadWait : WaitInstruction
{
    public bool isDone;
    public int totalCount;
    public int completeCount;

    public override bool keepWaiting => !isDone;

    public float progress => totalCount < 1 ? 0 : completeCount / (float)totalCount;
}
