using System.Runtime.InteropServices;

public enum TextAlign { TopLeft, Top, TopRight, Left, Center, Right, BottomLeft, Bottom, BottomRight }

/// <summary>
/// Sets a text into a rectangle: lines, alignment, tags. Call <see cref="Lay"/> when the text or the room changed, then
/// <see cref="Build"/> for the four corners of each visible letter, which may be changed before drawing.
/// </summary>
public sealed partial class TextLayout
{
    private readonly TextMarkup _markup = new();
    private readonly List<Letter> _letters = [];
    private readonly List<TextLine> _lines = [];
    private float _ratio = 1;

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

    /// <summary>A word was longer than the line, also in the smallest size.</summary>
    public bool breaksWords { get; private set; }

    /// <summary>Width and height of the lines as set.</summary>
    public Vector2 extent { get; private set; }

    /// <summary>The width of the text without any wrapping.</summary>
    public float PreferredWidth(string text)
    {
        Read(text);
        Break(float.PositiveInfinity);
        return extent.X;
    }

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
            {
                nearest = letter.index;
                best = before;
            }

            if (after < best && letter.code != '\n')
            {
                nearest = letter.index + (letter.code > 0xffff ? 2 : 1);
                best = after;
            }
        }

        return nearest;
    }

    private Span<Letter> own => CollectionsMarshal.AsSpan(_letters);
}
