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

    /// <summary>Reads a PNG file. One that is missing or broken is logged and replaced by a pink one.</summary>
    public static Texture FromPngFile(string path, TextureOptions options = TextureOptions.None) => FromPngFiles([path], options)[0];

    /// <summary>Reads several files, on all processors at once.</summary>
    public static Texture[] FromPngFiles(string[] paths, TextureOptions options = TextureOptions.None)
    {
        var device = GraphicsDevice.current;
        var read = paths.AsParallel().AsOrdered().Select(path =>
        {
            try
            {
                var bitmap = device.Decode(File.ReadAllBytes(path));
                Premultiply(bitmap.pixels);
                return (bitmap, "");
            }
            catch (Exception e) when (e is IOException or InvalidDataException or UnauthorizedAccessException)
            {
                return (new Bitmap(1, 1, [255, 0, 160, 255]), e.Message);
            }
        }).ToArray();

        return [.. read.Zip(paths, (file, path) =>
        {
            var (bitmap, fault) = file;
            if (fault != "")
                EngineLog.Error($"The picture {Path.GetFileName(path)} cannot be read: {fault}");
            var made = new Texture(bitmap.width, bitmap.height, options) { name = Path.GetFileNameWithoutExtension(path) };
            if (bitmap.pixels.Length > 0)
                made.Fill(0, 0, bitmap.width, bitmap.height, bitmap.pixels);
            return made;
        })];
    }

    /// <summary>Unpacks a PNG picture.</summary>
    /// <exception cref="InvalidDataException">The bytes are no such picture.</exception>
    public static Texture FromPng(byte[] bytes, TextureOptions options = TextureOptions.None)
    {
        var bitmap = GraphicsDevice.current.Decode(bytes);
        Premultiply(bitmap.pixels);
        var made = new Texture(bitmap.width, bitmap.height, options);
        if (bitmap.pixels.Length > 0)
            made.Fill(0, 0, bitmap.width, bitmap.height, bitmap.pixels);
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
    public Bitmap Read() => new(width, height, _device.Read(handle, width, height));

    protected override void OnReleased()
    {
        // A device that is gone took its textures with it.
        if (_device == GraphicsDevice.current)
            _device.FreeTexture(handle);
        handle = 0;
    }

    private static void Premultiply(byte[] pixels)
    {
        for (var i = 0; i < pixels.Length; i += 4)
        {
            int a = pixels[i + 3];
            if (a == 255)
                continue;
            for (var c = i; c < i + 3; c++)
                pixels[c] = (byte)((pixels[c] * a * 257 + 32768) >> 16);
        }
    }
}
