/// <summary>A place in the fleet. Its ship stands in the world behind it.</summary>
public class ZTFleetUseEditorInUseSlot : EngineComponent, IDrop, IPointerClick, IZT2FleetItemSlot
{
    private const float GrowTime = 0.25f, Grown = 1.03f, UnfoldTime = 0.7f;

    public SceneObject? panelEmpty;
    public Image lit;
    public GenericType type = GenericType.CustomUnit;

    /// <summary>From 1 on.</summary>
    public int slotId;

    public SceneObject dragButton;

    public ZTFleetUseEditorItemDragButton itemButton { get; private set; } = null!;

    public override void Awake()
    {
        itemButton = dragButton.Copy(transform).Get<ZTFleetUseEditorItemDragButton>()!;
        itemButton.rect!.Fill();
        itemButton.Init(this);
        lit.enabled = false;
    }

    public override void OnEnable()
    {
        ZTFleetUseEditorUIEvent.onItemTypeChange += OnItemTypeChange;
        ZTFleetUseEditorUIEvent.onBeginDrag += OnShipLifted;
        ZTFleetUseEditorUIEvent.onEndDrag += OnShipDropped;
    }

    public override void OnDisable()
    {
        ZTFleetUseEditorUIEvent.onItemTypeChange -= OnItemTypeChange;
        ZTFleetUseEditorUIEvent.onBeginDrag -= OnShipLifted;
        ZTFleetUseEditorUIEvent.onEndDrag -= OnShipDropped;
    }

    public ZT2GenericSource? Get() => itemButton.source;

    public void TakeOut()
    {
        ZTFleetUseEditorUIEvent.SetUnuse(type, slotId);
        Refresh();
    }

    public void PutIn(ZT2GenericSource partData)
    {
        ZTFleetUseEditorUIEvent.SetUse(type, slotId, partData);
        ZTFleetUseEditorUIEvent.worldObject.Live()?.Show(slotId - 1, partData, rises: true);
        Refresh();
        itemButton.ShowPlateLater(ShipStage.RiseTime + UnfoldTime);
    }

    /// <summary>The list shows what may come here.</summary>
    public void OnPointerClick(PointerEvent eventData)
    {
        ZTAudioPlayer.PlayOneShot(ZTAudio.UIButtonClick);
        ZTFleetUseEditorUIEvent.ChangeItemType(type);
    }

    public void OnDrop(PointerEvent eventData)
    {
        var ship = eventData.dragged.Live()?.Get<ZTFleetUseEditorItemDragButton>();
        if (ship == null || !ship.inDragging || ship == itemButton || ship.source!.type != type)
            return;
        var (from, arrived, left) = (ship.itemSlot, ship.source, Get());
        if (!ZTFleetUseEditorUIEvent.DropCheck(false, type, slotId, arrived, out var why))
        {
            ship.Drop(isCancelDrop: true);
            ZTFleetUseEditorItemDragButton.Refuse(why, rect!, ZTAudio.UICancel);
            return;
        }

        ship.Drop(isCancelDrop: false);
        PutIn(arrived);
        if (left is null or { isEmpty: true })
            from.TakeOut();
        else
            from.PutIn(left);
        ZTAudioPlayer.PlayOneShot(ZTAudio.UnitUse);
    }

    internal void ShowShip(ZT2GenericSource? ship) => ZTFleetUseEditorUIEvent.worldObject.Live()?.Show(slotId - 1, ship);

    private void Refresh()
    {
        var ship = ZTFleetUseEditorUIEvent.GetInUseSource(type, slotId);
        itemButton.Show(ship);
        panelEmpty.Live()?.isActive = ship is null or { isEmpty: true };
    }

    private void OnItemTypeChange(GenericType kind) => Refresh();

    private void OnShipLifted(ZT2GenericSource ship) => Light(ship.type == type && ship != Get(), Grown);
    private void OnShipDropped(ZT2GenericSource ship) => Light(false, 1);

    private void Light(bool isLit, float size)
    {
        lit.enabled = isLit;
        Tween.Scale(lit.transform, isLit ? size : 1, GrowTime).Unscaled();
    }
}
