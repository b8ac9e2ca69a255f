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

    /// <summary>The first one below this object where a template names none.</summary>
    public PartInfoPanel? partInfoPanel { get => field.Live() ?? GetBelow<PartInfoPanel>(inactive: true); set; }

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
                partInfoPanel.Live()?.ShowPVPView(page.player, ship.rootPart!.dataPart!, null, _operations, PartInfoShowFlag.MinAttribute);
        };
    }

    private void Changed()
    {
        partInfoPanel.Live()?.sceneObject.Broadcast(nameof(OperButton.MC_OperButtonClickRefresh));
        page.UnitRecalc();
    }
}
