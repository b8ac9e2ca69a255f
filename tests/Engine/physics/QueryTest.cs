/// <summary>
/// Checks rays, casts and overlap queries against colliders, first in small scenes with known
/// numbers and then against a slow search. For the latter, Make creates a random collider together
/// with a Known, which holds the same form in world coordinates. Known.Distance measures how far a
/// point is from that form, and March turns it into a cast by walking along the ray. Each random
/// test uses a fixed seed, so a failure can be repeated by the index in its message.
/// </summary>
public class QueryTest : EngineTest
{
    /// <summary>
    /// A hexagon 4 wide at its middle and 6 high, convex and counter-clockwise. Many expected
    /// numbers below are read from these corners.
    /// </summary>
    private static readonly Vector2[] _hull = [new(-1, -3), new(1, -3), new(2, 0), new(1, 3), new(-1, 3), new(-2, 0)];

    private static PolygonCollider Hull(Vector2 place, string name = "hull")
    {
        var hull = Add<PolygonCollider>(name);
        hull.points = _hull;
        hull.transform.position = place.WithDepth(0);
        return hull;
    }

    // A fighter above a big ship must hit it; a shell that leaves a ship must pass its own shield from within.
    [Test]
    public void ARayFromInsideHitsAHullAtItsStartAndAShieldAtItsRim()
    {
        Hull(Vector2.Zero);
        Assert.That(Physics2D.Ray(new(0.5f, 1), Vector2.UnitX, 10, -1, out var hit), Is.True);
        // From inside, the hit lies at the start with distance 0, and with no edge crossed the
        // normal is the ray turned round.
        Assert.That((hit.distance, hit.point, hit.normal), Is.EqualTo((0f, new Vector2(0.5f, 1), -Vector2.UnitX)));

        var shield = Add<EdgeCollider>("shield");
        shield.transform.position = new Vector3(50, 0, 0);
        shield.transform.localScale = new Vector3(10, 10, 1);
        shield.edgeRadius = 0.25f;
        Assert.That(Physics2D.Ray(new(50, 0), Vector2.UnitX, 10, -1, out hit), Is.True);
        // The rim lies at 5 after scaling, and the edge radius thickens it inwards by 0.25. That
        // radius isn't scaled with the transform, or the hit would come much earlier.
        Assert.That(hit.distance, Is.EqualTo(4.75f).Within(0.01f));
        Assert.That(Physics2D.Ray(new(50, 0), Vector2.UnitX, 4, -1, out _), Is.False);
        // An edge collider is only its line, so its middle is empty.
        Assert.That(Physics2D.OverlapPoint(new(50, 0), -1) == null, Is.True);
    }

    [Test]
    public void ARayMeetsAThinLineAtItsVeryCorner()
    {
        var line = Add<EdgeCollider>("line");
        line.points = [Vector2.Zero, new(1, -1)];
        Assert.That(Physics2D.Ray(new(0, 4), -Vector2.UnitY, 10, -1, out var hit), Is.True);
        // Only the length of the normal is checked, since a corner has no single direction.
        Assert.That((hit.point, hit.distance, hit.normal.Length()), Is.EqualTo((Vector2.Zero, 4, 1)).Within(0.001f));
    }

    // A blast stays in place: it tells the side of each ship that it happened on.
    [TestCase(5, 0, 2, 0, 1, 0)]
    [TestCase(0.5f, 0, 0.5f, 0, 0, 0)]
    public void ACircleThatStaysTellsTheNearestPoint(float x, float y, float pointX, float pointY, float normalX, float normalY)
    {
        // From (5, 0) the nearest point is the corner (2, 0), 3 away and within the radius of 4,
        // with the normal pointing back to the centre. A centre inside the hull is its own nearest
        // point and has a zero normal.
        Hull(Vector2.Zero);
        var hits = new Hit2D[4];
        Assert.That(Physics2D.CircleCastAll(new(x, y), 4, Vector2.Zero, 0, -1, hits), Is.EqualTo(1));
        Assert.That(hits[0].point.Near(new(pointX, pointY)), Is.True, $"{hits[0].point}");
        Assert.That(hits[0].normal.Near(new(normalX, normalY)), Is.True, $"{hits[0].normal}");
    }

    [Test]
    public void HitsComeNearestFirstAndAFullBufferKeepsTheNearest()
    {
        // Made out of order, so the order of creation can't pass for the order of distance.
        foreach (var x in new[] { 40, 10, 30, 20 })
            Hull(new(x, 0), x.ToString());
        var hits = new Hit2D[3];
        // The direction is 5 long, yet distances count in world units: the hull at 10 begins at 8.
        // Four hulls compete for three places, and the farthest drops out.
        Assert.That(Physics2D.RayAll(Vector2.Zero, new(5, 0), float.PositiveInfinity, -1, hits), Is.EqualTo(3));
        Assert.That(hits.Select(h => h.collider.name), Is.EqualTo(new[] { "10", "20", "30" }));
        Assert.That(hits[0].distance, Is.EqualTo(8).Within(0.001f));
    }

