using System.Xml.Serialization;

/// <summary>
/// The game's button, beside an engine button. It sounds when it is clicked, asks whether it may be clicked, greys when it
/// may not, and can wait for an answer before it takes the next click.
/// </summary>
public class VaelButton : EngineComponent
{
    private const float CheckInterval = 0.1f;

    private Button _button = null!;
    // A copy of a greyed button must know its real colours.
    [Kept] private Color? _titleColor, _iconColor, _lightColor;
    private float _sinceCheck;

    /// <summary>The result came while the click was still being dealt with.</summary>
    private protected bool isAnswered;

    protected Action<VaelButton>? _onClick, _onClickError;
    protected Func<VaelButton, bool>? _onCheck;
    protected Action<VaelButton, object?>? _onClickAsyncResult;

    /// <summary>A click waits for its result.</summary>
    protected bool isClickAsyncResult;

    // Each sound can be given as a clip, by an id of any enumeration, or by its name.
    [XmlIgnore] public Enum? clickAudio;
    public string clickAudioName = "";
    public AudioClip? clickAudioClip;
    [XmlIgnore] public Enum? errorAudio;
    public string errorAudioName = "";
    public AudioClip? errorAudioClip;
    [XmlIgnore] public Enum? clickAsyncResultAudio;
    public string clickAsyncResultAudioName = "";
    public AudioClip? clickAsyncResultAudioClip;

    /// <summary>For callers: why the button can't be used.</summary>
    public string errorMsg = "";

    // Children called "Text", "Tips", "Icon", "Light" and "HighLight" are found by themselves.
    public Text? textTitle;
    public Text? textTips;
    public Image? imageIcon;
    public Image? imageLight;
    public SceneObject? goLight;

    /// <summary>Asks ten times a second whether the button may be clicked, not only after a click.</summary>
    public bool autoCheck;

    /// <summary>Whether a click counts. One that doesn't still arrives, and sounds like an error.</summary>
    [XmlIgnore]
    public bool interactable
    {
        get;
        set
        {
            field = value;
            if (textTitle != null)
            {
                var own = _titleColor ??= textTitle.color;
                textTitle.color = value ? own : VaelUISetting.DisableColor.WithAlpha(own.a);
            }

            Darken(imageIcon, ref _iconColor, !value);
            Darken(imageLight, ref _lightColor, !value);
            if (goLight != null)
                goLight.isActive = value;
        }
    } = true;

    [XmlIgnore] public bool inWaiting { get; set; }

    public void AddListener(Action<VaelButton>? onClick, Func<VaelButton, bool>? onCheck = null, Action<VaelButton>? onClickError = null)
    {
        AddListenerAysncResult(onClick, null, onCheck, onClickError);
        isClickAsyncResult = false;
    }

    /// <summary>The button waits after each click until <see cref="AsyncResultRsp"/>.</summary>
    public void AddListenerAysncResult(Action<VaelButton>? onClick, Action<VaelButton, object?>? onClickAsyncResult,
        Func<VaelButton, bool>? onCheck = null, Action<VaelButton>? onClickError = null)
    {
        _onClick = onClick;
        _onClickAsyncResult = onClickAsyncResult;
        _onCheck = onCheck;
        _onClickError = onClickError;
        isClickAsyncResult = true;
    }

    public void AddAdditionalListener(Action<VaelButton> onClick) => _onClick += onClick;

    public virtual void ClickAsyncResult(bool isClickAsyncResult) => this.isClickAsyncResult = isClickAsyncResult;

    /// <summary>The result of a click has come.</summary>
    public virtual void AsyncResultRsp(object? data)
    {
        isAnswered = true;
        try
        {
            _onClickAsyncResult?.Invoke(this, data);
        }
        finally
        {
            inWaiting = false;
            _button.interactable = true;
        }

        PlayClickAsyncResultSound();
        CheckAgain();
    }

    public override void Awake()
    {
        textTitle = Part("Text", textTitle);
        textTips = Part("Tips", textTips);
        imageIcon = Part("Icon", imageIcon);
        imageLight = Part("Light", imageLight);
        if (transform.Find("HighLight") is { } light)
            goLight = light.sceneObject;
        _titleColor ??= textTitle.Live()?.color;
        _iconColor ??= imageIcon.Live()?.color;
        _lightColor ??= imageLight.Live()?.color;

        _button = Get<Button>()!;
        _button.onClick += () => OnClick();
    }

    public override void Start()
    {
        if (clickAudio is null && string.IsNullOrEmpty(clickAudioName))
            clickAudioName = VaelUISoundId.Click;
        if (errorAudio is null && string.IsNullOrEmpty(errorAudioName))
            errorAudioName = VaelUISoundId.Error;
    }

    /// <summary>A button that was closed while it waited can be clicked again.</summary>
    public override void OnEnable()
    {
        inWaiting = false;
        _button.interactable = true;
        if (autoCheck)
            UpdateState();
    }

    public virtual void OnClick()
    {
        if (!interactable)
        {
            PlayErrorSound();
            _onClickError?.Invoke(this);
            return;
        }

        PlayClickSound();
        isAnswered = false;
        _onClick?.Invoke(this);
        AfterClick();
    }

    private protected virtual void AfterClick()
    {
        if (isClickAsyncResult && !isAnswered)
        {
            inWaiting = true;
            _button.interactable = false;
        }
        else
        {
            CheckAgain();
        }
    }

    /// <summary>A button that waits looks as it did: its check says no only because of that.</summary>
    public virtual void UpdateState()
    {
        if (!inWaiting)
            interactable = _onCheck?.Invoke(this) ?? true;
    }

    public override void Update()
    {
        if (!autoCheck || (isClickAsyncResult && inWaiting))
            return;
        _sinceCheck += EngineTime.fixedDeltaTime;
        if (_sinceCheck <= CheckInterval)
            return;
        _sinceCheck = 0;
        UpdateState();
    }

    public void PlayClickSound() => Play(clickAudioClip, clickAudio, clickAudioName);
    public void PlayErrorSound() => Play(errorAudioClip, errorAudio, errorAudioName);
    public void PlayClickAsyncResultSound() => Play(clickAsyncResultAudioClip, clickAsyncResultAudio, clickAsyncResultAudioName);

    private static void Play(AudioClip? clip, Enum? id, string name)
    {
        if (clip != null)
            VaelUISoundPlayer.Play(clip);
        else if (id is not null)
            VaelUISoundPlayer.Play(id);
        else
            VaelUISoundPlayer.Play(name);
    }

    private static void Darken(Image? part, ref Color? own, bool isDark)
    {
        if (part == null)
            return;
        var color = own ??= part.color;
        var share = isDark ? 0.3f : 1;
        part.color = new Color(color.r * share, color.g * share, color.b * share, color.a);
    }

    private protected void CheckAgain()
    {
        if (_onCheck is not null)
            interactable = _onCheck(this);
    }

    private T? Part<T>(string child, T? otherwise) where T : Component
    {
        var found = transform.Find(child)?.Get<T>();
        return found == null ? otherwise : found;
    }
}
