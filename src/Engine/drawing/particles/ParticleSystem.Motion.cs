/// <summary>Birth, flight and drawing of the particles.</summary>
public sealed partial class ParticleSystem
{
    /// <summary>
    /// Tables over life have Steps + 1 entries, entry i for age i / 64. Move drops particles at age
    /// 1, so (int)(age * Steps) stays within 0 to 63.
    /// </summary>
    private const int Steps = 64;

    /// <summary>Seconds. Shorter rounds would not get through a frame, nor would a frame that lasts for ever.</summary>
    private const float ShortestRound = 0.001f, LongestLeap = 100;

    private Particle[] _all = [];
    /// <summary>
    /// Only the first _count entries of _all are alive; what lies behind them is stale until Emit
    /// overwrites it.
    /// </summary>
    private int _count;
    /// <summary>
    /// _time is the second within the current round, below zero while startDelay runs. _owed is the
    /// fraction of a particle carried to the next frame.
    /// </summary>
    private float _time, _owed;
    private Matrix3x2 _lastPlace;

    // Not the game's own numbers: smoke must not change the course of a battle.
    private uint _chance = 1;
    /// <summary>
    /// Counts the systems woken since the last reset, so the same order of waking gives each the
    /// same row of numbers again.
    /// </summary>
    private static uint _seeds;

    // Values over a particle's life, worked out once for all.
    private float[]? _sizes, _speeds;
    private Color[]? _colors;

    static ParticleSystem() => GameLoop.onReset += () => _seeds = 0;

    /// <summary>
    /// Each read moves the row on, so adding or reordering reads changes all later picks. The upper
    /// 24 bits fit a float exactly; both 0 and 1 can come up.
    /// </summary>
    private float chance
    {
        get
        {
            _chance = _chance * 1664525 + 1013904223;
            return (_chance >> 8) / (float)((1 << 24) - 1);
        }
    }

    /// <summary>
    /// The curves are read only here; one assigned later has no effect until Awake runs again.
    /// </summary>
    public override void Awake()
    {
        _chance = ++_seeds * 2654435769;
        _sizes = Table(sizeOverLife);
        _speeds = Table(speedOverLife);
        if (colorOverLife is { } colors)
            _colors = [.. Enumerable.Range(0, Steps + 1).Select(i => colors.Evaluate(i / (float)Steps))];

        static float[]? Table(AnimationCurve? curve) =>
            curve is null ? null : [.. Enumerable.Range(0, Steps + 1).Select(i => curve.Evaluate(i / (float)Steps))];
    }

    /// <summary>
    /// The order matters: Move comes first so that newborn particles don't age in the frame of
    /// their birth, and _lastPlace is renewed last because Emit still needs the old one.
    /// </summary>
    private void Advance(float seconds)
    {
        // Written as a negation so that NaN is turned away too.
        if (!(seconds > 0))
            return;
        seconds = Math.Min(seconds, LongestLeap);
        Move(seconds);
        if (isEmitting)
            EmitDue(seconds);
        _lastPlace = transform.localToWorld;
    }

    private void Move(float seconds)
    {
        var kept = 0;
        var all = _all;
        var force = pull * seconds;
        for (var i = 0; i < _count; i++)
        {
            ref var p = ref all[i];
            p.age += seconds * p.aging;
            if (p.age >= 1)
                continue;
            p.speed += force;
            // The curve scales the step, not p.speed itself; otherwise its factor would pile up
            // from frame to frame.
            p.place += p.speed * (_speeds is null ? seconds : seconds * _speeds[(int)(p.age * Steps)]);
            if (p.spin != 0)
            {
                var turn = p.spin * seconds;
                // Adds a piece at right angles, then divides by the new length, which keeps up at
                // length 1 without sine or cosine. The angle is nearly turn for small steps.
                p.up = (p.up + new Vector2(-p.up.Y, p.up.X) * turn) / MathF.Sqrt(1 + turn * turn);
            }

            // In their order, so that smoke doesn't flicker when a puff in its middle is gone.
            if (kept != i)
                all[kept] = p;
            kept++;
        }

        _count = kept;
    }

