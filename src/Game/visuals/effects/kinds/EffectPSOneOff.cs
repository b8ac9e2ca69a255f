/// <summary>Particles that begin at once; the effect is free again when the last one is gone.</summary>
public class EffectPSOneOff : EffectColored
{
    private const float SecondsBetweenLooks = 0.1f;

    private ParticleSystem _psMain = null!;
    private bool _isBegun;
    private float _timer = SecondsBetweenLooks;

    public override void Awake()
    {
        base.Awake();
        _psMain = Get<ParticleSystem>()!;
    }

    public override void Init(Color color, Model? model)
    {
        base.Init(color, model);
        _psMain.Play();
        _isBegun = true;
    }

    public override void Update()
    {
        _timer -= GameTime.deltaTime;
        if (_timer > 0)
            return;
        _timer = SecondsBetweenLooks;
        if (!_isBegun || _psMain.IsAlive())
            return;
        Free();
        _isBegun = false;
    }
}

public class EffectPSHit : EffectPSOneOff;

/// <summary>An explosion, which may shake the camera. <see cref="CameraShake"/> beside it says how.</summary>
public class EffectPSExplode : EffectPSOneOff
{
    public bool shake;

    public override void Init(Color color, Model? model)
    {
        if (shake)
            CameraShake.Play(sceneObject);
        base.Init(color, model);
    }
}
