/*
 * Draws pictures into the cache, as a PNG for each layer and a text that describes them. Draw
 * starts from an SVG file, Colour flattens layers that are already cached, and DrawStandIn marks a
 * broken file. Draw and Colour share AddLayer, which cuts a bitmap down to its filled part. All
 * three save the description after the PNGs, because its key makes the entry valid for later
 * builds. PictureBuild calls Draw from several threads, so state added here would need a lock.
 */
using SkiaSharp;

/// <summary>Draws one SVG file into the cache.</summary>
internal sealed class PictureDrawer(string cache, Kit kit)
{
    public Picture Draw(string path, string text, string name, string key, FolderRule rule)
    {
        // Names contain the folders of the art, which may not exist in the cache yet.
        Directory.CreateDirectory(Path.GetDirectoryName(Path.Combine(cache, name))!);
        var file = new PictureFile(path, text, kit, rule.scale);
        var picture = new Picture(name, key, file.scale, file.box.Left, file.box.Top);
        // Facts count +Y up, so a top of -20 in the file is written as 20.
        picture.facts.Add(FormattableString.Invariant($"box {file.box.Left} {-file.box.Top} {file.box.Width} {file.box.Height}"));
        // Gathers the layers that make up the hull, without the glow, which would widen its
        // outline. It stays null unless the rule asks for a solid.
        SKBitmap? whole = null;
        foreach (var element in file.layers)
        {
            using var pixels = file.Draw(element);
            var layer = SvgText.Id(element)!;
            if (!AddLayer(picture, layer, HowDrawn(layer, rule), pixels))
                throw SvgText.Fault(path, element, $"the group {layer} shows nothing");
            if (rule.solid && layer != "glow")
            {
                whole ??= new SKBitmap(pixels.Info);
                using var canvas = new SKCanvas(whole);
                canvas.DrawBitmap(pixels, 0, 0, SKSamplingOptions.Default);
            }
        }

        if (file.root.Attribute("data-slice") != null)
            picture.facts.Add(FormattableString.Invariant($"slice {string.Join(' ', SvgText.Numbers(path, file.root, "data-slice", 4))}"));
        foreach (var place in PlaceFinder.In(file))
            picture.facts.Add(FormattableString.Invariant($"place {place.name} {place.x:0.##} {place.y:0.##} {place.angle:0.##} {place.scale:0.###}"));
        if (whole != null)
        {
            // One line for each convex piece: x and y of its corners in turn, rounded to one
            // decimal.
            foreach (var piece in Outline.ConvexPieces(whole, file))
                picture.facts.Add("solid " + string.Join(' ', piece.Select(p => FormattableString.Invariant($"{p.X:0.#} {p.Y:0.#}"))));
            whole.Dispose();
        }

        picture.Save(cache);
        return picture;
    }

    /// <summary>A picture in a colour of its own, for those who show it without giving one.</summary>
    public Picture Colour(Picture plain, SKColor colour)
    {
        var name = $"{plain.name}.{colour}";
        // Contains the plain key, so a changed picture also renews its coloured copies.
        var key = $"{plain.key} {colour}";
        if (Picture.Load(cache, name, key) is { } known)
            return known;
        var coloured = new Picture(name, key, plain.scale, plain.left, plain.top);
        coloured.facts.AddRange(plain.facts);
        // Measured from the drawing's corner, not from the leftmost layer, so that the plain
        // picture's left and top still hold. Layers at 4 with width 10 and at 8 with width 12 need
        // 20 pixels.
        var (width, height) = (plain.layers.Max(l => l.x + l.width), plain.layers.Max(l => l.y + l.height));
        using var pixels = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(pixels);
        canvas.Clear();
        foreach (var layer in plain.layers)
        {
            // Read back from the cache, because a Picture holds no pixels. The plain picture must
            // therefore be saved already.
            using var part = SKBitmap.Decode(Picture.LayerPath(cache, plain.name, layer.name));
            using var paint = LayerPaint.For(layer.drawn, colour);
            using var image = SKImage.FromBitmap(part);
            canvas.DrawImage(image, layer.x, layer.y, SKSamplingOptions.Default, paint);
        }

        // Colour and blending are in the pixels now, so the single layer is drawn plainly.
        AddLayer(coloured, "body", "plain", pixels);
        coloured.Save(cache);
        return coloured;
    }

