/// <summary>Where the game's content lies: beside the program, or above it while it is being developed.</summary>
public static class ContentFolder
{
    private static readonly string _root = Find();

    /// <summary>What the content build made, and what people wrote. The first one that has a file counts.</summary>
    public static IReadOnlyList<string> roots { get; } = [Path.Combine(_root, "build", "content"), Path.Combine(_root, "content")];

    /// <summary>People work here: what they edit must be seen at once.</summary>
    public static bool isClone { get; } = File.Exists(Path.Combine(_root, "VaelFleet.slnx"));

    /// <summary>The full path of a content file, whether it was written by hand or made by the content build.</summary>
    public static string PathOf(string file) =>
        roots.Select(root => Path.Combine(root, file)).FirstOrDefault(File.Exists) ?? Path.Combine(roots[^1], file);

    internal static string? ReadShader(string name)
    {
        var file = PathOf($"Shaders/{name}.glsl");
        return File.Exists(file) ? File.ReadAllText(file) : null;
    }

    private static string Find()
    {
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder is not null; folder = folder.Parent)
            if (Directory.Exists(Path.Combine(folder.FullName, "content", "Shaders")))
                return folder.FullName;
        return AppContext.BaseDirectory;
    }
}
