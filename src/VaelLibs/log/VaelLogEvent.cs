/// <summary>Things that happened, for those who test the game: kept in "event.log" and shown in the debug overlay.</summary>
public static class VaelLogEvent
{
    public static bool writeFile;

    /// <summary>Takes tag, title, detail and the colour where one is given. The overlay sets it.</summary>
    public static Action<string, string, string, Color?>? show;

    static VaelLogEvent() => GameLoop.onReset += () => (writeFile, show) = (false, null);

    public static void Event(string tagFlag, string title, string detail = "") => Add(tagFlag, title, detail, null);
    public static void Event(string tagFlag, string title, string detail, Color color) => Add(tagFlag, title, detail, color);

    private static void Add(string tagFlag, string title, string detail, Color? color)
    {
        title = LogSecrets.Hide(title);
        detail = LogSecrets.Hide(detail);
        show?.Invoke(tagFlag, title, detail, color);
        if (writeFile)
            LogFile.Append("event.log", string.Join(Environment.NewLine, $"tag:{tagFlag}", $"title:{title}", $"detail:{detail}", "--", ""));
    }
}

/// <summary>The latest state of something by name, such as the network's: each in a file of its own and in the debug overlay.</summary>
public static class VaelLogReport
{
    public static bool writeFile;

    /// <summary>Takes name and detail; an empty detail removes the report. The overlay sets it.</summary>
    public static Action<string, string>? show;

    static VaelLogReport() => GameLoop.onReset += () => (writeFile, show) = (false, null);

    public static void Report(string name, string detail)
    {
        detail = LogSecrets.Hide(detail);
        show?.Invoke(name, detail);
        if (writeFile)
            LogFile.Append($"report_{name}.log", detail + Environment.NewLine);
    }
}
