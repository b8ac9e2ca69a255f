/// <summary>Plays a frame animation on the picture of its object.</summary>
public class AnimCtrl : EngineComponent
{
    public float durationTime = 0.5f;
    public bool autoPlay;
    public Sprite[] sprites = [];
    public TransparentRamp transparentRamp;

    public readonly Anim anim = new();
    private SpriteRenderer _renderer = null!;

    public void PlayAnim(int loopTimes) => anim.Play(loopTimes, false, 0);
    public void StopAnim() => anim.Stop();
    public bool IsPlay() => anim.isPlay;

    public override void Start()
    {
        anim.Init(sprites, durationTime, transparentRamp);
        _renderer = sceneObject.Need<SpriteRenderer>();
        if (autoPlay)
            PlayAnim(0);
    }

    public override void Update() => anim.OnUpdate(_renderer);
}
