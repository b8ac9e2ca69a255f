/// <summary>A hull of one or more convex pieces: those of its drawing, unless others are given.</summary>
public class PolygonCollider : Collider2D
{
    public Sprite? sprite { get; set { field = value; Reshape(); } }

    /// <summary>The pieces, each by its corners in order, either way round. They may touch and overlap.</summary>
    public Vector2[][] pieces { get; set { field = value; Reshape(); } } = [];

    /// <summary>The corners of a hull that is a single piece.</summary>
    public Vector2[] points { get => pieces.FirstOrDefault() ?? []; set => pieces = [value]; }

    private protected override List<Vector2[]> Outline()
    {
        var outline = new List<Vector2[]>();
        foreach (var piece in pieces.Length > 0 || sprite == null ? pieces : sprite.solids)
        {
            var (left, right) = (false, false);
            for (var i = 0; i < piece.Length; i++)
            {
                var (a, b, c) = (piece[i], piece[(i + 1) % piece.Length], piece[(i + 2) % piece.Length]);
                var turn = Vector2.Cross(b - a, c - b);
                left |= turn > 0;
                right |= turn < 0;
            }

            if (left == right)
                EngineLog.Error($"{this}: a piece with the corners {string.Join(' ', piece)} is not convex.", this);
            else
                outline.Add(left ? piece : [.. piece.Reverse()]);
        }

        return outline;
    }
}
