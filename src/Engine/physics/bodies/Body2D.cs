/// <summary>
/// Makes an object move by forces and push others with the colliders on it and below it. The transform always tells
/// where it is: in fixed steps exactly, in frames between the last two steps, as drawn. Moving the transform moves the body.
/// </summary>
public sealed partial class Body2D : EngineComponent
{
    /// <summary>Units a second, of the middle of its mass.</summary>
    public Vector2 velocity;

    /// <summary>The share of its speed that a body loses each second, roughly: under a steady force it ends at force / (mass × drag).</summary>
    public float drag;

    public float angularDrag;

    /// <summary>How much of the speed comes back from a collision, 0 to 1; the livelier of the two bodies decides.</summary>
    public float bounce;

    private Vector2 _force;
    private float _torque;

    public float mass
    {
        get;
        set
        {
            field = Math.Max(value, 0.001f);
            _isWeighed = false;
        }
    } = 1;

    /// <summary>Degrees a second, counter-clockwise.</summary>
    public float angularVelocity
    {
        get => spin * 180 / MathF.PI;
        set => spin = value * MathF.PI / 180;
    }

    /// <summary>Nothing moves or turns a frozen body but its transform; it loses its speed.</summary>
    public bool isFrozen { get; set; }

    /// <summary>Pushes for one physics step; an impulse changes the speed at once.</summary>
    public void AddForce(Vector2 force, bool isImpulse = false)
    {
        if (isImpulse)
            velocity += force / mass;
        else
            _force += force;
    }

    /// <summary>Pushes for one physics step at a point in the world, which also turns the body.</summary>
    public void AddForceAt(Vector2 force, Vector2 point)
    {
        Weigh();
        _force += force;
        _torque += Vector2.Cross(point - center, force);
    }

    /// <summary>Turns for one physics step, counter-clockwise; an impulse changes the turning at once.</summary>
    public void AddTorque(float torque, bool isImpulse = false)
    {
        Weigh();
        if (isImpulse)
            spin += torque / _inertia;
        else
            _torque += torque;
    }

    public override void Awake()
    {
        foreach (var collider in GetAllBelow<Collider2D>(inactive: true))
            collider.ForgetBody();
    }

    public override void OnEnable()
    {
        Settle();
        _last = _now;
        Physics2D.Add(this);
    }

    /// <summary>Switched off, it stands in the way like a frozen one.</summary>
    public override void OnDisable()
    {
        Physics2D.Remove(this);
        index = int.MaxValue;
    }
}
