/// <summary>Where the game's content lies: beside the program, or above it while it is being developed.</summary>
public static class ContentFolder
{
    public static string path { get; set; } = Find();

    /// <summary>The full path of a file in it.</summary>
    public static string PathOf(string file) => Path.Combine(path, file);

    internal static string? ReadShader(string name)
    {
        var file = PathOf($"Shaders/{name}.glsl");
        return File.Exists(file) ? File.ReadAllText(file) : null;
    }

    private static string Find()
    {
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder is not null; folder = folder.Parent)
            if (Directory.Exists(Path.Combine(folder.FullName, "content")))
                return Path.Combine(folder.FullName, "content");
        return Path.Combine(AppContext.BaseDirectory, "content");
    }
}
