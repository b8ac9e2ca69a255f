using System.Runtime.InteropServices;

public enum TextAlign { TopLeft, Top, TopRight, Left, Center, Right, BottomLeft, Bottom, BottomRight }

/// <summary>
/// Sets a text into a rectangle: lines, alignment, tags. Call <see cref="Lay"/> when the text or the room changed, then
/// <see cref="Build"/> for the four corners of each visible letter, which may be changed before drawing.
/// </summary>
public sealed class TextLayout
{
    private readonly TextMarkup _markup = new();
    private readonly List<Letter> _letters = [];
    private readonly List<TextLine> _lines = [];
    private Vertex[] _corners = [];
    private int _cornerCount, _generation;
    private float _ratio = 1, _pixelsPerUnit = 1;

    public Font font { get; set; } = Font.standard;
    public float size { get; set; } = 32;
    public Color color { get; set; } = Color.white;
    public bool isBold { get; set; }
    public bool isItalic { get; set; }
    public TextAlign align { get; set; }

    /// <summary>Distance of the lines in heights of a line.</summary>
    public float lineSpacing { get; set; } = 1;

    /// <summary>Breaks lines that are too long. Chinese breaks between any two letters that punctuation doesn't hold together.</summary>
    public bool wraps { get; set; } = true;

    /// <summary>Leaves out lines that lie below the rectangle.</summary>
    public bool cutsOff { get; set; }

    /// <summary>Whether tags such as &lt;color=#ff0000&gt; count.</summary>
    public bool hasTags { get; set; } = true;

    /// <summary>Makes the text smaller, down to this size, until it fits; 0: never.</summary>
    public float smallestSize { get; set; }

    /// <summary>Width and colour of a line around each letter, for texts over the battle; 0: none.</summary>
    public float edge { get; set; }

    public Color edgeColor { get; set; } = new(0.03f, 0.04f, 0.08f, 0.86f);

    /// <summary>All letters that are shown or leave room, in the order of the text.</summary>
    public ReadOnlySpan<Letter> letters => own;

    public IReadOnlyList<TextLine> lines => _lines;

    /// <summary>The size in which the text was set; smaller than asked for when it had to fit.</summary>
    public float usedSize => size * _ratio;

    /// <summary>Width and height of the lines as set.</summary>
    public Vector2 extent { get; private set; }

    /// <summary>The width of the text without any wrapping.</summary>
    public float PreferredWidth(string text)
    {
        Read(text);
        Break(float.PositiveInfinity);
        return extent.X;
    }

    /// <summary>The height of the text in this width.</summary>
    public float PreferredHeight(string text, float width)
    {
        Read(text);
        Break(wraps ? width : float.PositiveInfinity);
        return extent.Y;
    }

