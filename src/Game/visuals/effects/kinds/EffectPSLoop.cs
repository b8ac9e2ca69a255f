/// <summary>Particles that go on until they are stopped: smoke, steam, a charging weapon.</summary>
public class EffectPSLoop : EffectColored
{
    /// <summary>Begins by itself.</summary>
    public bool autoPlayAlways;

    private ParticleSystem _psMain = null!;
    private bool _isStopping;

    public override void Awake()
    {
        base.Awake();
        _psMain = Get<ParticleSystem>()!;
    }

    public override void Init(Color color, Model? model)
    {
        base.Init(color, model);
        _isStopping = false;
        if (autoPlayAlways)
            _psMain.Play();
        else
            _psMain.Stop(clear: true);
    }

    public override void Play(string playKeys = "")
    {
        _psMain.Play();
        base.Play(playKeys);
    }

    public override void Stop()
    {
        base.Stop();
        _psMain.Stop();
        _isStopping = true;
    }

    /// <summary>A ship that is used again brings nothing along.</summary>
    public override void Reset(string playKeys = "")
    {
        base.Reset(playKeys);
        if (!autoPlayAlways)
            _psMain.Stop(clear: true);
    }

    public override void Update()
    {
        if (!_isStopping || _psMain.IsAlive())
            return;
        Stop();
        _isStopping = false;
    }
}
