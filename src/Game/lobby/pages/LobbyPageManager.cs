/// <summary>
/// Shows one page of the lobby at a time and knows the way back.
/// The pages are its children; others are made from GUI/Page when they are first asked for.
/// </summary>
public partial class LobbyPageManager : EngineComponent
{
    public const float DefaultSwitchTime = 0.5f;

    internal const string Base = "Base";

    /// <summary>The lobby begins with it; with the base when there is no such page.</summary>
    public static string firstPage = Base;

    public static LobbyPageManager? instance;

    /// <summary>How long the change takes that is going on.</summary>
    public static float switchTime;

    /// <summary>Those of the page shown last.</summary>
    public static SceneObject? currentBackground, currentWorldGO;

    private static readonly List<Call> _callList = [];
    private static string[] _mainPageNames = [];
    private static Call _currentCall;

    /// <summary>Lies over the pages while they change.</summary>
    public Image pageSwitchMask;

    public CanvasGroup? pageSceneLoadingTips;

    /// <summary>Its dialogs belong to a page and close with it.</summary>
    public VaelModalDialogManager MDManager;

    private LobbyPagePanel? _curPage;
    private string _curMainPageName = "";

    static LobbyPageManager() => GameLoop.onReset += () =>
    {
        firstPage = Base;
        switchTime = 0;
        _currentCall = default;
        currentBackground = null;
        currentWorldGO = null;
        _mainPageNames = [];
        _callList.Clear();
    };

    /// <summary>A page as it was when the player left it.</summary>
    /// <param name="subLabel">What the page showed of itself.</param>
    private readonly record struct Call(string page, string subLabel, object? data);

    public static VaelModalDialogManager? pageMDManager => instance.Live()?.MDManager;
    public static LobbyPagePanel? CurPage => instance.Live()?.curPage;
    public static string curMainPageName => instance.Live()?._curMainPageName ?? "";

    public LobbyPagePanel? curPage => _curPage.Live();
    public string curPageName => curPage.Live()?.name ?? "";

    public static int GetCallHistoryCount() => _callList.Count;
    public static void SetMainPageNames(string[] names) => _mainPageNames = [.. names];

    /// <summary>Something in the world behind the pages, by its path there.</summary>
    public static SceneObject? GetLobbyWorldObject(string goName) => SceneObject.Find(LobbyPagePanel.LobbyMainNode)?.transform.Find(goName)?.sceneObject;

    public override void Awake() => instance = this;

    public override void Start() => pageSceneLoadingTips.Live()?.sceneObject.isActive = false;

    public SceneObject? FindPage(string pageName) => transform.Find(pageName)?.sceneObject;

    public LobbyPagePanel? GetPage(string pageName)
    {
        var page = FindPage(pageName).Live()?.Get<LobbyPagePanel>();
        if (page != null)
            return page;
        VaelLog.Error("LobbyPageManager: page is not found: " + pageName);
        return null;
    }

    /// <summary>Goes to a page. Nothing happens when it is the one that is shown.</summary>
    /// <param name="disableHistory">Whether the way back leads here again: 0 as the present page says, 1 no, 2 yes.</param>
    public void Show(string pageName, string subLabel = "", object? data = null, float swicthTime = 0, bool clearHistory = false, int disableHistory = 0)
    {
        VaelLog.Debug("LobbyPageManager: go to page: " + pageName);
        if (curPageName == pageName || Need(pageName).Live() is not { } next)
            return;

        if (clearHistory)
        {
            _curMainPageName = "";
            _callList.Clear();
        }
        else if (curPage.Live() is { } left && disableHistory != 1 && (disableHistory != 0 || !left.disableHistory)
            && (_callList.Count == 0 || _callList[^1].page != left.name))
        {
            _callList.Add(new Call(left.name, left.subWindow, left.data));
        }

        _currentCall = new Call(pageName, subLabel, data);
        if (_mainPageNames.Contains(pageName))
            _curMainPageName = pageName;
        Switch(next, subLabel, data, swicthTime);
    }

    public bool GoBack()
    {
        if (LobbyPageGoBackButton.instance.Live() is { inDisableLock: true })
            return false;
        switchTime = DefaultSwitchTime;
        if (_callList.Count == 0)
        {
            VaelLog.Error("LobbyPageManager: callList is empty, cannot go back");
            return false;
        }

        var call = _callList[^1];
        _callList.RemoveAt(_callList.Count - 1);
        if (GetPage(call.page).Live() is not { } page)
            return false;
        _currentCall = call;
        Switch(page, call.subLabel, call.data, 0);
        return true;
    }

    /// <summary>The session began anew: the page shows what is true now.</summary>
    public void ReloginShow() => curPage.Live()?.ReloginRefresh();

    public void SavePageSubWindowToCallHistory()
    {
        if (curPage.Live() is { } page)
            _currentCall = _currentCall with { subLabel = page.subWindow, data = page.data };
    }

    /// <summary>When the lobby is made: each page finds what belongs to it, and hides.</summary>
    public void SceneInit()
    {
        pageSwitchMask.transform.localPosition = Vector3.Zero;
        foreach (var page in Pages())
        {
            page.SceneInit();
            page.InnerHide();
        }
    }

    /// <summary>When the lobby begins.</summary>
    public void StartBackgroundTask()
    {
        foreach (var page in Pages())
            page.StartBackgroundTask();
    }

    private List<LobbyPagePanel> Pages() =>
        [.. transform.GetChildren().Select(child => child.Get<LobbyPagePanel>()).OfType<LobbyPagePanel>()];

    private LobbyPagePanel? Need(string pageName) => FindPage(pageName) == null ? Make(pageName) : GetPage(pageName);

    private LobbyPagePanel? Make(string pageName)
    {
        VaelLog.Info("LobbyPageManager: create page in game: " + pageName);
        var template = VaelResourceManager.instance.LoadAsset<SceneObject>("GUI/Page", pageName);
        if (template == null)
        {
            VaelLog.Error("LobbyPageManager: page is not found: " + pageName);
            return null;
        }

        var made = template.Copy(transform);
        made.name = pageName;
        made.transform.localScale = Vector3.One;
        if (GetPage(pageName).Live() is not { } page)
        {
            // It would lie over all pages.
            made.Destroy();
            return null;
        }

        page.SceneInit();
        page.InnerHide();
        page.StartBackgroundTask();
        return page;
    }
}
