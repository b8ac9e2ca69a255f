/// <summary>Takes all touches at once, but shows that the game is busy only when it takes long.</summary>
public class VaelFullScreenBlockDelay : EngineComponent
{
    /// <summary>The part that is seen; a canvas group on it lets it fade.</summary>
    public SceneObject? viewDelayShow;

    /// <summary>Seconds before the visible part begins to fade in or out.</summary>
    public float delayTime = 1;

    public float fadeTime = 0.2f;

    public bool shown { get; private set; }

    private CanvasGroup? group => viewDelayShow.Live()?.Get<CanvasGroup>();

    public override void Awake()
    {
        rect!.Fill();

        // An object that the template has switched off wakes only when it is shown.
        if (!shown)
            sceneObject.isActive = false;
    }

    /// <param name="alpha">Of the visible part.</param>
    /// <param name="hard">Shows it at once.</param>
    /// <param name="fadeTime">Below 0: that of the component, and so for the delay.</param>
    public void Show(float alpha = 1, bool hard = true, float fadeTime = -1, float delayTime = -1)
    {
        if (shown)
            return;
        Tween.Stop(this);
        shown = true;
        sceneObject.isActive = true;
        if (viewDelayShow == null)
            return;

        viewDelayShow.isActive = hard;
        var view = group;
        if (view == null)
            return;
        view.alpha = hard ? alpha : 0;
        if (!hard)
            Fade(view, alpha, fadeTime, delayTime).OnBegin(() => viewDelayShow.isActive = true);
    }

    /// <summary>Touches are taken until the visible part is gone.</summary>
    public void Hide(bool hard = true, float fadeTime = -1, float delayTime = -1)
    {
        if (!shown)
            return;
        shown = false;
        Tween.Stop(this);
        var view = group;
        if (hard || view == null)
            sceneObject.isActive = false;
        else
            Fade(view, 0, fadeTime, delayTime).Then(() => sceneObject.isActive = false);
    }

    private ValueTween Fade(CanvasGroup view, float alpha, float seconds, float delay) =>
        Tween.Fade(view, alpha, seconds < 0 ? fadeTime : seconds).Delay(delay < 0 ? delayTime : delay).Unscaled().For(this);
}
