using System.Globalization;
using SkiaSharp;

/// <summary>One layer of a picture: how it is drawn, and the part of the drawing that isn't empty, in pixels.</summary>
internal sealed record Layer(string name, string drawn, int x, int y, int width, int height)
{
    /// <summary>Sides on which the drawing goes up to its border.</summary>
    public bool openLeft, openTop, openRight, openBottom;

    public Spot spot;
}

/// <summary>A picture as drawn, kept from build to build until its file changes.</summary>
internal sealed class Picture(string name, string key, float scale, float left, float top)
{
    public readonly string name = name;
    public readonly string key = key;
    public readonly float scale = scale;
    public readonly float left = left;
    public readonly float top = top;
    public readonly List<Layer> layers = [];

    /// <summary>Everything that the description says besides the layers, line by line.</summary>
    public readonly List<string> facts = [];

    public static string LayerPath(string cache, string picture, string layer) => Path.Combine(cache, $"{picture}.{layer}.png");

    public void Save(string cache)
    {
        var lines = layers.Select(l => FormattableString.Invariant(
            $"{l.name} {l.drawn} {l.x} {l.y} {l.width} {l.height} {l.openLeft} {l.openTop} {l.openRight} {l.openBottom}"));
        // The key comes last: what a full disk has cut off is drawn again.
        File.WriteAllLines(Path.Combine(cache, name + ".txt"),
            [FormattableString.Invariant($"{scale} {left} {top} {layers.Count}"), .. lines, .. facts, key]);
    }

    public static Picture? Load(string cache, string name, string key)
    {
        var path = Path.Combine(cache, name + ".txt");
        if (!File.Exists(path) || File.ReadAllLines(path) is not [var head, .. var lines, var oldKey] || oldKey != key)
            return null;
        var h = head.Split(' ');
        var picture = new Picture(name, key, Number(h[0]), Number(h[1]), Number(h[2]));
        var count = int.Parse(h[3], CultureInfo.InvariantCulture);
        foreach (var words in lines.Take(count).Select(line => line.Split(' ')))
        {
            var n = words[2..6].Select(word => int.Parse(word, CultureInfo.InvariantCulture)).ToArray();
            var open = words[6..].Select(bool.Parse).ToArray();
            picture.layers.Add(new(words[0], words[1], n[0], n[1], n[2], n[3])
            {
                openLeft = open[0],
                openTop = open[1],
                openRight = open[2],
                openBottom = open[3],
            });
        }

        picture.facts.AddRange(lines.Skip(count));
        return picture;
    }

    private static float Number(string word) => float.Parse(word, CultureInfo.InvariantCulture);

    public static void SavePng(SKBitmap pixels, string path)
    {
        using var file = File.Create(path);
        pixels.Encode(SKEncodedImageFormat.Png, 100).SaveTo(file);
    }
}
