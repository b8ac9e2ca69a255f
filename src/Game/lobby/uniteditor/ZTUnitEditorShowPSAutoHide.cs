/// <summary>Particles that begin anew whenever the ship on the page is shown or changed, and fade after a while.</summary>
public class ZTUnitEditorShowPSAutoHide : EngineComponent
{
    private const float Seconds = 3, FadeTime = 0.25f;

    public ParticleSystem? particleSystem;

    /// <summary>That of this object where a template names none.</summary>
    public CanvasGroup? canvasGroup;

    public void MC_Show(AssembleUnit unit)
    {
        if (particleSystem.Live() is { } particles)
        {
            particles.Stop();
            particles.Play();
        }

        canvasGroup = canvasGroup.Live() ?? Get<CanvasGroup>();
        if (canvasGroup == null)
            return;
        Tween.Stop(canvasGroup);
        canvasGroup.alpha = 1;
        Tween.Fade(canvasGroup, 0, FadeTime).Delay(Seconds).Unscaled();
    }
}
