/// <summary>Assets by name and type: folder, slash, name, without the file's ending. What is not there is null.</summary>
public abstract class AssetSource
{
    internal readonly Dictionary<(AssetImporter, string), EngineObject> loaded = [];

    /// <summary>Files that were told to be unreadable once; that is enough.</summary>
    internal readonly HashSet<string> broken = [];

    public T? Load<T>(string name) where T : EngineObject => (T?)Load(name, typeof(T));

    /// <summary>A base type such as <see cref="EngineObject"/> finds whatever has this name.</summary>
    public EngineObject? Load(string name, Type type)
    {
        if (!IsInside(name))
            return null;
        foreach (var importer in Resources.ImportersOf(type))
            if (importer.Load(this, name) is { isGone: false } asset)
                return asset;
        return null;
    }

    /// <summary>The asset, then whatever else its file holds; empty when there is none.</summary>
    public List<EngineObject> LoadWithParts(string name, Type type)
    {
        if (IsInside(name))
            foreach (var importer in Resources.ImportersOf(type))
                if (importer.Load(this, name) is { isGone: false } asset)
                    return [.. importer.PartsOf(asset)];
        return [];
    }

    /// <summary>All assets of a type directly in a folder, sorted by name.</summary>
    public List<T> LoadAll<T>(string folder) where T : EngineObject => [.. LoadAll(folder, typeof(T)).Cast<T>()];

    public List<EngineObject> LoadAll(string folder, Type type)
    {
        folder = folder.TrimEnd('/');
        var found = new List<EngineObject>();
        if (folder != "" && !IsInside(folder))
            return found;
        var seen = new HashSet<string>();
        foreach (var importer in Resources.ImportersOf(type))
            foreach (var name in importer.List(this, folder).Where(seen.Add).Order(StringComparer.Ordinal))
                if (importer.Load(this, folder == "" ? name : $"{folder}/{name}") is { isGone: false } asset)
                    found.Add(asset);
        return found;
    }

    /// <summary>Forgets an asset, so that its memory is free once nobody uses it. Asked for again, it is read again.</summary>
    public void Unload(EngineObject asset)
    {
        foreach (var (key, value) in loaded)
            if (ReferenceEquals(value, asset))
                loaded.Remove(key);
    }

    /// <summary>A file by its name with ending; null when there is none.</summary>
    public abstract Stream? Open(string file);

    /// <summary>The names, with ending, of the files directly in a folder.</summary>
    public abstract IEnumerable<string> List(string folder);

    /// <summary>What an asset of this name calls itself.</summary>
    public virtual string ShortName(string name) => name[(name.LastIndexOf('/') + 1)..];

    /// <summary>Names come from tables and servers too; one that leads out of the source names nothing.</summary>
    internal static bool IsInside(string name) =>
        name.AsSpan().IndexOfAny('\\', ':', '\0') < 0 && Array.TrueForAll(name.Split('/'), part => part is not ("" or "." or ".."));
}

/// <summary>Assets in plain folders. Where several have a file of the same name, the first one counts.</summary>
public sealed class FolderSource(params IReadOnlyList<string> roots) : AssetSource
{
    public override Stream? Open(string file)
    {
        foreach (var root in roots)
        {
            var path = Path.Combine(root, file);
            if (File.Exists(path))
                return File.OpenRead(path);
        }

        return null;
    }

    public override IEnumerable<string> List(string folder) =>
        from root in roots
        let path = Path.Combine(root, folder)
        where Directory.Exists(path)
        from file in Directory.EnumerateFiles(path)
        select Path.GetFileName(file);
}
