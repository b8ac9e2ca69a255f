/// <summary>Lets its object fade in and rise into its place whenever it is shown, whatever the game's clock does.</summary>
public sealed class Appear : EngineComponent
{
    public float seconds = 0.2f;

    /// <summary>How far below its place it begins.</summary>
    public float rise = 36;

    private CanvasGroup _group = null!;
    private float _passed;
    private int _firstFrame;

    public override void Awake() => _group = sceneObject.Need<CanvasGroup>();

    public override void OnEnable()
    {
        _passed = 0;
        _firstFrame = EngineTime.frame;
        Show();
    }

    public override void Update()
    {
        // Nobody sees the first picture, after which some things find their place.
        if (_passed >= seconds || EngineTime.frame == _firstFrame)
            return;
        // What made the panel may have taken long; it is seen to appear all the same.
        _passed += Math.Min(EngineTime.unscaledDeltaTime, 1 / 30f);
        Show();
    }

    private void Show()
    {
        var left = MathF.Pow(1 - Math.Clamp(_passed / seconds, 0, 1), 3);
        _group.alpha = 1 - left;
        _group.shift = new Vector2(0, -rise * left);
    }
}
