/// <summary>
/// What can be hit: a form that moves, turns and scales with its object, found on the object's layer.
/// Switched off, or on an inactive object, no query finds it; its bounds and point test work all the same.
/// </summary>
public abstract class Collider2D : EngineComponent, ITransformWatcher
{
    /// <summary>Touches are reported, but nothing is pushed.</summary>
    public bool isTrigger;

    private Shape? _shape;
    private Body2D? _body;
    private bool _isBodyKnown;
    private bool _isWatching;
    private bool _isMoved = true;
    private bool _isListed;

    /// <summary>The upright box around the collider in the world, at this very moment.</summary>
    public Bounds bounds
    {
        get
        {
            var shape = Settled();
            return new Bounds(((shape.min + shape.max) / 2).WithDepth(0), ((shape.max - shape.min) / 2).WithDepth(0));
        }
    }

    /// <summary>The nearest body at or above this object; null for a collider that is moved by its transform alone.</summary>
    public Body2D? body
    {
        get
        {
            if (!_isBodyKnown || _body is { isGone: true })
            {
                _body = GetAbove<Body2D>();
                _isBodyKnown = true;
            }

            return _body;
        }
    }

    /// <summary>Whether the form has an area, and with it a share in the weight of its body.</summary>
    internal virtual bool isSolid => true;

    /// <summary>The convex pieces in the object's own space: points, lines or polygons.</summary>
    private protected abstract List<Vector2[]> Outline();

    /// <summary>By how much the pieces are grown in the world, where the object has this scale.</summary>
    private protected virtual float Radius(float scale) => 0;

    public bool Contains(Vector2 point) => Settled().Touches(point, 0);

    /// <summary>Whether they overlap or have a smaller gap between them. It doesn't matter whether they are switched on.</summary>
    public bool IsNear(Collider2D other, float gap)
    {
        var (shape, otherShape) = (Settled(), other.Settled());
        var ahead = new Vector2(gap);
        Span<Overlap> found = stackalloc Overlap[2];
        for (var i = 0; i < shape.pieces.Length; i++)
            for (var j = 0; j < otherShape.pieces.Length; j++)
                if (Shape.Overlap(shape.pieces[i].min - ahead, shape.pieces[i].max + ahead, otherShape.pieces[j].min, otherShape.pieces[j].max)
                    && shape.FindOverlap(i, otherShape, j, gap, found) > 0)
                    return true;
        return false;
    }

    public override void Awake() => ForgetBody();

    public override void OnEnable() => List();

    public override void OnDisable()
    {
        if (_shape is not null)
            Physics2D.Remove(_shape);
    }

    public override void OnDestroy()
    {
        transform.Unwatch(this);
        ForgetBody();
    }

    public void OnTransformChanged(Transform moved)
    {
        _isMoved = true;
        List();
    }

    public void OnParentChanged(Transform moved) => ForgetBody();

    /// <summary>The body above may have changed; the old and the new one hear of it.</summary>
    internal void ForgetBody()
    {
        _body.Live()?.OnCollidersChanged();
        _isBodyKnown = false;
        body?.OnCollidersChanged();
    }

    /// <summary>The shape at its present place, as long as queries may find it.</summary>
    internal Shape? Settle()
    {
        _isListed = false;
        return isLive ? Settled() : null;
    }

    /// <summary>The form itself changed.</summary>
    private protected void Reshape()
    {
        if (_shape is not null)
            Physics2D.Remove(_shape);
        _shape = null;
        _isMoved = true;
        _body.Live()?.OnCollidersChanged();
        if (isLive)
            List();
    }

    internal Shape Settled()
    {
        if (!_isWatching)
        {
            _isWatching = true;
            transform.Watch(this);
        }

        if (!_isMoved)
            return _shape!;

        _isMoved = false;
        _shape ??= new Shape(this, Outline());
        var world = transform.localToWorld;
        var scale = MathF.Sqrt(Math.Max(world.M11 * world.M11 + world.M12 * world.M12, world.M21 * world.M21 + world.M22 * world.M22));
        _shape.Place(world, Radius(scale));
        // An object scaled to nothing is not there.
        _shape.layerBit = scale == 0 ? 0 : 1 << sceneObject.layer;
        return _shape;
    }

    private void List()
    {
        if (_isListed || !isLive)
            return;
        _isListed = true;
        Physics2D.Add(this);
    }
}
