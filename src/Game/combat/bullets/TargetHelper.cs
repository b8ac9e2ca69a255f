/// <summary>Arcs and distances: for weapons and finders. A unit counts with its radius, a place with none.</summary>
public class TargetHelper
{
    public static bool RotateToTarget(Vector3 targetPos, TargetAimRange aimRange, float maxRotate, Transform t) => false;
    public static bool RotateToTarget(Vector3 targetPos, TargetAimRange aimRange, float maxRotate, Vector3 myPos, ref float myAngle) => false;
    public static bool IsInFireAngle(Unit targetUnit, Vector3 myPos, Vector3 myDir, float myFireAngle) => false;
    public static bool IsInFireAngle(Vector3 targetPos, float targetRadius, Vector3 myPos, Vector3 myDir, float myFireAngle) => false;
    public static bool IsInFireAngleAndDistance(Unit targetUnit, Vector3 myPos, Vector3 myDir, float fireAngle, float distance) => false;
    public static bool IsInFireAngleAndDistance(Vector3 targetPos, float targetRadius, Vector3 myPos, Vector3 myDir, float fireAngle, float distance) => false;
    public static bool IsAimInTarget(Vector3 targetPos, TargetAimRange aimRange, Transform t) => false;
    public static bool IsAimInTarget(Vector3 targetPos, TargetAimRange aimRange, Vector3 myPos, Vector3 myDir) => false;

    /// <summary>Forgets which numbers it drew for which unit. At the beginning and the end of a battle.</summary>
    public static void Clear() { }
}
