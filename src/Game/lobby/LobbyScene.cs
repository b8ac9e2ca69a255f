/// <summary>The first moment of the lobby. It was made while the player logged in; whoever comes here in another way is led back to the start.</summary>
public class LobbyScene : EngineComponent
{
    public Button buttonOption;
    public Button buttonUser;

    public override void Awake()
    {
        buttonOption.onClick += ZTMsgBoxOption.ShowSubWindow;
        buttonUser.onClick += ZTMsgBoxUserInfo.ShowWindow;
        if (!ZTFirstLoadingState.gameInitAndLoginOK)
            return;
        GameState.LobbyInit();
        GameLoader.LobbyInit();
    }

    public override void Start()
    {
        if (ZTFirstLoadingState.gameInitAndLoginOK)
            ZTFirstLoadingUIPanel.Close();
        else
            ScreenLoading.GotoFirstLoading(false);
    }
}
