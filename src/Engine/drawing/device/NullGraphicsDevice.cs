/*
 * Stands in for a graphics card where nothing needs to be seen: it hands out handles and tallies
 * draws, quads and living textures, while calls that would change pixels or drawing state do
 * nothing. It keeps nothing about a single texture or program, so arguments are not checked
 * against earlier calls. Decoding a PNG still yields its size, so layout that depends on it works.
 */
using System.Buffers.Binary;

/// <summary>Draws nothing, but counts what it is asked to draw.</summary>
public sealed class NullGraphicsDevice : GraphicsDevice
{
    /// <summary>
    /// Shared by textures and programs. It is raised before it is handed out, so the first handle
    /// is 1 and 0 stays free for Texture, which takes 0 as not made yet.
    /// </summary>
    private int _last;

    /// <summary>Draw calls and quads since the start.</summary>
    public int draws { get; private set; }

    public int quads { get; private set; }

    /// <summary>Textures that nobody freed yet.</summary>
    public int textures { get; private set; }

    public override int MakeTexture(int width, int height, TextureOptions options)
    {
        textures++;
        return ++_last;
    }

    public override void SetSampling(int texture, TextureOptions options) { }
    public override void Fill(int texture, int x, int y, int width, int height, ReadOnlySpan<byte> pixels) { }
    public override void MakeMipmaps(int texture) { }
    public override void FreeTexture(int texture) => textures--;
    public override byte[] Read(int texture, int width, int height) => new byte[width * height * 4];

    /// <summary>Only the size: nobody will see the pixels.</summary>
    public override Bitmap Decode(ReadOnlySpan<byte> png)
    {
        // Width and height are big-endian at bytes 16 and 20, hence at least 24 bytes; 00 00 01 00
        // reads as 256.
        if (png.Length < 24 || png[1] != 'P' || png[2] != 'N' || png[3] != 'G')
            throw new InvalidDataException("no PNG picture");
        var width = BinaryPrimitives.ReadInt32BigEndian(png[16..]);
        var height = BinaryPrimitives.ReadInt32BigEndian(png[20..]);
        return new Bitmap(width, height, []);
    }

    public override int Compile(string vertexText, string fragmentText) => ++_last;
    /// <summary>
    /// Not below 0, so ShaderProgram keeps each declared value and Material.Apply walks through
    /// them here too.
    /// </summary>
    public override int FindValue(int program, string name) => 0;
    public override void SetTarget(int texture, int x, int y, int width, int height) { }
    public override void Clear(Color color) { }
    public override void SetClip(Rect? area) { }
    public override void Use(int program, in Matrix3x2 view, bool isLight) { }
    public override void SetValue(int place, ShaderValueKind kind, Vector4 value) { }
    public override void SetTexture(int place, int slot, int texture) { }
    public override void Send(ReadOnlySpan<Vertex> corners) { }

    public override void Draw(int firstQuad, int quads)
    {
        draws++;
        this.quads += quads;
    }
}
