/// <summary>In place of the game's log: hundreds of battles tell much, and only what went wrong counts.</summary>
public sealed class Faults : ILogHandler
{
    public static int count { get; private set; }

    public void Entry(LogEntryType type, string text, EngineObject? context)
    {
        if (type is LogEntryType.Error or LogEntryType.Assert)
            Tell(text);
    }

    public void Exception(Exception exception, EngineObject? context) => Tell(exception.ToString());

    private static void Tell(string text)
    {
        count++;
        Console.Error.WriteLine("!! " + text);
    }
}
