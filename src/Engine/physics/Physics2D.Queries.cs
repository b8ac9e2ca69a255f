/// <summary>The queries. Each collider counts once, however many pieces it has. Nothing is allocated.</summary>
public static partial class Physics2D
{
    /// <summary>Farther than any battlefield reaches; longer rays end here.</summary>
    private const float Endless = 20_000;

    /// <summary>The first collider on the way. One that the ray starts in counts, at distance 0.</summary>
    public static bool Ray(Vector2 from, Vector2 direction, float length, int mask, out Hit2D hit) =>
        CircleCast(from, 0, direction, length, mask, out hit);

    /// <summary>All colliders on the way, nearest first, as many as the buffer takes.</summary>
    public static int RayAll(Vector2 from, Vector2 direction, float length, int mask, Span<Hit2D> hits) =>
        CircleCastAll(from, 0, direction, length, mask, hits);

    /// <summary>The first collider that a circle meets on its way.</summary>
    public static bool CircleCast(Vector2 from, float radius, Vector2 direction, float length, int mask, out Hit2D hit)
    {
        Settle();
        direction = direction.Direction();
        length = Math.Clamp(length, 0, Endless);
        hit = new Hit2D { distance = length };
        var isHit = false;
        var walk = new GridWalk(_grid, from, direction * length, radius, mask);
        while (walk.MoveNext())
            if (walk.current.Cast(from, direction, hit.distance, radius, out var found) && (!isHit || found.distance < hit.distance) && !found.collider.isGone)
            {
                isHit = true;
                hit = found;
                if (hit.distance == 0)
                    break;
            }

        return isHit;
    }

    /// <summary>All colliders that a circle meets, nearest first. With length 0 it stays, and each hit tells the collider's nearest point.</summary>
    public static int CircleCastAll(Vector2 from, float radius, Vector2 direction, float length, int mask, Span<Hit2D> hits)
    {
        Settle();
        direction = direction.Direction();
        length = Math.Clamp(length, 0, Endless);
        var count = 0;
        var walk = new GridWalk(_grid, from, direction * length, radius, mask);
        while (walk.MoveNext())
        {
            if (!walk.current.Cast(from, direction, length, radius, out var found) || found.collider.isGone)
                continue;
            var at = count;
            if (count < hits.Length)
                count++;
            else if (count > 0 && found.distance < hits[count - 1].distance)
                at--;
            else
                continue;
            for (; at > 0 && hits[at - 1].distance > found.distance; at--)
                hits[at] = hits[at - 1];
            hits[at] = found;
        }

        return count;
    }

    /// <summary>One of the colliders at this point, or null.</summary>
    public static Collider2D? OverlapPoint(Vector2 point, int mask) => OverlapCircle(point, 0, mask);

    /// <summary>One of the colliders that the circle touches, or null.</summary>
    public static Collider2D? OverlapCircle(Vector2 center, float radius, int mask)
    {
        Settle();
        var walk = new GridWalk(_grid, center - new Vector2(radius), center + new Vector2(radius), mask);
        while (walk.MoveNext())
            if (walk.current.Touches(center, radius) && !walk.current.collider.isGone)
                return walk.current.collider;
        return null;
    }

    /// <summary>One of the colliders that the turned box touches, or null.</summary>
    public static Collider2D? OverlapBox(Vector2 center, Vector2 size, float angle, int mask)
    {
        Settle();
        _box.Place(Matrix3x2.CreateScale(size) * Matrix3x2.CreateRotation(angle * MathF.PI / 180) * Matrix3x2.CreateTranslation(center), 0);
        var walk = new GridWalk(_grid, _box.min, _box.max, mask);
        while (walk.MoveNext())
            if (walk.current.Touches(_box) && !walk.current.collider.isGone)
                return walk.current.collider;
        return null;
    }

    private static readonly Shape _box = new(null!, [[new(-0.5f, -0.5f), new(0.5f, -0.5f), new(0.5f, 0.5f), new(-0.5f, 0.5f)]]);
}
