/// <summary>An upright rectangle: its lower left corner and its size.</summary>
public record struct Rect(float x, float y, float width, float height)
{
    public Rect(Vector2 min, Vector2 size) : this(min.X, min.Y, size.X, size.Y) { }

    public readonly Vector2 min => new(x, y);
    public readonly Vector2 max => new(x + width, y + height);
    public readonly Vector2 size => new(width, height);
    public readonly Vector2 center => new(x + width / 2, y + height / 2);

    public readonly bool Contains(Vector2 point) =>
        point.X >= x && point.X < x + width && point.Y >= y && point.Y < y + height;

    public readonly bool Overlaps(Rect other) =>
        other.x < x + width && x < other.x + other.width && other.y < y + height && y < other.y + other.height;
}

/// <summary>An upright box in the world: its centre and half its size.</summary>
public record struct Bounds(Vector3 center, Vector3 extents)
{
    public readonly Vector3 min => center - extents;
    public readonly Vector3 max => center + extents;
    public readonly Vector3 size => extents * 2;
}

public record struct Ray2D(Vector2 origin, Vector2 direction);
