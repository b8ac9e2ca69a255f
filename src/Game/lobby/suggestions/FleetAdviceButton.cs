/// <summary>Asks what would make the fleet stronger.</summary>
public class FleetAdviceButton : EngineComponent
{
    public override void Awake() => sceneObject.Need<Button>().onClick += () =>
    {
        ZTAudioPlayer.PlayOneShot(ZTAudio.UIButtonClick);
        if (!ZTMsgBoxFleetSuggest.Ask())
            VaelPopupTextWindow.ShowBeside(VaelLocalization.GetUI("FleetSuggest", "AutoUpgradeDesc_No"), rect!);
    };
}
