using System.Xml.Serialization;

/// <summary>
/// The top of each dialog's template: what it does to the game while it is open, and whom it tells when it closes.
/// Callers set it up in a chain behind <see cref="VaelModalDialogManager.ShowWindow"/>; the next show forgets it all.
/// </summary>
public partial class VaelModalDialog : EngineComponent
{
    // Whoever taps twice would otherwise close the dialog, or take what it offers, before he saw it.
    private const float CloseGuard = 0.3f;

    /// <summary>Whoever was about to press something on the page, when a dialog opened over it by itself, presses nothing there in these seconds.</summary>
    private const float Surprise = 0.8f;

    private ModalDialogExitCode? _waitingExit;

    /// <summary>Whether the game runs at another speed while this is open.</summary>
    public bool changeTimeScale = true;
    public float timeScale;

    public bool changeGamePause = true;
    public bool gamePause = true;

    public ModalDialogExitCode defaultExitCode = ModalDialogExitCode.Close;

    /// <summary>Seconds that the rest of the closing waits for the dialog to fade or slide away.</summary>
    public float hideAnimDelay;

    /// <summary>How it was left the last time.</summary>
    [XmlIgnore] public ModalDialogExitCode exitCode;

    /// <summary>Told first, by the code.</summary>
    [XmlIgnore] public Dictionary<ModalDialogExitCode, ModalDialogExitCallback>? callDict;

    /// <summary>Told on any code.</summary>
    [XmlIgnore] public ModalDialogExitCallback? exitCall;

    /// <summary>Told last, also when all dialogs are closed without asking.</summary>
    [XmlIgnore] public ModalDialogExitCallback? closeCall;

    /// <summary>Told when the dialog begins to go away.</summary>
    [XmlIgnore] public ModalDialogExitCallback? hideCall;

    /// <summary>Sounds of the answers, in place of the usual ones.</summary>
    [XmlIgnore] public Dictionary<ModalDialogExitCode, string>? audioDict;

    /// <summary>Stand in for <see cref="Show"/> and <see cref="Hide"/>, for good.</summary>
    [XmlIgnore] public Action<VaelModalDialog, float>? hideImp, showImp;

    /// <summary>Whatever the caller wants to find the dialog by.</summary>
    [XmlIgnore] public object? id;

    [XmlIgnore] public bool shown;
    [XmlIgnore] public VaelModalDialogManager? manager;
    [XmlIgnore] public VaelTimeScaleSetting? timeScaleSetting;
    [XmlIgnore] public VaelPauseSetting? pauseSetting;

    /// <summary>On the unscaled clock: before it the dialog can only be closed by force.</summary>
    internal float enableCloseTime { get; private set; }

    internal bool isEnableClose => EngineTime.unscaledTime > enableCloseTime;

    /// <summary>It has opened by itself.</summary>
    public void StayForNow() => enableCloseTime = EngineTime.unscaledTime + Surprise;

    public virtual bool isTop => manager.Live()?.IsTop(this) ?? false;

    public virtual void Hide(float animTime = VaelModalDialogManager.showHideAnimTime)
    {
        shown = false;
        sceneObject.isActive = false;
    }

    public virtual void Show(float animTime = VaelModalDialogManager.showHideAnimTime)
    {
        shown = true;
        _waitingExit = null;
        sceneObject.isActive = true;
    }

    public bool Exit() => Exit(defaultExitCode);
    public bool Exit(ModalDialogExitCode result) => manager.Live()?.Exit(this, result) ?? false;

    /// <summary>What buttons and clicks beside the dialog call.</summary>
    public virtual bool ExitEx(ModalDialogExitCode result) => Exit(result);
    public virtual bool ExitEx() => Exit();

    public bool ExitForce() => ExitForce(defaultExitCode);
    public bool ExitForce(ModalDialogExitCode result) => manager.Live()?.ExitForce(this, result) ?? false;

    public bool ExitIncludeAbove() => manager.Live()?.ExitIncludeAbove(this) ?? false;
    public bool ExitIncludeAbove(ModalDialogExitCode result) => manager.Live()?.ExitIncludeAbove(this, result) ?? false;

    /// <summary>Closes now, or as soon as nothing lies above and the dialog has been open long enough.</summary>
    public bool ExitCloseWait() => ExitCloseWait(defaultExitCode);

    public bool ExitCloseWait(ModalDialogExitCode result)
    {
        if (Exit(result))
            return true;
        _waitingExit = result;
        return false;
    }

    public override void Update()
    {
        if (isTop && isEnableClose)
            Listen(true);
        if (_waitingExit is { } code && isTop && shown)
            Exit(code);
    }

    /// <summary>A scene that ends takes its open dialogs along; the next one must not stand still for them.</summary>
    public override void OnDestroy()
    {
        ReleaseGame();
        manager.Live()?.Forget(this);
    }

    internal void Reset(VaelModalDialogManager shownBy)
    {
        manager = shownBy;
        enableCloseTime = EngineTime.unscaledTime + CloseGuard;
        _waitingExit = null;
        callDict = null;
        audioDict = null;
        id = null;
        exitCall = closeCall = hideCall = null;
    }

    internal void HoldGame()
    {
        if (changeGamePause)
            pauseSetting = VaelPauseManager.Set(gamePause);
        if (changeTimeScale)
            timeScaleSetting = VaelTimeScaleManager.Set(timeScale);
    }

    internal void ReleaseGame()
    {
        VaelPauseManager.Unset(pauseSetting);
        VaelTimeScaleManager.Unset(timeScaleSetting);
        pauseSetting = null;
        timeScaleSetting = null;
    }

    /// <summary>If its own way to appear fails, it is there at once: the game already waits for an answer.</summary>
    internal void RunShow(float animTime)
    {
        Listen(false);
        if (!Tell(md => (showImp ?? ((shownOne, time) => shownOne.Show(time)))(md, animTime)))
            shown = sceneObject.isActive = true;
    }

    internal void RunHide(float animTime)
    {
        Listen(false);
        if (!Tell(md => (hideImp ?? ((hidden, time) => hidden.Hide(time)))(md, animTime)))
            shown = sceneObject.isActive = false;
    }

    /// <summary>A dialog takes no taps before it could be read, nor once it is answered, though it may still be seen to fade.</summary>
    private void Listen(bool isOpen) => sceneObject.Need<CanvasGroup>().interactable = isOpen;

    /// <summary>A fault in a callback must not leave the game paused for ever. False if there was one.</summary>
    internal bool Tell(ModalDialogExitCallback? call)
    {
        try
        {
            call?.Invoke(this);
            return true;
        }
        catch (Exception e)
        {
            EngineLog.Exception(e, this);
            return false;
        }
    }
}
