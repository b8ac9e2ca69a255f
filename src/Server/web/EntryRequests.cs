/// <summary>What a game is told first: where everything is.</summary>
internal static class EntryRequests
{
    /// <summary>
    /// Info describes one entry and one server that point at each other through this id and
    /// ServerId, so both lists have to be built from the same two constants.
    /// </summary>
    public const string Entry = "1";
    public const int ServerId = 1;

    /// <summary>
    /// The checks come first, then the answer is filled field by field. Rescue news is added only
    /// where there is some; the settings, addresses, entry and server follow for each game that
    /// passed the version check.
    /// </summary>
    [Answers("entry/info", needsGame = true)]
    public static void Info(Request request)
    {
        // The version must equal ZTConst.version to the letter, so a newer game is turned away
        // just as an older one is.
        Request.Need(request.Text("v") == ZTConst.version, RspCodeBasic.ClientVersionExpired);
        // The getter is run for its effect alone; its value is dropped on purpose.
        _ = request.records; // or nobody gets in
        // Without a rescue the answer has no "rescue" field at all. With one, a missing time
        // becomes an empty text, and isAllLost is true only while there is no account.
        if (request.rescue is { } rescue)
            request.answer["rescue"] = new JsonNode
            {
                ["savedTS"] = rescue.savedAt is { } time ? ServerClock.Text(time) : "",
                ["isAllLost"] = !request.accounts.all.Any(),
            };

        // Where there is no address, the game doesn't look.
        var web = $"http://{request.host}";
        // One setting serves both urdata and urindex below.
        var updates = ServerINI.instance.Get("URDownload.URL");
        request.answer["clientConfig"] = JsonNode.Parse("""{"appConfig": {}, "system": {"dataPullSentinelCheck": true}, "variable": {}}""");
        // The {main} in serverUrlTemplate is sent as it stands, for those strings are not
        // interpolated, unlike the ones built from web. Their paths must stay in step with
        // WebListener, which takes sockets on /main/ and posts under /lite/.
        request.answer["publicService"] = new JsonNode
        {
            ["url"] = new JsonNode
            {
                ["urdata"] = updates, ["urindex"] = updates, ["announcement"] = $"{web}/announcement/", ["user"] = $"{web}/user/", ["webtext"] = $"{web}/webtext/",
            },
            ["defaultLang"] = "English",
            ["cfg"] = new JsonNode { ["urDownloadConcurrency"] = 0 }, // as the game's own settings say
            ["serverUrlTemplate"] = new JsonNode { ["main"] = "ws://{main}/main/?EIO=4&transport=websocket", ["lite"] = "http://{main}/lite/" },
        };
        request.answer["entries"] = JsonNode.Array(new JsonNode
        {
            ["entryId"] = Entry,
            ["serverId"] = ServerId,
            ["name"] = new JsonNode { ["English"] = "Home port", ["ChineseSimplified"] = "母港" },
            ["state"] = 0,
            ["recommond"] = 1,
        });
        request.answer["servers"] = JsonNode.Array(new JsonNode { ["serverId"] = ServerId, ["entryId"] = Entry, ["host"] = request.host });
    }

    /// <summary>What is new, the newest first.</summary>
    [Answers("announcement/list", needsGame = true)]
    public static void ListNotices(Request request) =>
        request.answer["announcements"] = JsonNode.Array(
            [.. TextsFor(request).notices.Select(notice => new JsonNode { ["id"] = notice.id, ["title"] = notice.title })]);

    /// <summary>The words of a notice. Of all other texts the game has the newest itself.</summary>
    [Answers("webtext/get", needsGame = true)]
    public static void ShowText(Request request) => request.answer["text"] = TextsFor(request).Notice(request.Text("name"));

    /// <summary>
    /// A body without langFile is no error: MailTexts.In is then asked for an empty name.
    /// </summary>
    private static MailTexts TextsFor(Request request) => MailTexts.In(request.body["langFile"]?.asString ?? "");

    /// <summary>The game has a log of its own.</summary>
    [Answers("entry/log"), Answers("helper.bug", isOpen = true), Answers("helper.battleReport", isOpen = true)]
    public static void Log(Request request)
    {
    }

    /// <summary>Which roles an account has here.</summary>
    [Answers("lite/query/user/baseInfo")]
    public static void ShowRoles(Request request)
    {
        var account = request.accounts.Find(request.Text("gid"));
        // An unknown account makes the comparison false, just as a wrong token does, so both get
        // the same code. The account! below relies on Need not returning in that case.
        Request.Need(account?.HasToken(request.Text("loginToken")) == true, RspCode.UserError_UserAgentLoginCheckFail);
        // An account without a role is still a good login; its answer just lacks userBaseInfos.
        if (account!.role == "")
            return;
        var role = new Player(request.records, account.role, request.now).role;
        request.answer["userBaseInfos"] = JsonNode.Array(new JsonNode
        {
            ["id"] = account.role,
            ["nickName"] = role.nickName,
            ["avatar"] = role.avatar,
            ["robotName"] = "",
            ["playerBaseLevel"] = role.level,
        });
    }
}
