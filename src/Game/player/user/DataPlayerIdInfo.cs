/// <summary>By what other players know a player: his name, his level, his guild, where he plays.</summary>
public class DataPlayerIdInfo
{
    public string userId = "", userNickName = "", userAvatar = "";
    public int userBaseLevel, userTopUpVipLevel;

    public int serverId, serverCreateServerId;
    public string serverEntryId = "", serverEntryName = "";
    public string serverLoginEntryId = "", serverLoginEntryName = "";
    public string serverCreateEntryId = "", serverCreateEntryName = "";

    public string guildId = "", guildName = "", guildAvatar = "";
    public int guildLevel, guildUserRole;

    public DataPlayerIdInfo() { }
    public DataPlayerIdInfo(JsonNode data) => Load(data);

    public ServerInfo? serverInfo => MainServerList.GetServer(serverId);
    public ServerEntryInfo? serverMainEntryInfo => MainServerList.GetServerEntry(serverEntryId);
    public ServerEntryInfo? serverCreateEntryInfo => MainServerList.GetServerEntry(serverCreateEntryId);
    public ServerEntryInfo? serverLoginEntryInfo => MainServerList.GetServerEntry(serverLoginEntryId);

    /// <summary>Where the player began, as long as that entry exists.</summary>
    public ServerEntryInfo? serverEntryInfo => serverCreateEntryInfo ?? serverMainEntryInfo;

    public string serverFullName => serverEntryInfo?.fullName ?? serverFullNameFromData;
    public string serverShortName => serverEntryInfo?.shortName ?? serverShortNameFromData;
    public string serverFullNameFromData => ServerEntryInfo.FullName(serverEntryName, serverEntryId);
    public string serverShortNameFromData => ServerEntryInfo.ShortName(serverEntryName, serverEntryId);

    /// <summary>Reads the long form, with "userId", or the short one, which may leave out the server and the guild.</summary>
    public void Load(JsonNode data)
    {
        if (data.Has("userId"))
            LoadLong(data);
        else
            LoadShort(data);
    }

    public void FillData(IVaelRequest require) => FillData(require.dataRsp!);

    public void FillData(JsonNode data)
    {
        if (data["idInfo"] is not { } json)
            return;
        try
        {
            Load(json);
        }
        catch (FormatException e)
        {
            ZTWorldData.PullFailed("idInfo", "DataPlayerIdInfo.FillData", new DataMistake(e, 0, json));
        }
    }

    private void LoadLong(JsonNode data)
    {
        (userId, userNickName, userAvatar) = (data.TextOr("userId"), data.TextOr("userNickName"), data.TextOr("userAvatar"));
        (userBaseLevel, userTopUpVipLevel) = (data.IntOr("playerBaseLevel"), data.IntOr("topUpVipLevel"));
        (serverId, serverCreateServerId) = (data.IntOr("serverId"), data.IntOr("serverCreateServerId"));
        (serverEntryId, serverEntryName) = (data.TextOr("serverEntryId"), data.TextOr("serverEntryName"));
        (serverLoginEntryId, serverLoginEntryName) = (data.TextOr("serverLoginEntryId"), data.TextOr("serverLoginEntryName"));
        (serverCreateEntryId, serverCreateEntryName) = (data.TextOr("serverCreateEntryId"), data.TextOr("serverCreateEntryName"));
        (guildId, guildName, guildAvatar) = (data.TextOr("guildId"), data.TextOr("guildName"), data.TextOr("guildAvatar"));
        (guildLevel, guildUserRole) = (data.IntOr("guildLevel"), data.IntOr("guildUserRole"));
    }

    private void LoadShort(JsonNode data)
    {
        (userId, userNickName, userAvatar) = (data.TextOr("id"), data.TextOr("n"), data.TextOr("a"));
        (userBaseLevel, userTopUpVipLevel) = (data.IntOr("l"), data.IntOr("v"));
        if (data["s"] is { } server)
        {
            (serverId, serverCreateServerId) = (server.IntOr("sid"), data.IntOr("csid"));
            (serverEntryId, serverLoginEntryId, serverCreateEntryId) = (data.TextOr("eid"), data.TextOr("leid"), data.TextOr("ceid"));
        }

        if (data["g"] is not { } guild)
            return;
        (guildId, guildName, guildAvatar) = (guild.TextOr("id"), guild.TextOr("n"), guild.TextOr("a"));
        (guildLevel, guildUserRole) = (guild.IntOr("l"), guild.IntOr("r"));
    }
}
