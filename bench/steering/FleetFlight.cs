/// <summary>Ships under orders, flown by steering tools and driven by forces like the ships of the game.</summary>
public sealed class FleetFlight
{
    private readonly SteeringPerceiver _perceiver = new SceneObject("Perceiver").Add<SteeringPerceiver>();
    private readonly SteeringEnvironment _environment;

    public FleetFlight()
    {
        _environment = _perceiver.sceneObject.Add<SteeringEnvironment>();
        _environment.label = "Ships";
    }

    /// <summary>
    /// When set, it shifts each start and goal by up to 2 in both directions. The same seed and
    /// order of launches give the same shifts.
    /// </summary>
    public Random? jitter;
    public List<Helm> ships { get; } = [];

    /// <summary>
    /// Puts a ship with hull, body, mark and steering tool into the scene and into the shared
    /// environment, where the others perceive it. Helm.Start looks up the context, the body and the
    /// mark, so a ship needs all three.
    /// </summary>
    public Helm Launch(Vector2 place, Vector2 goal, float length = 9, float width = 3)
    {
        if (jitter is { } r) { place += new Vector2(r.NextSingle() - 0.5f, r.NextSingle() - 0.5f) * 4; goal += new Vector2(r.NextSingle() - 0.5f, r.NextSingle() - 0.5f) * 4; }
        var ship = new SceneObject($"ship {ships.Count}");
        ship.transform.position = place.WithDepth(0);
        ship.transform.up = goal - place;
        var hull = ship.Add<PolygonCollider>();
        // The bow points along up, towards the goal. At 9 by 3 the hull is 3 wide from -4.5 to
        // 2.25 and narrows to 1 at 4.5.
        hull.points = [new(-width / 2, -length / 2), new(width / 2, -length / 2), new(width / 2, length / 4), new(width / 6, length / 2), new(-width / 6, length / 2), new(-width / 2, length / 4)];
        var body = ship.Add<Body2D>();
        (body.mass, body.drag, body.angularDrag, body.bounce) = (length / 3, 2, 5, 0.8f);
        ship.Add<SteeringMark>().radius = new Vector2(length, width).Length() / 2;
        _environment.objects.Add(ship);

        var tool = new SceneObject("tool", ship.transform);
        tool.Add<SteeringFilter>().perceiver = _perceiver;
        tool.Add<SteeringContext>();
        tool.Add<FollowBehaviour>().targetPosition = goal.WithDepth(0);
        // The outer radius comes from the environment variable AR, or is 45 without it; a text
        // that is no number throws.
        var avoid = tool.Add<AvoidBehaviour>();
        (avoid.environments, avoid.outerRadius) = (["Ships"], float.Parse(Environment.GetEnvironmentVariable("AR") ?? "45"));
        // Off until the ship arrives, when Helm turns it on and the other two behaviours off.
        var flee = tool.Add<FleeBehaviour>();
        (flee.environments, flee.outerRadius, flee.enabled) = (["Ships"], 3, false);
        var helm = ship.Add<Helm>();
        helm.goal = goal;
        ships.Add(helm);
        return helm;
    }
}

/// <summary>Turns what the tool decides into force and torque. Once at its goal the ship only keeps clear of others.</summary>
public sealed class Helm : EngineComponent
{
    public Vector2 goal;
    /// <summary>
    /// Set once within 5 of the goal; Helm does not take it back when the ship is pushed away.
    /// </summary>
    public bool hasArrived;
    public List<Vector2> track = [];

    private SteeringContext _context = null!;
    private Body2D _body = null!;
    private float _power, _torque;

    public override void Start()
    {
        _context = GetBelow<SteeringContext>()!;
        _body = Get<Body2D>()!;
        // Scaled by the mass, so that light and heavy ships speed up alike.
        _power = 8.4f * _body.mass;
        _torque = 6 * Get<SteeringMark>()!.radius;
    }

    public override void FixedUpdate()
    {
        var place = transform.position.Flat();
        track.Add(place);
        var way = _context.decidedDirection.Flat();
        if (!hasArrived && (goal - place).Length() < 5)
        {
            hasArrived = true;
            _context.Get<FollowBehaviour>()!.enabled = false;
            _context.Get<AvoidBehaviour>()!.enabled = false;
            _context.Get<FleeBehaviour>()!.enabled = true;
        }

        if (hasArrived)
        {
            // Below this value the ship gets no force and only drifts. Above it, it is pushed
            // along the decided way at half power without turning.
            if (_context.decidedValues[0] > 0.01f)
                _body.AddForce(way * _power / 2);
            return;
        }

        // The angle in degrees between bow and way. The clamp keeps rounding beyond 1 from making
        // Acos return NaN. A way of zero counts as 90 degrees.
        var off = MathF.Acos(Math.Clamp(Vector2.Dot(transform.up, way), -1, 1)) * 180 / MathF.PI;
        // Positive turns counterclockwise. A cross product of 0 counts as 1, so a ship facing
        // straight away from its way still turns.
        var side = Vector2.Cross(transform.up, way) >= 0 ? 1 : -1;
        // Between 5 and 15 from the goal a ship that is far off course turns on the spot, as
        // thrust would carry it past.
        if (off > 45 && (goal - place).Length() < 15)
        {
            _body.AddTorque(side * _torque);
            return;
        }

        // Double power needs both a good course and some speed: 5 degrees off at speed 2 gives 1,
        // at speed 4 it gives 2. From 20 degrees on it is half.
        var share = off < 10 && _body.velocity.Length() > 3.5f ? 2 : off < 20 ? 1 : 0.5f;
        _body.AddForce(transform.up * _power * share);
        // Below 20 degrees the torque fades with the square root and is halved, against swinging
        // over: at 5 degrees it is 0.5 * 0.5, a quarter. From 20 on it is full.
        _body.AddTorque(side * _torque * (off < 20 ? MathF.Sqrt(off / 20) : 1) * (off < 20 ? 0.5f : 1));
    }
}
