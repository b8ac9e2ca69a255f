/// <summary>
/// A page of the lobby: with what lies behind it, its music, and what it shows of itself at the moment.
/// Pages that are scripts register a table.
/// </summary>
public partial class LobbyPagePanel : EngineComponent
{
    /// <summary>The root of the world behind the pages.</summary>
    public const string LobbyMainNode = "Lobby";

    /// <summary>What lies behind this page; found by its path below the root when the template does not name it.</summary>
    public SceneObject? goWorldObject, goBackground;
    public string worldObjectName = "", backgroundObjectName = "";

    /// <summary>Empty for the music of the lobby.</summary>
    public string bgmName = "";

    /// <summary>Whoever leaves the page does not come back to it.</summary>
    public bool disableHistory;

    private VaelLuaTableAgent? _script;
    private bool _wasShown;

    public string subWindow { get; protected set; } = "";
    public object? data { get; protected set; }

    /// <summary>From now on the table is told what happens to the page, each time by the function of that name.</summary>
    public void RegisterLuaCall(object? table) => _script = new VaelLuaTableAgent(table);

    public SceneObject? GetLobbyWorldObject(string goName) => LobbyPageManager.GetLobbyWorldObject(goName);

    /// <summary>Once, when the page is made.</summary>
    public virtual void SceneInit()
    {
        if (goWorldObject == null && worldObjectName != "")
            goWorldObject = GetLobbyWorldObject(worldObjectName);
        if (goBackground == null && backgroundObjectName != "")
            goBackground = GetLobbyWorldObject(backgroundObjectName);
        _script?.Call(nameof(SceneInit));
    }

    /// <summary>Once, when the lobby is ready.</summary>
    public virtual void StartBackgroundTask() => _script?.Call(nameof(StartBackgroundTask));

    /// <summary>Once, just before the page is seen.</summary>
    public virtual void FirstShownInit() => _script?.Call(nameof(FirstShownInit));

    /// <summary>Whenever the page is seen again.</summary>
    public virtual void Show(string subWindow, object? data) => _script?.Call(nameof(Show), subWindow, data);

    /// <summary>The page shall show this part of itself, and the way back. Without a script, or with one that can't be read, that leads to the last page.</summary>
    public virtual void RestoreSubWindow(string subWindow, object? data)
    {
        if (_script is null)
            ShowPageGoBackButton();
        else
            _script.Call(nameof(RestoreSubWindow), subWindow, data);
    }

    /// <summary>Also called on pages that were never seen.</summary>
    public virtual void Hide() => _script?.Call(nameof(Hide));

    /// <summary>The change to another page begins.</summary>
    public virtual void InnerStartHide(float time, LobbyPagePanel nextPage) =>
        LobbyPageGoBackButton.instance.Live()?.Hide(LobbyPageManager.switchTime / 2);

    public virtual void InnerHide()
    {
        Guard(Hide);
        HideWorld();
        goBackground.Live()?.isActive = false;
        sceneObject.isActive = false;
    }

    internal void InnerShow(string subWindow, object? data)
    {
        this.subWindow = subWindow;
        this.data = data;
        ClearSubWindowBackupStack();
        if (!needLoad)
            ShowWorld();
        PlayBGM();
        sceneObject.isActive = true;
        if (!_wasShown)
        {
            _wasShown = true;
            Guard(FirstShownInit);
        }

        rect!.Fill();
        Appear();
    }

    internal void ReloginRefresh()
    {
        Guard(Hide);

        // Lists on the page fill themselves when they appear. What they hold is of the login before.
        sceneObject.isActive = false;
        sceneObject.isActive = true;
        Appear();
    }

    /// <summary>Half a page may name one thing and sell another: until all of it is there, only the way back can be pressed. The base has none.</summary>
    public void SetWhole(bool isWhole) => sceneObject.Need<CanvasGroup>().interactable = isWhole || name == LobbyPageManager.Base;

    public void PlayBGM() => ZTAudioPlayer.PlayBGM(bgmName == "" ? "Lobby" : bgmName);

    private void Appear()
    {
        SetWhole(true);
        if (!Guard(() => Show(subWindow, data)))
            SetWhole(false);
        Restore();
    }

    private void Restore()
    {
        if (!Guard(() => RestoreSubWindow(subWindow, data)))
            ShowPageGoBackButton();
    }

    /// <summary>A page that fails must not hold the player: he can still leave it.</summary>
    private bool Guard(Action step)
    {
        try
        {
            step();
            return true;
        }
        catch (Exception e)
        {
            EngineLog.Exception(e, this);
            return false;
        }
    }

    private void ShowWorld()
    {
        LobbyPageManager.currentWorldGO = goWorldObject.Live();
        LobbyPageManager.currentBackground = goBackground.Live();
        goWorldObject.Live()?.isActive = true;
        goBackground.Live()?.isActive = true;
        if (goWorldObject != null && goBackground != null)
            goBackground.transform.position = goWorldObject.transform.position;
    }
}
