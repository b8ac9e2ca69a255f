using System.Buffers.Binary;
using System.Runtime.InteropServices;

/// <summary>
/// Textures from PNG files. They are unpacked on other processors: those that somebody asked for at once, the others one
/// after the other while the game runs, but late ones only when they are asked for. Who draws with one too early waits for it.
/// </summary>
public partial class Texture
{
    /// <summary>So many bytes of unpacked pictures are worth a collection, which takes longer than a frame.</summary>
    private const long MuchGarbage = 64 << 20;

    private static readonly List<Texture> _onTheirWay = [];
    private static long _garbage;
    private Task<(byte[] pixels, string fault)>? _arriving;
    private string _path = "";
    private byte[]? _file;
    private bool _isHalved;

    /// <summary>
    /// Keeps drawings at half their size where nobody sees a difference: a quarter of the memory, and quicker to draw. For weak graphics cards, and
    /// for machines without one, where textures lie in the program's own memory. Those that are there already follow with <see cref="Sprites.Renew"/>.
    /// </summary>
    public static bool isThrifty { get; set; }

    /// <summary>How many of its pixels lie side by side on a unit of the screen; 0 if that isn't known.</summary>
    public float fineness { get; set; }

    private bool isHalfEnough => isThrifty && fineness * 1080 > Drawing.screenSize.X * 1.5f && width % 2 + height % 2 == 0;

    static Texture() => GameLoop.onReset += _onTheirWay.Clear;

    private Texture(int width, int height, TextureOptions options, byte[]? file)
    {
        this.width = width;
        this.height = height;
        this.options = options;
        _file = file;
    }

    /// <summary>One that is missing or broken is logged and shown in pink.</summary>
    public static Texture FromPngFile(string path, TextureOptions options = TextureOptions.None, bool isLate = false)
    {
        var made = FromPng(ReadFile(path), options, Path.GetFileName(path), isLate);
        made._path = path;
        return made;
    }

    /// <summary>Reads the bytes of a PNG file. Broken ones are logged and shown in pink.</summary>
    public static Texture FromPng(byte[] file, TextureOptions options = TextureOptions.None, string name = "", bool isLate = false)
    {
        // The size stands at the beginning of every PNG file.
        var (width, height) = file.Length < 24 ? (1, 1)
            : (BinaryPrimitives.ReadInt32BigEndian(file.AsSpan(16)), BinaryPrimitives.ReadInt32BigEndian(file.AsSpan(20)));
        if (width is < 1 or > 16384 || height is < 1 or > 16384)
            (width, height) = (1, 1);
        var made = new Texture(width, height, options, file) { name = name };
        if (!isLate)
            _onTheirWay.Add(made);
        return made;
    }

    private static byte[] ReadFile(string path)
    {
        try
        {
            return File.ReadAllBytes(path);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or ArgumentException)
        {
            return [];
        }
    }

    /// <summary>Reads its file again if another size is wanted now. What is drawn until then is the old one.</summary>
    internal void Renew()
    {
        if (_file is not null || _isHalved == isHalfEnough || ReadFile(_path) is not { Length: > 0 } file)
            return;
        _file = file;
        SetOut();
    }

    /// <summary>Begins to unpack it, because it will be drawn soon.</summary>
    internal void Prepare()
    {
        if (_file is not { } file)
            return;
        _file = null;
        _isHalved = isHalfEnough;
        _arriving = Task.Run(() => Unpack(_device, file, width, height, _isHalved));
        SetOut();
    }

    private void SetOut()
    {
        if (!_onTheirWay.Contains(this))
            _onTheirWay.Add(this);
    }

    /// <summary>Takes one texture that is ready, so that they don't all hold up the same frame, or sets the next one going.</summary>
    internal static void TakeOne()
    {
        _onTheirWay.RemoveAll(static t => t._arriving is null && t._file is null);
        if (_onTheirWay.Find(static t => t._arriving is { IsCompleted: true }) is { } ready)
            ready.Arrive();
        else if (!_onTheirWay.Exists(static t => t._arriving is not null) && _onTheirWay.Count > 0)
            _onTheirWay[0].Prepare();

        // Large arrays would stay until the game has made as many again, which it never does after its start.
        if (_onTheirWay.Count > 0 || _garbage < MuchGarbage)
            return;
        _garbage = 0;
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
    }

    private void Arrive()
    {
        Prepare();
        var (pixels, fault) = _arriving!.Result;
        _arriving = null;
        var (w, h) = _isHalved ? (width / 2, height / 2) : (width, height);
        if (_handle != 0)
            _device.FreeTexture(_handle);
        _handle = _device.MakeTexture(w, h, options);
        if (fault != "")
            EngineLog.Error($"The picture {name} cannot be read: {fault}");
        if (pixels.Length > 0)
            Fill(0, 0, w, h, pixels);
        _garbage += _isHalved ? width * height * 4 + pixels.Length : pixels.Length;
    }

    private static (byte[] pixels, string fault) Unpack(GraphicsDevice device, byte[] file, int width, int height, bool isHalved)
    {
        byte[] pixels;
        var fault = "";
        try
        {
            pixels = device.Decode(file).pixels;
            Premultiply(MemoryMarshal.Cast<byte, uint>(pixels.AsSpan()));
        }
        catch (InvalidDataException e)
        {
            pixels = new byte[width * height * 4];
            MemoryMarshal.Cast<byte, uint>(pixels.AsSpan()).Fill(0xffa000ff);
            fault = e.Message;
        }

        return (isHalved ? Halve(MemoryMarshal.Cast<byte, uint>(pixels.AsSpan()), width, height) : pixels, fault);
    }

    /// <summary>Each pixel is the mean of four.</summary>
    private static byte[] Halve(ReadOnlySpan<uint> pixels, int width, int height)
    {
        var halved = new byte[pixels.Length];
        var target = MemoryMarshal.Cast<byte, uint>(halved.AsSpan());
        var i = 0;
        for (var y = 0; y < height; y += 2)
        {
            var upper = pixels.Slice(y * width, width);
            var lower = pixels.Slice((y + 1) * width, width);
            for (var x = 0; x < width; x += 2)
            {
                var a = upper[x];
                var b = upper[x + 1];
                var c = lower[x];
                var d = lower[x + 1];
                // Two channels in one step.
                var even = (a & 0xff00ff) + (b & 0xff00ff) + (c & 0xff00ff) + (d & 0xff00ff) + 0x20002;
                var odd = (a >> 8 & 0xff00ff) + (b >> 8 & 0xff00ff) + (c >> 8 & 0xff00ff) + (d >> 8 & 0xff00ff) + 0x20002;
                target[i++] = even >> 2 & 0xff00ff | (odd >> 2 & 0xff00ff) << 8;
            }
        }

        return halved;
    }

    private static void Premultiply(Span<uint> pixels)
    {
        foreach (ref var pixel in pixels)
        {
            var a = pixel >> 24;
            if (a == 255)
                continue;
            if (a == 0)
            {
                pixel = 0;
                continue;
            }

            // Red and blue in one step: each has room above it. 257/65536 stands for 1/255.
            var redBlue = (pixel & 0xff00ff) * a + 0x800080;
            var green = (pixel >> 8 & 0xff) * a + 0x80;
            redBlue = redBlue + (redBlue >> 8 & 0xff00ff) >> 8 & 0xff00ff;
            pixel = a << 24 | redBlue | (green + (green >> 8) >> 8) << 8;
        }
    }
}
