/// <summary>A line through points, as wide and as coloured as its two ends say: beams, links, frames around things.</summary>
public sealed class LineRenderer : Renderer
{
    private static RibbonPoint[] _row = new RibbonPoint[64];

    /// <summary>The points, in the object's space unless <see cref="isWorld"/> is set.</summary>
    public List<Vector2> points { get; set; } = [];

    public bool isWorld { get; set; }

    public float startWidth { get; set; } = 1;
    public float endWidth { get; set; } = 1;
    public Color startColor { get; set; } = Color.white;
    public Color endColor { get; set; } = Color.white;
    public bool isLight { get; set; }

    /// <summary>
    /// Lies along the line with its upper end forward; none: plain colour. The texture scale of the material repeats it
    /// along the line, the offset lets it run.
    /// </summary>
    public Sprite? sprite { get; set; }

    public void SetPoints(params ReadOnlySpan<Vector2> row)
    {
        points.Clear();
        points.AddRange(row);
    }

    public override void Draw(Batcher batch)
    {
        var count = points.Count;
        if (count < 2)
            return;
        if (_row.Length < count)
            Array.Resize(ref _row, count * 2);

        var place = isWorld ? Matrix3x2.Identity : transform.localToWorld;
        var scale = isWorld ? 1 : Math.Abs(transform.worldScale.X);
        var length = 0f;
        for (var i = 0; i < count; i++)
        {
            var at = Vector2.Transform(points[i], place);
            if (i > 0)
                length += Vector2.Distance(_row[i - 1].place, at);
            _row[i] = new RibbonPoint(at, 0, default, length);
        }

        var repeat = sharedMaterial?.textureScale ?? new Vector4(1, 1, 0, 0);
        for (var i = 0; i < count; i++)
        {
            var share = length > 0 ? _row[i].along / length : 0;
            _row[i].width = (startWidth + (endWidth - startWidth) * share) * scale;
            _row[i].color = Color.Lerp(startColor, endColor, share);
            _row[i].along = share * repeat.X + repeat.Z;
        }

        Ribbon.Draw(batch, _row.AsSpan(0, count), sprite.Live(), sharedMaterial, isLight);
    }
}
