/// <summary>Tells what there is to do: it comes in from the left and leaves after a while, or with the result.</summary>
public class BattleControlTaskMessagePanel : VaelCompiledLuaView
{
    private const float SlideTime = 0.15f, ShowTime = 5, LineHeight = 40, Edge = 8, LeastWidth = 480, WidthStep = 40;

    private static readonly string[] _heard = [BattleMessage.BattleTaskMessageChange, BattleMessage.BattleStart, BattleMessage.BattleStop];

    public RectTransform mainPanel;
    public Text textMessage;

    private bool _isShown;
    private float _showTimer, _mostWidth;

    public override void Awake()
    {
        SetMessageNamespace(BattleMessage.NS);
        _mostWidth = mainPanel.sizeDelta.X;
        mainPanel.anchoredPosition = new Vector2(-mainPanel.size.X, 0);
    }

    public override void OnEnable() => RegisterMultiMessage(_heard);
    public override void OnDisable() => RemoveMultiMessage(_heard);
    public override void OnDestroy() => Tween.Stop(this);

    public override void OnMessage(IVaelMessage message)
    {
        if (message.name == BattleMessage.BattleStop)
            Hide();
        else
            UpdateMessage();
    }

    public void UpdateMessage()
    {
        Tell();
        if (textMessage.text != "")
            Show();
    }

    /// <summary>Stays for its full time from now on. Nobody should hide behind it.</summary>
    public void Show()
    {
        _showTimer = ShowTime;
        BattleCameraController.MakeRoomForTask(ShowTime);
        if (!_isShown)
            Slide(true, 0);
    }

    public void Hide()
    {
        if (_isShown)
            Slide(false, -mainPanel.size.X);
    }

    public override void Update()
    {
        if (_isShown && (_showTimer -= EngineTime.deltaTime) <= 0)
            Hide();
    }

    // The row is as large as its words: enemies may be behind it. It doesn't tremble while a number counts down.
    private void Tell()
    {
        textMessage.text = BattleFramework.GetTaskMessageText();
        var lines = Math.Max(2, textMessage.text.Count(letter => letter == '\n') + 1);
        var words = textMessage.rect!;
        var width = textMessage.preferredWidth + mainPanel.size.X - words.size.X;
        mainPanel.sizeDelta = new(Math.Clamp(MathF.Ceiling(width / WidthStep) * WidthStep, LeastWidth, _mostWidth), lines * LineHeight + 2 * Edge);
    }

    private void Slide(bool show, float x)
    {
        _isShown = show;
        Tween.Stop(this);
        Tween.SlideX(mainPanel, x, SlideTime).Ease(Ease.OutQuad).Unscaled().For(this);
    }
}
