/// <summary>Coming, staying and going.</summary>
internal static class SessionRequests
{
    private const string NewRole = "__new__";
    private const string DeviceFields = "deviceId password auth hello uniqueDeviceId macAddress chlName platform deviceModel deviceName";

    // When the game asks for the time it wants to know where days begin: the moment at which this clock showed midnight.
    private static readonly DateTime _midnight = new(2020, 1, 2, 0, 0, 0, DateTimeKind.Local);

    [Answers("user.login", isOpen = true)]
    public static void LogIn(Request request)
    {
        var player = FindOrMake(request, out var isNew);
        Describe(request, player, isNew);

        // A table may have a slip in any of this. The player gets in all the same, and it is tried again with his next login.
        request.DoBeside("times", player.MendTimes);
        request.DoBeside("parts", player.MendParts);
        request.DoBeside("renown", player.lists.renowns.Rise);
        request.DoBeside("errands", () => Quests.Renew(player, (text, gifts) => player.mails.Send(text, request.now, gifts)));

        // The game asks for its mails as soon as it is in.
        request.DoBeside("gifts", () =>
        {
            if (player.offers.TakeOwed() is { Count: > 0 } owed)
                player.mails.Send("Unclaimed", request.now, owed);
        });
        request.rescue = null;
        request.answer["token"] = request.sessions.Begin(player.id, request.line);
    }

    [Answers("user.relogin", isOpen = true)]
    public static void LogInAgain(Request request)
    {
        var player = FindOrMake(request, out _);
        Describe(request, player, isNew: false);
        request.answer["token"] = request.sessions.GoOn(player.id, request.line);
    }

    [Answers("user.logout")]
    public static void LogOut(Request request) => request.sessions.End(request.player.id);

    [Answers("user.dataComplete"), Answers("user.online"), Answers("serverState.get"), Answers("helper.version", isOpen = true)]
    public static void Note(Request request)
    {
    }

    [Answers("common.heart", also = "appVer appId platform chlName noCheckVersion md5 urdataTime init")]
    public static void Beat(Request request)
    {
        request.answer["time"] = ServerClock.Text(request.now);
        request.answer["zoneCheckTime"] = ServerClock.Text(_midnight);
        request.player.mails.RemoveExpired(request.now);
        request.answer["newMailCount"] = request.player.mails.Shown(request.now).Count(mail => !mail.isOpen);
        request.answer["pvpDefenceNoticeCount"] = 0;
        if (request.accounts.Find(request.player.role.gid) is { ageLimit: > 0 })
            request.answer["gameTodayMinute"] = request.player.playTime.Count(request.now);
    }

    /// <summary>All lists, but for those of which the game has shown that it knows them as they are.</summary>
    [Answers("userData.pull", also = "md5")]
    public static void Pull(Request request)
    {
        var (lists, known) = (request.lists, request.body["md5"]);
        var prints = known is null ? new JsonNode() : PrintsOf(lists);
        foreach (var name in lists.names)
            if (prints[name]?.asString is not { } print || print != known![name]?.asString)
                request.answer[name] = lists.Write(name);

        request.answer["dataSlots"] = SlotRequests.ToPull(request.player.slots);

        // The game takes an answer without it for a broken one.
        request.answer["sentinel"] = JsonNode.Array(new JsonNode { ["sentinel"] = "sentinel" });
    }

    [Answers("user.nickNameModify", also = DeviceFields + " nickName")]
    public static void Rename(Request request)
    {
        var name = request.Text("nickName");
        Request.Need(ZTUtils.NameInputCheck(name, out _, out _), RspCode.GameError_DataModifyFail);
        var others = request.accounts.all.Where(account => account.role != "" && account.role != request.player.id);
        Request.Need(others.All(other => new Player(request.records, other.role, request.now).role.nickName != name), RspCode.UserError_NickNameUsed);
        request.player.role.nickName = name;
    }

    [Answers("user.avatarModify", also = DeviceFields + " avatar")]
    public static void ChangeAvatar(Request request)
    {
        Request.Need(ConfigUserAvatar._.Avatar.Any(avatar => avatar.name == request.Text("avatar")), RspCode.GameError_DataModifyFail);
        request.player.role.avatar = request.Text("avatar");
    }

    /// <summary>The account stays and can begin anew.</summary>
    [Answers("user.remove", also = DeviceFields)]
    public static void RemoveRole(Request request)
    {
        request.sessions.End(request.player.id);
        request.accounts.RemoveRole(request.accounts.all.First(account => account.role == request.player.id));
    }

    [Answers("account.pull"), Answers("inventories.pull"), Answers("topUp.pull")]
    public static void PullOne(Request request)
    {
        var list = request.name.Split('.')[0];
        request.answer[list] = request.lists.Write(list);
    }

    /// <summary>The role of the account, or a new one. The answer to the first try may have been lost, so a new one is made only once.</summary>
    private static Player FindOrMake(Request request, out bool isNew)
    {
        // Nothing to do where the game has loaded them already.
        for (var loading = ConfigLoader.LoadConfig(); loading.MoveNext();)
        {
        }

        var account = request.accounts.Find(request.Text("gid"));
        Request.Need(account?.HasToken(request.Text("loginToken")) == true, RspCode.UserError_UserAgentLoginCheckFail);
        account!.lastEntry = EntryRequests.Entry;

        isNew = request.Text("id") == NewRole;
        Request.Need(isNew || request.Text("id") == account.role, RspCode.UserError_NoUser);
        return account.role == "" ? Newcomer.Add(request.records, account, request.now) : new Player(request.records, account.role, request.now);
    }

    private static void Describe(Request request, Player player, bool isNew)
    {
        var (answer, role) = (request.answer, player.role);
        answer["id"] = player.id;
        answer["isNew"] = isNew;
        answer["nickName"] = role.nickName;
        answer["nickNameFirstModified"] = role.nickName != Newcomer.UsualName(player.id);
        answer["avatar"] = role.avatar;
        answer["createTimestamp"] = role.created;
        answer["createServerId"] = EntryRequests.ServerId;
        answer["createEntryId"] = EntryRequests.Entry;
        answer["createEntryName"] = "Home";
    }

    private static JsonNode PrintsOf(PlayerRecords lists)
    {
        var prints = new JsonNode();
        lists.account.SetMD5CheckData(prints);
        lists.playerBase.SetMD5CheckData(prints);
        lists.playerInfo.SetMD5CheckData(prints);
        lists.parts.SetMD5CheckData(prints);
        lists.items.SetMD5CheckData(prints);
        lists.renowns.SetMD5CheckData(prints);
        lists.collections.SetMD5CheckData(prints);
        return prints;
    }
}
