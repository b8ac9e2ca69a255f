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
            Write(LogEntryType.Exception, full, $"{exception.GetType().Name}: {exception.Message}{PlaceIn(exception)}", full);
        }

        /// <summary>Where it was thrown, for logs that keep only the message.</summary>
        private static string PlaceIn(Exception exception) =>
            exception.StackTrace?.Split('\n', 2)[0].Trim() is { Length: > 0 } place ? $" ({place})" : "";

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
