/// <summary>Shows which part of a scroll view is seen, and moves it.</summary>
public sealed class ScrollBar : EngineComponent, IPointerDown, IDrag
{
    private const float ShortestThumb = 0.08f;

    private ScrollView? _view;
    private int _axis;
    private float _length;

    /// <summary>The part that slides along this object. Both are hidden when everything fits.</summary>
    public RectTransform thumb;

    public void OnPointerDown(PointerEvent eventData) => OnDrag(eventData);

    public void OnDrag(PointerEvent eventData)
    {
        if (_view.Live() is not { } view || _length >= 1 || GetAbove<Canvas>() is not { } canvas)
            return;
        var point = Vector2.Transform(canvas.ScreenToWorld(eventData.position), transform.worldToLocal);
        var along = (point[_axis] - rect!.rectangle.min[_axis]) / Math.Max(1, rect.size[_axis]);
        view.MoveTo(_axis, Math.Clamp((along - _length / 2) / (1 - _length), 0, 1));
    }

    internal void Show(ScrollView view, int axis, float contentSize, float viewSize)
    {
        _view = view;
        _axis = axis;
        _length = contentSize > 0 ? Math.Clamp(viewSize / contentSize, ShortestThumb, 1) : 1;
        var isNeeded = _length < 0.999f;
        thumb.sceneObject.isActive = isNeeded;
        if (Get<Graphic>() is { } track)
            track.enabled = isNeeded;
        var start = view.position[axis] * (1 - _length);
        var (min, max) = (Vector2.Zero, Vector2.One);
        (min[axis], max[axis]) = (start, start + _length);
        thumb.anchorMin = min;
        thumb.anchorMax = max;
        thumb.sizeDelta = Vector2.Zero;
        thumb.anchoredPosition = Vector2.Zero;
    }
}
