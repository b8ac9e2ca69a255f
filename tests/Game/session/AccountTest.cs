/// <summary>Answers of the services that a player meets before he plays.</summary>
public class AccountTest : EngineTest
{
    private readonly TinyServer _server = new();

    [TearDown]
    public void EndServer() => _server.Dispose();

    [TestCase(5)]
    [TestCase(-1, TestName = "None is recommended")]
    public void TheEntryServiceTellsOfAllServers(int recommond)
    {
        var info = Ask($$$"""
            {"rspCode":0,
             "publicService":{"url":{"urdata":"d","urindex":"i","announcement":"a","user":"u","webtext":"w"},"defaultLang":"English",
              "cfg":{"urDownloadConcurrency":3},"serverUrlTemplate":{"main":"ws://{main}/{main}","lite":"http://{main}/"}},
             "entries":[{"entryId":"02","serverId":1,"name":{"English":"Home"},"state":0,"recommond":{{{recommond}}}},
                        {"entryId":"01","serverId":1,"name":{"English":"Port"},"state":0,"recommond":{{{recommond}}}},
                        {"entryId":"03","serverId":2,"name":{"English":"Edge"},"state":101,"recommond":9,"order":-1}],
             "servers":[{"serverId":1,"entryId":"01","host":"h"}]}
            """);
        Assert.That((info.rspCode, info.userURL, info.urDownloadConcurrency), Is.EqualTo((0, "u", 3)));
        Assert.That(MainServerList.entryList.Select(e => e.shortName), Is.EqualTo(["s3", "s1", "s2"]));
        Assert.That((MainServerList.GetServer(1)!.mainURL, MainServerList.GetServer(1)!.liteURL), Is.EqualTo(("ws://h/h", "http://h/")));

        // Nobody is sent to a closed one, and those that are equally good share the newcomers.
        var sent = Enumerable.Range(0, 40).Select(_ => MainServerList.FindServerEntry("")!.name).Distinct();
        Assert.That(sent, Is.EquivalentTo(["Home", "Port"]));
    }

    [TestCase("""{"rspCode":0,"entries":[{"serverId":1,"name":{"English":"Home"},"state":0,"recommond":5}]}""")]
    [TestCase("""{"rspCode":0,"publicService":{"url":{}}}""")]
    public void AnAnswerOfTheEntryServiceThatLacksSomethingIsAFailure(string answer)
    {
        Assert.That(Ask(answer).rspCode, Is.EqualTo(RspCodeBasic.RspDataParseError));
        ExpectError("Load fail: ");
    }

    /// <summary>Each failure is a new line of the log. A line that breaks is no refusal: the next one may hold.</summary>
    [TestCase("500 Broken", null, false)]
    [TestCase("200 OK", 9, true, TestName = "AfterABrokenLineTheLogGoesOnItsWay")]
    public void AServiceThatTakesNoLogIsAskedOnce(string status, int? claimed, bool isAskedAgain)
    {
        var receiver = Add<VaelLogReceiverLogAPI>();
        receiver.receiveEnable = true;
        Add<VaelLogCollector>().AddRecevier(receiver);
        VaelLogReceiverLogAPI.logSendAPI = EntryServer.ClientLog;
        var failed = 0;
        EngineLog.onEntry += (text, _, _) => failed += text.Contains("isHttpError") ? 1 : 0;
        _server.Answer("/info", """{"rspCode":6}""");
        var entry = Add<EntryServer>();
        entry.Init(_server.Answer("/log", "", status, claimed).Replace("log", ""), previewMode: false, regression: false);
        VaelLog.Info("Set sail");
        Await(() => failed > 0);
        VaelLog.Info("Land in sight");
        for (var i = 0; i < 3; i++)
            Await(entry.GetEntryInfo());
        if (isAskedAgain)
            Await(() => failed > 1);
        Assert.That(failed > 1, Is.EqualTo(isAskedAgain));
    }

    [Test]
    public void AServiceMayTakeTheLogWithoutAWord()
    {
        _server.Answer("/info", """{"rspCode":6}""");
        var entry = Add<EntryServer>();
        entry.Init(_server.Answer("/log", "").Replace("log", ""), previewMode: false, regression: false);
        foreach (var line in new[] { "Set sail", "Land in sight" })
        {
            EntryServer.ClientLog("Info", line, "");
            Await(() => _server.lastRequest.Contains(line));
            Assert.That(_server.lastRequest, Does.Contain(line));
            for (var i = 0; i < 3; i++)
                Await(entry.GetEntryInfo());
        }
    }

