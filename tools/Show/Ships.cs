/*
 * Moves a staged fight in which nobody is really hurt. ShowShip sways or circles around the place
 * where it started, and guns and beams aim at ships or transforms that must be set before their
 * first Update. ShowGun fires on a random timer and gives each bolt its target and speed; ShowBolt
 * flies straight until it is near that target or too old. ShowBeam runs by the common clock
 * instead, and only changes the width and brightness of parts it made in Start.
 */
using static BattleShow;

/// <summary>A ship of the show: large ones sway around their place, small ones fly in circles.</summary>
public sealed class ShowShip : EngineComponent
{
    /// <summary>How far it flies around its place; 0 for ships that only sway.</summary>
    public float radius;

    /// <summary>
    /// Multiplies the clock for the whole path: 2 flies the same loop in half the time.
    /// </summary>
    public float pace = 1;

    private readonly List<Transform> _flames = [];
    private Vector3 _home;
    /// <summary>
    /// The random start puts each ship at another point of its movement, so that they don't sway in
    /// step.
    /// </summary>
    private float _heading, _start;

    public override void Start()
    {
        (_home, _heading, _start) = (transform.position, transform.angle, EngineRandom.value * 100);
        foreach (var flame in GetAllBelow<SpriteRenderer>())
            if (flame.name == "effects/flame")
                _flames.Add(flame.transform);
    }

    public override void Update()
    {
        var time = _start + EngineTime.time * pace;
        if (radius > 0)
        {
            // A long loop, always with the nose ahead.
            transform.position = _home + new Vector3(MathF.Sin(time) * radius, MathF.Sin(time * 2) * radius * 0.45f, 0);
            // The direction of travel, from the slope of the path above: sin(2t) * 0.45 changes by
            // cos(2t) * 0.9. At t = 0 the nose points to (1, 0.9).
            transform.up = new Vector2(MathF.Cos(time), MathF.Cos(time * 2) * 0.9f);
        }
        else
        {
            // Up to 7 sideways and 9 lengthways. The unequal frequencies keep the path from soon
            // repeating.
            transform.position = _home + new Vector3(MathF.Sin(time * 0.5f) * 7, MathF.Sin(time * 0.37f) * 9, 0);
            transform.angle = _heading + MathF.Sin(time * 0.3f) * 2.5f;
        }

        // Y is taken from X, which stays as it is, so the flicker remains within 15 percent and
        // doesn't build up over the frames.
        foreach (var flame in _flames)
            flame.localScale = flame.localScale with { Y = flame.localScale.X * EngineRandom.Range(0.85f, 1.15f) };
    }
}

/// <summary>A weapon that follows its target and fires at it.</summary>
public sealed class ShowGun : EngineComponent
{
    public ShowShip target = null!;
    public Color color;

    private float _pause = EngineRandom.Range(0.2f, 2);

    public override void Update()
    {
        var way = target.transform.position - transform.position;
        transform.up = new Vector2(way.X, way.Y);
        _pause -= EngineTime.deltaTime;
        if (_pause > 0)
            return;
        // Drawn anew after each shot, so that guns don't fall into a common beat.
        _pause = EngineRandom.Range(0.7f, 2.2f);

        var bolt = Put("effects/bolt", 0, 0, color, 1.3f, transform.angle, "Effect");
        // Starts 30 ahead of the gun's centre, along its barrel.
        bolt.transform.position = transform.position + new Vector3(transform.up * 30, 0);
        var flight = bolt.sceneObject.Add<ShowBolt>();
        (flight.target, flight.speed) = (target, transform.up * 620);
        Play("Cannon", 0.25f);
    }
}

/// <summary>A shot on its way.</summary>
public sealed class ShowBolt : EngineComponent
{
    public ShowShip? target;
    public Vector2 speed;

    private float _age;

    public override void Update()
    {
        transform.position += new Vector3(speed * EngineTime.deltaTime, 0);
        _age += EngineTime.deltaTime;
        // Measured after the move. At 60 frames a second a bolt covers about 10 per frame, so it
        // can't leap over a circle with radius 28.
        var left = target!.transform.position - transform.position;
        // Ends bolts that missed, since the target may have moved off their straight course.
        if (_age > 3)
            sceneObject.Destroy();
        if (left.Length() > 28)
            return;

        sceneObject.Destroy();
        // The burst points back against the flight and is removed after a second, on its own, as
        // the bolt is already gone.
        var hit = Templates.Get("Effect/Hit")!.Copy();
        (hit.transform.position, hit.transform.up) = (transform.position, -speed);
        Tween.After(1, hit.Destroy);
        Play("HitHull~90", 0.3f);
        // Shown for about three hits in ten, in multiples of ten; it is display only and takes
        // nothing from the target.
        if (EngineRandom.value < 0.3f)
            Number($"-{EngineRandom.Range(20, 90) * 10}", transform.position, 28, Ivory);
    }
}

/// <summary>A beam that is fired again and again.</summary>
public sealed class ShowBeam : EngineComponent
{
    public Transform from = null!, to = null!;

    private LineRenderer _line = null!;
    private SpriteRenderer _muzzle = null!, _end = null!;

    public override void Start()
    {
        _line = sceneObject.Add<LineRenderer>();
        (_line.sprite, _line.isWorld, _line.sortingLayerName) = (Sprites.Find("effects/beam"), true, "Flyer");
        (_line.startColor, _line.endColor) = (BlueShot, BlueShot);
        (_muzzle, _end) = (Put("effects/flare", 0, 0, BlueShot, 1.2f, 0, "Effect"), Put("effects/flare", 0, 0, BlueShot, 2.4f, 0, "Effect"));
    }

    public override void Update()
    {
        // Two seconds on, one off.
        var time = EngineTime.time % 3;
        // Rises from 0 to 1 in a seventh of a second, falls again just before 2, and is clamped to
        // 0 for the third second.
        var strength = Math.Clamp(Math.Min(time * 7, (2 - time) * 7), 0, 1);
        // The beam leaves 138 ahead of its source, at the bow and not at the centre.
        var (a, b) = (from.position + new Vector3(from.up * 138, 0), to.position);
        _line.SetPoints(new Vector2(a.X, a.Y), new Vector2(b.X, b.Y));
        // The random factor makes the width tremble each frame while the beam burns.
        _line.startWidth = _line.endWidth = 32 * strength * EngineRandom.Range(0.92f, 1.05f);
        (_muzzle.transform.position, _end.transform.position) = (a, b);
        _muzzle.color = _end.color = BlueShot with { a = strength };
    }
}
