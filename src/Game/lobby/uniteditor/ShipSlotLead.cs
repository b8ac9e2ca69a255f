/// <summary>A thin line from a place on a page to where that place is on the ship.</summary>
public class ShipSlotLead : EngineComponent
{
    public ZTUnitEditorUnitSlot place;
    public Image line;
    public Color free;

    private Color _taken;
    private int _firstFrame;

    public override void Awake() => _taken = line.color;

    public override void OnEnable() => _firstFrame = EngineTime.frame;

    // The ship and the places come sliding in. A new place is arranged among the others only after this.
    public override void LateUpdate()
    {
        var slot = place.slot;
        if (slot == null || EngineTime.frame == _firstFrame)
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
