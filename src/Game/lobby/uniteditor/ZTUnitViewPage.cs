/// <summary>Shows a ship of another player, who keeps it as it is. Opened with that player and the number of the ship, or with him alone.</summary>
public class ZTUnitViewPage : ZTUnitPage
{
    private PlayerData? _player;

    public override PlayerData player => _player!;
    public override bool canEdit => false;
    public override List<int> unitOrder => player.customUnits!.unitIdList;

    public override void Show(string subWindow, object? data)
    {
        base.Show(subWindow, data);
        (_player, var id) = data is object[] given ? ((PlayerData)given[0], Convert.ToInt32(given[1])) : ((PlayerData)data!, 0);
        _player.LoadSourceList();
        UnitChange(id > 0 ? id : unitOrder[0], SlotLayer.MainFrame);
    }

    public override void RestoreSubWindow(string subWindow, object? data)
    {
        base.RestoreSubWindow(subWindow, data);
        VaelLuaClient.instance.Call("LobbyScreenController.ShowDefaulFrameworkUI");
    }

    public override void Hide()
    {
        base.Hide();
        if (_player != WorldData.player)
            _player?.ClearSourceList();
    }
}
