/// <summary>Lets the picture beside it go through its frames, again and again, also while the game stands still.</summary>
public class UIImageMultiSpriteAnim : EngineComponent
{
    private readonly AnimImage _anim = new(unscaleTime: true);
    private Image _image = null!;

    /// <summary>For whoever looks for it.</summary>
    public string animName = "";

    /// <summary>Seconds for all frames.</summary>
    public float durationTime = 0.5f;

    /// <summary>The frames; or they are found by their names, such as "star_1" to "star_4".</summary>
    public Sprite[] sprites = [];

    public string abName = "GUI/EffectImage";
    public string spriteNamePrefix = "";
    public int startIndex;
    public int endIndex;

    public override void Awake()
    {
        _image = Get<Image>()!;
        if (spriteNamePrefix != "" && sprites.Length == 0)
            sprites = [.. Enumerable.Range(startIndex, endIndex - startIndex + 1)
                .Select(number => VaelResourceManager.instance.LoadAsset<Sprite>(abName, $"{spriteNamePrefix}{number}")!)];
        _anim.Init(sprites, durationTime, TransparentRamp.None);
    }

    public override void Start() => _anim.Play(0, showLast: false, 0);

    public override void Update() => _anim.OnUpdate(_image);
}
