/// <summary>Something that pointers can hit: canvases, and cameras that look for things of the world.</summary>
public interface IPointerTargets
{
    /// <summary>Higher ones are asked first.</summary>
    float pointerOrder { get; }

    /// <summary>Adds what lies under a point of the screen, front to back.</summary>
    void Cast(Vector2 screenPoint, List<RaycastResult> found);
}

/// <summary>Finds what lies under a point of the screen.</summary>
public static class PointerTargets
{
    private static readonly List<IPointerTargets> _all = [];

    static PointerTargets() => GameLoop.onReset += _all.Clear;

    public static void Add(IPointerTargets targets) => _all.Add(targets);

    public static void Remove(IPointerTargets targets) => _all.Remove(targets);

    /// <summary>Everything under the point, front to back.</summary>
    public static void Cast(Vector2 screenPoint, List<RaycastResult> found)
    {
        using var sorted = Scratch<IPointerTargets>.Take();
        sorted.list.AddRange(_all);
        // Stable for equal orders: the later one lies on top.
        for (var i = 1; i < sorted.list.Count; i++)
            for (var k = i; k > 0 && sorted.list[k - 1].pointerOrder <= sorted.list[k].pointerOrder; k--)
                (sorted.list[k - 1], sorted.list[k]) = (sorted.list[k], sorted.list[k - 1]);
        foreach (var targets in sorted.list)
            targets.Cast(screenPoint, found);
    }

    public static RaycastResult? First(Vector2 screenPoint)
    {
        using var found = Scratch<RaycastResult>.Take();
        Cast(screenPoint, found.list);
        return found.list.Count == 0 ? null : found.list[0];
    }
}
