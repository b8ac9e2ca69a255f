/// <summary>Shows what lies below it only in the builds that want it.</summary>
public class DebugPanelSelector : EngineComponent
{
    /// <summary>Builds of those who write the game.</summary>
    public static bool debug_vv;

    /// <summary>Builds of the testers.</summary>
    public static bool debug_v;

    static DebugPanelSelector() => GameLoop.onReset += () =>
    {
        debug_vv = false;
        debug_v = false;
    };

    public override void Start()
    {
        foreach (var option in sceneObject.GetAllBelow<DebugPanelSelectOption>(inactive: true))
            option.sceneObject.isActive = option.release || (debug_vv && option.debug) || (debug_v && option.alpha);
    }
}

/// <summary>Says in which builds its object is seen. Only "debug", "alpha" and "release" count.</summary>
public class DebugPanelSelectOption : EngineComponent
{
    public bool editor;
    public bool debug;
    public bool intest;
    public bool alpha;
    public bool release;
    public bool battle;
}
