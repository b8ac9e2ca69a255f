/// <summary>The page with the store.</summary>
public class PartStorePage : LobbyPagePanel
{
    public Button buttonWorkshop;

    /// <summary>A part can be rebuilt there.</summary>
    public SceneObject goWorkshopMark;

    public override void Awake() => buttonWorkshop.onClick += () =>
    {
        ZTAudioPlayer.PlayOneShot(ZTAudio.UIOpen);
        LobbyPageManager.instance!.Show("Workshop");
    };

    public override void RestoreSubWindow(string subWindow, object? data)
    {
        base.RestoreSubWindow(subWindow, data);
        ShowPageGoBackButton();
        VaelLuaClient.instance.Call("LobbyScreenController.ShowDefaulFrameworkUI");
        goWorkshopMark.isActive = WorldData.parts.all.Values.Any(PartRecast.CanPayUp);
    }
}
