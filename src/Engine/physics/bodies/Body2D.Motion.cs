/// <summary>The motion: forces to speed, speed to place, and the two last places for the frames between the steps.</summary>
public sealed partial class Body2D
{
    /// <summary>Radians a second.</summary>
    internal float spin;

    /// <summary>Place in the list of bodies during a step.</summary>
    internal int index;

    private Pose _now, _last;
    private Matrix3x2 _written;

    /// <summary>Where the transform has the object: its origin, its heading in radians.</summary>
    private record struct Pose(Vector2 place, float turn);

    /// <summary>The middle of the mass in the world.</summary>
    internal Vector2 center => _now.place + Rotate(_middle, _now.turn);

    /// <summary>What a push has to work against; nothing moves a frozen body.</summary>
    internal float inverseMass => isFrozen || !isLive ? 0 : 1 / mass;
    internal float inverseInertia => isFrozen || !isLive ? 0 : 1 / _inertia;

    /// <summary>Takes over where somebody else put the object since it was last placed here.</summary>
    internal void Settle()
    {
        var world = transform.localToWorld;
        if (world != _written)
        {
            var place = world.Translation;
            var up = transform.up;
            // Only what really changed: a turn in mid-frame must not throw the ship back to where it was drawn.
            if (!place.Equals(_written.Translation))
                _now.place = _last.place = place;
            if (world.M21 != _written.M21 || world.M22 != _written.M22)
                _now.turn = _last.turn = MathF.Atan2(-up.X, up.Y);
            if (!IsSameSize(world, _written))
                _isWeighed = false;
            _written = world;
        }

        Weigh();
    }

    internal void Accelerate(float seconds)
    {
        if (isFrozen)
        {
            velocity = default;
            spin = 0;
        }
        else
        {
            velocity = (velocity + _force * (seconds / mass)) / (1 + drag * seconds);
            spin = (spin + _torque * (seconds / _inertia)) / (1 + angularDrag * seconds);
        }

        _force = default;
        _torque = 0;
    }

    /// <summary>Goes on by one step; the push sets overlapping hulls apart.</summary>
    internal void Move(float seconds, Vector2 push)
    {
        _last = _now;
        if (isFrozen)
            return;
        var middle = center + velocity * seconds + push;
        _now.turn += spin * seconds;
        if (Math.Abs(_now.turn) > MathF.Tau)
        {
            var round = MathF.CopySign(MathF.Tau, _now.turn);
            _now.turn -= round;
            _last.turn -= round;
        }

        _now.place = middle - Rotate(_middle, _now.turn);
    }

    /// <summary>Puts the transform between the last two steps: 0 is the one before, 1 the latest.</summary>
    internal void Show(float share)
    {
        var place = Vector2.Lerp(_last.place, _now.place, share);
        var turn = _last.turn + (_now.turn - _last.turn) * share;
        if (!place.Equals(_written.Translation))
            transform.position = place.WithDepth(transform.position.Z);
        transform.angle = turn * 180 / MathF.PI;
        _written = transform.localToWorld;
    }

    /// <summary>Lets a step pass in which nothing moves.</summary>
    internal void Rest()
    {
        _last = _now;
        _force = default;
        _torque = 0;
    }

    private static Vector2 Rotate(Vector2 vector, float turn)
    {
        var (sin, cos) = MathF.SinCos(turn);
        return new Vector2(cos * vector.X - sin * vector.Y, sin * vector.X + cos * vector.Y);
    }

    private static bool IsSameSize(in Matrix3x2 a, in Matrix3x2 b)
    {
        var (areaA, areaB) = (a.GetDeterminant(), b.GetDeterminant());
        return Math.Abs(areaA - areaB) <= 0.001f * Math.Abs(areaB);
    }
}
