/// <summary>Shows what would make the fleet stronger, or says that there is nothing.</summary>
public class FleetAdviceButton : EngineComponent
{
    public override void Awake() => sceneObject.Need<Button>().onClick += () =>
    {
        ZTAudioPlayer.PlayOneShot(ZTAudio.UIButtonClick);
        if (ZTMsgBoxFleetSuggest.HasAdvice())
            ZTMsgBoxFleetSuggest.ShowAll().SetExitCallback(_ => ShowFleet());
        else
            VaelPopupTextWindow.ShowBeside(ZTMsgBoxFleetSuggest.nothingText, rect!);
    };

    // Its ships may have other levels now.
    private void ShowFleet()
    {
        if (this == null || !sceneObject.isActiveInScene)
            return;
        var editor = GetAbove<ZTFleetUseEditorMainPanel>()!;
        var kind = ZTFleetUseEditorUIEvent.curItemType;
        editor.Init(editor.fleetUseType, editor.fleetId);
        ZTFleetUseEditorUIEvent.ChangeItemType(kind);
    }
}
