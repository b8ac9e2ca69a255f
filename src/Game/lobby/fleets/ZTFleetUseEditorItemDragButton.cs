/// <summary>A place that can hold a ship: one of the fleet, or one of the list.</summary>
public interface IZT2FleetItemSlot
{
    ZT2GenericSource? Get();

    /// <summary>The ship has left.</summary>
    void TakeOut();

    /// <summary>This one has come.</summary>
    void PutIn(ZT2GenericSource partData);
}

/// <summary>The ship of a place, to be touched or dragged. While it is dragged it flies above everything else.</summary>
public class ZTFleetUseEditorItemDragButton : EngineComponent, IPointerClick, IBeginDrag, IDrag, IEndDrag
{
    private const float HintTime = 15, FlightTime = 0.25f;

    private static ZTFleetUseEditorItemDragButton? _lifted;

    public SceneObject? stateInDraggingPanel, stateInSlotPanel;
    public ShipPicture picture;

    private Transform _orignParent = null!;
    private Vector3 _home;

    /// <summary>Nobody took it: it is on its way home.</summary>
    private bool _isReturning;

    private CanvasGroup _cg = null!;

    public bool inDragging { get; private set; }
    public ZT2GenericSource? source { get; private set; }
    public IZT2FleetItemSlot itemSlot { get; private set; } = null!;

    private bool isEmpty => source is null or { isEmpty: true };

    public void Init(IZT2FleetItemSlot srcSlot)
    {
        itemSlot = srcSlot;
        _cg = sceneObject.Need<CanvasGroup>();
        ShowEmpty();
    }

    public void Show(ZT2GenericSource? source)
    {
        if (_isReturning)
            ComeHome();
        this.source = source ?? ZT2GenericSource.EMPTY;
        _cg.blocksPointer = !isEmpty;
        SetState();
    }

    public void ShowEmpty() => Show(null);

    public virtual void OnPointerClick(PointerEvent eventData)
    {
        if (inDragging || isEmpty)
            return;
        ZTAudioPlayer.PlayOneShot(ZTAudio.UIButtonClick);
        ShowItsKind();
        GenericUnitInfoPopupWindowHelper.ShowPopupWindow(source!, VaelPopupWindowHelper.GetPopupScreenPointAutoUpperOrLower(out var upper, rect!), upper, this,
            onUnitModified: () => stateInSlotPanel.Live()?.Broadcast("MC_Show", source));
    }

    public virtual void OnBeginDrag(PointerEvent eventData)
    {
        if (isEmpty)
        {
            ZTAudioPlayer.PlayOneShot(ZTAudio.UIError);
            eventData.isDragging = false;
            return;
        }

        if (!ZTFleetUseEditorUIEvent.DragCheck(source!, out var why))
        {
            eventData.isDragging = false;
            Refuse(why, rect!, ZTAudio.UIError);
            return;
        }

        ShowItsKind();
        ZTAudioPlayer.PlayOneShot(ZTAudio.UnitSelect);
        _cg.blocksPointer = false;
        ZTFleetUseEditorUIEvent.BeginDrag(source!);
        inDragging = true;
        _lifted = this;
        _orignParent = transform.parent!;
        _home = transform.position;
        transform.SetParent(LobbyUI.instance!.rootUI);
        transform.ToLast();
        SetState();
        OnDrag(eventData);
    }

    public virtual void OnDrag(PointerEvent eventData)
    {
        if (!inDragging)
            return;
        var at = GetAbove<Canvas>()!.ScreenToWorld(eventData.position);
        transform.position = at.WithDepth(transform.position.Z);
    }

    public virtual void OnEndDrag(PointerEvent eventData)
    {
        if (!inDragging)
            return;
        ZTAudioPlayer.PlayOneShot(ZTAudio.UICancel);
        Drop(isCancelDrop: true);
    }

    /// <summary>Called by whoever takes the ship, or sends it home.</summary>
    public virtual void Drop(bool isCancelDrop)
    {
        if (!inDragging)
            return;
        inDragging = false;
        ZTFleetUseEditorUIEvent.EndDrag(source!);
        if (!isCancelDrop)
        {
            ComeHome();
            return;
        }

        _isReturning = true;
        Tween.Move(transform, _home, FlightTime).Ease(Ease.OutCubic).Unscaled().Then(() =>
        {
            ComeHome();
            // The page may have closed meanwhile, and the ship stands on another one.
            if (sceneObject.isActiveInScene)
                SetState();
        });
    }

    /// <summary>The ship in the player's hand goes home.</summary>
    internal static void CancelDrag() => _lifted.Live()?.Drop(isCancelDrop: true);

    /// <summary>Whoever touches a ship of the fleet wants to see those that could take its place.</summary>
    private void ShowItsKind()
    {
        if (itemSlot is ZTFleetUseEditorInUseSlot)
            ZTFleetUseEditorUIEvent.ChangeItemType(source!.type);
    }

    private void ComeHome()
    {
        _isReturning = false;
        Tween.Stop(transform);
        transform.SetParent(_orignParent);
        rect!.Fill();
        _cg.blocksPointer = true;
    }

    internal void ShowPlateLater(float seconds)
    {
        if (stateInSlotPanel != null)
            Tween.Fade(stateInSlotPanel.Need<CanvasGroup>(), 1, 0.2f).From(0).Delay(seconds).Unscaled();
    }

    internal static void Refuse(string why, RectTransform where, ZTAudio sound)
    {
        ZTAudioPlayer.PlayOneShot(sound);
        VaelPopupTextWindow.ShowMsg(why, VaelPopupWindowHelper.GetPopupScreenPoint(where, Vector2.Zero), HintTime);
        VaelPopupTextWindow.inst.Live()?.OutlastTouch();
    }

    private void SetState()
    {
        stateInDraggingPanel.Live()?.isActive = inDragging;
        stateInSlotPanel.Live()?.isActive = !inDragging && !isEmpty;
        (itemSlot as ZTFleetUseEditorInUseSlot).Live()?.ShowShip(inDragging ? null : source);
        if (inDragging)
            picture.Show(source);
        if (stateInSlotPanel != null && stateInSlotPanel.isActive)
            stateInSlotPanel.Broadcast("MC_Show", source);
    }
}
