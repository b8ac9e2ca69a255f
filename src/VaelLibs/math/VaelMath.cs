/// <summary>Places that are none, depth, and angles counted from +X.</summary>
public class VaelMath
{
    public const float AngleDiffThresHold = 0.001f;
    public const float FloatDiffThresHold = 0.000001f;

    private const float DegreesToRadians = MathF.PI / 180;

    /// <summary>Out of sight: where pools park what nobody uses.</summary>
    public static float FarawayDistance = 999999;
    public static Vector2 FarawayVector2 = new(999999);
    public static Vector3 FarawayVector3 = new(999999, 999999, 0);

    /// <summary>In place of a position that is not known.</summary>
    public static Vector3 InvalidVector3 = new(-999999);
    public static Vector2 InvalidVector2 = new(-999999);

    public static bool IsInvalidVector3(Vector3 v) => v.X <= 1 - FarawayDistance;
    public static bool IsInvalidVector2(Vector2 v) => v.X <= 1 - FarawayDistance;
    public static bool IsVaildVector3(Vector3 v) => v.X > -FarawayDistance;
    public static bool IsVaildVector2(Vector2 v) => v.X > -FarawayDistance;

    public static Vector3 Z(Vector3 v, float z) => v with { Z = z };
    public static Vector3 Z(Vector2 v, float z) => new(v, z);
    public static Vector3 Z0(Vector3 v) => v with { Z = 0 };

    public static Vector3 AngleToDir(float a)
    {
        var (sin, cos) = MathF.SinCos(a * DegreesToRadians);
        return new Vector3(cos, sin, 0);
    }

    public static float DirToAngle(Vector3 d) => MathF.Atan2(d.Y, d.X) / DegreesToRadians;

    /// <summary>Brings an angle into -180 to 180.</summary>
    public static float WrapAngle(float a) => a is >= -180 and <= 180 ? a : EngineMath.DeltaAngle(0, a);
}
