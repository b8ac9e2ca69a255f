/// <summary>Pictures that show themselves when the effect plays: flashes, lamps, signs.</summary>
public class EffectSprite : Effect
{
    private List<SpriteColor> _sprites = [];

    public override void Awake()
    {
        base.Awake();
        // Inactive pictures count too, or those switched off at this moment would never be
        // coloured or shown. The list is taken once, so a picture added below later is not
        // reached.
        _sprites = GetAllBelow<SpriteColor>(inactive: true);
    }

    public override void Init(Color color, Model? model)
    {
        base.Init(color, model);
        _sprites.ForEach(s => s.SetColor(color));
    }

    public override void Play(string playKeys = "")
    {
        base.Play(playKeys);
        _sprites.ForEach(s => s.Show());
    }

    public override void Stop()
    {
        base.Stop();
        _sprites.ForEach(s => s.Hide());
    }

    public override void Reset(string playKeys = "")
    {
        base.Reset(playKeys);
        _sprites.ForEach(s => s.Reset());
    }
}

/// <summary>The lights of a drone. They are there as long as the drone is, and never go back to the manager.</summary>
public class EffectDrone : Effect
{
    /// <summary>
    /// Init colours these, and Play and Stop show and hide them; the SetColor and SetDuration
    /// methods reach only _drones.
    /// </summary>
    private List<SpriteColor> _lights = [];
    private List<SpriteDrone> _drones = [];

    public override void Awake()
    {
        base.Awake();
        _lights = GetAllBelow<SpriteColor>(inactive: true);
        _drones = GetAllBelow<SpriteDrone>(inactive: true);
    }

    /// <summary>
    /// Unlike in EffectSprite, Init, Play, Reset and Stop don't call their base here, so nothing
    /// that Effect does in them happens for a drone.
    /// </summary>
    public override void Init(Color color, Model? model) => _lights.ForEach(l => l.SetColor(color));
    public override void Play(string playKeys = "") => _lights.ForEach(l => l.Show());
    /// <summary>
    /// A reset leaves the lights on, since it goes through Play; the keys have no effect.
    /// </summary>
    public override void Reset(string playKeys = "") => Play(playKeys);
    public override void Stop() => _lights.ForEach(l => l.Hide());

    public void SetColorFast(Color color) => _drones.ForEach(d => d.SetColorFast(color));
    public void SetColorSlow(Color color) => _drones.ForEach(d => d.SetColorSlow(color));
    public void SetDurationFast() => _drones.ForEach(d => d.SetDurationFast());
    public void SetDurationNormal() => _drones.ForEach(d => d.SetDurationNormal());
    public void SetDurationSlow() => _drones.ForEach(d => d.SetDurationSlow());
}

/// <summary>A frame animation that plays once each time.</summary>
public class EffectSpriteAnimPlay : EffectColored
{
    private SpriteAnim _spriteAnim = null!;

    public override void Awake()
    {
        base.Awake();
        _spriteAnim = Get<SpriteAnim>()!;
    }

    public override void SetDuration(float durationFromConfig, float requireDuration)
    {
        base.SetDuration(durationFromConfig, requireDuration);
        // Comes after the base call, so that the animation gets actionRequireDuration as it stands
        // once the base has dealt with the new durations.
        _spriteAnim.SetDuration(actionRequireDuration);
    }

    // It is silent and stays with whoever plays it.
    public override void Init(Color color, Model? model) => Tint(color);
    /// <summary>
    /// Starts only the animation: the base isn't called, here or in Stop, and the keys are ignored.
    /// </summary>
    public override void Play(string playKeys = "") => _spriteAnim.PlayAnim(1);
    public override void Stop() => _spriteAnim.StopAnim();
    public override float GetPlayDuration() => actionRequireDuration > 0 ? actionRequireDuration : effectPlayDurationTime;
}
