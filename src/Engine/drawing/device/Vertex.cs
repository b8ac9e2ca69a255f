using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Runtime.Intrinsics;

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

    /// <summary>Writes in place, which costs half of making a corner and copying it.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    internal void Set(Vector2 position, Vector2 uv, Vector2 spot, uint color)
    {
        this.position = position;
        this.uv = uv;
        this.spot = spot;
        this.color = color;
    }
}

public static class VertexExtensions
{
    /// <summary>The colour as vertices hold it; light is added to what is below instead of covering it.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static uint Pack(this Color color, bool isLight = false)
    {
        // In one step for all channels, because every sprite and particle passes here.
        var channels = Unsafe.BitCast<Color, Vector128<float>>(color);
        var alpha = Vector128.Create(Math.Min(color.a, 1) * 255);
        var scaled = (channels * alpha).WithElement(3, alpha[0]);
        var numbers = Vector128.ConvertToInt32Native(
            Vector128.MinNative(Vector128.MaxNative(scaled, Vector128<float>.Zero), Vector128.Create(255f)) + Vector128.Create(0.5f));

        // The lowest byte of each number.
        var packed = Vector128.Shuffle(numbers.AsByte(), Vector128.Create((byte)0, 4, 8, 12, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0)).AsUInt32()[0];
        return isLight ? packed & 0xffffff : packed;
    }

    /// <summary>A packed colour multiplied with another one.</summary>
    public static uint Times(this uint packed, Color tint)
    {
        return Part(0, tint.r * tint.a) | Part(8, tint.g * tint.a) | Part(16, tint.b * tint.a) | Part(24, tint.a);

        uint Part(int shift, float share) => (uint)Math.Clamp((packed >> shift & 255) * share + 0.5f, 0, 255) << shift;
    }

    /// <summary>Fills in the four corners of an upright box that a matrix puts into the world.</summary>
    public static void SetBox(this Span<Vertex> quad, in Matrix3x2 place, Vector2 min, Vector2 max, in TextureArea area, uint color) =>
        SetBox(quad, place, min, max, area, color, Vector2.Zero, Vector2.One);

    /// <summary>Fills in a box that is part of a larger thing, in which it lies from one spot to the other.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    internal static void SetBox(this Span<Vertex> quad, in Matrix3x2 place, Vector2 min, Vector2 max,
        in TextureArea area, uint color, Vector2 spotMin, Vector2 spotMax)
    {
        var x = new Vector2(place.M11, place.M12);
        var y = new Vector2(place.M21, place.M22);
        var low = new Vector2(place.M31, place.M32) + y * min.Y;
        var high = low + y * (max.Y - min.Y);
        var (left, right) = (x * min.X, x * max.X);
        quad[3].Set(high + left, new Vector2(area.left, area.top), new Vector2(spotMin.X, spotMax.Y), color);
        quad[0].Set(low + left, new Vector2(area.left, area.bottom), spotMin, color);
        quad[1].Set(low + right, new Vector2(area.right, area.bottom), new Vector2(spotMax.X, spotMin.Y), color);
        quad[2].Set(high + right, new Vector2(area.right, area.top), spotMax, color);
    }

    /// <summary>An upright box that already stands where it belongs.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    internal static void SetBox(this Span<Vertex> quad, Vector2 min, Vector2 max, in TextureArea area, uint color)
    {
        quad[3].Set(new Vector2(min.X, max.Y), new Vector2(area.left, area.top), Vector2.UnitY, color);
        quad[0].Set(min, new Vector2(area.left, area.bottom), Vector2.Zero, color);
        quad[1].Set(new Vector2(max.X, min.Y), new Vector2(area.right, area.bottom), Vector2.UnitX, color);
        quad[2].Set(max, new Vector2(area.right, area.top), Vector2.One, color);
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
