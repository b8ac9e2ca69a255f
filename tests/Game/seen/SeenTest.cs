/// <summary>Three players look at everything, and one fights.</summary>
public class SeenTest : WalkTest
{
    [Test]
    public void ANewcomer()
    {
        Begin();
        EnterLobby();
        Walk("Base", "Base > Commander", "Base > Settings", "Base > Income", "Mail", "Mail > Claim", "Craft", "Fleet", "Ships", "Parts", "Captains", "StarMap",
            "UnitEditor 1", "UnitEditor 1 > MainFrameInfoShow", "UnitEditor 1 > Tabs/Guns", "Mission 1", "Mission 1");
        Expect("newcomer");
    }

    [Test]
    public void HalfWay()
    {
        Begin(Won(8, "11100000"),
            ("account", """{"moneyStr": "60000", "billStr": "300", "crystalStr": "0"}"""),
            ("playerBase", """{"level": 12, "exp": 300, "talentTechPoint": 3}"""),
            ("playerItems", """[{"id": 1, "a": 2}, {"id": 11, "a": 1}, {"id": 30, "a": 400}, {"id": 33, "a": 1}]"""),
            ("scPlayerItems", """[{"id": 2, "a": 6000}]"""),
            ("playerCollections", """[{"id": 1, "n": "Blueprint.WL_Flak", "a": 12}, {"id": 2, "n": "StarChart", "a": 1}, {"id": 3, "n": "OldBeacon", "a": 2}]"""),
            ("genericUnits", """
                [{"id": 1, "n": "Swift", "l": 5, "s": 1, "b": 12, "i": [0, 0, 0], "sl": [0, 0, 0], "d": []},
                 {"id": 2, "n": "Wren", "l": 0, "s": 0, "b": 10, "i": [0, 0, 0], "sl": [0, 0, 0], "d": []},
                 {"id": 4, "n": "Outrider", "l": 12, "s": 0, "b": 0, "i": [0, 0, 0], "sl": [0, 0, 0], "d": []}]
                """),
            ("mails", $$"""
                {"lastId": 4, "mails": [
                    {"id": 1, "text": "Gift", "sent": "{{At(day: 0)}}", "expires": "{{At(day: 30)}}", "attachments": [{"c": "PlayerItem", "n": "PartChest", "a": 1}]},
                    {"id": 2, "text": "Quests", "sent": "{{At(day: -1)}}", "expires": "{{At(day: 29)}}", "attachments": [{"c": "Account", "n": "Money", "a": 700}]},
                    {"id": 3, "text": "Arena", "sent": "{{At(day: -4)}}", "expires": "{{At(day: 26)}}", "isOpen": true, "isClaimed": true,
                     "attachments": [{"c": "Account", "n": "Money", "a": 70}]}]}
                """));
        EnterLobby();
        Walk("Base", "Mail", "Mail > ClaimAll", "Quests", "Shop", "Shop > PartChest", "Shop > Yard_Delver", "Stores", "Fleet", "Fleet > Kinds/Craft",
            "Fleet > Kinds/Craft > FleetListSlot3/FleetShipButton", "Craft", "Craft > Pilots/Actions/LevelUp", "Craft > Outrider", "Fleet > Advice", "Ships", "Parts",
            "Captains", "Technology", "Technology > CommonBuildPointRecoverAdd", "StarMap", "StarMap > Signal", "StarMap > Buoy > Skip", "StarMap > Deepwell",
            "UnitEditor 1", "UnitEditor 1 > StarUp", "UnitEditor 1 > Tabs/Defence > UnitEditorPartWarehouseSlot0/Part", "Mission 5", "Workshop 901",
            "Workshop 902", "Workshop 902 > CostCell > PartGridCell0");
        Expect("half-way");
    }

    [Test]
    public void AVeteran()
    {
        Begin(Won(12, "444444443210"),
            ("account", """{"moneyStr": "2500000", "billStr": "5000", "crystalStr": "12"}"""),
            ("playerBase", """{"level": 30, "exp": 300, "talentTechPoint": 3}"""),
            ("playerItems", """[{"id": 1, "a": 20}, {"id": 11, "a": 3}, {"id": 12, "a": 1}, {"id": 30, "a": 4000}, {"id": 33, "a": 5}]"""),
            ("playerCollections", """[{"id": 1, "n": "Blueprint.WL_Flak", "a": 12}, {"id": 2, "n": "Blueprint.SH_Reserve", "a": 4}]"""),
            ("playerRenowns", """[{"id": 1, "a": 50, "l": 3, "c2": [true]}, {"id": 2, "a": 20, "l": 1}]"""),
            ("scPlayerStates", """
                [{"id": 3, "i": 201, "s": ""}, {"id": 13, "i": 0, "s": "{\"201\": 0, \"Lamp\": \"Lit\"}"}, {"id": 14, "i": 0, "s": "{\"1\": \"1,0,0,2,0,0\"}"}]
                """));
        EnterLobby();
        Walk("Base", "Base > Commander", "Quests", "Quests > Tasks", "Shop", "Build", "StarMap", "StarMap > Signal", "StarMap > Arena", "StarMap > LongQuay",
            "StarMap > Wreck", "StarMap > Choir", "StarMap > Choir > AnswerCell/Cell", "Ships", "UnitEditor 1", "Mission 12");
        Expect("veteran");
    }

    [Test]
    public void Lessons()
    {
        Begin(Won(8));
        EnterLobby();
        foreach (var (name, lesson) in VaelUIGuideInfo.instance!)
            if (lesson.showCondition is { isInLobby: true, page: not "" } condition)
            {
                Go(condition.page == "UnitEditor" ? "UnitEditor 1" : condition.page);
                VaelUIGuide.Show(name);
                Pass(seconds: 3);
                var shown = from focus in lesson.items[0].focus ?? [] where focus.target != "" && SceneObject.Find(focus.target) != null select SceneObject.Find(focus.target)!;
                Note(name, [SceneObject.Find("UIGuide/Main")!, .. shown]);
                VaelUIGuide.Close();
                Pass();
            }
        Expect("lessons");
    }

    [Test]
    public void Servers()
    {
        Begin();
        EnterLobby();
        MainServerList.entryList = [];
        foreach (var state in (int[])[0, 1, 2, 101, 102])     // ServerEntryInfo.State_*
            MainServerList.AddServerEntry(new ServerEntryInfo { entryId = $"{state}", serverId = 1, name = $"State {state}", state = state });
        ZTFirstLoadingServerSelectMsgBox.ShowWindow(new EntryInfo(), "0");
        Pass();
        Note("All servers");
        Expect("servers");
    }

    [Test]
    public void ABattle()
    {
        Begin();
        VaelFacade.instance.AddManager<TimerUpdater>("TimerUpdater");
        BattleFramework.seed = 7;
        Scenes.Load("ZTBattle");
        RunFrames();
        VaelLuaClient.instance.lua!.Run("""StartCoroutine(function() Battle.Fight(InfoMission.Get("", 1), {1, 2, 3}) end)""", "test");
        Look("After 6 s", seconds: 6);
        BattleCardPlayPanel.ShowCardDesc(BattleCardPlayPanel.instance!.rootCard.sceneObject.GetAllBelow<BattleCardPanel>()[0]);
        Look("A card is held", seconds: 0.5f);
        Touch("Auto");
        Look("The captains play", seconds: 0);
        UnitManager.GetLargeUnits(0).First().SelfDestory();
        Look("A ship is lost", seconds: 1.5f);
        Expect("battle");
    }

    private void Look(string title, float seconds)
    {
        Pass(seconds);
        Note($"{title}: {SeenText.Picture()}");
    }
}
