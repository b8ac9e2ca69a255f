/// <summary>What vectors lack: a direction that is zero for zero, and a comparison that forgives rounding.</summary>
public static class Vectors
{
    private const float Tolerance = 0.00001f;

    /// <summary>The same way with length 1; zero for the zero vector.</summary>
    public static Vector2 Direction(this Vector2 vector)
    {
        var length = vector.Length();
        return length > 0 ? vector / length : Vector2.Zero;
    }

    /// <summary>The same way with length 1; zero for the zero vector.</summary>
    public static Vector3 Direction(this Vector3 vector)
    {
        var length = vector.Length();
        return length > 0 ? vector / length : Vector3.Zero;
    }

    public static bool Near(this Vector2 a, Vector2 b) => (a - b).LengthSquared() < Tolerance * Tolerance;

    public static bool Near(this Vector3 a, Vector3 b) => (a - b).LengthSquared() < Tolerance * Tolerance;

    /// <summary>The point in the battle plane, without depth.</summary>
    public static Vector2 Flat(this Vector3 vector) => new(vector.X, vector.Y);

    public static Vector3 WithDepth(this Vector2 vector, float z) => new(vector, z);

    /// <summary>A quarter turn counter-clockwise.</summary>
    public static Vector2 Left(this Vector2 vector) => new(-vector.Y, vector.X);
}
