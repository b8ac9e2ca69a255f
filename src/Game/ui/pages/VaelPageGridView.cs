/// <summary>
/// A long list in pages that slide, each with the same number of frames. Subclasses say what a frame shows. Two panels
/// take turns, so that no page makes new frames.
/// </summary>
public abstract class VaelPageGridView : EngineComponent, IScroll, IDrag, IEndDrag
{
    /// <summary>How far a finger must go for the next page, on a screen 1080 wide.</summary>
    private const float Swipe = 100;

    private const float MoveTime = 0.25f;

    private readonly HashSet<SceneObject> _frames = [];
    private Vector3 _center, _step;
    private int _shown;
    private bool _isReady, _isMoving;

    /// <summary>Copied for each frame.</summary>
    public SceneObject itemButtonType;

    /// <summary>The two panels that take turns.</summary>
    public RectTransform[] viewContent;

    public Button buttonNextPage;
    public Button buttonPrevPage;

    /// <summary>Shows "2/5".</summary>
    public Text? textPageState;

    public int itemCountPerPage = 1;

    /// <summary>Slides between pages; otherwise they change at once.</summary>
    public bool moveAnim = true;

    public int curPage { get; private set; }
    public int totalCount { get; private set; }
    public int pageCount => (totalCount + itemCountPerPage - 1) / itemCountPerPage;

    private RectTransform current => viewContent[_shown];
    private RectTransform other => viewContent[1 - _shown];

    // Scripts call this too.
    public override void Awake()
    {
        if (_isReady)
            return;
        _isReady = true;
        _center = viewContent[0].localPosition;
        _step = new Vector3(viewContent[0].size.X, 0, 0);
        buttonNextPage.RemoveAllListeners();
        buttonPrevPage.RemoveAllListeners();
        buttonNextPage.onClick += () => OnClickNextPage();
        buttonPrevPage.onClick += () => OnClickPrevPage();
    }

    /// <summary>Shows so many items from the first page on.</summary>
    public void ShowView(int totalCount)
    {
        curPage = 0;
        _shown = 0;
        ReloadView(totalCount);
    }

    /// <summary>Shows another number of items, on the same page if there still is one.</summary>
    public void ReloadView(int totalCount)
    {
        Awake();
        MakeFrames();
        Tween.Stop(this);
        _isMoving = false;
        this.totalCount = Math.Max(0, totalCount);
        curPage = Math.Clamp(curPage, 0, Math.Max(0, pageCount - 1));
        Fill(current, curPage);
        current.localPosition = _center;
        other.localPosition = _center + _step;
        RefreshState();
    }

    /// <summary>Fills the frames of this page anew.</summary>
    public void RefreshView() => ForEach(Show);

    /// <summary>Visits all frames of this page that hold an item, with the item's number.</summary>
    public void ForEach(Action<int, SceneObject> action)
    {
        for (var (i, item) = (0, curPage * itemCountPerPage); i < itemCountPerPage && item < totalCount; i++, item++)
            action(item, GetInCurPage(i));
    }

    public SceneObject GetInCurPage(int index) => current.Child(index).sceneObject;

    public void SelectPage(int newPage)
    {
        if (newPage != curPage && newPage >= 0 && newPage < pageCount)
            MoveTo(newPage);
    }

    public virtual void OnClickPrevPage() => Turn(-1);

    public virtual void OnClickNextPage() => Turn(1);

    /// <summary>Changes how many items a page holds.</summary>
    public void Resize(int countPerSize)
    {
        itemCountPerPage = countPerSize;
        ReloadView(totalCount);
    }

    /// <summary>The wheel turns one page after the other.</summary>
    public void OnScroll(PointerEvent eventData)
    {
        if (!_isMoving && eventData.scroll.Y != 0)
            Turn(eventData.scroll.Y > 0 ? -1 : 1);
    }

    public void OnDrag(PointerEvent eventData) { }

    /// <summary>So does a finger that goes to the side. What can be dragged itself, such as a ship, goes with it instead.</summary>
    public void OnEndDrag(PointerEvent eventData)
    {
        var way = eventData.position - eventData.pressPosition;
        if (!_isMoving && MathF.Abs(way.X) > MathF.Max(MathF.Abs(way.Y), Swipe * Screen.width / 1080))
            Turn(way.X > 0 ? -1 : 1);
    }

    public abstract void OnItemShow(int index, SceneObject frame);

    public virtual void OnGridFrameEnable(SceneObject frame) => frame.isActive = true;

    public virtual void OnGridFrameDisable(SceneObject frame) => frame.isActive = false;

    /// <summary>Once for each frame.</summary>
    public virtual void OnGridFrameInit(SceneObject frame) { }

    private void Turn(int pages)
    {
        if (curPage + pages < 0 || curPage + pages >= pageCount)
            return;
        VaelUISoundPlayer.Play(VaelUISoundId.Click);
        MoveTo(curPage + pages);
    }

    private void MoveTo(int page)
    {
        Tween.Stop(this);
        var step = page > curPage ? _step : -_step;
        Fill(other, page);
        other.localPosition = _center + step;
        _isMoving = true;
        RefreshState();

        if (moveAnim)
        {
            Tween.MoveLocal(current, _center - step, MoveTime).For(this).Unscaled();
            Tween.MoveLocal(other, _center, MoveTime).For(this).Unscaled().Then(Arrive);
            return;
        }

        current.localPosition = _center - step;
        other.localPosition = _center;
        Arrive();

        void Arrive()
        {
            _isMoving = false;
            curPage = page;
            _shown = 1 - _shown;
            RefreshState();
        }
    }

    private void RefreshState()
    {
        buttonPrevPage.interactable = !_isMoving && curPage > 0;
        buttonNextPage.interactable = !_isMoving && curPage < pageCount - 1;
        if (textPageState.Live() is { } text)
            text.text = pageCount < 1 ? "1/1" : $"{curPage + 1}/{pageCount}";
    }

    private void Fill(RectTransform panel, int page)
    {
        for (var i = 0; i < itemCountPerPage; i++)
        {
            var (frame, item) = (panel.Child(i).sceneObject, page * itemCountPerPage + i);
            if (item < totalCount)
                Show(item, frame);
            else
                OnGridFrameDisable(frame);
        }
    }

    /// <summary>An item that can't be shown leaves its place empty, and costs the others nothing.</summary>
    private void Show(int item, SceneObject frame)
    {
        OnGridFrameEnable(frame);
        try
        {
            OnItemShow(item, frame);
        }
        catch (Exception e)
        {
            VaelLog.Error($"{name} can't show item {item}: ", e);
            OnGridFrameDisable(frame);
        }
    }

    /// <summary>Gives both panels as many frames as a page has.</summary>
    private void MakeFrames()
    {
        foreach (var panel in viewContent)
        {
            while (panel.childCount > itemCountPerPage)
                panel.Child(panel.childCount - 1).sceneObject.DestroyImmediate();
            for (var i = 0; i < itemCountPerPage; i++)
            {
                if (i == panel.childCount)
                    itemButtonType.Copy(panel).name = itemButtonType.name + i;
                var frame = panel.Child(i).sceneObject;
                if (!_frames.Add(frame))
                    continue;
                OnGridFrameInit(frame);
                OnGridFrameDisable(frame);
            }
        }
    }
}
