/// <summary>A collider as the queries see it: convex pieces in the world, all grown by one radius, and a place in the grid.</summary>
internal sealed partial class Shape
{
    public readonly Collider2D collider;

    /// <summary>Corners of all pieces in the world, counter-clockwise.</summary>
    public readonly Vector2[] points;
    public readonly Piece[] pieces;

    public float radius;
    public Vector2 min, max;
    public int layerBit;

    public Shape? next, previous;
    public int level = -1;
    public int cell;

    private readonly Vector2[] _local;

    /// <summary>One point is a disc, two are a thick line, more are a polygon.</summary>
    public struct Piece
    {
        public int first, count;
        public Vector2 min, max;

        public readonly int end => first + count;
    }

    public Shape(Collider2D collider, List<Vector2[]> outline)
    {
        this.collider = collider;
        pieces = new Piece[outline.Count];
        var count = 0;
        for (var i = 0; i < pieces.Length; i++)
        {
            pieces[i] = new Piece { first = count, count = outline[i].Length };
            count += outline[i].Length;
        }

        _local = [.. outline.SelectMany(piece => piece)];
        points = new Vector2[count];
    }

    public void Place(in Matrix3x2 world, float worldRadius)
    {
        radius = worldRadius;
        var grown = new Vector2(worldRadius);
        // A mirrored hull would run clockwise; its corners go in from behind.
        var mirrored = world.M11 * world.M22 - world.M12 * world.M21 < 0;
        min = new Vector2(float.MaxValue);
        max = new Vector2(float.MinValue);
        foreach (ref var piece in pieces.AsSpan())
        {
            piece.min = new Vector2(float.MaxValue);
            piece.max = new Vector2(float.MinValue);
            for (var i = 0; i < piece.count; i++)
            {
                var point = Vector2.Transform(_local[piece.first + i], world);
                points[mirrored ? piece.end - 1 - i : piece.first + i] = point;
                piece.min = Vector2.Min(piece.min, point);
                piece.max = Vector2.Max(piece.max, point);
            }

            piece.min -= grown;
            piece.max += grown;
            min = Vector2.Min(min, piece.min);
            max = Vector2.Max(max, piece.max);
        }

        if (pieces.Length == 0)
            min = max = world.Translation;
    }
}
