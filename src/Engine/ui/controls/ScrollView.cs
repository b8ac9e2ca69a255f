using System.Xml.Serialization;

/// <summary>A window onto content that is larger than itself: dragged, flung, or moved by the wheel.</summary>
public sealed class ScrollView : EngineComponent, IBeginDrag, IDrag, IScroll
{
    private const float WheelStep = 120;

    /// <summary>The share of its speed that flung content keeps after a second.</summary>
    private const float Glide = 0.05f;

    private Vector2 _velocity;
    private PointerEvent? _drag;

    /// <summary>What is moved; below this object.</summary>
    public RectTransform content;

    public bool horizontal { get; set; }
    public bool vertical { get; set; } = true;

    public ScrollBar? verticalBar { get; set; }

    /// <summary>0 to 1 on each axis: (0, 0) shows the lower left end, (1, 1) the upper right one.</summary>
    [XmlIgnore]
    public Vector2 position
    {
        get => new(Position(0), Position(1));
        set
        {
            _velocity = Vector2.Zero;
            Layout.Rebuild(content);
            var hidden = this.hidden;
            Move(lowest - value * hidden - contentMin);
            Move(-Overshoot());
        }
    }

    private bool isDragged => _drag is { isDragging: true };
    private Rect view => rect!.rectangle;
    private Vector2 contentSize => content.size * content.localScale.Flat();
    private Vector2 contentMin => content.localPosition.Flat() + content.rectangle.min * content.localScale.Flat();
    private Vector2 lowest => view.min;

    /// <summary>How much of the content does not fit.</summary>
    private Vector2 hidden => Vector2.Max(Vector2.Zero, contentSize - view.size);

    /// <summary>Brings an object below the content into view.</summary>
    public void Reveal(RectTransform item)
    {
        Layout.Rebuild(content);
        Span<Vector2> corners = stackalloc Vector2[4];
        item.GetWorldCorners(corners);
        var low = Vector2.Transform(corners[0], transform.worldToLocal);
        var high = Vector2.Transform(corners[2], transform.worldToLocal);
        _velocity = Vector2.Zero;
        Move(Vector2.Max(Vector2.Zero, view.min - low) + Vector2.Min(Vector2.Zero, view.max - high));
    }

    /// <summary>The first finger moves the content; others that join it do nothing.</summary>
    public void OnBeginDrag(PointerEvent eventData)
    {
        if (!isDragged)
        {
            _drag = eventData;
            _velocity = Vector2.Zero;
        }
    }

    public void OnDrag(PointerEvent eventData)
    {
        if (eventData != _drag || GetAbove<Canvas>() is not { } canvas)
            return;
        var step = Vector2.TransformNormal(
            canvas.ScreenToWorld(eventData.position) - canvas.ScreenToWorld(eventData.position - eventData.delta), transform.worldToLocal);

        // Beyond its end the content follows more and more slowly.
        var beyond = Overshoot();
        for (var axis = 0; axis < 2; axis++)
            if (beyond[axis] != 0 && MathF.Sign(beyond[axis]) == MathF.Sign(step[axis]))
                step[axis] *= Math.Max(0.1f, 0.6f - Math.Abs(beyond[axis]) / view.size[axis]);
        Move(step);
        var seconds = Math.Max(EngineTime.unscaledDeltaTime, 0.001f);
        _velocity = Vector2.Lerp(_velocity, step / seconds, Math.Min(1, seconds * 12));
    }

    public void OnScroll(PointerEvent eventData)
    {
        _velocity = Vector2.Zero;
        var turned = vertical ? eventData.scroll : new Vector2(eventData.scroll.Y, 0);
        Move(-turned * WheelStep);
        Move(-Overshoot());
    }

    public override void OnDisable() => _velocity = Vector2.Zero;

    public override void LateUpdate()
    {
        var seconds = EngineTime.unscaledDeltaTime;
        if (!isDragged && seconds > 0)
        {
            var beyond = Overshoot();
            if (beyond != Vector2.Zero)
            {
                // Springs back, and loses its speed while it does.
                _velocity *= MathF.Pow(0.0001f, seconds);
                var back = beyond * (1 - MathF.Pow(0.00002f, seconds));
                Move(_velocity * seconds - (beyond.Length() < 0.5f ? beyond : back));
            }
            else if (_velocity.LengthSquared() > 25)
            {
                Move(_velocity * seconds);
                _velocity *= MathF.Pow(Glide, seconds);
            }
        }

        verticalBar.Live()?.Show(this, contentSize.Y, view.size.Y);
    }

    private float Position(int axis)
    {
        var hidden = this.hidden[axis];
        return hidden <= 0.01f ? axis : Math.Clamp((lowest[axis] - contentMin[axis]) / hidden, 0, 1);
    }

    /// <summary>How far the content was pulled beyond its ends. Content that fits stays at the upper left.</summary>
    private Vector2 Overshoot()
    {
        var (low, hidden) = (contentMin, this.hidden);
        var beyond = Vector2.Zero;
        for (var axis = 0; axis < 2; axis++)
        {
            var room = Math.Max(0, view.size[axis] - contentSize[axis]);
            var least = view.min[axis] - hidden[axis] + (axis == 1 ? room : 0);
            var most = view.min[axis] + (axis == 1 ? room : 0);
            beyond[axis] = low[axis] < least ? low[axis] - least : low[axis] > most ? low[axis] - most : 0;
        }

        return new Vector2(horizontal ? beyond.X : 0, vertical ? beyond.Y : 0);
    }

    private void Move(Vector2 step)
    {
        step = new Vector2(horizontal ? step.X : 0, vertical ? step.Y : 0);
        if (step == Vector2.Zero)
            return;
        content.anchoredPosition += step;
    }
}
