/// <summary>Shown when the ship has no place of the kind that is looked at.</summary>
public class ZTUnitEditorNoPlaces : UnitPageWidget
{
    public override void SceneInit()
    {
        base.SceneInit();
        page.onSlotLayerChange += layer => sceneObject.isActive = layer != SlotLayer.MainFrame && page.unit is var ship && ship != null
            && !ship.rootPart!.sceneObject.GetAllBelow<Slot>().Exists(slot => slot.ShowInLayer(layer));
    }
}

/// <summary>The places of one side of the ship. They slide in when their kind is looked at.</summary>
public class ZTUnitEditorUnitPartList : UnitPageWidget
{
    private const float Way = 350, Seconds = 0.2f;

    private float _rest;

    public SlotListUIPosition showPosition;

    /// <summary>Which kinds stand on this side.</summary>
    public SlotList[] listTypes = [];

    public SceneObject slotTemplate;

    private RectTransform own => rect!;
    private float away => _rest + (showPosition == SlotListUIPosition.Left ? -Way : Way);

    public override void SceneInit()
    {
        base.SceneInit();
        _rest = own.anchoredPosition.X;
        own.anchoredPosition = own.anchoredPosition with { X = away };
        page.onSlotLayerChange += Show;
    }

    private void Show(SlotLayer layer)
    {
        Tween.Stop(own);
        if (!listTypes.Any(list => SlotListHelper.IsInLayer(layer, list)) || page.unit is var unit && unit == null)
        {
            Tween.SlideX(own, away, Seconds).Unscaled().Then(transform.Clear);
            return;
        }

        transform.Clear();
        var root = unit!.rootPart!;
        foreach (var slot in Slots(root, layer))
            transform.Add<ZTUnitEditorUnitSlot>(slotTemplate).Set(page, slot, page.canEdit && !slot.IsUnlock(root.star, root.level));
        Tween.SlideX(own, _rest, Seconds).Unscaled();
    }

    private IEnumerable<Slot> Slots(Part hull, SlotLayer layer) =>
        from slot in hull.sceneObject.GetAllBelow<Slot>()
        where listTypes.Any(list => SlotListHelper.IsInLayer(layer, list) && slot.ShowInList(list, showPosition))
        orderby slot.slotEnable
        select slot;
}
