/// <summary>Lines, rays and circles in the battle plane.</summary>
public static class VaelMath2D
{
    /// <summary>1 when the two segments cross, -1 when only their lines do, 0 when they are parallel or a segment has no length.</summary>
    public static int LineIntersection(Vector2 l1, Vector2 l2, Vector2 m1, Vector2 m2, out Vector2 intersection)
    {
        intersection = Vector2.Zero;
        var (l, m) = (l2 - l1, m2 - m1);
        var cross = Vector2.Cross(l, m);
        if (Math.Abs(l.X) + Math.Abs(l.Y) < VaelMath.FloatDiffThresHold || cross == 0)
            return 0;

        var onL = Vector2.Cross(m1 - l1, m) / cross;
        var onM = Vector2.Cross(m1 - l1, l) / cross;
        intersection = l1 + l * onL;
        return onL is >= 0 and <= 1 && onM is >= 0 and <= 1 ? 1 : -1;
    }

    /// <summary>To the whole line, not only to the part between the two points.</summary>
    public static float DistancePointToLine(Vector2 l1, Vector2 l2, Vector2 p) => Math.Abs(Vector2.Cross(l2 - l1, p - l1)) / Vector2.Distance(l1, l2);
    public static float DistancePointToLine2(Vector2 l1, Vector2 l2, Vector2 p) => DistancePointToLine(l1, l2, p);

    /// <summary>Whether a ray passes a circle whose centre lies ahead.</summary>
    /// <param name="dir">Of length 1.</param>
    public static bool RayIntersectionCircle(Vector2 point, Vector2 dir, Vector2 center, float radius) =>
        Math.Abs(Vector2.Cross(dir, center - point)) <= radius && Vector2.Dot(dir, center - point) > 0;

    /// <inheritdoc cref="VaelMath3D.RayCrossSphere"/>
    public static bool RayIntersectionCircle2(Vector2 rayOrigin, Vector2 rayDir, Vector2 sphereCenter, float sphereRadius, out Vector2[] points)
    {
        var isInside = VaelMath3D.RayCrossSphere(rayOrigin.WithDepth(0), rayDir.WithDepth(0), sphereCenter.WithDepth(0), sphereRadius, out var crossed);
        points = Array.ConvertAll(crossed, p => p.Flat());
        return isInside;
    }

    /// <summary>The rays from a point that touch a circle: two, one when the point lies on it, none from inside.</summary>
    public static Ray2D[] TangentLineToCircleThroughPoint(Vector2 p, float radius, Vector2 center)
    {
        var distance = Vector2.Distance(p, center);
        if (radius > distance)
            return [];
        if (radius == distance)
            return [new Ray2D(p, (p - center).Left().Direction())];

        var ahead = (center - p) / distance;
        var side = MathF.Asin(radius / distance) * (180 / MathF.PI);
        return [new Ray2D(p, ahead.Turned(side)), new Ray2D(p, ahead.Turned(-side))];
    }
}

public static class VaelMath3D
{
    /// <summary>
    /// Where a ray crosses a sphere, nearer points first. The answer is whether the ray begins inside: then the one point
    /// is its way out.
    /// </summary>
    /// <param name="rayDir">Of length 1.</param>
    public static bool RayCrossSphere(Vector3 rayOrigin, Vector3 rayDir, Vector3 sphereCenter, float sphereRadius, out Vector3[] points)
    {
        var toCenter = sphereCenter - rayOrigin;
        var ahead = Vector3.Dot(toCenter, rayDir);
        var closest = rayOrigin + rayDir * ahead;
        var depthSquared = sphereRadius * sphereRadius - Vector3.DistanceSquared(closest, sphereCenter);
        var half = rayDir * MathF.Sqrt(Math.Max(0, depthSquared));

        if (toCenter.LengthSquared() <= sphereRadius * sphereRadius)
        {
            points = [closest + half];
            return true;
        }

        points = ahead <= 0 || depthSquared < 0 ? [] : depthSquared == 0 ? [closest] : [closest - half, closest + half];
        return false;
    }
}
