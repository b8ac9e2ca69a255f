/// <summary>How the mass lies in the hull, which decides how fast a ship turns.</summary>
public sealed partial class Body2D
{
    private readonly List<Collider2D> _colliders = [];
    private bool _areCollidersKnown;
    private bool _isWeighed;
    private Vector2 _middle;
    private float _inertia = 1;

    /// <summary>All colliders that move with this body, switched off ones too.</summary>
    internal List<Collider2D> colliders
    {
        get
        {
            if (!_areCollidersKnown)
            {
                _areCollidersKnown = true;
                _colliders.Clear();
                sceneObject.GetAllBelow(_colliders, inactive: true);
                _colliders.RemoveAll(c => c.body != this);
            }

            return _colliders;
        }
    }

    internal void OnCollidersChanged() => _areCollidersKnown = _isWeighed = false;

    /// <summary>Spreads the mass evenly over the area of the hull. Shields and triggers weigh nothing, switched off pieces stay.</summary>
    private void Weigh()
    {
        if (_isWeighed)
            return;
        _isWeighed = true;

        float area = 0, inertia = 0;
        var moment = Vector2.Zero;
        var origin = transform.position.Flat();
        foreach (var collider in colliders)
            if (collider is { isSolid: true, isTrigger: false })
                collider.Settled().Measure(origin, ref area, ref moment, ref inertia);

        if (area == 0)
        {
            _middle = Vector2.Zero;
            _inertia = mass;
            return;
        }

        var middle = moment / area;
        var up = transform.up;
        _middle = Rotate(middle, -MathF.Atan2(-up.X, up.Y));
        _inertia = mass * Math.Max(inertia / area - middle.LengthSquared(), 0.001f);
    }
}
