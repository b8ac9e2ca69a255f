/// <summary>Shows one kind of places, or the ship as a whole.</summary>
public class ZTUnitEditorSlotLayerButton : UnitPageWidget
{
    private Color _iconColor;

    public SlotLayer slotLayer;
    public SceneObject imageHighlight;
    public Image imageIcon;

    public override void Awake() => Get<Button>()!.onClick += () =>
    {
        if (page.inDragging || page.canEdit && GlobalTutorial.TestWindowDisable(name, rect!))
            return;
        ZTAudioPlayer.PlayOneShot(ZTAudio.UIButtonClick);
        if (page.curSlotLayer != slotLayer)
            page.SlotLayerChange(slotLayer);
    };

    public override void SceneInit()
    {
        base.SceneInit();
        _iconColor = imageIcon.color;
        page.onSlotLayerChange += layer =>
        {
            imageHighlight.isActive = layer == slotLayer;
            imageIcon.color = layer == slotLayer ? _iconColor : _iconColor * 0.5f;
        };
    }
}
