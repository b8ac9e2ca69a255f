/// <summary>The exact tests. A circle against a shape is a point against the shape grown by the circle's radius.</summary>
internal sealed partial class Shape
{
    /// <summary>Whether the circle touches the shape; a radius of 0 asks for a point.</summary>
    public bool Touches(Vector2 center, float circle)
    {
        var reach = circle + radius;
        var grown = new Vector2(circle);
        for (var i = 0; i < pieces.Length; i++)
            if (Overlap(center - grown, center + grown, pieces[i].min, pieces[i].max) && DistanceSquared(i, center, out _) <= reach * reach)
                return true;
        return false;
    }

    public bool Touches(Shape other)
    {
        for (var i = 0; i < pieces.Length; i++)
            for (var j = 0; j < other.pieces.Length; j++)
                if (Overlap(pieces[i].min, pieces[i].max, other.pieces[j].min, other.pieces[j].max) && TouchesPiece(i, other, j))
                    return true;
        return false;
    }

    /// <summary>Whether two upright boxes meet.</summary>
    public static bool Overlap(Vector2 minA, Vector2 maxA, Vector2 minB, Vector2 maxB) =>
        minA.X <= maxB.X && maxA.X >= minB.X && minA.Y <= maxB.Y && maxA.Y >= minB.Y;

    /// <summary>Squared distance from a point to a piece without its radius, 0 inside, and the nearest point there.</summary>
    public float DistanceSquared(int index, Vector2 from, out Vector2 nearest)
    {
        ref readonly var piece = ref pieces[index];
        nearest = points[piece.first];
        if (piece.count == 1)
            return Vector2.DistanceSquared(from, nearest);

        var isPolygon = piece.count > 2;
        var isInside = isPolygon;
        var best = float.MaxValue;
        var a = points[piece.end - 1];
        for (var i = piece.first; i < piece.end; i++)
        {
            var b = points[i];
            var edge = b - a;
            var way = from - a;
            // Only an edge that the point lies outside of can be the nearest.
            var isOutside = Vector2.Cross(edge, way) < 0;
            if (isOutside || !isPolygon)
            {
                isInside = false;
                var onEdge = a + edge * Math.Clamp(Vector2.Dot(way, edge) / edge.LengthSquared(), 0, 1);
                var distance = Vector2.DistanceSquared(from, onEdge);
                if (distance < best)
                {
                    best = distance;
                    nearest = onEdge;
                }
            }

            a = b;
        }

        if (!isInside)
            return best;
        nearest = from;
        return 0;
    }

    private bool TouchesPiece(int mine, Shape other, int theirs)
    {
        var reach = (radius + other.radius) * (radius + other.radius);
        ref readonly var a = ref pieces[mine];
        ref readonly var b = ref other.pieces[theirs];
        for (var i = a.first; i < a.end; i++)
            if (other.DistanceSquared(theirs, points[i], out _) <= reach)
                return true;
        for (var i = b.first; i < b.end; i++)
            if (DistanceSquared(mine, other.points[i], out _) <= reach)
                return true;

        // Two bars can cross without a corner of one near the other.
        for (int i = a.first, j = a.end - 1; i < a.end; j = i++)
            for (int k = b.first, l = b.end - 1; k < b.end; l = k++)
                if (Cross(points[j], points[i], other.points[l], other.points[k]))
                    return true;
        return false;
    }

    private static bool Cross(Vector2 a, Vector2 b, Vector2 c, Vector2 d) =>
        Vector2.Cross(b - a, c - a) * Vector2.Cross(b - a, d - a) < 0 && Vector2.Cross(d - c, a - c) * Vector2.Cross(d - c, b - c) < 0;
}
