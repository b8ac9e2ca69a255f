using System.Collections;

/// <summary>A component with hooks. A hook that a class does not override costs nothing.</summary>
public abstract class EngineComponent : Component
{
    internal bool isAwake;
    internal bool isStarted;
    internal bool isLive;
    internal int fixedSlot, updateSlot, lateSlot;
    private List<StepTask>? _tasks;

    /// <summary>Off: no frame hooks and no messages of the engine; everything else works.</summary>
    public bool enabled
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            if (!isGone && sceneObject is not null)
                Sync();
        }
    } = true;

    /// <summary>Whether the component works at this moment: switched on, on an active object of a loaded scene.</summary>
    public bool isActiveAndEnabled => isLive;

    /// <summary>Once, inside the call that first makes the object active.</summary>
    public virtual void Awake() { }

    public virtual void OnEnable() { }

    /// <summary>Once, before the component's first frame hook.</summary>
    public virtual void Start() { }

    public virtual void FixedUpdate() { }
    public virtual void Update() { }
    public virtual void LateUpdate() { }
    public virtual void OnDisable() { }
    public virtual void OnDestroy() { }
    public virtual void OnApplicationPause(bool paused) { }
    public virtual void OnApplicationFocus(bool focus) { }
    public virtual void OnApplicationQuit() { }

    /// <summary>Runs the steps at once up to their first wait, then on later frames until this object is deactivated or destroyed.</summary>
    public StepTask StartTask(IEnumerator steps) => StartTask(new StepTask(steps));

    /// <summary>Starts a task that was made earlier and handed over.</summary>
    public StepTask StartTask(StepTask task)
    {
        if (isGone || !sceneObject.isActiveInScene)
        {
            EngineLog.Error($"{this} cannot start a task: its object is not active.", this);
            task.Stop();
            return task;
        }

        _tasks ??= [];
        _tasks.RemoveAll(t => t.isDone);
        _tasks.Add(task);
        task.Begin();
        return task;
    }

    internal void WakeUp()
    {
        if (isAwake)
            return;
        isAwake = true;
        if (componentClass.Has(Hooks.Awake))
            Call(static c => c.Awake());
    }

    public void StopAllTasks()
    {
        if (_tasks is not { } tasks)
            return;
        // A fresh list: the step that calls this may start new tasks, and those live on.
        _tasks = null;
        foreach (var task in tasks)
            task.Stop();
    }

    internal sealed override void Sync()
    {
        if (isGone)
            return;
        if (sceneObject.isActiveInScene)
            WakeUp();

        var live = enabled && isAwake && sceneObject.isActiveInScene && presence == Presence.Here;
        if (live == isLive)
        {
            if (!sceneObject.isActiveInScene)
                StopAllTasks();
            return;
        }

        isLive = live;
        if (live)
        {
            FrameHooks.Add(this);
            if (componentClass.Has(Hooks.OnEnable))
                Call(static c => c.OnEnable());
        }
        else
        {
            FrameHooks.Remove(this);
            if (componentClass.Has(Hooks.OnDisable))
                Call(static c => c.OnDisable());
            if (!sceneObject.isActiveInScene)
                StopAllTasks();
        }
    }

    internal sealed override void Silence()
    {
        if (isLive)
            FrameHooks.Remove(this);
        StopAllTasks();
    }

    internal sealed override void CleanUp()
    {
        if (isLive)
        {
            FrameHooks.Remove(this);
            isLive = false;
            Call(static c => c.OnDisable());
        }

        if (isAwake)
            Call(static c => c.OnDestroy());
        StopAllTasks();
    }

    /// <summary>A fault in a hook is logged and ends only that hook.</summary>
    internal void Call(Action<EngineComponent> hook)
    {
        try
        {
            hook(this);
        }
        catch (Exception e)
        {
            EngineLog.Exception(e, this);
        }
    }
}

/// <summary>Order of a class inside each frame hook: lower runs first, the default is 0.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class UpdateOrderAttribute(int order) : Attribute
{
    public int order { get; } = order;
}
