/// <summary>A panel with a row of tabs, each of which opens a page.</summary>
public abstract class PageFrame : EngineComponent
{
    private bool _isStarted;

    /// <summary>Shows the current page whenever the frame appears.</summary>
    public bool autoInitPageOnEnable;

    /// <summary>In the order of the tabs.</summary>
    public VaelMultiPageSub[] panelSub = [];

    /// <summary>A page begins at its top each time it is opened.</summary>
    public bool autoBackToTopWhenOpen = true;

    public virtual int currentSelect { get; set; }

    /// <summary>Page changes count from the first frame on.</summary>
    private protected virtual bool isReady => _isStarted;

    /// <summary>What all tabs lie on.</summary>
    private protected abstract CanvasGroup? row { get; }

    public override void Start()
    {
        _isStarted = true;
        if (autoInitPageOnEnable)
            InitPage();
    }

    public override void OnEnable()
    {
        if (_isStarted && autoInitPageOnEnable)
            InitPage();
    }

    public virtual void InitPage() => InitPage(currentSelect);

    /// <summary>Shows a page at once, with its tab, and tells nobody.</summary>
    public virtual void InitPage(int index)
    {
        currentSelect = index;
        SelectTab(index);
        for (var i = 0; i < panelSub.Length; i++)
            if (i == index)
                panelSub[i].Show(fade: false);
            else
                panelSub[i].Hide(fade: false, null);
    }

    /// <summary>Changes to a page and its tab without a sound. The page that is open stays as it is.</summary>
    public virtual void ChangePage(int index)
    {
        if (!isReady)
            return;
        var isOpen = index == currentSelect;
        panelSub[currentSelect].ChangeTo(panelSub[index]);
        currentSelect = index;
        SelectTab(index);
        if (isOpen)
            return;
        if (autoBackToTopWhenOpen && panelSub[index].sceneObject.GetBelow<ScrollView>(inactive: true) is { } view)
            view.position = Vector2.One;
    }

    /// <summary>The player chose a tab. The row takes no further touch until the old page is gone.</summary>
    public virtual void OnPageChangeByToggle(int current, int dest)
    {
        if (!isReady)
            return;
        var seconds = panelSub[currentSelect].time;
        ChangePage(dest);
        if (row.Live() is not { } tabs)
            return;
        tabs.blocksPointer = false;
        Tween.After(seconds, () => tabs.blocksPointer = true).For(tabs).Unscaled();
    }

    private protected abstract void SelectTab(int index);

    private protected void OpenChosen(Func<int, bool> isOn)
    {
        for (var i = 0; i < panelSub.Length; i++)
            if (i != currentSelect && isOn(i))
            {
                OnPageChangeByToggle(currentSelect, i);
                return;
            }
    }
}
