/// <summary>The whole way from the first picture to the lobby.</summary>
public class FirstStartTest : StartedGameTest
{
    private const string Dialogs = "UI/Dialogs/Open/";
    private const string Panels = "StartUI/Root/FirstLoading";
    private const string Agree = Dialogs + "MessageBoxPrivacyAndAgreement/Box/Answers/Agree";
    private const string Guest = Panels + "UserSignPanel/Guest";
    private const string Enter = Panels + "ServerSelectMainPanel/Enter";
    private const string TryAgain = Dialogs + "MessageBoxFirstLoadingReset/Box/Answers/OK";

    [Test]
    public void ANewcomerPressesThreeTimesAndLaterOnce()
    {
        Begin();
        Press(Agree);
        var events = new List<string>();
        VaelLogEvent.show += (tag, title, _, _) => events.Add($"{tag}: {title}");
        Press(Guest, Enter);
        AwaitLobby();
        Assert.That((GameClient.isLoginOK, ConfigLoader.configLoaded), Is.EqualTo((true, true)));
        Assert.That(events.Select(told => told.Split("-Time")[0]),
            Is.EqualTo(new[] { "Loading: LuaSetup", "UserSign: no userAgent sign", "UserSign: singIn ok" }), "what testers see of it");
        var role = DataUser.instance.id;

        ScreenLoading.GotoFirstLoading(false);
        Press(Enter);
        AwaitLobby();
        Assert.That(DataUser.instance.id, Is.EqualTo(role), "the same commander");
    }

    [TestCase("""{"Device_id": "x""", true, TestName = "DamagedSettingsCostAGuestNothing")]
    [TestCase(null, true, TestName = "DeletedSettingsCostAGuestNothing")]
    [TestCase(null, false, TestName = "DeletedSettingsCostAGuestOfAnEarlierGameNothing")]
    public void AGuestFindsHisFleetAgain(string? settings, bool isNumberKept)
    {
        Begin();
        Press(Agree, Guest, Enter);
        AwaitLobby();
        var role = DataUser.instance.id;
        if (!isNumberKept)
        {
            DataUser.instance.deviceId = "";
            foreach (var name in new[] { "User.xd", "UserCopy.xd" })
                VaelXmlSerialize.Serialize(DataUser.instance, Path.Combine(DataFolder.persistent, name), VaelFile.EncryptionMode.Normal);
        }

        EndServer();
        var file = Path.Combine(DataFolder.persistent, "preferences.json");
        File.Delete(file);
        if (settings is not null)
            File.WriteAllText(file, settings);
        GameLoop.Reset();
        Begin();
        Press(Agree, Enter);
        AwaitLobby();
        Assert.That(DataUser.instance.id, Is.EqualTo(role));
        if (settings is not null)
            ExpectError("preferences.json.broken");
    }

    /// <summary>He took it to another machine, or lost all the rest.</summary>
    [Test]
    public void AGuestWhoHasOnlyTheServersDataFindsHisFleetToo()
    {
        Begin();
        Press(Agree, Guest, Enter);
        AwaitLobby();
        var role = DataUser.instance.id;
        EndServer();
        foreach (var file in Directory.GetFiles(DataFolder.persistent, "*", SearchOption.AllDirectories))
            if (!Path.GetFileName(file).StartsWith("players", StringComparison.Ordinal))
                File.Delete(file);
        GameLoop.Reset();
        Begin();
        Press(Agree, Guest, Enter);
        AwaitLobby();
        Assert.That(DataUser.instance.id, Is.EqualTo(role));
    }

    [Test]
    public void WhoeverGoesBackInTheMiddleOfAStartBeginsAnew()
    {
        Begin();
        Press(Agree);
        Await(() => ZTFirstLoadingState.stateDesc == VaelLocalization.Get("InitState", "LuaSetup") + "...");
        ScreenLoading.GotoFirstLoading(false);
        Await(Guest);
    }

