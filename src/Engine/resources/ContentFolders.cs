/// <summary>Where the game finds what it is given.</summary>
public static class ContentFolders
{
    // A published program has its content beside it. In development it lies in the source tree, somewhere above.
    static readonly string _root = NearestWithContent(AppContext.BaseDirectory);

    /// <summary>What people write: tables, scenes, templates, scripts, languages, fonts.</summary>
    public static string written { get; } = Path.Combine(_root, "content");

    /// <summary>What the build makes of it: atlases with their description, sounds.</summary>
    public static string built { get; } = Path.Combine(_root, "build", "content");

    static string NearestWithContent(string start)
    {
        for (var folder = start; folder != null; folder = Path.GetDirectoryName(folder))
        {
            if (Directory.Exists(Path.Combine(folder, "content")))
                return folder;
        }

        return start;
    }
}
