/// <summary>
/// A button that waits after a click: for the answer to a request, for its caller, or for a time. The click handler says
/// which. Meanwhile it shows its child "Wait" and takes no click.
/// </summary>
public class VaelNetButton : VaelButton
{
    private Action<VaelButton, IVaelRequest>? _onClickRsp;
    private SceneObject? _wait;

    public enum ClickRspMode
    {
        Request = 0,
        Manual = 1,
        Time = 2,
        No = 3,
    }

    /// <summary>
    /// Stays from click to click until one of the mode methods sets it again.
    /// </summary>
    public ClickRspMode waitMode { get; private set; } = ClickRspMode.No;
    public IVaelRequest? waitRequest { get; private set; }
    public float waitTime { get; private set; }

    /// <summary>
    /// Like the other mode methods it writes all three values, so no request or time of an earlier
    /// mode is left behind.
    /// </summary>
    public void ClickRspMode_No() => (waitMode, waitRequest, waitTime) = (ClickRspMode.No, null, 0);
    public void ClickRspMode_Time(float time) => (waitMode, waitRequest, waitTime) = (ClickRspMode.Time, null, time);
    /// <summary>
    /// A null request means no waiting: AfterClick treats it like one that is already done.
    /// </summary>
    public void ClickRspMode_Request(IVaelRequest? request) => (waitMode, waitRequest, waitTime) = (ClickRspMode.Request, request, 0);

    /// <summary>Until <see cref="ManualRsp()"/>.</summary>
    public void ClickRspMode_Manual() => (waitMode, waitRequest, waitTime) = (ClickRspMode.Manual, null, 0);

    // Other names for the same, which say what is sent.
    public void NoticeMode() => ClickRspMode_No();
    public void NoticeMode(float time) => ClickRspMode_Time(time);
    public void ANRequestMode() => ClickRspMode_No();
    public void ANRequestMode(float time) => ClickRspMode_Time(time);
    public void ANRequestMode(IVaelRequest? request) => ClickRspMode_Request(request);
    public void RTRequestMode(IVaelRequest? request) => ClickRspMode_Request(request);

    /// <param name="onClickRsp">Gets the request when it is answered, well or not.</param>
    public void AddListenerRspMode(Action<VaelButton>? onClick, Action<VaelButton, IVaelRequest>? onClickRsp = null,
        Func<VaelButton, bool>? onCheck = null, Action<VaelButton>? onClickError = null)
    {
        // Takes the place of all earlier handlers. One that is left out becomes null.
        _onClick = onClick;
        _onClickRsp = onClickRsp;
        _onCheck = onCheck;
        _onClickError = onClickError;
    }

    /// <summary>What the click began is done.</summary>
    public void ManualRsp() => ManualRsp((object?)null);
    /// <summary>
    /// Hands the data to _onClickAsyncResult, while the overload for a request tells _onClickRsp.
    /// Both end the waiting through End.
    /// </summary>
    public void ManualRsp(object? data) => End(() => _onClickAsyncResult?.Invoke(this, data));
    public void ManualRsp(IVaelRequest req) => End(() => _onClickRsp?.Invoke(this, req));

    public override void ClickAsyncResult(bool isClickAsyncResult) =>
        VaelLog.Error("Do NOT use ClickAsyncResult in VaelNetButton, use ClickRspMode_Manual");

    public override void AsyncResultRsp(object? data) => VaelLog.Error("Do NOT use AsyncResultRsp in VaelNetButton, use ManualRsp");

    public override void OnClick()
    {
        // Cleared for the new click. BeginWaiting sets it again if there is something to wait for.
        isClickAsyncResult = false;
        base.OnClick();
    }

    /// <summary>
    /// Decides from the mode whether the click has to wait. isAnswered covers a ManualRsp that came
    /// before this point. A time of 0 or a request no longer open leads straight to CheckAgain, a
    /// time of 2 begins to wait.
    /// </summary>
    private protected override void AfterClick()
    {
        if (_onClick is null)
            return;

        // A request that could not even be sent has failed by now.
        if (isAnswered || waitMode == ClickRspMode.No || (waitMode == ClickRspMode.Time && waitTime <= 0)
            || (waitMode == ClickRspMode.Request && waitRequest is not { isWaitingOrNoStart: true }))
            CheckAgain();
        else
            BeginWaiting();
    }

    public override void Awake()
    {
        // May be missing. ShowWaiting then leaves the icon and texts as they are.
        _wait = transform.Find("Wait")?.sceneObject;
        base.Awake();
    }

    public override void OnEnable()
    {
        // Whoever comes back finds it as he left it: a second click would ask the server twice.
        if (inWaiting && waitRequest is { isWaitingOrNoStart: true })
            return;
        base.OnEnable();
        ShowWaiting(false);
    }

    public override void Update()
    {
        if (!inWaiting)
            base.Update();
    }

    public override void OnDestroy()
    {
        // The request may outlive the button, so its answer must no longer lead here. The timer is
        // tied to the button and ends with it.
        waitRequest?.RemoveRspSucc(OnAnswer).RemoveRspFail(OnAnswer);
        Tween.Stop(this);
    }

    public virtual void EnterWaitingState() => SetWaiting(true);

    public virtual void LeaveWaitingState() => SetWaiting(false);

    /// <summary>
    /// Enters the waiting state before it listens, so an answer that comes at once finds a state to
    /// leave. A timer from an earlier wait is stopped first, or it could end this one too soon. In
    /// Time and Manual mode waitRequest is null and nothing is subscribed.
    /// </summary>
    private void BeginWaiting()
    {
        isClickAsyncResult = true;
        EnterWaitingState();
        Tween.Stop(this);
        if (waitMode == ClickRspMode.Time)
            Tween.After(waitTime, ManualRsp).For(this).Unscaled();
        waitRequest?.AddRspSucc(OnAnswer).AddRspFail(OnAnswer);
    }

    private void OnAnswer(IVaelRequest request) => ManualRsp(request);

    /// <summary>
    /// The common end of a wait, whether by answer, time or caller. isAnswered is set before
    /// anything can return, because AfterClick relies on it.
    /// </summary>
    private void End(Action tell)
    {
        isAnswered = true;
        if (isGone)
            return;
        // The waiting state ends even if a handler throws or the button is hidden. A hidden button
        // skips the handler, the check and the sound.
        try
        {
            if (!sceneObject.isActiveInScene)
                return;
            tell();
            // Asked after the handler, so that it judges what the handler has changed.
            if (_onCheck is not null)
                interactable = _onCheck(this);
            PlayClickAsyncResultSound();
        }
        finally
        {
            LeaveWaitingState();
        }
    }

    private void SetWaiting(bool waits)
    {
        // Entering or leaving twice does nothing, so End may also run for a click that never
        // waited.
        if (isGone || inWaiting == waits)
            return;
        inWaiting = waits;
        Get<Button>()!.interactable = !waits;
        ShowWaiting(waits);
    }

    private void ShowWaiting(bool waits)
    {
        if (_wait == null)
            return;
        _wait.isActive = waits;
        // These give way to the "Wait" child and come back with its end. Any of them may be
        // missing.
        foreach (var part in new Component?[] { imageIcon, textTips, textTitle })
            if (part != null)
                part.sceneObject.isActive = !waits;
    }
}
