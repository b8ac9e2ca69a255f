/// <summary>The corners of the letters, and their drawing.</summary>
public sealed partial class TextLayout
{
    private Vertex[] _corners = [];
    private int _cornerCount, _generation;
    private float _pixelsPerUnit = 1;

    /// <summary>
    /// The corners of all visible letters, four for each in the order of the text, at the size in which they will be seen.
    /// They stay as they are, changes included, until the next <see cref="Lay"/>.
    /// </summary>
    public Span<Vertex> Build(float pixelsPerUnit = 1)
    {
        if (_cornerCount < 0 || _pixelsPerUnit != pixelsPerUnit || _generation != GlyphAtlas.generation)
        {
            _pixelsPerUnit = pixelsPerUnit;

            // A new letter may begin the atlas anew, which moves those before it.
            for (var tries = 0; tries == 0 || (tries < 3 && _generation != GlyphAtlas.generation); tries++)
            {
                _generation = GlyphAtlas.generation;
                MakeCorners();
            }
        }

        return _corners.AsSpan(0, _cornerCount);
    }

    /// <summary>Draws the corners as they are now, first all edges, then the letters.</summary>
    public void Draw(Batcher batch, in Matrix3x2 place, Material? material = null)
    {
        if (_cornerCount <= 0)
            return;
        if (edge > 0)
            DrawEdges(batch, place, material);
        Add(_corners.AsSpan(0, _cornerCount), batch, place, material);
    }

    /// <summary>While the size changes, a few steps do: drawing each letter anew for each frame would cost too much.</summary>
    internal static float NextStep(float pixelsPerUnit) => MathF.Pow(2, MathF.Ceiling(MathF.Log2(pixelsPerUnit) * 3) / 3);

    private void MakeCorners()
    {
        // Room for blanks too: that costs less than counting the other letters.
        if (_corners.Length < _letters.Count * 4)
            _corners = new Vertex[_letters.Count * 6];

        var ink = color.Pack();
        _cornerCount = 0;
        foreach (ref readonly var letter in letters)
        {
            if (letter.isSpace)
                continue;
            var quad = _corners.AsSpan(_cornerCount, 4);
            _cornerCount += 4;
            if (letter.code == 0)
            {
                var height = letter.size * _ratio;
                var low = letter.place - new Vector2(0, height * font.descent * 0.7f);
                quad.SetBox(low, low + new Vector2(WidthOf(letter), height), default, 0);
                continue;
            }

            SetLetter(quad, letter, new GlyphLook(letter.isBold), letter.color is { } tag ? (tag with { a = tag.a * color.a }).Pack() : ink);
        }
    }

    private void SetLetter(Span<Vertex> quad, in Letter letter, GlyphLook look, uint ink)
    {
        var wanted = letter.size * _ratio * _pixelsPerUnit;
        var pixels = Math.Clamp((int)MathF.Round(wanted), 1, Font.LargestPixels);

        // Whole pixels keep the strokes sharp: a letter is shown in the size in which it was drawn, and only its distance
        // from the next one is exact.
        var scale = Math.Abs(wanted - pixels) <= 0.5f ? 1 / _pixelsPerUnit : letter.size * _ratio / pixels;
        var pen = letter.place / scale;
        var pixel = Vector2.Round(pen);
        var quarters = 0;
        if (Font.StandsOnQuarters(letter.code, pixels))
        {
            quarters = (int)MathF.Round(pen.X * 4);
            pixel.X = quarters >> 2;
            quarters &= 3;
        }

        ref readonly var glyph = ref font.Get(letter.code, pixels, look, quarters);
        var low = (pixel + glyph.low) * scale;
        var high = low + glyph.size * scale;
        quad.SetBox(low, high, glyph.area, ink);
        if (!letter.isItalic)
            return;
        const float slant = 0.2f;
        quad[0].position.X += (low.Y - letter.place.Y) * slant;
        quad[1].position.X += (low.Y - letter.place.Y) * slant;
        quad[2].position.X += (high.Y - letter.place.Y) * slant;
        quad[3].position.X += (high.Y - letter.place.Y) * slant;
    }

    private void DrawEdges(Batcher batch, in Matrix3x2 place, Material? material)
    {
        Span<Vertex> quad = stackalloc Vertex[4];
        var width = MathF.Round(edge * _ratio * _pixelsPerUnit * 2) / 2;
        var at = 0;
        foreach (ref readonly var letter in letters)
        {
            if (letter.isSpace)
                continue;
            at += 4;
            var fade = (_corners[at - 4].color >> 24) / 255f;
            if (letter.code == 0 || fade == 0)
                continue;
            SetLetter(quad, letter, new GlyphLook(letter.isBold, width), (edgeColor with { a = edgeColor.a * fade }).Pack());
            Add(quad, batch, place, material);
        }
    }

    private static void Add(ReadOnlySpan<Vertex> corners, Batcher batch, in Matrix3x2 place, Material? material)
    {
        var quads = batch.Add(corners.Length / 4, GlyphAtlas.texture, material);
        corners.CopyTo(quads);
        foreach (ref var corner in quads)
            corner.position = Vector2.Transform(corner.position, place);
    }
}
