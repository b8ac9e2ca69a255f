/// <summary>
/// Known errors and warnings that nobody needs to hear of. In the mask text "E:" and "W:" stand before the beginning of a
/// message; "E*:" and "W*:" before a beginning and words, separated by "|", of which one must be in the message too.
/// </summary>
public static class VaelLogErrorMask
{
    private static readonly List<string[]> _errors = [], _warnings = [];
    private static bool _init;

    static VaelLogErrorMask() => GameLoop.onReset += () =>
    {
        _init = false;
        _errors.Clear();
        _warnings.Clear();
    };

    /// <summary>Reads the text "ErrorMask" of a folder, once.</summary>
    public static void Init(string path)
    {
        if (_init)
            return;
        _init = true;

        // Tools read tables without a resource manager.
        var resources = VaelResourceManager.instance;
        var text = resources == null ? VaelResourceLoad.LoadText($"{path}/ErrorMask") : resources.LoadText(path, "ErrorMask", "txt");
        if (text is null)
            VaelLog.Warning($"VaelErrorMask Init fail: there is no {path}/ErrorMask");
        else
            foreach (var line in text.Split('\n'))
                // Older lines have a # too many in front of a module's colour.
                Read(line.Trim().Replace("<color=##", "<color=#"));
    }

    public static bool IsMaskError(string message) => IsMasked(message, _errors);
    public static bool IsMaskWarning(string message) => IsMasked(message, _warnings);

    private static void Read(string line)
    {
        if (line is "" or ['#', ..])
            return;
        if (line.StartsWith("E*:"))
            AddWords(_errors, line);
        else if (line.StartsWith("W*:"))
            AddWords(_warnings, line);
        else if (line.StartsWith("W:"))
            _warnings.Add([line[2..].Trim()]);
        else
            _errors.Add([line.StartsWith("E:") ? line[2..].Trim() : line]);
    }

    private static void AddWords(List<string[]> masks, string line)
    {
        // A beginning without words masks nothing here; "E:" is there for that.
        if (line[3..].Trim().Split('|') is { Length: > 1 } parts)
            masks.Add(parts);
    }

    private static bool IsMasked(string message, List<string[]> masks)
    {
        foreach (var mask in masks)
            if (message.StartsWith(mask[0], StringComparison.Ordinal) && (mask.Length == 1 || mask.Skip(1).Any(message.Contains)))
                return true;
        return false;
    }
}
