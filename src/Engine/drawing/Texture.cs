/// <summary>A picture on the graphics card.</summary>
public class Texture : EngineObject
{
    private static Texture? _white;
    private readonly GraphicsDevice _device = GraphicsDevice.current;

    public Texture(int width, int height, TextureOptions options = TextureOptions.None)
    {
        this.width = width;
        this.height = height;
        this.options = options;
        handle = _device.MakeTexture(width, height, options);
    }

    public int width { get; }
    public int height { get; }
    public Vector2 size => new(width, height);

    /// <summary>How it is sampled; what it was made for cannot change later.</summary>
    public TextureOptions options
    {
        get;
        set
        {
            if (handle != 0 && field != value)
                _device.SetSampling(handle, value);
            field = value;
        }
    }

    internal int handle { get; private set; }

    /// <summary>One white pixel: for whatever is coloured by its corners alone.</summary>
    public static Texture white
    {
        get
        {
            if (_white == null || _white._device != GraphicsDevice.current)
            {
                _white = new Texture(1, 1) { name = "White" };
                _white.Fill(0, 0, 1, 1, [255, 255, 255, 255]);
            }

            return _white;
        }
    }

    /// <summary>Reads a PNG file and multiplies its colours by their alpha.</summary>
    public static Texture FromPng(ReadOnlySpan<byte> png, TextureOptions options = TextureOptions.None)
    {
        var picture = GraphicsDevice.current.Decode(png);
        var made = new Texture(picture.width, picture.height, options);
        var pixels = picture.pixels;
        for (var i = 0; i < pixels.Length; i += 4)
        {
            int a = pixels[i + 3];
            if (a == 255)
                continue;
            for (var c = i; c < i + 3; c++)
                pixels[c] = (byte)((pixels[c] * a + 127) / 255);
        }

        made.Fill(0, 0, made.width, made.height, pixels);
        return made;
    }

    /// <summary>Replaces a part: premultiplied pixels, top row first, four bytes each, or one for single-channel textures.</summary>
    public void Fill(int x, int y, int width, int height, ReadOnlySpan<byte> pixels)
    {
        _device.Fill(handle, x, y, width, height, pixels);
        if (options.HasFlag(TextureOptions.Mipmaps))
            _device.MakeMipmaps(handle);
    }

    /// <summary>The pixels of a texture that was drawn into.</summary>
    public Picture Read() => new(width, height, _device.Read(handle, width, height));

    protected override void OnReleased()
    {
        // A device that is gone took its textures with it.
        if (_device == GraphicsDevice.current)
            _device.FreeTexture(handle);
        handle = 0;
    }
}
