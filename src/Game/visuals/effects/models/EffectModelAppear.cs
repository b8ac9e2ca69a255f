/// <summary>
/// A ship comes out of nothing, or vanishes into it. While it does, all its pictures are drawn with a material of the effect,
/// and get their own back at the end. The object of the effect is active only while it plays.
/// </summary>
public abstract class EffectModelAppear : Effect
{
    public const string Appear = "Appear";
    public const string Disappear = "Disappear";

    /// <summary>Particles that grow with the ship.</summary>
    public ParticleSystem? ps;

    private protected readonly List<SpriteRenderer> _sprites = [];
    private readonly List<Material?> _materials = [];
    private Vector3 _psScale;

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

    private protected void FindSprites()
    {
        _sprites.Clear();
        _materials.Clear();
        foreach (var sprite in model!.GetModelSpriteRenderer())
        {
            _sprites.Add(sprite);
            _materials.Add(sprite.sharedMaterial);
        }
    }

    private protected void Dress(Material material)
    {
        foreach (var sprite in _sprites)
            if (sprite != null)
                sprite.sharedMaterial = material;
    }

    /// <summary>Whoever is left gets back what it had before.</summary>
    private protected void Undress()
    {
        for (var i = 0; i < _sprites.Count; i++)
            if (_sprites[i] != null)
                _sprites[i].sharedMaterial = _materials[i];
    }

    private protected void ShowSprites(bool yes)
    {
        foreach (var sprite in _sprites)
            if (sprite != null)
                sprite.enabled = yes;
    }

    private protected void PlayParticles(float scale)
    {
        if (ps == null)
            return;
        ps.transform.localScale = _psScale * scale;
        ps.Play();
    }
}
