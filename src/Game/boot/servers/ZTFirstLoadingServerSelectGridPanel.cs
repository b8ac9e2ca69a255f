/// <summary>A server: its name and number, how full it is, and who the player is there.</summary>
public class ZTFirstLoadingServerSelectGridPanel : EngineComponent
{
    public Image imageState;
    public Text textServerName;
    public Text textServerNumber;

    /// <summary>The player's first role there, or why nobody gets in.</summary>
    public Text textUser;

    /// <summary>Does the same as the tile.</summary>
    public Button? buttonServerSelect;

    public Color colorStateNormal = new(0.35f, 0.84f, 0.55f);
    public Color colorStateCrowd = new(1, 0.71f, 0.28f);
    public Color colorStateFull = new(1, 0.35f, 0.27f);
    public Color colorStateOffline = new(0.8f, 0.85f, 0.92f);
    public Color colorStateStop = new(0.68f, 0.5f, 0.98f);
    public Color colorUnknown = new(0.35f, 0.42f, 0.54f);

    private Action<ZTFirstLoadingServerSelectGridPanel>? _onClick;
    private ServerInfo? _heard;

    public ServerEntryInfo? serverEntryInfo { get; private set; }

    public ServerInfo? serverInfo => serverEntryInfo?.server;

    public override void Awake()
    {
        Get<Button>()!.onClick += Press;
        buttonServerSelect.Live()?.onClick += Press;

        void Press() => _onClick?.Invoke(this);
    }

    public void Init(ServerEntryInfo entry, Action<ZTFirstLoadingServerSelectGridPanel> onClick)
    {
        serverEntryInfo = entry;
        _onClick = onClick;
        textServerName.text = entry.name;
        textServerNumber.text = entry.entryId;
        imageState.color = entry.state switch
        {
            ServerEntryInfo.State_Normal => colorStateNormal,
            ServerEntryInfo.State_Crowd => colorStateCrowd,
            ServerEntryInfo.State_Full => colorStateFull,
            ServerEntryInfo.State_Offline => colorStateOffline,
            ServerEntryInfo.State_Stop => colorStateStop,
            _ => colorUnknown,
        };
        Hear(serverInfo);
        ShowUser(fades: false);
    }

    public override void OnEnable() => Hear(serverInfo);
    public override void OnDisable() => Hear(null);

    /// <summary>Plays there, unless the server is closed, or full and the player has nobody on it.</summary>
    /// <param name="pressed">Where he reads why not.</param>
    public bool CanEnter(Component pressed)
    {
        // An entry may lead to a server that its owner has taken off the list.
        var refusal = serverInfo is not { } server ? "Offline" : serverEntryInfo!.state switch
        {
            ServerEntryInfo.State_Offline => "Offline",
            ServerEntryInfo.State_Stop => "Stop",
            ServerEntryInfo.State_Full when !server.hasUser => "Crowd" + server.userDataLoadState,
            _ => null,
        };
        if (refusal is not null)
            Tips.Refuse(pressed, "ServerSelect", "ServerStateMsg_" + refusal);
        else
            ZTAudioPlayer.PlayOneShot(ZTAudio.UIButtonClick);
        return refusal is null;
    }

    private void Hear(ServerInfo? server)
    {
        if (_heard is not null)
            _heard.onUserDataLoaded -= OnUserDataLoaded;
        _heard = server;
        if (server is not null)
            server.onUserDataLoaded += OnUserDataLoaded;
    }

    private void OnUserDataLoaded(ServerInfo server) => ShowUser(fades: true);

    private void ShowUser(bool fades)
    {
        var words = serverInfo is { users: [var first, ..] } ? $"{VaelLocalization.FormatUI("Lobby", "ShortLevel", first.level)}  {first.nickName}"
            : serverEntryInfo!.state is ServerEntryInfo.State_Full or ServerEntryInfo.State_Offline or ServerEntryInfo.State_Stop
                ? VaelLocalization.GetUI("ServerSelect", "State_" + serverEntryInfo.state)
            : "";
        if (fades && textUser.text != words)
            Tween.Fade(textUser, 1, 0.1f).From(0).Unscaled();
        textUser.text = words;
        textUser.sceneObject.isActive = words != "";
    }
}
