/*
 * Turns a counter-clockwise body and its clockwise holes into convex polygons. Pieces links the
 * holes to the body by two-way cuts, so that one loop remains, and Triangles clips ears off that
 * loop. Then pairs of pieces give way to their common hull, the cheapest pair first, until no pair
 * stays below the limit. The steps share the sign of Turn, which is positive for a left turn with
 * +Y up.
 */
using System.Numerics;

/// <summary>Cuts a polygon with holes into convex pieces: triangles first, then joined as long as little emptiness comes in.</summary>
internal static class ConvexSplit
{
    private const int MostCorners = 8;

    /// <summary>Pieces may cover up to this much emptiness, in square units, if that saves others.</summary>
    public static List<Vector2[]> Pieces(List<Vector2> body, List<List<Vector2>> holes, float waste)
    {
        foreach (var hole in holes.OrderByDescending(hole => hole.Max(p => p.X)))
            body = Bridge(body, hole, holes);
        var pieces = Triangles(body);
        while (true)
        {
            // The limit is the first value to beat, so an empty array left in both means that no
            // pair was cheap enough.
            var best = (waste, i: 0, k: 0, both: Array.Empty<Vector2>());
            for (var i = 0; i < pieces.Count; i++)
                for (var k = i + 1; k < pieces.Count; k++)
                {
                    var both = Hull([.. pieces[i], .. pieces[k]]);
                    // The emptiness that the hull adds: unit squares side by side give 2 - 1 - 1 =
                    // 0, and two that touch at a corner give 3 - 1 - 1 = 1.
                    var empty = Outline.Area(both) - Outline.Area(pieces[i]) - Outline.Area(pieces[k]);
                    if (both.Length <= MostCorners && empty < best.waste)
                        best = (empty, i, k, both);
                }

            if (best.both.Length == 0)
                return pieces;
            pieces[best.i] = best.both;
            // k is greater than i, so removing it leaves the joined piece at its index.
            pieces.RemoveAt(best.k);
        }
    }

    /// <summary>Cuts from the body to a hole and back, at the shortest place that crosses nothing, so that one loop remains.</summary>
    private static List<Vector2> Bridge(List<Vector2> body, List<Vector2> hole, List<List<Vector2>> holes)
    {
        var cuts = from b in Enumerable.Range(0, body.Count)
                   from h in Enumerable.Range(0, hole.Count)
                   orderby Vector2.DistanceSquared(body[b], hole[h])
                   select (b, h);
        // First throws if no cut is free, and PictureBuild.Draw reports that as a fault of the
        // file.
        var (at, to) = cuts.First(cut => !Crosses(body, body[cut.b], hole[cut.h]) && !holes.Exists(other => Crosses(other, body[cut.b], hole[cut.h])));
        // Both ends of the cut appear twice: a body of 4 points and a hole of 3 give 9.
        return [.. body[..(at + 1)], .. hole[to..], .. hole[..(to + 1)], .. body[at..]];
    }

    /// <summary>
    /// Touching doesn't count, because a cut starts and ends on corners of the loops tested.
    /// </summary>
    private static bool Crosses(List<Vector2> loop, Vector2 a, Vector2 b)
    {
        for (var i = 0; i < loop.Count; i++)
        {
            var (c, d) = (loop[i], loop[(i + 1) % loop.Count]);
            if (Turn(a, b, c) * Turn(a, b, d) < 0 && Turn(c, d, a) * Turn(c, d, b) < 0)
                return true;
        }

        return false;
    }

    private static List<Vector2[]> Triangles(List<Vector2> loop)
    {
        var rest = new List<Vector2>(loop);
        var triangles = new List<Vector2[]>();
        while (rest.Count > 3)
        {
            var ear = Enumerable.Range(0, rest.Count).Where(i => IsEar(rest, i)).DefaultIfEmpty(-1)
                .MaxBy(i => i < 0 ? 0 : Roundness(rest[(i + rest.Count - 1) % rest.Count], rest[i], rest[(i + 1) % rest.Count]));

            if (ear < 0)
                break;
            triangles.Add([rest[(ear + rest.Count - 1) % rest.Count], rest[ear], rest[(ear + 1) % rest.Count]]);
            rest.RemoveAt(ear);
        }

        triangles.Add([.. rest]);
        // Turn is twice the area, so this drops triangles of 0.005 square units or less, such as
        // flat ears.
        return triangles.FindAll(t => t.Length == 3 && Turn(t[0], t[1], t[2]) > 0.01f);
    }

    /// <summary>
    /// Points equal to a corner are passed over, because a cut puts the same position into the loop
    /// twice.
    /// </summary>
    private static bool IsEar(List<Vector2> loop, int i)
    {
        var (a, b, c) = (loop[(i + loop.Count - 1) % loop.Count], loop[i], loop[(i + 1) % loop.Count]);
        return Turn(a, b, c) >= 0 && !loop.Exists(p => p != a && p != b && p != c && Turn(a, b, p) >= 0 && Turn(b, c, p) >= 0 && Turn(c, a, p) >= 0);
    }

    /// <summary>
    /// Twice the area over the sum of the squared sides, which favours compact ears over slivers: a
    /// right triangle with two sides of 1 gets about 1 / 4. The inner 0.001 prevents a division by
    /// zero.
    /// </summary>
    private static float Roundness(Vector2 a, Vector2 b, Vector2 c) =>
        Turn(a, b, c) / (Vector2.DistanceSquared(a, b) + Vector2.DistanceSquared(b, c) + Vector2.DistanceSquared(c, a) + 0.001f) + 0.001f;

    private static Vector2[] Hull(Vector2[] points)
    {
        var sorted = points.Distinct().OrderBy(p => p.X).ThenBy(p => p.Y).ToArray();
        return [.. Half(sorted), .. Half(sorted.Reverse())];

        static List<Vector2> Half(IEnumerable<Vector2> points)
        {
            var half = new List<Vector2>();
            foreach (var p in points)
            {
                while (half.Count > 1 && Turn(half[^2], half[^1], p) <= 0)
                    half.RemoveAt(half.Count - 1);
                half.Add(p);
            }

            // The last point of one half is the first of the other.
            half.RemoveAt(half.Count - 1);
            return half;
        }
    }

    private static float Turn(Vector2 a, Vector2 b, Vector2 c) => (b.X - a.X) * (c.Y - a.Y) - (b.Y - a.Y) * (c.X - a.X);
}
