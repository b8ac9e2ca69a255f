using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using StbTrueTypeSharp;
using static StbTrueTypeSharp.StbTrueType;

/// <summary>A font. Each letter is drawn once for each size in pixels, so that text is sharp at every size.</summary>
public sealed unsafe class Font : EngineObject
{
    /// <summary>Larger letters are enlarged from this size.</summary>
    public const int LargestPixels = 200;

    private const int LettersAtOnce = 32;
    private const int LargestOnQuarters = 20;
    private const int FirstChinese = 0x2e80;
    private const string Standard = "wqy-gb2312";

    private static readonly Dictionary<string, Font> _known = [];

    /// <summary>Thin strokes look thinner still when they are bright on dark, as nearly all text of the game is.</summary>
    private static readonly byte[] _strength = [.. Enumerable.Range(0, 256).Select(i => (byte)MathF.Round(255 * MathF.Pow(i / 255f, 0.78f)))];

    /// <summary>Null when even the game's own font cannot be read. All letters are blanks then.</summary>
    private readonly stbtt_fontinfo? _font;

    private readonly float _unit;

    /// <summary>By letter, 0 where nobody has asked yet. Every letter of every text looks here.</summary>
    private readonly float[] _advances = new float[0x10000];

    private readonly Dictionary<(int pixels, GlyphLook look), Dictionary<int, Glyph>> _glyphs = [];

    // Texts rarely change their size from one letter to the next.
    private (int pixels, GlyphLook look) _latest;
    private Dictionary<int, Glyph> _latestGlyphs = [];
    private int _generation;

    public Font(string name, byte[] file)
    {
        this.name = name;
        FontFile.Check(file);
        _font = CreateFont(file, 0) ?? throw new InvalidDataException("no TrueType font");
        _unit = stbtt_ScaleForMappingEmToPixels(_font, 1);
        int up, down, gap;
        stbtt_GetFontVMetrics(_font, &up, &down, &gap);
        ascent = up * _unit;
        descent = -down * _unit;
    }

    private Font(string name) => (this.name, ascent, descent) = (name, 0.9f, 0.2f);

    /// <summary>The game's own font, with Chinese and English.</summary>
    public static Font standard => Find(Standard);

    /// <summary>Height above and below the base line for a text of size 1.</summary>
    public float ascent { get; }

    public float descent { get; }

    /// <summary>A font of the content by its file name. A missing one is logged once and replaced by the game's own.</summary>
    public static Font Find(string name)
    {
        if (_known.TryGetValue(name, out var known))
            return known;
        try
        {
            return _known[name] = new Font(name, File.ReadAllBytes(ContentFolder.PathOf($"Fonts/{name}.ttf")));
        }
        catch (Exception e) when (e is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            EngineLog.Error($"The font {name} cannot be read: {e.Message}");
            return _known[name] = name == Standard ? new Font(name) : standard;
        }
    }

    /// <summary>The font of this name, or null when the content has none.</summary>
    public static Font? FindExisting(string name) => File.Exists(ContentFolder.PathOf($"Fonts/{name}.ttf")) ? Find(name) : null;

    /// <summary>How far a letter moves the pen in a text of size 1.</summary>
    public float Advance(int letter)
    {
        var known = letter < _advances.Length ? _advances[letter] : 0;
        return known != 0 ? known : ReadAdvance(letter);
    }

    /// <summary>Others leave a blank.</summary>
    public bool CanDraw(int letter) => _font is not null && stbtt_FindGlyphIndex(_font, letter) != 0;

    /// <summary>
    /// Draws these letters ahead of time while the game goes on: a new one costs a tenth of a millisecond, a page of them a
    /// visible jerk.
    /// </summary>
    public void WarmUp(IEnumerable<char> letters, int pixels)
    {
        var missing = letters.Select(c => (int)c).Distinct().Where(c => !Has(c, pixels)).ToArray();
        Task.Run(() =>
        {
            foreach (var some in missing.Chunk(LettersAtOnce))
            {
                var drawn = Array.ConvertAll(some, letter => Paint(letter, pixels, default));
                MainThread.Post(() =>
                {
                    for (var i = 0; i < some.Length; i++)
                        if (!Has(some[i], pixels))
                            Keep(some[i], pixels, default, drawn[i]);
                });
            }
        });
    }

    /// <summary>
    /// Small letters stand on quarters of a pixel, or their gaps would look uneven. Chinese ones are too many to keep four of
    /// each, and fill their place.
    /// </summary>
    internal static bool StandsOnQuarters(int letter, int pixels) => pixels <= LargestOnQuarters && letter < FirstChinese;

