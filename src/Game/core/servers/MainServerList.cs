/// <summary>All game servers and the entries that lead to them, as the entry service last told.</summary>
public partial class MainServerList : EngineComponent
{
    public static List<ServerEntryInfo> entryList = [];
    public static List<ServerInfo> serverList = [];

    /// <summary>Counts where a name lacks the player's language.</summary>
    public static string defaultLang = "";

    static MainServerList() => GameLoop.onReset += () => Init("");

    public static void Init(string defaultLang)
    {
        entryList = [];
        serverList = [];
        MainServerList.defaultLang = defaultLang;
    }

    public static void AddServerEntry(ServerEntryInfo info) => entryList.Add(info);
    public static void AddServer(ServerInfo info) => serverList.Add(info);
    public static bool HasServerEntry() => entryList.Count > 0;

    public static ServerEntryInfo? GetServerEntry(string? entryId) =>
        string.IsNullOrEmpty(entryId) ? null : entryList.Find(e => e.entryId == entryId);

    public static ServerInfo? GetServer(int serverId) => serverId < 1 ? null : serverList.Find(s => s.serverId == serverId);

    /// <summary>The entry with this id, or else the one to recommend.</summary>
    public static ServerEntryInfo? FindServerEntry(string? entryId) => GetServerEntry(entryId) ?? GetMostRecommandServerEntry();

    /// <summary>One of the best, by chance. If none is open, the last of the list.</summary>
    public static ServerEntryInfo? GetMostRecommandServerEntry()
    {
        var open = entryList.FindAll(e => e.isValid);
        var best = open.FindAll(e => e.recommond == open.Max(other => other.recommond));
        return best.Count > 0 ? best[VaelRandom.RangeInt(0, best.Count)] : entryList.LastOrDefault();
    }

    public static List<ServerEntryInfo> GetRecommandServerEntry() =>
        [.. entryList.Where(e => e.isValid && e.recommond > 0).Reverse().OrderByDescending(e => e.recommond)];

    /// <summary>The open entries of a server, the newest first.</summary>
    public static List<ServerEntryInfo> GetServerEntryWithServer(int serverId) =>
        [.. entryList.Where(e => e.isValid && e.serverId == serverId).Reverse()];
}
