/// <summary>Where to play: the last server, and one touch to go there.</summary>
public class ZTFirstLoadingServerSelectMainPanel : EngineComponent
{
    private EntryInfo _entryInfo = null!;
    private ServerSelectResult _result = new();
    private string _lastServerEntryId = "";

    /// <summary>Opens the list of all, where there are others.</summary>
    public ZTFirstLoadingServerSelectGridPanel curServerGridPanel;

    /// <summary>Says that there are others.</summary>
    public SceneObject goMore;

    /// <summary>Opens it, too.</summary>
    public Button? buttonServerSelect;

    public Button buttonLogin;

    /// <summary>For another account. Only builds that want it show it.</summary>
    public Button? buttonSignOut;

    public override void Awake()
    {
        buttonLogin.onClick += OnClickLogin;
        buttonServerSelect.Live()?.onClick += () => OpenList(curServerGridPanel);
        buttonSignOut.Live()?.onClick += () => GuestSignOut.Ask(SignOut);
        Hide();
    }

    /// <param name="lastServerEntryId">Where the player was last; empty for newcomers.</param>
    public ServerSelectResult Show(EntryInfo entryInfo, string lastServerEntryId)
    {
        _entryInfo = entryInfo;
        _lastServerEntryId = lastServerEntryId;
        _result = new ServerSelectResult();
        sceneObject.isActive = true;
        Tween.Fade(sceneObject.Need<CanvasGroup>(), 1, 1).From(0).Unscaled();
        curServerGridPanel.Init(MainServerList.FindServerEntry(lastServerEntryId)!, OpenList);
        var hasChoice = MainServerList.entryList.Count > 1;
        goMore.isActive = curServerGridPanel.textServerNumber.sceneObject.isActive = curServerGridPanel.Get<Button>()!.enabled = hasChoice;

        // A newcomer has nothing to choose among one, and no commander there.
        curServerGridPanel.sceneObject.isActive = hasChoice || lastServerEntryId != "";
        return _result;
    }

    public void Hide() => sceneObject.isActive = false;

    private void OnClickLogin()
    {
        if (SimpleAntiAddictionTool.isOpen && SimpleAntiAddictionTool.gamePlayingTimeLimit)
        {
            VaelLog.Info("SimpleAntiAddictionTool.gamePlayingTimeLimit");
            SimpleAntiAddictionTool.OpenRealName();
            return;
        }

        if (!curServerGridPanel.CanEnter(buttonLogin))
            return;
        _result.serverEntryId = curServerGridPanel.serverEntryInfo!.entryId;
        Finish();
    }

    private void OpenList(ZTFirstLoadingServerSelectGridPanel tile)
    {
        MainServerList.LoadUserData();
        ZTAudioPlayer.PlayOneShot(ZTAudio.UIButtonClick);
        var box = ZTFirstLoadingServerSelectMsgBox.ShowWindow(_entryInfo, _lastServerEntryId);
        box.SetExitCallback(ModalDialogExitCode.Ok, _ => curServerGridPanel.Init(box.resultServerInfo!, OpenList));
    }

    private void SignOut()
    {
        ZTAudioPlayer.PlayOneShot(ZTAudio.UICancel);
        _result.isSignOut = true;
        Finish();
    }

    private void Finish()
    {
        _result.isDone = true;
        Hide();
    }
}
