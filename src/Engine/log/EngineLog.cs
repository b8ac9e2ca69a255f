using System.Reflection;
using System.Text.RegularExpressions;

public enum LogEntryType
{
    Error = 0,
    Assert = 1,
    Warning = 2,
    Log = 3,
    Exception = 4,
}

/// <summary>What takes the entries of the engine's log.</summary>
public interface ILogHandler
{
    void Entry(LogEntryType type, string text, EngineObject? context);
    void Exception(Exception exception, EngineObject? context);
}

/// <summary>The log under all others. A game puts its own handler in front of the default one.</summary>
public static partial class EngineLog
{
    private static readonly DefaultHandler _default = new();

    static EngineLog() => GameLoop.onReset += () => handler = _default;

    public static ILogHandler handler { get; set; } = _default;

    /// <summary>Text, stack trace and type of each entry written on the main thread, in order.</summary>
    public static event Action<string, string, LogEntryType>? onEntry;

    public static void Log(string text, EngineObject? context = null) => handler.Entry(LogEntryType.Log, text, context);
    public static void Warning(string text, EngineObject? context = null) => handler.Entry(LogEntryType.Warning, text, context);
    public static void Error(string text, EngineObject? context = null) => handler.Entry(LogEntryType.Error, text, context);
    public static void Exception(Exception exception, EngineObject? context = null) => handler.Exception(exception, context);

    /// <summary>An exception in one line: what was said on its way, then text, type and place of what went wrong first.</summary>
    public static string Describe(Exception exception)
    {
        var cause = exception.GetBaseException();

        // Behind the first line: scripts put their stack below it.
        var text = TextOf(exception).Split('\n', 2);
        var origin = $"{(cause.GetType() == typeof(Exception) ? "" : cause.GetType().Name)} {PlaceIn(cause)}".Trim();
        return text[0] + (origin == "" ? "" : $" ({origin})") + (text.Length > 1 ? "\n" + text[1] : "");
    }

    private static string TextOf(Exception exception)
    {
        if (exception.InnerException is not { } inner || exception is AggregateException { InnerExceptions.Count: > 1 })
            return exception.Message;
        var cause = TextOf(inner);

        // These only tell that something below them failed.
        if (exception is TargetInvocationException or TypeInitializationException or AggregateException)
            return cause;
        return exception.Message.Contains(cause) ? exception.Message : $"{exception.Message}: {cause}";
    }

    /// <summary>The first line of ours: that a number could not be read was noticed somewhere in the runtime.</summary>
    private static string PlaceIn(Exception exception)
    {
        var frames = exception.StackTrace?.Split('\n') ?? [];
        return (frames.FirstOrDefault(frame => frame.Contains(":line ")) ?? frames.FirstOrDefault() ?? "").Trim();
    }

    /// <summary>Colours are for the log panels of the game; a terminal would show the tags.</summary>
    [GeneratedRegex("</?color[^>]*>")]
    private static partial Regex ColorTag();

    private sealed class DefaultHandler : ILogHandler
    {
        private readonly LogTraces _traces = new();
        private bool _isTelling;

        public void Entry(LogEntryType type, string text, EngineObject? context) =>
            Write(type, text, text, type == LogEntryType.Log ? "" : _traces.Take());

        public void Exception(Exception exception, EngineObject? context)
        {
            var full = exception.ToString();
            Write(LogEntryType.Exception, full, Describe(exception), full);
        }

        private void Write(LogEntryType type, string shown, string text, string stack)
        {
#pragma warning disable VF003 // what all others write to ends here
            var screen = type == LogEntryType.Log ? Console.Out : Console.Error;
#pragma warning restore VF003
            screen.WriteLine(shown.Contains("<color") ? ColorTag().Replace(shown, "") : shown);

            // An entry written by a listener is on the screen already; telling it again would never end.
            if (_isTelling || !MainThread.isCurrent)
                return;
            _isTelling = true;
            foreach (var listener in Delegate.EnumerateInvocationList(onEntry))
                try
                {
                    listener(text, stack, type);
                }
                catch (Exception e)
                {
                    // On the screen only: whoever wrote the entry has no part in it.
                    Exception(e, null);
                }

            _isTelling = false;
        }
    }
}
