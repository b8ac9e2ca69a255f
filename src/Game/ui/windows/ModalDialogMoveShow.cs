/// <summary>A dialog that slides in from the left and out to the right.</summary>
public class ModalDialogMoveShow : VaelModalDialog
{
    /// <summary>Its width is how far the dialog slides.</summary>
    public Vector2 referenceResolution = new(1080, 2160);

    /// <summary>What slides; the whole dialog if a template names nothing else.</summary>
    public SceneObject? mainPanel;

    private protected Transform panel => mainPanel == null ? transform : mainPanel.transform;

    private protected float height => transform.localPosition.Y;

    public override void Show(float animTime)
    {
        base.Show(animTime);
        Tween.Stop(panel);
        if (animTime > 0 && sceneObject.isActiveInScene)
        {
            SlideIn(animTime);
            HoldShade(animTime + 0.5f);
        }
        else
            panel.localPosition = new Vector3(0, height, 0);
    }

    public override void Hide(float animTime)
    {
        shown = false;
        if (animTime > 0)
            panel.SlideOut(height, referenceResolution.X, animTime, () => base.Hide(animTime));
        else
            base.Hide(animTime);
    }

    private protected virtual void SlideIn(float seconds) => panel.SlideIn(height, referenceResolution.X, seconds);

    /// <summary>Clicks beside the panel count only when it has arrived.</summary>
    private protected virtual void HoldShade(float seconds)
    {
        if (Get<VaelModalDialogBlockExit>() is not { } shade)
            return;
        shade.enabled = false;
        Tween.Stop(shade);
        Tween.After(seconds, () => shade.enabled = true).For(shade).Unscaled();
    }
}

/// <summary>A message box that slides.</summary>
public class MessageBoxMoveShow : ModalDialogMoveShow;

/// <summary>Slides in by equal steps, which looks calm on slow machines too.</summary>
public class ModalDialogMoveShow2 : ModalDialogMoveShow
{
    private StepTask? _slide;

    public override void Hide(float animTime)
    {
        _slide?.Stop();
        base.Hide(animTime);
    }

    private protected override void SlideIn(float seconds) => _slide = StartTask(panel.StepIn(height, referenceResolution.X, seconds));

    private protected override void HoldShade(float seconds) { }
}
