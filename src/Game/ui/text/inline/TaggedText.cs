using System.Runtime.CompilerServices;
using System.Text;
using System.Text.RegularExpressions;
using System.Xml.Serialization;

/// <summary>
/// A text with small pictures in its lines and links that can be touched. Both are written as tags in square brackets;
/// which tags there are is up to the subclass. What is no tag, or names an unknown picture, shows as written.
/// </summary>
public abstract class TaggedText : Text, IPointerClick
{
    private static readonly StringBuilder _output = new();

    /// <summary>What stood in texts before their tags became pictures. A label that is changed for a while gets its old text back.</summary>
    private static readonly ConditionalWeakTable<string, string> _sources = [];

    [Kept] private string _written = "";
    private bool _isReady;

    private protected readonly List<SpriteTagInfo> pictures = [];
    private protected readonly List<HrefInfo> links = [];

    /// <summary>Takes the text with its tags, and gives it as it is shown.</summary>
    [XmlText]
    public override string text
    {
        get => base.text;
        set
        {
            value ??= "";
            if (_sources.TryGetValue(value, out var source))
                value = source;
            if (_written == value)
                return;
            _written = value;
            if (_isReady)
                Convert();
            else
                base.text = value;
        }
    }

    private protected abstract Regex tags { get; }

    public override void Awake()
    {
        _isReady = true;
        hasTags = true;
        Convert();
    }

    /// <summary>Only links are touched. A text on a button leaves the rest to the button.</summary>
    public override bool Contains(Vector2 worldPoint) => LinkAt(worldPoint) is not null;

    public virtual void OnPointerClick(PointerEvent eventData)
    {
        if (canvas.Live() is { } shownBy && LinkAt(shownBy.ScreenToWorld(eventData.position)) is { } link)
            OnLink(link, eventData);
    }

    /// <summary>Adds what a tag shows; false when it is none after all.</summary>
    private protected abstract bool Read(Match tag, StringBuilder output);

    private protected abstract void OnLink(HrefInfo link, PointerEvent eventData);

    /// <summary>Another text was set.</summary>
    private protected virtual void OnConverted() { }

    /// <summary>The pictures have their places.</summary>
    private protected abstract void OnPlaced();

    private protected bool AddPicture(SpriteInforGroup? group, StringBuilder output)
    {
        if (group is not { ListSpriteInfor.Count: > 0 })
            return false;
        group.asset.MakeTexture();
        pictures.Add(new SpriteTagInfo(group, output.Length));
        output.Append($"<quad size={group.Size} width={group.Width} />");
        return true;
    }

    private protected bool AddLink(int id, string shown, string name, Color color, StringBuilder output)
    {
        output.Append($"<color=#{VaelColor.ColorToHexStr(color)}>");
        var start = output.Length;
        output.Append($"[{shown}]");
        links.Add(new HrefInfo(id, name, color, start, output.Length));
        output.Append("</color>");
        return true;
    }

    protected override void OnLetters(Span<Vertex> corners)
    {
        foreach (var picture in pictures)
            picture.isPlaced = false;
        foreach (var link in links)
            link.Boxes.Clear();

        var (next, lastPen) = (0, Vector2.Zero);
        foreach (ref readonly var letter in layout.letters)
        {
            if (letter.isSpace)
                continue;
            var quad = corners[..4];
            corners = corners[4..];
            if (next < pictures.Count && pictures[next].Index == letter.index)
                pictures[next++].Place(quad, transform);
            foreach (var link in links)
                if (letter.index >= link.StartIndex && letter.index < link.EndIndex)
                    link.Grow(quad, isNewLine: letter.place.X < lastPen.X);
            lastPen = letter.place;
        }

        OnPlaced();
    }

    private protected void Convert()
    {
        pictures.Clear();
        links.Clear();
        _output.Clear();
        var done = 0;
        foreach (Match tag in tags.Matches(_written))
        {
            _output.Append(_written, done, tag.Index - done);
            if (!Read(tag, _output))
                _output.Append(tag.ValueSpan);
            done = tag.Index + tag.Length;
        }

        var shown = _output.Append(_written, done, _written.Length - done).ToString();
        if (pictures.Count + links.Count > 0)
            _sources.AddOrUpdate(shown, _written);
        base.text = shown;

        // Another picture of the same size leaves the text as it is.
        MarkVertices();
        OnConverted();
    }

    private HrefInfo? LinkAt(Vector2 worldPoint)
    {
        if (links.Count == 0)
            return null;
        var point = Utility.TransformWorld2Point(transform, worldPoint);
        return links.Find(l => l.Boxes.Exists(b => b.Contains(point)));
    }

    /// <summary>A picture in the text.</summary>
    /// <param name="index">Where its place begins in the text as shown.</param>
    public sealed class SpriteTagInfo(SpriteInforGroup group, int index)
    {
        internal bool isPlaced;

        public int Index => index;
        public SpriteAsset asset => group.asset;

        /// <summary>Its corners in the world.</summary>
        public Vector2[] Pos { get; } = new Vector2[4];

        public Vector2[] UVs => group.ListSpriteInfor[0].Uv;

        internal void Place(ReadOnlySpan<Vertex> quad, Transform text)
        {
            isPlaced = true;
            for (var i = 0; i < 4; i++)
                Pos[i] = Utility.TransformPoint2World(text, quad[i].position);
        }
    }

    /// <summary>A link in the text.</summary>
    /// <param name="start">Its first letter in the text as shown.</param>
    /// <param name="end">The letter behind its last one.</param>
    public sealed class HrefInfo(int id, string name, Color ink, int start, int end)
    {
        public int Id => id;
        public string Name => name;
        public Color color => ink;
        public int StartIndex => start;
        public int EndIndex => end;

        /// <summary>Its area in the space of the text, one box for each line.</summary>
        public List<Rect> Boxes { get; } = [];

        internal void Grow(ReadOnlySpan<Vertex> quad, bool isNewLine)
        {
            var letter = new Rect(quad[0].position, quad[2].position - quad[0].position);
            if (isNewLine || Boxes.Count == 0)
            {
                Boxes.Add(letter);
                return;
            }

            var (low, high) = (Vector2.Min(Boxes[^1].min, letter.min), Vector2.Max(Boxes[^1].max, letter.max));
            Boxes[^1] = new Rect(low, high - low);
        }
    }
}
