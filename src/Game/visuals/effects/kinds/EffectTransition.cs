/// <summary>A sign and particles in front of a ship while it changes its form.</summary>
public class EffectTransition : Effect
{
    // The first ones below it, unless they are given.
    public ParticleSystem? psMain;
    public SpriteRenderer? spriteRentderer;
    public Animator? animator;

    /// <summary>How far ahead of the ship's middle, and how large, for each unit of its radius.</summary>
    public float positionFactor = 1.25f;
    public float scaleFactor = 1.1f;

    private bool _isBegun;

    public override void Awake()
    {
        base.Awake();
        if (psMain == null)
            psMain = GetBelow<ParticleSystem>(inactive: true);
        if (spriteRentderer == null)
            spriteRentderer = GetBelow<SpriteRenderer>(inactive: true);
        if (animator == null)
            animator = GetBelow<Animator>(inactive: true);
        animator!.enabled = false;
    }

    public override void Init(Color color, Model? model)
    {
        sceneObject.isActive = false;
        animator!.enabled = false;
        base.Init(color, model);
        // The radius is that in the world, and ships are drawn larger than they are there.
        var radius = model!.boundRadius2 / transform.parent!.worldScale.X;
        transform.localScale = new Vector3(radius * scaleFactor);
        transform.localPosition = new Vector3(0, radius * positionFactor, 0);
    }

    public override void Play(string playKeys = "")
    {
        sceneObject.isActive = true;
        base.Play(playKeys);
        psMain!.Play();
        spriteRentderer!.color = Color.white with { a = 0 };
        Tween.Fade(spriteRentderer, 1, 0.3f);
        animator!.enabled = true;
        _isBegun = true;
    }

    public override void Stop()
    {
        base.Stop();
        psMain!.Stop();
        Tween.Fade(spriteRentderer!, 0, 0.5f).Then(() => animator!.enabled = false);
    }

    public override void Update()
    {
        if (!_isBegun || psMain!.IsAlive())
            return;
        sceneObject.isActive = false;
        _isBegun = false;
    }
}
