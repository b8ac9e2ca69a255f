/// <summary>What is told beside the number of chosen parts.</summary>
public enum SelectAdditionMsg
{
    None,
    SellPrice,
}

/// <summary>The player's parts in pages, to look at or to choose from.</summary>
public partial class PartWarehouseView : VaelPageGridView
{
    private static readonly Color _overfull = VaelColor.HexStrToColor("A03C2CFF");

    private Color? _barColor;
    private Action<PartGridButton>? _onClick, _onLongPress;
    private PartGridButtonClickMode _clickMode;
    private SelectAdditionMsg _addition;
    private List<DataPart> _parts = [];
    private PartWarehousePartTypeFilterButton[] _types = [];

    public Text? textCapacity;
    public Image? barCapacity;

    /// <summary>Holds a button for each kind of parts.</summary>
    public Transform? panelTypeFilter;

    public PartListViewSubFilterListPanel? subFilterList;

    /// <summary>Shown while there is nothing in the list.</summary>
    public SceneObject? goEmpty;

    /// <summary>Shown while the store takes nothing more.</summary>
    public SceneObject? goFull;

    public PartWarehouseViewFilter viewFilter { get; private set; } = new(new PartFilter(), PartSub._Error);
    public PartSelectList selectList { get; } = new();

    public void Init()
    {
        Awake();
        _barColor ??= barCapacity.Live()?.color; // windows are used again, and it may be red by then
        _types = panelTypeFilter == null ? [] : [.. panelTypeFilter.GetAllBelow<PartWarehousePartTypeFilterButton>(inactive: true)];
        InitSelection();
        subFilterList.Live()?.quality = PartListViewQualityFilterType.All;
    }

    public void Show(PartFilter partFilter, PartSub partRType, PartGridButtonClickMode clickMode, SelectAdditionMsg selectAddtionMsg,
        Action<PartGridButton>? onClick, Action<PartGridButton>? onLongPress = null, int maxSelectCount = 0, Action<DataPart>? onSingleSelectFinish = null)
    {
        selectList.Clear();
        if (clickMode is PartGridButtonClickMode.MultiSelect or PartGridButtonClickMode.Select)
        {
            selectList.maxCount = maxSelectCount;
            selectList.refreshViewList = RefreshSelect;
            selectList.selectReturn = onSingleSelectFinish;
        }

        _addition = selectAddtionMsg;
        _clickMode = clickMode;
        _onClick = onClick;
        _onLongPress = onLongPress;
        viewFilter = new PartWarehouseViewFilter(partFilter, partRType);
        subFilterList.Live()?.Clear();
        ShowSub2();
        _parts = viewFilter.GetParts(subFilterList);
        ShowView(_parts.Count);
        foreach (var type in _types)
            type.Init(this);
        ShowState();
    }

    /// <summary>There may be other parts now. Stays on its page.</summary>
    public void Reload()
    {
        _parts = viewFilter.GetParts(subFilterList);
        ReloadView(_parts.Count);
        ShowState();
    }

    /// <summary>Draws its parts as they are now.</summary>
    public void Refresh()
    {
        ForEach(static (_, frame) => frame.Get<PartGridButton>()!.Refresh());
        ShowState();
    }

    public void ChangeFilter(PartSub type)
    {
        viewFilter.ChangeType(type);
        subFilterList.Live()?.Clear();
        ShowSub2();
        _parts = viewFilter.GetParts(subFilterList);
        ShowView(_parts.Count);
        ShowState();
    }

    public override void OnEnable() => subFilterList.Live()?.onFilterChanged += Reload;
    public override void OnDisable() => subFilterList.Live()?.onFilterChanged -= Reload;

    public override void OnItemShow(int index, SceneObject frame)
    {
        if (index < _parts.Count)
            frame.Get<PartGridButton>()!.Show(_parts[index], _clickMode, selectList, _onClick, _onLongPress, showUserFlagIcon: true);
    }

    private void ShowSub2()
    {
        if (subFilterList.Live() is { } filters)
            PartListViewSubFilterListPanel.ShowSub2(filters.partSub2FilterButtons, viewFilter.partSub);
    }

    private void ShowState()
    {
        foreach (var type in _types)
            type.UpdateState();
        var (count, capacity) = viewFilter.partSub == PartSub.ModuleHero
            ? (WorldData.parts.heroCount, WorldData.totalHeroCapacity)
            : (WorldData.parts.count, WorldData.totalPartCapacity);
        textCapacity.Live()?.text = VaelLocalization.FormatUIDefault("Capacity", count, capacity);
        if (barCapacity.Live() is { } bar)
        {
            bar.fillAmount = capacity > 0 ? (float)count / capacity : 1;
            bar.color = count > capacity ? _overfull : _barColor!.Value;
        }

        goEmpty.Live()?.isActive = _parts.Count == 0;
        goFull.Live()?.isActive = count >= capacity;
        ShowSelection();
    }
}

/// <summary>What a list is for, and the kind of parts that the player looks at.</summary>
public class PartWarehouseViewFilter(PartFilter pf, PartSub partSub)
{
    private const PartFilterType Fixed = PartFilterType.SlotLayer | PartFilterType.Name;

    public readonly PartFilter orignPartFilter = pf;

    /// <summary>False where only one kind of parts will do.</summary>
    public bool enableChangeType => IsOpen(orignPartFilter);

    public PartSub partSub { get; private set; } = IsOpen(pf) ? partSub : PartSub._Error;

    /// <param name="partSub"><see cref="PartSub._Error"/> for all.</param>
    public bool MayShow(PartSub partSub) =>
        enableChangeType && (partSub == PartSub._Error || orignPartFilter.partSub.Length == 0 || orignPartFilter.partSub.Contains(partSub));

    public void ChangeType(PartSub partSub)
    {
        if (MayShow(partSub))
            this.partSub = partSub;
    }

    /// <param name="filters">What the player chose for this list.</param>
    public List<DataPart> GetParts(PartListViewSubFilterListPanel? filters)
    {
        if (!enableChangeType)
            return orignPartFilter.Get();
        var narrowed = orignPartFilter.Copy();
        if (partSub != PartSub._Error)
            narrowed.SetPartSub(partSub);
        filters.Live()?.Narrow(narrowed);
        return narrowed.Get();
    }

    private static bool IsOpen(PartFilter filter) => (filter.type & Fixed) == 0 && filter.partSub.Length != 1;
}

/// <summary>Shows one kind of parts.</summary>
public class PartWarehousePartTypeFilterButton : EngineComponent
{
    private PartWarehouseView? _view;

    /// <summary><see cref="PartSub._Error"/> for all.</summary>
    public PartSub type;

    public SceneObject highlight;
    public Image icon;

    private bool isFixed => !_view!.viewFilter.MayShow(type);

    public override void Awake() => Get<Button>()!.onClick += () =>
    {
        ZTAudioPlayer.PlayOneShot(ZTAudio.UIButtonClick);
        if (_view != null && !isFixed && _view.viewFilter.partSub != type)
            _view.ChangeFilter(type);
    };

    public void Init(PartWarehouseView view)
    {
        _view = view;
        UpdateState();
    }

    public void UpdateState()
    {
        if (_view == null)
            return;
        var isChosen = _view.viewFilter.partSub == type;
        highlight.isActive = isChosen && !isFixed;
        icon.color = Color.white * (isChosen ? 1 : isFixed ? 0.3f : 0.7f);
    }
}
