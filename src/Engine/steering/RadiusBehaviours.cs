/// <summary>Flies around what would come too near, early and by the smallest detour.</summary>
public class AvoidBehaviour : SteeringRadiusBehaviour
{
    /// <summary>Where courses cross, who comes from the right goes first. For ships that keep to the same rule.</summary>
    public bool givesWay;

    internal override void Mind(in Percept other, in Pilot pilot, SteeringDecision decision) =>
        decision.Avoid(other, outerRadius, weight * other.significance, givesWay);
}

/// <summary>Moves away from what is near, and out of the way of what comes; the nearer, the more.</summary>
public class FleeBehaviour : SteeringRadiusBehaviour
{
    internal override void Mind(in Percept other, in Pilot pilot, SteeringDecision decision)
    {
        // Aside from the track of a moving ship: straight away from it would mean to be driven along.
        var course = other.velocity;
        var ahead = Vector2.Dot(pilot.restPlace - other.place, course) / Math.Max(course.LengthSquared(), 0.01f);
        var way = pilot.restPlace - other.place - course * Math.Clamp(ahead, 0, 2);
        var gap = Math.Max(0, way.Length() - pilot.radius - other.radius);
        if (gap < outerRadius)
            decision.Pull(way.Direction() * (1 - gap / outerRadius) * weight * other.significance);
    }
}