    /// <summary>A player who seems to be signed in without an account would be lost.</summary>
    [TestCase("""{"rspCode":0,"id":"7"}""")]
    [TestCase("""{"rspCode":0,"loginToken":"00"}""")]
    [TestCase("""{"rspCode":0,"id":"7","loginToken":"no hex"}""")]
    public void ASignInWithoutAccountOrTokenIsAFailure(string answer)
    {
        UserGlobalServer.Create(_server.Answer("/signIn", answer).Replace("signIn", ""), null);
        var request = UserGlobalServer.SignIn("", "a@b.c", "secret");
        Await(request);
        Assert.That((request.isRspOK, request.rspCode), Is.EqualTo((false, RspCodeBasic.RspDataParseError)));
        Assert.That((DataUser.instance.signInSucc, DataUser.instance.gid, DataUser.instance.password), Is.EqualTo((false, "", "")));
    }

    /// <summary>The channel still knows him when the game goes back to its first screen. The game has to ask who he is all the same.</summary>
    [Test]
    public void APlayerOfTheChannelIsSignedInAtEachStart()
    {
        VaelAppTool.InitChlCfg();
        VaelAppTool.userAgent = new VaelUserAgentBase();
        UserAgentTool.Init();
        var answer = $$"""{"rspCode":0,"id":"7","loginToken":"{{SecurityCfg.EncryptMainKey("token")}}"}""";
        UserGlobalServer.Create(_server.Answer("/userAgentSignIn", answer).Replace("userAgentSignIn", ""), null);
        for (var start = 0; start < 2; start++)
        {
            DataUser.LoadLocalData();
            UserAgentTool.Login();
            Await(() => DataUser.instance.signInSucc);
            Assert.That((UserAgentTool.isUserAgentLogin, DataUser.instance.signInSucc), Is.EqualTo((true, true)));

            // The testers' channel has neither.
            ExpectError("userAgentId");
            ExpectError("userProfile");
        }

        var isOut = false;
        UserAgentTool.Logout(() => isOut = true);
        Assert.That((isOut, UserAgentTool.isUserAgentLogin), Is.EqualTo((true, false)));
    }

    /// <summary>What stands on it is up to the layout.</summary>
    [Test]
    public void TheSignInPanelNeedsNoneOfItsButtons() => Assert.That(Add<ZTFirstLoadingUserSignInPanel>().Show().isDone, Is.False);

    /// <summary>He signed out while a server was still asked for his commanders. The next player must not get them.</summary>
    [Test]
    public void AnAnswerForThePlayerBeforeIsNotHeard()
    {
        LiteServer.Create(null);
        string Lite(string player) =>
            _server.Answer($"/{player}/query/user/baseInfo", $$"""{"rspCode":0,"userBaseInfos":[{"id":"{{player}}"}]}""").Replace("query/user/baseInfo", "");
        var (server, heard) = (new ServerInfo { liteURL = Lite("first") }, new List<string>());
        server.onUserDataLoaded = s => heard.AddRange(s.users.Select(u => u.id));
        server.LoadUserData();
        Await(() => server.isUserDataLoaded);

        server.LoadUserData();
        Assert.That(server.users, Is.Empty);
        server.liteURL = Lite("second");
        server.LoadUserData();
        Await(() => server.isUserDataLoaded);
        Assert.That(heard, Is.EqualTo(["first", "second"]));
    }

    private static void Await(IVaelRequest request) => Await(() => request.isRsp);

    private static void Await(Func<bool> happened)
    {
        var limit = DateTime.UtcNow.AddMinutes(1);
        while (!happened() && DateTime.UtcNow < limit)
        {
            GameLoop.Step(0.00001f);
            Thread.Yield();
        }
    }

    private EntryInfo Ask(string answer)
    {
        GameLoader.LoadTexts("English");
        var entry = Add<EntryServer>();
        entry.Init(_server.Answer("/info", answer).Replace("info", ""), previewMode: false, regression: false);
        var info = entry.GetEntryInfo();
        Await(info);
        return info;
    }
}
