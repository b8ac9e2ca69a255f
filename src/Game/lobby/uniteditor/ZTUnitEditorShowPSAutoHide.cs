/// <summary>Particles that begin anew whenever the ship on the page is shown or changed, and fade after a while.</summary>
public class ZTUnitEditorShowPSAutoHide : EngineComponent
{
    private const float Seconds = 3, FadeTime = 0.25f;

    public ParticleSystem? particleSystem;

    /// <summary>That of this object where a template names none.</summary>
    public CanvasGroup? canvasGroup { get => field.Live() ?? Get<CanvasGroup>(); set; }

    public void MC_Show(AssembleUnit unit)
    {
        if (particleSystem.Live() is { } particles)
        {
            particles.Stop();
            particles.Play();
        }

        if (canvasGroup.Live() is not { } group)
            return;
        Tween.Stop(group);
        group.alpha = 1;
        Tween.Fade(group, 0, FadeTime).Delay(Seconds).Unscaled();
    }
}
