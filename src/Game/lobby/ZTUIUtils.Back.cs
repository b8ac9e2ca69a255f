// What the key or gesture for going back does, and small things that many screens need.
public partial class ZTUIUtils
{
    private const string QuitQuestion = "__GlobalCloseOrBackGo__";

    public static bool IsShowEffect(Unit unit) => true;

    public static Sprite? LoadUserAvaterIcon(string avatar) => UserAvatar.Find(avatar);

    /// <summary>A mark that something waits here, in the corner of this.</summary>
    public static ToDoTipsPoint? CreateToDoTipsPoint(RectTransform parent)
    {
        if (VaelResourceManager.instance.LoadAsset<SceneObject>("ResRefTemplate/UI", "ToDoTipsPointBase").Live() is not { } template)
            return null;
        return template.Copy(parent).Get<ToDoTipsPoint>();
    }

    /// <summary>Closes the window on top, or leads back a page; on the first one asks whether to quit.</summary>
    public static void GlobalCloseOrBackGo()
    {
        if (VaelModalDialogManager.inModel)
            VaelModalDialogManager.ExitWindow(ModalDialogExitCode.Close);
        else if (LobbyPageManager.pageMDManager.Live() is { } dialogs && dialogs.IsInModel())
            dialogs.Exit(ModalDialogExitCode.Close);
        else if (LobbyPageManager.GetCallHistoryCount() < 1)
            AskToQuit();
        else if (LobbyPageManager.CurPage.Live()?.GoBack() is not true)
            ZTAudioPlayer.PlayOneShot(ZTAudio.UIError);
        ZTAudioPlayer.PlayOneShot(ZTAudio.UIClose);
    }

    private static void AskToQuit()
    {
        if (UserAgentTool.isUserAgentEnable && UserAgentTool.isUserAgentLogin)
            UserAgentTool.Exit();
        else if (!VaelModalDialogManager.IsWindowInShown((object)QuitQuestion))
            VaelModalDialogManager.ShowWindow_MessageBoxYesNo()!.ShowMsg("QuitConfirm").ShowYes("Quit").ShowNo("Cancel")
                .SetExitCallback(ModalDialogExitCode.Yes, _ => GameLoop.Quit()).SetId(QuitQuestion);
    }
}
