/// <summary>What the makers of the game have to tell. The menu of the first screens opens it.</summary>
public class AnnouncementPanel : EngineComponent
{
    private static readonly VaelPerfString _read = new("FirstLoading_readAnnouncement");
    private static AnnouncementPanel? _instance;

    private string _newest = "";

    public SceneObject window;
    public Button buttonClose;

    /// <summary>Lies around what is told.</summary>
    public CloseEventPanel shade;

    /// <summary>One announcement, with a "Title" and a "Text". It is copied for each.</summary>
    public SceneObject entry;

    /// <summary>Seen while there are none.</summary>
    public SceneObject nothing;

    /// <summary>Says that they are still to come, or why they can't.</summary>
    public VaelRequestWaitingController waiting;

    /// <summary>Something has come that was not read yet.</summary>
    public static bool hasNews => _instance.Live() is { } panel && panel._newest != "" && _read != panel._newest;

    public static void Open() => _instance.Live()?.Show();

    public override void Awake()
    {
        _instance = this;
        _read.Load("");
        buttonClose.onClick += Close;
        shade.OnClose(Close);
        window.isActive = entry.isActive = false;
    }

    public override void Start()
    {
        if (WebTextServer.AskAnnouncements() is not { } request)
        {
            waiting.SkipAndShow();
            return;
        }

        waiting.StartRequest(request, answer =>
        {
            Fill([.. answer.dataRsp!["announcements"]?.items ?? []]);
            return new VaelRequestWaitingController.SuccProcessResult(true);
        });
    }

    public override void Update()
    {
        if (window.isActive && !VaelModalDialogManager.inModel && Input.WasPressed(Key.Escape))
            Close();
    }

    private void Fill(IReadOnlyList<JsonNode> announcements)
    {
        foreach (var told in announcements)
        {
            var id = told["id"]?.asString ?? "";
            var shown = entry.Copy(entry.transform.parent);
            shown.isActive = true;
            shown.transform.Find("Title")!.Get<Text>()!.text = told["title"]?.asString ?? "";
            var text = shown.transform.Find("Text")!.Get<Text>()!;
            WebTextServer.AskText(id, words =>
            {
                if (text != null)
                    text.text = words;
            });
        }

        nothing.isActive = announcements.Count == 0;
        _newest = announcements.Count == 0 ? "" : announcements[0]["id"]?.asString ?? "";
    }

    private void Show()
    {
        // Over the panels that were made later.
        transform.siblingIndex = transform.parent!.childCount - 1;
        window.isActive = true;
        if (_newest != "")
            _read.Set(_newest);
    }

    private void Close()
    {
        VaelUISoundPlayer.Play(VaelUISoundId.Close);
        window.isActive = false;
    }
}

/// <summary>Opens it, and says whether there is something new.</summary>
public class AnnouncementEntryButton : EngineComponent
{
    public SceneObject badge;

    public override void Awake() => Get<Button>()!.onClick += () =>
    {
        VaelUISoundPlayer.Play(VaelUISoundId.Click);
        AnnouncementPanel.Open();
    };

    public override void Update() => badge.isActive = AnnouncementPanel.hasNews;
}