    [Test]
    public void WithoutAServerThePlayerReadsWhyAndTriesAgain()
    {
        ServerINI.entryUrl = "http://127.0.0.1:9/";
        Open();
        Press(Agree);
        Await(TryAgain);
        StartServer();
        Press(TryAgain, Guest, Enter);
        AwaitLobby();
    }

    /// <summary>Only those with an open main entry are asked before.</summary>
    [Test]
    public void AServerIsAskedForCommandersAtTheLatestWhenItIsChosen()
    {
        Begin();
        Press(Agree);
        Await(Guest);
        MainServerList.serverList[0].entryId = "closed";
        Press(Guest, Enter);
        Await(() => ZTFirstLoadingState.state == ZTFirstLoadingState.State_UserLogin);
    }

    [Test]
    public void ATesterKeepsHisServersUntilHeLeavesThem()
    {
        const string sign = Dialogs + "MessageBoxFirstLoadingReset/Servers";
        File.WriteAllText(Path.Combine(DataFolder.persistent, "com.veldanoth.debug"), "");
        Preferences.SetInt("EntryCtrl_verison", 1);
        StartServer();
        var home = ServerINI.entryUrl;
        ServerINI.entryUrl = "http://127.0.0.1:1/";
        Open();
        Press(Agree, TryAgain);
        Await(sign);
        Assert.That(ZTFirstLoadingEntryCtrl.IsPreview());

        Press(sign);
        Await(sign);
        Assert.That(ZTFirstLoadingEntryCtrl.IsRegression());
        ServerINI.entryUrl = home;
        Press(sign);
        Await(Guest);
        Assert.That((ZTFirstLoadingEntryCtrl.IsPreview(), ZTFirstLoadingEntryCtrl.IsRegression()), Is.EqualTo((false, false)));
        ExpectErrors();
    }

    [Test]
    public void NoScriptBlocksTheWayBackToTheFirstScreen()
    {
        Begin();
        Press(Agree);
        Await(Guest);
        VaelLuaClient.instance.lua!.Run("""
            local function Fail() error("the charts are lost") end
            Battle.Abandon, TimerUpateLua, GameClient2.SignOut, GameClient2.Free = Fail, { Clear = Fail }, Fail, Fail
            """, "test");
        GameClient.SignOut();
        Run(seconds: 1);
        Await(Guest);
        ExpectErrors();
    }

    [Test]
    public void AnEntryThatLeadsToNoServerIsClosed()
    {
        Begin();
        Press(Agree);
        Await(Guest);
        MainServerList.serverList.Clear();
        Press(Guest, Enter);
        Run(seconds: 1);
        Assert.That(ZTFirstLoadingState.state, Is.EqualTo(ZTFirstLoadingState.State_ServerSelect));
    }

    [Test]
    public void TheListOfServersBeginsWithTheLastLoginWhateverWasPickedSince()
    {
        const string server = Panels + "ServerSelectMainPanel/Server", list = Dialogs + "MessageBoxFirstLoadingServerSelect/Box/All/Content/";
        Begin();
        Press(Agree);
        Await(Guest);
        var known = MainServerList.entryList[0];
        MainServerList.AddServerEntry(new ServerEntryInfo { entryId = "9", serverId = known.serverId, name = "Reserve", recommond = known.recommond - 1 });
        Press(Guest, server);
        Run(seconds: 0.4f);
        SceneObject.Find(list + "List")!.GetAllBelow<ZTFirstLoadingServerSelectGridPanel>()[1].Get<Button>()!.OnPointerClick(null!);
        Await(() => Name(server) == "Reserve");
        Run(seconds: 1);
        Press(server);
        Assert.That(Name(list + "First/Usual/Tiles/ServerTile"), Is.EqualTo(known.name));

        static string Name(string tile) => SceneObject.Find(tile)!.Get<ZTFirstLoadingServerSelectGridPanel>()!.textServerName.text;
    }

