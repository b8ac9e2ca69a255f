/// <summary>The log as a list.</summary>
public class VaelLogReceiverTextListMainPanel : VaelLogReceiver
{
    public LogList list;

    /// <summary>Seen while the log is received.</summary>
    public SceneObject? mainView;

    public Color colorLog = new(1, 1, 1, 0.6f);
    public Color colorWarn = new(1, 1, 0, 0.8f);
    public Color colorError = new(1, 0, 0);
    public int charCountLimit = 200;

    public override void ReceiveMsg(LogEntryType type, string message, string stackTrace)
    {
        if (!receiveEnable)
            return;
        var color = type switch
        {
            LogEntryType.Error or LogEntryType.Assert => colorError,
            LogEntryType.Warning => colorWarn,
            _ => colorLog,
        };
        list.Add(new LogItem($"{type}", LogItem.Cut(message, charCountLimit), color, ("Type", $"{type}"), ("Message", message), ("StackTrace", stackTrace)));
    }

    public override void SetReceiveEnable(bool enable)
    {
        base.SetReceiveEnable(enable);
        if (mainView != null)
            mainView.isActive = enable;
    }
}

/// <summary>What happened in the game, as a list.</summary>
public class VaelLogEventListMainPanel : EngineComponent
{
    public LogList list;
    public Color colorDefault = new(209 / 255f, 244 / 255f, 1);
    public int charCountLimit = 200;

    /// <summary>Takes the events of <see cref="VaelLogEvent"/>.</summary>
    public static void Use(VaelLogEventListMainPanel mainPanel) => VaelLogEvent.show = mainPanel.Add;

    public void Add(string tagFlag, string title, string detail, Color? color = null)
    {
        if (!isGone)
            list.Add(new LogItem(tagFlag, LogItem.Cut(title, charCountLimit), color ?? colorDefault, ("Tag", tagFlag), ("Title", title), ("Detail", detail)));
    }
}

/// <summary>The latest state of everything that reports, a row for each name.</summary>
public class VaelLogReportListMainPanel : EngineComponent
{
    private readonly Dictionary<string, LogRow> _rows = [];

    public LogList list;
    public int briefCharCountLimit = 40;

    /// <summary>Takes the reports of <see cref="VaelLogReport"/>, also while the list has never been seen.</summary>
    public static void Use(VaelLogReportListMainPanel mainPanel)
    {
        mainPanel.list.maxGridCount = int.MaxValue - 1;
        VaelLogReport.show = mainPanel.Set;
    }

    /// <summary>An empty detail takes the row away.</summary>
    public void Set(string name, string detail)
    {
        if (isGone)
            return;
        if (detail == "")
        {
            if (_rows.Remove(name, out var old))
                old.sceneObject.Destroy();
            return;
        }

        var item = new LogItem(name, LogItem.Cut(detail, briefCharCountLimit), Color.white, ("Name", name), ("Detail", detail));
        if (_rows.TryGetValue(name, out var row))
            row.Show(list, item);
        else if ((row = list.Add(item)) != null)
            _rows[name] = row;
    }
}
