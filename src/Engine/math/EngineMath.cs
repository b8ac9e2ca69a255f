/// <summary>Numbers and angles that move, turn and swing. Angles are in degrees.</summary>
public static class EngineMath
{
    /// <summary>Equal but for rounding.</summary>
    public static bool Near(float a, float b) =>
        MathF.Abs(a - b) <= MathF.Max(1e-6f * MathF.Max(MathF.Abs(a), MathF.Abs(b)), 8 * float.Epsilon);

    /// <summary>Between the two, and never beyond them.</summary>
    public static float Lerp(float from, float to, float share) => from + (to - from) * Math.Clamp(share, 0, 1);

    /// <summary>The value brought into 0 to length, as a wheel turns.</summary>
    public static float Repeat(float value, float length) =>
        Math.Clamp(value - MathF.Floor(value / length) * length, 0, length);

    /// <summary>Up from 0 to length and down again, over and over.</summary>
    public static float PingPong(float value, float length) => length - MathF.Abs(Repeat(value, length * 2) - length);

    /// <summary>A step towards the goal, which is reached exactly.</summary>
    public static float MoveTowards(float current, float goal, float step) =>
        MathF.Abs(goal - current) <= step ? goal : current + MathF.CopySign(step, goal - current);

    /// <summary>The shortest turn from one heading to the other: above -180, up to 180.</summary>
    public static float DeltaAngle(float current, float goal)
    {
        var turn = Repeat(goal - current, 360);
        return turn > 180 ? turn - 360 : turn;
    }

    /// <summary>Turns the shorter way by at most one step. Within a step of it, the result is the goal as it was given.</summary>
    public static float MoveTowardsAngle(float current, float goal, float step)
    {
        var turn = DeltaAngle(current, goal);
        return MathF.Abs(turn) <= step ? goal : current + MathF.CopySign(step, turn);
    }

    /// <summary>Follows a goal like a damped spring that does not swing.</summary>
    /// <param name="velocity">Kept by the caller from frame to frame.</param>
    /// <param name="smoothTime">About how long the way takes.</param>
    /// <param name="seconds">Since the last call; 0 changes nothing.</param>
    public static Vector3 SmoothDamp(Vector3 current, Vector3 goal, ref Vector3 velocity, float smoothTime, float seconds)
    {
        var stiffness = 2 / MathF.Max(smoothTime, 0.0001f);
        var rest = MathF.Exp(-stiffness * seconds);
        var away = current - goal;
        var drift = (velocity + away * stiffness) * seconds;
        velocity = (velocity - drift * stiffness) * rest;
        return goal + (away + drift) * rest;
    }

    /// <inheritdoc cref="SmoothDamp(Vector3, Vector3, ref Vector3, float, float)"/>
    public static float SmoothDamp(float current, float goal, ref float velocity, float smoothTime, float seconds)
    {
        var speed = new Vector3(velocity, 0, 0);
        var reached = SmoothDamp(new Vector3(current, 0, 0), new Vector3(goal, 0, 0), ref speed, smoothTime, seconds);
        velocity = speed.X;
        return reached.X;
    }

    /// <summary>For angles in degrees, which go the shorter way round.</summary>
    public static float SmoothDampAngle(float current, float goal, ref float velocity, float smoothTime, float seconds) =>
        SmoothDamp(current, current + DeltaAngle(current, goal), ref velocity, smoothTime, seconds);
}
