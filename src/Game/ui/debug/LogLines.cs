/// <summary>Tells the tester that something went wrong, for ten seconds at the most.</summary>
public class VaelLogReceiverErrorTextPanel : VaelLogReceiver
{
    private const float Duration = 10;
    private const int MostLetters = 150;

    private static readonly Color _yellow = new(1, 0.92156863f, 0.015686275f);

    public SceneObject errorTips;
    public Text textErrorMsg;

    public override void Awake() => Hide();

    public override void ReceiveMsg(LogEntryType type, string message, string stackTrace)
    {
        if (!receiveEnable)
            return;
        if (type != LogEntryType.Log)
        {
            errorTips.isActive = true;
            textErrorMsg.text = LogItem.Cut($"Bug found: {type},{message}", MostLetters);
            textErrorMsg.color = type == LogEntryType.Warning ? _yellow : new Color(1, 0, 0);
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
        textErrorMsg.text = "";
        errorTips.isActive = false;
    }
}

/// <summary>The latest lines of the log over the game; each fades from memory after a while.</summary>
public class VaelLogReceiverSimpleTextPanel : VaelLogReceiver
{
    private readonly List<(string text, float end)> _lines = [];

    public Text textMessage;
    public Color colorError = new(1, 0, 0);
    public Color colorWarn = new(1, 1, 0, 0.8f);
    public int charCountLimit = 4000;
    public float duration = 3;
    public int maxLine = 10;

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
        textMessage.sceneObject.isActive = enable;
    }

    public override void Update()
    {
        _lines.RemoveAll(l => EngineTime.time > l.end);
        if (_lines.Count > maxLine)
            _lines.RemoveRange(0, _lines.Count - maxLine);
        textMessage.text = LogItem.Cut(string.Concat(_lines.Select(l => l.text + "\n")), charCountLimit);
    }
}
