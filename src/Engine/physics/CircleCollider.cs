/// <summary>A disc: missiles, mines, small craft.</summary>
public class CircleCollider : Collider2D
{
    public float radius { get; set { field = value; Reshape(); } } = 0.5f;

    public Vector2 offset { get; set { field = value; Reshape(); } }

    private protected override List<Vector2[]> Outline() => [[offset]];

    private protected override float Radius(float scale) => radius * scale;
}
