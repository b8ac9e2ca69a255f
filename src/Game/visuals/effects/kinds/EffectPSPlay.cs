/// <summary>Particles that begin when they are played, quicker or slower to be done in the time that is asked for.</summary>
public class EffectPSPlay : EffectColored
{
    /// <summary>The first one below it, unless it is given.</summary>
    public ParticleSystem? psMain;

    /// <summary>A great blast, which is felt.</summary>
    public bool shake;

    private List<ParticleSystem> _systems = [];

    public override void Awake()
    {
        base.Awake();
        _systems = GetAllBelow<ParticleSystem>(inactive: true);
        if (psMain == null)
            psMain = _systems[0];
    }

    public override void SetDuration(float durationFromConfig, float requireDuration)
    {
        base.SetDuration(durationFromConfig, requireDuration);
        foreach (var system in _systems)
            system.simulationSpeed = effectPlayDurationTime / actionRequireDuration;
    }

    public override void Play(string playKeys = "")
    {
        base.Play(playKeys);
        psMain!.Play();
        if (shake)
            CameraShake.Play(sceneObject);
    }

    public override void Stop()
    {
        base.Stop();
        psMain!.Stop();
    }

    public override float GetPlayDuration() => actionRequireDuration > 0 ? actionRequireDuration : effectPlayDurationTime;
}
