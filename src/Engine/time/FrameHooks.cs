/// <summary>Knows which components have frame hooks, and calls them in a stable order.</summary>
internal static class FrameHooks
{
    private static readonly HookList<FixedUpdateHook> _fixedUpdate = new();
    private static readonly HookList<UpdateHook> _update = new();
    private static readonly HookList<LateUpdateHook> _lateUpdate = new();
    private static readonly List<EngineComponent> _starting = [];

    /// <summary>
    /// Field initialisers run before this, so the list exists, and being readonly it stays the one
    /// that is cleared.
    /// </summary>
    static FrameHooks() => GameLoop.onReset += _starting.Clear;

    /// <summary>
    /// A component that goes off and on again before its Start is queued twice; RunStarts passes
    /// over the second entry.
    /// </summary>
    public static void Add(EngineComponent component)
    {
        var known = component.componentClass;
        if (!component.isStarted && known.Has(Hooks.Start))
            _starting.Add(component);
        if (known.Has(Hooks.FixedUpdate))
            _fixedUpdate.Add(component);
        if (known.Has(Hooks.Update))
            _update.Add(component);
        if (known.Has(Hooks.LateUpdate))
            _lateUpdate.Add(component);
    }

    /// <summary>
    /// The queue of starts is left alone, as RunStarts skips what is not live by then.
    /// </summary>
    public static void Remove(EngineComponent component)
    {
        var known = component.componentClass;
        if (known.Has(Hooks.FixedUpdate))
            _fixedUpdate.Remove(component);
        if (known.Has(Hooks.Update))
            _update.Remove(component);
        if (known.Has(Hooks.LateUpdate))
            _lateUpdate.Remove(component);
    }

    /// <summary>
    /// All three passes run the waiting starts first, so a component that joins during Update is
    /// started before the LateUpdate of the same frame.
    /// </summary>
    public static void RunFixedUpdate()
    {
        RunStarts();
        _fixedUpdate.Run();
    }

    public static void RunUpdate()
    {
        RunStarts();
        _update.Run();
    }

    public static void RunLateUpdate()
    {
        RunStarts();
        _lateUpdate.Run();
    }

    /// <summary>Calls a rare hook on all live components that have it.</summary>
    public static void Tell(Hooks hook, Action<EngineComponent> call)
    {
        // Gathered before the first call, so hooks may change scenes without disturbing the walk.
        // Whether a component is live is asked just before its turn, since an earlier hook may
        // have switched it off.
        var all = new List<EngineComponent>();
        foreach (var scene in Scenes.all)
            foreach (var root in scene.roots)
                root.GetAllBelow(all);
        foreach (var component in all)
            if (component.isLive && component.componentClass.Has(hook))
                component.Call(call);
    }

    private static void RunStarts()
    {
        // A Start may wake up others; they start in the same go.
        for (var i = 0; i < _starting.Count; i++)
        {
            var component = _starting[i];
            if (!component.isLive || component.isStarted || component.isGone)
                continue;
            // Set before the call: if Start switches its own component off and on, Add must not
            // queue it again.
            component.isStarted = true;
            component.Call(static c => c.Start());
        }

        // Those skipped for not being live are dropped too; they return to the queue through Add.
        _starting.Clear();
    }

    /// <summary>
    /// A component can be in all three lists at once, so each hook has a slot field of its own.
    /// </summary>
    private struct FixedUpdateHook : IFrameHook
    {
        public static void Run(EngineComponent component) => component.FixedUpdate();
        public static ref int Slot(EngineComponent component) => ref component.fixedSlot;
    }

    private struct UpdateHook : IFrameHook
    {
        public static void Run(EngineComponent component) => component.Update();
        public static ref int Slot(EngineComponent component) => ref component.updateSlot;
    }

    private struct LateUpdateHook : IFrameHook
    {
        public static void Run(EngineComponent component) => component.LateUpdate();
        public static ref int Slot(EngineComponent component) => ref component.lateSlot;
    }
}
