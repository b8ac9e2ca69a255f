/// <summary>Between pixels of the screen and places in the UI.</summary>
internal static class ScreenPlaces
{
    /// <summary>A point of the screen in the space of this object.</summary>
    public static Vector2 FromScreen(this Transform space, Vector2 point) =>
        Vector2.Transform(space.GetAbove<Canvas>()?.ScreenToWorld(point) ?? point, space.worldToLocal);

    /// <summary>Where a point of the plane of this object is seen.</summary>
    public static Vector2 ToScreen(this Transform from, Vector2 world)
    {
        var view = from.GetAbove<Canvas>() is { } canvas ? canvas.eventCamera : Camera.main;
        return view == null ? world : view.WorldToScreen(new Vector3(world, from.position.Z)).Flat();
    }

    /// <summary>Pushes a window back into the rectangle around it. One that is too large ends at an edge.</summary>
    public static void KeepInside(this RectTransform window, Vector2 padding = default)
    {
        var (outer, own, scale) = (((RectTransform)window.parent!).rectangle, window.rectangle, window.localScale.Flat());
        var (low, high) = (outer.min - own.min * scale + padding, outer.max - own.max * scale - padding);
        var place = window.localPosition;
        window.localPosition = new Vector3(Clamp(place.X, low.X, high.X), Clamp(place.Y, low.Y, high.Y), place.Z);
    }

    private static float Clamp(float value, float low, float high) => value < low ? low : Math.Min(value, high);
}