    /// <param name="quarters">How far it stands right of a whole pixel.</param>
    internal ref readonly Glyph Get(int letter, int pixels, GlyphLook look, int quarters)
    {
        var key = letter | quarters << 24;
        ref var known = ref CollectionsMarshal.GetValueRefOrNullRef(GlyphsOf(pixels, look), key);
        if (!Unsafe.IsNullRef(ref known))
            return ref known;
        return ref Keep(key, pixels, look, Paint(letter, pixels, look, quarters / 4f));
    }

    private float ReadAdvance(int letter)
    {
        if (_font is null)
            return 0.5f;
        int width, bearing;
        stbtt_GetCodepointHMetrics(_font, letter, &width, &bearing);
        var advance = width * _unit;
        if (letter < _advances.Length)
            _advances[letter] = advance;
        return advance;
    }

    private bool Has(int letter, int pixels) => GlyphsOf(pixels, default).ContainsKey(letter);

    private ref Glyph Keep(int letter, int pixels, GlyphLook look, GlyphPicture picture)
    {
        var area = picture.pixels.Length == 0 ? default : GlyphAtlas.Add(picture.width, picture.height, picture.pixels);
        ref var glyph = ref CollectionsMarshal.GetValueRefOrAddDefault(GlyphsOf(pixels, look), letter, out _);
        glyph = new Glyph(area, new Vector2(picture.left, -picture.top - picture.height), new Vector2(picture.width, picture.height));
        return ref glyph;
    }

    /// <summary>The letters drawn so far in this size.</summary>
    private Dictionary<int, Glyph> GlyphsOf(int pixels, GlyphLook look)
    {
        if (_generation == GlyphAtlas.generation && _latest.pixels == pixels && _latest.look == look)
            return _latestGlyphs;
        if (_generation != GlyphAtlas.generation)
        {
            _glyphs.Clear();
            _generation = GlyphAtlas.generation;
        }

        _latest = (pixels, look);
        if (!_glyphs.TryGetValue(_latest, out _latestGlyphs!))
            _glyphs[_latest] = _latestGlyphs = [];
        return _latestGlyphs;
    }

    private GlyphPicture Paint(int letter, int pixels, GlyphLook look, float shift = 0)
    {
        if (_font is null)
            return new GlyphPicture(0, 0, 0, 0, []);
        int left, top, right, bottom;
        var scale = _unit * pixels;
        stbtt_GetCodepointBitmapBoxSubpixel(_font, letter, scale, scale, shift, 0, &left, &top, &right, &bottom);
        var (width, height) = (right - left, bottom - top);
        if (width <= 0 || height <= 0)
            return new GlyphPicture(0, 0, 0, 0, []);

        var drawn = new byte[width * height];
        fixed (byte* data = drawn)
            stbtt_MakeCodepointBitmapSubpixel(_font, data, width, height, width, scale, scale, shift, 0, letter);

        foreach (ref var pixel in drawn.AsSpan())
            pixel = _strength[pixel];

        var picture = new GlyphPicture(left, top, width, height, drawn);
        var more = (look.isBold ? pixels / 28f : 0) + look.edge;
        return more > 0 ? picture.Thicken(more) : picture;
    }
}

/// <summary>How a letter is drawn besides its size: bold, and with an edge of so many pixels around it.</summary>
public readonly record struct GlyphLook(bool isBold = false, float edge = 0);

/// <summary>A letter in the atlas: its place there, the lower left corner of its box in pixels from the pen, and the size of that box.</summary>
internal readonly record struct Glyph(TextureArea area, Vector2 low, Vector2 size);

/// <summary>A letter as drawn, one byte for a pixel.</summary>
internal readonly record struct GlyphPicture(int left, int top, int width, int height, byte[] pixels)
{
    /// <summary>Grows all strokes outwards by a radius in pixels.</summary>
    public GlyphPicture Thicken(float radius)
    {
        var reach = (int)MathF.Ceiling(radius);
        var (newWidth, newHeight) = (width + reach * 2, height + reach * 2);
        var grown = new byte[newWidth * newHeight];
        for (var dy = -reach; dy <= reach; dy++)
            for (var dx = -reach; dx <= reach; dx++)
            {
                var strength = Math.Clamp(radius + 0.5f - MathF.Sqrt(dx * dx + dy * dy), 0, 1);
                if (strength <= 0)
                    continue;
                for (var y = 0; y < height; y++)
                {
                    var to = grown.AsSpan((y + reach + dy) * newWidth + reach + dx, width);
                    var from = pixels.AsSpan(y * width, width);
                    for (var x = 0; x < width; x++)
                        to[x] = Math.Max(to[x], (byte)(from[x] * strength));
                }
            }

        return new GlyphPicture(left - reach, top - reach, newWidth, newHeight, grown);
    }
}
