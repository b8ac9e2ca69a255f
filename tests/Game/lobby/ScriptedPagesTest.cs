/// <summary>The pages that are scripts, as players use them: with their buttons, and with a real server that minds every change.</summary>
public class ScriptedPagesTest : PageTest
{
    [SetUp]
    public void BeginPages() => Begin();

    [Test]
    public void GiftsAreTakenFromAMail()
    {
        Open("Mail");
        var bills = ZTWorldData.account.bill;
        Tap("Letter/Gifts/RewardGift");
        Assert.That(ZTWorldData.account.bill, Is.EqualTo(bills), "whoever looks at a gift has not taken it yet");
        Tap("Letter/Actions/Claim");
        Assert.That(ZTWorldData.account.bill, Is.EqualTo(bills + 100));
        Tap("Letter/Actions/DeleteAll");
        Assert.That(page.transform.Find("Empty")!.sceneObject.isActive, Is.True, "Nothing is left to read");
    }

    [Test]
    public void ALetterWithoutATimeHidesNoOther()
    {
        Open("Mail");
        ZTWorldData.mails.list = [Letter("First", sent: "soon"), Letter("Second", sent: DateTime.Now.ToTimestamp())];
        RunFrames(2);
        Assert.That(page.transform.Find("List/Rows")!.sceneObject.GetAllBelow<Text>().Select(text => text.text), Is.SupersetOf(new[] { "First", "Yard", "Second", "Yard · today" }));

        static DataMail Letter(string title, string sent) => new(new JsonNode
        {
            ["id"] = title, ["title"] = title, ["text"] = "", ["type"] = 0, ["sender"] = "Yard", ["senderId"] = "",
            ["sendTimeTS"] = sent, ["expirationTimeTS"] = sent, ["claim"] = false, ["open"] = true,
        });
    }

    [Test]
    public void AChestIsBoughtAndOpened()
    {
        Open("Shop");
        var (bills, parts) = (ZTWorldData.account.bill, ZTWorldData.parts.count);
        Tap("List/Offers/Products/PartChest");
        Answer("Yes");
        Assert.That((ZTWorldData.account.bill, ZTWorldData.items["PartChest"], ZTWorldData.parts.count), Is.EqualTo((bills - 100, 0, parts + 1)));
    }

    [TestCase("PartChest", "WL_Flak", "MessageBoxPartWarehouse")]
    [TestCase("HeroChest", "MH_Corsair", "MessageBoxCaptainWarehouse")]
    public void AChestForWhichThereIsNoRoomOpensTheStoreThatIsFull(string chest, string part, string store)
    {
        ZTWorldData.items.Get(chest)!.amount = 1;
        var parts = Enumerable.Range(1000, 400).Select(id => new DataPart($"{id}|{part}|0|0|1|0|||")).ToList();
        parts.ForEach(ZTWorldData.parts.AddInList);
        VaelLuaClient.instance.lua!.Run($"ChestOpen.Show('{chest}')", "test");
        Settle();
        Assert.That(SceneObject.Find("SceneUI/Dialogs/Open")!.transform.GetChildren().Select(window => window.sceneObject.name), Is.EqualTo(new[] { store }));
        Assert.That(ZTWorldData.items[chest], Is.EqualTo(1));

        var window = SceneObject.Find($"SceneUI/Dialogs/Open/{store}")!;
        var why = window.transform.Find("Why")!.sceneObject;
        Assert.That(why.isActive);
        parts.ForEach(ZTWorldData.parts.ASRollback_Add);
        window.GetAllBelow<PartWarehouseView>()[0].Reload();
        Assert.That(why.isActive, Is.False, "there is room now");
    }

