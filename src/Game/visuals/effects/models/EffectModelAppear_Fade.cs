/// <summary>A ship fades in or out, through a value of a material or by its own alpha.</summary>
public class EffectModelAppear_Fade : EffectModelAppear
{
    /// <summary>The particles are drawn for a ship of this radius.</summary>
    private const float ParticleRadius = 100;

    public Material? materialEffect;
    public string materialShaderAlphaKeyword = "_Alpha";

    private readonly List<float> _alphas = [];
    private Material? _material;

    public override void Init(Color color, Model? model)
    {
        base.Init(color, model);
        FindSprites();
        _alphas.Clear();
        _alphas.AddRange(_sprites.Select(s => s.color.a));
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
        {
            PlayParticles(model!.boundRadius / ParticleRadius);
            ShowSprites(true);
        }

        if (_material != null)
            Dress(_material);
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
        if (!on)
            ShowSprites(false);
        if (_material != null)
            Undress();
        sceneObject.isActive = false;
    }

    private void Show(float share)
    {
        if (_material != null)
        {
            _material.SetFloat(materialShaderAlphaKeyword, share);
            return;
        }

        for (var i = 0; i < _sprites.Count; i++)
            if (_sprites[i] != null)
                _sprites[i].color = _sprites[i].color.WithAlpha(_alphas[i] * share);
    }
}
