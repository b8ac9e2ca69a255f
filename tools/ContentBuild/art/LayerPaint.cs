/*
 * Turns a layer's drawn word into a paint: its start decides on colouring, its end on blending, so
 * tint+add gets both.
 */
using SkiaSharp;

/// <summary>Draws a layer the way the game does.</summary>
internal static class LayerPaint
{
    public static SKPaint For(string drawn, SKColor colour) => new()
    {
        IsAntialias = true,
        ColorFilter = drawn.StartsWith("tint", StringComparison.Ordinal) ? SKColorFilter.CreateBlendMode(colour, SKBlendMode.Modulate) : null,
        BlendMode = drawn.EndsWith("add", StringComparison.Ordinal) ? SKBlendMode.Plus : SKBlendMode.SrcOver,
    };
}