    [Test]
    public void AShipIsSeenWithAllItHasBeforeItIsBought()
    {
        Open("Shop");
        Tap("List/Offers/Products/Yard_Delver");
        var (card, windows) = (SceneObject.Find("SceneUI/Dialogs/Open/MessageBoxShipOffer/Card")!, SceneObject.Find("SceneUI/Dialogs/Open")!.transform);
        var parts = card.GetAllBelow<PartGridButton>().ToList();
        Assert.That(parts, Has.Count.EqualTo(7), "its captain among them");
        foreach (var part in parts)
        {
            part.OnClick();
            Run(seconds: 0.5f);
            Assert.That(windows.childCount, Is.EqualTo(2), $"{part.partData!.name} explains itself");
            PartInfoPopupWindow.Hide();
            Run(seconds: 0.5f);
        }

        Answer("Close");
        var (money, ships) = (ZTWorldData.account.money, ZTWorldData.customUnits.count);
        Tap("List/Offers/Best");
        Press(card.transform.Find("Answers/Buy")!);
        Assert.That(ZTWorldData.account.money, Is.EqualTo(money), "a second touch still meant the picture");
        Answer("Buy");
        Assert.That((ZTWorldData.account.money, ZTWorldData.customUnits.count), Is.EqualTo((money - 9000, ships + 1)));
    }

    [Test]
    public void AFaultOfAScreenBreaksOffNoChange()
    {
        VaelLuaClient.instance.lua!.Run("""
            heard = 0
            for i = 1, 3 do ZTWorldData2.listeners[i] = function() if i == 2 then error("no ears") end heard = heard + 1 end end
            """, "test");
        VaelLuaClient.instance.Call("ZTWorldData2.OnAccountAdd");
        ExpectError("no ears");
        Assert.That(VaelLuaClient.instance.lua!.Run<int>("return heard", "test"), Is.EqualTo(2));
    }

    [Test]
    public void OfTwoScenesAtOneMomentThatIsPlayedWhichIsNamed()
    {
        ZTDialog.instance = new ZTDialog { stages = [Stage("First"), Stage("Second")] };
        foreach (var name in (string[])["First", "Second", "Second"])
            VaelLuaClient.instance.lua!.Run<bool>($"return Scene.PlayNamed(\"{name}\") == true", "test");
        Settle();
        Assert.That(ZTWorldData.userState.dialog, Is.SupersetOf(new[] { "First", "Second" }));
        Assert.That(SceneObject.Find("SceneUI/Dialogs/Open")!.transform.childCount, Is.EqualTo(2), "each once");

        static ZTDialogStage Stage(string name) => new() { name = name, dialogItems = [new ZTDialogItem { content = name }] };
    }

    [Test]
    public void AFreePlaceOfTheFleetNeedsNoStar()
    {
        ZTWorldData.states.Get("Fleet.Main.1")!.valueStr = "1,0,3";
        Assert.That(VaelLuaClient.instance.lua!.Run<bool>("return Fleets.CanImprove()", "test"), Is.False);
    }

    [Test]
    public void TechnologyIsRaisedAndTakenBack()
    {
        Open("Technology");
        Tap("Chosen/Actions/Reset");
        Assert.That(VaelPopupTextWindow.inst!.textMsg.text, Is.EqualTo("No points are spent yet."));
        Tap("Tree/HeavyAttackAdd");
        Tap("Chosen/Actions/Raise");
        Tap("Chosen/Actions/Raise");
        Assert.That(VaelPopupTextWindow.inst.textMsg.text, Does.StartWith("You have no points left."));
        Assert.That((ZTWorldData.talentTech.GetTech(ZTTalentTechType.HeavyAttackAdd), ZTWorldData.talentTech.techPointLeft), Is.EqualTo((1, 0)));

        Run(seconds: 1);
        AwaitRest();
        GameClient.Relogin();
        AwaitEnd();
        Assert.That(ZTWorldData.talentTech.GetTech(ZTTalentTechType.HeavyAttackAdd), Is.EqualTo(1), "also for who closes the game on this page");

        Tap("Chosen/Actions/Reset");
        Answer("Yes");
        Assert.That((ZTWorldData.talentTech.GetTech(ZTTalentTechType.HeavyAttackAdd), ZTWorldData.talentTech.techPointLeft), Is.EqualTo((0, 1)));
    }

