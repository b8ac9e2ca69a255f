/// <summary>For weapons that shoot ahead of their target.</summary>
public class AttackUtils
{
    /// <summary>Where to aim so that the shot meets a moving unit; the unit's own place where it can't catch up.</summary>
    public static Vector3 ShootPointHit(Transform gun, Unit target, float bulletSpeed)
    {
        if (!target.inMoving)
            return target.position;

        // |way + velocity * t| = bulletSpeed * t, solved for the earliest t that lies ahead.
        var way = (target.position - gun.position).Flat();
        var velocity = target.velocity.Flat();
        var a = velocity.LengthSquared() - bulletSpeed * bulletSpeed;
        var b = Vector2.Dot(way, velocity);
        var c = way.LengthSquared();
        float time;
        if (EngineMath.Near(a, 0))
            time = b < 0 ? c / (-2 * b) : -1;
        else
        {
            var root = b * b - a * c;
            if (root < 0)
                return target.position;
            root = MathF.Sqrt(root);
            var (first, second) = ((-b - root) / a, (-b + root) / a);
            time = Math.Min(first, second) > 0 ? Math.Min(first, second) : Math.Max(first, second);
        }
        return time > 0 ? target.position + target.velocity * time : target.position;
    }
}
