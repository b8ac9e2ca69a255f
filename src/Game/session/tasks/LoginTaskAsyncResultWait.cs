/// <summary>What somebody who works for a task has done of it so far. He sets the fields; the task only reads them.</summary>
public class LoginTaskAsyncResultWait
{
    public bool isComplete;
    public bool isOK;
    public int totalCount;
    public int completeCount;

    public float progress => totalCount < 1 ? 0 : completeCount / (float)totalCount;

    public override string ToString() => $"isComplete={isComplete}, isOK={isOK}, totalCount={totalCount}, completeCount={completeCount}";
}
