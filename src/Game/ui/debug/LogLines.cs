/// <summary>Tells the tester that something went wrong, for ten seconds at the most.</summary>
public class VaelLogReceiverErrorTextPanel : VaelLogReceiver
{
    private const float Duration = 10;
    private const int MostLetters = 150;

    private static readonly Color _yellow = new(1, 0.92156863f, 0.015686275f);

    /// <summary>Seen while there is something to tell; by default its own object.</summary>
    public SceneObject? errorTips;

    /// <summary>By default the text beside it.</summary>
    public Text? textErrorMsg;

    private SceneObject tips => errorTips == null ? sceneObject : errorTips;
    private Text text => textErrorMsg == null ? Get<Text>()! : textErrorMsg;

    public override void Awake() => Hide();

    public override void ReceiveMsg(LogEntryType type, string message, string stackTrace)
    {
        if (!receiveEnable)
            return;
        if (type != LogEntryType.Log)
        {
            tips.isActive = true;
            text.text = LogItem.Cut($"Bug found: {type},{message}", MostLetters);
            text.color = type == LogEntryType.Warning ? _yellow : new Color(1, 0, 0);
        }

        Tween.After(Duration, Hide).For(this);
    }

    public override void SetReceiveEnable(bool enable)
    {
        base.SetReceiveEnable(enable);
        Hide();
    }

    private void Hide()
    {
        text.text = "";
        tips.isActive = false;
    }
}

/// <summary>The latest lines of the log over the game; each fades from memory after a while.</summary>
public class VaelLogReceiverSimpleTextPanel : VaelLogReceiver
{
    private readonly List<(string text, float end)> _lines = [];

    /// <summary>By default the text beside it; without either nothing is seen.</summary>
    public Text? textMessage;

    public Color colorError = new(1, 0, 0);
    public Color colorWarn = new(1, 1, 0, 0.8f);
    public int charCountLimit = 4000;
    public float duration = 3;
    public int maxLine = 10;

    private Text? shown => textMessage == null ? Get<Text>() : textMessage;

    public override void ReceiveMsg(LogEntryType type, string message, string stackTrace)
    {
        if (!receiveEnable)
            return;
        var text = $"{message}\n{stackTrace}";
        _lines.Add((type switch
        {
            LogEntryType.Log => text,
            LogEntryType.Warning => TextUtils.TextColor(text, colorWarn),
            _ => TextUtils.TextColor(text, colorError),
        }, EngineTime.time + duration));
    }

    public override void SetReceiveEnable(bool enable)
    {
        base.SetReceiveEnable(enable);
        if (!enable)
            _lines.Clear();
        if (shown != null)
            shown.sceneObject.isActive = enable;
    }

    public override void Update()
    {
        _lines.RemoveAll(l => EngineTime.time > l.end);
        if (_lines.Count > maxLine)
            _lines.RemoveRange(0, _lines.Count - maxLine);
        if (shown != null)
            shown.text = LogItem.Cut(string.Concat(_lines.Select(l => l.text + "\n")), charCountLimit);
    }
}
