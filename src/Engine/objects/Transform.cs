/// <summary>Is told when a transform or its layer changes; once, until the place is read again.</summary>
public interface ITransformWatcher
{
    void OnTransformChanged(Transform transform);

    /// <summary>The object, or one above it, hangs below another parent now.</summary>
    void OnParentChanged(Transform transform) { }
}

/// <summary>Place of an object in the tree and in the world: a flat world with depth, turning about the view axis only.</summary>
public partial class Transform : Component
{
    private const float DegreesToRadians = MathF.PI / 180;

    private Vector3 _localPosition;
    private Vector3 _localScale = Vector3.One;
    private float _localAngle;
    private Matrix3x2 _matrix = Matrix3x2.Identity;
    private float _depth;
    private bool _isStale = true;
    private List<ITransformWatcher>? _watchers;

    public Vector3 localPosition
    {
        get
        {
            if (_isStale)
                Settle();
            return _localPosition;
        }
        set
        {
            if (value.Equals(localPosition))
                return;
            _localPosition = value;
            OnPlaced(value);
            Touch();
        }
    }

    public Vector3 localScale
    {
        get => _localScale;
        set
        {
            if (value.Equals(_localScale))
                return;
            _localScale = value;
            Touch();
        }
    }

    /// <summary>Heading in degrees from 0 to 360 against the parent's: 0 = +Y, counter-clockwise positive.</summary>
    public float localAngle
    {
        get => _localAngle;
        set
        {
            value = Wrap(value);
            if (value == _localAngle)
                return;
            _localAngle = value;
            Touch();
        }
    }

    public Vector3 position
    {
        get
        {
            var m = localToWorld;
            return new Vector3(m.M31, m.M32, _depth);
        }
        set => localPosition = parent == null ? value : parent.ToLocal(value);
    }

    /// <summary>Heading in the world, in degrees from 0 to 360.</summary>
    public float angle
    {
        get => HeadingOf(up);
        set
        {
            var (sin, cos) = MathF.SinCos(value * DegreesToRadians);
            up = new Vector2(-sin, cos);
        }
    }

    /// <summary>The direction in the world that the object faces, of length 1. Setting a zero vector turns it to heading 0.</summary>
    public Vector2 up
    {
        get
        {
            var m = localToWorld;
            var axis = new Vector2(m.M21, m.M22);
            var length = axis.Length();
            return length > 0 ? axis / length : Vector2.UnitY;
        }
        set => localAngle = HeadingOf(parent == null ? value : Vector2.TransformNormal(value, parent.worldToLocal));
    }

    /// <summary>The product of all scales from the top down to here.</summary>
    public Vector3 worldScale => parent == null ? _localScale : parent.worldScale * _localScale;

    public Matrix3x2 localToWorld
    {
        get
        {
            if (_isStale)
                Settle();
            return _matrix;
        }
    }

    /// <summary>The way back; where a scale is 0, everything lands on the origin.</summary>
    public Matrix3x2 worldToLocal => Matrix3x2.Invert(localToWorld, out var back) ? back : default;

    /// <summary>A point from the space of this object to the world.</summary>
    public Vector3 ToWorld(Vector3 local)
    {
        var flat = Vector2.Transform(new Vector2(local.X, local.Y), localToWorld);
        return new Vector3(flat, _depth + local.Z * worldScale.Z);
    }

    public Vector3 ToLocal(Vector3 world)
    {
        var flat = Vector2.Transform(new Vector2(world.X, world.Y), worldToLocal);
        var scale = worldScale.Z;
        return new Vector3(flat, scale == 0 ? 0 : (world.Z - _depth) / scale);
    }

    /// <summary>Heading of a direction: 0 = +Y, counter-clockwise positive, 0 for the zero vector.</summary>
    public static float HeadingOf(Vector2 direction) =>
        direction.X == 0 && direction.Y == 0 ? 0 : Wrap(MathF.Atan2(-direction.X, direction.Y) / DegreesToRadians);

    public void Watch(ITransformWatcher watcher) => (_watchers ??= []).Add(watcher);

    public void Unwatch(ITransformWatcher watcher) => _watchers?.Remove(watcher);

    internal void TellWatchers()
    {
        if (_watchers is null)
            return;
        foreach (var watcher in _watchers)
            watcher.OnTransformChanged(this);
    }

    private void TellNewParent()
    {
        if (_watchers is not null)
            foreach (var watcher in _watchers)
                watcher.OnParentChanged(this);
        foreach (var child in children)
            child.TellNewParent();
    }

    /// <summary>Marks this place and all below as changed. What is marked already has only marked ones below it.</summary>
    private protected void Touch()
    {
        if (_isStale)
            return;
        _isStale = true;
        TellWatchers();
        foreach (var child in children)
            child.Touch();
    }

    /// <summary>Called when code moves the object, so that a rectangle can follow with its anchored position.</summary>
    private protected virtual void OnPlaced(Vector3 place) { }

    /// <summary>Where the object lies in its parent, worked out anew.</summary>
    private protected virtual Vector3 Place(Vector3 last) => last;

    private protected void CopyPlace(Transform from)
    {
        _localPosition = from._localPosition;
        _localScale = from._localScale;
        _localAngle = from._localAngle;
    }

    internal virtual void CopyFrom(Transform from) => CopyPlace(from);

    private void Settle()
    {
        var above = parent;
        var outer = above is null ? Matrix3x2.Identity : above.localToWorld;
        _localPosition = Place(_localPosition);

        var (sin, cos) = MathF.SinCos(_localAngle * DegreesToRadians);
        var inner = new Matrix3x2(
            cos * _localScale.X, sin * _localScale.X,
            -sin * _localScale.Y, cos * _localScale.Y,
            _localPosition.X, _localPosition.Y);
        _matrix = above is null ? inner : inner * outer;
        _depth = above is null ? _localPosition.Z : above._depth + _localPosition.Z * above.worldScale.Z;
        _isStale = false;
    }

    private static float Wrap(float degrees)
    {
        degrees %= 360;
        if (degrees < 0)
            degrees += 360;
        return degrees == 360 ? 0 : degrees;
    }
}
