/// <summary>One texture for the letters of all fonts, so that a page of text is one draw.</summary>
public static class GlyphAtlas
{
    private const int Width = 2048, Height = 4096;

    /// <summary>Keeps neighbours out of smoothed edges.</summary>
    private const int Gap = 1;

    private static Texture? _texture;
    private static GraphicsDevice? _device;
    private static int _x, _y, _rowHeight;

    /// <summary>Counts how often all places became void, because the texture was full and began anew.</summary>
    public static int generation { get; private set; }

    public static Texture texture
    {
        get
        {
            if (_texture == null || _device != GraphicsDevice.current)
                Begin();
            return _texture!;
        }
    }

    /// <summary>Puts the picture of a letter, one byte for a pixel, in a free place.</summary>
    internal static TextureArea Add(int width, int height, ReadOnlySpan<byte> pixels)
    {
        var home = texture;
        if (_x + width + Gap > Width)
        {
            _x = Gap;
            _y += _rowHeight;
            _rowHeight = 0;
        }

        if (_y + height + Gap > Height)
        {
            Begin();
            home = _texture!;
        }

        home.Fill(_x, _y, width, height, pixels);
        var area = new TextureArea((float)_x / Width, (float)_y / Height, (float)(_x + width) / Width, (float)(_y + height) / Height);
        _x += width + Gap;
        _rowHeight = Math.Max(_rowHeight, height + Gap);
        return area;
    }

    private static void Begin()
    {
        // What is in a batch already still draws with the old texture, so it is left to the end of the frame.
        if (_device == GraphicsDevice.current && _texture is { } old)
            MainThread.Post(old.Destroy);
        _device = GraphicsDevice.current;
        // A target begins empty, as the gaps between the letters must be.
        _texture = new Texture(Width, Height, TextureOptions.Single | TextureOptions.Target) { name = "Letters" };
        _x = Gap;
        _y = Gap;
        _rowHeight = 0;
        generation++;
    }
}
