/// <summary>A list of the debug overlay: the newest row stands lowest, and a touch shows all about it.</summary>
public class LogList : EngineComponent
{
    /// <summary>Copied for each row; lies among them.</summary>
    public LogRow? row;

    public ScrollView? view;
    public LogDetail? detail;

    /// <summary>Beyond it the oldest row is used again.</summary>
    public int maxGridCount = 30;

    private bool _isOpening;

    public override void Awake()
    {
        if (row != null)
            row.sceneObject.isActive = false;
        if (detail != null)
            detail.sceneObject.isActive = false;
    }

    public override void OnEnable() => _isOpening = true;

    /// <summary>It opens at the newest rows. They have no place before its first frame.</summary>
    public override void Update()
    {
        if (_isOpening && view != null)
            view.position = Vector2.Zero;
        _isOpening = false;
    }

    /// <summary>Null where there is nothing to copy.</summary>
    public LogRow? Add(LogItem item)
    {
        if (row == null)
        {
            EngineLog.Log($"{nameof(LogList)} \"{name}\" has no {nameof(row)}");
            return null;
        }

        var rows = row.transform.parent!;
        var next = rows.childCount > maxGridCount + 1 ? rows.Child(1).Get<LogRow>()! : row.sceneObject.Copy(rows).Get<LogRow>()!;
        next.transform.ToLast();
        next.Show(this, item);
        return next;
    }

    public void ShowDetailPanel(LogItem item)
    {
        if (detail != null)
            detail.Show(item);
    }
}

/// <summary>A row of it.</summary>
public class LogRow : EngineComponent
{
    private LogList? _list;
    private LogItem? _item;

    public Text head;
    public Text line;
    public Button button;

    public override void Awake() => button.onClick += () => _list!.ShowDetailPanel(_item!);

    public void Show(LogList list, LogItem item)
    {
        _list = list;
        _item = item;
        head.text = item.head;
        line.text = item.line;
        head.color = item.color;
        line.color = item.color;
        sceneObject.isActive = true;
    }
}

/// <summary>All about one of its items, to be read or copied.</summary>
public class LogDetail : EngineComponent
{
    private LogItem? _item;

    public Text head;
    public Text details;
    public Button buttonClose;
    public Button buttonCopy;

    /// <summary>No part is shown longer; all of it is copied.</summary>
    public int charCountLimit = 2000;

    public override void Awake()
    {
        buttonClose.onClick += Hide;
        buttonCopy.onClick += () => Clipboard.text = _item!.report;
    }

    public void Show(LogItem item)
    {
        _item = item;
        head.text = item.parts[0].text;
        head.color = item.color;
        details.text = item.Details(charCountLimit);
        sceneObject.isActive = true;
    }

    public void Hide() => sceneObject.isActive = false;
}