    [Test]
    public void EachMissionTellsWhoWaitsThere()
    {
        foreach (var id in InfoMission.defaultMissionList.missions.Select(m => m.id))
        {
            Assert.That(VaelLuaClient.instance.lua!.Run<int>($"return Missions.Enemies(InfoMission.Get({id}))[1].unit.level", "test"),
                Is.Positive, $"mission {id}");

            // A battle lets go of all ships that screens have made.
            SystemTool.ClearMemory();
            Run(seconds: 0.1f);
            Assert.That(ZT2GenericSourceExhibitNode.nodeExhibit.GetAllBelow<Unit>().Where(ship => ship.playerId != 0), Is.Empty);
        }
    }

    [TestCase("PrefabUnitCreateInTime", "Ember_Scout,x=20,y=110,time=42", "1 of level 3")]
    [TestCase("PrefabUnitValid", "Ember_Scout,x=0,y=103,angle=180,level=5,lazy=false", "1 of level 7")]
    [TestCase("Waves", "Ember_Scout.5,Ember_Halberd,Ember_Scout.5.1", "2 of level 7, 1 of level 3")]
    [TestCase("Relief", "Ember_Scout|Ember_Halberd.3,Ember_Scout.5", "2 of level 7, 1 of level 5")]
    [TestCase("Fill", "Ember_Scout,Ember_Scout.3", "2 of level 5")]
    [TestCase("UnitContainer", "Belt,MineBelt,x=0,y=30", "12")]
    [TestCase("DynimacBackgroundObject", "Rubble1,VeryFar,-80,240,80,0,1", "")]
    public void ThoseWhoComeLaterAreToldOfToo(string clazz, string param, string counts)
    {
        Assert.That(VaelLuaClient.instance.lua!.Run<string>($$"""
            Missions.Enemies(InfoMission.Get(12))     -- with other levels
            local events = { { clazz = "{{clazz}}", param = "{{param}}" } }
            local told, mission = {}, { faction = 2, enemyLevel = 3, raisedBy = 2, unitStar = 0, extraEvents = events }
            for i, kind in ipairs(Missions.Enemies(mission)) do told[i] = kind.count .. (kind.unit and " of level " .. kind.unit.level or "") end
            return table.concat(told, ", ")
            """, "test"), Is.EqualTo(counts));
    }

    [Test]
    public void AMisspeltShipCostsItsEventAndNotThePage()
    {
        Assert.That(VaelLuaClient.instance.lua!.Run<int>("""
            local events = { { clazz = "Waves", param = "Ember_Scoot" }, { clazz = "Waves", param = "Ember_Scout" } }
            return #Missions.Enemies({ faction = 2, enemyLevel = 3, raisedBy = 0, unitStar = 0, extraEvents = events })
            """, "test"), Is.EqualTo(1));
        ExpectErrors();
    }

    /// <summary>The arena adds up what its ships are worth.</summary>
    [Test]
    public void TwoEnemiesOfAKindMayHaveOtherLevels()
    {
        Assert.That(VaelLuaClient.instance.lua!.Run<string>("""
            local ships = Missions.Enemy(ArenaRecord.own.rival)
            return ships:GetPrefabUnitSource("Ember_Scout", 5, 0).level .. " " .. ships:GetPrefabUnitSource("Ember_Scout", 40, 0).level
            """, "test"), Is.EqualTo("5 40"));
    }

