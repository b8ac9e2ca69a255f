/// <summary>Two panels with all values of the ship. They make room for its places, unless the player wants them there.</summary>
public class ZTUnitEditorUnitAttrListPanel : UnitPageWidget
{
    private const float Seconds = 0.15f, Gap = 10;

    /// <summary>Heights of the panels: below the ship's places, and clear of what the adjutant says on the first visit.</summary>
    private const float BelowPlaces = -66, Free = 200;

    private bool _manualCtrl;

    // A touch on a panel closes both, one on a handle brings them back.
    public Button buttonLeftPanel, buttonRightPanel, buttonLeft, buttonRight;

    /// <summary>On panels that lie over the ship's places.</summary>
    public List<SceneObject> signs;

    /// <summary>Values below the ship that the panels tell as well. They rest where the panels hide nothing, and stay open.</summary>
    public List<SceneObject> repeated;

    public bool showState { get; private set; } = true;

    private bool isWhole => page.curSlotLayer == SlotLayer.MainFrame;

    public override void Awake()
    {
        foreach (var panel in (Button[])[buttonLeftPanel, buttonRightPanel])
            panel.onClick += () => Choose(false);
        foreach (var handle in (Button[])[buttonLeft, buttonRight])
            handle.onClick += () => Choose(true);
    }

    public override void SceneInit()
    {
        base.SceneInit();
        page.onSlotLayerChange += layer =>
        {
            foreach (var value in repeated)
            {
                value.isActive = layer != SlotLayer.MainFrame;
                // It has slept while the ship changed.
                if (value.isActive && page.unit is var ship && ship != null)
                    value.Broadcast("MC_Show", ship);
            }

            Slide(_manualCtrl ? showState : isWhole);
            TakeEscape();
        };
    }

    public void Open() => Slide(true);
    public void Close() => Slide(false);

    private void Choose(bool open)
    {
        ZTAudioPlayer.PlayOneShot(ZTAudio.UIButtonClick);
        _manualCtrl = open != isWhole;
        Slide(open);
        TakeEscape();
        // The adjutant's words stand where the panels come.
        if (open && !isWhole)
            VaelUIGuide.instance.Live()?.HideText();
    }

    /// <summary>Over the ship's places any touch closes the panels; where they hide nothing, values explain themselves.</summary>
    private void Settle()
    {
        foreach (var panel in (Button[])[buttonLeftPanel, buttonRightPanel])
        {
            panel.GetBelow<CanvasGroup>()!.blocksPointer = isWhole;
            panel.rect!.anchoredPosition = panel.rect.anchoredPosition with { Y = isWhole ? Free : BelowPlaces };
        }

        foreach (var sign in signs)
            sign.isActive = !isWhole;
    }

    /// <summary>Where the panels hide nothing there is nothing to close.</summary>
    private void TakeEscape()
    {
        if (showState && !isWhole)
            Unfolded.Add(this, () => Choose(false));
        else
            Unfolded.Remove(this);
    }

    private void Slide(bool open)
    {
        // Panels that leave do so from where they are.
        if (open)
            Settle();
        if (showState == open)
            return;
        showState = open;
        Move(buttonLeftPanel, open ? 0 : -buttonLeftPanel.rect!.size.X);
        Move(buttonRightPanel, open ? 0 : buttonRightPanel.rect!.size.X);
        Move(buttonLeft, open ? -Gap - buttonLeft.rect!.size.X : 0);
        Move(buttonRight, open ? Gap + buttonRight.rect!.size.X : 0);
    }

    private static void Move(Button what, float to)
    {
        Tween.Stop(what.rect!);
        Tween.SlideX(what.rect!, to, Seconds).Ease(Ease.Linear).Unscaled();
    }
}
