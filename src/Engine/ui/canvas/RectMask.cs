/// <summary>Cuts off what lies below it at the edges of its rectangle.</summary>
public sealed class RectMask : EngineComponent
{
    internal RectMask? outer;

    /// <summary>The upright area that stays visible, on the plane of the canvas.</summary>
    internal Rect worldArea
    {
        get
        {
            Span<Vector2> corners = stackalloc Vector2[4];
            rect!.GetWorldCorners(corners);
            var min = Vector2.Min(Vector2.Min(corners[0], corners[1]), Vector2.Min(corners[2], corners[3]));
            var max = Vector2.Max(Vector2.Max(corners[0], corners[1]), Vector2.Max(corners[2], corners[3]));
            if (outer.Live() is { } around)
                (min, max) = (Vector2.Max(min, around.worldArea.min), Vector2.Min(max, around.worldArea.max));
            return new Rect(min, Vector2.Max(Vector2.Zero, max - min));
        }
    }

    public override void OnEnable() => GetAbove<Canvas>()?.MarkTree();
    public override void OnDisable() => GetAbove<Canvas>()?.MarkTree();
}
