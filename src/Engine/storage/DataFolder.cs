/// <summary>Where the game keeps files of its own.</summary>
public static class DataFolder
{
    /// <summary>The player's folder: saves, settings, logs, downloads. It exists.</summary>
    public static string persistent
    {
        get
        {
            field ??= Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData), AppDomain.CurrentDomain.FriendlyName);
            if (!_isMade)
                Directory.CreateDirectory(field);
            _isMade = true;
            return field;
        }
        set
        {
            field = value;
            _isMade = false;
        }
    }

    private static bool _isMade;

    static DataFolder() => GameLoop.onReset += () => shipped = ContentFolder.roots[0];

    /// <summary>Files that the content build made for the game and that are never written.</summary>
    public static string shipped { get; set; } = ContentFolder.roots[0];
}
