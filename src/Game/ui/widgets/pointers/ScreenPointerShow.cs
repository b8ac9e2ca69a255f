/// <summary>Shows for a moment where a finger left the screen.</summary>
public class ScreenPointerShow : EngineComponent
{
    private const float Alpha = 0.6f;

    private static ScreenPointerShow? _instance;

    /// <summary>The mark.</summary>
    public Image pointer;

    public static void Clear()
    {
        if (_instance != null)
            _instance.pointer.sceneObject.isActive = false;
    }

    public override void Awake()
    {
        _instance = this;
        Clear();
    }

    public override void Update()
    {
        foreach (var touch in Input.touches)
            if (touch.phase == TouchPhase.Ended)
            {
                Show(touch.position);
                return;
            }
    }

    private void Show(Vector2 place)
    {
        Tween.Stop(this);
        var mark = pointer.transform;
        pointer.sceneObject.isActive = true;
        pointer.color = pointer.color.WithAlpha(Alpha);
        mark.localPosition = transform.FromScreen(place).WithDepth(0);
        Tween.Scale(mark, 1, 0.1f).From(0).Unscaled().For(this);
        Tween.Scale(mark, 0, 0.2f).Delay(0.2f).Unscaled().For(this).Then(Clear);
        Tween.Fade(pointer, 0, 0.2f).Delay(0.2f).Unscaled().For(this);
    }
}
