/// <summary>When a task begins anew. Its table names the class; a task without one is done once for all.</summary>
public abstract class TaskRefresh
{
    /// <param name="last">The day on which the player last did something for it.</param>
    public abstract bool IsDue(DateTime last, DateTime today);
}

public class TaskRefreshDay : TaskRefresh
{
    public override bool IsDue(DateTime last, DateTime today) => last != today;
}
