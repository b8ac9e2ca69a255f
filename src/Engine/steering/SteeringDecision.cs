using System.Runtime.InteropServices;

/// <summary>
/// Weighs the ways round what is in the way. Each way is tried in thought: who flies straight on, while the others keep
/// their course, passes each of them at some distance after some time; too near and too soon is danger.
/// </summary>
internal sealed class SteeringDecision
{
    /// <summary>Degrees off the wished course, finer where it matters more. Nobody turns back: that only ties knots.</summary>
    private static readonly float[] _ways = [0, -6, 6, -12, 12, -20, 20, -30, 30, -42, 42, -56, 56, -72, 72, -90, 90];

    private const float CrossingSpeed = 1, CruisingSpeed = 5;

    /// <summary>A ship waits for no other that is smaller than this share of itself: its own escorts would keep it from going anywhere.</summary>
    private const float Equal = 0.75f;

    private readonly List<Obstacle> _obstacles = [];
    private Pilot _pilot;
    private float _speed;
    private SceneObject? _goal;
    private float _goalDistance;

    /// <summary>Where the neighbours draw or push the ship.</summary>
    public Vector2 pull { get; private set; }

    /// <summary>
    /// Nearer than <c>reach</c> is a collision, farther than <c>reach</c> + <c>margin</c> is no matter. Where courses cross, it may go first,
    /// or be the one who waits.
    /// </summary>
    private record struct Obstacle(Vector2 way, Vector2 velocity, float reach, float margin, float horizon, float weight, bool isWaiting, bool goesFirst, bool waits);

    /// <summary>The goal itself is nothing to avoid, and what lies behind it is no concern.</summary>
    public void Begin(in Pilot pilot, SceneObject? goal, float goalDistance)
    {
        _pilot = pilot;
        _goal = goal;
        _goalDistance = goalDistance;
        _speed = Math.Max(pilot.velocity.Length(), 2);
        _obstacles.Clear();
        pull = Vector2.Zero;
    }

    public void Pull(Vector2 way) => pull += way;

    public void Avoid(in Percept other, float range, float weight, bool givesWay)
    {
        if (ReferenceEquals(other.thing, _goal))
            return;
        // The radius goes round the whole hull, but ships are longer than wide and mostly pass side by side.
        var room = _pilot.radius + other.radius;
        // Only behind those who go the same way: two that face each other would wait for ever.
        var isQueue = other.isWaiting && Vector2.Dot(other.thing.transform.up, _pilot.heading) > 0.7f;
        _obstacles.Add(new Obstacle(other.place - _pilot.place, other.velocity, room * 0.75f, room * 0.5f + 0.5f, range / _speed, weight, isQueue,
            goesFirst: givesWay && other.radius >= _pilot.radius * Equal, waits: givesWay && _pilot.radius >= other.radius * Equal));
    }

    /// <summary>The best way, in degrees off the wished one. The steadier the pilot, the less he departs from his last one.</summary>
    public float Detour(Vector2 wish, float last, float steadiness)
    {
        if (_obstacles.Count == 0)
            return 0;
        foreach (ref var obstacle in CollectionsMarshal.AsSpan(_obstacles))
            obstacle.weight *= RightOfWay(wish, obstacle);
        var best = last;
        var lowest = Cost(wish, last, last, steadiness);
        foreach (var way in _ways)
            Try(way);
        for (var step = 4f; step >= 1; step /= 2)
        {
            var middle = best;
            Try(middle - step);
            Try(middle + step);
        }

        return best;

        void Try(float way)
        {
            var cost = Cost(wish, way, last, steadiness);
            if (cost < lowest)
            {
                lowest = cost;
                best = way;
            }
        }
    }

    /// <summary>
    /// Who comes from the right goes first, and the other one waits, as do those behind him. If both gave way by turning, they would push
    /// each other along for ever.
    /// </summary>
    public bool MustWait(Vector2 wish)
    {
        foreach (ref readonly var obstacle in CollectionsMarshal.AsSpan(_obstacles))
        {
            if (!obstacle.goesFirst)
                continue;
            var (ahead, aside) = (Vector2.Dot(obstacle.way, wish), Vector2.Cross(wish, obstacle.way));
            if (obstacle.isWaiting)
            {
                if (ahead > 0 && ahead < obstacle.reach * 2 && Math.Abs(aside) < obstacle.reach / 2)
                    return true;
                continue;
            }

            // How fast he comes over from the right, and where and when he will be before the bow.
            var closing = Vector2.Cross(wish, obstacle.velocity);
            if (closing < CrossingSpeed || closing < obstacle.velocity.Length() * 0.6f)
                continue;
            var hisTime = -aside / closing;
            var distance = ahead + Vector2.Dot(obstacle.velocity, wish) * hisTime;
            if (distance > obstacle.reach && distance < _goalDistance && hisTime > -obstacle.reach / closing
                && hisTime < (distance + obstacle.reach) / CruisingSpeed)
                return true;
        }

        return false;
    }

    /// <summary>Whoever comes from the left and is still far enough away will wait.</summary>
    private static float RightOfWay(Vector2 wish, in Obstacle obstacle) =>
        obstacle.waits
        && Vector2.Cross(wish, obstacle.velocity) < -Math.Max(CrossingSpeed, obstacle.velocity.Length() * 0.6f)
        && obstacle.way.Length() > obstacle.reach * 1.5f
            ? 0.1f
            : 1;

    private float Cost(Vector2 wish, float way, float last, float steadiness)
    {
        var direction = wish.Turned(way);
        // To come back to the wished course is free; to swerve farther, or to the other side, needs a reason.
        var swerve = way * last > 0 ? Math.Max(0, Math.Abs(way) - Math.Abs(last)) : Math.Abs(way);
        var cost = (1 - Vector2.Dot(wish, direction)) / 2 + steadiness * swerve / 180;
        // Who meets head-on gives way to the right, both of them.
        if (way > 0)
            cost += 0.1f;

        // A ship is slow to turn: until it points that way, it is carried on along its old heading, at half its speed.
        var turning = _pilot.heading.AngleTo(direction) / _pilot.turnRate;
        var carried = (_pilot.heading - direction) * (_speed * turning / 4);

        float worst = 0, all = 0;
        foreach (ref readonly var obstacle in CollectionsMarshal.AsSpan(_obstacles))
        {
            var danger = Danger(obstacle, direction, carried);
            worst = Math.Max(worst, danger);
            all += danger;
        }

        // Mostly the worst one counts. If all did, a ship would fly around a whole fleet instead of through its gaps.
        return cost + 0.45f * worst + 0.15f * all;
    }

    private float Danger(in Obstacle obstacle, Vector2 direction, Vector2 carried)
    {
        var motion = direction * _speed - obstacle.velocity;
        var way = obstacle.way - carried;
        var closing = Vector2.Dot(way, motion);
        if (closing <= 0)
            return 0;
        var when = closing / motion.LengthSquared();
        if (when * _speed > _goalDistance + obstacle.reach)
            return 0;
        var miss = (way - motion * when).Length() - obstacle.reach;
        if (miss >= obstacle.margin)
            return 0;
        var untilThen = Math.Max(0, obstacle.way.Length() - obstacle.reach) / motion.Length();
        var urgency = Math.Max(0, 1 - untilThen / obstacle.horizon);
        // Right through the middle is worse than a scratch, so that there is always a better side.
        return obstacle.weight * urgency * (obstacle.margin - miss) / obstacle.margin;
    }
}
