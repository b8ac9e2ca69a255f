/// <summary>Tasks that go on at the same moment of a frame.</summary>
internal sealed class TaskList
{
    private readonly List<StepTask> _tasks = [];

    public TaskList() => GameLoop.onReset += _tasks.Clear;

    public void Join(StepTask task) => _tasks.Add(task);

    public void Run()
    {
        // A task that takes a step joins anew at the end, behind those that are due now.
        var due = _tasks.Count;
        var kept = 0;
        for (var i = 0; i < due; i++)
            if (_tasks[i].IsWaiting(this))
                _tasks[kept++] = _tasks[i];
        _tasks.RemoveRange(kept, due - kept);
    }
}
