/// <summary>All servers: the usual one, the recommended ones, those where the player is known, and the rest by kinds.</summary>
public class ZTFirstLoadingServerSelectMsgBox : VaelModalDialog
{
    public ZTFirstLoadingServerSelectListPanel frequentList;
    public ZTFirstLoadingServerSelectListPanel recommandList;
    public ZTFirstLoadingServerSelectListPanel hasUserList;
    public ZTFirstLoadingServerSelectListPanel allList;

    /// <summary>Not seen where there is only one kind.</summary>
    public SceneObject toggleGroup;

    /// <summary>By kind.</summary>
    public List<Toggle> toggles;

    /// <summary>What the player has picked when the dialog closes with Ok.</summary>
    public ServerEntryInfo? resultServerInfo { get; private set; }

    public static ZTFirstLoadingServerSelectMsgBox ShowWindow(EntryInfo entryInfo, string lastServerEntryId)
    {
        var box = (ZTFirstLoadingServerSelectMsgBox)VaelModalDialogManager.ShowWindow("MessageBoxFirstLoadingServerSelect")!;
        box.Init(entryInfo, lastServerEntryId);
        return box;
    }

    public override void Awake()
    {
        foreach (var (kind, toggle) in toggles.Index())
            toggle.onChange += isOn =>
            {
                if (isOn)
                    ShowKind(kind);
            };
    }

    public void Init(EntryInfo entryInfo, string lastServerEntryId)
    {
        foreach (var (kind, toggle) in toggles.Index())
        {
            toggle.sceneObject.isActive = kind == 0 || GetServerEntryList(kind).Any();
            toggle.transform.Find("Label")!.Get<Text>()!.text = entryInfo.catogoryNames?.ElementAtOrDefault(kind) ?? "";
        }

        toggles[0].SetQuietly(true);
        toggleGroup.isActive = toggles.Skip(1).Any(toggle => toggle.sceneObject.isActive);
        frequentList.Init(MainServerList.FindServerEntry(lastServerEntryId) is { } usual ? [usual] : [], OnServerChange);
        recommandList.Init(MainServerList.GetRecommandServerEntry(), OnServerChange);
        hasUserList.Init_HasUser(OnServerChange);
        ShowKind(0);
    }

    private static IEnumerable<ServerEntryInfo> GetServerEntryList(int catogory) => MainServerList.entryList.Where(e => e.catogory == catogory);

    private void ShowKind(int kind) => allList.Init(GetServerEntryList(kind), OnServerChange);

    private void OnServerChange(ZTFirstLoadingServerSelectGridPanel tile)
    {
        if (!tile.CanEnter(tile))
            return;
        resultServerInfo = tile.serverEntryInfo;
        Exit(ModalDialogExitCode.Ok);
    }
}
