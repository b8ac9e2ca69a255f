/// <summary>The page with the store.</summary>
public class PartStorePage : LobbyPagePanel
{
    public override void RestoreSubWindow(string subWindow, object? data)
    {
        base.RestoreSubWindow(subWindow, data);
        ShowPageGoBackButton();
        VaelLuaClient.instance.Call("LobbyScreenController.ShowDefaulFrameworkUI");
    }
}
