using System.Collections;

/// <summary>
/// A small dialog beside what was touched. It appears when it has found its size, stays inside the window, and a touch
/// beside it closes it together with the popups from which it was opened.
/// </summary>
public class VaelModalDialogPopup : VaelModalDialog
{
    /// <summary>How near to a corner the tip may come.</summary>
    private const float TipMargin = 70, WideShare = 0.7f;

    /// <summary>The part that fades; the whole popup if a template names none.</summary>
    public SceneObject? mainPanel;

    /// <summary>Points at what was touched, as long as the popup stands beside it. It hangs from its lower edge.</summary>
    public RectTransform? tip;

    /// <summary>Darkens all around the popup. The touch that closes it presses nothing there.</summary>
    public SceneObject? shade;

    /// <summary>Room to the edges of the window.</summary>
    public Vector2 edgePadding;

    /// <summary>Frames until the layout has found the size: one for each group inside another.</summary>
    public int autoSizeHierarchicalLevelCount = 2;

    public bool showFade = true;
    public float showFadeTime = 0.25f;

    /// <summary>What a refresh is going to change once nothing is seen.</summary>
    private Action? _changes;

    private bool _isPlaced;
    private Vector2 _touched;
    private StepTask? _reveal;

    private CanvasGroup fader => GetMainPanel().Need<CanvasGroup>();

    public SceneObject GetMainPanel() => mainPanel.Live() ?? sceneObject;

    public override void Awake()
    {
        mainPanel = GetMainPanel();
        sceneObject.Need<CanvasGroup>();
    }

    /// <summary>Places the popup with a corner at a point of the screen.</summary>
    /// <param name="upperOrDownInScreen">For points in the upper half: the popup hangs below the point, otherwise it stands above it.</param>
    public SceneObject Show(Vector2 screenPoint, bool upperOrDownInScreen = true)
    {
        _isPlaced = true;
        sceneObject.isActive = true;
        _touched = transform.parent!.FromScreen(screenPoint);
        rect!.pivot = new Vector2(0, upperOrDownInScreen ? 1 : 0);
        transform.localPosition = new Vector3(_touched + new Vector2(0, upperOrDownInScreen ? -TipHeight(true) : TipHeight(false)), 0);
        Reveal();
        return GetMainPanel();
    }

    /// <summary>Hides the popup, lets the caller change what it shows, and brings it back in its new size.</summary>
    public void Refresh(Action onHide, float hideTime = 0.1f)
    {
        var isHiding = _changes is not null;
        _changes += onHide;
        if (!showFade)
            Reveal();
        else if (!isHiding)
        {
            _reveal?.Stop();
            Tween.Fade(fader, 0, hideTime).Unscaled().Then(() =>
            {
                if (_changes is not null)
                    Reveal();
            });
        }
    }

    public void ClampToWindow()
    {
        var (whole, mine) = (((RectTransform)transform.parent!).rectangle, rect!.rectangle);
        // The best parts have more to tell than fits.
        var scale = Math.Min(1, (whole.height - 2 * edgePadding.Y) / mine.height);
        transform.localScale = new Vector3(scale, scale, 1);

        // One that fills most of the width would look pushed to the side.
        if (mine.width > WideShare * whole.width)
            transform.localPosition = transform.localPosition with { X = whole.center.X - mine.center.X * scale };
        rect!.KeepInside(edgePadding);
        if (tip == null)
            return;
        var (own, at) = (rect!.rectangle, (_touched - transform.localPosition.Flat()) / scale);
        var isAbove = at.Y >= own.max.Y;
        tip.sceneObject.isActive = isAbove || at.Y <= own.min.Y;
        tip.localAngle = isAbove ? 180 : 0;
        var place = new Vector2(Math.Clamp(at.X, own.min.X + TipMargin, own.max.X - TipMargin),
            isAbove ? own.max.Y + TipHeight(true) : own.min.Y - TipHeight(false));
        tip.position = Vector2.Transform(place, transform.localToWorld).WithDepth(tip.position.Z);
    }

    public virtual bool ExitPopup() => manager.Live()?.ExitPopup(this, defaultExitCode) ?? false;

    public override void Update()
    {
        base.Update();
        if (_isPlaced && isEnableClose && !VaelUIGuide.holdsTouches && OutsideTouch.Began(transform, shade) && isTop)
            ExitPopup();
    }

    /// <summary>Whoever opens it again fills it anew.</summary>
    public override void OnDisable() => (_isPlaced, _changes) = (false, null);

    /// <summary>How far the tip looks out of the popup. Its other half covers the lower frame, but would be a hole in the bright upper one.</summary>
    private float TipHeight(bool isAbove) => tip == null ? 0 : (isAbove ? 0.9f : 0.42f) * tip.size.Y * tip.localScale.Y;

    private void Reveal()
    {
        _reveal?.Stop();
        Tween.Stop(fader);
        fader.alpha = 0;
        var changes = _changes;
        _changes = null;
        try
        {
            changes?.Invoke();
        }
        finally
        {
            // The game stands still for it: it must be seen, whatever it could not show.
            _reveal = StartTask(Steps());
        }

        IEnumerator Steps()
        {
            fader.alpha = 0;
            for (var i = 0; i < autoSizeHierarchicalLevelCount; i++)
                yield return null;
            ClampToWindow();
            if (showFade)
                Tween.Fade(fader, 1, showFadeTime).Unscaled().OnStep(ClampToWindow);
            else
                fader.alpha = 1;
        }
    }
}
