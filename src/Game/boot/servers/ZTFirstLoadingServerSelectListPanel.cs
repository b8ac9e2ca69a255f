/// <summary>Some of the servers. Without any it is not seen.</summary>
public class ZTFirstLoadingServerSelectListPanel : EngineComponent
{
    /// <summary>Holds the tiles.</summary>
    public SceneObject contentList;

    private readonly List<ServerInfo> _heard = [];

    private Action<ZTFirstLoadingServerSelectGridPanel> _onServerChange = _ => { };

    private IEnumerable<ZTFirstLoadingServerSelectGridPanel> tiles =>
        contentList.transform.GetChildren().Select(child => child.Get<ZTFirstLoadingServerSelectGridPanel>()!);

    public void Init(IEnumerable<ServerEntryInfo> entryList, Action<ZTFirstLoadingServerSelectGridPanel> onServerChange)
    {
        Clear();
        _onServerChange = onServerChange;
        foreach (var entry in entryList)
            Add(entry);
        sceneObject.isActive = tiles.Any();
    }

    /// <summary>Those on which the player has a role, as soon as they say so, by number.</summary>
    public void Init_HasUser(Action<ZTFirstLoadingServerSelectGridPanel> onServerChange)
    {
        Init([], onServerChange);
        foreach (var server in MainServerList.serverList)
        {
            _heard.Add(server);
            server.onUserDataLoaded += ShowIfKnown;
            ShowIfKnown(server);
        }
    }

    public override void OnDestroy() => Clear();

    private void Clear()
    {
        _heard.ForEach(server => server.onUserDataLoaded -= ShowIfKnown);
        _heard.Clear();
        foreach (var tile in tiles)
            tile.sceneObject.Destroy();
        contentList.transform.DetachChildren();
    }

    private void ShowIfKnown(ServerInfo server)
    {
        if (server.users.Count == 0 || server.mainEntry is not { } entry || tiles.Any(tile => tile.serverInfo == server))
            return;
        sceneObject.isActive = true;
        var place = tiles.Count(tile => string.CompareOrdinal(tile.serverEntryInfo!.entryId, entry.entryId) <= 0);
        Add(entry).transform.siblingIndex = place;
    }

    private ZTFirstLoadingServerSelectGridPanel Add(ServerEntryInfo entry)
    {
        var tile = Resources.Load<SceneObject>("GUI/Pieces/ServerTile")!.Copy(contentList.transform).Get<ZTFirstLoadingServerSelectGridPanel>()!;
        tile.Init(entry, _onServerChange);
        return tile;
    }
}