    /// <summary>Takes the place of a picture whose file is broken, so that everybody sees which one it is and the game runs on.</summary>
    public Picture DrawStandIn(string name)
    {
        const int size = 64;
        Directory.CreateDirectory(Path.GetDirectoryName(Path.Combine(cache, name))!);
        using var pixels = new SKBitmap(new SKImageInfo(size, size, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(pixels);
        using var paint = new SKPaint { Color = new(0xffff40ff), StrokeWidth = 6, Style = SKPaintStyle.Stroke };
        canvas.Clear(new(0xff202020));
        canvas.DrawRect(0, 0, size, size, paint);
        canvas.DrawLine(0, 0, size, size, paint);
        canvas.DrawLine(size, 0, 0, size, paint);
        Picture.SavePng(pixels, Picture.LayerPath(cache, name, "body"));
        // The key is no hash, so Load won't accept this entry for the file and the next build
        // draws it again. Half the size puts the origin in the middle, which gives the box -32 32
        // 64 64.
        var picture = new Picture(name, "broken", 1, -size / 2, -size / 2);
        picture.layers.Add(new("body", "plain", 0, 0, size, size));
        picture.facts.Add($"box {-size / 2} {size / 2} {size} {size}");
        picture.Save(cache);
        return picture;
    }

    /// <summary>
    /// Returns false for an empty bitmap, with nothing added or written. Otherwise the layer keeps
    /// its place in the whole drawing, so that the cut parts can be put together again.
    /// </summary>
    private bool AddLayer(Picture picture, string layer, string drawn, SKBitmap pixels)
    {
        var filled = Filled(pixels);
        if (filled.IsEmpty)
            return false;
        picture.layers.Add(new(layer, drawn, filled.Left, filled.Top, filled.Width, filled.Height)
        {
            openLeft = filled.Left == 0,
            openTop = filled.Top == 0,
            openRight = filled.Right == pixels.Width,
            openBottom = filled.Bottom == pixels.Height,
        });
        using var part = new SKBitmap();
        // The subset shares its memory with pixels, so it must be saved while they are alive.
        pixels.ExtractSubset(part, filled);
        Picture.SavePng(part, Picture.LayerPath(cache, picture.name, layer));
        return true;
    }

    /// <summary>
    /// The tint cases come first, so that a tint in an added folder keeps both words, which
    /// LayerPaint reads from either end.
    /// </summary>
    private static string HowDrawn(string layer, FolderRule rule) => (layer, rule.added) switch
    {
        ("tint", true) => "tint+add",
        ("tint", false) => "tint",
        ("glow", _) or (_, true) => "add",
        _ => "plain",
    };

    /// <summary>
    /// Expects four bytes for each pixel, alpha last. Right and bottom lie one past the last filled
    /// pixel: a single one at (3, 5) gives 3, 5, 4, 6.
    /// </summary>
    private static SKRectI Filled(SKBitmap pixels)
    {
        var alpha = pixels.GetPixelSpan();
        var left = pixels.Width;
        var top = pixels.Height;
        var right = 0;
        var bottom = 0;
        for (var y = 0; y < pixels.Height; y++)
        {
            // A row in memory may be longer than its pixels, hence RowBytes for the start.
            var row = alpha.Slice(y * pixels.RowBytes, pixels.Width * 4);
            for (var x = 0; x < pixels.Width; x++)
            {
                if (row[x * 4 + 3] == 0)
                    continue;
                left = Math.Min(left, x);
                right = Math.Max(right, x + 1);
                top = Math.Min(top, y);
                bottom = y + 1;
            }
        }

        // Any filled pixel makes right at least 1, so 0 means that none was found.
        return right == 0 ? SKRectI.Empty : new(left, top, right, bottom);
    }
}
