/// <summary>The real lobby of a new player, on a real server.</summary>
public abstract class LobbyTest : SessionTest
{
    protected static LobbyPageManager pages => LobbyPageManager.instance!;

    [SetUp]
    public void EnterLobby()
    {
        ConstCommon.Init();
        LogIn();
        ZTFirstLoadingState.gameInitAndLoginOK = true;
        VaelLuaClient.instance.lua!.Run("LobbyMainLua.FirstTutorialBattle_IsNeedBoot = nil; UIGuideCheck.Check = nil", "test");
        Scenes.Load("ZTLobby");
        Run(seconds: 1);
    }

    /// <summary>What it does at once: the server answers later.</summary>
    protected static void Click(string path)
    {
        Run(seconds: 0.5f);
        SceneObject.Find("UI")!.transform.Find("Dialogs/Open/" + path)!.Get<Button>()!.OnPointerClick(null!);
    }

    protected static void Drag(Vector2 start, Vector2 end)
    {
        InputQueue.PressMouse(0, true, start);
        RunFrames();
        for (var i = 1; i <= 5; i++)
        {
            InputQueue.MoveMouse(Vector2.Lerp(start, end, i / 5f));
            RunFrames();
        }

        InputQueue.PressMouse(0, false, end);
        RunFrames(2);
    }
}
