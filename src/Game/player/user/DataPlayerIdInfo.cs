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
        userId = data.TextOr("userId");
        userNickName = data.TextOr("userNickName");
        userAvatar = data.TextOr("userAvatar");
        userBaseLevel = data.IntOr("playerBaseLevel");
        userTopUpVipLevel = data.IntOr("topUpVipLevel");
        serverId = data.IntOr("serverId");
        serverCreateServerId = data.IntOr("serverCreateServerId");
        serverEntryId = data.TextOr("serverEntryId");
        serverEntryName = data.TextOr("serverEntryName");
        serverLoginEntryId = data.TextOr("serverLoginEntryId");
        serverLoginEntryName = data.TextOr("serverLoginEntryName");
        serverCreateEntryId = data.TextOr("serverCreateEntryId");
        serverCreateEntryName = data.TextOr("serverCreateEntryName");
        guildId = data.TextOr("guildId");
        guildName = data.TextOr("guildName");
        guildAvatar = data.TextOr("guildAvatar");
        guildLevel = data.IntOr("guildLevel");
        guildUserRole = data.IntOr("guildUserRole");
    }

    private void LoadShort(JsonNode data)
    {
        userId = data.TextOr("id");
        userNickName = data.TextOr("n");
        userAvatar = data.TextOr("a");
        userBaseLevel = data.IntOr("l");
        userTopUpVipLevel = data.IntOr("v");
        if (data["s"] is { } server)
        {
            serverId = server.IntOr("sid");
            serverCreateServerId = data.IntOr("csid");
            serverEntryId = data.TextOr("eid");
            serverLoginEntryId = data.TextOr("leid");
            serverCreateEntryId = data.TextOr("ceid");
        }

        if (data["g"] is not { } guild)
            return;
        guildId = guild.TextOr("id");
        guildName = guild.TextOr("n");
        guildAvatar = guild.TextOr("a");
        guildLevel = guild.IntOr("l");
        guildUserRole = guild.IntOr("r");
    }
}
