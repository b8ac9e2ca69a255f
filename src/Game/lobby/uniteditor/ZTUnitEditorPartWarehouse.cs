/// <summary>The parts that fit the places which are looked at, to be dragged there.</summary>
public class ZTUnitEditorPartWarehouseView : VaelPageGridView, IVaelSceneInit
{
    private const int RowLength = 5;

    private readonly PartFilter _filter = new();
    private ZTUnitPage _page = null!;
    private List<DataPart> _parts = [];
    private SlotLayer _slotLayer = SlotLayer.MainFrame;

    public CanvasGroup canvasGroup;
    public Text textCapacity;
    public PartListViewSubFilterListPanel subFilterList;

    /// <summary>Shown instead of parts when none fits. Below a single row there is room for how they get onto the ship.</summary>
    public Text textEmpty;

    private bool isOpen => _slotLayer != SlotLayer.MainFrame;

    public void SceneInit()
    {
        _page = GetAbove<ZTUnitPage>()!;
        _page.onSlotLayerChange += ShowLayer;
        subFilterList.onFilterChanged += ShowAnew;
    }

    /// <summary>Other parts may fit now. Stays on its page.</summary>
    public void Reload()
    {
        if (!isOpen)
            return;
        Query();
        ReloadView(_parts.Count);
        ShowState();
    }

    /// <summary>What fits a place. Whatever else was chosen gives way if it would leave nothing.</summary>
    public void ShowFor(PartSub kind)
    {
        subFilterList.partSubFilter = kind;
        if (!isEmpty)
            return;
        subFilterList.partSub2Filter = "";
        subFilterList.partCategoryMain = "";
    }

    /// <summary>Draws its parts as they are now.</summary>
    public void Refresh()
    {
        if (!isOpen)
            return;
        ForEach(static (_, frame) => frame.Get<ZTUnitEditorPartWarehouseSlot>()!.partGridButton.Refresh());
        ShowState();
    }

    /// <summary>The picture of the first such part on this page, for the guide.</summary>
    public SceneObject? Find(string partName)
    {
        SceneObject? found = null;
        ForEach((i, frame) =>
        {
            if (found == null && _parts[i].name == partName)
                found = frame.Get<ZTUnitEditorPartWarehouseSlot>()!.partGridButton.sceneObject;
        });
        return found;
    }

    public override void OnClickPrevPage()
    {
        if (!_page.inDragging)
            base.OnClickPrevPage();
    }

    public override void OnClickNextPage()
    {
        if (!_page.inDragging)
            base.OnClickNextPage();
    }

    public override void OnGridFrameInit(SceneObject frame) => frame.Get<ZTUnitEditorPartWarehouseSlot>()!.Init(_page, this);

    public override void OnItemShow(int index, SceneObject frame)
    {
        if (index < _parts.Count)
            frame.Get<ZTUnitEditorPartWarehouseSlot>()!.partGridButton.Show(_parts[index], showUserFlagIcon: true);
    }

    private void ShowLayer(SlotLayer layer)
    {
        var isNew = layer != _slotLayer;
        _slotLayer = layer;
        if (!isOpen)
            return;
        if (isNew)
            subFilterList.Clear();
        ShowAnew();
        if (!isNew)
            return;
        Tween.Fade(canvasGroup, 1, 0.2f).From(0).Unscaled();
        ForEach(static (_, frame) => Tween.Scale(frame.transform, 1, 0.3f).From(new Vector2(0)).Unscaled());
    }

    /// <summary>From the first page on, where the best parts are.</summary>
    private void ShowAnew()
    {
        if (!isOpen)
            return;
        Query();
        ShowView(_parts.Count);
        ShowState();
    }

    private void Query()
    {
        subFilterList.Narrow(All());
        _parts = _filter.Get();
    }

    /// <summary>Whatever of this layer lies in the store, before the player's own choice.</summary>
    private PartFilter All() => _filter.Clear().SetSlotLayer(_slotLayer).SetOnlyNoInstall(true);

    /// <summary>Whether nothing in it fits what is looked at.</summary>
    public bool isEmpty => _parts.Count == 0;

