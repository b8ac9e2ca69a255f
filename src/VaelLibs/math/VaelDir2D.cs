/// <summary>Headings in the battle plane: degrees, 0 = +Y, counter-clockwise positive.</summary>
public class VaelDir2D
{
    private const float AlmostSame = 5;

    public static Vector2 AngleToDir(float a) => Vector2.UnitY.Turned(a);

    public static float DirToAngle(Vector3 d) => DirToAngle(d.Flat());
    public static float DirToAngle(Vector2 d) => -MathF.Atan2(d.X, d.Y) * (180 / MathF.PI);
    public static Vector3 DirToEulerAnglesVector(Vector3 d) => new(0, 0, DirToAngle(d));

    public static bool IsSameDir(Vector3 dir1, Vector3 dir2) => CalAngle(dir1, dir2) < VaelMath.AngleDiffThresHold;
    public static bool IsSameDir(Vector3 dir, float a) => Math.Abs(a - DirToAngle(dir)) < VaelMath.AngleDiffThresHold;
    public static bool IsAlmostSameDir(Vector3 dir1, Vector3 dir2) => CalAngle(dir1, dir2) < AlmostSame;

    /// <summary>Between a direction and a heading, 0 to 180.</summary>
    public static float Angle(Vector3 dir, float a) => Math.Abs(EngineMath.DeltaAngle(a, DirToAngle(dir)));
    public static float CalAngle(Vector3 dir, float a) => Angle(dir, a);

    /// <summary>Between two directions, 0 to 180.</summary>
    public static float CalAngle(Vector3 dir1, Vector3 dir2) => dir1.Flat().AngleTo(dir2.Flat());
    public static float CalAngle2(Vector3 dir1, Vector3 dir2) => CalAngle(dir1, dir2);

    /// <summary>The shorter turn from one direction to the other, positive when it goes counter-clockwise.</summary>
    public static float Angle(Vector3 dir1, Vector3 dir2) => EngineMath.DeltaAngle(DirToAngle(dir1), DirToAngle(dir2));
    public static float Angle(Vector2 dir1, Vector2 dir2) => EngineMath.DeltaAngle(DirToAngle(dir1), DirToAngle(dir2));

    /// <summary>True when the second direction lies clockwise of the first.</summary>
    public static bool AtLeftOrRight(Vector3 dir1, Vector3 dir2) => Angle(dir1, dir2) < 0;

    public static Vector2 Rotate(Vector2 v, float a) => v.Turned(a);

    /// <summary>A quarter turn, counter-clockwise for a positive side.</summary>
    public static Vector2 Rotate90(Vector2 v, int dir) => dir > 0 ? v.Left() : -v.Left();

    public static float DistanceSqr(Vector2 p1, Vector2 p2) => Vector2.DistanceSquared(p1, p2);
    public static bool DistanceLessThan(Vector2 p1, Vector2 p2, float v) => DistanceSqr(p1, p2) < v * v;

    // All turns go the shorter way and answer whether the goal is reached. Those with a speed turn by what this frame allows.

    public static bool RotateToAngle(float dstAngle, float maxRotate, ref float angle)
    {
        angle = EngineMath.MoveTowardsAngle(angle, dstAngle, maxRotate);
        return Math.Abs(EngineMath.DeltaAngle(angle, dstAngle)) < VaelMath.AngleDiffThresHold;
    }

    public static bool RotateToAngle(float dstAngle, float maxRotate, Transform t)
    {
        var angle = t.angle;
        var isReached = RotateToAngle(dstAngle, maxRotate, ref angle);
        t.angle = angle;
        return isReached;
    }

    public static bool RotateToDir(Vector2 dstDir, float maxRotate, ref float angle) => RotateToAngle(DirToAngle(dstDir), maxRotate, ref angle);
    public static bool RotateToDir(Vector2 dstDir, float maxRotate, Transform t) => RotateToAngle(DirToAngle(dstDir), maxRotate, t);

    public static bool RotateToDir(Vector2 dstDir, ref float angle, float rotateSpeed) => RotateToDir(dstDir, rotateSpeed * EngineTime.deltaTime, ref angle);
    public static bool RotateToDir(Vector2 dstDir, Transform t, float rotateSpeed) => RotateToDir(dstDir, rotateSpeed * EngineTime.deltaTime, t);
    public static bool RotateToDir(float dstAngle, Transform t, float rotateSpeed) => RotateToAngle(dstAngle, rotateSpeed * EngineTime.deltaTime, t);

    /// <param name="leftOrRight">True when the turn goes counter-clockwise.</param>
    public static bool RotateToDir2(Vector2 dstDir, float maxRotate, Transform t, out bool leftOrRight)
    {
        leftOrRight = EngineMath.DeltaAngle(t.angle, DirToAngle(dstDir)) > 0;
        return RotateToDir(dstDir, maxRotate, t);
    }

    public static bool RotateToDir2(Vector2 dstDir, Transform t, float rotateSpeed, out bool leftOrRight) =>
        RotateToDir2(dstDir, rotateSpeed * EngineTime.deltaTime, t, out leftOrRight);
}
