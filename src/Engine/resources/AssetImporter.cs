/// <summary>Knows how assets of one type are found and made.</summary>
public abstract class AssetImporter
{
    /// <summary>The asset of this name, such as "Data/Info/Ship"; null when there is none.</summary>
    public abstract EngineObject? Load(AssetSource source, string name);

    /// <summary>The names of all assets directly in a folder, in any order.</summary>
    public abstract IEnumerable<string> List(AssetSource source, string folder);

    /// <summary>The asset and whatever else its file holds, such as the pictures of a sheet.</summary>
    public virtual IEnumerable<EngineObject> PartsOf(EngineObject asset) => [asset];
}

/// <summary>Makes an asset from one file with one of these endings. It is read once and shared.</summary>
public sealed class FileImporter(Func<Stream, EngineObject> read, params string[] endings) : AssetImporter
{
    public override EngineObject? Load(AssetSource source, string name)
    {
        foreach (var ending in endings)
        {
            var bare = name.EndsWith(ending, StringComparison.OrdinalIgnoreCase) ? name[..^ending.Length] : name;
            if (source.loaded.TryGetValue((this, bare + ending), out var known) && known != null)
                return known;
            if (source.broken.Contains(bare + ending))
                return null;
            try
            {
                using var file = source.Open(bare + ending);
                if (file is null)
                    continue;
                var asset = read(file);
                asset.name = source.ShortName(bare);
                return source.loaded[(this, bare + ending)] = asset;
            }
            catch (Exception e)
            {
                source.broken.Add(bare + ending);
                EngineLog.Error($"{bare + ending} cannot be read: {e.Message}");
                return null;
            }
        }

        return null;
    }

    public override IEnumerable<string> List(AssetSource source, string folder) =>
        from file in source.List(folder)
        let ending = Array.Find(endings, e => file.EndsWith(e, StringComparison.OrdinalIgnoreCase))
        where ending is not null
        select file[..^ending.Length];
}

/// <summary>For assets that somebody else keeps by name.</summary>
/// <param name="files">How they are read from other sources than the game's own content.</param>
public sealed class NameImporter(Func<string, EngineObject?> find, Func<IEnumerable<string>> allNames, AssetImporter? files = null) : AssetImporter
{
    public override EngineObject? Load(AssetSource source, string name) =>
        (source == Resources.source ? null : files?.Load(source, name)) ?? find(name);

    public override IEnumerable<string> List(AssetSource source, string folder)
    {
        var start = folder == "" ? "" : $"{folder}/";
        return allNames().Where(n => n.StartsWith(start) && !n.AsSpan(start.Length).Contains('/')).Select(n => n[start.Length..]);
    }
}
