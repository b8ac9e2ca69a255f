/// <summary>Rays and moving circles against the pieces.</summary>
internal sealed partial class Shape
{
    /// <summary>
    /// Where a ray, or a circle with a radius, first meets the shape within <paramref name="length"/>.
    /// What it touches at its start counts, at distance 0.
    /// </summary>
    public bool Cast(Vector2 from, Vector2 direction, float length, float circle, out Hit2D hit)
    {
        // The distance starts at the full length and shrinks with each hit, so later pieces only
        // have to be searched up to the best hit so far.
        hit = new Hit2D { distance = length };
        var isHit = false;
        var touching = float.MaxValue;
        var grown = new Vector2(circle);
        for (var i = 0; i < pieces.Length; i++)
        {
            ref readonly var piece = ref pieces[i];
            var to = from + direction * hit.distance;
            if (!Overlap(Vector2.Min(from, to) - grown, Vector2.Max(from, to) + grown, piece.min, piece.max))
                continue;

            // Without any radius the sides alone decide, and clipping also finds a start inside
            // the polygon.
            if (piece.count > 2 && circle + radius == 0)
            {
                if (CastAtPolygon(piece, from, direction, ref hit))
                    isHit = true;
                continue;
            }

            var distance = DistanceSquared(i, from, out var nearest);
            if (distance <= (circle + radius) * (circle + radius))
            {
                isHit = true;
                // At distance 0 no later piece can be met sooner, but the loop goes on, since one
                // nearer to the start may give a better point and normal.
                hit.distance = 0;
                if (distance >= touching)
                    continue;
                // The nearest point of the nearest piece, so that a blast hits the side it happened on.
                touching = distance;
                (hit.point, hit.normal) = Surface(from, direction, nearest, MathF.Sqrt(distance));
            }
            else if (hit.distance > 0 && CastAtRounded(piece, from, direction, circle + radius, ref hit))
            {
                isHit = true;
                // The distance is that of the circle's middle; the point lies one circle radius
                // further in. A circle of radius 1 going right from x = 0 to a wall at x = 5 stops
                // at distance 4 and touches at 5.
                hit.point = from + direction * hit.distance - hit.normal * circle;
            }
        }

        hit.collider = collider;
        return isHit;
    }

    /// <summary>
    /// A start within the shape's own radius has no side to face, so it is the point itself, with
    /// the normal against the way. Otherwise the point is moved from the nearest one out to the
    /// rounded surface.
    /// </summary>
    private (Vector2 point, Vector2 normal) Surface(Vector2 from, Vector2 direction, Vector2 nearest, float distance)
    {
        if (distance <= radius || distance == 0)
            return (from, -direction);
        var normal = (from - nearest) / distance;
        return (nearest + normal * radius, normal);
    }

    /// <summary>Clips the ray by the sides of the polygon.</summary>
    private bool CastAtPolygon(in Piece piece, Vector2 from, Vector2 direction, ref Hit2D hit)
    {
        // The ray is inside the polygon between these two distances. As the far end starts at the
        // best hit so far, a polygon that is met later fails.
        float enter = 0, leave = hit.distance;
        var normal = Vector2.Zero;
        var a = points[piece.end - 1];
        for (var i = piece.first; i < piece.end; i++)
        {
            var b = points[i];
            // Points outwards only for counter-clockwise corners. It keeps the length of the side,
            // which cancels out in the division below.
            var outward = new Vector2(b.Y - a.Y, a.X - b.X);
            var gap = Vector2.Dot(outward, a - from);
            var speed = Vector2.Dot(outward, direction);
            a = b;
            if (speed == 0)
            {
                // The ray runs along this side: outside of it, it can never get in.
                if (gap < 0)
                    return false;
                continue;
            }

            // Against the outward direction the ray enters through a side, with it the ray leaves.
            // For a square from -1 to 1 and a ray going right from x = -3, the left side gives 2
            // and the right side 4.
            var at = gap / speed;
            if (speed > 0)
                leave = Math.Min(leave, at);
            else if (at > enter)
            {
                enter = at;
                normal = outward;
            }

            if (enter > leave)
                return false;
        }

        hit.distance = enter;
        // Entering at 0 means that the start is already inside and no side was crossed, so there
        // is no side to take the normal from.
        hit.normal = enter == 0 ? -direction : normal.Direction();
        hit.point = from + direction * enter;
        return true;
    }

    /// <summary>The grown piece is made of a disc at each corner and of its edges, moved outwards.</summary>
    private bool CastAtRounded(in Piece piece, Vector2 from, Vector2 direction, float reach, ref Hit2D hit)
    {
        var isHit = false;
        var a = points[piece.end - 1];
        for (var i = piece.first; i < piece.end; i++)
        {
            var b = points[i];
            var way = from - b;
            var along = Vector2.Dot(way, direction);
            // Solves for the distance at which the ray is exactly reach away from the corner,
            // which needs a direction of length 1. A negative root misses the disc; the smaller
            // solution is the way in. With the corner 5 ahead and a reach of 1 that is 5 - 1 = 4.
            var root = along * along - way.LengthSquared() + reach * reach;
            if (root >= 0 && -along - MathF.Sqrt(root) is >= 0 and var at && at < hit.distance)
            {
                isHit = true;
                hit.distance = at;

                // A thin line has no side at its corners.
                hit.normal = reach > 0 ? (way + direction * at) / reach : -direction;
            }

            if (piece.count > 1)
            {
                var edge = b - a;
                var outward = new Vector2(edge.Y, -edge.X) / edge.Length();
                isHit |= CastAtEdge(a, edge, outward, from, direction, reach, ref hit);
                // A piece of two corners is a line and can be met from both sides.
                if (piece.count == 2)
                    isHit |= CastAtEdge(a, edge, -outward, from, direction, reach, ref hit);
            }

            a = b;
        }

        return isHit;
    }

    /// <summary>
    /// Meets the edge after moving it outwards by the reach; the discs at the corners close the
    /// gaps between moved edges.
    /// </summary>
    private static bool CastAtEdge(Vector2 a, Vector2 edge, Vector2 outward, Vector2 from, Vector2 direction, float reach, ref Hit2D hit)
    {
        var speed = Vector2.Dot(outward, direction);
        if (speed >= 0)
            return false;
        var at = Vector2.Dot(outward, a + outward * reach - from) / speed;
        // Written as a negation so that NaN, which an edge without length gives, fails too.
        if (!(at >= 0 && at < hit.distance))
            return false;
        // Where along the edge the ray arrives, 0 at its start and 1 at its end. Beyond these only
        // a corner's disc can be hit.
        var share = Vector2.Dot(from + direction * at - a, edge) / edge.LengthSquared();
        if (share is < 0 or > 1)
            return false;
        hit.distance = at;
        hit.normal = outward;
        return true;
    }
}
