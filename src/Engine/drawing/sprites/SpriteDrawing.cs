/// <summary>Ways to put a drawing into a batch.</summary>
public static class SpriteDrawing
{
    /// <summary>As it is, around the origin of the matrix.</summary>
    public static void Add(this Batcher batch, Sprite sprite, in Matrix3x2 place, in SpriteInk ink, Material? material = null)
    {
        foreach (var layer in sprite.layers)
        {
            batch.Add(1, layer.texture, material)
                .SetBox(place, layer.low, layer.high, layer.area, ink.For(sprite, layer), layer.spotLow, layer.spotHigh);
        }
    }

    /// <summary>
    /// Stretched over a rectangle, with its fixed borders kept. What lies beyond the shown part (in shares of the rectangle
    /// from its lower left corner) is cut off: of the tinted layers when there are some, so that a bar keeps its track.
    /// </summary>
    public static void AddStretched(this Batcher batch, Sprite sprite, in Matrix3x2 place, Rect target, in SpriteInk ink,
        Material? material = null, Rect? shown = null, float borderScale = 1)
    {
        Span<float> fromX = stackalloc float[4], toX = stackalloc float[4], fromY = stackalloc float[4], toY = stackalloc float[4];
        var border = sprite.border;
        Borders(sprite.box.x, sprite.box.width, border.X, border.Z, target.x, target.width, borderScale, fromX, toX);
        Borders(sprite.box.y, sprite.box.height, border.W, border.Y, target.y, target.height, borderScale, fromY, toY);

        foreach (var layer in sprite.layers)
        {
            var cut = layer.isTinted || !sprite.hasTint ? shown : null;
            var min = target.min + (cut?.min ?? Vector2.Zero) * target.size;
            var max = target.min + (cut?.max ?? Vector2.One) * target.size;
            for (var row = 0; row < 3; row++)
                for (var column = 0; column < 3; column++)
                {
                    // The part of the layer in this field of the nine, then where it goes, then what is left after the cut.
                    var (low, high) = (
                        Vector2.Max(layer.low, new Vector2(fromX[column], fromY[row])),
                        Vector2.Min(layer.high, new Vector2(fromX[column + 1], fromY[row + 1])));
                    if (low.X >= high.X || low.Y >= high.Y)
                        continue;
                    var from = new Vector2(Map(low.X, fromX, toX, column), Map(low.Y, fromY, toY, row));
                    var to = new Vector2(Map(high.X, fromX, toX, column), Map(high.Y, fromY, toY, row));
                    var (a, b) = (Vector2.Max(from, min), Vector2.Min(to, max));
                    if (a.X >= b.X || a.Y >= b.Y)
                        continue;

                    var part = layer.area.Part((low - layer.low) / (layer.high - layer.low), (high - layer.low) / (layer.high - layer.low));
                    batch.Add(1, layer.texture, material).SetBox(place, a, b, part.Part((a - from) / (to - from), (b - from) / (to - from)),
                        ink.For(sprite, layer), (a - target.min) / target.size, (b - target.min) / target.size);
                }
        }
    }

    /// <summary>The four lines that part one axis into border, middle and border, on the drawing and on the target.</summary>
    private static void Borders(float start, float length, float low, float high, float targetStart, float targetLength, float scale,
        Span<float> from, Span<float> to)
    {
        // A rectangle smaller than both borders shrinks them.
        var shrink = Math.Min(scale, targetLength / Math.Max(low + high, 1e-6f));
        from[0] = start;
        from[1] = start + low;
        from[2] = start + length - high;
        from[3] = start + length;
        to[0] = targetStart;
        to[1] = targetStart + low * shrink;
        to[2] = targetStart + targetLength - high * shrink;
        to[3] = targetStart + targetLength;
    }

    private static float Map(float value, Span<float> from, Span<float> to, int field)
    {
        var width = from[field + 1] - from[field];
        return width <= 0 ? to[field] : to[field] + (value - from[field]) / width * (to[field + 1] - to[field]);
    }
}