    /// <summary>His card may be open while the page is shown anew, and his parts are drawn.</summary>
    [Test]
    public void AnEnemyStaysTheSameUntilAnotherMissionIsLookedAt()
    {
        Assert.That(VaelLuaClient.instance.lua!.Run<string>("""
            local easy, seen = InfoMission.Get(1), {}
            for i, mission in ipairs({ easy, easy:At(2), ArenaRecord.own.rival, easy }) do
                local ship = Missions.Enemies(mission)[1].unit
                local isSame = ship.unit ~= nil and ship == Missions.Enemies(mission:At(mission.difficulty))[1].unit
                seen[i] = isSame and ship.level == mission.enemyLevel and "same" or "other"
            end
            return table.concat(seen, " ")
            """, "test"), Is.EqualTo("same same same same"));
        SystemTool.ClearMemory();     // a battle
        Assert.That(VaelLuaClient.instance.lua!.Run<bool>("return Missions.Enemies(InfoMission.Get(1))[1].unit.isUnitCreated", "test"), Is.False);
    }

    [Test]
    public void TheStarMapTellsHowHardEachMissionWasWon()
    {
        var won = ZTWorldData.states.Get("MissionPass")!;
        won.valueInt = 12;
        won.valueStr = "402";
        VaelLuaClient.instance.lua!.Run("Missions.Load()", "test");
        Open("StarMap");
        var points = page.transform.Find("Map/Space/Points")!;
        var stars = Enumerable.Range(0, 4).Select(i => points.Child(i).sceneObject.GetAllBelow<Image>().Count(image => image.sceneObject.name == "Star"));
        Assert.That(stars, Is.EqualTo(new[] { 4, 0, 2, 0 }));
    }

    [Test]
    public void TheStarMapLeadsToWhatWaitsOutOfSight()
    {
        ZTWorldData.states.Get("MissionPass")!.valueInt = 12;
        VaelLuaClient.instance.lua!.Run("Missions.Load()", "test");
        Open("StarMap");
        var way = page.transform.Find("Head/Harbours")!;
        string Next() => way.sceneObject.isActive ? way.Find("Text")!.Get<Text>()!.text : "";
        Assert.That(Next(), Is.EqualTo("Show:\nThe arena"));
        Tap("Head/Harbours");
        Settle();
        Assert.That(Next(), Is.Not.EqualTo("Show:\nThe arena"), "it is there");
    }

    [Test]
    public void WhoeverSignsInNextChoosesForHimselfAndHearsNothingMeantForTheLastPlayer()
    {
        VaelLuaClient.instance.lua!.Run("Session.levels[1] = 3 Turns.Take('Scene', print) ZTFleetUseEditorUIEventFunction.Init('Main', 1)", "test");
        LogIn();
        Assert.That(VaelLuaClient.instance.lua!.Run<int>("""
            require "lobby/MissionPage"
            assert(not Session.turns.Scene and not ZTFleetUseEditorUIEventFunction.IsValid())
            Missions.Load()
            local chosen
            MissionPage.Open({ Choose = function(_, difficulty) chosen = difficulty end }, "", 1)
            return chosen
            """, "test"), Is.Zero);
    }

    [Test]
    public void ANewPartIsNewsThoughItHasTheNumberOfOneThatWasSeen()
    {
        var seen = Receive();
        Assert.That(Run("return BasePage.CountNewParts()"), Is.EqualTo(1));
        Assert.That(Run("BasePage.SeeParts() return BasePage.CountNewParts()"), Is.Zero);
        ZTWorldData.parts.ASRollback_Add(seen);
        Assert.That(Run("return BasePage.CountNewParts()"), Is.Zero);
        Receive();
        Assert.That(Run("return BasePage.CountNewParts()"), Is.EqualTo(1));
        Assert.That(Run("BasePage.SeeParts() DataUser.instance.id = 'another' return BasePage.CountNewParts()"), Is.EqualTo(1));
        Receive("MH_Corsair");
        Assert.That(Run("BasePage.SeeParts(false) return BasePage.CountNewParts(true)"), Is.EqualTo(1), "captains are on another page");

        static int Run(string script) => VaelLuaClient.instance.lua!.Run<int>("require 'lobby/BasePage' " + script, "test");

        static DataPart Receive(string name = "WL_Flak")
        {
            var part = new DataPart { name = name };
            ZTWorldData.parts.AS_Add(part, new JsonNode());
            return part;
        }
    }

