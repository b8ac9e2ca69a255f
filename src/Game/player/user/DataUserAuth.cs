/// <summary>Who is signed in, as the game server answered.</summary>
public class DataUserAuth
{
    public string nickName = "", avatar = "";
    public int nickNameModifyCount;
    public bool nickNameFirstModified;
    public DateTime createTime = VaelDateTime.NO_INIT_DATETIME;

    /// <summary>Proves to the server who asks.</summary>
    public string token = "";

    public bool isNew, isServerMerge;
    public int createServerId = -1;
    public string createEntryId = "", createEntryName = "";

    /// <summary>Special kinds of users.</summary>
    public bool super, robot;

    public string robotName = "", roleName = "";
    public bool init;

    /// <summary>The name as the server has it, and as the player read it first.</summary>
    private string _given = "", _read = "";

    public bool roleMaster => roleName == "Master";
    public bool roleSale => roleName == "Sale";
    public bool roleDev => roleName == "Dev";
    public bool roleTest => roleName == "Test";
    public bool isLogined => token != "";
    public bool isNormalUser => !super && !robot;

    /// <summary>Where the player began, as long as that entry exists.</summary>
    public ServerEntryInfo? serverEntryInfo => serverCreateEntryInfo ?? serverMainEntryInfo;

    public string serverFullName => serverEntryInfo?.fullName ?? "";
    public string serverShortName => serverEntryInfo?.shortName ?? "";
    public string serverEntryId => serverEntryInfo?.entryId ?? "";
    public string serverEntryName => serverEntryInfo?.GetLocaleName(VaelLocalization.languageName) ?? "";
    public int serverId => DataUser.serverId;
    public ServerInfo? serverInfo => MainServerList.GetServer(serverId);
    public ServerEntryInfo? serverCreateEntryInfo => MainServerList.GetServerEntry(createEntryId);
    public ServerEntryInfo? serverMainEntryInfo => DataUser.mainEntryInfo;
    public ServerEntryInfo? serverLoginEntryInfo => DataUser.loginEntryInfo;

    public string serverDebugInfo =>
        $"{serverFullName} [{serverId}]{(serverMainEntryInfo?.entryId == serverEntryId ? "" : serverMainEntryInfo?.fullName)}"
        + (super ? " - super" : "") + (robot ? " - robot" : "") + (roleName == "" ? "" : " - " + roleName);

    /// <summary>Who never chose a name has another one in another language.</summary>
    public void TranslateName()
    {
        if (nickName == _read)
            nickName = _read = CommanderNames.Of(_given);
    }

    public void Rsp_Login(JsonNode dataRsp)
    {
        Rsp_Relogin(dataRsp);
        isNew = dataRsp.BoolOr("isNew");
        super = dataRsp.BoolOr("super");
        robot = dataRsp.BoolOr("robot");
        robotName = dataRsp.TextOr("robotName");
        roleName = dataRsp.TextOr("roleName");
        init = true;
    }

    /// <summary>After a short break. What kind of user it is stays as it was.</summary>
    public void Rsp_Relogin(JsonNode dataRsp)
    {
        (token, _given, avatar) = (dataRsp.NeedText("token"), dataRsp.NeedText("nickName"), dataRsp.NeedText("avatar"));
        nickName = _read = CommanderNames.Of(_given);
        nickNameModifyCount = dataRsp.IntOr("nickNameModifyCount");
        nickNameFirstModified = dataRsp.BoolOr("nickNameFirstModified");
        createTime = dataRsp.TimeOr("createTimestamp");
        isServerMerge = dataRsp.BoolOr("isServerMerge");
        createServerId = dataRsp.IntOr("createServerId", -1);
        createEntryId = dataRsp.TextOr("createEntryId");
        createEntryName = dataRsp.TextOr("createEntryName");
    }
}
