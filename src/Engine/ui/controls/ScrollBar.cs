/// <summary>Shows how far down a scroll view is, and moves it.</summary>
public sealed class ScrollBar : EngineComponent, IPointerDown, IDrag
{
    private const float ShortestThumb = 0.08f;

    private ScrollView? _view;
    private float _length;

    /// <summary>The part that slides along this object. Both are hidden when everything fits.</summary>
    public RectTransform thumb;

    public void OnPointerDown(PointerEvent eventData) => OnDrag(eventData);

    public void OnDrag(PointerEvent eventData)
    {
        if (_view.Live() is not { } view || _length >= 1 || GetAbove<Canvas>() is not { } canvas)
            return;
        var point = Vector2.Transform(canvas.ScreenToWorld(eventData.position), transform.worldToLocal);
        var along = (point.Y - rect!.rectangle.min.Y) / Math.Max(1, rect.size.Y);
        view.position = view.position with { Y = Math.Clamp((along - _length / 2) / (1 - _length), 0, 1) };
    }

    internal void Show(ScrollView view, float contentSize, float viewSize)
    {
        _view = view;
        _length = contentSize > 0 ? Math.Clamp(viewSize / contentSize, ShortestThumb, 1) : 1;
        var isNeeded = _length < 0.999f;
        thumb.sceneObject.isActive = isNeeded;
        if (Get<Graphic>() is { } track)
            track.enabled = isNeeded;
        var start = view.position.Y * (1 - _length);
        thumb.anchorMin = new Vector2(0, start);
        thumb.anchorMax = new Vector2(1, start + _length);
        thumb.sizeDelta = Vector2.Zero;
        thumb.anchoredPosition = Vector2.Zero;
    }
}