    /// <summary>The new day and the touch are on their way together.</summary>
    [Test]
    public void WhoeverTakesThePayOfAnErrandAtMidnightPlaysOn()
    {
        var sheet = """[{"id": 1, "done": 2, "rewards": [{"c": "Account", "n": "Money", "a": 700, "q": 0}]}]""";
        var day = new JsonNode { ["id"] = 8, ["i"] = 0, ["s"] = sheet, ["t"] = ZTWorldData.playerInfo.dailyRefreshTime.ToTimestamp() };
        ChangeOnServer(Won(4), ("scPlayerStates", $"[{day}]"));
        LetServerTimePass(TimeSpan.FromDays(1));
        LogIn();
        var token = ZTWorldData.user.token;
        VaelLuaClient.instance.lua!.Run("Fuel.Refresh() Quests.Take(Quests.Of('Day')[1])", "test");
        Settle();
        Assert.That((ZTWorldData.user.token, ZTWorldData.mails.list[0].title), Is.EqualTo((token, "Errands you ran")));
        Assert.That(VaelLuaClient.instance.lua!.Run<int>("return #Quests.Of('Day')", "test"), Is.EqualTo(5));
    }

    [Test]
    public void OneTouchTakesThePayOfAllErrandsThatAreDone()
    {
        var sheet = """
            [{"id": 1, "done": 2, "rewards": [{"c": "Account", "n": "Money", "a": 700, "q": 0}]},
             {"id": 2, "done": 0, "rewards": [{"c": "Account", "n": "Money", "a": 50, "q": 0}]},
             {"id": 3, "done": 99, "rewards": [{"c": "ScPlayerItem", "n": "MoraleIndex", "a": 99999, "q": 0}]},
             {"id": 4, "done": 99, "rewards": [{"c": "Account", "n": "Money", "a": 6, "q": 0}]}]
            """;
        var day = new JsonNode { ["id"] = 8, ["i"] = 0, ["s"] = sheet, ["t"] = ZTWorldData.playerInfo.dailyRefreshTime.ToTimestamp() };
        ChangeOnServer(Won(4), ("scPlayerStates", $"[{day}]"));
        LogIn();
        const string order = "local ids = {} for i, quest in ipairs(Quests.Of('Day')) do ids[i] = quest.info.id end return table.concat(ids, ' ')";
        Assert.That(VaelLuaClient.instance.lua!.Run<string>(order, "test"), Is.EqualTo("1 2 3 4"));
        var money = WorldData.account.money;
        VaelLuaClient.instance.lua!.Run("Quests.Take(Quests.Of('Day')[4])", "test");
        Settle();
        Assert.That(WorldData.account.money, Is.EqualTo(money + 706));
        Assert.That(VaelLuaClient.instance.lua!.Run<int>("return Quests.Waiting()", "test"), Is.EqualTo(1), "what there is no room for");
        VaelLuaClient.instance.lua!.Run("Quests.Take(Quests.Of('Day')[3])", "test");
        Settle();
        Assert.That(SceneObject.Find("SceneUI/Messages/Notices")!.GetAllBelow<Text>().Select(text => text.text), Has.Some.Contain("Morale"), "and he hears why");
    }

    /// <summary>A full store would hold back the credits that come with it.</summary>
    [Test]
    public void PayWithMetalIsTakenAfterAMonthWithoutNewStars()
    {
        var sheet = """[{"id": 1, "done": 2, "rewards": [{"c": "Account", "n": "Money", "a": 700, "q": 0}, {"c": "PlayerItem", "n": "MaterialMetal", "a": 3, "q": 0}]}]""";
        var day = new JsonNode { ["id"] = 8, ["i"] = 0, ["s"] = sheet, ["t"] = ZTWorldData.playerInfo.dailyRefreshTime.ToTimestamp() };
        ChangeOnServer(Won(12, "444444444444"), ("scPlayerStates", $"[{day}]"), ("playerItems", """[{"id": 30, "a": 45000}]"""));
        LogIn();
        VaelLuaClient.instance.lua!.Run("Quests.Take(Quests.Of('Day')[1])", "test");
        Settle();
        Assert.That(ZTWorldData.items["MaterialMetal"], Is.EqualTo(45003));
    }

