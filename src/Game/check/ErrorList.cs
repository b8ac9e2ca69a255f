/// <summary>The errors that something logs while it runs, in place of the log. The one that ends it is the last of them.</summary>
internal sealed class ErrorList : ILogHandler
{
    private readonly List<string> _errors = [];

    public static List<string> Of(Action run)
    {
        var (list, handler) = (new ErrorList(), EngineLog.handler);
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
        if (type is LogEntryType.Error or LogEntryType.Assert)
            _errors.Add(text.Replace(VaelLog.errorTag, "").Split('\n')[0]);
    }

    public void Exception(Exception exception, EngineObject? context) => _errors.Add(exception.Message);
}
