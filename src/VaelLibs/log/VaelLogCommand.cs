/// <summary>A command of the debug console: up to four words in, a text out, or nothing.</summary>
public delegate string? VaelLogCommandFunction(string? p1, string? p2, string? p3, string? p4);

/// <summary>The commands of the debug console, by name. The debug options say who may register at all.</summary>
public static class VaelLogCommand
{
    public const int CommandLevel_Any = 0;
    public const int CommandLevel_DevMode = 1;
    public const int CommandLevel_Editor = 2;

    private const string Help = "help";

    private static readonly OrderedDictionary<string, CmdItem> _dict = [];
    private static bool _isDebug, _isDevMode;

    /// <summary>Told when a command with a quick button comes or goes. The console sets it.</summary>
    public static Action? onQuickPathChange;

    static VaelLogCommand()
    {
        Begin();
        GameLoop.onReset += Begin;
    }

    private sealed record CmdItem(VaelLogCommandFunction func, string[] paramNames, Color color, bool quickPath);

    public static void SetDebug(bool yes) => _isDebug = yes;
    public static void SetDevMode(bool yes) => _isDevMode = yes;

    public static bool Register(string name, VaelLogCommandFunction func, string[]? paramNames, bool quickPath = false, int level = CommandLevel_DevMode) =>
        Register(name, func, paramNames, Color.clear, quickPath, level);

    /// <summary>False when the name is taken, or when the present debug options do not allow commands of this level.</summary>
    public static bool Register(string name, VaelLogCommandFunction func, string[]? paramNames, Color color, bool quickPath = false,
        int level = CommandLevel_DevMode)
    {
        if (level is < CommandLevel_Any or > CommandLevel_Editor)
            EngineLog.Log($"VaelLogCommand.Register : unknown command-level: {level}");
        if (!IsAllowed(level))
            return false;

        paramNames ??= [];
        EngineLog.Log($"VaelLogCommand.Register : {name} {string.Join(' ', paramNames)}");
        if (!_dict.TryAdd(name, new CmdItem(func, paramNames, color, quickPath)))
        {
            EngineLog.Error($"VaelLogCommand.Register : fail,{name}{(name == Help ? " is built-in command" : " is existed")}");
            return false;
        }

        if (quickPath)
            onQuickPathChange?.Invoke();
        return true;
    }

    public static void Unregister(string name)
    {
        if (name == Help)
        {
            EngineLog.Error("VaelLogCommand.Unregister: built-in command cannot unregister");
            return;
        }

        if (!_dict.Remove(name, out var item))
            return;
        EngineLog.Log("VaelLogCommand.Unregister : " + name);
        if (item.quickPath)
            onQuickPathChange?.Invoke();
    }

    /// <summary>False when there is no such command or a parameter is missing; the result then says so.</summary>
    public static bool Call(string name, string? p1, string? p2, string? p3, string? p4, out string result)
    {
        if (!_dict.TryGetValue(name, out var item))
        {
            result = "error, unknown command";
            return false;
        }

        var missing = ((string?[])[p1, p2, p3, p4]).Take(item.paramNames.Length).ToList().FindIndex(string.IsNullOrEmpty);
        result = missing < 0 ? item.func(p1, p2, p3, p4) ?? "" : $"error, param{missing + 1} is need";
        return missing < 0;
    }

    public static List<string> GetAllCommands() => [.. _dict.Keys];
    public static List<string> GetQuickPathCommands() => [.. _dict.Where(c => c.Value.quickPath).Select(c => c.Key)];
    public static int GetParamCount(string name) => GetParamNames(name).Length;
    public static string[] GetParamNames(string name) => _dict.TryGetValue(name, out var item) ? item.paramNames : [];

    /// <summary>Transparent for a command without a colour of its own.</summary>
    public static Color GetColor(string name) => _dict.TryGetValue(name, out var item) ? item.color : Color.clear;

    // The game never runs inside an editor, so that commands of that level are never there.
    private static bool IsAllowed(int level) => level switch
    {
        CommandLevel_DevMode => _isDevMode,
        CommandLevel_Any => _isDebug && _isDevMode,
        _ => false,
    };

    private static void Begin()
    {
        _isDebug = _isDevMode = false;
        onQuickPathChange = null;
        _dict.Clear();
        _dict.Add(Help, new CmdItem((_, _, _, _) => ListAll(), [], new Color(0, 1, 0), false));
    }

    private static string ListAll() =>
        "all commands:\n" + string.Concat(_dict.Where(c => c.Key != Help).Select(c => $"{c.Key} {string.Join(' ', c.Value.paramNames)}\n"));
}