    /// <summary>The second mission was won at difficulty 1. The first errand of the day waits, the second one is paid.</summary>
    [TestCase("difficult = 1", true)]
    [TestCase("difficult = 2", false)]
    [TestCase("questMainId = 1", true)]
    [TestCase("questMainId = 2", false)]
    [TestCase("questSideId = 1", false)]
    public void ALessonWaitsForVictoriesAndErrands(string condition, bool isDue)
    {
        var sheet = """[{"id": 1, "done": 0, "rewards": []}, {"id": 2, "done": 2, "rewards": [], "taken": 1}]""";
        var day = new JsonNode { ["id"] = 8, ["i"] = 0, ["s"] = sheet, ["t"] = ZTWorldData.playerInfo.dailyRefreshTime.ToTimestamp() };
        ChangeOnServer(Won(4, "0100"), ("scPlayerStates", $"[{day}]"));
        LogIn();
        Assert.That(VaelLuaClient.instance.lua!.Run<bool>($$"""
            local begin = { missionPass = -1, playerLevel = 0, difficult = 0, questMainId = -1, questSideId = -1, tutorialStateName = "" }
            begin.{{condition}}
            return Lessons.IsDue(begin)
            """, "test"), Is.EqualTo(isDue));
    }

    [TestCase("", "Shop", "Shop")]
    [TestCase("", "Battle", null)]
    [TestCase(null, "", null, TestName = "{m}(scripts begin it)")]
    public void ALessonLeadsToAPageWhereItBegins(string? question, string page, string? way)
    {
        VaelUIGuide.InitCfg();
        VaelUIGuideInfo.instance!["New"] = new VaelUIGuideStage
        {
            showCondition = question is null ? null : new() { page = page, missionPass = -1, tutorialStateName = question },
        };
        Assert.That(VaelLuaClient.instance.lua!.Run<string?>("return Lessons.PageOf('New')", "test"), Is.EqualTo(way));
    }

    [TestCase("HasFirstStar", 4, 1, 0, 12, true)]
    [TestCase("HasFirstStar", 4, 1, 0, 11, false, TestName = "{m}(a hull's star is too dear)")]
    [TestCase("HasFirstStar", 4, 1, 1, 100, false, TestName = "{m}(there are stars already)")]
    [TestCase("NeedsStar", 11, 10, 0, 3, true)]
    [TestCase("NeedsStar", 11, 10, 0, 2, false, TestName = "{m}(no metal for the star of a part)")]
    [TestCase("NeedsStar", 11, 9, 0, 100, false, TestName = "{m}(parts can still grow)")]
    public void LessonsAboutStarsWaitUntilTheyCanBeFollowed(string question, int commander, int level, int star, int metal, bool isDue)
    {
        ZTWorldData.playerBase.level = commander;
        ZTWorldData.items.Get("MaterialMetal")!.amount = metal;
        foreach (var part in ZTWorldData.parts.all.Values)
            (part.level, part.star) = (level, star);
        Assert.That(VaelLuaClient.instance.lua!.Run<bool>($"return TutorialSystem.{question}()", "test"), Is.EqualTo(isDue));
    }

    [TestCase("HasPlate", "MA_Plating")]
    [TestCase("HasDrill", "WH_Drill")]
    public void NobodyLearnsToFitWhatIsNotInTheStore(string question, string name)
    {
        Assert.That(IsDue(), Is.False);
        var won = new DataPart(new JsonNode { ["id"] = 5000, ["n"] = name, ["q"] = 1, ["i"] = 0, ["l"] = 1, ["s"] = 0, ["a"] = "", ["t"] = "", ["f"] = "000" });
        ZTWorldData.parts.AddInList(won);
        Assert.That(IsDue());
        won.installOn = 1;
        Assert.That(IsDue(), Is.False);

        bool IsDue() => VaelLuaClient.instance.lua!.Run<bool>($"return TutorialSystem.{question}()", "test");
    }

