/// <summary>A drawing: one or more layers from an atlas around the point it turns around. Lengths are in units, up is positive.</summary>
public sealed class Sprite : EngineObject
{
    /// <summary>The whole drawing with the air around it.</summary>
    public Rect box { get; init; }

    public Vector2 size => box.size;

    /// <summary>Drawn one over the other. A colour goes on the tinted ones, or on all when none is.</summary>
    public SpriteLayer[] layers
    {
        get;
        init
        {
            field = value;
            hasTint = Array.Exists(value, l => l.isTinted);
        }
    } = [];

    internal bool hasTint { get; private init; }

    /// <summary>Borders that keep their size when the drawing is stretched: left, top, right, bottom.</summary>
    public Vector4 border { get; init; }

    /// <summary>Where things belong on it: weapons, flames, muzzles.</summary>
    public SpritePlace[] places { get; init; } = [];

    /// <summary>The convex pieces of its hull.</summary>
    public Vector2[][] solids { get; init; } = [];

    public Sprite() { }

    /// <summary>A whole texture, turning around its centre.</summary>
    public Sprite(Texture texture, float pixelsPerUnit = 1)
        : this(texture, new Rect(0, 0, texture.width, texture.height), new Rect(texture.size / pixelsPerUnit / -2, texture.size / pixelsPerUnit)) { }

    /// <summary>A part of a texture, in pixels from its upper left corner, shown in this box around the origin.</summary>
    public Sprite(Texture texture, Rect pixels, Rect box)
    {
        this.box = box;
        layers = [new SpriteLayer("body", LayerInk.Plain, texture, pixels, box, box)];
    }

    /// <summary>One layer as a drawing of its own, in the same place; null when there is none of this name.</summary>
    public Sprite? Layer(string layer)
    {
        var found = Array.FindAll(layers, l => l.name == layer);
        return found.Length == 0 ? null : new Sprite { name = $"{name}#{layer}", box = box, border = border, layers = found };
    }
}

[Flags]
public enum LayerInk
{
    Plain = 0,
    /// <summary>Multiplied with the colour of the one who shows it.</summary>
    Tint = 1,
    /// <summary>Light, added to what is below.</summary>
    Light = 2,
}

/// <summary>A thing's place on a drawing; the angle is a heading in degrees.</summary>
public readonly record struct SpritePlace(string name, Vector2 position, float angle, float scale);

/// <summary>A part of a texture, and where it lies on the drawing.</summary>
public sealed class SpriteLayer
{
    internal readonly Vector2 low, high;
    internal readonly Vector2 spotLow, spotHigh;

    public SpriteLayer(string name, LayerInk ink, Texture texture, Rect pixels, Rect place, Rect box)
    {
        this.name = name;
        this.texture = texture;
        area = new TextureArea(
            pixels.x / texture.width, pixels.y / texture.height,
            (pixels.x + pixels.width) / texture.width, (pixels.y + pixels.height) / texture.height);
        (low, high) = (place.min, place.max);
        isTinted = (ink & LayerInk.Tint) != 0;
        isLight = (ink & LayerInk.Light) != 0;
        (spotLow, spotHigh) = ((low - box.min) / box.size, (high - box.min) / box.size);
    }

    public string name { get; }
    public Texture texture { get; }
    public TextureArea area { get; }

    /// <summary>Its box around the drawing's origin.</summary>
    public Rect place => new(low, high - low);

    public bool isTinted { get; }
    public bool isLight { get; }
}
