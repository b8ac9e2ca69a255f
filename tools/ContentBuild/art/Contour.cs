using System.Numerics;

/// <summary>Follows the edges between filled and empty cells, and straightens them.</summary>
internal static class Contour
{
    /// <summary>Closed loops with the filled side on their left as seen with +Y up, so that holes run the other way round.</summary>
    public static List<List<Vector2>> Trace(bool[,] cells)
    {
        var (w, h) = (cells.GetLength(0), cells.GetLength(1));
        var next = new Dictionary<(int x, int y), List<(int x, int y)>>();

        void Edge(int x0, int y0, int x1, int y1)
        {
            if (!next.TryGetValue((x0, y0), out var ends))
                next[(x0, y0)] = ends = [];
            ends.Add((x1, y1));
        }

        for (var y = 1; y < h - 1; y++)
            for (var x = 1; x < w - 1; x++)
            {
                if (!cells[x, y])
                    continue;
                if (!cells[x, y - 1])
                    Edge(x + 1, y, x, y);
                if (!cells[x - 1, y])
                    Edge(x, y, x, y + 1);
                if (!cells[x, y + 1])
                    Edge(x, y + 1, x + 1, y + 1);
                if (!cells[x + 1, y])
                    Edge(x + 1, y + 1, x + 1, y);
            }

        var loops = new List<List<Vector2>>();
        while (next.Count > 0)
        {
            var start = next.Keys.First();
            var loop = new List<Vector2>();
            var (at, from) = (start, start);
            do
            {
                // The margin that keeps the border empty is one cell wide.
                loop.Add(new(at.x - 1, at.y - 1));
                var ends = next[at];
                // Where two cells touch at a corner, turning left keeps them apart.
                var left = (at.x + at.y - from.y, at.y - at.x + from.x);
                var to = ends.Contains(left) ? left : ends[0];
                ends.Remove(to);
                if (ends.Count == 0)
                    next.Remove(at);
                from = at;
                at = to;
            }
            while (at != start);

            loops.Add(loop);
        }

        return loops;
    }

    /// <summary>Leaves out points that lie within the tolerance of the line without them.</summary>
    public static List<Vector2> Simplify(List<Vector2> loop, float tolerance)
    {
        var far = Enumerable.Range(0, loop.Count).MaxBy(i => Vector2.DistanceSquared(loop[0], loop[i]));
        return [.. Straighten(loop[..(far + 1)], tolerance)[..^1], .. Straighten([.. loop[far..], loop[0]], tolerance)[..^1]];
    }

    private static List<Vector2> Straighten(List<Vector2> line, float tolerance)
    {
        if (line.Count < 3)
            return line;
        var (a, b) = (line[0], line[^1]);
        var along = b - a;
        var (worst, distance) = (0, 0f);
        for (var i = 1; i < line.Count - 1; i++)
        {
            var off = line[i] - a;
            var d = along == Vector2.Zero ? off.Length() : MathF.Abs(along.X * off.Y - along.Y * off.X) / along.Length();
            if (d > distance)
            {
                worst = i;
                distance = d;
            }
        }

        return distance <= tolerance ? [a, b] : [.. Straighten(line[..(worst + 1)], tolerance)[..^1], .. Straighten(line[worst..], tolerance)];
    }
}