    private void ShowState()
    {
        var (words, count, capacity) = _slotLayer == SlotLayer.ModuleHero
            ? ("StoreOfCaptains", WorldData.parts.heroCount, WorldData.totalHeroCapacity)
            : ("Store", WorldData.parts.count, WorldData.totalPartCapacity);
        textCapacity.text = VaelLocalization.FormatUIType("UnitEditor", words,
            count < capacity ? $"{count} / {capacity}" : $"{TextUtils.ErrorText($"{count}")} / {capacity}");
        textEmpty.text = Note();
    }

    private string Note() =>
        !HasPlace() ? VaelLocalization.GetUI("UnitEditor", "NoPlaces")
        : !isEmpty ? _parts.Count <= RowLength ? VaelLocalization.GetUI("PartInfo", _slotLayer == SlotLayer.ModuleHero ? "DragCaptain" : "DragHint") : ""
        : _slotLayer == SlotLayer.ModuleHero ? VaelLocalization.GetUI("CaptainStore", "Nobody")
        : VaelLocalization.GetUI("PartInfo", All().Has() ? "NoneFits" : "NoParts");

    private bool HasPlace()
    {
        var hull = _page.unit.Live()?.rootPart;
        return hull == null || hull.sceneObject.GetAllBelow<Slot>(inactive: true).Exists(slot => slot.ShowInLayer(_slotLayer));
    }
}

/// <summary>Takes parts off the ship: they are dropped on the store.</summary>
public class ZTUnitEditorPartWarehouseDrop : VaelComponent, IVaelSceneInit, IDrop
{
    private ZTUnitPage _page = null!;

    public ZTUnitEditorPartWarehouseView view;

    /// <summary>Shown while a part is dragged.</summary>
    public SceneObject imageDropHighlight, panelDropTips;

    /// <summary>Gives way to the tips.</summary>
    public SceneObject panelFilter;

    public void SceneInit()
    {
        _page = GetAbove<ZTUnitPage>()!;
        _page.onPartBeginDrag += _ => ShowTips(true);
        _page.onPartEndDrag += _ => ShowTips(false);
        ShowTips(false);
    }

    public virtual void OnDrop(PointerEvent eventData)
    {
        if (PartGridDragButton.From(eventData) is not var (dragged, part))
            return;
        if (dragged.srcSlot.slot.Live() is { isCaptainHero: true })
        {
            Explain.Refuse(dragged.rect!, "CaptianRemoveForbid");
            return;
        }

        dragged.Drop();
        if (!part.isInstalled)
        {
            ZTAudioPlayer.PlayOneShot(ZTAudio.UICancel);
            return;
        }

        PartFitting.Uninstall(part, _page.unit!);
        dragged.srcSlot.Take();
        _page.UnitRecalc();
        view.Reload();
        ZTAudioPlayer.PlayOneShot(ZTAudio.PartRemove);
    }

    private void ShowTips(bool yes) => (imageDropHighlight.isActive, panelDropTips.isActive, panelFilter.isActive) = (yes, yes, !yes);
}

/// <summary>The filters of the store: its kinds are those of the places which are looked at.</summary>
public class ZTUnitEditorPartFilterListPanel : PartListViewSubFilterListPanel, IVaelSceneInit
{
    public PartListViewSubFilterButton[] partSubFilterButtons = [];

    public void SceneInit() => GetAbove<ZTUnitPage>()!.onSlotLayerChange += layer =>
    {
        var kinds = SlotLayerHelper.SlotLayerToSub(layer);
        for (var i = 0; i < partSubFilterButtons.Length; i++)
            partSubFilterButtons[i].Init(kinds.Length > 1 && i < kinds.Length ? kinds[i] : PartSub._Error, hasPicture: kinds.Length < 3);
        ShowSub2(partSub2FilterButtons, kinds);
        LayoutRebuild();
    };
}

/// <summary>One part of the store.</summary>
public class ZTUnitEditorPartWarehouseSlot : EngineComponent, IPartSlot
{
    private ZTUnitEditorPartWarehouseView _view = null!;

    public PartGridDragButton partGridButton;

    public Slot? slot => null;

    public void Init(ZTUnitPage page, ZTUnitEditorPartWarehouseView view)
    {
        _view = view;
        var cards = new PartCardOpener(view.Refresh, view.Reload);
        partGridButton.Init(page, cell => cards.Show(cell), this);
    }

    public DataPart? Get() => partGridButton.partData;
    public void Take() => _view.Reload();
    public void Put(DataPart part) => _view.Reload();
}