    [Test]
    public void AFailedLoginLeadsBackToTheServersAndLeavesNothingForTheNext()
    {
        Begin();
        Press(Agree, Guest);
        Await(Enter);
        VaelLuaClient.instance.lua!.Run("local check = Login.Check function Login.Check() Login.Check = check return 9 end", "test");
        Press(Enter);
        Await(() => ZTFirstLoadingState.stateDesc.Contains("<color"));
        foreach (var told in new[] { "Check: return false", "task fail", "rspCode=9" })
            ExpectError(told);
        var refused = ZTWorldData.states;
        Press(Enter);
        AwaitLobby();
        Assert.That(ZTWorldData.states, Is.Not.SameAs(refused));
    }

    [Test]
    public void ABrokenScriptIsToldToThePlayer()
    {
        Break("Main", "fleet.size = 1");
        Begin();
        Press(Agree);
        Await(TryAgain);
        ExpectError("FirstLoad.LuaSetup error: Main:1: attempt to index a nil value (global 'fleet')");
        Assert.That(ZTFirstLoadingState.stateDesc, Does.StartWith("The game's scripts cannot be read."));
    }

    [Test]
    public void WhatFailedInTheFirstStepIsDoneWithTheNextTry()
    {
        const string file = "ChannelConfig.xml";
        var sound = File.ReadAllText(ContentFolder.PathOf(file));
        Put(file, "<VaelChannelConfig />");
        Begin();
        Await(TryAgain);
        ExpectError("<VaelChannelConfig> needs ChannelName");
        Put(file, sound);
        Press(TryAgain, Agree, Guest);
        Await(Enter);
    }

    [Test]
    public void AScriptThatWantsNoTextsKeepsThemFromNoOther()
    {
        Break("login/GameClient2", """
            heard = {}
            for _, what in ipairs { "LangIndexNames", "LangMisc_LangIndexCount", "LangAllDicts", "LangIndexDicts" } do
                _G["VaelLocalizationLuaInit_Set_" .. what] = function() heard[what] = true end
            end
            VaelLocalizationLuaInit_Set_LangIndexNames = function() error("no room") end
            VaelLocalizationLuaInit_Set_LangAllDicts = nil
            """);
        Begin();
        Press(Agree, Guest, Enter);
        Await(() => VaelLuaClient.instance.lua!.Run<bool>("return heard.LangIndexDicts and heard.LangMisc_LangIndexCount", "test"));
        ExpectError("set tableLangIndexNames fail:");
        ExpectError("VaelLocalization_LangAllDicts not found");
    }

    [TestCase("OnGlobalLoaded")]
    [TestCase("Init_Load")]
    public void SoIsOneThatBreaksWhileHeSignsIn(string step)
    {
        Break("login/GameClient2", $"function GameLoaderLua.{step}() error('no charts') end");
        Begin();
        Press(Agree, Guest, Enter);
        Await(TryAgain);
        ExpectError("no charts");
        Assert.That(ZTFirstLoadingState.stateDesc, Does.StartWith("The game could not be loaded."));
    }

    /// <summary>Each further page of drawings would hold it up. What it shows is listed in content/art/first.txt.</summary>
    [Test]
    public void TheFirstPictureWaitsForOneTexture()
    {
        Scenes.Load("ZTFirstLoading");
        RunFrames(2);
        var shown = SceneObject.Find("Space")!.GetAllBelow<SpriteRenderer>().Select(r => r.sprite)
            .Concat(new[] { "UI", "StartUI" }.SelectMany(ui => SceneObject.Find(ui)!.GetAllBelow<Image>()).Select(i => i.sprite));
        var strangers = shown.Where(s => s != null && s.layers.Any(l => l.texture.name != "first-0.png"));
        Assert.That(strangers.Select(s => s!.name).Distinct(), Is.Empty);
    }

