/// <summary>
/// A ship comes out of nothing, or vanishes into it. While it does, all its pictures are drawn with a material of the effect.
/// The object of the effect is active only while it plays.
/// </summary>
public abstract class EffectModelAppear : Effect
{
    public const string Appear = "Appear";
    public const string Disappear = "Disappear";

    /// <summary>Particles that grow with the ship.</summary>
    public ParticleSystem? ps;

    private readonly List<SpriteRenderer> _sprites = [];
    private Vector3 _psScale;

    private protected virtual Cover cover => Cover.Appearing;

    public override void Awake()
    {
        base.Awake();
        if (ps != null)
            _psScale = ps.transform.localScale;
    }

    public override void Init(Color color, Model? model)
    {
        base.Init(color, model);
        sceneObject.isActive = false;
    }

    /// <summary>Parts may have joined the ship since the last time, or left it.</summary>
    private protected void FindSprites()
    {
        Undress();
        model!.GetModelSpriteRenderer(_sprites);
    }

    /// <inheritdoc cref="PictureLook.Wear"/>
    private protected void Dress(Material? material, float opacity = 1, float scars = 1)
    {
        foreach (var sprite in _sprites)
            if (sprite != null)
                PictureLook.Of(sprite).Wear(this, cover, material, opacity, scars);
    }

    private protected void Undress()
    {
        foreach (var sprite in _sprites)
            if (sprite != null)
                PictureLook.Of(sprite).TakeOff(this);
        _sprites.Clear();
    }

    private protected void PlayParticles(float scale)
    {
        if (ps == null)
            return;
        ps.transform.localScale = _psScale * scale;
        ps.Play();
    }
}
