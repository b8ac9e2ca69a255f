/// <summary>A ship appears as a hologram that turns to steel in the second half of the time, and vanishes the other way round.</summary>
public abstract class EffectModelAppearUltimate : EffectModelAppear
{
    public Material materialEffect;

    private Material? _material;
    private Sequence? _playing;

    // 0 is nothing, 1 all of the ship; 0 is steel, 1 light.
    private float _shape, _light;

    public override void Init(Color color, Model? model)
    {
        base.Init(color, model);
        _material = new Material(materialEffect);
    }

    public override void Play(string playKeys = "")
    {
        base.Play(playKeys);
        if (effectPlayDurationTime <= 0)
        {
            VaelLog.Error($"{GetType().Name}: effectPlayDurationTime <= 0, the play is skipped");
            return;
        }

        sceneObject.isActive = true;
        FindSprites();
        if (_playing is not null)
        {
            _playing.Stop();
            ps.Live()?.Clear();
        }

        var half = effectPlayDurationTime / 2;
        _playing = playKeys switch
        {
            "" or Appear => new Sequence().Add(Shape(0, 1, half)).Add(Light(1, 0, half)).Call(() => PlayEnd(true)),
            Disappear => new Sequence().Add(Light(0, 1, half)).Add(Shape(1, 0, half)).Call(() => PlayEnd(false)),
            _ => null,
        };
        _playing?.For(this);
        Write();
        PlayParticles(model!.boundRadius);
    }

    public override void Update() => Write();

    /// <param name="appear">False: the ship stays invisible.</param>
    public void PlayEnd(bool appear)
    {
        if (model == null)
            return;
        if (appear)
            Undress();
        else
            Dress(null, opacity: 0);
        _playing = null;
        sceneObject.isActive = false;
    }

    private protected abstract void Write(Material material, float shape);

    private ValueTween Shape(float from, float to, float seconds) => Tween.Value(from, to, seconds, s => _shape = s);
    private ValueTween Light(float from, float to, float seconds) => Tween.Value(from, to, seconds, l => _light = l);

    private void Write()
    {
        if (_material == null)
            return;
        // Burns don't shine through the light.
        Dress(_material, scars: 1 - _light);
        _material.SetFloat("_HologramFade", _light);
        Write(_material, _shape);
    }
}

/// <summary>Large ships: dots that grow together.</summary>
public class EffectModelAppearUltimate_Huge : EffectModelAppearUltimate
{
    private const float AllDots = 25;

    private protected override void Write(Material material, float shape) => material.SetFloat("_HalftoneFade", AllDots * shape);
}

/// <summary>Small ships: a torn picture that closes.</summary>
public class EffectModelAppearUltimate_Small : EffectModelAppearUltimate
{
    private protected override void Write(Material material, float shape) => material.SetFloat("_FullDistortionFade", shape);
}
