/// <summary>A ship fades in or out, through a value of a material or by its own alpha.</summary>
public class EffectModelAppear_Fade : EffectModelAppear
{
    /// <summary>The particles are drawn for a ship of this radius.</summary>
    private const float ParticleRadius = 100;

    public Material? materialEffect;
    public string materialShaderAlphaKeyword = "_Alpha";

    private Material? _material;

    public override void Init(Color color, Model? model)
    {
        base.Init(color, model);
        _material = materialEffect == null ? null : new Material(materialEffect);
    }

    public override void Play(string playKeys = "")
    {
        base.Play(playKeys);
        sceneObject.isActive = true;
        if (effectPlayDurationTime <= 0)
            return;

        var isComing = playKeys is "" or Appear;
        if (isComing)
            PlayParticles(model!.boundRadius / ParticleRadius);
        FindSprites();
        Tween.Stop(this);
        var (from, to) = isComing ? (0, 1) : (1, 0);
        Show(from);
        Tween.Value(from, to, effectPlayDurationTime, Show).For(this).Then(() => PlayEnd(isComing));
    }

    public override void OnDisable()
    {
        base.OnDisable();
        Tween.Stop(this);
    }

    /// <param name="on">False: the ship stays invisible.</param>
    public void PlayEnd(bool on)
    {
        if (on)
            Undress();
        else
            Dress(null, opacity: 0);
        sceneObject.isActive = false;
    }

    private void Show(float share)
    {
        _material.Live()?.SetFloat(materialShaderAlphaKeyword, share);
        Dress(_material, opacity: _material == null ? share : 1, scars: share);
    }
}
