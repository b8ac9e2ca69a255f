/// <summary>Arranges what changed, once a frame and before anything is drawn: widths from the top down, then heights.</summary>
public static class Layout
{
    private static readonly HashSet<Transform> _marked = [];
    private static readonly List<Transform> _now = [];

    static Layout() => GameLoop.onReset += _marked.Clear;

    /// <summary>Something about this object or its children changed that may move others.</summary>
    public static void Mark(Transform changed)
    {
        // The change can reach as far up as groups and fitters follow each other.
        var top = Controls(changed) ? changed : null;
        for (var at = changed.parent; at is not null && Controls(at); at = at.parent)
            top = at;
        if (top is not null)
            _marked.Add(top);
    }

    /// <summary>Arranges an object and all below it at once.</summary>
    public static void Rebuild(Transform top)
    {
        for (var axis = 0; axis < 2; axis++)
            Arrange(top, axis);
    }

    public static float Minimum(Transform child, int axis) => Ask(child, axis, static (e, axis) => e.Minimum(axis));

    public static float Preferred(Transform child, int axis) =>
        Math.Max(Minimum(child, axis), Ask(child, axis, static (e, axis) => e.Preferred(axis)));

    public static float Flexible(Transform child, int axis) => Ask(child, axis, static (e, axis) => e.Flexible(axis));

    internal static void Frame()
    {
        // Arranging marks things as well; what is left after a few rounds waits for the next frame.
        for (var round = 0; round < 3 && _marked.Count > 0; round++)
        {
            _now.AddRange(_marked);
            _marked.Clear();
            foreach (var top in _now)
                if (!top.isGone && top.sceneObject.isActiveInScene)
                    GameLoop.Guard(top, Rebuild);
            _now.Clear();
        }
    }

    private static void Arrange(Transform at, int axis)
    {
        foreach (var component in at.sceneObject.components)
            if (component is ILayoutController controller && component is EngineComponent { isActiveAndEnabled: true })
                controller.Arrange(axis);
        for (var i = 0; i < at.childCount; i++)
            if (at.Child(i).sceneObject.isActive)
                Arrange(at.Child(i), axis);
    }

    private static bool Controls(Transform at)
    {
        foreach (var component in at.sceneObject.components)
            if (component is ILayoutController && component is EngineComponent { isActiveAndEnabled: true })
                return true;
        return false;
    }

    /// <summary>The largest answer on the object; what a layout element says outright overrules the others.</summary>
    private static float Ask(Transform child, int axis, Func<ILayoutElement, int, float> ask)
    {
        var most = 0f;
        foreach (var component in child.sceneObject.components)
        {
            if (component is not ILayoutElement element || component is EngineComponent { enabled: false })
                continue;
            var answer = ask(element, axis);
            if (element is LayoutElement && answer >= 0)
                return answer;
            most = Math.Max(most, answer);
        }

        return most;
    }
}