    [Test]
    public void AQueryFindsWhatIsThereAtThisMoment()
    {
        var ship = new SceneObject("ship");
        var hull = Hull(Vector2.Zero);
        hull.transform.SetParent(ship.transform);
        Assert.That(Finds(0), Is.True);

        ship.transform.position = new Vector3(100, 0, 0);
        // No step runs between the changes and the queries in this test, so each query has to take
        // up pending changes itself.
        Assert.That((Finds(0), Finds(100)), Is.EqualTo((false, true)), "moved with its parent");
        hull.sceneObject.layer = 9;
        Assert.That((Finds(100, 1 << 9), Finds(100, 1 << 8)), Is.EqualTo((true, false)), "layer");
        ship.isActive = false;
        Assert.That(Finds(100), Is.False, "inactive");
        ship.transform.position = new Vector3(200, 0, 0);
        ship.isActive = true;
        Assert.That(Finds(200), Is.True, "moved while inactive");
        hull.enabled = false;
        Assert.That(Finds(200), Is.False, "switched off");
        // Contains asks the form alone and doesn't care whether the collider takes part in
        // queries.
        Assert.That(hull.Contains(new(200, 0)), Is.True, "but still to be asked");
        hull.enabled = true;
        // Flattened in X, the hull is a line from (200, -3) to (200, 3), and the point asked for
        // lies on it.
        ship.transform.localScale = new Vector3(0, 1, 1);
        Assert.That(Finds(200), Is.True, "flat, yet in the way");
        ship.transform.localScale = Vector3.Zero;
        Assert.That(Finds(200), Is.False, "scaled to nothing");
        ship.transform.localScale = Vector3.One;
        // Destroy, not DestroyImmediate: the object must be out of the queries before the frame
        // ends.
        ship.Destroy();
        Assert.That(Finds(200), Is.False, "destroyed in this frame");

        static bool Finds(float x, int mask = -1) => Physics2D.OverlapPoint(new(x, 0), mask) != null;
    }

    [Test]
    public void BoundsFollowAtOnceAlsoWhenSwitchedOff()
    {
        var hull = Hull(Vector2.Zero);
        hull.enabled = false;
        Assert.That(hull.bounds.extents, Is.EqualTo(new Vector3(2, 3, 0)));
        hull.transform.localScale = new Vector3(2, 2, 1);
        hull.transform.angle = 90;
        hull.transform.position = new Vector3(7, 0, 5);
        // Extents of (2, 3) double to (4, 6), and the quarter turn swaps them.
        Assert.That((hull.bounds.extents - new Vector3(6, 4, 0)).Length(), Is.LessThan(0.001f));
        // Depth is left out: the transform lies at 5, the centre at 0.
        Assert.That(hull.bounds.center, Is.EqualTo(new Vector3(7, 0, 0)));
        // The tip reaches 7 + 6 = 13 and the side 4 up from the middle, so one point lies just
        // inside and the other just outside.
        Assert.That(hull.Contains(new(12.9f, 0)) && !hull.Contains(new(7, 4.1f)), Is.True);
    }

    [Test]
    public void AHullHasTheFormOfItsDrawing()
    {
        var hull = Add<PolygonCollider>();
        hull.sprite = new Sprite { solids = [_hull, [new(5, 0), new(6, 0), new(6, 1)]] };
        // The copy is asked, not the first hull, so the drawing's form has to survive copying.
        var copy = hull.sceneObject.Copy().Get<PolygonCollider>()!;
        // One point in each of the two solids, and one in the gap between 2 and 5.
        Assert.That(copy.Contains(new(0, 2.9f)) && copy.Contains(new(5.9f, 0.5f)) && !copy.Contains(new(4, 0)), Is.True);
    }

    [Test]
    public void AHullThatIsNotConvexIsTold()
    {
        // The last corner is dented inwards: the outline turns right there and left at the others.
        Add<PolygonCollider>().points = [new(0, 0), new(4, 0), new(4, 4), new(3, 1)];
        Assert.That(Physics2D.OverlapPoint(new(3, 1), -1) == null, Is.True);
        ExpectError("is not convex");
    }

