/// <summary>A point where two pieces overlap, or nearly do; the normal points from the first to the second. Below 0 the depth is a gap.</summary>
internal record struct Overlap(Vector2 point, Vector2 normal, float depth);

/// <summary>Where and how deep two pieces overlap: at most two points, the ends of the side they press against.</summary>
internal sealed partial class Shape
{
    /// <summary>Counts gaps up to <paramref name="ahead"/> too, for hulls that are about to meet.</summary>
    public int FindOverlap(int mine, Shape other, int theirs, float ahead, Span<Overlap> found)
    {
        var reach = radius + other.radius;
        var near = reach + ahead;
        var own = DeepestSide(this, mine, other, theirs, out var ownSide);
        if (own > near)
            return 0;
        var foreign = DeepestSide(other, theirs, this, mine, out var foreignSide);
        if (foreign > near)
            return 0;

        var areBothDiscs = pieces[mine].count == 1 && other.pieces[theirs].count == 1;
        var count = 0;
        // A hair's breadth in favour of one side, so that the choice does not flicker.
        if (!areBothDiscs && (reach == 0 || Math.Max(own, foreign) <= 0))
            count = foreign > own + 0.001f
                ? FindSideOverlap(other, theirs, foreignSide, this, mine, reach, near, -1, found)
                : FindSideOverlap(this, mine, ownSide, other, theirs, reach, near, 1, found);
        // Corner to corner, or touching with their roundings only: the nearest points tell the normal.
        return count > 0 ? count : FindRoundOverlap(mine, other, theirs, reach, near, found);
    }

    private int FindRoundOverlap(int mine, Shape other, int theirs, float reach, float near, Span<Overlap> found)
    {
        var best = float.MaxValue;
        Vector2 from = default, to = default;
        for (var i = pieces[mine].first; i < pieces[mine].end; i++)
        {
            var distance = other.DistanceSquared(theirs, points[i], out var nearest);
            if (distance < best)
            {
                best = distance;
                from = points[i];
                to = nearest;
            }
        }

        for (var i = other.pieces[theirs].first; i < other.pieces[theirs].end; i++)
        {
            var distance = DistanceSquared(mine, other.points[i], out var nearest);
            if (distance < best)
            {
                best = distance;
                from = nearest;
                to = other.points[i];
            }
        }

        if (best > near * near)
            return 0;
        var normal = best > 0 ? (to - from) / MathF.Sqrt(best) : Vector2.UnitY;
        found[0] = new Overlap(from + normal * radius, normal, reach - MathF.Sqrt(best));
        return 1;
    }

    /// <summary>The other piece's side that faces this one, cut to its length.</summary>
    private static int FindSideOverlap(Shape shape, int piece, int side, Shape other, int otherPiece, float reach, float near, int sign, Span<Overlap> found)
    {
        var (a, b) = shape.Side(piece, side);
        var length = (b - a).Length();
        var along = (b - a) / length;
        var normal = new Vector2(along.Y, -along.X);

        ref readonly var facing = ref other.pieces[otherPiece];
        var best = float.MaxValue;
        var (c, d) = (other.points[facing.first], other.points[facing.first]);
        for (var i = facing.first; i < facing.end && facing.count > 1; i++)
        {
            var (from, to) = other.Side(otherPiece, i);
            var turn = Vector2.Dot(new Vector2(to.Y - from.Y, from.X - to.X).Direction(), normal);
            if (turn < best)
            {
                best = turn;
                c = from;
                d = to;
            }
        }

        var (start, end) = (Vector2.Dot(c - a, along), Vector2.Dot(d - a, along));
        if (Math.Max(start, end) < 0 || Math.Min(start, end) > length)
            return 0;
        var (startHeight, endHeight) = (Vector2.Dot(c - a, normal), Vector2.Dot(d - a, normal));
        var count = 0;
        for (var i = 0; i < 2; i++)
        {
            var (at, height) = i == 0 ? (start, startHeight) : (end, endHeight);
            var cut = Math.Clamp(at, 0, length);
            if (cut != at && Math.Abs(end - start) > 0.00001f)
                height = startHeight + (endHeight - startHeight) * (cut - start) / (end - start);
            if (height <= near)
                found[count++] = new Overlap(a + along * cut + normal * height, normal * sign, reach - height);
            if (facing.count == 1)
                break;
        }

        return count;
    }

    /// <summary>The side of a piece that the other one lies farthest outside of; below 0 it is inside of all of them.</summary>
    private static float DeepestSide(Shape shape, int piece, Shape other, int otherPiece, out int side)
    {
        side = -1;
        var best = float.MinValue;
        ref readonly var sides = ref shape.pieces[piece];
        ref readonly var corners = ref other.pieces[otherPiece];
        for (var i = sides.first; i < sides.end && sides.count > 1; i++)
        {
            var (a, b) = shape.Side(piece, i);
            var outward = new Vector2(b.Y - a.Y, a.X - b.X).Direction();
            var nearest = float.MaxValue;
            for (var k = corners.first; k < corners.end; k++)
                nearest = Math.Min(nearest, Vector2.Dot(outward, other.points[k] - a));
            if (nearest > best)
            {
                best = nearest;
                side = i;
            }
        }

        return best;
    }

    private (Vector2 from, Vector2 to) Side(int piece, int corner) =>
        (points[corner], points[corner + 1 == pieces[piece].end ? pieces[piece].first : corner + 1]);
}
