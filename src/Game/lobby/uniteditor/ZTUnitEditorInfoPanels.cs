/// <summary>Hands the ship to everything below that shows something of it.</summary>
public class ZTUnitEditorUnitInfoPanel : UnitPageWidget
{
    public override void SceneInit()
    {
        base.SceneInit();
        page.onSlotLayerChange += _ => Show();
        page.onUnitRecalc += Show;
    }

    private void Show()
    {
        if (page.unit is var ship && ship != null)
            sceneObject.Broadcast("MC_Show", ship);
    }
}

/// <summary>What can be done with the hull and the ship as a whole.</summary>
public class ZTUnitEditorMainFrameInfoPanel : UnitPageWidget
{
    private OperButtonInfo[] _operations = [];

    public PartInfoPanel partInfoPanel;

    public override void SceneInit()
    {
        base.SceneInit();
        _operations = page is ZTUnitEditorPage yard
            ?
            [
                new PartInfoOperButtonInfoMainFrameInfoShow(_ => Changed(), _ => yard.LeaveShip(page.curUnitId)),
                new PartInfoOperButtonInfoStarUp(_ => Changed()),
                new PartInfoOperButtonInfoLevel(1, _ => Changed()), new PartInfoOperButtonInfoUpgradeAll(_ => Changed()),
            ]
            : [new PartInfoOperButtonInfoMainFrameInfoShowPVP()];
        page.onSlotLayerChange += layer =>
        {
            if (layer == SlotLayer.MainFrame && page.unit is var ship && ship != null)
                partInfoPanel.ShowPVPView(page.player, ship.rootPart!.dataPart!, null, _operations, PartInfoShowFlag.MinAttribute);
        };
    }

    private void Changed()
    {
        partInfoPanel.sceneObject.Broadcast(nameof(OperButton.MC_OperButtonClickRefresh));
        page.UnitRecalc();
    }
}
