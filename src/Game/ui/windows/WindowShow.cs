/// <summary>A window within a page that slides in from the left and out to the right.</summary>
public class WindowShow : EngineComponent
{
    /// <summary>Its width is how far the window slides.</summary>
    public Vector2 referenceResolution = new(1080, 2160);

    public bool shown;

    private protected float height => transform.localPosition.Y;

    /// <param name="time">0 shows the window at once. On a page that isn't seen it comes without a way, too.</param>
    public void Show(float time)
    {
        if (shown)
            return;
        shown = true;
        Tween.Stop(transform);
        sceneObject.isActive = true;
        if (time > 0 && sceneObject.isActiveInScene)
            SlideIn(time);
        else
            transform.localPosition = new Vector3(0, height, 0);
    }

    public virtual void Hide(float time)
    {
        if (!shown)
            return;
        shown = false;
        Tween.Stop(transform);
        if (time > 0)
        {
            transform.SlideOut(height, referenceResolution.X, time, () => sceneObject.isActive = false);
            return;
        }

        transform.localPosition = new Vector3(referenceResolution.X, height, 0);
        sceneObject.isActive = false;
    }

    /// <summary>A slide ends with the page around it: when that comes back, the window has arrived.</summary>
    public override void OnDisable()
    {
        Tween.Stop(transform);
        transform.localPosition = new Vector3(shown ? 0 : referenceResolution.X, height, 0);
        if (!shown)
            sceneObject.isActive = false;
    }

    // All windows come equally fast.
    private protected virtual void SlideIn(float seconds) => transform.SlideIn(height, referenceResolution.X, 0.25f);
}

/// <summary>Slides in by equal steps, as long as it is told.</summary>
public class WindowShow2 : WindowShow
{
    private StepTask? _slide;

    public override void Hide(float time)
    {
        if (shown)
            _slide?.Stop();
        base.Hide(time);
    }

    private protected override void SlideIn(float seconds) => _slide = StartTask(transform.StepIn(height, referenceResolution.X, seconds));
}
