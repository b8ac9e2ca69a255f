/// <summary>
/// A page about one ship: it stands on its stage, around it its places, kind by kind. Everything on the page listens to these events and changes the
/// ship through these operations.
/// </summary>
public abstract class ZTUnitPage : LobbyPagePanel
{
    private const float UnfoldDelay = 1.5f, RiseHeight = 40, CraneWay = 10;

    private Transform? _stage, _crane;
    private Vector3 _craneRest;

    /// <summary>Marks where on the screen the ship stands.</summary>
    public RectTransform panelUnitModelPosInUI;

    public event Action<int>? onUnitChange;

    /// <summary>The look of the page changes before what is on it.</summary>
    public event Action<SlotLayer>? onSlotLayerChangePre, onSlotLayerChange;

    public event Action? onUnitRecalc;
    public event Action<DataPart>? onPartBeginDrag, onPartEndDrag;

    public int curUnitId { get; private set; }
    public SlotLayer curSlotLayer { get; private set; } = SlotLayer.MainFrame;
    public Slot? curSlot { get; private set; }
    public PartGridDragButton? partDragging { get; private set; }

    public bool inDragging => partDragging != null;

    /// <summary>Guns tell how far they reach.</summary>
    public bool isReachShown { get; set; }

    /// <summary>Whose ships they are.</summary>
    public abstract PlayerData player { get; }

    /// <summary>Whether anything can be changed here.</summary>
    public abstract bool canEdit { get; }

    public CustomUnit? unit => sources.GetCustomUnitSource(curUnitId)?.unit as CustomUnit;

    internal ZT2GenericSourceList sources => (ZT2GenericSourceList)player.sourceList!;

    /// <summary>The ships in the order in which the arrows lead through them.</summary>
    public abstract List<int> unitOrder { get; }

    public override void SceneInit()
    {
        base.SceneInit();
        onUnitChange += _ => ShowModel();
        foreach (var widget in sceneObject.GetAllBelow<IVaelSceneInit>(inactive: true))
            if (!ReferenceEquals(widget, this))
                widget.SceneInit();
    }

    public override void Show(string subWindow, object? data)
    {
        base.Show(subWindow, data);
        if (_stage != null || goWorldObject == null)
            return;
        _stage = goWorldObject.transform.Find("ModelShow");
        _crane = goWorldObject.transform.Find("GantryCrane");
        _craneRest = _crane!.localPosition;
    }

    public override void Hide()
    {
        base.Hide();
        CancelDrag();
        // The lobby hides all pages when it begins.
        if (curUnitId == 0)
            return;
        sources.ShowCustomUnitExclusive(0, null, false);
        sources.ClearAllSimpleUnitSource();
    }

    public virtual void UnitChange(int unitId, SlotLayer slotLayer, bool init = false)
    {
        curUnitId = unitId;
        curSlot = null;
        curSlotLayer = slotLayer;
        onUnitChange?.Invoke(unitId);
        onSlotLayerChangePre?.Invoke(slotLayer);
        onSlotLayerChange?.Invoke(slotLayer);
    }

    /// <summary>Also shows everything anew when the layer stays.</summary>
    public virtual void SlotLayerChange(SlotLayer slotLayer, bool init = false)
    {
        curSlot = null;
        curSlotLayer = slotLayer;
        onSlotLayerChangePre?.Invoke(slotLayer);
        onSlotLayerChange?.Invoke(slotLayer);
    }

    public void SlotChange(Slot slot) => curSlot = slot;

    /// <summary>Parts or levels of the ship have changed.</summary>
    public void UnitRecalc()
    {
        VaelFacade.instance.SendMessageCommand(new CoreMessage.CustomUnitModifyMessage(curUnitId));
        onUnitRecalc?.Invoke();
    }

    public void BeginDrag(PartGridDragButton button)
    {
        partDragging = button;
        onPartBeginDrag?.Invoke(button.partData!);
    }

    public void EndDrag(DataPart part)
    {
        onPartEndDrag?.Invoke(part);
        partDragging = null;
    }

    public void CancelDrag()
    {
        if (partDragging.Live() is { } button)
        {
            onPartEndDrag?.Invoke(button.partData!);
            button.CancelDrag();
        }

        partDragging = null;
    }

    private void ShowModel()
    {
        if (_stage == null)
            return;
        sources.ShowCustomUnitExclusive(curUnitId, _stage, true, UnfoldDelay);
        ZTAudioPlayer.PlayOneShot(ZTAudio.UnitSelect);
        Tween.Stop(_crane!);
        _crane!.localPosition = _craneRest;
        Tween.MoveLocalY(_crane, _craneRest.Y + CraneWay, 2).Delay(1).Loop(LoopMode.ThereAndBack, 2).Unscaled();

        var place = StagePlace();
        Tween.Stop(_stage);
        _stage.position = place with { Y = place.Y - RiseHeight };
        Tween.MoveY(_stage, place.Y, 1.5f).Ease(Ease.OutCircular).Unscaled();
    }

    /// <summary>The ship stands behind its mark, however tall the window is.</summary>
    private Vector3 StagePlace()
    {
        var screen = panelUnitModelPosInUI.ToScreen(panelUnitModelPosInUI.position.Flat());
        return Camera.main!.ScreenToWorld(new Vector3(screen, 0)) with { Z = 0 };
    }
}

/// <summary>Something on a page about a ship.</summary>
public abstract class UnitPageWidget : VaelSceneLoadComponent
{
    protected ZTUnitPage page { get; private set; } = null!;

    public override void SceneInit() => page = GetAbove<ZTUnitPage>()!;
}
