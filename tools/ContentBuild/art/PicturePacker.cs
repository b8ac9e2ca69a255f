using System.Text;
using SkiaSharp;

/// <summary>A picture and the name under which the game finds it. Several names may share one picture.</summary>
internal sealed record ShownPicture(string name, Picture picture, string atlas);

/// <summary>Packs pictures into atlases and writes their description. README.md explains it line by line.</summary>
internal static class PicturePacker
{
    public static void Pack(List<ShownPicture> shown, Func<string, bool> isLate, string cache, string output)
    {
        var text = new StringBuilder(FormattableString.Invariant($"pictures 1 gap {Atlas.Gap}\n"));
        var pages = new List<string>();
        foreach (var group in shown.GroupBy(s => s.atlas))
        {
            var atlas = new Atlas();
            var layers = group.Select(s => s.picture).Distinct().SelectMany(picture => picture.layers, (picture, layer) => (picture, layer))
                .OrderByDescending(p => p.layer.height).ThenByDescending(p => p.layer.width).ThenBy(p => p.picture.name, StringComparer.Ordinal)
                .ToList();

            foreach (var (_, layer) in layers)
                layer.spot = atlas.Place(layer.width, layer.height);

            // The same drawings land in the same places, so their pages are still good.
            var keyFile = Path.Combine(cache, group.Key + ".atlas");
            var key = string.Join('\n', layers.Select(p => $"{p.picture.name} {p.picture.key}").Distinct());
            var isOld = File.Exists(keyFile) && File.ReadAllText(keyFile) == key
                && Enumerable.Range(0, atlas.pages).All(page => File.Exists(PagePath(output, group.Key, page)));
            if (!isOld)
                File.Delete(keyFile);
            Parallel.For(0, isOld ? 0 : atlas.pages, page =>
            {
                using var pixels = new SKBitmap(new SKImageInfo(Atlas.Largest, atlas.HeightOf(page), SKColorType.Rgba8888, SKAlphaType.Premul));
                using var canvas = new SKCanvas(pixels);
                canvas.Clear();
                foreach (var (picture, layer) in layers.Where(p => p.layer.spot.page == page))
                {
                    using var part = SKBitmap.Decode(Picture.LayerPath(cache, picture.name, layer.name));
                    Atlas.Copy(part, layer, canvas, layer.spot);
                }

                Picture.SavePng(pixels, PagePath(output, group.Key, page));
            });

            File.WriteAllText(keyFile, key);
            var first = pages.Count;
            pages.AddRange(Enumerable.Range(0, atlas.pages).Select(page => Path.GetFileName(PagePath(output, group.Key, page))));
            text.AppendJoin("", pages.Skip(first).Select(page => $"page {page}{(isLate(group.Key) ? " late" : "")}\n"));
            foreach (var (name, picture, _) in group)
                Describe(text, name, picture, first);
        }

        File.WriteAllText(Path.Combine(output, "pictures.txt"), text.ToString());
        foreach (var old in Directory.GetFiles(output, "*.png").Where(file => !pages.Contains(Path.GetFileName(file))))
            File.Delete(old);
    }

    private static string PagePath(string output, string atlas, int page) => Path.Combine(output, $"{atlas}-{page}.png");

    private static void Describe(StringBuilder text, string name, Picture picture, int firstPage)
    {
        text.Append(FormattableString.Invariant($"picture {name} {picture.scale}\n"));
        foreach (var layer in picture.layers)
        {
            var (page, x, y) = layer.spot;
            var (left, top) = (picture.left + layer.x / picture.scale, -picture.top - layer.y / picture.scale);
            text.Append(FormattableString.Invariant(
                $"layer {layer.name} {layer.drawn} {firstPage + page} {x} {y} {layer.width} {layer.height} {left} {top}\n"));
        }

        foreach (var fact in picture.facts)
            text.Append(fact).Append('\n');
    }
}
