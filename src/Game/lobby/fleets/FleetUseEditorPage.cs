/// <summary>The fleet editor as a page: its label is the kind of fleet, its data the fleet's number.</summary>
public class FleetUseEditorPage : LobbyPagePanel
{
    public ZTFleetUseEditorMainPanel panelFleetEdit;

    private bool _isOpen;

    public override void Show(string subWindow, object? data)
    {
        _isOpen = true;
        panelFleetEdit.Setup(goWorldObject);
        panelFleetEdit.Init(subWindow == "" ? "Main" : subWindow, Convert.ToInt32(data ?? 1, System.Globalization.CultureInfo.InvariantCulture));
        panelFleetEdit.autoFleetPush = true;
        ZTAudioPlayer.PlayOneShot(ZTAudio.FleetEditorEnter);
    }

    public override void RestoreSubWindow(string subWindow, object? data)
    {
        base.RestoreSubWindow(subWindow, data);
        VaelLuaClient.instance.Call("LobbyScreenController.ShowDefaulFrameworkUI");
    }

    public override void Hide()
    {
        // Pages also hide before they were ever seen.
        if (_isOpen)
            panelFleetEdit.Free();
        _isOpen = false;
    }
}
