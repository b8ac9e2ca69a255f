using System.Xml.Serialization;

/// <summary>A part of a ring around its object, open upwards: how far guns reach. Strong at the outer rim.</summary>
public sealed class SectorFan : Renderer, IColored
{
    private const float ArcSegmentLength = 1.5f, RimWidth = 0.3f;

    [XmlIgnore] public float angle, inner, outer;

    public Color color { get; set; } = Color.white;

    public override void Draw(Batcher batch)
    {
        var count = Math.Max(2, (int)MathF.Ceiling(outer * angle * MathF.PI / 180 / ArcSegmentLength));
        var place = transform.localToWorld;
        var quads = batch.Add(count * 2, Texture.white, sharedMaterial);
        for (var i = 0; i < count; i++)
        {
            var (left, right) = (Way(i, count), Way(i + 1, count));
            Fill(quads.Slice(i * 8, 4), place, left, right, inner, outer, 0, 0.08f);
            Fill(quads.Slice(i * 8 + 4, 4), place, left, right, outer - RimWidth, outer, 0.35f, 0.35f);
        }
    }

    private Vector2 Way(int i, int count) => Vector2.UnitY.Turned(angle / 2 - angle * i / count);

    private void Fill(Span<Vertex> quad, Matrix3x2 place, Vector2 left, Vector2 right, float near, float far, float nearAlpha, float farAlpha)
    {
        quad[0] = Corner(left * near, nearAlpha);
        quad[1] = Corner(left * far, farAlpha);
        quad[2] = Corner(right * far, farAlpha);
        quad[3] = Corner(right * near, nearAlpha);

        Vertex Corner(Vector2 at, float alpha) =>
            new(Vector2.Transform(at, place), new Vector2(0.5f), new Vector2(0.5f), color.WithAlpha(color.a * alpha).Pack());
    }
}