    [Test]
    public void NewsWaitsAtTheMenuUntilItIsRead()
    {
        const string menu = Panels + "MenuPanel/", window = Panels + "AnnouncementPanel/Window";
        Begin();
        Press(Agree);
        Await(menu + "News/Badge");
        Press(menu + "News");
        Await(() => Told().Exists(text => text.StartsWith("You need no internet connection to play.")));
        Assert.That(Told(), Does.Contain("Your fleet is at home on this computer"));
        TouchBeside();
        Assert.That(SceneObject.Find(window) != null, "a double click opens it");
        GameLoop.Step(1);
        TouchBeside();
        Assert.That(SceneObject.Find(window) == null, "a later touch beside it closes it");
        Press(Guest);
        Assert.That(SceneObject.Find(menu + "News/Badge") == null, "it is read");
        Press(Enter);
        Await(() => SceneObject.Find(Panels + "MenuPanel") == null);

        static List<string> Told() => [.. SceneObject.Find(window)!.GetAllBelow<Text>().Select(text => text.text)];

        static void TouchBeside()
        {
            foreach (var isDown in new[] { true, false })
            {
                InputQueue.PressMouse(0, isDown, new Vector2(10, 10));
                GameLoop.Step(0.01f);
            }
        }
    }

    /// <summary>Each newcomer meets these records at once.</summary>
    [Test]
    public void ASlipInManyTablesKeepsNobodyOut()
    {
        foreach (var table in new[] { "GenericUnitResearch", "PlayerItem", "MissionDefine", "StarMapPoint/Home", "PartTemplate", "PlayerRenown", "Quest" })
        {
            var number = table == "PartTemplate" ? "q=\"1" : "id=\"1";
            var text = File.ReadAllText(ContentFolder.PathOf($"Data/Define/{table}.xml"));
            var at = text.IndexOf(number, StringComparison.Ordinal) + number.Length;
            Put($"Data/Define/{table}.xml", text.Insert(at, "x"));
        }

        Begin();
        Press(Agree, Guest, Enter);
        AwaitLobby();
        Assert.That(errors.Count(error => error.Contains("Records are left out")), Is.GreaterThan(4));
        ExpectErrors();
    }

    /// <summary>All windows close then.</summary>
    [Test]
    public void ALineThatIsLostDuringTheFirstStoryLeadsOnToTheBattle()
    {
        Begin();
        Press(Agree, Guest, Enter);
        Await(Dialogs + "MessageBoxBegin");
        VaelModalDialogManager.ExitAllWindow();
        Await(() => Scenes.current.name == "ZTBattle");
        Assert.That(ZTFirstLoadingUIPanel.isShown, Is.False, "the battle can be seen");
    }

    private static void Break(string script, string text) => Put($"_URBase/cfg/dbx/{script}.lua", text);

    private static void Put(string name, string text)
    {
        var file = Path.Combine(DataFolder.persistent, name);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, text);
        Resources.source = new FolderSource([DataFolder.persistent, .. ContentFolder.roots]);
    }

    private static void Await(Func<bool> happened)
    {
        var limit = DateTime.UtcNow.AddMinutes(1);
        while (!happened() && DateTime.UtcNow < limit)
        {
            // The server works in real time: a busy machine must not make it seem slow.
            GameLoop.Step(0.01f);
            Thread.Sleep(1);
        }

        Assert.That(happened(), $"It did not happen. {ZTFirstLoadingState.stateDesc}");
    }

    private static void Await(string button) => Await(() => SceneObject.Find(button) is { } shown && shown.isActiveInScene);

    private static void AwaitLobby() => Await(() => Scenes.current.name == "ZTLobby" && !ZTFirstLoadingUIPanel.isShown);

    /// <summary>One button after the other, each as soon as it is there and a finger could reach it.</summary>
    private static void Press(params string[] buttons)
    {
        foreach (var button in buttons)
        {
            Await(button);
            Run(seconds: 0.4f);
            var place = SceneObject.Find(button)!.transform.ToPixel();
            InputQueue.PressMouse(0, true, place);
            RunFrames();
            InputQueue.PressMouse(0, false, place);
            RunFrames(2);
        }
    }
}
