internal sealed partial class Shape
{
    /// <summary>Adds the area, its first and its second moment about the origin.</summary>
    public void Measure(Vector2 origin, ref float area, ref Vector2 moment, ref float inertia)
    {
        foreach (ref readonly var piece in pieces.AsSpan())
        {
            var a = points[piece.first] - origin;
            if (piece.count == 1)
            {
                // A single corner is a disc around it. Its own inertia is half the squared radius,
                // and the squared distance of its middle from the origin comes on top.
                var disc = MathF.PI * radius * radius;
                area += disc;
                moment += disc * a;
                inertia += disc * (radius * radius / 2 + a.LengthSquared());
            }

            // Fans the polygon into triangles from its first corner, which are positive for
            // counter-clockwise corners. Two corners make no triangle and add nothing. A unit
            // square about its middle gets 1/12 of inertia from each half.
            for (var i = piece.first + 2; i < piece.end; i++)
            {
                var (b, c) = (points[i - 1] - origin, points[i] - origin);
                var triangle = Vector2.Cross(b - a, c - a) / 2;
                area += triangle;
                moment += triangle * (a + b + c) / 3;
                inertia += triangle / 6 * (a.LengthSquared() + b.LengthSquared() + c.LengthSquared()
                    + Vector2.Dot(a, b) + Vector2.Dot(b, c) + Vector2.Dot(c, a));
            }
        }
    }
}
