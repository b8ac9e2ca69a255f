using System.Runtime.InteropServices;

/// <summary>One corner of a quad. The order of corners is lower left, lower right, upper right, upper left.</summary>
[StructLayout(LayoutKind.Sequential)]
public record struct Vertex(Vector2 position, Vector2 uv, Vector2 spot, uint color)
{
    public Vector2 position = position;

    /// <summary>Place in the texture, 0 to 1 from its upper left corner.</summary>
    public Vector2 uv = uv;

    /// <summary>Place on the thing drawn, 0 to 1 from its lower left corner, wherever its picture lies in the texture.</summary>
    public Vector2 spot = spot;

    /// <summary>Premultiplied, red in the lowest byte. Alpha 0 adds its light to what is below.</summary>
    public uint color = color;
}

public static class VertexExtensions
{
    /// <summary>The colour as vertices hold it; light is added to what is below instead of covering it.</summary>
    public static uint Pack(this Color color, bool isLight = false)
    {
        var a = Math.Clamp(color.a, 0, 1) * 255;
        return Byte(color.r * a) | Byte(color.g * a) << 8 | Byte(color.b * a) << 16 | (isLight ? 0 : Byte(a) << 24);

        static uint Byte(float value) => (uint)(Math.Clamp(value, 0, 255) + 0.5f);
    }

    /// <summary>Fills in the four corners of an upright box that a matrix puts into the world.</summary>
    public static void SetBox(this Span<Vertex> quad, in Matrix3x2 place, Vector2 min, Vector2 max, in TextureArea area, uint color)
    {
        var x = new Vector2(place.M11, place.M12);
        var y = new Vector2(place.M21, place.M22);
        var low = new Vector2(place.M31, place.M32) + y * min.Y;
        var high = low + y * (max.Y - min.Y);
        var (left, right) = (x * min.X, x * max.X);
        quad = quad[..4];
        quad[0] = new Vertex(low + left, new Vector2(area.left, area.bottom), Vector2.Zero, color);
        quad[1] = new Vertex(low + right, new Vector2(area.right, area.bottom), Vector2.UnitX, color);
        quad[2] = new Vertex(high + right, new Vector2(area.right, area.top), Vector2.One, color);
        quad[3] = new Vertex(high + left, new Vector2(area.left, area.top), Vector2.UnitY, color);
    }

    /// <summary>Says which part of a larger thing an upright quad is.</summary>
    public static void SetSpots(this Span<Vertex> quad, Vector2 low, Vector2 high)
    {
        quad = quad[..4];
        quad[0].spot = low;
        quad[1].spot = new Vector2(high.X, low.Y);
        quad[2].spot = high;
        quad[3].spot = new Vector2(low.X, high.Y);
    }
}

/// <summary>A part of a texture, 0 to 1 from its upper left corner.</summary>
public readonly record struct TextureArea(float left, float top, float right, float bottom)
{
    public static readonly TextureArea whole = new(0, 0, 1, 1);

    /// <summary>A part of this part, in shares from its lower left corner.</summary>
    public TextureArea Part(Vector2 min, Vector2 max) => new(
        left + (right - left) * min.X, bottom + (top - bottom) * max.Y,
        left + (right - left) * max.X, bottom + (top - bottom) * min.Y);
}
