/// <summary>Steers towards an object, or towards a point when there is none.</summary>
public class FollowBehaviour : SteeringBehaviour
{
    public SceneObject? target;
    public Vector3 targetPosition;

    internal Vector2 goal => (target == null ? targetPosition : target.transform.position).Flat();

    internal override Vector2 Pull(in Pilot pilot)
    {
        // The wish fades over the last unit, so that a drifting ship comes to rest on its point.
        return (goal - pilot.place).Direction() * Math.Min(1, (goal - pilot.restPlace).Length());
    }
}

/// <summary>Circles an object, or a point when there is none.</summary>
public class OrbitBehaviour : SteeringBehaviour
{
    public SceneObject? target;
    public Vector3 targetPosition;
    public float radius = 10;

    /// <summary>How far ahead on the circle it aims, in degrees; the sign gives the sense, positive = counter-clockwise.</summary>
    public float deltaAngle = 25;

    internal override Vector2 Pull(in Pilot pilot)
    {
        var middle = (target == null ? targetPosition : target.transform.position).Flat();
        var arm = (pilot.place - middle).Direction();
        if (arm == Vector2.Zero)
            return pilot.heading;
        var step = Math.Clamp(deltaAngle, -80, 80);
        // Aimed a little outside: the chord to a point on the circle would draw the ship inwards.
        var reach = radius / MathF.Cos(step * MathF.PI / 180);
        return (middle + arm.Turned(step) * reach - pilot.place).Direction();
    }
}

/// <summary>Holds the present course against small changes of mind.</summary>
public class StabiliseBehaviour : SteeringBehaviour;
