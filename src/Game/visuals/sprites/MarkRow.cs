using System.Xml.Serialization;

/// <summary>One mark again and again along a way, such as arrows from a ship to its target. They run forward.</summary>
public sealed class MarkRow : Renderer, IColored
{
    public Sprite sprite;

    /// <summary>Between two marks, in units of the world.</summary>
    public float step = 2.5f;

    public float markScale = 0.1f;

    /// <summary>Marks that pass in a second, however fast the battle runs.</summary>
    public float speed = 2;

    [XmlIgnore] public Vector2 from, to;

    public Color color { get; set; } = Color.white;

    public override void Draw(Batcher batch)
    {
        var way = to - from;
        var (length, ahead) = (way.Length(), way.Direction());
        var turn = Matrix3x2.CreateScale(markScale) * new Matrix3x2(ahead.Y, -ahead.X, ahead.X, ahead.Y, 0, 0);
        var run = EngineMath.Repeat(EngineTime.unscaledTime * speed, 1) * step;

        // They come out of the start and sink into the end.
        for (var along = run; along < Math.Max(length, step); along += step)
        {
            var strength = Math.Clamp(Math.Min(along, length - along) / step, 0.2f, 1);
            batch.Add(sprite, turn * Matrix3x2.CreateTranslation(from + ahead * along), new SpriteInk(color.WithAlpha(color.a * strength)), sharedMaterial);
        }
    }
}
