using System.Text.RegularExpressions;

/// <summary>
/// Writes the text of the element beside it letter by letter. The rest is there from the start, only not to be seen, so
/// that no line jumps while it is written.
/// </summary>
public partial class TextKeyboardEffect : EngineComponent
{
    private Text _element = null!;
    private string _text = "";

    /// <summary>What the element shows of it, with the hidden rest.</summary>
    private string _part = "";
    private bool _isBegun;
    private int _shown, _section = 1;
    private float _perLetter = 0.03f, _sinceLetter, _delayLeft, _pauseLeft, _longest, _writeLeft;

    /// <summary>Begins whenever it is activated.</summary>
    public bool autoShowWhenOnEnable;

    public bool useUnscaleTime = true;
    public float delay;
    public float charDuration = 0.03f;

    /// <summary>Takes the text from the language files; with sections it is "Intro_1", "Intro_2" and so on.</summary>
    public bool loadFromLang;

    public TextLocalizationType langType = TextLocalizationType.UI;
    public string type = "";
    public string key = "";
    public bool multiSection;

    /// <summary>How long a finished text stands before the next section, or before all is complete.</summary>
    public float stopTimeWhenSectionEnd = 2;

    public bool isComplete { get; private set; }

    public override void Awake() => _element = Get<Text>()!;

    public override void OnEnable()
    {
        if (!autoShowWhenOnEnable)
            return;
        if (loadFromLang)
            RefreshFromLang();
        Show(delay, charDuration);
    }

    public void RefreshFromLang()
    {
        loadFromLang = true;
        _section = 1;
        _element.text = VaelLocalization.Get((int)langType, type, multiSection ? $"{key}_1" : key);
    }

    /// <summary>Writes the element's text. What is below 0 stays as it was.</summary>
    public void Show(float delay = -1, float charDuration = -1, float stopTimeWhenSectionEnd = -1)
    {
        this.delay = delay < 0 ? this.delay : delay;
        this.charDuration = charDuration < 0 ? this.charDuration : charDuration;
        this.stopTimeWhenSectionEnd = stopTimeWhenSectionEnd < 0 ? this.stopTimeWhenSectionEnd : stopTimeWhenSectionEnd;
        Begin();
    }

    /// <summary>Writes the text within so many seconds, the pause at the end included.</summary>
    public void ShowWithMaxTime(float suggeestMaxTime, float delay = -1, float charDuration = -1, float stopTimeWhenSectionEnd = -1)
    {
        Show(delay, charDuration, stopTimeWhenSectionEnd);
        _longest = suggeestMaxTime;
        _writeLeft = suggeestMaxTime;
        if (suggeestMaxTime < this.charDuration * _text.Length)
            this.charDuration = suggeestMaxTime / (_text.Length + 1);
        this.stopTimeWhenSectionEnd = Math.Min(this.stopTimeWhenSectionEnd, suggeestMaxTime - this.charDuration * _text.Length);
        SetPace();
    }

    /// <summary>Whoever reads faster sees the rest at once.</summary>
    public void Finish()
    {
        _delayLeft = 0;
        _shown = _text.Length;
        ShowPart();
    }

    /// <summary>Letters are still to come.</summary>
    public bool isWriting => _isBegun && _shown < _text.Length;

    public override void Update()
    {
        if (!_isBegun || isComplete)
            return;
        var passed = useUnscaleTime ? EngineTime.unscaledDeltaTime : EngineTime.deltaTime;
        if (_delayLeft > 0)
            _delayLeft -= passed;
        else if (_shown < _text.Length)
            Write(passed);
        else if ((_pauseLeft -= passed) < 0)
            GoOn();
    }

    private void Begin()
    {
        // Begun anew while it writes, the element still holds a part that hides its rest.
        if (_element.text != _part)
            _text = _element.text;
        _isBegun = true;
        _shown = 0;
        _sinceLetter = 0;
        _delayLeft = delay;
        _writeLeft = float.PositiveInfinity;
        isComplete = false;
        SetPace();
        ShowPart();
    }

    private void SetPace()
    {
        _pauseLeft = stopTimeWhenSectionEnd;
        _perLetter = charDuration * (KeyboardEffectText.isEnglish ? KeyboardEffectText.EnglishFactor : 1);
    }

    private void Write(float passed)
    {
        // With a letter a frame, a slow machine would need far longer.
        _writeLeft -= passed;
        if (_writeLeft < 0)
        {
            Finish();
            return;
        }

        // A letter a frame, and on a slow machine still 30 a second.
        _sinceLetter += passed;
        for (var most = MathF.Max(1, MathF.Round(passed * 30)); most > 0 && isWriting && _sinceLetter > _perLetter; most--)
        {
            _sinceLetter -= _perLetter;
            _shown++;

            // A tag is there as a whole or not at all.
            if (_text[_shown - 1] == '<' && _text.IndexOf('>', _shown) is > 0 and var end)
                _shown = end + 1;
        }

        ShowPart();
    }

    private void GoOn()
    {
        var next = multiSection ? VaelLocalization.GetEmptyIfNull((int)langType, type, $"{key}_{_section + 1}") : "";
        if (next == "")
        {
            isComplete = true;
            return;
        }

        _section++;
        _element.text = next;
        if (_longest > 0)
            ShowWithMaxTime(_longest);
        else
            Begin();
        _pauseLeft = 2;
    }

    private void ShowPart() => _element.text = _part = _shown >= _text.Length ? _text
        : $"{_text[.._shown]}<color=#00000000>{ColorTag().Replace(_text[_shown..], "")}</color>";

    // A colour of its own would show what is still hidden.
    [GeneratedRegex("</?color[^>]*>")]
    private static partial Regex ColorTag();
}
