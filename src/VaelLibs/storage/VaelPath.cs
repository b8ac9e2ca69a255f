/// <summary>Paths made of names that come from tables, scripts or servers.</summary>
public static class VaelPath
{
    /// <summary>The path of a name below a folder. A name that leads out of the folder is refused.</summary>
    public static string Inside(string folder, string name) =>
        Find(folder, name) ?? throw new ArgumentException($"\"{name}\" leads out of its folder");

    public static bool IsInside(string folder, string name) => Find(folder, name) is not null;

    private static string? Find(string folder, string name)
    {
        if (name.Contains('\0'))
            return null;
        var root = Path.TrimEndingDirectorySeparator(Path.GetFullPath(folder));
        var path = Path.TrimEndingDirectorySeparator(Path.GetFullPath(Path.Join(root, name)));
        return path == root || path.StartsWith(root + Path.DirectorySeparatorChar, StringComparison.Ordinal) ? path : null;
    }
}
