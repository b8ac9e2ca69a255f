/// <summary>Short notices over the screen, several at once. Its first child is the template of a notice, which moves by itself.</summary>
public class VaelMsgScrollManager : EngineComponent
{
    private SceneObject _itemType = null!;

    public static VaelMsgScrollManager? inst { get; private set; }

    /// <summary>A further notice drives out the oldest.</summary>
    public int maxCount = 10;

    /// <summary>Seconds, whatever the game's clock does: the notices fade on the same one.</summary>
    public float showDuration = 3;

    public static void ShowMsg(string msg) => inst.Live()?.Show(msg);

    /// <summary>What they are about is over.</summary>
    public static void Clear()
    {
        if (inst.Live() is not { } manager)
            return;
        for (var i = manager.transform.childCount - 1; i > 0; i--)
            manager.WordsOf(i).ForceHide();
    }

    public static void SetEnable(bool enable)
    {
        if (inst.Live() is { } manager)
            manager.sceneObject.isActive = enable;
    }

    public void Show(string msg)
    {
        // Who presses on a button that refuses needs the reason once.
        for (var i = transform.childCount - 1; i > 0; i--)
            if (WordsOf(i).words == msg)
                WordsOf(i).ForceHide();
        if (transform.childCount > maxCount)
            WordsOf(1).ForceHide();
        var notice = VaelObjectPool.Get(_itemType)!;
        notice.transform.SetParent(transform, keepWorld: false);
        notice.transform.localScale = Vector3.One;
        notice.transform.ToLast();
        notice.isActive = true;
        WordsOf(transform.childCount - 1).Show(msg, showDuration);
    }

    public override void Awake()
    {
        VaelObjectPool.Init();
        inst = this;
        _itemType = transform.Child(0).sceneObject;
        _itemType.isActive = false;
    }

    public override void OnDestroy()
    {
        if (inst == this)
            inst = null;
    }

    private VaelMsgScrollText WordsOf(int notice) => transform.Child(notice).Child(0).Get<VaelMsgScrollText>()!;
}

/// <summary>The words of one notice, on its first child.</summary>
public class VaelMsgScrollText : EngineComponent
{
    private float _left;

    internal string words => Get<Text>()!.text;

    public void Show(string msg, float time)
    {
        Get<Text>()!.text = msg;
        _left = time + 0.3f;
    }

    public void ForceHide()
    {
        _left = 0;
        VaelObjectPool.Free(transform.parent!.sceneObject);
    }

    public override void Update()
    {
        if (_left > 0 && (_left -= EngineTime.unscaledDeltaTime) <= 0)
            ForceHide();
    }
}
