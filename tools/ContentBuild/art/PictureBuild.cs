using System.Collections.Concurrent;
using System.Security.Cryptography;
using System.Text;
using SkiaSharp;

/// <summary>Draws what has changed, packs the atlases and writes their description. README.md explains it line by line.</summary>
class PictureBuild(string art, string output)
{
    /// <summary>Raise it when the same file comes out as another picture, or is described in another way.</summary>
    const int Version = 2;

    readonly string _cache = Path.Combine(output, "cache");
    readonly ConcurrentBag<ArtFault> _faults = [];

    public static List<ArtFault> Run(string art, string output)
    {
        try
        {
            var build = new PictureBuild(art, output);
            build.Run();
            return [.. build._faults.OrderBy(fault => fault.Message, StringComparer.Ordinal)];
        }
        catch (ArtFault fault)
        {
            return [fault];
        }
    }

    void Run()
    {
        var kitText = File.ReadAllText(Path.Combine(art, "kit.svg"));
        var rules = new FolderRules(art);
        var files = Directory.GetFiles(art, "*.svg", SearchOption.AllDirectories)
            .Select(path => (path, name: Path.ChangeExtension(Path.GetRelativePath(art, path), null).Replace('\\', '/')))
            .Where(file => file.name != "kit")
            .Select(file => (file.path, file.name, text: File.ReadAllText(file.path), rule: rules.For(file.name)))
            .Select(file => (file.path, file.name, file.text, file.rule, key: Hash($"{Version}\n{file.rule}\n{kitText}\n{file.text}")))
            .OrderBy(file => file.name, StringComparer.Ordinal)
            .ToList();
        var everything = Hash(string.Join('\n', files.Select(file => file.name + file.key)));
        var stamp = Path.Combine(_cache, "built.txt");

        if (File.Exists(stamp) && File.ReadAllText(stamp) == everything)
            return;

        Directory.CreateDirectory(_cache);
        File.Delete(stamp);
        var drawer = new Lazy<PictureDrawer>(() => new(_cache, new Kit(art)));
        var pictures = new ConcurrentDictionary<string, Picture>();

        // Large files take longest, so they go first.
        Parallel.ForEach(Partitioner.Create(files.OrderByDescending(file => file.text.Length), EnumerablePartitionerOptions.NoBuffering), file =>
        {
            pictures[file.name] = Picture.Load(_cache, file.name, file.key) ?? Draw(drawer.Value, file.path, file.text, file.name, file.key, file.rule);
        });

        Pack([.. files.GroupBy(file => file.rule.atlas, file => pictures[file.name])]);

        if (_faults.IsEmpty)
            File.WriteAllText(stamp, everything);
    }

    Picture Draw(PictureDrawer drawer, string path, string text, string name, string key, FolderRule rule)
    {
        try
        {
            return drawer.Draw(path, text, name, key, rule);
        }
        catch (Exception e)
        {
            _faults.Add(e as ArtFault ?? new ArtFault(path, 1, e.Message));
            return drawer.DrawStandIn(name);
        }
    }

    void Pack(IGrouping<string, Picture>[] groups)
    {
        var text = new StringBuilder(FormattableString.Invariant($"pictures 1 gap {Atlas.Gap}\n"));
        var pages = 0;

        foreach (var group in groups)
        {
            var atlas = new Atlas();
            var layers = group.SelectMany(picture => picture.layers, (picture, layer) => (picture, layer))
                .OrderByDescending(p => p.layer.height).ThenByDescending(p => p.layer.width).ThenBy(p => p.picture.name, StringComparer.Ordinal)
                .ToList();

            foreach (var (_, layer) in layers)
                layer.spot = atlas.Place(layer.width, layer.height);

            Parallel.For(0, atlas.pages, page =>
            {
                using var pixels = new SKBitmap(new SKImageInfo(Atlas.Largest, atlas.HeightOf(page), SKColorType.Rgba8888, SKAlphaType.Premul));
                using var canvas = new SKCanvas(pixels);
                canvas.Clear();

                foreach (var (picture, layer) in layers.Where(p => p.layer.spot.page == page))
                {
                    using var part = SKBitmap.Decode(Picture.LayerPath(_cache, picture.name, layer.name));
                    Atlas.Copy(part, layer, canvas, layer.spot);
                }

                Picture.SavePng(pixels, Path.Combine(output, $"{group.Key}-{page}.png"));
            });

            for (var page = 0; page < atlas.pages; page++)
                text.Append($"page {group.Key}-{page}.png\n");

            foreach (var picture in group)
                Describe(text, picture, pages);

            pages += atlas.pages;
        }

        File.WriteAllText(Path.Combine(output, "pictures.txt"), text.ToString());
    }

    static void Describe(StringBuilder text, Picture picture, int firstPage)
    {
        text.Append(FormattableString.Invariant($"picture {picture.name} {picture.scale}\n"));

        foreach (var layer in picture.layers)
        {
            var (page, x, y) = layer.spot;
            var (left, top) = (picture.left + layer.x / picture.scale, -picture.top - layer.y / picture.scale);
            text.Append(FormattableString.Invariant($"layer {layer.name} {layer.drawn} {firstPage + page} {x} {y} {layer.width} {layer.height} {left} {top}\n"));
        }

        foreach (var fact in picture.facts)
            text.Append(fact).Append('\n');
    }

    static string Hash(string text) => Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(text)));
}
