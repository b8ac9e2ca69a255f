/// <summary>Text in the world: damage numbers, names of ships. The alignment says which point of it lies at the object.</summary>
public sealed class TextRenderer : Renderer, IColored
{
    private readonly TextLayout _layout = new() { wraps = false };
    private (string, Font, float, Color, TextAlign, bool, float) _set;
    private float _scale;

    public string text { get; set; } = "";
    public Font font { get; set; } = Font.standard;

    /// <summary>Height of the letters in units.</summary>
    public float size { get; set; } = 30;

    public Color color { get; set; } = Color.white;
    public TextAlign align { get; set; } = TextAlign.Center;
    public bool isBold { get; set; }

    /// <summary>Width of the line around the letters that keeps them readable over ships and fire.</summary>
    public float edge { get; set; } = 2.5f;

    /// <summary>Of the text as it is now, in units.</summary>
    public float width
    {
        get
        {
            Lay();
            return _layout.extent.X;
        }
    }

    public override void Draw(Batcher batch)
    {
        if (text == "" || color.a <= 0)
            return;
        Lay();
        var scale = batch.pixelsPerUnit * Math.Abs(transform.worldScale.Y);
        _layout.Build(scale == _scale ? scale : TextLayout.NextStep(scale));
        _scale = scale;
        _layout.Draw(batch, transform.localToWorld, sharedMaterial);
    }

    private void Lay()
    {
        var wanted = (text, font, size, color, align, isBold, edge);
        if (_set == wanted)
            return;
        _layout.font = font;
        _layout.size = size;
        _layout.color = color;
        _layout.align = align;
        _layout.isBold = isBold;
        _layout.edge = edge;
        _layout.Lay(text, default);
        _set = wanted;
    }
}
