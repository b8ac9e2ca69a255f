using System.Globalization;
using System.Numerics;
using SkiaSharp;

/// <summary>A picture as the game finds it in the built content.</summary>
internal sealed class BuiltPicture(string name, float scale)
{
    public readonly string name = name;
    public readonly float scale = scale;
    public readonly List<(string name, string drawn, SKImage page, SKRect pixels, SKPoint corner)> layers = [];
    public readonly List<Place> places = [];
    public readonly List<Vector2[]> solids = [];
    public SKRect box;
    public float[] slice = [];
}

/// <summary>Reads the built atlases back, for the contact sheet and the tests. Here +Y is down, as canvases have it.</summary>
internal static class BuiltPictures
{
    public static List<BuiltPicture> Read(string output)
    {
        var pages = new List<SKImage>();
        var pictures = new List<BuiltPicture>();
        foreach (var line in File.ReadLines(Path.Combine(output, "pictures.txt")))
        {
            var w = line.Split(' ');
            float[] Numbers(int from) => [.. w[from..].Select(word => float.Parse(word, CultureInfo.InvariantCulture))];
            switch (w[0])
            {
                case "page":
                    // Not by its name: Windows would let nobody draw the file anew while the picture is there.
                    pages.Add(SKImage.FromEncodedData(File.ReadAllBytes(Path.Combine(output, w[1]))));
                    break;
                case "picture":
                    pictures.Add(new(w[1], Numbers(2)[0]));
                    break;
                case "layer":
                    var n = Numbers(3);
                    pictures[^1].layers.Add((w[1], w[2], pages[(int)n[0]], SKRect.Create(n[1], n[2], n[3], n[4]), new(n[5], -n[6])));
                    break;
                case "box":
                    var box = Numbers(1);
                    pictures[^1].box = SKRect.Create(box[0], -box[1], box[2], box[3]);
                    break;
                case "slice":
                    pictures[^1].slice = Numbers(1);
                    break;
                case "place":
                    var place = Numbers(2);
                    pictures[^1].places.Add(new(w[1], place[0], place[1], place[2], place[3]));
                    break;
                case "solid":
                    pictures[^1].solids.Add([.. Numbers(1).Chunk(2).Select(p => new Vector2(p[0], p[1]))]);
                    break;
            }
        }

        return pictures;
    }
}
