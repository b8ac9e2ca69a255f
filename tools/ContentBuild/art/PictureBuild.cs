/*
 * Brings the drawn pictures up to date and hands them to PicturePacker. The instance's Run hashes
 * its inputs and stops early if they match the stamp of the last build. Otherwise it loads or
 * draws the pictures in parallel, then adds the names the game asks for, with coloured copies
 * where needed. Faults in single pictures and names are collected while the build goes on, but one
 * in folders.txt or the syntax of names.txt ends it and is returned alone.
 */
using System.Collections.Concurrent;
using System.Security.Cryptography;
using System.Text;

/// <summary>Draws what has changed, and has the atlases packed.</summary>
internal sealed class PictureBuild(string art, string output)
{
    private readonly string _cache = Path.Combine(output, "cache");
    /// <summary>
    /// Several threads add to this at once, in no fixed order, so the static Run sorts the faults
    /// by message.
    /// </summary>
    private readonly ConcurrentBag<ArtFault> _faults = [];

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

    private void Run()
    {
        // Part of every picture's key, so a change in kit.svg draws all pictures again.
        var shared = SourceCode.HashOf("art") + File.ReadAllText(Path.Combine(art, "kit.svg"));
        var rules = new FolderRules(art);
        var files = Directory.GetFiles(art, "*.svg", SearchOption.AllDirectories)
            .Select(path => (path, name: Path.ChangeExtension(Path.GetRelativePath(art, path), null).Replace('\\', '/')))
            .Where(file => file.name != "kit")
            .Select(file => (file.path, file.name, text: File.ReadAllText(file.path), rule: rules.For(file.name)))
            .Select(file => (file.path, file.name, file.text, file.rule, key: Hash($"{shared}\n{file.rule}\n{file.text}")))
            .OrderBy(file => file.name, StringComparer.Ordinal)
            .ToList();
        var names = GameNames.Read(Path.Combine(art, "names.txt"));
        // The keys contain the rules, so a picture that moves to another atlas changes this too.
        var everything = Hash(string.Join('\n', [.. files.Select(file => file.name + file.key), .. names]));
        var stamp = Path.Combine(_cache, "built.txt");
        if (File.Exists(stamp) && File.ReadAllText(stamp) == everything)
            return;
        Directory.CreateDirectory(_cache);
        // Deleted before any work, so that a build that breaks off can't leave a stamp that
        // matches later.
        File.Delete(stamp);
        // The kit is read only once something must be drawn or coloured, and the threads then
        // share one drawer.
        var drawer = new Lazy<PictureDrawer>(() => new(_cache, new Kit(art)));
        var pictures = new ConcurrentDictionary<string, Picture>();

        // Large files take longest, so they go first.
        Parallel.ForEach(Partitioner.Create(files.OrderByDescending(file => file.text.Length), EnumerablePartitionerOptions.NoBuffering), file =>
        {
            pictures[file.name] = Picture.Load(_cache, file.name, file.key) ?? Draw(drawer.Value, file.path, file.text, file.name, file.key, file.rule);
        });

        var shown = files.Select(file => new ShownPicture(file.name, pictures[file.name], file.rule.atlas)).ToList();

        var coloured = new Dictionary<(string picture, string colour), Picture>();
        // Names join the shown list as they are accepted, so a name that occurs twice in the list
        // is a fault as well.
        foreach (var name in names)
        {
            if (!pictures.TryGetValue(name.picture, out var picture))
                _faults.Add(new ArtFault(Path.Combine(art, "names.txt"), name.line, $"there is no picture {name.picture}"));
            else if (shown.Exists(other => other.name == name.name))
                _faults.Add(new ArtFault(Path.Combine(art, "names.txt"), name.line, $"{name.name} is the name of another picture"));
            else if (name.colour is not { } colour)
                shown.Add(new(name.name, picture, rules.For(name.picture).atlas));
            else
            {
                // Several names may share a coloured copy.
                var copy = (name.picture, $"{colour}");
                if (!coloured.TryGetValue(copy, out var one))
                    coloured.Add(copy, one = drawer.Value.Colour(picture, colour));
                // OfFolder rather than For: the copy goes to its folder's atlas even if the plain
                // picture is listed in first.txt.
                shown.Add(new(name.name, one, rules.OfFolder(name.picture).atlas));
            }
        }

        foreach (var (picture, line) in rules.first.Where(f => !pictures.ContainsKey(f.picture)))
            _faults.Add(new ArtFault(Path.Combine(art, "first.txt"), line, $"there is no picture {picture}"));
        PicturePacker.Pack(shown, rules.IsLate, _cache, output);
        if (_faults.IsEmpty)
            File.WriteAllText(stamp, everything);
    }

    private Picture Draw(PictureDrawer drawer, string path, string text, string name, string key, FolderRule rule)
    {
        try
        {
            return drawer.Draw(path, text, name, key, rule);
        }
        catch (Exception e) when (e is not (IOException or UnauthorizedAccessException))
        {
            _faults.Add(e as ArtFault ?? new ArtFault(path, 1, e.Message));
            return drawer.DrawStandIn(name);
        }
    }

    private static string Hash(string text) => Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(text)));
}
