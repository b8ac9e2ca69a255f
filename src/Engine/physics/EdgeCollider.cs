/// <summary>A line with a thickness and nothing inside, so that a shield stops what comes from outside and not what leaves the ship.</summary>
public class EdgeCollider : Collider2D
{
    /// <summary>The corners of the line; a ring of diameter 1 unless told otherwise.</summary>
    public Vector2[] points { get; set { field = value; Reshape(); } } = Ring(16);

    /// <summary>Half the thickness in the world, whatever the scale of the object.</summary>
    public float edgeRadius { get; set { field = Math.Max(0, value); Reshape(); } }

    internal override bool isSolid => false;

    private protected override List<Vector2[]> Outline()
    {
        var lines = new List<Vector2[]>();
        for (var i = 1; i < points.Length; i++)
            if (!points[i].Near(points[i - 1]))
                lines.Add([points[i - 1], points[i]]);
        return lines;
    }

    private protected override float Radius(float scale) => edgeRadius;

    private static Vector2[] Ring(int corners)
    {
        var ring = new Vector2[corners + 1];
        for (var i = 0; i <= corners; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * (i % corners) / corners);
            ring[i] = new Vector2(cos, sin) / 2;
        }

        return ring;
    }
}
