/// <summary>A place on the screen that a step shows. It follows its target.</summary>
public class VaelUIGuideFocus
{
    /// <summary>Holes around controls are this much larger than the controls.</summary>
    private const float Margin = 1.6f;

    public VaelUIGuideInfoFocus? infoFocus;

    // In pixels of the screen; half sizes.
    public Vector2 position, size;

    /// <summary>Where the pointer stands, in half sizes from the middle.</summary>
    public Vector2 pointerOffset;

    /// <summary>On the screen, where no object is.</summary>
    private bool _isPlace;

    /// <summary>The object was there and is gone.</summary>
    private bool _isLost;

    public VaelUIGuideFocus()
    {
    }

    /// <param name="focus">Null for a place that the step does not use.</param>
    public VaelUIGuideFocus(VaelUIGuideInfoFocus? focus)
    {
        if (focus is null)
            return;
        infoFocus = focus;
        isValid = true;
        _isPlace = focus.target == "";
        pointerOffset = new Vector2(focus.pointerOffsetX, focus.pointerOffsetY);
        if (focus.target != "" && (target = SceneObject.Find(focus.target)) == null)
        {
            VaelLog.MWarning(nameof(VaelUIGuideFocus), "target is not found: " + focus.target);
            isValid = false;
        }

        UpdatePosition();
    }

    public SceneObject? target { get; private set; }
    public bool isValid { get; private set; }

    public void Invalid() => isValid = _isLost = false;

    public void SetTarget(SceneObject? t)
    {
        target = t;
        _isPlace = false;
        _isLost = false;
        isValid = t != null;
        if (!isValid)
            VaelLog.Error("VaelUIGuideFocus.SetTarget: target is null");
    }

    public void UpdatePosition()
    {
        if (infoFocus is not { } info || !(isValid || _isLost))
            return;

        // A page that is made anew, as after a lost line, brings its objects again.
        if (target == null && info.target != "")
            target = SceneObject.Find(info.target);
        _isLost = target == null && !_isPlace;
        isValid = !_isLost;
        if (_isLost)
            return;
        var fixedSize = new Vector2(info.w, info.h);
        if (target == null)
        {
            var reference = VaelUIGuide.instance!.shownResolution;
            var scale = reference.X > 0 ? Screen.size / reference : Vector2.One;
            position = new Vector2(info.x, info.y) * scale;
            size = fixedSize * scale;
            return;
        }

        var (low, high) = Edges(target, out var margin);
        position = (low + high) / 2;
        size = info.w > 0 && info.h > 0 ? fixedSize : Vector2.Abs(high - low) / 2 * margin * info.scale;
    }

    /// <summary>Whether a point lies in the oval around a place without an object.</summary>
    public bool IsInFocus(Vector2 testPosition)
    {
        var guide = VaelUIGuide.instance!;
        return ((guide.WorldToCanvasPos(new Vector3(testPosition, 0)) - guide.WorldToCanvasPos(new Vector3(position, 0)))
            / (guide.WorldToCanvasPos(new Vector3(position + size, 0)) - guide.WorldToCanvasPos(new Vector3(position, 0)))).LengthSquared() < 1;
    }

    /// <summary>The lower left and the upper right corner as they are seen.</summary>
    internal static (Vector2 low, Vector2 high) Edges(SceneObject target, out float margin)
    {
        margin = 1;
        if (target.rect is { } rect)
        {
            margin = Margin;
            Span<Vector2> corners = stackalloc Vector2[4];
            rect.GetWorldCorners(corners);
            return (rect.ToScreen(corners[0]), rect.ToScreen(corners[2]));
        }

        var bounds = target.Get<Collider2D>()?.bounds ?? new Bounds(target.transform.position, Vector3.Zero);
        return (target.transform.ToScreen(bounds.min.Flat()), target.transform.ToScreen(bounds.max.Flat()));
    }
}
