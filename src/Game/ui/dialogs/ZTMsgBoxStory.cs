/// <summary>Types a long text letter by letter. A tap goes on to the end of the line, and closes the dialog when all is there.</summary>
public class ZTMsgBoxStory : EngineComponent, ITelling
{
    private string _story = "";
    private bool _isBegun;
    private int _letters;
    private float _pause, _gathered;
    private float _secondsPerLetter = 0.06f;

    public Text textContent;

    /// <summary>Asks for a tap when the text is complete.</summary>
    public Text textContinue;

    /// <summary>Comes after a while, for those who know the story.</summary>
    public Button? buttonQuit;

    /// <summary>The sound of typing.</summary>
    public AudioSource audioSource;

    private bool isComplete => _letters >= _story.Length;

    public void Init(string name)
    {
        (rect!.offsetMin, rect.offsetMax) = (Vector2.Zero, Vector2.Zero);
        _story = VaelLocalization.Get(VaelLocalization.UseDefineStart, "Default", name);
        _letters = 0;
        _gathered = 0;
        _pause = 0.7f;
        _isBegun = true;
        if (VaelLocalization.language == SystemLanguage.English)
            _secondsPerLetter = 0.03f;
        textContent.text = "";
        textContinue.sceneObject.isActive = false;
        audioSource.Stop();
        audioSource.mute = !SystemOptionHelper.soundEnable;
        if (buttonQuit.Live() is { } quit)
            ShowLater(quit.sceneObject);
    }

    public override void Update()
    {
        if (textContinue.sceneObject.isActive)
            return;
        if (_story == "")
        {
            // Nothing to tell.
            if (_isBegun)
                Close();
            return;
        }

        if (_pause > 0)
        {
            _pause -= EngineTime.unscaledDeltaTime;
            if (_pause <= 0)
                audioSource.Play();
            return;
        }

        // The typist rests at the end of each line.
        var rests = _letters > 0 && _story[_letters - 1] is '\n' or '\r';
        if (rests == audioSource.isPlaying)
            (rests ? (Action)audioSource.Stop : audioSource.Play)();

        _gathered += EngineTime.unscaledDeltaTime;
        if (_gathered > _secondsPerLetter)
        {
            _gathered -= _secondsPerLetter;
            _letters++;
        }

        ShowLetters();
    }

    public virtual void OnPointerDown(PointerEvent eventData)
    {
        if (_pause > 0)
            return;
        if (isComplete)
        {
            Close();
            return;
        }

        // Whoever taps between two lines wants to see the next one.
        while (!isComplete && char.IsWhiteSpace(_story[_letters]))
            _letters++;
        var lineEnd = _story.IndexOf('\n', _letters);
        _letters = lineEnd < 0 ? _story.Length : lineEnd;
        _gathered = 0;
        ShowLetters();
    }

    // Not simply the top dialog: a tap may still reach this one while it fades.
    private void Close() => GetAbove<VaelModalDialog>()?.Exit(ModalDialogExitCode.Ok);

    /// <summary>What is still to come is there already, unseen, so that no word jumps to the next line.</summary>
    private void ShowLetters()
    {
        if (!isComplete)
        {
            textContent.text = $"{_story[.._letters]}<color=#00000000>{_story[_letters..]} </color>";
            return;
        }

        textContent.text = _story;
        textContinue.sceneObject.isActive = true;
        audioSource.Stop();
        if (buttonQuit.Live() is { } quit)
            quit.sceneObject.isActive = false;
    }

    private void ShowLater(SceneObject quit)
    {
        Tween.Stop(quit);
        quit.isActive = false;
        Tween.After(2.5f, () =>
        {
            if (isComplete)
                return;
            quit.isActive = true;
            Tween.Fade(quit.Need<CanvasGroup>(), 1, 0.25f).From(0).Unscaled();
        }).For(quit).Unscaled();
    }
}