    /// <summary>Metal that is too little for a hull still reaches for a gun, which another tab of the yard shows.</summary>
    [TestCase(12, "MainFrame")]
    [TestCase(3, "Weapon")]
    [TestCase(2, null)]
    public void TheWayToAStarEndsWhereItCanBeHad(int metal, string? tab)
    {
        ZTWorldData.playerBase.level = 4;
        ZTWorldData.items.Get("MaterialMetal")!.amount = metal;
        Assert.That(VaelLuaClient.instance.lua!.Run<string?>("return (Fleets.FindStar())", "test"), Is.EqualTo(tab));
    }

    /// <summary>The window still shows yesterday's offer, and its price.</summary>
    [Test]
    public void AnOfferOfYesterdayIsNotAnsweredToday()
    {
        ChangeOnServer(Won(12));
        LogIn();
        VaelLuaClient.instance.lua!.Run("""
            Missions.Load()
            require "lobby/Frame"
            local show, pay = Answers.Show, Answers.Pay
            Answers.Show = function(view, path, results, describe)
                answer = describe(results[1])
                show(view, path, results, describe)
            end
            Answers.Pay = function(...)
                paid = true
                return pay(...)
            end
            for _, point in ipairs(Missions.others) do if point.type == "Harbour" then Missions.Module(point).Show(point) end end
            """, "test");
        LetServerTimePass(TimeSpan.FromDays(1));
        LogIn();
        VaelLuaClient.instance.lua!.Run("old = answer Fuel.Refresh() old.choose(old)", "test");
        Settle();
        Assert.That(VaelLuaClient.instance.lua!.Run<bool>("return paid == nil and answer ~= old", "test"), "the new one is shown instead");
    }

    /// <summary>Before he has looked for them on any page.</summary>
    [Test]
    public void WhoeverIsNotAloneCanShowHisParts()
    {
        Assert.That(IsShareOffered(), Is.False, "nobody would see it");
        GameClient.Free();
        AddGuestOf("another device");
        Device.id = "another device";
        LogIn();
        Assert.That(IsShareOffered(), Is.True);

        // To the server the game that it comes with is one device, whatever its number. This one has gone again when the answer is made.
        static void AddGuestOf(string device)
        {
            var own = Device.id;
            Device.id = device;
            var guest = UserGlobalServer.NewGuest();
            Device.id = own;
            Await(() => guest.isRsp);
        }

        static bool IsShareOffered()
        {
            VaelLuaClient.instance.Call("LobbyMainLua.Start");
            Settle();
            return new PartInfoOperButtonInfoAddShare().IsOffered(new DataPart());
        }
    }

    [Test]
    public void AllThatIsReceivedIsShownAndNothingOld()
    {
        Assert.That(Received(new RewardAccount(AccountType.Money, 5), new RewardCustomUnit("Yard_Maul"), new RewardAccount(AccountType.Money, 7)),
            Is.EqualTo(["", "12"]));
        Answer("Ok");
        Assert.That(Received(new RewardAccount(AccountType.Bill, 1)), Is.EqualTo(["1"]), "in the same window");
    }

    /// <summary>The numbers under all that the window shows.</summary>
    private static string[] Received(params IReward[] rewards)
    {
        VaelLuaClient.instance.Call("Code2Lua.MessageBoxRewardShow.ShowRewards", rewards);
        Run(seconds: 0.5f);
        return [.. SceneObject.Find("SceneUI/Dialogs/Open/MessageBoxRewardShow/Box/View/Rewards")!.GetAllBelow<Text>().Select(text => text.text)];
    }
}
