/// <summary>Players who are differently far look at everything, and touch it.</summary>
public class SeenTest : WalkTest
{
    [SetUp]
    public void HurryOn() => frame = 1 / 20f;

    [Test]
    public void ANewcomer()
    {
        Begin();
        EnterLobby();
        Walk(
            "Base", "Base > TechnologyClosed", "Base > ShopClosed", "Base > Frame/Money", "Base > Frame/Fuel", "Base > Income", "Base > Frame/Commander",
            "> Avatars/Volley", "> Ships/MF_Anvil", "> GuestAnswers/SignOut", "Base > Frame/Commander > Head/Rename", "> Fields/Name=Merle > Box/Send",
            "Base > Frame/Commander", "Base > Frame/Commander > GuestAnswers/Register",
            "> Fields/Phone=13812345678 > Fields/Mail=merle@mail.com > Fields/Password=kestrel > Fields/Again=kestre > Agree > Box/Send",
            "> Fields/Again=kestrel > Box/Send", "> Answers/Delete", "> Fields/Word=delete > Box/Send", "Base > Frame/Commander > Mail/Do",
            "> Fields/Old=kestrel > Fields/New=osp > Fields/Again=osp > Box/Send", "Base > Frame/Commander",
            "Base > Settings", "> Rows/Sound", "> Rows/Numbers", "> Rows/Effects", "Base > Settings > Rows/Account", "Base > Settings > Rows/Privacy",
            "Mail", "Mail > Claim", "Mail", "> DeleteAll", "Base", "Craft", "Craft > Help",
            "Fleet", "Fleet > Editor/Advice", "Ships", "Ships > ShipTile0",
            "Parts", "Parts > FastSell", "Parts > BatchResolve", "Captains", "Captains > Help",
            "StarMap", "StarMap > MapPoint 3", "> Closed", "UnitEditor 1", "UnitEditor 1 > MainFrameInfoShow", "> Resolve",
            "UnitEditor 1 > Operations/StarUp", "UnitEditor 1 > Operations/LevelUp", "UnitEditor 1 > Who/Captain", "UnitEditor 1 > SkillPicture 2",
            "UnitEditor 1 > LeftPanel", "UnitEditor 1 > Tabs/Guns", "> ShipSlot/Part", "UnitEditor 1 > Tabs/Captain", "UnitEditor 1 > Tabs/Hangars",
            "UnitEditor 1 > Tabs/Defence", "UnitEditor 1 > Tabs/Modules", "UnitEditor 1 > Ship/Head/Rename",
            "Mission 1", "> Speech/Skip", "Mission 1 > EnemyPlate 2", "Mission 1 > RewardCell 4", "> BookMaxPreview");

        // What explains itself.
        Walk("UnitEditor 1 > Tabs/Guns > ShipSlot/Part > Others");
        Ask("A gun", "Head/Category", "Head/Type", "Head/Grade", "Main/Score", "Main/Level", "Main/Stars", "PartValue", "PartValueLine");
        Walk("UnitEditor 1 > Tabs/Ship > MainFrameInfoShow > Foot/ShowMode");
        Go("UnitEditor 1");
        Touch("Who/Captain");
        Ask("A captain", "Head/Title", "Head/Personality", "Points/Point0", "Skills/PartSkill");
        Go("UnitEditor 1");
        Touch("RightPanel");
        Ask("A ship", "LeftPanel/Rows/Attack", "LeftPanel/Rows/Hp", "RightPanel/Rows/ShipPoint", "Strip/Score");
        Walk("Ships > ShipTile0 > Craft/Swift", "> Modes/Infor");
        Ask("Craft", "Signs/Category", "Signs/Type");
        Go("Mission 1");
        Ask("Mission 1", "RewardCell", "RewardCell 2", "RewardCell 3");

        // The last ship stays.
        Go("Fleet");
        foreach (var lane in (int[])[3, 2, 1])
            Carry($"Lanes/Lane{lane}/FleetLaneButton", "Editor/List", isLifted: lane == 3);
        Expect("newcomer");
    }

