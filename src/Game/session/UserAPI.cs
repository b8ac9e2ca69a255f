using System.Globalization;

/// <summary>Requests about the role itself: it comes, goes, changes its name, ends.</summary>
public static class UserAPI
{
    /// <summary>What both logins begin with.</summary>
    public static JsonNode GenLoginReqJson()
    {
        var account = DataUser.instance!;
        var request = new JsonNode();
        request.SetText("id", account.id);
        if (account.useUserAgentLogin)
            request["aid"] = account.userAgentId;
        request.WithVersion();
        request.SetFlag("robot", account.robot);
        request.SetFlag("super", account.super);
        return request;
    }

    public static LoadTaskRequest Login_Task(VaelSocketIOClient? ioClient) => new(ioClient, "user.login", CreateLogin, OnLogin);

    public static LoadTaskRequest Relogin_Task(VaelSocketIOClient? ioClient) =>
        new(ioClient, "user.relogin", CreateRelogin, r => ZTWorldData.user.Rsp_Relogin(r.dataRsp!));

    /// <summary>Tells that the player's data is loaded.</summary>
    public static IVaelRequest DataComplete() => GameClient.RTRequestManager.StartParallel("user.dataComplete", GameClient.GenReqJson());

    public static IVaelRequest Online() => GameClient.RTRequestManager.StartParallel("user.online", GameClient.GenReqJson());

    public static void LogOut()
    {
        if (DataUser.instance is { id: not "" })
            GameClient.IOClient.Notice("user.logout", GameClient.GenReqJson());
    }

    public static VaelRequest NickNameModify(string nickName)
    {
        var request = Change("user.nickNameModify", "nickName", nickName);
        request.AddRspSucc(_ => OnNickName(nickName));
        return request;
    }

    /// <summary>Ends the role for good.</summary>
    public static VaelRequest Delete() => Change("user.remove");

    public static VaelRequest AvatarModify(string avatar)
    {
        var request = Change("user.avatarModify", "avatar", avatar);
        request.AddRspSucc(_ => ZTWorldData.user.avatar = avatar);
        return request;
    }

    /// <summary>Tells the game's makers how the role is called now, and how far it is.</summary>
    internal static void TellRole(params VaelAnalyticsParameter[] first)
    {
        var (account, role) = (DataUser.instance!, ZTWorldData.user);
        if (account.isNormalUser)
            VaelAppTool.AnalyticsEvent("submitRoleData",
            [
                .. first, new("userId", account.id), new("userAgentId", account.userAgentId),
                new("socialPlatformType", account.socialPlatformType), new("socialPlatformId", account.socialPlatformId),
                new("userAgentId", account.userAgentId), new("userName", role.nickName), new("userLevel", ZTWorldData.playerBase.level),
                new("serverId", role.serverEntryId), new("serverName", role.serverEntryName), new("vipLevel", ZTWorldData.topUp.vipLevel),
                new("createTimestamp", role.createTime.ToTimestamp()),
            ]);
    }

    private static VaelRequest Change(string ev, string? field = null, string? value = null)
    {
        var request = GameClient.GenReqJson();
        UserGlobalServer.SetCommon(request, "");
        if (field is not null)
            request[field] = value;
        return GameClient.RTRequestManager.StartKey(ev, request, allowError: true);
    }

    private static JsonNode CreateLogin()
    {
        var request = CreateRelogin();
        var safe = Screen.safeArea;
        request["screenInfo"] = string.Create(CultureInfo.InvariantCulture,
            $"w={Screen.width}&h={Screen.height}&sx={safe.x}&sy={safe.y}&sw={safe.width}&sh={safe.height}");
        return request;
    }

    private static JsonNode CreateRelogin()
    {
        var account = DataUser.instance!;
        var request = GenLoginReqJson();
        request.SetText("userAgentNickname", VaelAppTool.userAgentNickname);
        request["loginToken"] = account.loginToken;
        request["serverEntryId"] = DataUser.loginEntryInfo?.entryId;
        request["lang"] = VaelLocalization.languageName;
        request["gid"] = account.gid;
        UserGlobalServer.SetCommon(request, account.password);
        request["language"] = VaelLocalization.languageName;
        request["timeZone"] = DateTime.Now.ToString("zz", CultureInfo.InvariantCulture);
        if (account.useSocialPlatformLogin)
        {
            request["socialPlatformType"] = account.socialPlatformType;
            request["socialPlatformId"] = account.socialPlatformId;
        }

        return request;
    }

    private static void OnLogin(IVaelRequest request)
    {
        var answer = request.dataRsp!;
        if (VaelJSONObjectReader.ReadBool(answer, "isNew") && answer["id"]?.asString is { } id)
            DataUser.instance!.id = id;
        ZTWorldData.user.Rsp_Login(answer);
    }

    private static void OnNickName(string nickName)
    {
        var role = ZTWorldData.user;
        role.nickName = nickName;
        role.nickNameModifyCount--;
        role.nickNameFirstModified = true;
        ZTWorldData.Call_ZTWorldData2_OnNickNameChange(nickName);
        TellRole(new VaelAnalyticsParameter("gid", DataUser.instance!.gid));
    }
}