    private void EmitDue(float seconds)
    {
        // Cuts the time at the end of each round. With duration 5, _time 4.9 and 0.3 seconds, it
        // emits for 4.9 to 5, then for 0 to 0.2 of the next round.
        for (var end = _time + seconds; ;)
        {
            var until = Math.Min(end, duration);
            EmitBetween(Math.Max(0, _time), until);
            _time = until;
            if (until < duration)
                return;
            // A NaN duration fails this comparison as well and ends emitting instead of looping
            // for ever.
            if (!loops || !(duration >= ShortestRound))
            {
                isEmitting = false;
                return;
            }

            _time = 0;
            end -= duration;
        }
    }

    private void EmitBetween(float from, float until)
    {
        if (until <= from)
            return;
        // At rate 10 and 0.016 seconds a frame, 0.16 is owed each time; the seventh frame reaches
        // 1.12, emits one and keeps 0.12. The added 0.001 makes up for sums that rounding leaves
        // just short of a whole number.
        _owed += (until - from) * rate;
        var due = (int)(_owed + 0.001f);
        _owed -= due;
        Emit(due);
        // The start counts and the end doesn't, so a burst on the border of two frames comes once.
        foreach (var (at, count) in bursts.list)
            if (at >= from && at < until)
                Emit((int)MathF.Round(count.Pick(at / duration, chance)), isBurst: true);
    }

    /// <summary>Those of a burst all begin where the object is now, others along its way since the last frame.</summary>
    private void Emit(int count, bool isBurst = false)
    {
        // What exceeds mostParticles is dropped, not made up for later.
        count = Math.Min(count, mostParticles - _count);
        if (count <= 0)
            return;
        if (_all.Length < _count + count)
            Array.Resize(ref _all, Math.Min(mostParticles, Math.Max(_count + count, _all.Length * 2)));

        var now = transform.localToWorld;
        // EmitDue moves _time on only afterwards, so all particles of one call share this moment
        // of the round.
        var time = Math.Clamp(_time / duration, 0, 1);
        for (var i = 0; i < count; i++)
        {
            ref var p = ref _all[_count++];
            p = default;
            // Age runs from 0 to 1 whatever the lifetime: 4 seconds give 0.25 a second. The lower
            // limit prevents a division by zero.
            p.aging = 1 / Math.Max(startLife.Pick(time, chance), 0.001f);
            p.size = startSize.Pick(time, chance);
            p.spin = spin.Pick(time, chance) * MathF.PI / 180;
            p.color = startColor.Pick(time, chance);
            var (sin, cos) = MathF.SinCos(startAngle.Pick(time, chance) * MathF.PI / 180);
            p.up = new Vector2(-sin, cos);
            (p.place, var way) = Begin();
            p.speed = way * startSpeed.Pick(time, chance);
            if (!isWorld)
                continue;

            // Spread over the way that the object flew since the last frame.
            var share = isBurst ? 1 : (i + 1f) / count;
            // Four particles get the shares 0.25, 0.5, 0.75 and 1, which closes the gaps behind a
            // fast object.
            var home = Matrix3x2.Lerp(_lastPlace, now, share);
            p.place = Vector2.Transform(p.place, home);
            p.speed = Vector2.TransformNormal(p.speed, home);
            p.up = Vector2.TransformNormal(p.up, home).Direction();
            // The determinant is the factor for areas, so its root is the one for lengths: a scale
            // of 2 both ways gives 4, and size doubles. Mirroring makes it negative, hence Abs.
            p.size *= MathF.Sqrt(Math.Abs(home.GetDeterminant()));
        }
    }