    /// <summary>The form of one collider, worked out in the slowest and plainest way.</summary>
    private record Known(Collider2D collider, Vector2[][] pieces, float radius)
    {
        /// <summary>
        /// Gives 0 for a point inside or on the form, otherwise the way to its nearest edge less
        /// the radius.
        /// </summary>
        public float Distance(Vector2 point)
        {
            var best = float.MaxValue;
            foreach (var piece in pieces)
            {
                // The number of corners tells the kind: one is the centre of a disc, two are a
                // line without an inside, three or more are a solid.
                if (piece.Length > 2 && IsInside(piece, point))
                    return 0;
                for (var i = 0; i < piece.Length; i++)
                {
                    var (a, b) = (piece[i], piece[(i + 1) % piece.Length]);
                    // The nearest point of an edge as a share of its length, held between its
                    // ends. A single point is joined to itself, so a equals b and the division by
                    // zero has to be avoided.
                    var share = a == b ? 0 : Math.Clamp(Vector2.Dot(point - a, b - a) / (b - a).LengthSquared(), 0, 1);
                    best = Math.Min(best, (a + (b - a) * share - point).Length());
                }
            }

            return Math.Max(0, best - radius);
        }

        /// <summary>
        /// Counts the edges crossed by a line going right from the point; an odd count means
        /// inside.
        /// </summary>
        private static bool IsInside(Vector2[] piece, Vector2 point)
        {
            var inside = false;
            for (int i = 0, j = piece.Length - 1; i < piece.Length; j = i++)
                if (piece[i].Y > point.Y != piece[j].Y > point.Y
                    && point.X < (piece[j].X - piece[i].X) * (point.Y - piece[i].Y) / (piece[j].Y - piece[i].Y) + piece[i].X)
                    inside = !inside;
            return inside;
        }
    }

    [Test]
    public void RandomQueriesAgreeWithASlowSearch()
    {
        var random = new Random(5);
        var all = Enumerable.Range(0, 100).Select(i => Make(random, i)).ToList();
        // Room for every collider, so no hit is lost to a full buffer.
        var hits = new Hit2D[100];
        for (var i = 0; i < 1000; i++)
        {
            var from = Somewhere(random);
            var way = new Vector2(Number(random, -1, 1), Number(random, -1, 1)).Direction();
            // Every tenth cast may cross the whole field and beyond; the others stay short.
            var length = Number(random, 0, i % 10 == 0 ? 400 : 30);
            // Every other query has radius 0 and so tests plain points and rays.
            var radius = i % 2 == 0 ? 0 : Number(random, 0, 6);
            // The lowest bit is always set, so the mask is never empty.
            var mask = random.Next() | 1;
            var seen = all.Where(k => k.collider.isActiveAndEnabled && (mask & 1 << k.collider.sceneObject.layer) != 0).ToList();

            var touched = seen.Where(k => k.Distance(from) <= radius).ToList();
            var found = Physics2D.OverlapCircle(from, radius, mask);
            Assert.That(found == null, Is.EqualTo(touched.Count == 0), $"circle {i}");
            // Several colliders may touch the circle, and any one of them is a right answer.
            Assert.That(found == null || touched.Exists(k => k.collider == found), Is.True, $"circle {i}");

            var count = Physics2D.CircleCastAll(from, radius, way, length, mask, hits);
            foreach (var known in seen)
            {
                var (distance, nearest) = March(known, from, way, length, radius);
                var hit = Array.FindIndex(hits, 0, count, h => h.collider == known.collider);
                // Where both sides see a hit the distances must agree. Where only one does, the
                // closest approach must equal the radius to within 0.01, so that rounding alone
                // can decide.
                if (hit >= 0 && distance <= length)
                    Assert.That(hits[hit].distance, Is.EqualTo(distance).Within(0.1f), $"cast {i}");
                else if (hit >= 0 != distance <= length)
                    Assert.That(nearest, Is.EqualTo(radius).Within(0.01f), $"cast {i} may only differ where it grazes");
            }

            // The single cast must give exactly the first entry of the sorted list.
            var isHit = Physics2D.CircleCast(from, radius, way, length, mask, out var first);
            Assert.That((isHit, isHit ? first.distance : 0), Is.EqualTo((count > 0, count > 0 ? hits[0].distance : 0)), $"first hit {i}");
        }
    }

