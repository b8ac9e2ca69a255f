/// <summary>
/// Shows a mark of the kind that a callback names. Show stores the callback, Update asks it, and an
/// answer that differs from curType goes to Set, which switches the mark, its sprite and its
/// colours. The order of the values counts: those up to None hide the mark, and those above Message
/// are ignored. Awake has to note the colours before Set can restore them. ShowCount works apart
/// from all this and touches only the number.
/// </summary>
public enum ToDoTipsType
{
    _NoInit = 0,
    None = 1,
    Normal = 2,
    New = 3,
    Shop = 4,
    Warn = 5,
    Message = 6,
}

/// <summary>A small mark on something where the player has to do something. It asks its owner four times a second. In the UI or in the world.</summary>
public class ToDoTipsPoint : EngineComponent
{
    private const float AskInterval = 0.25f, BlinkTime = 0.25f;

    public SceneObject? goPoint;
    public Image? imageTypeIcon, imageCircle;
    public SpriteRenderer? spriteRendererTypeIcon, spriteRendererCircle;

    /// <summary>How much there is to do.</summary>
    public Text? textCount;

    /// <summary>
    /// The colours found at Awake, to which Set returns after a blink.
    /// </summary>
    private readonly List<(IColored part, Color color)> _parts = [];
    private Func<ToDoTipsType>? _checkFunc;
    /// <summary>
    /// Starts at 0, so the first callback is asked in the next Update. It does not run while there
    /// is no callback.
    /// </summary>
    private float _timer;

    public ToDoTipsType curType { get; private set; }

    public override void Awake()
    {
        foreach (var part in (Component?[])[imageCircle, spriteRendererCircle, imageTypeIcon, spriteRendererTypeIcon])
            if (part != null && part is IColored colored)
                _parts.Add((colored, colored.color));
    }

    /// <param name="checkFunc">Null hides the mark.</param>
    public void Show(Func<ToDoTipsType>? checkFunc)
    {
        _checkFunc = checkFunc;
        // Makes the next answer count as a change even if the kind is the same as before, so Set
        // runs again.
        curType = ToDoTipsType._NoInit;
        if (checkFunc is null)
            Set(ToDoTipsType.None);
    }

    /// <param name="count">0 for a mark alone.</param>
    public void ShowCount(int count)
    {
        if (textCount == null)
            return;
        textCount.sceneObject.isActive = count > 0;
        // 99 is written as it is, 100 becomes "99+".
        textCount.text = count < 100 ? $"{count}" : "99+";
    }

    /// <summary>Asks no more, and stays as it is.</summary>
    public void Hide() => _checkFunc = null;

    public override void Update()
    {
        if (_checkFunc is null || (_timer -= EngineTime.unscaledDeltaTime) > 0)
            return;
        // Set before the call, so a callback that throws is asked again, and logged, after the
        // interval and not in the next frame.
        _timer = AskInterval;
        try
        {
            if (_checkFunc() is var type and <= ToDoTipsType.Message && type != curType)
                Set(type);
        }
        catch (Exception e)
        {
            VaelLog.Warning(e.ToString());
        }
    }

    private void Set(ToDoTipsType type)
    {
        curType = type;
        // Must come before the colours are restored, or a running blink would go on changing them.
        Tween.Stop(this);
        if (goPoint != null)
            goPoint.isActive = type > ToDoTipsType.None;
        if (type <= ToDoTipsType.None)
            return;

        var sprite = VaelResourceManager.instance.LoadAsset<Sprite>("GUI/UIIcon", $"ToDoTipsPoint/{type}");
        if (imageTypeIcon != null)
            imageTypeIcon.sprite = sprite;
        if (spriteRendererTypeIcon != null)
            spriteRendererTypeIcon.sprite = sprite;
        foreach (var (part, color) in _parts)
        {
            // A stopped blink may have left the part half red. A new Warn starts from here too.
            part.color = color;
            if (type == ToDoTipsType.Warn)
                Tween.Tint(part, new Color(1, 0, 0, 1), BlinkTime).Loop(LoopMode.ThereAndBack).For(this);
        }
    }
}
