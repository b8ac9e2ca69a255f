/// <summary>The fleet editor as a window within another page.</summary>
public class MessageBoxFleetUseEditor : VaelModalDialog
{
    public const string SubWindowName = "FleetEdit";
    private const string Template = nameof(MessageBoxFleetUseEditor);

    public ZTFleetUseEditorMainPanel panelFleetEdit;

    private SceneObject? _worldGo;
    private LobbyPagePanel? _page;

    public static VaelModalDialog? ShowWindowInPage(string fleetUseType, int fleetId, SceneObject? worldGo, bool autoPush = false)
    {
        if (LobbyPageManager.pageMDManager.Live() is not { } dialogs || LobbyPageManager.CurPage.Live() is not { } page)
            return null;
        if (dialogs.Find(Template).Live() is { } open)
            return open;
        VaelModalDialogManager.ExitAllWindow();
        dialogs.ExitAll(enableExitCallback: false, showAnim: true);
        if (dialogs.Show(Template).Live() is not MessageBoxFleetUseEditor shown)
            return null;
        // Whoever went on from here to another page has come back to this one alone.
        if (page.subWindow == SubWindowName)
            page.ChangeSubWindowFlat("", page.data);
        page.ChangeSubWindowForInPageMsgBox(shown, SubWindowName, page.data);
        shown.Init(fleetUseType, fleetId, worldGo, autoPush);
        return shown;
    }

    public static void HideWindow() => VaelModalDialogManager.ExitWindow(Template, ModalDialogExitCode.Close);
    public static void HideWindowInPage() => LobbyPageManager.pageMDManager.Live()?.Exit(Template, ModalDialogExitCode.Close);

    public override void Hide(float animTime)
    {
        panelFleetEdit.Hide(0);
        base.Hide(animTime);
        panelFleetEdit.Free();
        _worldGo.Live()?.isActive = false;
        if (_page == null)
            return;
        ShowPage(true);
        _page.ReloginRefresh();
        _page = null;
    }

    private void Init(string fleetUseType, int fleetId, SceneObject? worldGo, bool autoPush)
    {
        _worldGo = worldGo;
        _page = LobbyPageManager.CurPage;
        ShowPage(false);
        worldGo.Live()?.isActive = true;
        panelFleetEdit.Show();
        panelFleetEdit.Setup(worldGo);
        panelFleetEdit.Init(fleetUseType, fleetId);
        panelFleetEdit.autoFleetPush = autoPush;
        ZTAudioPlayer.PlayOneShot(ZTAudio.FleetEditorEnter);
    }

    /// <summary>The page must not take its ships back meanwhile.</summary>
    private void ShowPage(bool isSeen)
    {
        _page!.sceneObject.isActive = isSeen;
        _page.goWorldObject.Live()?.isActive = isSeen;
    }
}
