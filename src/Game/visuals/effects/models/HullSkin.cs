/// <summary>One picture of a ship with what damage does to it: burns that lie over it, and its look as a wreck.</summary>
internal sealed class HullSkin
{
    /// <summary>Length of a hull that shows the whole pattern of burns.</summary>
    private const float WholeNoise = 240;

    private readonly SpriteRenderer _sprite, _overlay;
    private readonly Material _wreck;
    private readonly int _layer;

    /// <summary>The burns, from none to all over.</summary>
    private readonly Material _burns;

    public HullSkin(SpriteRenderer sprite, Material overlay, Material wreck, Texture noise)
    {
        _sprite = sprite;
        _layer = sprite.sortingLayer;
        _burns = new Material(overlay);
        _wreck = new Material(wreck);
        var bend = NoiseScale();
        foreach (var material in new[] { _burns, _wreck })
        {
            material.SetTexture("_UberNoiseTexture", noise);
            material.SetVector("_UVDistortNoiseScale", bend);
        }

        // Small hulls have a few large burns; many small ones would hide what ship it is.
        var size = Math.Clamp(sprite.sprite.Live()?.size.Y / WholeNoise ?? 1, 0.35f, 1);
        _burns.SetVector("_FullAlphaDissolveNoiseScale", NoiseScale() * size);
        _wreck.SetVector("_FullGlowDissolveNoiseScale", NoiseScale());

        _overlay = new SceneObject("HullDamageOverlay", sprite.transform).Add<SpriteRenderer>();
        _overlay.sprite = sprite.sprite;
        _overlay.flipX = sprite.flipX;
        _overlay.flipY = sprite.flipY;
        _overlay.sharedMaterial = _burns;
        _overlay.sortingLayer = sprite.sortingLayer;
        _overlay.order = sprite.order + 1;
        PictureLook.Of(sprite).AddScars(_overlay);
        Restore();
    }

    /// <summary>0 for none, 1 for all over.</summary>
    public float burns { set => _burns.SetFloat("_FullAlphaDissolveFade", value); }

    /// <summary>How often the embers breathe in 6 seconds; 0 for cold ones.</summary>
    public float embers { set => _burns.SetFloat("_SineGlowFrequency", value); }

    /// <summary>1 while the burns close.</summary>
    public float mend { set => _burns.SetFloat("_MendFade", value); }

    public float overlayAlpha
    {
        set
        {
            if (_overlay != null)
                _overlay.color = Color.white.WithAlpha(value);
        }
    }

    public bool showsOverlay
    {
        set
        {
            if (_overlay != null)
                _overlay.enabled = value;
        }
    }

    /// <summary>How far the hull is bent; 0.8 for a wreck.</summary>
    public float bend
    {
        set
        {
            _burns.SetFloat("_UVDistortFade", value);
            _wreck.SetFloat("_UVDistortFade", value);
        }
    }

    /// <summary>What is left of a wreck that burns up: 0.95 for all, 0 for nothing.</summary>
    public float rest { set => _wreck.SetFloat("_FullGlowDissolveFade", value); }

    public float edge { set => _wreck.SetFloat("_FullGlowDissolveWidth", value); }

    /// <param name="layer">0 to stay where it is.</param>
    public void BecomeWreck(int layer)
    {
        if (_sprite == null)
            return;
        PictureLook.Of(_sprite).Wear(this, Cover.Wreck, _wreck);
        if (layer > 0)
            _sprite.sortingLayer = _overlay.sortingLayer = layer;
    }

    /// <summary>As good as new, without burns.</summary>
    public void Restore()
    {
        showsOverlay = false;
        overlayAlpha = 1;
        burns = 0;
        bend = 0;
        embers = 2;
        rest = 0.95f;
        edge = 0.5f;
        if (_sprite != null)
        {
            PictureLook.Of(_sprite).TakeOff(this);
            _sprite.sortingLayer = _layer;
            _overlay.sortingLayer = _layer;
        }
    }

    public void Delete() => _overlay.sceneObject.Destroy();

    private static Vector4 NoiseScale() => new(ViewRandom.Range(0.05f, 0.1f), ViewRandom.Range(0.05f, 0.1f), 0, 0);
}