    [Test]
    public void RandomBoxesAgreeWithASlowSearch()
    {
        var random = new Random(6);
        var all = Enumerable.Range(0, 100).Select(i => Make(random, i)).ToList();
        for (var i = 0; i < 100; i++)
        {
            var (center, angle) = (Somewhere(random), Number(random, 0, 360));
            var size = new Vector2(Number(random, 1, 20), Number(random, 1, 20));
            var turn = Matrix3x2.CreateRotation(angle * MathF.PI / 180);
            var nearest = float.MaxValue;
            // Samples the box on a grid of 21 by 21 points, edges included.
            for (var x = 0; x <= 20; x++)
                for (var y = 0; y <= 20; y++)
                    foreach (var known in all.Where(k => k.collider.isActiveAndEnabled))
                        nearest = Math.Min(nearest, known.Distance(center + Vector2.Transform(size * new Vector2(x / 20f - 0.5f, y / 20f - 0.5f), turn)));

            var found = Physics2D.OverlapBox(center, size, angle, -1) != null;
            // Sides are at most 20 long, so samples lie at most 1 apart and any point of the box
            // is within about 0.71 of one. More than 1 from every sample therefore means no
            // overlap; values between 0 and 1 prove nothing and are passed over.
            if (nearest == 0)
                Assert.That(found, Is.True, $"box {i}");
            else if (nearest > 1)
                Assert.That(found, Is.False, $"box {i}");
        }
    }

    /// <summary>Goes on by the free distance until it touches; also tells how near it came.</summary>
    private static (float distance, float nearest) March(Known known, Vector2 from, Vector2 way, float length, float radius)
    {
        var nearest = float.MaxValue;
        var at = 0f;
        for (var i = 0; i < 500 && at <= length; i++)
        {
            var free = known.Distance(from + way * at);
            nearest = Math.Min(nearest, free);
            // At the start only a real touch counts, as in an overlap query. Later a small margin
            // is needed, because the steps only creep up to the surface.
            if (free <= radius + (at == 0 ? 0 : 0.0005f))
                return (at, nearest);
            // Nothing lies nearer than free, so the circle can move by free less its radius: 10
            // free with radius 2 allows 8. The smallest step keeps it going along a surface it
            // grazes.
            at += Math.Max(free - radius, 0.0005f);
        }

        // A miss has an endless distance. The end of the way is measured too, since the last step
        // may have jumped past it.
        return (float.MaxValue, Math.Min(nearest, known.Distance(from + way * length)));
    }

    /// <summary>
    /// The order of the random calls is part of the test: one more or one fewer changes every
    /// collider and query that follows.
    /// </summary>
    private static Known Make(Random random, int index)
    {
        var thing = new SceneObject(index.ToString()) { layer = random.Next(32) };
        // Every fifth one is mirrored in X, which also reverses the direction of its corners.
        var scale = new Vector3(Number(random, 0.5f, 3) * (index % 5 == 0 ? -1 : 1), Number(random, 0.5f, 3), 1);
        thing.transform.localScale = scale;
        thing.transform.angle = Number(random, 0, 360);
        // One hull lies far outside the field in which queries start.
        var place = index == 7 ? new Vector2(9999, 9999) : Somewhere(random);
        thing.transform.position = place.WithDepth(0);

        Known known;
        switch (index % 3)
        {
            case 0:
                var disc = thing.Add<CircleCollider>();
                disc.radius = Number(random, 0.2f, 4);
                disc.offset = new Vector2(1, 0);
                // A disc stays round under uneven scale and takes the larger one. It is worked out
                // here because the end of the method changes only the pieces; Y is never negative,
                // so X alone needs Abs.
                known = new Known(disc, [[disc.offset]], disc.radius * Math.Max(Math.Abs(scale.X), scale.Y));
                break;
            case 1:
                var hull = thing.Add<PolygonCollider>();
                hull.pieces = [_hull, [new(-1, 3), new(1, 3), new(0, 8)]];
                known = new Known(hull, hull.pieces, 0);
                break;
            default:
                var shield = thing.Add<EdgeCollider>();
                // The first corner is repeated to close the line, which matches the six separate
                // edges given to Known.
                shield.points = [.. _hull, _hull[0]];
                shield.edgeRadius = 0.3f;
                known = new Known(shield, [.. _hull.Select((p, i) => new[] { p, _hull[(i + 1) % 6] })], 0.3f);
                break;
        }

        // Every eleventh is switched off, beginning with 0, and the searches have to leave it out.
        known.collider.enabled = index % 11 != 0;
        var (sin, cos) = MathF.SinCos(thing.transform.angle * MathF.PI / 180);
        return known with
        {
            pieces = [.. known.pieces.Select(piece => piece.Select(p =>
                place + new Vector2(cos * p.X * scale.X - sin * p.Y * scale.Y, sin * p.X * scale.X + cos * p.Y * scale.Y)).ToArray())],
        };
    }

    private static Vector2 Somewhere(Random random) => new(Number(random, -70, 70), Number(random, -70, 70));

    private static float Number(Random random, float low, float high) => low + (high - low) * random.NextSingle();
}
