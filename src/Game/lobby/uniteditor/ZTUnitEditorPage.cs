/// <summary>The yard: the player fits out one ship after the other. Changes count at once; the server hears of them soon after the last one.</summary>
public class ZTUnitEditorPage : ZTUnitPage
{
    /// <summary>Seconds until changes are sent. Whoever closes the window here keeps what he has built.</summary>
    private const float SendDelay = 1;

    /// <summary>The player has gone on to another ship or other places, and comes back to them.</summary>
    public const string SubWindow_TargetChanged = "SubWindow_TargetChanged";

    public static ZTUnitEditorPage? instance;

    // One of them shows: the ship as a whole, or the parts that fit.
    public SceneObject panelUnitInfo, panelPartWarehouse;

    public ZTUnitEditorPartWarehouseView partWarehouseView;

    public override PlayerData player => WorldData.player;
    public override bool canEdit => true;

    public override List<int> unitOrder => [.. sources.strongestFirst.Select(ship => ship.id)];

    public override void Awake() => instance = this;

    public override void SceneInit()
    {
        onSlotLayerChangePre += layer => (panelUnitInfo.isActive, panelPartWarehouse.isActive) = (layer == SlotLayer.MainFrame, layer != SlotLayer.MainFrame);
        onUnitRecalc += () =>
        {
            Tween.Stop(this);
            Tween.After(SendDelay, WorldData.customUnits.LazyPush).For(this).Unscaled();
        };
        base.SceneInit();
    }

    public override void Show(string subWindow, object? data)
    {
        base.Show(subWindow, data);
        PartViewTipsSwitchButton.Choose(PartViewTipsKind.Level);
        VaelLuaClient.instance.Call("TutorialSystem.ExcuteUITutorial", "UnitEditor");
    }

    public override void RestoreSubWindow(string subWindow, object? data)
    {
        base.RestoreSubWindow(subWindow, data);
        VaelLuaClient.instance.Call("LobbyScreenController.ShowDefaulFrameworkUI");
        var units = WorldData.customUnits;
        if (subWindow == SubWindow_TargetChanged && units.Has(curUnitId))
            UnitChange(curUnitId, curSlotLayer, init: true);
        else if (units.count > 0)
        {
            var ship = data is not null && Convert.ToInt32(data) is var wanted && units.Has(wanted) ? wanted : units.unitIdList[0];
            UnitChange(ship, Enum.TryParse(subWindow, out SlotLayer layer) ? layer : SlotLayer.MainFrame, init: true);
        }
    }

    public override void Hide()
    {
        base.Hide();
        // What it finds it mends and sends.
        if (curUnitId > 0 && !sources.CheckSlotSamePart())
            WorldData.customUnits.LazyPush();
    }

    public override void UnitChange(int unitId, SlotLayer slotLayer, bool init = false)
    {
        Remember(init);
        if (sources.GetCustomUnit(unitId) is var ship && ship != null && PartFitting.RemoveStrangers(ship))
            WorldData.customUnits.LazyPush();
        base.UnitChange(unitId, slotLayer, init);
    }

    public override void SlotLayerChange(SlotLayer slotLayer, bool init = false)
    {
        Remember(init);
        base.SlotLayerChange(slotLayer, init);
    }

    /// <summary>After a hull was taken apart with its ship.</summary>
    public void LeaveShip(int unitId)
    {
        PartInfoPopupWindow.Hide();
        if (WorldData.customUnits.unitIdList is [var first, ..] left)
            UnitChange(left.FindLast(id => id < unitId) is > 0 and var before ? before : first, SlotLayer.MainFrame);
    }

    private void Remember(bool init)
    {
        if (!init)
            ChangeSubWindowFlat(SubWindow_TargetChanged);
    }
}
