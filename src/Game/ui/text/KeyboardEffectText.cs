using System.Xml.Serialization;

/// <summary>
/// A text that writes itself letter by letter. It may have several sections, shown one after the other: the texts
/// "Intro_1", "Intro_2" and so on.
/// </summary>
public class KeyboardEffectText : Text, IPointerDown
{
    /// <summary>For so long after a section has ended nobody can skip to the next one by a touch meant for this one.</summary>
    private const float ForceStopTime = 0.25f;

    /// <summary>English has more letters for the same words.</summary>
    internal const float EnglishFactor = 0.33f;

    private State _state;
    private int _letters, _shown;

    /// <summary>From 1; 0 for a text without sections.</summary>
    private int _section = 1;

    private float _perLetter, _sinceLetter, _delay, _pause, _pauseLeft, _guardLeft;

    private enum State { Idle, Writing, Complete }

    /// <summary>Begins to write whenever it is activated.</summary>
    public bool autoShowWhenOnEnable;

    public bool useUnscaleTime = true;

    /// <summary>Seconds before the first letter.</summary>
    public float delay;

    public float charDuration = 0.03f;

    /// <summary>Writes faster if the text would take longer; 0: takes its time.</summary>
    public float suggeestMaxTime;

    public bool loadFromLang;
    public TextLocalizationType langType = TextLocalizationType.UI;
    public string type = "";
    public string key = "";
    public bool multiSection;

    /// <summary>Seconds between two sections; 0: waits for a touch.</summary>
    public float stopTimeWhenSectionEnd = 1;

    /// <summary>A touch on the text skips what is left.</summary>
    public bool enableClick;

    [XmlIgnore] public Action? onComplete;

    public bool IsComplete => _state == State.Complete;

    private bool isWritten => _shown >= _letters;

    internal static bool isEnglish => VaelLocalization.langEigen == "En";

    public override void OnEnable()
    {
        base.OnEnable();
        if (loadFromLang)
            RefreshFromLang();
        if (autoShowWhenOnEnable)
            Show();
    }

    public void RefreshFromLang(string key_ = "", string type_ = "", int langType_ = -1) => RefreshFromLang(multiSection, key_, type_, langType_);

    /// <summary>Takes the text, or its first section, from the language files. It is not written yet.</summary>
    public void RefreshFromLang(bool multiSection_, string key_ = "", string type_ = "", int langType_ = -1)
    {
        multiSection = multiSection_;
        key = key_ == "" ? key : key_;
        type = type_ == "" ? type : type_;
        langType = langType_ < 0 ? langType : (TextLocalizationType)langType_;

        _section = multiSection ? 1 : 0;
        if (Section(_section) is { } first)
        {
            text = first;
            return;
        }

        _section = 0;
        text = VaelLocalization.Get((int)langType, type, key);
    }

    /// <summary>Writes the present text from its start. What is below 0 stays as the fields say.</summary>
    public void Show(Action? onComplete = null, float suggeestMaxTime_ = -1, float delay = -1, float charDuration = -1, float stopTimeWhenSectionEnd = -1)
    {
        this.onComplete = onComplete;
        _state = State.Writing;
        _delay = delay < 0 ? this.delay : delay;
        _pause = stopTimeWhenSectionEnd < 0 ? this.stopTimeWhenSectionEnd : stopTimeWhenSectionEnd;
        Begin();

        _perLetter = charDuration > 0 ? charDuration * (isEnglish ? EnglishFactor : 1) : this.charDuration;
        var most = suggeestMaxTime_ < 0 ? suggeestMaxTime : suggeestMaxTime_;
        if (most > 0 && _letters > 0)
            _perLetter = Math.Min(_perLetter, most / _letters);
    }

    /// <summary>Shows the rest of the section at once, or goes on to the next one.</summary>
    public void Touch()
    {
        if (_state != State.Writing)
            return;
        if (_section == 0)
            _End();
        else if (!isWritten)
            _shown = _letters;
        else if (_guardLeft <= 0)
            NextSection();
        MarkVertices();
    }

    public void _End()
    {
        _state = State.Complete;
        MarkVertices();
        onComplete?.Invoke();
    }

    public virtual void OnPointerDown(PointerEvent eventData)
    {
        if (enableClick)
            Touch();
    }

    public override void Update()
    {
        if (_state != State.Writing)
            return;
        var passed = useUnscaleTime ? EngineTime.unscaledDeltaTime : EngineTime.deltaTime;
        if (_delay > 0)
            _delay -= passed;
        else if (!isWritten)
            Write(passed);
        else if (_section == 0 || Section(_section + 1) is null)
            _End();
        else if (_guardLeft > 0)
            _guardLeft -= passed;
        else if (_pause > 0 && (_pauseLeft -= passed) <= 0)
            NextSection();
    }

    protected override void OnLetters(Span<Vertex> corners)
    {
        if (_state != State.Writing)
            return;

        // Blanks and tags take no time.
        _letters = corners.Length / 4;
        foreach (ref var corner in corners[(Math.Min(_shown, _letters) * 4)..])
            corner.color = 0;
    }

    private void Write(float passed)
    {
        _sinceLetter += passed;
        if (_sinceLetter <= _perLetter)
            return;
        while (_sinceLetter > _perLetter && !isWritten)
        {
            _shown++;
            _sinceLetter -= _perLetter;
        }

        MarkVertices();
    }

    private void Begin()
    {
        _letters = text.Length;
        _shown = 0;
        _sinceLetter = 0;
        _pauseLeft = _pause;
        _guardLeft = ForceStopTime;
        MarkVertices();
    }

    private void NextSection()
    {
        if (Section(_section + 1) is not { } next)
        {
            _End();
            return;
        }

        _section++;
        text = next;
        Begin();
    }

    private string? Section(int number) => number == 0 || key == "" ? null : VaelLocalization.GetNullIfNull((int)langType, type, $"{key}_{number}");
}
