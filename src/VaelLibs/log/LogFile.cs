using System.Text;

/// <summary>Appends to the log files in the player's folder. One that has grown too large is put aside first.</summary>
internal static class LogFile
{
    private const long Largest = 10 * 1024 * 1024;

    /// <summary>Of each file. A player keeps the game for years.</summary>
    private const int MostAside = 3;

    // Opening a file takes longer than writing a line: one opening serves all lines of a frame.
    private static readonly Dictionary<string, FileStream> _open = [];
    private static bool _hasFailed;

    static LogFile() => GameLoop.onReset += () =>
    {
        Close();
        _hasFailed = false;
    };

    public static void Append(string name, string text)
    {
        try
        {
            var path = VaelPath.Inside(DataFolder.persistent, name);
            if (!_open.TryGetValue(path, out var file))
            {
                if (_open.Count == 0)
                    MainThread.Post(Close);
                _open[path] = file = Open(path);
            }

            if (file.Position > Largest)
            {
                _open.Remove(path);
                file.Dispose();
                PutAside(path);
                _open[path] = file = Open(path);
            }

            file.Write(Encoding.UTF8.GetBytes(text));
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            // Once: this line wants to go into a log file too.
            if (!_hasFailed)
            {
                _hasFailed = true;
                EngineLog.Warning($"Log files cannot be written: {e.Message}");
            }
        }
    }

    // Without a buffer, so that the last words before a crash are in the file.
    private static FileStream Open(string path) =>
        new(path, FileMode.Append, FileAccess.Write, FileShare.ReadWrite | FileShare.Delete, bufferSize: 0);

    private static void PutAside(string path)
    {
        try
        {
            File.Move(path, $"{path}{DateTime.Now:yyyyMMddHHmmss}");
            var older = Directory.GetFiles(Path.GetDirectoryName(path)!, Path.GetFileName(path) + new string('?', 14));
            foreach (var file in older.OrderDescending(StringComparer.Ordinal).Skip(MostAside))
                File.Delete(file);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            // The old file goes on growing until the next second.
        }
    }

    private static void Close()
    {
        foreach (var file in _open.Values)
            file.Dispose();
        _open.Clear();
    }
}
