/// <summary>A frame animation that a model plays by name.</summary>
public class SpriteAnim : EngineComponent
{
    public string animName = "";
    public float durationTime = 0.5f;

    /// <summary>Plays from the start, without end.</summary>
    public bool autoPlay;

    public Sprite[] sprites = [];

    /// <summary>Where no pictures are given: the sheet in the folder Sprite that holds them, as folder and name.</summary>
    public string spriteSetPath = "";

    public TransparentRamp transparentRamp;

    /// <summary>That of its own object, unless it is given.</summary>
    public SpriteRenderer? spriteRenderer;

    private readonly Anim _anim = new();

    public override void Awake()
    {
        if (spriteRenderer == null)
            spriteRenderer = Get<SpriteRenderer>();
        if (sprites.Length == 0 && spriteSetPath.Split('/') is [var folder, var sheet])
            sprites = VaelResourceManager.instance.LoadSubAssets<Sprite>("Sprite/" + folder, sheet) ?? [];
        _anim.Init(sprites, durationTime, transparentRamp);
    }

    public override void Start()
    {
        if (autoPlay)
            PlayAnim(0);
    }

    public override void Update()
    {
        if (spriteRenderer != null)
            _anim.OnUpdate(spriteRenderer);
    }

    /// <param name="loopTimes">0 or less: without end.</param>
    public void PlayAnim(int loopTimes = 1) => _anim.Play(loopTimes, false, 0);

    public void StopAnim() => _anim.Stop();
    public bool IsPlay() => _anim.isPlay;

    public void SetDuration(float duration)
    {
        durationTime = duration;
        _anim.SetDuration(duration);
    }
}
