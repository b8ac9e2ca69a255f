/// <summary>
/// Gives the machine its scripts: from the downloaded bundle that was checked, else from those that came with the game.
/// "lobby/Hangar", "lobby.Hangar" and "lobby/Hangar.lua" name the same one.
/// </summary>
public class VaelLuaLoader
{
    public static VaelLuaLoader Instance { get; set; } = new();

    /// <summary>Scripts under work, and those that tools write. Only development mode reads them, and before all others.</summary>
    public string developmentFolder = Path.Combine(ContentFolder.roots[^1], "Lua");

    public virtual byte[]? ReadFile(string name)
    {
        if (VaelURConfig.devMode && FindFile(name) is { } file && File.Exists(file))
            return File.ReadAllBytes(file);

        // Each folder of scripts is a bundle of its own.
        var path = $"{VaelURConfig.luaAssetBundleName}/{PlainName(name)}";
        var split = path.LastIndexOf('/');
        return VaelResourceManager.instance.LoadLua(path[..split], path[(split + 1)..]) is { Length: > 0 } script ? script : null;
    }

    public bool HasFile(string name) => ReadFile(name) is not null;

    /// <summary>
    /// The file of a script under work: in its folder, or in a folder beside it whose name begins with "_", as tools write them.
    /// A whole path names the file itself, which may be missing.
    /// </summary>
    public string? FindFile(string name)
    {
        if (name == "")
            return name;
        if (Path.IsPathRooted(name))
            return name.EndsWith(".lua") ? name : name + ".lua";
        name = PlainName(name);
        var file = $"{developmentFolder}/{name}.lua";
        if (File.Exists(file))
            return file;
        var folder = Path.GetDirectoryName(file)!;
        return !name.Contains('/') || !Directory.Exists(folder) ? null
            : Directory.GetDirectories(folder, "_*").Order(StringComparer.Ordinal).Select(f => $"{f}/{Path.GetFileName(file)}").FirstOrDefault(File.Exists);
    }

    private static string PlainName(string name) => (name.EndsWith(".lua") ? name[..^4] : name).Replace('\\', '/').Replace('.', '/');
}
