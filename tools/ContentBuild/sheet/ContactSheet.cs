using SkiaSharp;

/// <summary>One image with all pictures as the game shows them, to look at what has been drawn.</summary>
internal sealed class ContactSheet(SKCanvas canvas, SKTypeface letters, List<BuiltPicture> arms)
{
    private const int Width = 1600;
    private const int Air = 14;

    private static readonly SKSamplingOptions _smooth = new(SKFilterMode.Linear, SKMipmapMode.Linear);
    private static readonly SKColor[] _colours = [new(0xff4aa8ff), new(0xffff5a46), new(0xffffc040), new(0xff58d68c), new(0xffb685ff)];

    public static int Draw(string content, string image, string[] words)
    {
        var output = Path.Combine(Path.GetDirectoryName(content)!, "build", "content");
        var result = ContentBuild.Run(content, output);
        var marks = words.Contains("marks");
        var armed = words.Contains("armed");
        var zoom = words.Contains("x4") ? 4 : words.Contains("x2") ? 2 : 1;
        words = [.. words.Except(["marks", "armed", "x2", "x4"])];
        var all = BuiltPictures.Read(output);
        var pictures = all.FindAll(p => words.Length > 0
            ? words.Any(p.name.Contains)
            : !p.name.StartsWith("space/", StringComparison.Ordinal) && !p.name.StartsWith("GUI/", StringComparison.Ordinal));
        using var recorder = new SKPictureRecorder();
        var letters = SKTypeface.FromFile(Directory.GetFiles(Path.Combine(content, "Fonts"), "*.ttf")[0]);
        var sheet = new ContactSheet(recorder.BeginRecording(SKRect.Create(Width, 100_000)), letters, armed ? all : []);
        var height = sheet.Lay(pictures, zoom, marks);
        using var drawing = recorder.EndRecording();
        using var pixels = new SKBitmap(Width, (int)height + Air);
        using var canvas = new SKCanvas(pixels);
        canvas.Clear(new(0xff0a0e16));
        canvas.DrawPicture(drawing);
        Picture.SavePng(pixels, image);
        return result;
    }

    private float Lay(List<BuiltPicture> pictures, float zoom, bool marks)
    {
        var (x, y, row) = ((float)Air, (float)Air, 0f);
        using var font = new SKFont(letters, 15);
        using var grey = new SKPaint { Color = new(0xff8c97a9), IsAntialias = true };

        foreach (var picture in pictures)
        {
            var size = zoom * Math.Min(1, 700 / Math.Max(picture.box.Width, picture.box.Height));
            var copies = picture.layers.Exists(layer => layer.name == "tint") && size * picture.box.Width < 500 ? 2 : 1;
            var stretched = picture.slice.Length > 0 ? 2.5f * picture.box.Width * size : 0;
            var width = Math.Max(copies * (picture.box.Width * size + Air) + stretched, font.MeasureText(picture.name) + Air);
            if (x + width > Width)
            {
                x = Air;
                y += row;
                row = 0;
            }

            for (var i = 0; i < copies; i++)
                Sprite(picture, x - picture.box.Left * size + i * (picture.box.Width * size + Air), y - picture.box.Top * size, size, _colours[i], marks);
            if (stretched > 0)
                Slices(picture, SKRect.Create(x + copies * (picture.box.Width * size + Air), y, stretched - Air, picture.box.Height * size), size, _colours[2]);
            canvas.DrawText(picture.name, x, y + picture.box.Height * size + 18, SKTextAlign.Left, font, grey);
            row = Math.Max(row, picture.box.Height * size + 34);
            x += width;
        }

        return y + row;
    }

    private void Sprite(BuiltPicture picture, float x, float y, float size, SKColor colour, bool marks)
    {
        canvas.Save();
        canvas.Translate(x, y);
        canvas.Scale(size);
        Equip(picture, "burn", "effects/flame", new(0xff4ab4ff));
        Layers(picture, colour);
        Equip(picture, "mount-heavy", "parts/", colour);
        Equip(picture, "mount-light", "parts/", colour);
        if (marks)
            Marks(picture, size);
        canvas.Restore();
    }

