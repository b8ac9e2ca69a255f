/// <summary>A picture in an atlas: where it lies there, how large it is in the world and which point it turns around.</summary>
public sealed class Sprite : EngineObject
{
    public Sprite(Texture texture, Rect pixels, Vector2 size, Vector2 pivot)
    {
        this.texture = texture;
        this.pixels = pixels;
        this.size = size;
        this.pivot = pivot;
        area = new TextureArea(
            pixels.x / texture.width, pixels.y / texture.height,
            (pixels.x + pixels.width) / texture.width, (pixels.y + pixels.height) / texture.height);
    }

    /// <summary>A whole texture, turning around its centre.</summary>
    public Sprite(Texture texture, float pixelsPerUnit = 1)
        : this(texture, new Rect(0, 0, texture.width, texture.height), texture.size / pixelsPerUnit, texture.size / pixelsPerUnit / 2) { }

    public Texture texture { get; }

    /// <summary>Its place in the texture, counted from the upper left corner.</summary>
    public Rect pixels { get; }

    public TextureArea area { get; }

    /// <summary>Width and height in units.</summary>
    public Vector2 size { get; }

    /// <summary>From the lower left corner to the point it turns around, in units.</summary>
    public Vector2 pivot { get; }

    /// <summary>Fixed borders when stretched: left, bottom, right, top, in units.</summary>
    public Vector4 border { get; init; }

    /// <summary>Light is added to what is below: engines, shots, explosions.</summary>
    public bool isLight { get; init; }

    internal Vector2 low => -pivot;
    internal Vector2 high => size - pivot;
}
