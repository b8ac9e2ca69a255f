/// <summary>Covers the screen during a step, lets only the input through that the step asks for, and notices when it has come.</summary>
public class VaelUIGuideMask : EngineComponent, IPointerClick, IPointerDown, IPointerUp, IBeginDrag, IDrag, IEndDrag, IDrop
{
    private const float FadeTime = 0.15f;

    protected VaelUIGuideFocus[]? focus;
    protected Image image = null!;

    private VaelUIGuideInfoMask? _info;
    private Action? _onLeave;
    private float _alpha, _inputTime;
    private bool _isDragging, _isFinished;

    /// <summary>The player has had time to look.</summary>
    public bool inputValid => EngineTime.unscaledTime >= _inputTime;

    private VaelUIGuideFocus first => focus![0];

    public override void Awake()
    {
        image = Get<Image>()!;
        _alpha = image.color.a;
    }

    /// <summary>Covers the screen, and lets nothing through yet.</summary>
    public virtual void Show()
    {
        sceneObject.isActive = true;
        focus = null;
        _inputTime = float.PositiveInfinity;
        _isDragging = false;
        _isFinished = false;
    }

    public virtual void Hide() => sceneObject.isActive = false;

    /// <param name="onLeave">Called when the input has come; null where the step ends otherwise.</param>
    public virtual void Execute(VaelUIGuideFocus[] focus, VaelUIGuideInfoMask infoMask, Action? onLeave, float inputDelay)
    {
        this.focus = focus;
        _info = infoMask;
        _onLeave = onLeave;
        _inputTime = EngineTime.unscaledTime + inputDelay;
        _isDragging = _isFinished = false;
    }

    /// <summary>Where any touch will do, the keys that go on elsewhere do it as well.</summary>
    public override void Update()
    {
        var isPressed = Input.WasPressed(Key.Return) || Input.WasPressed(Key.KeypadEnter) || Input.WasPressed(Key.Space);
        if (isPressed && Accepts(VaelUIGuideInputActionType.TouchAnywhere))
            Finish();
    }

    public void OnPointerClick(PointerEvent eventData)
    {
        if (!Accepts(VaelUIGuideInputActionType.Click))
            return;
        if (!first.isValid || PassOn<IPointerClick>(eventData, static (h, e) => h.OnPointerClick(e)))
            Finish();
    }

    public void OnPointerDown(PointerEvent eventData)
    {
        if (Accepts(VaelUIGuideInputActionType.TouchAnywhere))
            Finish();
        else if (Accepts(VaelUIGuideInputActionType.DownUp))
            PassOn<IPointerDown>(eventData, static (h, e) => h.OnPointerDown(e));
    }

    public void OnPointerUp(PointerEvent eventData)
    {
        if (Accepts(VaelUIGuideInputActionType.DownUp) && PassOn<IPointerUp>(eventData, static (h, e) => h.OnPointerUp(e)))
            Finish();
    }

    public void OnBeginDrag(PointerEvent eventData)
    {
        if (!Accepts(VaelUIGuideInputActionType.Drag) || !IsOver(first.target, eventData.pressPosition)
            || !PointerEvents.Deliver<IBeginDrag>(first.target!, static (h, e) => h.OnBeginDrag(e), eventData))
            return;
        _isDragging = true;
        Tween.Fade(image, 0, FadeTime).Unscaled();
    }

    public void OnDrag(PointerEvent eventData)
    {
        if (_isDragging && first.target.Live() is { } dragged)
            PointerEvents.Deliver<IDrag>(dragged, static (h, e) => h.OnDrag(e), eventData);
    }

    /// <summary>A drop elsewhere takes the thing back, and the player may try again.</summary>
    public void OnEndDrag(PointerEvent eventData)
    {
        if (!_isDragging || first.target.Live() is not { } dragged)
            return;
        _isDragging = false;
        var goal = focus![1].target;
        eventData.dragged = dragged;
        eventData.pressed = dragged;
        var isDropped = !eventData.isCanceled && IsOver(goal, eventData.position) && PointerEvents.Deliver<IDrop>(goal!, static (h, e) => h.OnDrop(e), eventData);
        PointerEvents.Deliver<IEndDrag>(dragged, static (h, e) => h.OnEndDrag(e), eventData);
        if (isDropped)
            Finish();
        if (!_isFinished)
            Tween.Fade(image, _alpha, FadeTime).Unscaled();
    }

    public void OnDrop(PointerEvent eventData)
    {
    }

    private bool Accepts(VaelUIGuideInputActionType action) => focus is not null && _info?.inputAction == action && !_isFinished && inputValid;

    private void Finish()
    {
        // Where the step waits for what comes of it, once may not be enough.
        _isFinished = _onLeave is not null;
        _onLeave?.Invoke();
    }

    /// <summary>
    /// Gives the event to the target, or to what lies below the mask where the step shows a place only.
    /// True when it was what the step asked for.
    /// </summary>
    private bool PassOn<T>(PointerEvent eventData, Action<T, PointerEvent> call) where T : class
    {
        if (first.target.Live() is { } target)
            return IsOver(target, eventData.position) && PointerEvents.Deliver(target, call, eventData);
        var isInFocus = first.isValid && first.IsInFocus(eventData.position);

        // A press there is for the step alone: whatever lies below would act on it too.
        if (isInFocus && _info!.inputAction == VaelUIGuideInputActionType.DownUp)
            return true;
        foreach (var hit in Hits(eventData.position))
            if (PointerEvents.FindHandler<T>(hit).Live() is { } below && below != sceneObject && PointerEvents.Deliver(below, call, eventData))
                break;
        return isInFocus;
    }

    private static bool IsOver(SceneObject? target, Vector2 position) =>
        target != null && Hits(position).Exists(hit => hit.transform.IsWithin(target.transform));

    private static List<SceneObject> Hits(Vector2 position) =>
        EventSystemHelper.ScreenRaycastAll(position).ConvertAll(hit => hit.sceneObject);
}
