using System.Xml.Serialization;

/// <summary>A text in the object's rectangle. Its letters can be changed after they are set, before they are drawn.</summary>
public class Text : Graphic, ILayoutElement
{
    // One for asking sizes, so that a question does not disturb what is set.
    private static readonly TextLayout _measure = new();

    private float _scale;
    private Matrix3x2 _place;

    [XmlText] public virtual string text { get; set => Set(ref field, value ?? "", changesSize: true); } = "";
    public Font font { get; set => Set(ref field, value, changesSize: true); } = Font.standard;
    public float size { get; set => Set(ref field, value, changesSize: true); } = 32;
    public bool isBold { get; set => Set(ref field, value, changesSize: true); }
    public TextAlign align { get; set => Set(ref field, value); }
    public float lineSpacing { get; set => Set(ref field, value, changesSize: true); } = 1;

    /// <summary>Breaks lines that are too long.</summary>
    public bool wraps { get; set => Set(ref field, value, changesSize: true); } = true;

    /// <summary>Leaves out lines that lie below the rectangle.</summary>
    public bool cutsOff { get; set => Set(ref field, value); }

    /// <summary>Whether tags such as &lt;color=#ff0000&gt; count.</summary>
    public bool hasTags { get; set => Set(ref field, value, changesSize: true); } = true;

    /// <summary>Makes the text smaller, down to this size, until it fits; 0: never.</summary>
    public float smallestSize { get; set => Set(ref field, value); }

    /// <summary>Width of a dark line around each letter.</summary>
    public float edge { get; set => Set(ref field, value); }

    /// <summary>The width without any wrapping.</summary>
    public virtual float preferredWidth => Prepare(_measure).PreferredWidth(text);

    /// <summary>The height in the present width.</summary>
    public virtual float preferredHeight => Prepare(_measure).PreferredHeight(text, rect!.size.X);

    /// <summary>What the words take of the rectangle, in the space of this object.</summary>
    public Rect written
    {
        get
        {
            var (room, taken) = (rect!.rectangle, Laid().extent);
            return new Rect(room.min + (room.size - taken) * new Vector2((int)align % 3, 2 - (int)align / 3) / 2, taken);
        }
    }

    /// <summary>Sets all texts, one after the other: only their quads are kept.</summary>
    protected static TextLayout layout { get; } = new();

    public float Preferred(int axis) => MathF.Ceiling(axis == 0 ? preferredWidth : preferredHeight);

    /// <summary>Four corners for each visible letter, in the order of the text and in the space of this object.</summary>
    protected virtual void OnLetters(Span<Vertex> corners) { }

    /// <summary>The pen before a letter of the text, in the space of this object.</summary>
    internal Vector2 PenAt(int index) => Laid().PenAt(index, rect!.rectangle);

    /// <summary>The place in the text nearest to a point in the space of this object.</summary>
    internal int IndexAt(Vector2 point) => Laid().IndexAt(point, text.Length);

    private TextLayout Laid()
    {
        Prepare(_measure).align = align;
        _measure.Lay(text, rect!.rectangle);
        return _measure;
    }

    protected override void Draw(Batcher batch, in Matrix3x2 place)
    {
        Prepare(layout).Lay(text, rect!.rectangle);
        var scale = pixelsPerUnit;
        var isGrowing = _scale > 0 && !EngineMath.Near(scale, _scale);
        _scale = scale;
        OnLetters(layout.Build(isGrowing ? TextLayout.NextStep(scale) : scale));
        var isMoving = _place != default && _place != place;
        _place = place;
        layout.Draw(batch, isMoving ? place : OnWholePixels(place), material);

        // Sharp as soon as it stands still.
        if (isGrowing || isMoving)
            MarkVertices();
    }

    private Matrix3x2 OnWholePixels(Matrix3x2 place)
    {
        if (canvas.Live() is { mode: CanvasMode.Overlay } && place.M12 == 0)
            place.Translation = new Vector2(MathF.Round(place.M31), MathF.Round(place.M32));
        return place;
    }

    private TextLayout Prepare(TextLayout into)
    {
        into.font = font;
        into.size = size;
        into.isBold = isBold;
        into.align = align;
        into.lineSpacing = lineSpacing;
        into.wraps = wraps;
        into.cutsOff = cutsOff;
        into.hasTags = hasTags;
        into.smallestSize = smallestSize;
        into.edge = edge;
        into.color = shownColor;
        return into;
    }
}
