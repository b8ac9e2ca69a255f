/// <summary>The rectangle of a UI object: anchored to parts of its parent's, with a size and a point it turns around.</summary>
public sealed class RectTransform : Transform
{
    private static readonly Vector2 _half = new(0.5f, 0.5f);
    private Vector2 _size;

    /// <summary>Lower left and upper right anchor as shares of the parent's rectangle.</summary>
    public Vector2 anchorMin { get; set => Change(ref field, value); } = _half;

    public Vector2 anchorMax { get; set => Change(ref field, value); } = _half;

    /// <summary>The point of the rectangle, as shares of it, that lies at the object's position.</summary>
    public Vector2 pivot { get; set => Change(ref field, value); } = _half;

    /// <summary>From the anchors (at the pivot's share between them) to the pivot.</summary>
    public Vector2 anchoredPosition { get; set => Change(ref field, value); }

    /// <summary>How much larger the rectangle is than the room between its anchors.</summary>
    public Vector2 sizeDelta
    {
        get;
        set
        {
            if (field.Equals(value))
                return;
            Change(ref field, value);
            if (parent is { } group)
                Layout.Mark(group);
        }
    }

    /// <summary>From the lower left anchor to the lower left corner.</summary>
    public Vector2 offsetMin
    {
        get => anchoredPosition - sizeDelta * pivot;
        set => SetOffsets(value, offsetMax);
    }

    /// <summary>From the upper right anchor to the upper right corner.</summary>
    public Vector2 offsetMax
    {
        get => anchoredPosition + sizeDelta * (Vector2.One - pivot);
        set => SetOffsets(offsetMin, value);
    }

    /// <summary>The size; setting it keeps the anchors.</summary>
    public Vector2 size
    {
        get
        {
            _ = localToWorld;
            return _size;
        }
        set => sizeDelta = value - parentSize * (anchorMax - anchorMin);
    }

    /// <summary>The rectangle in the object's own space.</summary>
    public Rect rectangle => new(-pivot * size, size);

    private Vector2 parentSize => (parent as RectTransform)?.size ?? Vector2.Zero;

    /// <summary>Fills the parent, with these margins.</summary>
    public void Fill(float left = 0, float top = 0, float right = 0, float bottom = 0)
    {
        anchorMin = Vector2.Zero;
        anchorMax = Vector2.One;
        SetOffsets(new Vector2(left, bottom), new Vector2(-right, -top));
    }

    /// <summary>The corners in the world: bottom left, top left, top right, bottom right.</summary>
    public void GetWorldCorners(Span<Vector2> corners)
    {
        var r = rectangle;
        var m = localToWorld;
        corners[0] = Vector2.Transform(r.min, m);
        corners[1] = Vector2.Transform(new Vector2(r.min.X, r.max.Y), m);
        corners[2] = Vector2.Transform(r.max, m);
        corners[3] = Vector2.Transform(new Vector2(r.max.X, r.min.Y), m);
    }

    /// <summary>What it covers in the world while it isn't turned.</summary>
    public Rect GetWorldArea()
    {
        Span<Vector2> corners = stackalloc Vector2[4];
        GetWorldCorners(corners);
        return new(corners[0], corners[2] - corners[0]);
    }

    internal override void CopyFrom(Transform from)
    {
        CopyPlace(from);
        if (from is not RectTransform other)
            return;
        anchorMin = other.anchorMin;
        anchorMax = other.anchorMax;
        pivot = other.pivot;
        anchoredPosition = other.anchoredPosition;
        sizeDelta = other.sizeDelta;
    }

    /// <summary>Switched on or off: groups above close the gap, or make room.</summary>
    internal override void Sync()
    {
        if (parent is { } group)
            Layout.Mark(group);
    }

    private protected override void OnChildrenChanged()
    {
        Layout.Mark(this);
        GetAbove<Canvas>()?.MarkTree();
    }

    private protected override Vector3 Place(Vector3 last)
    {
        _size = parentSize * (anchorMax - anchorMin) + sizeDelta;
        var place = AnchorPoint() + anchoredPosition;
        return new Vector3(place, last.Z);
    }

    private protected override void OnPlaced(Vector3 place) =>
        anchoredPosition = new Vector2(place.X, place.Y) - AnchorPoint();

    /// <summary>Where an anchored position of zero lies in the parent's space.</summary>
    private Vector2 AnchorPoint()
    {
        if (parent is not RectTransform above)
            return Vector2.Zero;
        var outer = above.rectangle;
        return outer.min + outer.size * (anchorMin + (anchorMax - anchorMin) * pivot);
    }

    private void SetOffsets(Vector2 min, Vector2 max)
    {
        sizeDelta = max - min;
        anchoredPosition = min + sizeDelta * pivot;
    }

    private void Change(ref Vector2 field, Vector2 value)
    {
        if (field.Equals(value))
            return;
        field = value;
        Touch();
    }
}