    /// <summary>A place and a direction of length 1, both in the object's space.</summary>
    private (Vector2 place, Vector2 way) Begin()
    {
        var (sin, cos) = MathF.SinCos((chance * 2 - 1) * spread * MathF.PI / 180);
        var up = new Vector2(-sin, cos);
        switch (shape)
        {
            case ParticleShape.Disc:
            case ParticleShape.Circle:
                var (y, x) = MathF.SinCos(chance * MathF.Tau);
                var way = new Vector2(x, y);
                // The root spreads particles evenly over the area. Without it, half of them would
                // crowd into the inner half of the radius, a quarter of the disc.
                return (way * radius * (shape == ParticleShape.Disc ? MathF.Sqrt(chance) : 1), way);
            case ParticleShape.Box:
                return (new Vector2(chance - 0.5f, chance - 0.5f) * boxSize, up);
            case ParticleShape.Line:
                return (new Vector2((chance * 2 - 1) * radius, 0), up);
            default:
                return (Vector2.Zero, up);
        }
    }

    public override void Draw(Batcher batch)
    {
        if (_count == 0 || sprite.Live() is not { } shown)
            return;
        // Particles of a world system were already transformed in Emit; doing it again would move
        // them twice.
        var home = isWorld ? Matrix3x2.Identity : transform.localToWorld;
        foreach (var layer in shown.layers)
            DrawLayer(batch.Add(_count, layer.texture, sharedMaterial), shown, layer, home);
    }

    private void DrawLayer(Span<Vertex> corners, Sprite shown, SpriteLayer layer, in Matrix3x2 home)
    {
        var (low, high, area) = (layer.low, layer.high, layer.area);
        var isTinted = layer.isTinted || !shown.hasTint;
        var addsLight = layer.isLight || isLight;
        var isAligned = facesWay || stretch > 0;
        var (lowerLeft, lowerRight) = (new Vector2(area.left, area.bottom), new Vector2(area.right, area.bottom));
        var (upperRight, upperLeft) = (new Vector2(area.right, area.top), new Vector2(area.left, area.top));
        var isPlaced = !isWorld;

        for (var i = 0; i < _count; i++)
        {
            ref readonly var p = ref _all[i];
            var step = (int)(p.age * Steps);
            var size = _sizes is null ? p.size : p.size * _sizes[step];
            var up = p.up;
            var length = size;
            if (isAligned)
            {
                var speed = p.speed.Length();
                // A particle at rest has no direction, so it keeps its own up.
                up = speed > 0 ? p.speed / speed : up;
                // Only the length grows, not the width: speed 50 with stretch 0.02 doubles it.
                length *= 1 + speed * stretch;
            }

            var (at, y) = (p.place, up * length);
            var x = new Vector2(up.Y, -up.X) * size;
            if (isPlaced)
            {
                at = Vector2.Transform(at, home);
                x = Vector2.TransformNormal(x, home);
                y = Vector2.TransformNormal(y, home);
            }

            var color = _colors is null ? p.color : p.color * _colors[step];
            // Untinted layers keep their own colours but take the alpha, so that they fade along
            // with the rest.
            var ink = (isTinted ? color : new Color(1, 1, 1, color.a)).Pack(addsLight);
            var left = x * low.X;
            var right = x * high.X;
            var bottom = at + y * low.Y;
            var top = at + y * high.Y;
            var quad = corners.Slice(i * 4, 4);
            quad[0].Set(bottom + left, lowerLeft, Vector2.Zero, ink);
            quad[1].Set(bottom + right, lowerRight, Vector2.UnitX, ink);
            quad[2].Set(top + right, upperRight, Vector2.One, ink);
            quad[3].Set(top + left, upperLeft, Vector2.UnitY, ink);
        }
    }

    /// <summary>
    /// Place, speed and up are in world space if isWorld was set at birth, otherwise in the
    /// object's.
    /// </summary>
    private struct Particle
    {
        public Vector2 place, speed, up;
        public float age, aging, size, spin;
        public Color color;
    }
}
