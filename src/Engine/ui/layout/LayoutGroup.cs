/// <summary>Places the children of an object. Inactive ones leave no gap.</summary>
public abstract class LayoutGroup : EngineComponent, ILayoutElement, ILayoutController, ITransformWatcher
{
    private protected readonly List<RectTransform> items = [];
    private Vector2 _arrangedSize;

    /// <summary>Free room inside the edges: left, top, right, bottom.</summary>
    public Vector4 padding { get; set => Set(ref field, value); }

    /// <summary>Where the children lie when there is more room than they need.</summary>
    public TextAlign align { get; set => Set(ref field, value); }

    public abstract float Preferred(int axis);
    public virtual float Minimum(int axis) => 0;
    public abstract void Arrange(int axis);

    public void OnTransformChanged(Transform moved)
    {
        // Told of moves too: only another size makes work.
        if (!rect!.size.Equals(_arrangedSize))
            Layout.Mark(transform);
    }

    public override void OnEnable()
    {
        transform.Watch(this);
        Layout.Mark(transform);
    }

    public override void OnDisable()
    {
        transform.Unwatch(this);
        Layout.Mark(transform);
    }

    private protected float Padding(int axis) => axis == 0 ? padding.X + padding.Z : padding.Y + padding.W;

    /// <summary>0 to 1: the share of the free room before the children, from the left or from the top.</summary>
    private protected float AlignShare(int axis) => (axis == 0 ? (int)align % 3 : (int)align / 3) / 2f;

    private protected void FindItems()
    {
        items.Clear();
        foreach (var child in transform.children)
            if (child is RectTransform item && item.sceneObject.isActive && !item.isGone && item.Get<LayoutElement>() is not { isIgnored: true })
                items.Add(item);
    }

    private protected void Remember() => _arrangedSize = rect!.size;

    /// <summary>Puts a child at a distance from the left or upper edge.</summary>
    private protected static void Place(RectTransform child, int axis, float start, float length)
    {
        var min = child.anchorMin;
        var max = child.anchorMax;
        var place = child.anchoredPosition;
        var size = child.sizeDelta;
        min[axis] = max[axis] = axis;
        size[axis] = length;
        place[axis] = axis == 0 ? start + length * child.pivot.X : -start - length * (1 - child.pivot.Y);
        child.anchorMin = min;
        child.anchorMax = max;
        child.sizeDelta = size;
        child.anchoredPosition = place;
    }

    private protected void Set<T>(ref T field, T value)
    {
        field = value;
        if (isAwake)
            Layout.Mark(transform);
    }
}
