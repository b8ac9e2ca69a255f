/// <summary>A great battle as the physics sees it: 600 units, 120 of them rigid ships with shields, 400 missiles and 3,000 bullets.</summary>
internal sealed class BattleLoad
{
    private const float seconds = 1 / 60f;

    /// <summary>
    /// The fixed seed gives the same battle in each run, as long as the order of the draws stays
    /// the same.
    /// </summary>
    private readonly Random _random = new(1);
    private readonly List<Body2D> _ships = [];
    private readonly List<Mover> _movers = [];
    private readonly (Vector2 place, Vector2 way)[] _bullets = new (Vector2, Vector2)[3000];
    /// <summary>
    /// One buffer for all queries with many results, so that Shoot needs no new array; each query
    /// overwrites the last, and only the counts are kept.
    /// </summary>
    private readonly Hit2D[] _hits = new Hit2D[256];
    private int _turn;

    public int hits { get; private set; }

    /// <summary>What is moved by its transform: small craft and missiles.</summary>
    private record struct Mover(Transform transform, float speed, float turn);

    public BattleLoad()
    {
        GameLoop.Reset();
        for (var i = 0; i < 600; i++)
        {
            // Units 0 to 39 are large ships, 40 to 119 smaller ones, and 120 to 599 small craft,
            // which get no body and no shield.
            var (size, pieces, layer) = i < 40 ? (9f, 5, 11) : i < 120 ? (5f, 3, 14) : (2f, 2, 14);
            var unit = Place(new SceneObject("unit") { layer = layer }, 120, 100);
            var hull = new SceneObject("hull", unit.transform) { layer = layer }.Add<PolygonCollider>();
            // The last argument is the middle of the piece as a share of the size: with 5 pieces
            // -0.4, -0.2, 0, 0.2 and 0.4.
            hull.pieces = [.. Enumerable.Range(0, pieces).Select(k => Piece(size, size / pieces, (k + 0.5f) / pieces - 0.5f))];
            if (i >= 120)
            {
                _movers.Add(new Mover(unit.transform, 8, 60));
                continue;
            }

            var body = unit.Add<Body2D>();
            body.mass = i < 40 ? 3 : 1;
            body.drag = 2;
            body.angularDrag = 5;
            body.bounce = 0.8f;
            _ships.Add(body);
            var shield = new SceneObject("shield", unit.transform) { layer = 20 };
            shield.transform.localScale = new Vector3(size * 1.4f, size * 1.4f, 1);
            shield.Add<EdgeCollider>().edgeRadius = 0.2f;
        }

        for (var i = 0; i < 400; i++)
        {
            var missile = Place(new SceneObject("missile") { layer = 17 }, 120, 100);
            missile.Add<CircleCollider>().radius = 0.3f;
            _movers.Add(new Mover(missile.transform, 15, 90));
        }

        for (var i = 0; i < _bullets.Length; i++)
            _bullets[i] = (Somewhere(120, 100), Way() * 30);

        // Layers 17 to 22, among them missiles (17) and shields (20), get an empty collision mask.
        // The hulls on 11 and 14 keep theirs.
        for (var layer = 17; layer <= 22; layer++)
            Physics2D.SetCollisions(layer, 0);
        // Bits 8 to 13, which include the large ships on layer 11 but not layer 14.
        Physics2D.wallLayers = 0b111111 << 8;
    }

    /// <summary>
    /// Shooting comes last, so that its queries meet the places of this step.
    /// </summary>
    public void Frame()
    {
        Fly();
        GameLoop.Step(seconds);
        Shoot();
    }

    public void Fly()
    {
        foreach (var ship in _ships)
        {
            // Multiplied by the mass, the push speeds up ships of mass 1 and 3 alike.
            ship.AddForce(ship.transform.up * 8 * ship.mass);
            ship.AddTorque(ship.transform.position.X > 0 ? 5 : -5);
        }

        foreach (var (transform, speed, turn) in _movers)
        {
            var place = transform.position + (transform.up * speed * seconds).WithDepth(0);
            // Movers stop at the edge of the field and slide along it until their steady turning
            // leads them away: a craft turns one degree a frame, a missile 1.5.
            transform.position = new Vector3(Math.Clamp(place.X, -120, 120), Math.Clamp(place.Y, -100, 100), 0);
            transform.angle += turn * seconds;
        }
    }

    /// <summary>A third of the bullets looks ahead in each frame; besides there are beams, blasts and area missiles.</summary>
    public void Shoot()
    {
        // Each bullet has its turn in every third frame, so it moves by 0.05 seconds at once,
        // three frames of 1/60. At speed 30 that is 1.5, just the length of the ray.
        _turn = (_turn + 1) % 3;
        for (var i = _turn; i < _bullets.Length; i += 3)
        {
            ref var bullet = ref _bullets[i];
            if (Physics2D.Ray(bullet.place, bullet.way, 1.5f, 0x7FFF00, out _))
                hits++;
            bullet.place += bullet.way * 0.05f;
            if (Math.Abs(bullet.place.X) > 120 || Math.Abs(bullet.place.Y) > 100)
                bullet.way = -bullet.way;
            // This mask holds bits 8 to 19 and so leaves out the shields on 20, which the ray's
            // mask, bits 8 to 22, takes in.
            if (Physics2D.OverlapCircle(bullet.place, 2.5f, 0x0FFF00) != null)
                hits++;
        }

        // The casts have no length, so each one finds what lies within 12 of the place.
        for (var i = 0; i < 20; i++)
            hits += Physics2D.CircleCastAll(_bullets[i].place, 12, Vector2.Zero, 0, 0x7FFF00, _hits);
        for (var i = 0; i < 100; i++)
            hits += Physics2D.RayAll(_bullets[i].place, _bullets[i].way, 60, 0x1FFF00, _hits);
    }

    private SceneObject Place(SceneObject thing, float width, float height)
    {
        thing.transform.position = Somewhere(width, height).WithDepth(0);
        thing.transform.angle = _random.Next(360);
        return thing;
    }

    /// <summary>
    /// A trapezoid with its corners counterclockwise. half is its whole height, half / 2 to each
    /// side of the middle: for length 9, half 1.8 and at -0.4 it reaches from -4.5 to -2.7.
    /// </summary>
    private static Vector2[] Piece(float length, float half, float at) =>
    [
        new(-length / 6, at * length - half / 2), new(length / 6, at * length - half / 2),
        new(length / 5, at * length + half / 2), new(-length / 5, at * length + half / 2),
    ];

    private Vector2 Somewhere(float width, float height) => new((_random.NextSingle() * 2 - 1) * width, (_random.NextSingle() * 2 - 1) * height);

    private Vector2 Way()
    {
        var (sin, cos) = MathF.SinCos(_random.NextSingle() * MathF.Tau);
        return new Vector2(cos, sin);
    }
}
