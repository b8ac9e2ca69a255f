/// <summary>What vectors lack: a direction that is zero for zero, and a comparison that forgives rounding.</summary>
public static class Vectors
{
    private const float Tolerance = 0.00001f;

    /// <summary>Where it points, with length 1; zero for the zero vector.</summary>
    public static Vector2 Direction(this Vector2 vector)
    {
        var length = vector.Length();
        return length > 0 ? vector / length : Vector2.Zero;
    }

    /// <summary>Where it points, with length 1; zero for the zero vector.</summary>
    public static Vector3 Direction(this Vector3 vector)
    {
        var length = vector.Length();
        return length > 0 ? vector / length : Vector3.Zero;
    }

    public static bool Near(this Vector2 a, Vector2 b) => (a - b).LengthSquared() < Tolerance * Tolerance;

    public static bool Near(this Vector3 a, Vector3 b) => (a - b).LengthSquared() < Tolerance * Tolerance;

    /// <summary>A step towards the goal, which is reached exactly.</summary>
    public static Vector2 MoveTowards(this Vector2 current, Vector2 goal, float step)
    {
        var way = goal - current;
        return way.LengthSquared() <= step * step ? goal : current + way.Direction() * step;
    }

    /// <summary>The angle between two directions, 0 to 180 degrees; 0 when one of them is zero.</summary>
    public static float AngleTo(this Vector2 a, Vector2 b) =>
        MathF.Abs(MathF.Atan2(a.X * b.Y - a.Y * b.X, Vector2.Dot(a, b))) * (180 / MathF.PI);

    /// <summary>Turned counter-clockwise by so many degrees.</summary>
    public static Vector2 Turned(this Vector2 vector, float degrees)
    {
        var (sin, cos) = MathF.SinCos(degrees * (MathF.PI / 180));
        return new Vector2(vector.X * cos - vector.Y * sin, vector.X * sin + vector.Y * cos);
    }

    /// <summary>The point in the battle plane, without depth.</summary>
    public static Vector2 Flat(this Vector3 vector) => new(vector.X, vector.Y);

    public static Vector3 WithDepth(this Vector2 vector, float z) => new(vector, z);

    /// <summary>A quarter turn counter-clockwise.</summary>
    public static Vector2 Left(this Vector2 vector) => new(-vector.Y, vector.X);
}
