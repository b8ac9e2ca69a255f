/// <summary>Asks what would make the fleet stronger.</summary>
public class FleetAdviceButton : EngineComponent
{
    public override void Awake() => sceneObject.Need<Button>().onClick += () =>
    {
        ZTAudioPlayer.PlayOneShot(ZTAudio.UIButtonClick);
        if (ZTMsgBoxFleetSuggest.Ask(ShowFleet) is not "" and var reason)
            VaelPopupTextWindow.ShowBeside(reason, rect!);
    };

    // Its ships have other levels now.
    private void ShowFleet()
    {
        if (this == null || !sceneObject.isActiveInScene)
            return;
        var page = GetAbove<FleetUseEditorPage>();
        var editor = page == null ? GetAbove<MessageBoxFleetUseEditor>()!.panelFleetEdit : page.panelFleetEdit;
        var kind = ZTFleetUseEditorUIEvent.curItemType;
        editor.Init(editor.fleetUseType, editor.fleetId);
        ZTFleetUseEditorUIEvent.ChangeItemType(kind);
    }
}
