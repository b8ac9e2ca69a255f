/// <summary>Asks what would make the fleet stronger.</summary>
public class FleetAdviceButton : EngineComponent
{
    public override void Awake() => sceneObject.Need<Button>().onClick += () =>
    {
        ZTAudioPlayer.PlayOneShot(ZTAudio.UIButtonClick);
        // Nothing does as much as another ship.
        if (hasRoom)
            VaelMsgScrollManager.ShowMsg(VaelLocalization.GetUI("Lobby", "FleetHasRoom"));
        if (ZTMsgBoxFleetSuggest.Ask(ShowFleet) is not "" and var reason)
            VaelPopupTextWindow.ShowBeside(reason, rect!);
    };

    private static bool hasRoom => ZTFleetUseEditorUIEvent.GetCustomUnits() is var fleet
        && fleet.Contains(0) && WorldData.customUnits.unitIdList.Exists(ship => !fleet.Contains(ship));

    // Its ships have other levels now.
    private void ShowFleet()
    {
        if (this == null || !sceneObject.isActiveInScene)
            return;
        var editor = GetAbove<FleetUseEditorPage>()!.panelFleetEdit;
        editor.Init(editor.fleetUseType, editor.fleetId);
    }
}
