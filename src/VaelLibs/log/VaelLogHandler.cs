/// <summary>Stands in front of the engine's log: adds the script's stack to errors and hides secrets.</summary>
public class VaelLogHandler : ILogHandler
{
    private readonly ILogHandler _defaultLogHandler = EngineLog.handler;

    public VaelLogHandler() => EngineLog.handler = this;

    public void Entry(LogEntryType type, string text, EngineObject? context)
    {
        if (type is LogEntryType.Error or LogEntryType.Warning or LogEntryType.Exception && !text.Contains(VaelLog.LuaTraceTag))
            text += VaelLog.LuaStack();
        _defaultLogHandler.Entry(type, LogSecrets.Hide(text), context);
    }

    public void Exception(Exception exception, EngineObject? context)
    {
        // Known by name only: the script machine lies above this library.
        if (exception.GetType().Name.Contains("LuaException"))
            exception = new Exception(
                $"LuaException:{VaelLog.LuaStackFormat(exception.Message)}\n{VaelLog.InMsgStackTraceTag}\n{exception.StackTrace}\n");
        // With the exceptions inside it, for they are written too.
        var full = exception.ToString();
        if (LogSecrets.Hide(full) is var clean && clean != full)
            exception = new Exception($"{LogSecrets.Hide(EngineLog.Describe(exception))}\n{VaelLog.InMsgStackTraceTag}\n{clean}\n");
        _defaultLogHandler.Exception(exception, context);
    }
}
