/// <summary>A burn mark where a ship was hit. It flickers now and then; some burn.</summary>
public class EffectHullDamagePiece : EffectColored
{
    /// <summary>Lights up in the flashes.</summary>
    public SceneObject? glow;

    /// <summary>Sparks with the flashes, on some marks.</summary>
    public ParticleSystem? psGlow;

    public List<string> burnEffectNames = ["DirectedSmall1", "DirectedSmall2", "DirectedSmall3"];

    private Renderer? _glow;
    private string _fireName = "";
    private Effect? _fire;
    private bool _hasSparks, _isLong, _isLit;
    private float _timer, _cycle;

    public override void Awake()
    {
        base.Awake();
        _glow = glow.Live()?.Get<Renderer>();
        // Drawn once for each object, in Awake, with a chance of about three in ten; an empty name
        // means that this mark never burns, however often it is played.
        if (burnEffectNames.Count > 0 && ViewRandom.Range(0, 10) < 3)
            _fireName = ViewRandom.OneOf(burnEffectNames);
        _hasSparks = psGlow != null && ViewRandom.Range(0, 10) < 3;
        if (psGlow != null)
            psGlow.sceneObject.isActive = _hasSparks;
    }

    public override void Init(Color color, Model? model)
    {
        base.Init(color, model);
        Light(false);
        _timer = 0;
        transform.localScale = new Vector3(transform.localScale.X * ViewRandom.Range(1, 1.5f));
        transform.localAngle = ViewRandom.Range(0, 360);
        // About six in ten marks are long: a cycle of 1.5 to 2 seconds with three flashes. The
        // others take 0.4 to 0.6 seconds and have two.
        _isLong = ViewRandom.Range(0, 10) >= 4;
        _cycle = _isLong ? ViewRandom.Range(1.5f, 2) : ViewRandom.Range(0.4f, 0.6f);
    }

    public override void Play(string playKeys = "")
    {
        base.Play(playKeys);
        // Only this exact key lights the fire and turns the sparks outwards; any other ends with
        // the base call.
        if (playKeys != "CreateBurnEffect")
            return;
        if (_fireName != "")
            _fire = EffectManager.CreateEffect("BurnOneOff", _fireName, model!, transform.position, transform);
        if (_fire != null)
            _fire.transform.up = Outwards();
        if (_hasSparks)
            psGlow!.transform.up = Outwards();
    }

    public override void Stop()
    {
        PutOut();
        base.Stop();
    }

    public override void Free()
    {
        PutOut();
        base.Free();
    }

    public override void Update()
    {
        _timer += GameTime.deltaTime;
        var left = _cycle - _timer;
        // Flashes of 0.05 seconds near the end of the cycle. With _cycle at 2, the glow is lit
        // while the timer is between 1.85 and 1.9 and between 1.95 and 2, on a long mark also
        // between 1.75 and 1.8.
        var isLit = left is > 0 and < 0.05f or > 0.1f and < 0.15f || _isLong && left is > 0.2f and < 0.25f;
        // Sparks come at most once a cycle, as the flash between 0.15 and 0.1 seconds before its
        // end begins. This has to precede Light, which overwrites the old _isLit.
        if (isLit && !_isLit && left is > 0.1f and < 0.15f && _hasSparks)
            psGlow!.Play();
        if (isLit != _isLit)
            Light(isLit);
        if (left < 0)
            _timer = 0;
    }

    private void Light(bool on)
    {
        _isLit = on;
        if (_glow != null)
            _glow.enabled = on;
    }

    private void PutOut()
    {
        // Does nothing for null or for a fire that is already free. Clearing _fire afterwards lets
        // Stop and Free both come here.
        EffectModelHullDamageUltimate.PutOut(_fire);
        _fire = null;
    }

    /// <summary>Away from the middle of the ship, give or take a little.</summary>
    private Vector2 Outwards() => (transform.position - model!.transform.position).Flat().Turned(ViewRandom.Range(-25, 25));
}
