/// <summary>Where the game keeps files of its own.</summary>
public static class DataFolder
{
    private static bool _isMade;

    static DataFolder() => GameLoop.onReset += () => shipped = ContentFolder.roots[0];

    /// <summary>The player's folder: saves, settings, logs, downloads. It exists, unless nothing can be written there.</summary>
    public static string persistent
    {
        get
        {
            field ??= Path.Combine(PlayersFolder(), AppDomain.CurrentDomain.FriendlyName);
            if (!_isMade)
                Make(field);
            return field;
        }
        set
        {
            field = value;
            _isMade = false;
        }
    }

    /// <summary>Whether the game may save there. A full disk is another matter: of that it tells the player itself, in his language.</summary>
    public static bool isWritable
    {
        get
        {
            try
            {
                var trial = Path.Combine(persistent, "trial.new");
                File.WriteAllBytes(trial, []);
                File.Delete(trial);
                return true;
            }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException)
            {
                return SafeFile.IsDiskFull(e);
            }
        }
    }

    /// <summary>Files that the content build made for the game and that are never written.</summary>
    public static string shipped { get; set; } = ContentFolder.roots[0];

    /// <summary>
    /// Takes the player's folder until the result is disposed or the process ends, however it ends. Null when another game has it:
    /// the two would overwrite each other's files.
    /// </summary>
    public static IDisposable? Claim()
    {
        var path = Path.Combine(persistent, "in-use");
        try
        {
            // Only read, so that a full or read-only disk does not look like another game.
            var claim = new FileStream(path, FileMode.OpenOrCreate, FileAccess.Read, FileShare.None);
            DeleteHalves();
            return claim;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            return e is IOException && File.Exists(path) ? null : Stream.Null;
        }
    }

    /// <summary>What a crash left of files that were being written. While another game runs they are its own.</summary>
    private static void DeleteHalves()
    {
        try
        {
            foreach (var half in Directory.GetFiles(persistent, "*.new", SearchOption.AllDirectories))
                File.Delete(half);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            EngineLog.Warning($"Old halves of files stay: {e.Message}");
        }
    }

    /// <summary>The system's folder for such files, even if nobody has made it yet: a new account has none.</summary>
    private static string PlayersFolder() =>
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify) is { Length: > 0 } found
            ? found
            : Path.GetTempPath();

    private static void Make(string folder)
    {
        // First, for the error below wants to go into a file there.
        _isMade = true;
        try
        {
            Directory.CreateDirectory(folder);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            EngineLog.Error($"Nothing can be saved: {e.Message}");
        }
    }
}
