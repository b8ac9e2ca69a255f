/// <summary>A picture on the graphics card.</summary>
public partial class Texture : EngineObject
{
    private static Texture? _white;
    private readonly GraphicsDevice _device = GraphicsDevice.current;
    private int _handle;

    public Texture(int width, int height, TextureOptions options = TextureOptions.None)
        : this(width, height, options, file: null)
    {
        _handle = _device.MakeTexture(width, height, options);
        if (options.HasFlag(TextureOptions.Target))
            RefreshMipmaps();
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
            if (_handle != 0 && field != value)
                _device.SetSampling(_handle, value);
            field = value;
        }
    }

    internal int handle
    {
        get
        {
            if (_handle == 0 && (_arriving is not null || _file is not null))
                Arrive();
            return _handle;
        }
    }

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

    /// <summary>Replaces a part: premultiplied pixels, top row first, four bytes each, or one for single-channel textures.</summary>
    public void Fill(int x, int y, int width, int height, ReadOnlySpan<byte> pixels)
    {
        _device.Fill(handle, x, y, width, height, pixels);
        RefreshMipmaps();
    }

    /// <summary>Makes its smaller forms anew after it was changed.</summary>
    internal void RefreshMipmaps()
    {
        if (options.HasFlag(TextureOptions.Mipmaps))
            _device.MakeMipmaps(_handle);
    }

    /// <summary>The pixels of a texture that was drawn into.</summary>
    public Bitmap Read() => new(width, height, _device.Read(handle, width, height));

    /// <summary>A texture that everybody forgot gives its room on the graphics card back as well.</summary>
    ~Texture()
    {
        if (_handle != 0)
            MainThread.Post(OnReleased);
    }

    protected override void OnReleased()
    {
        GC.SuppressFinalize(this);
        // A device that is gone took its textures with it.
        if (_device == GraphicsDevice.current)
            _device.FreeTexture(_handle);
        _handle = 0;
        _arriving = null;
        _file = null;
    }
}
