/// <summary>The ships that are in no place of the fleet, the strongest first; or the craft that ships launch, which are only to be looked at here.</summary>
public class ZTFleetUseEditorItemListView : VaelPageGridView
{
    public Text? textCapacity;

    /// <summary>Shown when all ships fly.</summary>
    public SceneObject? panelEmpty;

    private List<ZT2GenericSource> _sources = [];

    private static GenericType kind => ZTFleetUseEditorUIEvent.curItemType;
    private static bool isCraft => kind == GenericType.SimpleUnit;

    public override void OnEnable()
    {
        ZTFleetUseEditorUIEvent.onItemTypeChange += OnItemTypeChange;
        ZTFleetUseEditorUIEvent.onUnitFilterChange += OnUnitFilterChange;
    }

    public override void OnDisable()
    {
        ZTFleetUseEditorUIEvent.onItemTypeChange -= OnItemTypeChange;
        ZTFleetUseEditorUIEvent.onUnitFilterChange -= OnUnitFilterChange;
    }

    public override void OnItemShow(int index, SceneObject frame)
    {
        if (index < _sources.Count)
            frame.Get<ZTFleetUseEditorItemListSlot>()!.itemButton.Show(_sources[index]);
    }

    public override void OnGridFrameInit(SceneObject frame) => frame.Get<ZTFleetUseEditorItemListSlot>()!.view = this;

    public virtual void Reload()
    {
        FillSource();
        ReloadView(_sources.Count);
    }

    public virtual void Refresh() => RefreshView();

    private static IEnumerable<ZT2GenericSource> FreeShips() =>
        (ZT2GenericSourceList.own?.strongestFirst ?? []).Where(ship => !ZTFleetUseEditorUIEvent.IsInUse(ship));

    private static IEnumerable<ZT2GenericSource> Craft() =>
        from craft in WorldData.units.allUnitArray
        where FleetFilterButton.IsOf(ZTFleetUseEditorUIEvent.curUnitFilter, craft.name)
        orderby craft.research?.sort
        select ZT2GenericSourceList.own!.GetCraft(craft.name);

    private void OnItemTypeChange(GenericType kind)
    {
        FillSource();
        ShowView(_sources.Count);
    }

    private void OnUnitFilterChange(FleetUnitFilter filter) => OnItemTypeChange(kind);

    private void FillSource()
    {
        _sources = kind switch
        {
            GenericType.CustomUnit => [.. FreeShips()],
            GenericType.SimpleUnit => [.. Craft()],
            _ => [],
        };
        if (kind is not (GenericType.CustomUnit or GenericType.SimpleUnit))
            VaelLog.Error($"ZTFleetUseEditorItemListView._FillSource Error : GenericType not support : {kind}");
        panelEmpty.Live()?.isActive = _sources.Count == 0 && kind == GenericType.CustomUnit;
        if (textCapacity == null)
            return;
        var (count, most) = isCraft
            ? (WorldData.units.allUnitArray.Count(craft => craft.isUnlock), WorldData.units.allUnitArray.Length)
            : (ZTWorldData.customUnits.all.Count, ZTWorldData.totalCustomUnitCapacity);
        var shown = count > most ? TextUtils.ErrorText($"{count}") : $"{count}";
        textCapacity.text = VaelLocalization.FormatUI("Lobby", isCraft ? "CraftCount" : "ShipCount", $"{shown} / {most}");
    }
}

/// <summary>A place in that list.</summary>
public class ZTFleetUseEditorItemListSlot : EngineComponent, IZT2FleetItemSlot
{
    public SceneObject dragButton;

    internal ZTFleetUseEditorItemListView view = null!;

    public ZTFleetUseEditorItemDragButton itemButton { get; private set; } = null!;

    public override void Awake()
    {
        itemButton = dragButton.Copy(transform).Get<ZTFleetUseEditorItemDragButton>()!;
        itemButton.rect!.Fill();
        itemButton.Init(this);
    }

    public ZT2GenericSource? Get() => itemButton.source;
    public void TakeOut() => view.Reload();
    public void PutIn(ZT2GenericSource partData) => view.Reload();
}

/// <summary>Takes ships out of the fleet: drop them on the list.</summary>
public class ZTFleetUseEditorItemListDrop : EngineComponent, IDrop
{
    private const float PulseTime = 0.7f, Faint = 0.1f;

    public ZTFleetUseEditorItemListView view;
    public Image imageDropHighlight;
    public SceneObject panelDropTips;

    private float _highlightAlpha;

    public override void Awake()
    {
        _highlightAlpha = imageDropHighlight.color.a;
        Light(false);
    }

    public override void OnEnable()
    {
        ZTFleetUseEditorUIEvent.onBeginDrag += OnShipLifted;
        ZTFleetUseEditorUIEvent.onEndDrag += OnShipDropped;
    }

    public override void OnDisable()
    {
        ZTFleetUseEditorUIEvent.onBeginDrag -= OnShipLifted;
        ZTFleetUseEditorUIEvent.onEndDrag -= OnShipDropped;
    }

    public void OnDrop(PointerEvent eventData)
    {
        var ship = eventData.dragged.Live()?.Get<ZTFleetUseEditorItemDragButton>();
        if (ship == null || !ship.inDragging)
            return;
        var (from, left) = (ship.itemSlot, ship.source!);
        if (!ZTFleetUseEditorUIEvent.DropCheck(true, left.type, 0, left, out var why))
        {
            ship.Drop(isCancelDrop: true);
            ZTFleetUseEditorItemDragButton.Refuse(why, rect!, ZTAudio.UICancel);
            return;
        }

        ship.Drop(isCancelDrop: false);
        if (ZTFleetUseEditorUIEvent.IsInUse(left))
        {
            from.TakeOut();
            ZTAudioPlayer.PlayOneShot(ZTAudio.UnitUse);
        }

        view.Reload();
    }

    private void OnShipLifted(ZT2GenericSource ship) => Light(true);
    private void OnShipDropped(ZT2GenericSource ship) => Light(false);

    private void Light(bool isLit)
    {
        panelDropTips.isActive = isLit;
        Tween.Stop(imageDropHighlight);
        imageDropHighlight.color = imageDropHighlight.color.WithAlpha(_highlightAlpha);
        imageDropHighlight.enabled = isLit;
        if (isLit)
            Tween.Fade(imageDropHighlight, Faint, PulseTime).Loop(LoopMode.ThereAndBack).Unscaled();
    }
}