    private void Layers(BuiltPicture picture, SKColor colour)
    {
        foreach (var layer in picture.layers)
        {
            using var paint = LayerPaint.For(layer.drawn, colour);
            var to = SKRect.Create(layer.corner.X, layer.corner.Y, layer.pixels.Width / picture.scale, layer.pixels.Height / picture.scale);
            canvas.DrawImage(layer.page, layer.pixels, to, _smooth, paint);
        }
    }

    /// <summary>Puts what belongs there on the places of a hull: each mount gets the next weapon that is as large as it.</summary>
    private void Equip(BuiltPicture hull, string name, string what, SKColor colour)
    {
        var fitting = arms.FindAll(p => p.name.StartsWith(what, StringComparison.Ordinal) && (name == "burn" || p.box.Width < 32 == (name == "mount-light")));
        foreach (var (index, place) in hull.places.Where(p => p.name == name).Index())
        {
            if (fitting.Count == 0)
                continue;
            canvas.Save();
            canvas.Translate(place.x, -place.y);
            canvas.RotateDegrees(-place.angle);
            canvas.Scale(name == "burn" ? place.scale : 1);
            Layers(fitting[(index + hull.name.Length) % fitting.Count], colour);
            canvas.Restore();
        }
    }

    private void Marks(BuiltPicture picture, float size)
    {
        using var line = new SKPaint { Color = new(0xffff40ff), Style = SKPaintStyle.Stroke, StrokeWidth = 1 / size, IsAntialias = true };

        foreach (var piece in picture.solids)
        {
            using var shape = new SKPathBuilder();
            shape.AddPoly([.. piece.Select(p => new SKPoint(p.X, -p.Y))]);
            using var path = shape.Detach();
            canvas.DrawPath(path, line);
        }

        line.Color = new(0xff40ff80);
        foreach (var place in picture.places)
        {
            canvas.Save();
            canvas.Translate(place.x, -place.y);
            canvas.RotateDegrees(-place.angle);
            canvas.DrawLine(0, 0, 0, -10 * place.scale, line);
            canvas.DrawCircle(0, 0, 3 * place.scale, line);
            canvas.Restore();
        }
    }

    private void Slices(BuiltPicture picture, SKRect to, float size, SKColor colour)
    {
        foreach (var layer in picture.layers)
        {
            using var paint = LayerPaint.For(layer.drawn, colour);
            float[] Cuts(float start, float length, float near, float far) => [start, start + near, start + length - far, start + length];
            var fromX = Cuts(picture.box.Left, picture.box.Width, picture.slice[0], picture.slice[2]);
            var fromY = Cuts(picture.box.Top, picture.box.Height, picture.slice[1], picture.slice[3]);
            var toX = Cuts(to.Left, to.Width, picture.slice[0] * size, picture.slice[2] * size);
            var toY = Cuts(to.Top, to.Height, picture.slice[1] * size, picture.slice[3] * size);
            for (var i = 0; i < 9; i++)
            {
                // Every ninth is the whole sprite, stretched so that this part of it lands in its place.
                var part = new SKRect(fromX[i % 3], fromY[i / 3], fromX[i % 3 + 1], fromY[i / 3 + 1]);
                var place = new SKRect(toX[i % 3], toY[i / 3], toX[i % 3 + 1], toY[i / 3 + 1]);
                if (part.Width <= 0 || part.Height <= 0 || place.Width <= 0 || place.Height <= 0)
                    continue;
                canvas.Save();
                canvas.ClipRect(place);
                canvas.Translate(place.Left, place.Top);
                canvas.Scale(place.Width / part.Width, place.Height / part.Height);
                var (left, top) = (layer.corner.X - part.Left, layer.corner.Y - part.Top);
                var whole = SKRect.Create(left, top, layer.pixels.Width / picture.scale, layer.pixels.Height / picture.scale);
                canvas.DrawImage(layer.page, layer.pixels, whole, _smooth, paint);
                canvas.Restore();
            }
        }
    }
}
