/// <summary>Notices touches beside a window, which close it.</summary>
internal static class OutsideTouch
{
    private static readonly List<RaycastResult> _hits = [];

    /// <summary>Whether a finger came down in this frame, and hit neither the window nor anything in it.</summary>
    /// <param name="shade">Darkens all that lies around the window, and keeps touches from it.</param>
    public static bool Began(Transform window, SceneObject? shade = null)
    {
        foreach (var touch in Input.touches)
        {
            if (touch.phase != TouchPhase.Began)
                continue;
            _hits.Clear();
            PointerTargets.Cast(touch.position, _hits);
            return !_hits.Exists(h => h.sceneObject != shade && h.sceneObject.transform.IsWithin(window));
        }

        return false;
    }
}
