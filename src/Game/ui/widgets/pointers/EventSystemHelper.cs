/// <summary>Tells what lies under the fingers. The list is filled anew by each call: read it at once and keep nothing of it.</summary>
public static class EventSystemHelper
{
    private static readonly List<RaycastResult> _results = [];

    /// <summary>Everything under a point of the screen, front to back.</summary>
    public static List<RaycastResult> ScreenRaycastAll(Vector2 screenPosition)
    {
        _results.Clear();
        PointerTargets.Cast(screenPosition, _results);
        return _results;
    }

    /// <summary>Under the finger that has just come down, or the mouse with its right button held.</summary>
    public static List<RaycastResult> PointerRaycastAll()
    {
        foreach (var touch in Input.touches)
            if (touch.phase == TouchPhase.Began)
                return ScreenRaycastAll(touch.position);
        return Mouse();
    }

    /// <summary>Under all fingers that came down or moved, one after the other.</summary>
    public static List<RaycastResult> PointerMultiRaycastAll()
    {
        if (Input.touches.Count == 0)
            return Mouse();
        _results.Clear();
        foreach (var touch in Input.touches)
            if (touch.phase is TouchPhase.Began or TouchPhase.Moved)
                PointerTargets.Cast(touch.position, _results);
        return _results;
    }

    // The held left button is a finger already.
    private static List<RaycastResult> Mouse()
    {
        if (Input.touches.Count == 0 && Input.IsMouseHeld(1))
            return ScreenRaycastAll(Input.mousePosition);
        _results.Clear();
        return _results;
    }
}

/// <summary>What lies under a pointer, for scripts, which may keep what they get.</summary>
public class EventSystemLuaHelper
{
    public static RaycastResult[] RaycastAll(PointerEvent eventData) => ScreenRaycastAll(eventData.position);
    public static RaycastResult[] ScreenRaycastAll(Vector2 screenPosition) => [.. EventSystemHelper.ScreenRaycastAll(screenPosition)];
    public static RaycastResult[] PointerRaycastAll() => [.. EventSystemHelper.PointerRaycastAll()];
    public static RaycastResult[] PointerMultiRaycastAll() => [.. EventSystemHelper.PointerMultiRaycastAll()];
}
