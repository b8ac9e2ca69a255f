/// <summary>Asks which of his roles on the server the player wants to play.</summary>
public class ZTFirstLoadingUserSelectMsgBox : VaelModalDialog
{
    protected readonly List<ZTFirstLoadingUserSelectGridPanel> _roles = [];

    private UserSelectResult _result = new();

    /// <summary>Holds an entry for each role.</summary>
    public SceneObject contentList;

    public SceneObject gridPanelTemplate;

    public static UserSelectResult ShowWindow(ServerEntryInfo serverEntryInfo) => Open("MessageBoxFirstLoadingUserSelect", serverEntryInfo);

    /// <summary>The box closes with the choice, and not without it.</summary>
    protected static UserSelectResult Open(string name, ServerEntryInfo serverEntryInfo) =>
        VaelModalDialogManager.ShowWindow(name)!.Get<ZTFirstLoadingUserSelectMsgBox>()!.Init(serverEntryInfo);

    public virtual UserSelectResult Init(ServerEntryInfo serverEntryInfo)
    {
        _result = new UserSelectResult();
        _roles.ForEach(role => role.sceneObject.Destroy());
        _roles.Clear();
        foreach (var user in serverEntryInfo.server!.users)
        {
            var role = gridPanelTemplate.Copy(contentList.transform).Get<ZTFirstLoadingUserSelectGridPanel>()!;
            role.Init(user, OnClickGrid);
            _roles.Add(role);
        }

        return _result;
    }

    public void OnClickGrid(string userId)
    {
        ZTAudioPlayer.PlayOneShot(ZTAudio.UIButtonClick);
        _result.userId = userId;
        _result.isDone = true;
        Exit(ModalDialogExitCode.Ok);
    }
}

/// <summary>One role.</summary>
public class ZTFirstLoadingUserSelectGridPanel : EngineComponent
{
    private Action<string> _onSelect = _ => { };

    public Text textPlayerBaseLevel;
    public Text textNickname;
    public Image imageAvatar;

    public string userId { get; private set; } = "";

    public override void Awake() => Get<Button>()!.onClick += () => _onSelect(userId);

    public void Init(ServerInfo.User userInfo, Action<string> onSelect)
    {
        userId = userInfo.id;
        _onSelect = onSelect;
        textPlayerBaseLevel.text = VaelLocalization.FormatUI("Lobby", "ShortLevel", userInfo.level);
        textNickname.text = userInfo.robotName == "" ? userInfo.nickName : userInfo.robotName;
        imageAvatar.sprite = UserAvatar.Find(userInfo.avatar);
    }
}