    /// <summary>Finds the place of each letter in this rectangle.</summary>
    public void Lay(string text, Rect room)
    {
        Read(text);
        var width = wraps ? room.width : float.PositiveInfinity;
        Break(width);
        if (smallestSize > 0 && smallestSize < size && !Fits(room))
            Shrink(room, width);
        Place(room);
        _cornerCount = -1;
    }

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
            do
            {
                _generation = GlyphAtlas.generation;
                MakeCorners();
            }
            while (_generation != GlyphAtlas.generation);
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
        var quads = batch.Add(_cornerCount / 4, GlyphAtlas.texture, material);
        for (var i = 0; i < _cornerCount; i++)
            quads[i] = _corners[i] with { position = Vector2.Transform(_corners[i].position, place) };
    }

    /// <summary>The pen before the letter at this place of the text as written, on its base line.</summary>
    public Vector2 PenAt(int index, Rect room)
    {
        var letters = own;
        foreach (ref readonly var letter in letters)
            if (letter.index >= index)
                return letter.place;
        if (letters.Length > 0 && letters[^1].code != '\n')
            return letters[^1].place + new Vector2(WidthOf(letters[^1]), 0);

        // Behind the end of a line: where a letter of the next one would stand.
        var above = letters.Length == 0 ? room.y + room.height - (room.height - extent.Y) * ((int)align / 3) / 2 - usedSize * font.ascent
            : letters[^1].place.Y - _lines[^1].height;
        return new Vector2(room.x + room.width * ((int)align % 3) / 2, above);
    }

    /// <summary>The place in the text as written that lies nearest to a point.</summary>
    public int IndexAt(Vector2 point, int length)
    {
        var (nearest, best) = (length, float.PositiveInfinity);
        foreach (ref readonly var letter in own)
        {
            var width = WidthOf(letter);
            var row = Math.Abs(letter.place.Y + usedSize * 0.35f - point.Y) * 100;
            var (before, after) = (row + Math.Abs(letter.place.X - point.X), row + Math.Abs(letter.place.X + width - point.X));
            if (before < best)
                (nearest, best) = (letter.index, before);
            if (after < best && letter.code != '\n')
                (nearest, best) = (letter.index + (letter.code > 0xffff ? 2 : 1), after);
        }

        return nearest;
    }

    private Span<Letter> own => CollectionsMarshal.AsSpan(_letters);

    private void Read(string text)
    {
        _ratio = 1;
        _markup.Read(text, size, isBold, isItalic, hasTags, _letters);
    }

    private bool Fits(Rect room) => extent.X <= room.width + 0.01f && extent.Y <= room.height + 0.01f;

    private void Shrink(Rect room, float width)
    {
        var (low, high) = (smallestSize, size);
        while (high - low > 0.5f)
        {
            var middle = (low + high) / 2;
            _ratio = middle / size;
            Break(width);
            if (Fits(room))
                low = middle;
            else
                high = middle;
        }

        // Whole sizes share their letters with other texts.
        _ratio = Math.Max(smallestSize, MathF.Floor(low)) / size;
        Break(width);
    }

    private float WidthOf(in Letter letter) =>
        (letter.code == 0 ? letter.width : font.Advance(letter.code) + (letter.isBold ? 0.03f : 0)) * letter.size * _ratio;

    private void Break(float room)
    {
        _lines.Clear();
        var (start, last, pen, penAtLast) = (0, -1, 0f, 0f);
        var letters = own;
        var widest = 0f;
        for (var i = 0; i < letters.Length; i++)
        {
            ref var letter = ref letters[i];
            if (letter.code == '\n')
            {
                End(i, pen);
                (start, last, pen) = (i + 1, -1, 0);
                continue;
            }

            if (i > start && LineBreaks.IsAllowed(letters[i - 1].code, letter.code))
                (last, penAtLast) = (i, pen);
            var width = WidthOf(letter);
            if (pen + width > room + 0.01f && !letter.isSpace && i > start)
            {
                // A word longer than the line breaks wherever it must.
                if (last < 0)
                    (last, penAtLast) = (i, pen);
                End(last, penAtLast);
                // What was set already of the word moves down with it.
                for (var k = last; k < i; k++)
                    letters[k].place.X -= penAtLast;
                (start, last, pen) = (last, -1, pen - penAtLast);
            }

            letter.place.X = pen;
            pen += width;
        }

        End(letters.Length, pen);
        var height = 0f;
        foreach (var line in _lines)
            height += line.height;
        extent = new Vector2(widest, height);

        void End(int end, float width)
        {
            var letters = own;
            var tallest = end > start ? 0 : size * _ratio;
            for (var i = start; i < end; i++)
                tallest = Math.Max(tallest, letters[i].size * _ratio);
            for (var i = end - 1; i >= start && letters[i].isSpace; i--)
                width -= WidthOf(letters[i]);

            widest = Math.Max(widest, width);
            _lines.Add(new TextLine(start, end, width, tallest * (font.ascent + font.descent) * lineSpacing, tallest * font.ascent));
        }
    }

    private void Place(Rect room)
    {
        var letters = own;
        var (column, row) = ((int)align % 3, (int)align / 3);
        var top = room.y + room.height - (room.height - extent.Y) * row / 2;
        for (var k = 0; k < _lines.Count; k++)
        {
            var line = _lines[k];
            var left = room.x + (room.width - line.width) * column / 2;
            for (var i = line.start; i < line.end; i++)
                letters[i].place = new Vector2(left + letters[i].place.X, top - line.ascent);
            top -= line.height;
            if (!cutsOff || top >= room.y - 0.01f || k == 0)
                continue;
            _letters.RemoveRange(line.start, _letters.Count - line.start);
            _lines.RemoveRange(k, _lines.Count - k);
        }
    }

    private void MakeCorners()
    {
        var count = 0;
        foreach (ref readonly var letter in letters)
            if (!letter.isSpace)
                count += 4;
        if (_corners.Length < count)
            _corners = new Vertex[count * 3 / 2];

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
                quad.SetBox(Matrix3x2.Identity, low, low + new Vector2(height * letter.width, height), default, 0);
                continue;
            }

            var own = letter.color is { } tag ? tag with { a = tag.a * color.a } : color;
            SetLetter(quad, letter, new GlyphLook(letter.isBold), own.Pack());
        }
    }

    private void SetLetter(Span<Vertex> quad, in Letter letter, GlyphLook look, uint ink)
    {
        var wanted = letter.size * _ratio * _pixelsPerUnit;
        var pixels = Math.Clamp((int)MathF.Round(wanted), 1, Font.LargestPixels);
        var glyph = font.Get(letter.code, pixels, look);

        // Whole pixels keep the strokes sharp.
        var scale = letter.size * _ratio / pixels;
        var pen = new Vector2(MathF.Round(letter.place.X / scale), MathF.Round(letter.place.Y / scale));
        var low = new Vector2(pen.X + glyph.left, pen.Y - glyph.top - glyph.height) * scale;
        var high = low + new Vector2(glyph.width, glyph.height) * scale;
        quad.SetBox(Matrix3x2.Identity, low, high, glyph.area, ink);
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
            var corners = batch.Add(1, GlyphAtlas.texture, material);
            for (var i = 0; i < 4; i++)
                corners[i] = quad[i] with { position = Vector2.Transform(quad[i].position, place) };
        }
    }
}

/// <summary>One line: its letters from start up to end, its width without blanks at the end, its height, and the base line below its top.</summary>
public readonly record struct TextLine(int start, int end, float width, float height, float ascent);
