/*
 * Turns the opaque part of a drawing into convex polygons. Filled reduces the bitmap to a grid of
 * cells, and Contour traces and straightens the edges of that grid. ConvexPieces then drops
 * specks, moves the loops to units from the origin, and hands bodies and their holes to
 * ConvexSplit. The sign of Area tells the two apart: bodies are positive, holes negative.
 */
using System.Numerics;
using SkiaSharp;

/// <summary>Finds the shape of a hull in its drawing, as a few convex polygons that colliders can take.</summary>
internal static class Outline
{
    /// <summary>Counter-clockwise, in units from the origin, +Y up.</summary>
    public static List<Vector2[]> ConvexPieces(SKBitmap drawing, PictureFile file)
    {
        var size = Math.Max(file.box.Width, file.box.Height);

        // Nothing flies through a gap this narrow, and small steps in the edge only cost time.
        var gap = Math.Clamp(size / 60, 1, 5);
        // A size of 240 gives a gap of 4 and a tolerance of 2.4, and loops of up to 4 * 4 * 8 =
        // 128 square units are dropped.
        var tolerance = Math.Clamp(size / 100, 0.8f, 3);
        // The size is tested before Y is negated, while bodies still have a negative area, hence
        // the Abs.
        var loops = Contour.Trace(Filled(drawing, file.scale, (int)gap))
            .Select(loop => Contour.Simplify(loop, tolerance))
            .Where(loop => loop.Count > 2 && MathF.Abs(Area(loop)) > gap * gap * 8)
            .Select(loop => loop.Select(p => new Vector2(file.box.Left + p.X, -(file.box.Top + p.Y))).ToList())
            .ToList();
        var holes = loops.Where(loop => Area(loop) < 0).ToList();
        return [.. loops.Where(loop => Area(loop) > 0).SelectMany(body =>
            ConvexSplit.Pieces(body, [.. holes.Where(hole => Contains(body, hole[0]))], 40 + size * tolerance / 4))];
    }

    /// <summary>
    /// The square (0,0), (1,0), (1,1), (0,1) gives (0 + 1 + 1 + 0) / 2 = 1, and -1 the other way
    /// round.
    /// </summary>
    public static float Area(IReadOnlyList<Vector2> loop)
    {
        var sum = 0f;
        for (var i = 0; i < loop.Count; i++)
        {
            var (a, b) = (loop[i], loop[(i + 1) % loop.Count]);
            sum += a.X * b.Y - a.Y * b.X;
        }

        return sum / 2;
    }

    private static bool Contains(List<Vector2> loop, Vector2 point)
    {
        var inside = false;
        for (var i = 0; i < loop.Count; i++)
        {
            var (a, b) = (loop[i], loop[(i + 1) % loop.Count]);
            // Counts the edges to the right of the point. The first test also skips level edges,
            // which would divide by zero.
            if (a.Y > point.Y != b.Y > point.Y && point.X < a.X + (b.X - a.X) * (point.Y - a.Y) / (b.Y - a.Y))
                inside = !inside;
        }

        return inside;
    }

    /// <summary>One cell for each unit, with narrow gaps closed. A margin keeps the border empty.</summary>
    private static bool[,] Filled(SKBitmap drawing, float scale, int gap)
    {
        // With a gap of 2 the margin is 3: the grown shape reaches cell 1, and cell 0 stays empty,
        // so that the emptiness can grow back from there.
        var margin = gap + 1;
        var (w, h) = ((int)(drawing.Width / scale), (int)(drawing.Height / scale));
        var cells = new bool[w + 2 * margin, h + 2 * margin];
        for (var y = 0; y < h; y++)
        {
            // Shadows are fainter than any metal.
            for (var x = 0; x < w; x++)
                cells[x + margin, y + margin] = drawing.GetPixel((int)((x + 0.5f) * scale), (int)((y + 0.5f) * scale)).Alpha > 235;
        }

        // Growing the filled cells and then the empty ones closes narrow slits, while the outer
        // edge returns to about its old place.
        var closed = Spread(Spread(cells, gap, true), gap, false);
        // Contour.Trace skips the border cells and subtracts this margin of one.
        var result = new bool[w + 2, h + 2];
        for (var y = 0; y < h; y++)
            for (var x = 0; x < w; x++)
                result[x + 1, y + 1] = closed[x + margin, y + margin];

        return result;
    }

    private static bool[,] Spread(bool[,] cells, int radius, bool value)
    {
        var (w, h) = (cells.GetLength(0), cells.GetLength(1));
        // Written to a copy, so that cells just set don't spread further. Below, the cast to uint
        // makes negative places huge, so one comparison checks both ends.
        var result = (bool[,])cells.Clone();
        for (var y = 0; y < h; y++)
            for (var x = 0; x < w; x++)
            {
                if (cells[x, y] != value)
                    continue;
                for (var dy = -radius; dy <= radius; dy++)
                    for (var dx = -radius; dx <= radius; dx++)
                        if (dx * dx + dy * dy <= radius * radius && (uint)(x + dx) < w && (uint)(y + dy) < h)
                            result[x + dx, y + dy] = value;
            }

        return result;
    }
}
