/// <summary>
/// Light that lies on a ship: it comes, stays for as long as the effect plays, and fades. Its shader gets _Strength (0 to 1),
/// _Begun (seconds since it came), _Size (pixels from the middle to the bow) and _Seed.
/// </summary>
public sealed class EffectHullLight : EffectColored
{
    /// <summary>Seconds in which it comes and fades.</summary>
    public float rise = 0.15f, fade = 0.5f;

    /// <summary>Seconds after which it fades by itself; 0 to wait for its end.</summary>
    public float stay;

    /// <summary>In the colour of the ship's side, not in that of its material.</summary>
    public bool useFactionColor;

    /// <summary>Particles that play along.</summary>
    public ParticleSystem? ps;

    private HullLight _light = null!;
    private float _strength, _begun;
    private bool _isOn;

    public override void Awake()
    {
        base.Awake();
        _light = Get<HullLight>()!;
        _light.enabled = false;
    }

    public override void Init(Color color, Model? model)
    {
        base.Init(color, model);
        if (useFactionColor)
            _light.material.SetColor("_Color", Color.Lerp(color, Color.white, 0.25f));
        _light.material.SetFloat("_Seed", ViewRandom.Range(0, 10f));
    }

    public override void Play(string playKeys = "")
    {
        base.Play(playKeys);
        if (!_isOn || stay > 0)
            _begun = 0;
        _isOn = true;
        _light.enabled = true;
        ps.Live()?.Play();
        _light.LieOn(model!);
        _light.material.SetFloat("_Size", _light.size);
        Show();
    }

    public override void Stop()
    {
        base.Stop();
        _isOn = false;
        ps.Live()?.Stop();
    }

    /// <summary>Its ship begins anew.</summary>
    public override void Reset(string playKeys = "")
    {
        base.Reset(playKeys);
        _isOn = false;
        _strength = 0;
        _light.enabled = false;
        ps.Live()?.Stop(clear: true);
    }

    public override void Update()
    {
        if (!_light.enabled)
            return;
        _begun += GameTime.deltaTime;
        if (stay > 0 && _begun > stay)
            _isOn = false;
        _strength = EngineMath.MoveTowards(_strength, _isOn ? 1 : 0, GameTime.deltaTime / Math.Max(0.01f, _isOn ? rise : fade));
        Show();
        if (!_isOn && _strength <= 0)
            _light.enabled = false;
    }

    private void Show()
    {
        _light.material.SetFloat("_Strength", _strength);
        _light.material.SetFloat("_Begun", _begun);
    }
}
