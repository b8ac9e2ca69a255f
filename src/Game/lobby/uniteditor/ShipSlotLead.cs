/// <summary>A thin line from a place on a page to where that place is on the ship.</summary>
public class ShipSlotLead : EngineComponent
{
    public ZTUnitEditorUnitSlot place;
    public Image line;
    public Color free;

    private Color _taken;

    public override void Awake() => _taken = line.color;

    // The ship and the places come sliding in.
    public override void LateUpdate()
    {
        var slot = place.slot;
        if (slot == null)
        {
            line.enabled = false;
            return;
        }

        var space = place.rect!;
        var (end, area) = (space.FromScreen(Camera.main!.WorldToScreen(slot.transform.position).Flat()), space.rectangle);
        var start = area.center with { X = end.X > area.center.X ? area.max.X : area.min.X };
        line.enabled = true;
        line.color = place.Get() is null ? free : _taken;
        rect!.localPosition = new Vector3(start, 0);
        rect.localAngle = VaelMath.DirToAngle(new Vector3(end - start, 0));
        rect.sizeDelta = rect.sizeDelta with { X = Vector2.Distance(start, end) };
    }
}
