/// <summary>
/// A small text beside what was touched, which goes with the next touch or after a while. There is one of each class,
/// reached from anywhere; without it nothing is shown.
/// </summary>
public abstract class PopupMessage : EngineComponent, IPointerClick
{
    // The touch that opened it must not close it.
    private const float CloseGuard = 0.25f;

    /// <summary>From the edges of the screen, in line with what stands on most pages.</summary>
    private const float Margin = 32;

    private static readonly Vector2 _border = new(100, 60);

    private static PopupMessage? _latest;

    public static bool isAnyShown => _latest.Live() is { inShown: true };

    /// <summary>One is shown: it has the Escape key, before all that lies below it.</summary>
    public static bool hasEscape => isAnyShown && !_latest!._leavesEscape;

    private float _closableFrom, _hidesAt;

    private bool _outlastsTouch, _leavesEscape;

    private protected abstract Text words { get; }

    protected object? callerId { get; private set; }

    protected bool inShown { get; private set; }

    /// <summary>Whether a touch of this frame closes the window.</summary>
    protected virtual bool isTouchedAway => Input.touches.Count > 0 && !VaelUIGuide.holdsTouches;

    /// <param name="showTime">Seconds on the unscaled clock; 0 waits for a touch.</param>
    /// <param name="callerId">Whoever shows it can hide it by this, and nobody else's.</param>
    public void Show(string msg, Vector2 screenPoint, float showTime = 15, object? callerId = null)
    {
        // What is new fades in anew.
        sceneObject.isActive = false;
        this.callerId = callerId;
        _closableFrom = EngineTime.unscaledTime + CloseGuard;
        _hidesAt = showTime > 0 ? EngineTime.unscaledTime + showTime : float.PositiveInfinity;
        sceneObject.isActive = inShown = true;
        _latest = this;
        Unfolded.Cover(this);
        _outlastsTouch = false;
        _leavesEscape = false;
        words.text = msg;
        Place(transform.parent!.FromScreen(screenPoint));
        rect!.KeepInside(new(Margin, 0));
    }

    /// <summary>For what is said in the middle of a drag: it stays when the finger does, until the next touch.</summary>
    public void OutlastTouch() => _outlastsTouch = true;

    /// <summary>For what only tells what was done: Escape closes it together with the window below.</summary>
    public void LeaveEscape() => _leavesEscape = true;

    public void Hide(object? callerId = null)
    {
        if (callerId is null || IsFrom(callerId))
            sceneObject.isActive = false;
    }

    /// <summary>A touch on it is its own: whoever touches twice doesn't press what lay below.</summary>
    public void OnPointerClick(PointerEvent eventData) { }

    public override void Update()
    {
        _outlastsTouch &= Input.touches.Count > 0;
        if (EngineTime.unscaledTime >= _hidesAt || (EngineTime.unscaledTime >= _closableFrom && !_outlastsTouch && isTouchedAway))
            Hide();
    }

    // After all others have seen in Update that the key is not theirs.
    public override void LateUpdate()
    {
        if (Input.WasPressed(Key.Escape))
            Hide();
    }

    public override void OnDisable() => (inShown, callerId) = (false, null);

    /// <summary>Puts the window to a point of its parent.</summary>
    protected abstract void Place(Vector2 point);

    /// <summary>Takes the size of the text with room around it, and says how large the text is.</summary>
    protected Vector2 FitText()
    {
        Layout.Rebuild(words.transform);
        var size = words.rect!.size;
        rect!.size = size + _border;
        return size;
    }

    internal bool IsFrom(object? caller) => Caller.IsSame(caller, callerId);
}

/// <summary>Lets a class of windows be used without holding its window.</summary>
public abstract class PopupMessage<T, TText> : PopupMessage where T : PopupMessage<T, TText> where TText : Text
{
    public static T? inst;

    public TText textMsg;

    private protected override Text words => textMsg;

    public static void ShowMsg(string msg, Vector2 position, float showTime = 15, object? callerId = null) =>
        inst.Live()?.Show(msg, position, showTime, callerId);

    public static void HideMsg(object? callerId = null) => inst.Live()?.Hide(callerId);

    public static bool IsShown() => inst.Live()?.sceneObject.isActive ?? false;

    public static bool IsShownForCaller(object? callerId) => IsShown() && inst!.IsFrom(callerId);

    public override void Awake()
    {
        inst = (T)this;
        sceneObject.isActive = false;
    }
}
