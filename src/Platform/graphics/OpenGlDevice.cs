using Silk.NET.OpenGL;
using GlTexture = Silk.NET.OpenGL.TextureTarget;

/// <summary>Draws with OpenGL 3.3, which every desktop has.</summary>
public sealed unsafe partial class OpenGlDevice : GraphicsDevice
{
    private const int VertexSize = 28;

    private static readonly string[] _softwareDrivers = ["llvmpipe", "softpipe", "SwiftShader", "Basic Render", "GDI Generic", "Apple Software"];

    private readonly GL _gl;
    private readonly Dictionary<int, uint> _frames = [];
    private readonly Dictionary<int, long> _sizes = [];
    private int _windowHeight, _left, _top;
    private bool _isWindow;
    private (int x, int y, int width, int height) _area;
    private int _program = -1;

    public OpenGlDevice(Func<string, nint> findFunction)
    {
        _gl = GL.GetApi(findFunction);
        var driver = _gl.GetStringS(StringName.Renderer) ?? "";
        isSoftware = Array.Exists(_softwareDrivers, d => driver.Contains(d, StringComparison.OrdinalIgnoreCase));
        _gl.Enable(EnableCap.Blend);
        _gl.Enable(EnableCap.ScissorTest);
        _gl.BlendFunc(BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
        _gl.PixelStore(PixelStoreParameter.UnpackAlignment, 1);
        _gl.PixelStore(PixelStoreParameter.PackAlignment, 1);
        MakeBuffers();
    }

    /// <summary>What all textures need on the graphics card; a driver that draws in software takes it from the process.</summary>
    public long textureBytes => _sizes.Values.Sum();

    /// <summary>Where the picture lies in the window, in pixels. The height is needed because OpenGL counts its rows from below.</summary>
    public void PlaceWindow(int windowHeight, int left, int top) => (_windowHeight, _left, _top) = (windowHeight, left, top);

    /// <summary>Has the graphics card draw at once what it was told, not only when the picture is to be shown.</summary>
    public void Begin() => _gl.Flush();

    /// <summary>Blackens the whole window, also what lies beside the picture.</summary>
    public void ClearWindow()
    {
        _gl.BindFramebuffer(FramebufferTarget.Framebuffer, 0);
        Empty(alpha: 1);
    }

    public override int MakeTexture(int width, int height, TextureOptions options)
    {
        var texture = _gl.GenTexture();
        _gl.BindTexture(GlTexture.Texture2D, texture);
        var single = options.HasFlag(TextureOptions.Single);
        _gl.TexImage2D(GlTexture.Texture2D, 0, single ? InternalFormat.R8 : InternalFormat.Rgba8, (uint)width, (uint)height, 0,
            single ? PixelFormat.Red : PixelFormat.Rgba, PixelType.UnsignedByte, null);
        if (single)
        {
            _gl.TexParameter(GlTexture.Texture2D, TextureParameterName.TextureSwizzleG, (int)GLEnum.Red);
            _gl.TexParameter(GlTexture.Texture2D, TextureParameterName.TextureSwizzleB, (int)GLEnum.Red);
            _gl.TexParameter(GlTexture.Texture2D, TextureParameterName.TextureSwizzleA, (int)GLEnum.Red);
        }

        _sizes[(int)texture] = (long)width * height * (single ? 1 : 4) * (options.HasFlag(TextureOptions.Mipmaps) ? 4 : 3) / 3;

        // Further down, neighbours in the atlas would mix.
        _gl.TexParameter(GlTexture.Texture2D, TextureParameterName.TextureMaxLevel, options.HasFlag(TextureOptions.Mipmaps) ? 3 : 0);
        SetSampling((int)texture, options);
        if (options.HasFlag(TextureOptions.Target))
            _frames[(int)texture] = MakeFrame(texture);
        return (int)texture;
    }

    public override void SetSampling(int texture, TextureOptions options)
    {
        var sharp = options.HasFlag(TextureOptions.Sharp);
        var wrap = options.HasFlag(TextureOptions.Repeat) ? GLEnum.Repeat : GLEnum.ClampToEdge;
        _gl.BindTexture(GlTexture.Texture2D, (uint)texture);
        _gl.TexParameter(GlTexture.Texture2D, TextureParameterName.TextureMagFilter, (int)(sharp ? GLEnum.Nearest : GLEnum.Linear));
        _gl.TexParameter(GlTexture.Texture2D, TextureParameterName.TextureMinFilter,
            (int)(options.HasFlag(TextureOptions.Mipmaps) ? GLEnum.LinearMipmapLinear : sharp ? GLEnum.Nearest : GLEnum.Linear));
        _gl.TexParameter(GlTexture.Texture2D, TextureParameterName.TextureWrapS, (int)wrap);
        _gl.TexParameter(GlTexture.Texture2D, TextureParameterName.TextureWrapT, (int)wrap);
    }

    public override void Fill(int texture, int x, int y, int width, int height, ReadOnlySpan<byte> pixels)
    {
        if (width == 0 || height == 0)
            return;
        _gl.BindTexture(GlTexture.Texture2D, (uint)texture);
        var format = pixels.Length == width * height ? PixelFormat.Red : PixelFormat.Rgba;
        fixed (byte* data = pixels)
            _gl.TexSubImage2D(GlTexture.Texture2D, 0, x, y, (uint)width, (uint)height, format, PixelType.UnsignedByte, data);
    }

    public override void MakeMipmaps(int texture)
    {
        _gl.BindTexture(GlTexture.Texture2D, (uint)texture);
        _gl.GenerateMipmap(GlTexture.Texture2D);
    }

    public override void FreeTexture(int texture)
    {
        if (_frames.Remove(texture, out var frame))
            _gl.DeleteFramebuffer(frame);
        _sizes.Remove(texture);
        _gl.DeleteTexture((uint)texture);
    }

    public override byte[] Read(int texture, int width, int height)
    {
        _gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, _frames[texture]);
        var pixels = new byte[width * height * 4];
        fixed (byte* data = pixels)
            _gl.ReadPixels(0, 0, (uint)width, (uint)height, PixelFormat.Rgba, PixelType.UnsignedByte, data);
        return pixels;
    }

