/// <summary>A frame animation that plays once and takes its object with it.</summary>
public class EffectAnimOneTime : EngineComponent
{
    public float durationTime = 0.5f;
    public Sprite[] sprites = [];
    public TransparentRamp transparentRamp;

    private readonly Anim _anim = new();
    private SpriteRenderer _renderer = null!;

    public override void Start()
    {
        _renderer = Get<SpriteRenderer>()!;
        _anim.Init(sprites, durationTime, transparentRamp);
        _anim.Play(1, false, 0);
    }

    public override void Update()
    {
        _anim.OnUpdate(_renderer);
        if (!_anim.isPlay)
            sceneObject.Destroy();
    }
}
