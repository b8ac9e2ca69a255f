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

    public List<Helm> ships { get; } = [];

    /// <summary>Two fleets of 30 large ships, each ordered to where the other one stands.</summary>
    public static FleetFlight Meeting()
    {
        var flight = new FleetFlight();
        for (var i = 0; i < 30; i++)
        {
            var start = new Vector2(i % 6 * 15 - 37.5f, -50 - i / 6 * 14);
            flight.Launch(start, start + new Vector2(0, 160));
            flight.Launch(-start, -start - new Vector2(0, 160));
        }

        return flight;
    }

    /// <summary>A ring of 60 frigates, all of which want to change sides.</summary>
    public static FleetFlight Ring()
    {
        var flight = new FleetFlight();
        for (var i = 0; i < 60; i++)
        {
            var start = new Vector2(50, 0).Turned(i * 6);
            flight.Launch(start, -start, length: 3, width: 1.5f);
        }

        return flight;
    }

    public Helm Launch(Vector2 place, Vector2 goal, float length = 9, float width = 3)
    {
        var ship = new SceneObject($"ship {ships.Count}");
        ship.transform.position = place.WithDepth(0);
        ship.transform.up = goal - place;
        var (x, y) = (width / 2, length / 2);
        ship.Add<PolygonCollider>().points = [new(-x, -y), new(x, -y), new(x, y / 2), new(x / 3, y), new(-x / 3, y), new(-x, y / 2)];
        var body = ship.Add<Body2D>();
        body.mass = length / 3;
        body.drag = 2;
        body.angularDrag = 5;
        body.bounce = 0.8f;
        ship.Add<SteeringMark>().radius = new Vector2(length, width).Length() / 2;
        _environment.objects.Add(ship);

        var tool = new SceneObject("tool", ship.transform);
        tool.Add<SteeringFilter>().perceiver = _perceiver;
        tool.Add<SteeringContext>();
        tool.Add<FollowBehaviour>().targetPosition = goal.WithDepth(0);
        var avoid = tool.Add<AvoidBehaviour>();
        avoid.environments = ["Ships"];
        avoid.outerRadius = 45;
        var flee = tool.Add<FleeBehaviour>();
        flee.environments = ["Ships"];
        flee.outerRadius = 3;
        flee.enabled = false;
        var helm = ship.Add<Helm>();
        helm.goal = goal;
        ships.Add(helm);
        return helm;
    }

    /// <summary>How deep a corner of one hull lies in another one at this moment.</summary>
    public float DeepestOverlap()
    {
        var hulls = ships.ConvertAll(s => s.Get<PolygonCollider>()!.points.Select(p => Vector2.Transform(p, s.transform.localToWorld)).ToArray());
        var deepest = 0f;
        foreach (var hull in hulls)
            foreach (var other in hulls)
                if (other != hull && (hull[0] - other[0]).Length() < 15)
                    deepest = Math.Max(deepest, hull.Max(corner => Depth(other, corner)));
        return deepest;
    }

    private static float Depth(Vector2[] hull, Vector2 corner)
    {
        var depth = float.MaxValue;
        for (var i = 0; i < hull.Length; i++)
        {
            var side = hull[(i + 1) % hull.Length] - hull[i];
            depth = Math.Min(depth, Vector2.Dot(corner - hull[i], side.Left().Direction()));
        }

        return depth;
    }
}

/// <summary>Turns what the tool decides into force and torque. At its goal a ship only keeps clear of the others.</summary>
public sealed class Helm : EngineComponent
{
    public Vector2 goal;
    public readonly List<Vector2> track = [];
    private SteeringContext _tool = null!;
    private Body2D _body = null!;

    public bool hasArrived { get; private set; }

    public override void Start()
    {
        _tool = GetBelow<SteeringContext>()!;
        _body = Get<Body2D>()!;
    }

    public override void FixedUpdate()
    {
        var place = transform.position.Flat();
        track.Add(place);
        if (!hasArrived && (goal - place).Length() < 5)
            Anchor();

        var way = _tool.decidedDirection.Flat();
        var power = 8.4f * _body.mass;
        if (hasArrived)
        {
            if (_tool.decidedValues[0] > 0.01f)
                _body.AddForce(way * power / 2);
            return;
        }

        // Full speed straight on, half of it in a turn; right before the goal it turns on the spot.
        var off = transform.up.AngleTo(way);
        var isDocking = off > 45 && (goal - place).Length() < 15;
        var thrust = isDocking ? 0 : off < 10 && _body.velocity.Length() > 3.5f ? 2 : off < 20 ? 1 : 0.5f;
        var torque = 6 * Get<SteeringMark>()!.radius * (off < 20 ? MathF.Sqrt(off / 20) / 2 : 1);
        _body.AddForce(transform.up * power * thrust);
        _body.AddTorque(Vector2.Cross(transform.up, way) >= 0 ? torque : -torque);
    }

    private void Anchor()
    {
        hasArrived = true;
        _tool.Get<FollowBehaviour>()!.enabled = false;
        _tool.Get<AvoidBehaviour>()!.enabled = false;
        _tool.Get<FleeBehaviour>()!.enabled = true;
    }
}
