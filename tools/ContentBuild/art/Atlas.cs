using SkiaSharp;

/// <summary>Where one layer lies: the page, and its corner there.</summary>
internal readonly record struct Spot(int page, int x, int y);

/// <summary>Places rectangles on pages, high ones first, each as low as it fits above the ones before.</summary>
internal sealed class Atlas
{
    public const int Largest = 2048;

    /// <summary>Empty pixels between two sprites: more than any outline or blur reaches.</summary>
    public const int Gap = 16;

    /// <summary>Sprites begin at multiples of this, so that their smaller forms look the same wherever they lie.</summary>
    private const int Grid = 8;

    private readonly List<int[]> _skylines = [];

    public int pages => _skylines.Count;
    public int HeightOf(int page) => Math.Min(Largest, (_skylines[page].Max() + 63) / 64 * 64);

    /// <summary>The gap also runs around the page. Only a picture as large as the page does without.</summary>
    public Spot Place(int width, int height)
    {
        var (w, h) = (Room(width), Room(height));
        for (var page = 0; ; page++)
        {
            if (page == _skylines.Count)
                _skylines.Add(new int[Largest]);
            var skyline = _skylines[page];
            var (bestX, bestY) = (0, int.MaxValue);
            for (var x = 0; x + w <= Largest; x += Grid)
            {
                var y = 0;
                for (var i = x; i < x + w && y < bestY; i++)
                    y = Math.Max(y, skyline[i]);
                if (y < bestY)
                    (bestX, bestY) = (x, y);
            }

            if (bestY + h > Largest)
                continue;
            skyline.AsSpan(bestX, w).Fill(bestY + h);
            return new(page, bestX + Math.Min(Gap / 2, (w - width) / 2), bestY + Math.Min(Gap / 2, (h - height) / 2));
        }
    }

    private static int Room(int length) => Math.Min((length + Gap + Grid - 1) / Grid * Grid, Largest);

    /// <summary>
    /// Copies a layer onto its page. Where the drawing goes up to its border, its last pixels are repeated in the gap,
    /// because a smooth zoom would otherwise mix in the emptiness there and show seams.
    /// </summary>
    public static void Copy(SKBitmap pixels, Layer layer, SKCanvas page, Spot at)
    {
        const int repeat = 4;
        var (w, h) = (layer.width, layer.height);
        using var image = SKImage.FromBitmap(pixels);
        using var paint = new SKPaint { BlendMode = SKBlendMode.Src };
        var columns = new List<(SKRect from, SKRect to)> { (new(0, 0, w, 0), new(0, 0, w, 0)) };
        var rows = new List<(SKRect from, SKRect to)> { (new(0, 0, 0, h), new(0, 0, 0, h)) };
        if (layer.openLeft)
            columns.Add((new(0, 0, 1, 0), new(-repeat, 0, 0, 0)));
        if (layer.openRight)
            columns.Add((new(w - 1, 0, w, 0), new(w, 0, w + repeat, 0)));
        if (layer.openTop)
            rows.Add((new(0, 0, 0, 1), new(0, -repeat, 0, 0)));
        if (layer.openBottom)
            rows.Add((new(0, h - 1, 0, h), new(0, h, 0, h + repeat)));
        foreach (var c in columns)
            foreach (var r in rows)
            {
                var to = new SKRect(at.x + c.to.Left, at.y + r.to.Top, at.x + c.to.Right, at.y + r.to.Bottom);
                page.DrawImage(image, new SKRect(c.from.Left, r.from.Top, c.from.Right, r.from.Bottom), to, SKSamplingOptions.Default, paint);
            }
    }
}