    [Test]
    public void HalfWay()
    {
        Begin(Won(8, "11100000"),
            ("account", """{"moneyStr": "150000", "billStr": "300", "crystalStr": "0"}"""),
            ("playerBase", """{"level": 12, "exp": 300, "talentTechPoint": 3}"""),
            ("playerItems", """[{"id": 1, "a": 2}, {"id": 11, "a": 1}, {"id": 30, "a": 400}, {"id": 33, "a": 1}]"""),
            ("scPlayerItems", """[{"id": 2, "a": 6000}]"""),
            ("userState", """{"dialog": [], "tutorial": ["Errands"]}"""),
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
                    {"id": 4, "text": "Quests", "sent": "{{At(day: -2)}}", "expires": "{{At(day: 28)}}", "attachments": [{"c": "ScPlayerItem", "n": "MoraleIndex", "a": 5000}]},
                    {"id": 3, "text": "Arena", "sent": "{{At(day: -4)}}", "expires": "{{At(day: 26)}}", "isOpen": true, "isClaimed": true,
                     "attachments": [{"c": "Account", "n": "Money", "a": 70}]}]}
                """));
        EnterLobby(isTold: false);
        Walk(
            "Base", "Mail", "Mail > ClaimAll", "Mail > MailRow 2", "> Letter/Actions/Delete",
            "Base", "Craft", "Craft > Pilots/Actions/LevelUp", "> Pilots/Actions/LevelUp10", "> PilotRow/Actions/LevelUp", "> PilotRow/Actions/More",
            "> PopupMenuDefaultButton", "Craft > Outrider", "> PilotRow/Actions/LevelUp 2", "Craft > Wren", "> Plans/Unlock", "Craft > Pike",
            "> Plans/Unlock", "Workshop 901", "Workshop 901 > Actions/Draw", "> Actions/Take", "Workshop 902", "> CostCell", "> PartGridCell0",
            "> Actions/Rebuild", "Shop", "Shop > PartChest", "> Opened/Actions/Again", "> Actions/Done", "Shop > HeroChest", "> Answers/Yes",
            "Shop > HeroGoldenChest", "Shop > FuelBox", "> Answers/Yes", "Shop > Yard_Delver", "> Answers/Buy", "Shop > More/Chips", "> Box/More > Answers/Buy",
            "Shop > More/Code", "Shop", "Quests", "> DayRows/Chest/Take", "Quests > DayRows/Harbour",
            "Stores", "Stores > HotMeals/Make", "> GunDrill/Make", "> WingDrill/Make", "> Answers/Yes", "> Skill/Learn", "> ShoreLeave/Make",
            "> ShoreLeave/Make", "Fleet", "Fleet > Kinds/Craft", "> Tools/Light", "> Tools/Light", "> Tools/View", "> FleetListSlot3", "> Modes/Infor",
            "Parts", "> Types/WeaponLight", "> Filter/Defence", "> Types/All", "> Filter/Quality", "> Panel/Good", "> Filter/Quality > Panel/All",
            "> Pager/View", "> PartGridCell0", "> Actions/Lock", "> Actions/More", "Parts > FastSell", "> Buttons/Several", "> Box/Q0", "> Answers/Sell",
            "Parts > BatchSell", "> PartGridCell0", "> Batch/Actions/Enter", "> Answers/Yes", "Parts > BatchResolve > Batch/Actions/All",
            "> Batch/Actions/None", "> Batch/Actions/Enter", "> Batch/Actions/Cancel", "Parts > FastResolve", "Parts > PartGridCell1",
            "> Actions/Resolve", "> Answers/Yes", "Captains", "Captains > CaptainGridCard0", "Captains > FastSell", "Captains > FastResolve", "> Q1",
            "> Answers/Yes", "Ships", "Ships > ShipTile0", "> More", "UnitEditor 4 > MainFrameInfoShow", "> Actions/Resolve", "> Answers/Yes",
            "Technology", "Technology > CommonBuildPointRecoverAdd", "Technology > LightAttackAdd > Actions/Raise", "> Actions/Reset", "> Answers/Yes",
            "StarMap", "StarMap > Signal", "> Relic", "> Relic 2", "> Answers/Yes", "StarMap > Buoy > Skip", "> Answers/Answer", "StarMap > Deepwell",
            "> Answers/Answer 2", "> Answers/Ok", "UnitEditor 1", "UnitEditor 1 > Operations/StarUp", "> Actions/StarUp",
            "UnitEditor 1 > Operations/LevelUp", "UnitEditor 1 > CustomUnitAllLevelUp", "UnitEditor 1 > MainFrameInfoShow > Actions/Resolve",
            "Mission 6 > Start", "Mission 5 > EnemyPlate 2 > Craft/Swift", "Mission 5", "> 61 min", "Stores", "> 61 min", "Base",
            "Stores > Tabs/Traits > GoBack/Plate", "> Income",
            "Fleet > Editor/Advice", "> SuggestedPart/Change", "> Raise");
        Go("UnitEditor 1");
        Touch("Tabs/Guns");
        Carry("UnitEditorPartWarehouseSlot0/Part", "Ship/Right/ShipSlot");

        // Two change places, one finds no place, and one goes back into the store.
        Carry("Ship/Left/ShipSlot/Part", "Ship/Right/ShipSlot", isLifted: false);
        Carry("Ship/Left/ShipSlot/Part", "Ship/Head/Rename", isLifted: false);
        Carry("Ship/Right/ShipSlot/Part", "Store/Parts", isLifted: false);
        Ask("Places", "Ship/Right/ShipSlot");
        Walk("> Tabs/Captain");
        Carry("Ship/Left/ShipSlot/Part", "Store/Parts", isLifted: false);
        Walk("> Head/Rename > Rename/Field=Kestrel > Tabs/Ship", "> Head/Previous", "UnitEditor 3 > Tabs/Hangars", "> ShipSlot/Part",
            "Ships > ShipTile0 > CustomUnitEdit > GoBack/Plate", "Ships > ShipTile1 > Craft/Swift", "> Actions/LevelUp", "> Modes/All > PilotsHead");
        Expect("half-way");
    }

    [Test]
    public void AVeteran()
    {
        shipLevel = 10;
        Begin(Won(12, "444444443210"),
            ("account", """{"moneyStr": "2500000", "billStr": "5000", "crystalStr": "12"}"""),
            ("playerBase", """{"level": 30, "exp": 300, "talentTechPoint": 3}"""),
            ("playerItems", """[{"id": 1, "a": 20}, {"id": 11, "a": 3}, {"id": 12, "a": 1}, {"id": 30, "a": 4000}, {"id": 33, "a": 5}]"""),
            ("playerCollections", """[{"id": 1, "n": "Blueprint.WL_Flak", "a": 12}, {"id": 2, "n": "Blueprint.SH_Reserve", "a": 4}]"""),
            ("playerRenowns", """[{"id": 1, "a": 50, "l": 3, "c2": [true]}, {"id": 2, "a": 20, "l": 1}]"""),
            ("scPlayerStates", """
                [{"id": 3, "i": 201, "s": ""}, {"id": 6, "i": 100, "s": ""},
                 {"id": 13, "i": 0, "s": "{\"201\": 0, \"Lamp\": \"Lit\"}"}, {"id": 14, "i": 0, "s": "{\"1\": \"1,0,0,0,0,0\"}"}]
                """));
        EnterLobby(isTold: false);
        Walk(
            "Base", "Base > Frame/Commander", "Quests > Tasks", "Shop > PartChest", "Build", "Build > Chosen/Make", "> Ok", "Stores",
            "Build > SH_Reserve", "> Chosen/Missing", "StarMap", "StarMap > Signal", "> Answers/Answer", "> Ok", "StarMap > Arena",
            "> ArenaShip 2", "> ArenaShip 2", "StarMap > LongQuay", "> HarbourGift", "> Ok", "> HarbourGift 2", "> Ok", "> Answers/Answer 2",
            "StarMap > Choir", "> AnswerCell/Cell", "StarMap", "Ships", "UnitEditor 1", "UnitEditor 1 > Who/Lessons", "> CrewPointRow/Add", "> Box/Reset",
            "UnitEditor 1 > Operations/LevelUp", "UnitEditor 1 > CustomUnitAllLevelUp", "> Operations/StarUp > Actions/StarUp > Actions/StarUp",
            "Technology > LightAttackAdd > Actions/Raise > Actions/Raise > Actions/Raise > Actions/Raise > Actions/Raise",
            "Mission 12", "Mission 12 > LevelTab 2", "> LevelTab 3", "> Chest");
        Go("Quests");
        Ask("Quests", "QuestGain", "QuestGain 2");
        Go("Build");
        Ask("Build", "Costs/AnswerCell/Cell");
        Go("Fleet");
        Carry("Lanes/Lane3/FleetLaneButton", "Lanes/Lane1", isLifted: false);

        Go("Base");
        ZTWorldData.account.money = ZTWorldData.account.bill = 0;
        Hear("Without a credit", "Craft > Pilots/Actions/LevelUp", "Craft > PilotRow/Actions/LevelUp", "Stores > HotMeals/Make", "Stores > Skill/Learn",
            "Technology > Actions/Reset", "Workshop 901 > Actions/Draw", "Shop > Yard_Delver > Answers/Buy", "UnitEditor 1 > CustomUnitAllLevelUp");
        ZTWorldData.playerInfo.fuel = 1;
        Walk("Base > Frame/Fuel", "Mission 12");
        Expect("veteran");

        // A guest who signs out loses all that, but not if he thinks better of it.
        Go("Base");
        foreach (var step in (string[])["Frame/Commander", "GuestAnswers/SignOut", "Answers/Keep", "GuestAnswers/SignOut"])
            Touch(step);
        Press(OpenWindow()!.transform.Find("Box/Answers/Lose"));
        Run(seconds: 1);
        Assert.That(GameClient.isLoginOK, Is.False);
    }

    [Test]
    public void SomebodyWhoReadsChinese()
    {
        GameLoader.LoadTexts("ChineseSimplified");
        Begin(Won(8),
            ("playerBase", """{"level": 12, "exp": 300, "talentTechPoint": 3}"""),
            ("playerItems", """[{"id": 1, "a": 2}, {"id": 11, "a": 1}, {"id": 30, "a": 400}, {"id": 33, "a": 1}]"""));
        EnterLobby();
        Walk(
            "Base", "Base > Frame/Commander", "Base > Settings", "Mail", "Quests",
            "Shop", "Stores", "Fleet", "Craft", "Parts", "Parts > PartGridCell0",
            "Captains > CaptainGridCard0", "Technology", "StarMap", "StarMap > Buoy > MessageBoxScene > MessageBoxScene", "StarMap > Deepwell",
            "UnitEditor 1", "Mission 5", "Workshop 901", "Fleet > Editor/Advice");
        Expect("chinese");
    }
}
