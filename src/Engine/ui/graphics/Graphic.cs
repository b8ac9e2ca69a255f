/// <summary>A UI component that can be seen: drawn in the order of the tree, hit by pointers.</summary>
public abstract class Graphic : EngineComponent, ITransformWatcher, IColored
{
    private static readonly Batcher _recorder = new();

    private CanvasGroup? _group;
    private bool _isStale = true;
    private int _letters;

    internal QuadList quads { get; } = new();

    internal RectMask? mask { get; private set; }

    /// <summary>The canvas that shows this; null while it is hidden.</summary>
    public Canvas? canvas { get; private set; }

    public Color color { get; set => Set(ref field, value); } = Color.white;

    /// <summary>Null draws plainly.</summary>
    public Material? material { get; set => Set(ref field, value); }

    /// <summary>Whether pointers hit this, or go through.</summary>
    public bool isTarget { get; set; } = true;

    /// <summary>Laid over the whole drawing by the control that this belongs to; its own colour stays what it is.</summary>
    internal Color tint { get; set => Set(ref field, value); } = Color.white;

    /// <summary>Drawn this much beside its place, while the control is pressed.</summary>
    internal Vector2 shift { get; set => Set(ref field, value); }

    /// <summary>The colour with the alpha of all groups around.</summary>
    protected Color shownColor => color with { a = color.a * (_group.Live()?.fullAlpha ?? 1) };

    /// <summary>Pixels of the screen for one unit here: what texts need to be sharp.</summary>
    protected float pixelsPerUnit
    {
        get
        {
            var shown = Math.Abs(transform.worldScale.X);
            return canvas.Live()?.eventCamera is { } view
                ? shown * Drawing.screenSize.Y * view.viewport.height / (view.orthographicSize * 2)
                : shown;
        }
    }

    /// <summary>Adds the quads, placed by the matrix.</summary>
    protected abstract void Draw(Batcher batch, in Matrix3x2 place);

    /// <summary>Has this drawn anew in this frame.</summary>
    public void MarkVertices() => _isStale = true;

    /// <summary>The size that this asks for has changed.</summary>
    public void MarkLayout() => Layout.Mark(transform);

    public void OnTransformChanged(Transform moved) => _isStale = true;

    public override void OnEnable()
    {
        transform.Watch(this);
        _isStale = true;
        GetAbove<Canvas>()?.MarkTree();
        MarkLayout();
    }

    public override void OnDisable()
    {
        transform.Unwatch(this);
        canvas.Live()?.MarkTree();
        canvas = null;
        MarkLayout();
    }

    /// <summary>Whether a point on the plane of the canvas hits this.</summary>
    public virtual bool Contains(Vector2 worldPoint) =>
        rect!.rectangle.Contains(Vector2.Transform(worldPoint, transform.worldToLocal));

    internal bool IsHit(Vector2 worldPoint) =>
        isTarget && isActiveAndEnabled && (_group.Live()?.letsPointerIn ?? true)
        && (mask.Live()?.worldArea.Contains(worldPoint) ?? true) && Contains(worldPoint);

    internal void Enter(Canvas shownBy, RectMask? inMask, CanvasGroup? inGroup)
    {
        if (!ReferenceEquals(_group, inGroup) || !ReferenceEquals(canvas, shownBy))
            _isStale = true;
        canvas = shownBy;
        mask = inMask;
        _group = inGroup;
    }

    /// <summary>Draws itself anew if something has changed; says whether it did.</summary>
    internal bool Renew()
    {
        // When the texture of all letters was full and began anew, the old places hold nothing.
        if (!_isStale && _letters == GlyphAtlas.generation)
            return false;
        _isStale = false;
        _letters = GlyphAtlas.generation;
        try
        {
            if (shownColor.a > 0)
                Draw(_recorder, ShownPlace());
        }
        catch (Exception e)
        {
            EngineLog.Exception(e, this);
        }

        _recorder.Record(quads);
        if (!tint.Equals(Color.white))
            quads.Tint(tint);
        return true;
    }

    private Matrix3x2 ShownPlace()
    {
        var place = transform.localToWorld;
        if (shift != Vector2.Zero)
            place = Matrix3x2.CreateTranslation(shift) * place;
        place.Translation += _group.Live()?.fullShift ?? Vector2.Zero;
        return place;
    }

    private protected void Set<T>(ref T field, T value, bool changesSize = false)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        _isStale = true;
        if (changesSize && isAwake)
            MarkLayout();
    }
}
