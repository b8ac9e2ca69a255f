/// <summary>Lets a task wait for work that is done elsewhere, in so many parts.</summary>
public class LoadWait : WaitInstruction
{
    public bool isDone;
    public int totalCount;
    public int completeCount;

    public override bool keepWaiting => !isDone;
    public float progress => totalCount < 1 ? 0 : completeCount / (float)totalCount;
}
