/// <summary>Arcs and distances: for weapons and finders. A unit counts with its radius, a place with none.</summary>
public class TargetHelper
{
    private static readonly Dictionary<Unit, bool[]> _drawn = [];

    static TargetHelper() => GameLoop.onReset += Clear;

    /// <summary>Turns towards the target. True when it is aimed well enough to fire.</summary>
    public static bool RotateToTarget(Vector3 targetPos, TargetAimRange aimRange, float maxRotate, Transform t)
    {
        var angle = t.angle;
        if (IsOffCenterAim(targetPos, aimRange, t.position, angle))
            return true;
        t.angle = Turned(angle, VaelDir2D.DirToAngle(targetPos - t.position), maxRotate);
        return IsAimInTarget(targetPos, aimRange, t);
    }

    /// <inheritdoc cref="RotateToTarget(Vector3, TargetAimRange, float, Transform)"/>
    /// <param name="myAngle">Turned; the answer is that of the heading before.</param>
    public static bool RotateToTarget(Vector3 targetPos, TargetAimRange aimRange, float maxRotate, Vector3 myPos, ref float myAngle)
    {
        if (IsOffCenterAim(targetPos, aimRange, myPos, myAngle))
            return true;
        var aimed = IsAimed(targetPos, aimRange.radius, aimRange.angleDiff, myPos, myAngle);
        myAngle = Turned(myAngle, VaelDir2D.DirToAngle(targetPos - myPos), maxRotate);
        return aimed;
    }

    public static bool IsInFireAngle(Unit targetUnit, Vector3 myPos, Vector3 myDir, float myFireAngle) =>
        IsInFireAngle(targetUnit.position, targetUnit.boundRadius2, myPos, myDir, myFireAngle);

    /// <param name="targetRadius">Widens the arc by as much as one sees of the target.</param>
    public static bool IsInFireAngle(Vector3 targetPos, float targetRadius, Vector3 myPos, Vector3 myDir, float myFireAngle)
    {
        var way = (targetPos - myPos).Flat();
        var seen = targetRadius > 0 ? MathF.Asin(MathF.Min(1, targetRadius / way.Length())) * (180 / MathF.PI) : 0;
        return myDir.Flat().AngleTo(way) < myFireAngle * 0.5f + seen;
    }

    public static bool IsInFireAngleAndDistance(Unit targetUnit, Vector3 myPos, Vector3 myDir, float fireAngle, float distance) =>
        IsInFireAngleAndDistance(targetUnit.position, targetUnit.boundRadius2, myPos, myDir, fireAngle, distance);

    /// <summary>The whole target has to be within the distance.</summary>
    public static bool IsInFireAngleAndDistance(Vector3 targetPos, float targetRadius, Vector3 myPos, Vector3 myDir, float fireAngle, float distance)
    {
        var reach = distance - targetRadius;
        return VaelDir2D.DistanceSqr(targetPos.Flat(), myPos.Flat()) < reach * reach && IsInFireAngle(targetPos, targetRadius, myPos, myDir, fireAngle);
    }

    public static bool IsAimInTarget(Vector3 targetPos, TargetAimRange aimRange, Transform t) =>
        IsAimed(targetPos, aimRange.radius, aimRange.angleDiff, t.position, t.angle);

    public static bool IsAimInTarget(Vector3 targetPos, TargetAimRange aimRange, Vector3 myPos, Vector3 myDir) =>
        IsAimed(targetPos, aimRange.radius, aimRange.angleDiff, myPos, VaelDir2D.DirToAngle(myDir));

    /// <summary>0 to 9, each once for a unit before any comes again: where on its hull several shots strike.</summary>
    public static int GetRandomNumber(Unit target)
    {
        if (!_drawn.TryGetValue(target, out var drawn))
            _drawn.Add(target, drawn = new bool[10]);
        var number = VaelRandom.LoopPick(drawn);
        if (number >= 0)
            return number;
        Array.Clear(drawn);
        return VaelRandom.LoopPick(drawn);
    }

    /// <summary>Forgets which numbers it drew for which unit. At the beginning and the end of a battle.</summary>
    public static void Clear() => _drawn.Clear();

    private static bool IsOffCenterAim(Vector3 targetPos, TargetAimRange aim, Vector3 myPos, float myAngle) =>
        !aim.toCenter && IsAimed(targetPos, aim.radius2, aim.angleDiff2, myPos, myAngle);

    private static bool IsAimed(Vector3 targetPos, float radius, float angleDiff, Vector3 myPos, float myAngle) =>
        radius > 0
            ? VaelMath2D.RayIntersectionCircle(myPos.Flat(), VaelDir2D.AngleToDir(myAngle), targetPos.Flat(), radius)
            : angleDiff >= Math.Abs(EngineMath.DeltaAngle(myAngle, VaelDir2D.DirToAngle(targetPos - myPos)));

    private static float Turned(float angle, float goal, float maxRotate) => maxRotate > 0 ? EngineMath.MoveTowardsAngle(angle, goal, maxRotate) : angle;
}
