/// <summary>One point at which a body presses against another one or a wall.</summary>
internal struct Push
{
    /// <summary>Below this closing speed hulls lean on each other instead of bouncing.</summary>
    private const float SlowestBounce = 1;

    public Body2D first;
    public Body2D? second;

    /// <summary>From the first to the second.</summary>
    public Vector2 normal;
    public Vector2 point;
    public float depth;

    private Vector2 _firstArm, _secondArm;
    private float _effectiveMass;
    private float _wanted;
    private float _impulse;

    public void Prepare()
    {
        _firstArm = point - first.center;
        var resistance = Resistance(first, _firstArm);
        var bounce = first.bounce;
        if (second is { } other)
        {
            _secondArm = point - other.center;
            resistance += Resistance(other, _secondArm);
            bounce = Math.Max(bounce, other.bounce);
        }

        _effectiveMass = resistance > 0 ? 1 / resistance : 0;
        var speed = Speed();
        _wanted = speed < -SlowestBounce ? -bounce * speed : 0;
    }

    public void Solve()
    {
        var before = _impulse;
        _impulse = Math.Max(before + (_wanted - Speed()) * _effectiveMass, 0);
        var change = normal * (_impulse - before);
        Apply(first, _firstArm, -change);
        if (second is { } other)
            Apply(other, _secondArm, change);
    }

    /// <summary>Sets the hulls apart by a fifth of their overlap, the lighter one by more.</summary>
    public readonly void Separate(Span<Vector2> shifts)
    {
        const float share = 0.2f, slop = 0.01f, most = 0.2f;
        var (a, b) = (first.inverseMass, second is { } other ? other.inverseMass : 0);
        if (a + b == 0)
            return;
        var way = normal * (Math.Min(share * Math.Max(depth - slop, 0), most) / (a + b));
        shifts[first.index] -= way * a;
        if (b > 0)
            shifts[second!.index] += way * b;
    }

    /// <summary>How fast the two part at this point.</summary>
    private readonly float Speed()
    {
        var speed = -(first.velocity + first.spin * _firstArm.Left());
        if (second is { } other)
            speed += other.velocity + other.spin * _secondArm.Left();
        return Vector2.Dot(speed, normal);
    }

    private readonly float Resistance(Body2D body, Vector2 arm)
    {
        var lever = Vector2.Cross(arm, normal);
        return body.inverseMass + lever * lever * body.inverseInertia;
    }

    private static void Apply(Body2D body, Vector2 arm, Vector2 impulse)
    {
        body.velocity += impulse * body.inverseMass;
        body.spin += Vector2.Cross(arm, impulse) * body.inverseInertia;
    }
}