    public override Bitmap Decode(ReadOnlySpan<byte> png) => PngFile.Read(png);

    public override void SetTarget(int texture, int x, int y, int width, int height)
    {
        _isWindow = texture == 0;
        _gl.BindFramebuffer(FramebufferTarget.Framebuffer, _isWindow ? 0 : _frames[texture]);
        if (_isWindow)
            (x, y) = (x + _left, y + _top);
        _area = (x, y, width, height);
        _gl.Viewport(x, FromBelow(y, height), (uint)width, (uint)height);
        SetClip(null);
    }

    public override void SetClip(Rect? area)
    {
        if (area is not { } clip)
        {
            _gl.Scissor(_area.x, FromBelow(_area.y, _area.height), (uint)_area.width, (uint)_area.height);
            return;
        }

        var (left, top) = ((int)MathF.Round(clip.x), (int)MathF.Round(clip.y));
        var (width, height) = ((int)MathF.Round(clip.x + clip.width) - left, (int)MathF.Round(clip.y + clip.height) - top);
        if (_isWindow)
        {
            left += _left;
            top += _top;
        }

        _gl.Scissor(left, FromBelow(top, height), (uint)Math.Max(0, width), (uint)Math.Max(0, height));
    }

    public override void Clear(Color color)
    {
        _gl.ClearColor(color.r * color.a, color.g * color.a, color.b * color.a, color.a);
        _gl.Clear(ClearBufferMask.ColorBufferBit);
    }

    public override void Dispose()
    {
        _gl.Dispose();
        base.Dispose();
    }

    /// <summary>Textures keep their top row first, so only the window needs its rows counted from below.</summary>
    private int FromBelow(int top, int height) => _isWindow ? _windowHeight - top - height : top;

    private uint MakeFrame(uint texture)
    {
        var frame = _gl.GenFramebuffer();
        _gl.GetInteger(GLEnum.DrawFramebufferBinding, out int before);
        _gl.BindFramebuffer(FramebufferTarget.Framebuffer, frame);
        _gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, FramebufferAttachment.ColorAttachment0, GlTexture.Texture2D, texture, 0);
        Empty(alpha: 0); // old pictures may lie in the card's memory
        _gl.BindFramebuffer(FramebufferTarget.Framebuffer, (uint)before);
        return frame;
    }

    /// <summary>Blackens all of the target, whatever part of it is drawn into.</summary>
    private void Empty(float alpha)
    {
        _gl.Disable(EnableCap.ScissorTest);
        _gl.ClearColor(0, 0, 0, alpha);
        _gl.Clear(ClearBufferMask.ColorBufferBit);
        _gl.Enable(EnableCap.ScissorTest);
    }
}
