/// <summary>Asks what would make the fleet stronger.</summary>
public class FleetAdviceButton : EngineComponent
{
    public override void Awake() => sceneObject.Need<Button>().onClick += () =>
    {
        ZTAudioPlayer.PlayOneShot(ZTAudio.UIButtonClick);
        if (ZTMsgBoxFleetSuggest.Ask() is not "" and var reason)
            VaelPopupTextWindow.ShowBeside(reason, rect!);
    };
}
