/// <summary>A point of a band: where it is, how wide, its colour, and how far along the picture (1 = one whole length of it).</summary>
internal record struct RibbonPoint(Vector2 place, float width, Color color, float along);

/// <summary>Draws bands along a row of points: beams, lines, trails. A picture lies on them with its upper end forward.</summary>
internal static class Ribbon
{
    private static Material? _smooth;

    static Ribbon() => GameLoop.onReset += () => _smooth = null;

    public static void Draw(Batcher batch, ReadOnlySpan<RibbonPoint> points, Sprite? sprite, Material? material, bool isLight)
    {
        if (points.Length < 2)
            return;
        if (sprite == null)
        {
            DrawLayer(batch, points, Texture.white, TextureArea.whole, null, null, material ?? (_smooth ??= new Material("Line")), isLight);
            return;
        }

        foreach (var layer in sprite.layers)
            DrawLayer(batch, points, layer.texture, layer.area, sprite, layer, material, isLight);
    }

    private static void DrawLayer(Batcher batch, ReadOnlySpan<RibbonPoint> points, Texture texture, in TextureArea area,
        Sprite? sprite, SpriteLayer? layer, Material? material, bool isLight)
    {
        // A layer narrower than the whole drawing makes a narrower band.
        var (left, right) = layer is null ? (0f, 1f) : (layer.spotLow.X, layer.spotHigh.X);
        var side = Side(null, points[0].place, points[1].place);
        for (var i = 1; i < points.Length; i++)
        {
            var (from, to) = (points[i - 1], points[i]);
            Vector2? next = i + 1 < points.Length ? points[i + 1].place : null;
            var nextSide = Side(from.place, to.place, next);

            // The picture repeats itself at each whole number; a piece never goes across.
            var (start, length) = (from.along, to.along - from.along);
            for (var done = 0f; done < 1;)
            {
                var low = start + length * done;
                var cell = MathF.Floor(low + 1e-4f);
                var end = length * (1 - done) + low > cell + 1.0001f ? done + (cell + 1 - low) / length : 1;
                var high = start + length * end;
                var (a, b) = (Mix(from, to, done), Mix(from, to, end));
                var (sideA, sideB) = (Vector2.Lerp(side, nextSide, done) * a.width, Vector2.Lerp(side, nextSide, end) * b.width);
                var part = area.Part(new Vector2(0, Math.Clamp(low - cell, 0, 1)), new Vector2(1, Math.Clamp(high - cell, 0, 1)));
                var (inkA, inkB) = (Ink(a.color, sprite, layer, isLight), Ink(b.color, sprite, layer, isLight));

                var quad = batch.Add(1, texture, material);
                quad[0] = new Vertex(a.place + sideA * (left - 0.5f), new Vector2(part.left, part.bottom), new Vector2(0, low), inkA);
                quad[1] = new Vertex(a.place + sideA * (right - 0.5f), new Vector2(part.right, part.bottom), new Vector2(1, low), inkA);
                quad[2] = new Vertex(b.place + sideB * (right - 0.5f), new Vector2(part.right, part.top), new Vector2(1, high), inkB);
                quad[3] = new Vertex(b.place + sideB * (left - 0.5f), new Vector2(part.left, part.top), new Vector2(0, high), inkB);
                done = end;
            }

            side = nextSide;
        }
    }

    private static uint Ink(Color color, Sprite? sprite, SpriteLayer? layer, bool isLight)
    {
        var ink = new SpriteInk(color, isLight);
        return layer is null ? color.Pack(isLight) : ink.For(sprite!, layer);
    }

    private static RibbonPoint Mix(in RibbonPoint a, in RibbonPoint b, float share) => share switch
    {
        0 => a,
        1 => b,
        _ => new RibbonPoint(Vector2.Lerp(a.place, b.place, share), a.width + (b.width - a.width) * share, Color.Lerp(a.color, b.color, share), 0),
    };

    /// <summary>To the right of the way through a point, longer in a bend so that the band keeps its width there.</summary>
    private static Vector2 Side(Vector2? before, Vector2 at, Vector2? after)
    {
        var way = before is { } b ? (at - b).Direction() : Vector2.Zero;
        var on = after is { } a ? (a - at).Direction() : way;
        if (way.Near(Vector2.Zero))
            way = on;
        var middle = (way + on).Direction();
        if (middle.Near(Vector2.Zero))
            middle = way;
        var stretch = 1 / Math.Max(0.5f, Vector2.Dot(middle, way));
        return new Vector2(middle.Y, -middle.X) * stretch;
    }
}
