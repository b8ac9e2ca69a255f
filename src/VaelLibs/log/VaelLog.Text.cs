using System.Text;
using System.Text.RegularExpressions;

/// <summary>What receivers do with an entry before it leaves the process.</summary>
public partial class VaelLog
{
    // Frames that only tell how an entry came into the log.
    private static readonly string[] _logFrames = ["VaelErrorCatch", "VaelLog", "EngineLog"];

    private static readonly LogTraces _traces = new();

    [GeneratedRegex("<color=.+?>|</color>")]
    private static partial Regex ColorMarkup { get; }

    /// <summary>Moves the stack sections of the message behind the engine's own trace, all in one line.</summary>
    public static void HandleMessageAndTrace(ref string message, ref string? stackTrace)
    {
        var trace = string.IsNullOrEmpty(stackTrace) ? "[SystemStack]\n" + _traces.Take() : "[EngineStack]\n" + stackTrace;
        foreach (var tag in (string[])[InMsgStackTraceTag, LuaTraceTag])
        {
            var at = message.IndexOf(tag, StringComparison.Ordinal);
            if (at < 0)
                continue;
            trace += $"\n{tag}\n{message[(at + tag.Length)..].Trim()}";
            message = message[..at].Trim();
        }

        var line = new StringBuilder();
        foreach (var frame in trace.Split('\n'))
            if (!_logFrames.Any(frame.Contains))
                line.Append(frame.Trim()).Append(" [N] ");
        stackTrace = line.ToString();
    }

    public static void HandleColorForPureText(ref string? message, ref string? stackTrace)
    {
        if (message != null)
            message = ColorMarkup.Replace(message, "");
        stackTrace ??= "";
    }

    /// <summary>Replaces everything that would need an escape inside a JSON text.</summary>
    public static void HandleCharForJSON(ref string? message) =>
        message = (message ?? "").Replace('"', '*').Replace('\'', '*').Replace('\\', '/').Replace("\r", "").Replace('\t', ' ').Replace("\n", " [N] ");

    /// <summary>The lines of a trace without those that hold one of the keywords.</summary>
    public static string SkipStack(string trace, string[] keywords) =>
        string.Concat(trace.Split('\n').Where(line => !keywords.Any(line.Contains)).Select(line => line.Trim() + "\n"));
}
