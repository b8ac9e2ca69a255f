/// <summary>Dims the text of the engine button beside it while that can't be used.</summary>
public class ZTButtonState : EngineComponent
{
    private const float Dimmed = 0.7f;

    private Button _button = null!;
    private Color _textColor;

    /// <summary>That of the first child.</summary>
    public Text? text;

    public override void Awake()
    {
        _button = Get<Button>()!;
        text = transform.childCount > 0 ? transform.Child(0).Get<Text>() : null;
        _textColor = text == null ? Color.white : text.color;
        Update();
    }

    public override void Update()
    {
        if (text != null)
            text.color = _button.interactable
                ? _textColor
                : new Color(_textColor.r * Dimmed, _textColor.g * Dimmed, _textColor.b * Dimmed, _textColor.a * Dimmed);
    }
}

/// <summary>Lets the picture beside it breathe: a lamp on what calls for a touch.</summary>
public class ZTBreathLight : EngineComponent
{
    private Image? _image;

    /// <summary>Seconds for one breath.</summary>
    public float circle = 3;

    // Of the alpha.
    public float min = 0.5f;
    public float max = 0.8f;

    public override void Awake() => _image = Get<Image>();

    public override void Update()
    {
        if (_image == null)
            return;
        var breath = (1 - MathF.Cos(EngineTime.unscaledTime * MathF.Tau / circle)) / 2;
        _image.color = _image.color.WithAlpha(EngineMath.Lerp(min, max, breath));
    }
}
