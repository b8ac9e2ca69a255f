/// <summary>One line of text that slides in from the left, stays a while and slides out to the right. Further ones wait for their turn.</summary>
public class VaelMsgScrollSimple : EngineComponent
{
    private const float SlideTime = 0.25f;

    // A notice that waited can be read, though others wait behind it.
    private const float ReadTime = 1;

    private readonly Queue<string> _waiting = [];
    private float _place, _passed, _earliestEnd;
    private bool _isBusy;

    public static VaelMsgScrollSimple? inst { get; private set; }

    public Text? textMsg;

    /// <summary>Seconds from the first movement to the last.</summary>
    public float duration = 5.5f;

    private bool isHeld => _isBusy && _passed > SlideTime && _passed < duration - SlideTime;

    public static void ShowMsg(string msgText) => inst.Live()?.Show(msgText);

    public void Show(string msg)
    {
        if (isHeld && _waiting.Count == 0 && textMsg!.text == msg)
            _passed = SlideTime;
        else if (_isBusy)
            _waiting.Enqueue(msg);
        else
            Begin(msg, SlideTime);
    }

    /// <summary>Lets the present notice go early.</summary>
    public void Hide() => _passed = Math.Max(_passed, duration - SlideTime);

    public override void Awake()
    {
        inst = this;
        if (textMsg == null)
            textMsg = sceneObject.Need<Text>();
        _place = rect!.anchoredPosition.X;
        Move(-1);
    }

    public override void OnDestroy()
    {
        if (inst == this)
            inst = null;
    }

    public override void Update()
    {
        if (!_isBusy)
        {
            Move(-1); // the window may have become wider
            return;
        }

        _passed += EngineTime.unscaledDeltaTime;
        if (isHeld && _waiting.Count > 0 && _passed >= _earliestEnd)
            Hide();
        Move(_passed < SlideTime ? _passed / SlideTime - 1 : Math.Max(0, 1 - (duration - _passed) / SlideTime));

        if (_passed < duration)
            return;
        _isBusy = false;
        if (_waiting.TryDequeue(out var next))
            Begin(next, SlideTime + ReadTime);
    }

    private void Begin(string msg, float earliestEnd)
    {
        _isBusy = true;
        _passed = 0;
        _earliestEnd = earliestEnd;
        textMsg!.text = msg;
        Move(-1);
    }

    /// <param name="way">-1 is left of the screen, 0 in view, 1 right of it.</param>
    private void Move(float way)
    {
        // Fast outside, slow where it is read.
        var share = way * way;
        rect!.anchoredPosition = rect.anchoredPosition with { X = EngineMath.Lerp(_place, Math.Sign(way) * rect.size.X, share) };
    }
}
