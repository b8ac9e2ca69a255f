/// <summary>The one way back of the lobby. It slides out of its frame when there is none, and rests for a moment after each change.</summary>
public class LobbyPageGoBackButton : EngineComponent
{
    /// <summary>How far below its frame the sign hides.</summary>
    private const float Gap = 10;

    public static LobbyPageGoBackButton? instance;

    /// <summary>What slides.</summary>
    public Image imageIcon;

    public Button button;

    private float _shownY, _hiddenY;
    private Action? _onClick;

    public bool shown { get; private set; }

    /// <summary>A second press would land in the middle of a change.</summary>
    public bool inDisableLock { get; private set; }

    private RectTransform icon => imageIcon.rect!;

    public override void Awake()
    {
        instance = this;
        sceneObject.name = "GoBack";
        button.onClick += OnClick;
        button.interactable = false;
        _shownY = icon.anchoredPosition.Y;
        _hiddenY = _shownY - icon.size.Y - Gap;
        icon.anchoredPosition = icon.anchoredPosition with { Y = _hiddenY };
        sceneObject.isActive = false;
    }

    public void Show(Action? onClick, float time = 0, float delay = 0)
    {
        if (shown)
            return;
        shown = true;
        _onClick = onClick;
        sceneObject.isActive = true;
        Slide(_shownY, time, delay).Ease(Ease.OutQuad).Then(() => button.interactable = !inDisableLock);
    }

    public void Hide(float time = 0, float delay = 0)
    {
        if (!shown)
            return;
        shown = false;
        _onClick = null;
        if (time > 0)
        {
            Slide(_hiddenY, time, delay).Then(() => sceneObject.isActive = false);
            return;
        }

        Tween.Stop(icon);
        icon.anchoredPosition = icon.anchoredPosition with { Y = _hiddenY };
        sceneObject.isActive = false;
    }

    public void ChangeCallback(Action? onClick)
    {
        if (shown)
            _onClick = onClick;
    }

    /// <summary>While something small is open on a page, the way back closes that first. Null once it is closed.</summary>
    public void CloseFirst(Action? close) => ChangeCallback(close ?? (static () => LobbyPageManager.instance!.GoBack()));

    public void DisableLock(float disableTime)
    {
        if (!shown)
            return;
        Tween.Stop(this);
        inDisableLock = true;
        button.interactable = false;
        Tween.After(disableTime, () =>
        {
            inDisableLock = false;
            button.interactable = shown;
        }).Unscaled().For(this);
    }

    /// <summary>Presses it, for keys.</summary>
    public bool Call()
    {
        if (!shown || inDisableLock || _onClick is null)
            return false;
        if (!IsHeldBack())
            _onClick();
        return true;
    }

    private void OnClick()
    {
        if (!shown || inDisableLock || _onClick is null || IsHeldBack())
            return;
        ZTAudioPlayer.PlayOneShot(ZTAudio.UIClose);
        _onClick();
    }

    /// <summary>A lesson may want something else first. It says so itself.</summary>
    private bool IsHeldBack() => GlobalTutorial.TestWindowDisable(sceneObject.name, rect!);

    private ValueTween Slide(float to, float time, float delay)
    {
        Tween.Stop(icon);
        button.interactable = false;
        return Tween.SlideY(icon, to, time).Delay(delay).Unscaled();
    }
}
