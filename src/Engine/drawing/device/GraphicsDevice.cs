/// <summary>What draws: a graphics card, or nothing at all where only the rules of the game matter.</summary>
/// <remarks>Row 0 of every texture is its top row. Colours are premultiplied by their alpha.</remarks>
public abstract class GraphicsDevice : IDisposable
{
    /// <summary>The number of quads that one call can draw.</summary>
    public const int MostQuads = 16384;

    /// <summary>The device in use. Textures belong to the one that was there when they were made.</summary>
    public static GraphicsDevice current { get; set; } = new NullGraphicsDevice();

    /// <summary>No graphics card: the processor draws, and has less time for everything else.</summary>
    public bool isSoftware { get; init; }

    public abstract int MakeTexture(int width, int height, TextureOptions options);
    public abstract void SetSampling(int texture, TextureOptions options);
    public abstract void Fill(int texture, int x, int y, int width, int height, ReadOnlySpan<byte> pixels);
    public abstract void MakeMipmaps(int texture);
    public abstract void FreeTexture(int texture);

    /// <summary>The pixels of a texture that was drawn into, four bytes each, top row first.</summary>
    public abstract byte[] Read(int texture, int width, int height);

    /// <summary>Reads a PNG file. Throws <see cref="InvalidDataException"/> when it is broken.</summary>
    public abstract Bitmap Decode(ReadOnlySpan<byte> png);

    /// <summary>Makes a program of two shader texts, or throws <see cref="ShaderException"/> with the driver's words.</summary>
    public abstract int Compile(string vertexText, string fragmentText);

    /// <summary>Where a program keeps a value; below 0 when it has no use for it.</summary>
    public abstract int FindValue(int program, string name);

    /// <summary>Draws into a texture from now on, or into the window for 0, within this area in pixels from the top left.</summary>
    public abstract void SetTarget(int texture, int x, int y, int width, int height);

    /// <summary>Fills the area of the target.</summary>
    public abstract void Clear(Color color);

    /// <summary>Draws only within this area of the target, in pixels from the top left; null: everywhere.</summary>
    public abstract void SetClip(Rect? area);

    /// <summary>Takes a program and the way from the corners' space to that of the target, -1 to 1. Light never covers what is below.</summary>
    public abstract void Use(int program, in Matrix3x2 view, bool isLight);

    public abstract void SetValue(int place, ShaderValueKind kind, Vector4 value);
    public abstract void SetTexture(int place, int slot, int texture);

    /// <summary>Hands over the corners for the draws that follow, four for each quad.</summary>
    public abstract void Send(ReadOnlySpan<Vertex> corners);

    public abstract void Draw(int firstQuad, int quads);

    public virtual void Dispose() => GC.SuppressFinalize(this);
}

[Flags]
public enum TextureOptions
{
    None = 0,
    /// <summary>Pixels keep hard edges when enlarged.</summary>
    Sharp = 1,
    Repeat = 2,
    Mipmaps = 4,
    /// <summary>Can be drawn into.</summary>
    Target = 8,
    /// <summary>One byte for a pixel: its strength in all four channels.</summary>
    Single = 16,
}

public enum ShaderValueKind { Float, Vector2, Vector3, Vector4, Int, Texture }

/// <summary>A picture in memory: four bytes for a pixel, top row first, not premultiplied.</summary>
public sealed record Bitmap(int width, int height, byte[] pixels);

/// <summary>A shader that the driver refused.</summary>
public sealed class ShaderException(string message) : Exception(message);
