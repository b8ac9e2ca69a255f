using System.Collections;

/// <summary>Steps of an iterator, spread over frames. What it yields says how long to wait; null is one frame.</summary>
public sealed class StepTask : WaitInstruction
{
    internal static readonly TaskList everyFrame = new();
    internal static readonly TaskList afterPhysics = new();
    internal static readonly TaskList endOfFrame = new();

    private readonly Stack<IEnumerator> _outer = new();
    private IEnumerator _steps;
    private WaitInstruction? _wait;
    private StepTask? _own;
    private bool _isBegun, _isRunning;
    private int _frame, _physicsStep;
    internal double until;

    public StepTask(IEnumerator steps) => _steps = steps;

    /// <summary>At its end, stopped, or broken off by a fault.</summary>
    public bool isDone { get; private set; }

    public override bool keepWaiting => !isDone;

    /// <summary>Ends the task; a step that runs at this moment still goes on to its next wait.</summary>
    public void Stop()
    {
        if (isDone)
            return;
        isDone = true;
        if (!_isRunning)
            Close();
    }

    internal void Begin()
    {
        if (isDone || _isBegun)
            return;
        _isBegun = true;
        Run();
    }

    /// <summary>Whoever waits for a task that nobody runs yet runs it, and takes it along when he stops.</summary>
    internal override void Begin(StepTask task)
    {
        if (_isBegun || isDone)
            return;
        task._own = this;
        Begin();
    }

    /// <summary>Takes the next step if the wait is over. False once the task has left its place in the list.</summary>
    internal bool IsWaiting(TaskList list)
    {
        if (isDone)
            return false;
        if (list == afterPhysics ? EngineTime.step == _physicsStep : list == everyFrame && EngineTime.frame == _frame)
            return true;
        try
        {
            if (_wait is not null && !_wait.IsOver(this))
                return true;
        }
        catch (Exception e)
        {
            Fail(e);
            return false;
        }

        Run();
        return false;
    }

    /// <summary>Runs to the next wait, and joins the list that will see its end.</summary>
    private void Run()
    {
        _isRunning = true;
        try
        {
            while (!isDone)
            {
                if (!_steps.MoveNext())
                {
                    if (_outer.TryPop(out var outer))
                    {
                        _steps = outer;
                        continue;
                    }

                    isDone = true;
                    return;
                }

                if (_steps.Current is not IEnumerator inner)
                    break;
                _outer.Push(_steps);
                _steps = inner;
            }
        }
        catch (Exception e)
        {
            Fail(e);
            return;
        }
        finally
        {
            _isRunning = false;
        }

        if (isDone)
        {
            Close();
            return;
        }

        WaitFor(_steps.Current);
    }

    private void WaitFor(object? what)
    {
        _wait = what as WaitInstruction;
        if (what is not null && _wait is null)
            EngineLog.Error($"A task cannot wait for a {what.GetType().Name}; it goes on in the next frame.");
        _wait?.Begin(this);
        _frame = EngineTime.frame;
        _physicsStep = EngineTime.step;

        var list = _wait switch
        {
            WaitPhysicsStep => afterPhysics,
            WaitEndOfFrame => endOfFrame,
            _ => everyFrame,
        };
        list.Join(this);
    }

    private void Fail(Exception e)
    {
        isDone = true;
        EngineLog.Exception(e);
        Close();
    }

    /// <summary>Lets the iterators run their finally blocks.</summary>
    private void Close()
    {
        _own?.Stop();
        try
        {
            do
                (_steps as IDisposable)?.Dispose();
            while (_outer.TryPop(out _steps!));
        }
        catch (Exception e)
        {
            EngineLog.Exception(e);
        }
    }
}
