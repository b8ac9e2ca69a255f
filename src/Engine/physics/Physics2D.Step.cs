/// <summary>The fixed step: forces, overlaps, impulses, new places.</summary>
public static partial class Physics2D
{
    private const int Rounds = 6;

    /// <summary>As far as two fast ships come nearer in one step.</summary>
    private const float Ahead = 0.4f;

    private static readonly List<Body2D> _bodies = [];
    private static readonly List<ContactReporter> _reporters = [];
    private static Push[] _pushes = new Push[64];
    private static Vector2[] _shifts = new Vector2[64];
    private static int _pushCount;

    internal static void Add(Body2D body) => _bodies.Add(body);

    internal static void Remove(Body2D body) => _bodies.Remove(body);

    internal static void Add(ContactReporter reporter) => _reporters.Add(reporter);

    internal static void Remove(ContactReporter reporter) => _reporters.Remove(reporter);

    /// <summary>Before the fixed hooks: bodies stand exactly where the last step left them.</summary>
    internal static void BeginStep()
    {
        foreach (var body in _bodies)
        {
            body.Settle();
            body.Show(1);
        }
    }

    internal static void Step()
    {
        if (isPaused)
        {
            foreach (var body in _bodies)
                body.Rest();
            return;
        }

        for (var i = 0; i < _bodies.Count; i++)
        {
            _bodies[i].index = i;
            _bodies[i].Settle();
            _bodies[i].Accelerate(EngineTime.fixedDeltaTime);
        }

        Settle();
        FindPushes();
        var pushes = _pushes.AsSpan(0, _pushCount);
        foreach (ref var push in pushes)
            push.Prepare(EngineTime.fixedDeltaTime);
        foreach (var reporter in _reporters)
            reporter.Look(pushes);

        for (var round = 0; round < Rounds; round++)
            foreach (ref var push in pushes)
                push.Solve();

        if (_shifts.Length < _bodies.Count)
            _shifts = new Vector2[_bodies.Count * 2];
        Array.Clear(_shifts);
        Separate(pushes);

        foreach (var body in _bodies)
        {
            body.Move(EngineTime.fixedDeltaTime, _shifts[body.index]);
            body.Show(1);
        }

        // Or the last ships that met would keep the memory of their battle.
        pushes.Clear();

        // Handlers may add and remove whatever they like: the bodies are done.
        for (var i = _reporters.Count - 1; i >= 0; i--)
            if (i < _reporters.Count)
                _reporters[i].Tell();
    }

    /// <summary>The pushes of two hulls follow each other in the list.</summary>
    private static void Separate(Span<Push> pushes)
    {
        for (int from = 0, to; from < pushes.Length; from = to)
        {
            for (to = from + 1; to < pushes.Length && pushes[to].IsOfSameHulls(pushes[from]);)
                to++;
            var pair = pushes[from..to];
            if (AreHooked(pair))
                pair[0].Unhook(_shifts);
            else
                foreach (ref var push in pair)
                    push.Separate(_shifts);
        }
    }

    /// <summary>Wings that lie in each other's notches are pushed to both sides, and would hold each other for ever.</summary>
    private static bool AreHooked(ReadOnlySpan<Push> pair)
    {
        const float deep = 0.5f;
        for (var i = 0; i < pair.Length; i++)
            for (var j = i + 1; j < pair.Length; j++)
                if (pair[i].depth > deep && pair[j].depth > deep && Vector2.Dot(pair[i].normal, pair[j].normal) < 0)
                    return true;
        return false;
    }

    /// <summary>After all steps of a frame: bodies stand where they are drawn, between the last two steps.</summary>
    internal static void EndSteps()
    {
        foreach (var body in _bodies)
        {
            body.Settle();
            body.Show(EngineTime.stepShare);
        }
    }

    /// <summary>Whether these two press against each other: same layers, no triggers, and at least one of them a body.</summary>
    internal static bool DoPush(Collider2D a, Collider2D b)
    {
        if (a.isTrigger || b.isTrigger || (_collisions[a.sceneObject.layer] & 1 << b.sceneObject.layer) == 0)
            return false;
        if (a.body != null && b.body != null)
            return a.body != b.body;
        var wall = a.body == null ? a : b;
        return (a.body != null || b.body != null) && (wallLayers & 1 << wall.sceneObject.layer) != 0;
    }

    internal static int CollisionsOf(Collider2D collider) => _collisions[collider.sceneObject.layer];

    internal static GridWalk Around(Shape shape, int mask) =>
        new(_grid, shape.min - new Vector2(Ahead), shape.max + new Vector2(Ahead), mask);

    private static void FindPushes()
    {
        _pushCount = 0;
        foreach (var body in _bodies)
            foreach (var collider in body.colliders)
            {
                if (!collider.isActiveAndEnabled)
                    continue;
                var shape = collider.Settled();
                var walk = Around(shape, _collisions[collider.sceneObject.layer]);
                while (walk.MoveNext())
                {
                    var other = walk.current.collider;
                    // Of two bodies the first in the list finds the pair.
                    if (DoPush(collider, other) && !(other.body is { } second && second.index < body.index) && !other.isGone)
                        FindPushes(shape, walk.current, body, other.body);
                }
            }
    }

    private static void FindPushes(Shape a, Shape b, Body2D first, Body2D? second)
    {
        Span<Overlap> found = stackalloc Overlap[2];
        var ahead = new Vector2(Ahead);
        for (var i = 0; i < a.pieces.Length; i++)
            for (var j = 0; j < b.pieces.Length; j++)
            {
                if (!Shape.Overlap(a.pieces[i].min - ahead, a.pieces[i].max + ahead, b.pieces[j].min, b.pieces[j].max))
                    continue;
                var count = a.FindOverlap(i, b, j, Ahead, found);
                for (var k = 0; k < count; k++)
                {
                    if (_pushCount == _pushes.Length)
                        Array.Resize(ref _pushes, _pushCount * 2);
                    _pushes[_pushCount++] = new Push
                    {
                        firstShape = a, secondShape = b, first = first, second = second,
                        point = found[k].point, normal = found[k].normal, depth = found[k].depth,
                    };
                }
            }
    }
}
