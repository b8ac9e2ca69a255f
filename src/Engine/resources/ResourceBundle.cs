using System.IO.Compression;

/// <summary>Assets that were packed into one file, a zip archive. Names are found in capital and small letters alike.</summary>
public sealed class ResourceBundle : AssetSource
{
    private static readonly List<ResourceBundle> _open = [];

    private readonly ZipArchive _archive;
    private readonly Dictionary<string, ZipArchiveEntry> _entries = new(StringComparer.OrdinalIgnoreCase);

    static ResourceBundle() => GameLoop.onReset += _open.Clear;

    private ResourceBundle(byte[] file)
    {
        _archive = new ZipArchive(new MemoryStream(file));
        foreach (var entry in _archive.Entries)
            if (entry.Name != "")
                _entries[entry.FullName] = entry;
        assetNames = [.. _entries.Keys.Select(n => n.ToLowerInvariant())];
    }

    /// <summary>All names with their endings, in small letters, in the order in which they were packed.</summary>
    public IReadOnlyList<string> assetNames { get; }

    /// <summary>Whether scenes of this bundle can be opened by name.</summary>
    public bool hasScenes => assetNames.Any(n => n.StartsWith("scenes/"));

    /// <summary>Opens a file; null when it is missing or no bundle. The file itself is free again at once.</summary>
    public static ResourceBundle? FromFile(string path)
    {
        var bundle = Read(path);
        if (bundle is not null)
            _open.Add(bundle);
        return bundle;
    }

    /// <summary>Opens a file while the game goes on.</summary>
    public static ResourceBundleOperation FromFileAsync(string path)
    {
        var operation = new ResourceBundleOperation();
        Task.Run(() =>
        {
            var bundle = Read(path);
            MainThread.Post(() =>
            {
                if (bundle is not null)
                    _open.Add(bundle);
                operation.bundle = bundle;
                operation.progress = 1;
                operation.isDone = true;
            });
        });
        return operation;
    }

    /// <summary>Everything of a type in the bundle, folder by folder.</summary>
    public List<EngineObject> LoadAll(Type type) =>
        [.. _entries.Keys.Select(FolderOf).Distinct().SelectMany(folder => LoadAll(folder, type))];

    /// <summary>Closes the bundle. What was loaded from it stays, unless it is to go too.</summary>
    public void Close(bool withAssets = false)
    {
        _open.Remove(this);
        _archive.Dispose();
        _entries.Clear();
        foreach (var asset in loaded.Values)
            if (withAssets)
                asset.Destroy();
        loaded.Clear();
        Templates.Forget(this);
    }

    public override Stream? Open(string file) => _entries.GetValueOrDefault(file)?.Open();

    public override IEnumerable<string> List(string folder) =>
        from entry in _entries.Values
        where FolderOf(entry.FullName).Equals(folder, StringComparison.OrdinalIgnoreCase)
        select entry.Name;

    /// <summary>An asset keeps its folder in its name, which tells those of subfolders from the others.</summary>
    public override string ShortName(string name) => name;

    internal static SceneObject? FindScene(string name) =>
        _open.Select(b => b.Load<SceneObject>(name)).FirstOrDefault(s => s != null);

    private static string FolderOf(string name) => name[..Math.Max(0, name.LastIndexOf('/'))];

    private static ResourceBundle? Read(string path)
    {
        try
        {
            return new ResourceBundle(File.ReadAllBytes(path));
        }
        catch (Exception e) when (e is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            return null;
        }
    }
}

public sealed class ResourceBundleOperation : AsyncOperation
{
    /// <summary>Null until the work is done, and when there is no such bundle.</summary>
    public ResourceBundle? bundle { get; internal set; }
}
