/// <summary>Lies over everything and leads the player through lessons, step by step. Windows that close at a touch ask it first.</summary>
public partial class VaelUIGuide : EngineComponent
{
    public const string clickPromptKey = "ClickPrompt";

    private const float SkipGap = 24;

    public static VaelUIGuide? instance;

    public SceneObject mainPanel;

    // What veils the screen: with holes, invisible, and whole.
    public VaelUIGuideFocusMask focusMask;
    public VaelUIGuideMask maskNoBG, maskBG;

    /// <summary>Holds all touches back between two steps with veils. The end of a mere tip must not take a card out of the player's hand.</summary>
    public SceneObject inputBlock;

    // Where the functions and pointers of steps lie.
    public Transform nodeFunction, nodePointer;

    public SceneObject touchContinueTips, inputWaitTips;
    public VaelTextLocalize inputWaitTipsText;
    public Button buttonSkip;

    /// <summary>Its place below the switches of a battle. On pages it stands elsewhere: in the yard, a ship's places lie there.</summary>
    public Vector2 skipInBattle;

    private Vector2 _skipOnPages;
    private bool _isHidden;

    /// <summary>The size of the screen that places without an object mean. 0: the one for which the canvas is laid out.</summary>
    public Vector2 referenceResolution = new(1080, 1920);

    /// <summary>Whether the present step lets a touch close popups and tooltips.</summary>
    public bool enablePopupWindowTouchToClose;

    private readonly VaelQueueExecutor<Task> _queue = new(unscaledTime: true);

    public VaelUIGuideItemExcutor itemExcutor { get; private set; } = null!;
    public Canvas canvas;
    public Action? onComplete { get; private set; }
    public bool isShown => sceneObject.isActive;

    /// <summary>Zero where places mean pixels, because the canvas does not grow with the screen.</summary>
    internal Vector2 shownResolution
    {
        get
        {
            if (referenceResolution.X <= 0 && canvas.Get<CanvasScaler>() is { mode: ScaleMode.ScaleWithScreenSize } scaler)
                referenceResolution = scaler.referenceSize;
            return referenceResolution;
        }
    }

    /// <summary>While this is so, touches belong to the tutorial alone.</summary>
    internal static bool holdsTouches => instance.Live() is { isShown: true, enablePopupWindowTouchToClose: false };

    public static void InitCfg() => VaelUIGuideInfo.Init();

    public static void Show(string stageName, Action? onComplete = null)
    {
        Hide(false);
        instance.Live()?.Show_(stageName, onComplete);
    }

    /// <summary>Makes the guide invisible for a while; its steps go on.</summary>
    public static void Hide(bool yes)
    {
        if (instance == null)
            return;
        instance._isHidden = yes;
        instance.ShowOrHide();
    }

    public static void Close() => instance.Live()?.Close_();

    public static void Quit()
    {
        if (instance.Live() is not { } guide)
            return;
        guide.Close_();
        guide.Rest();
    }

    /// <summary>The player goes on to another page. What he was free to do stays behind; other lessons may lead him there.</summary>
    public static void LeavePage()
    {
        if (InWorking() && !instance!.itemExcutor.isVeiled)
            Quit();
    }

    public static bool InWorking() => instance != null && instance.itemExcutor.inWorking;

    public override void Awake()
    {
        instance = this;
        sceneObject.KeepAcrossScenes();
        mainPanel.isActive = true;
        foreach (var mask in (VaelUIGuideMask[])[focusMask, maskNoBG, maskBG])
            mask.sceneObject.isActive = false;
        itemExcutor = sceneObject.Need<VaelUIGuideItemExcutor>();
        PrepareSpeech();
        touchContinueTips.isActive = inputWaitTips.isActive = false;
        foreach (var node in (Transform[])[nodeFunction, nodePointer])
            for (var i = 0; i < node.childCount; i++)
                node.Child(i).sceneObject.isActive = false;
        buttonSkip.onClick += Skip;
        _skipOnPages = buttonSkip.rect!.anchoredPosition;
        sceneObject.isActive = false;
    }

    /// <summary>Adds the steps of a lesson behind those that are still to come. A lesson that does not exist changes nothing.</summary>
    public virtual void Show_(string stageName, Action? onComplete)
    {
        if (VaelUIGuideInfo.GetStage(stageName) is not { } stage)
            return;
        this.onComplete = onComplete;
        VaelLog.MInfo2(nameof(VaelUIGuide), "Show:" + stageName);
        sceneObject.isActive = true;

        // Another lesson may wait for what the player does.
        inputBlock.isActive = !itemExcutor.inWorking && stage.items is [{ isVeiled: true }, ..];
        foreach (var (i, item) in stage.items.Index())
            _queue.Enqueue(new Task(stageName, i + 1, item, null));
        if (onComplete is not null)
            _queue.Enqueue(new Task(stageName, 0, null, onComplete));
        buttonSkip.sceneObject.isActive = stage.isAllowSkip;
        PlaceSkip(itemExcutor.focus ?? []);
    }

    /// <summary>Drops the present lesson, and does not say that it is over.</summary>
    public virtual void Close_()
    {
        VaelLog.MInfo2(nameof(VaelUIGuide), "Close_");
        itemExcutor.End();
        _queue.Clear();
    }

    public void Skip()
    {
        Close_();
        onComplete?.Invoke();
    }

    public override void Update()
    {
        if (!itemExcutor.inWorking)
            _queue.Update(interval: 0, Begin);
        if (_queue.Count == 0 && !itemExcutor.inWorking)
            Rest();
        ShowOrHide();
    }

    public Vector2 WorldToCanvasPos(Vector3 world) => transform.FromScreen(world.Flat());

    /// <summary>In its usual place, or below what it would cover there of all that the step points at.</summary>
    internal void PlaceSkip(VaelUIGuideFocus[] shown)
    {
        var button = buttonSkip.rect!;
        button.anchoredPosition = GameState.isInBattle ? skipInBattle : _skipOnPages;
        foreach (var place in shown)
            if (place.target.Live() is { } target)
            {
                var (low, high) = VaelUIGuideFocus.Edges(buttonSkip.sceneObject, out _);
                var (from, to) = VaelUIGuideFocus.Edges(target, out _);
                if (from.X < high.X && from.Y < high.Y && to.X > low.X && to.Y > low.Y)
                    button.anchoredPosition += new Vector2(0, transform.FromScreen(from).Y - transform.FromScreen(high).Y - SkipGap);
            }
    }

    /// <summary>A step that leaves the player free doesn't lie over what he opens or asks meanwhile.</summary>
    private void ShowOrHide()
    {
        var isSeen = !_isHidden && (itemExcutor.isVeiled || !(VaelModalDialogManager.inModel || PopupMessage.isAnyShown));
        var group = sceneObject.Need<CanvasGroup>();
        group.alpha = isSeen ? 1 : 0;
        group.blocksPointer = isSeen;
    }

    private void Begin(Task task)
    {
        if (task.item is null)
            task.onComplete!();
        else
            itemExcutor.Excute($"{task.name}.{task.number}", task.item);
    }

    private void Rest()
    {
        sceneObject.isActive = false;
        inputBlock.isActive = true;
    }

    /// <summary>A step, or what follows a lesson.</summary>
    private sealed record Task(string name, int number, VaelUIGuideInfoItem? item, Action? onComplete);
}
