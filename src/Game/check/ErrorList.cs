/// <summary>The errors that something logs while it runs, in place of the log. The one that ends it is the last of them.</summary>
internal sealed class ErrorList(bool withWarnings) : ILogHandler
{
    private readonly List<string> _errors = [];

    public static List<string> Of(Action run, bool withWarnings = false)
    {
        var (list, handler) = (new ErrorList(withWarnings), EngineLog.handler);
        EngineLog.handler = list;
        try
        {
            run();
        }
        catch (Exception e)
        {
            list.Exception(e, null);
        }
        finally
        {
            EngineLog.handler = handler;
        }

        return list._errors;
    }

    public void Entry(LogEntryType type, string text, EngineObject? context)
    {
        if (type is LogEntryType.Error or LogEntryType.Assert || withWarnings && type is LogEntryType.Warning)
            _errors.Add(text.Replace(VaelLog.errorTag, "").Replace(VaelLog.warnTag, "").Split('\n')[0]);
    }

    public void Exception(Exception exception, EngineObject? context) => _errors.Add(exception.Message);
}
