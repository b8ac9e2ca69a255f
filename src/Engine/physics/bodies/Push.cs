/// <summary>One point at which a body presses against another one or a wall, or will within this step.</summary>
internal struct Push
{
    /// <summary>Below this closing speed hulls lean on each other instead of bouncing.</summary>
    private const float SlowestBounce = 1;

    public Shape firstShape, secondShape;
    public Body2D first;
    public Body2D? second;

    /// <summary>From the first to the second.</summary>
    public Vector2 normal;
    public Vector2 point;
    public float depth;

    /// <summary>How fast the second came towards the first, before the bounce.</summary>
    public Vector2 approach { get; private set; }

    public bool isPressing { get; private set; }

    private Vector2 _firstArm, _secondArm;
    private float _effectiveMass;
    private float _wanted;
    private float _impulse;

    public void Prepare(float seconds)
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
        approach = Approach();
        var speed = Vector2.Dot(approach, normal);
        // They may still close the gap. Who would go farther bounces off now, before the hulls overlap.
        var gap = Math.Max(0, -depth);
        isPressing = -speed * seconds >= gap;
        _wanted = isPressing && speed < -SlowestBounce ? -bounce * speed : -gap / seconds;
    }

    public void Solve()
    {
        var before = _impulse;
        _impulse = Math.Max(before + (_wanted - Vector2.Dot(Approach(), normal)) * _effectiveMass, 0);
        var change = normal * (_impulse - before);
        Apply(first, _firstArm, -change);
        if (second is { } other)
            Apply(other, _secondArm, change);
    }

    /// <summary>Sets the hulls apart by a fifth of their overlap, the lighter one by more.</summary>
    public readonly void Separate(Span<Vector2> shifts)
    {
        const float share = 0.2f, slop = 0.01f, most = 0.2f;
        Shift(shifts, normal * Math.Min(share * Math.Max(depth - slop, 0), most));
    }

    public readonly bool IsOfSameHulls(in Push other) =>
        ReferenceEquals(firstShape, other.firstShape) && ReferenceEquals(secondShape, other.secondShape);

    /// <summary>Draws two hulls apart that hold each other, middle from middle, whatever lies between.</summary>
    public readonly void Unhook(Span<Vector2> shifts)
    {
        const float step = 0.1f;
        var way = (secondShape.min + secondShape.max - firstShape.min - firstShape.max).Direction();
        Shift(shifts, (way == Vector2.Zero ? Vector2.UnitX : way) * step);
    }

    private readonly void Shift(Span<Vector2> shifts, Vector2 way)
    {
        var (a, b) = (first.inverseMass, second is { } other ? other.inverseMass : 0);
        if (a + b == 0)
            return;
        way /= a + b;
        shifts[first.index] -= way * a;
        if (b > 0)
            shifts[second!.index] += way * b;
    }

    private readonly Vector2 Approach()
    {
        var speed = -(first.velocity + first.spin * _firstArm.Left());
        if (second is { } other)
            speed += other.velocity + other.spin * _secondArm.Left();
        return speed;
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
