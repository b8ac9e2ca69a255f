using System.Xml.Serialization;

/// <summary>
/// A choice between on and off, made of an engine button. Its mark or its content shows while it is on. Disabled it
/// stays in view, grey, and sounds like an error when it is clicked.
/// </summary>
public abstract class ToggleBase<T> : EngineComponent where T : ToggleBase<T>
{
    private const float FadeTime = 0.15f;

    // A copy of a greyed toggle must know its real looks.
    [Kept] private Color? _labelColor, _descColor, _mainColor;
    [Kept] private Sprite? _mainSprite;
    [Kept] private float? _markAlpha;
    private Button? _button;

    /// <summary>Fades the marks instead of switching them.</summary>
    public bool fade;

    /// <summary>The mark.</summary>
    public Image? imageOn;

    /// <summary>What is only seen while it is on.</summary>
    public CanvasGroup? cgTargetOn;

    public bool defaultState;

    /// <summary>Asks <see cref="onCheck"/> whenever it comes into view.</summary>
    public bool autoCheck;

    /// <summary>Of the main picture while on, if the button shows its state by colours.</summary>
    public Color colorOn = Color.white;

    /// <summary>The main picture while on, if the button shows its state by pictures.</summary>
    public Sprite? spriteOn;

    /// <summary>Gets the new state and what caused it: one of <see cref="VaelToggle.TriggerType"/>.</summary>
    [XmlIgnore] public Action<T, bool, int>? onValueChanged;

    /// <summary>Each click, before anything else, also of a disabled toggle.</summary>
    [XmlIgnore] public Action<T>? onClick;

    [XmlIgnore] public Action<T>? onDisableClick;

    /// <summary>-1: can't be clicked, 0: disabled, else enabled.</summary>
    [XmlIgnore] public Func<T, int>? onCheck;

    /// <summary>For callers: why it is disabled.</summary>
    public string disableMsg = "";

    // Children called "Label" and "Desc" are found by themselves, the main picture is that of the button.
    public Text? textLabel;
    public Text? textDesc;
    public Image? imageMain;

    public bool isOn { get; private protected set; }

    [XmlIgnore]
    public bool disable
    {
        get;
        set
        {
            field = value;
            _SetGraphicState();
        }
    }

    /// <summary>Whether clicks arrive at all.</summary>
    [XmlIgnore]
    public bool interactable
    {
        get => Get<Button>() is { interactable: true };
        set
        {
            TakeClicks(value);
            if (_button == null)
                return;
            if (value || disable)
                _SetGraphicState();
            else
                Grey();
        }
    }

    private protected Button button => _button!;

    /// <summary>Of the texts of a disabled toggle.</summary>
    private protected abstract Color grey { get; }

    private T self => (T)this;

    public void SetValue(bool value, bool valueChangeCallback)
    {
        if (!disable)
            _ChangeState(value, valueChangeCallback, VaelToggle.TriggerType.SetState);
    }

    public abstract void _ChangeState(bool value, bool valueChangeCallback, int triggerType);

    /// <summary>Does what <see cref="onCheck"/> says.</summary>
    public abstract void UpdateState();

    public override void Awake()
    {
        _button = Get<Button>()!;
        _button.onClick += OnClick;
        textLabel = textLabel.Live() ?? transform.Find("Label")?.Get<Text>();
        textDesc = textDesc.Live() ?? transform.Find("Desc")?.Get<Text>();
        imageMain = imageMain.Live() ?? Get<Image>();

        _labelColor ??= textLabel.Live()?.color;
        _descColor ??= textDesc.Live()?.color;
        if (_mainColor is null && imageMain != null)
        {
            _mainColor = imageMain.color;
            _mainSprite = imageMain.sprite;
        }

        if (imageOn != null)
        {
            _markAlpha ??= imageOn.color.a;
            imageOn.isTarget = false;
        }

        if (cgTargetOn != null)
            cgTargetOn.blocksPointer = false;
    }

    /// <summary>Also one that has not been seen yet, or is gone with its page.</summary>
    private protected void TakeClicks(bool value) => Get<Button>()?.interactable = value;

    /// <summary>Shows the present state.</summary>
    public virtual void _SetGraphicState()
    {
        if (_button == null)
            return;
        if (disable)
        {
            Grey();

            // A picture that is not to be seen must not become a bar over the words. A button that can't be pressed dims it anyway.
            var own = _mainColor ?? Color.white;
            ShowMain(button.disabledSprite, interactable ? own * button.disabledColor : own);
            return;
        }

        ShowMark();
        if (textLabel != null)
            textLabel.color = _labelColor ??= textLabel.color;
        if (textDesc != null)
            textDesc.color = _descColor ??= textDesc.color;
        ShowMain(isOn ? spriteOn : _mainSprite, isOn ? colorOn : _mainColor ?? Color.white);

        // Off, it may have had no picture at all.
        if (!isOn && button.look == ControlLook.Sprite && imageMain != null)
            imageMain.sprite = _mainSprite;
    }

    private protected void Tell(bool isWanted, int trigger)
    {
        if (isWanted)
            onValueChanged?.Invoke(self, isOn, trigger);
    }

    private protected int? Check() => onCheck?.Invoke(self);

    private void OnClick()
    {
        onClick?.Invoke(self);
        if (!disable)
        {
            _ChangeState(!isOn, true, VaelToggle.TriggerType.UIClick);
            return;
        }

        VaelUISoundPlayer.Play(VaelUISoundId.Error);
        onDisableClick?.Invoke(self);
    }

    private void Grey()
    {
        // A button that can't be pressed dims all that lies on it. Grey as well, the words could not be read.
        var isDimmed = !interactable && button.look == ControlLook.Tint;
        Show(textLabel, ref _labelColor);
        Show(textDesc, ref _descColor);

        void Show(Text? words, ref Color? own)
        {
            if (words == null)
                return;
            var color = own ??= words.color;
            words.color = isDimmed ? color : grey.WithAlpha(color.a);
        }
    }

    private void ShowMark()
    {
        var share = isOn ? 1 : 0;
        if (fade)
        {
            if (imageOn != null)
                Tween.Fade(imageOn, share * (_markAlpha ??= imageOn.color.a), FadeTime).Unscaled();
            if (cgTargetOn != null)
                Tween.Fade(cgTargetOn, share, FadeTime).Unscaled();
            return;
        }

        if (imageOn != null)
            imageOn.enabled = isOn;
        if (cgTargetOn != null)
            cgTargetOn.alpha = share;
    }

    private void ShowMain(Sprite? sprite, Color color)
    {
        if (imageMain == null)
            return;
        if (button.look == ControlLook.Sprite && sprite != null)
            imageMain.sprite = sprite;
        if (button.look == ControlLook.Tint)
            imageMain.color = color;
    }
}
