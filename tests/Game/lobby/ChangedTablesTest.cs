/// <summary>Pages go by their tables, also where somebody has changed those.</summary>
public class ChangedTablesTest : PageTest
{
    [Test]
    public void AnyChestThatThePlayerHasCanBeOpened()
    {
        Change("Define/PlayerItem.xml", "</PlayerItemList>", """<PlayerItem name="OldCrate" id="99" category="Chest" sort="1" /></PlayerItemList>""");
        Change("Config/Chest.xml", "</ChestList>", """<Chest name="OldCrate"> <Item type="Money" min="700" max="700" /> </Chest></ChestList>""");
        Assert.That(InfoPlayerItem.Init() && ConfigChestList.Init());
        Begin();
        ChangeOnServer(("playerItems", """[{"id": 99, "a": 1}, {"id": 12, "a": 1}]"""));
        LogIn();
        Open("Shop");
        var cards = page.transform.Find("List/Offers/Products")!;
        Assert.That(cards.GetChildren().Select(card => card.name).TakeLast(2), Is.EqualTo(["OldCrate", "HeroGoldenChest"]));
        Assert.That(page.transform.Find("List")!.Get<ScrollView>()!.position.Y, Is.Zero, "he comes to open them");

        var money = ZTWorldData.account.money;
        Tap("List/Offers/Products/OldCrate");
        Run(seconds: 1);
        Assert.That(ZTWorldData.account.money, Is.EqualTo(money + 700));
    }

    [Test]
    public void ShipsMayWaitForAMissionAndCostBonds()
    {
        Change("Define/ShopProduct.xml", "name=\"Yard_Maul\" sort=\"1\"", "name=\"Yard_Maul\" sort=\"1\" openCondition=\"6\"");
        Change("Define/ShopProduct.xml", "type=\"Money\" amount=\"13000\"", "type=\"Bill\" amount=\"150\"");
        Begin();
        Open("Shop");
        var buy = page.transform.Find("List/Offers/Best/Buy")!;
        Assert.That((buy.Find("Cost")!.Get<Text>()!.text, buy.Find("Icon")!.Get<Image>()!.sprite), Is.EqualTo(("150", Sprites.Find("icons/bill"))));
    }

    [Test]
    public void MaterialsCanBeBoughtByThoseWhoHaveSomeAndFuelIsUsedWhereNobodySellsIt()
    {
        Change("Define/ShopProduct.xml", "name=\"PartChest\" amount=\"1\"", "name=\"MaterialMetal\" amount=\"7\"");
        Change("Define/ShopProduct.xml", "name=\"FuelBox\" sort", "name=\"FuelBox\" enable=\"false\" sort");
        Begin();
        ChangeOnServer(("playerItems", """[{"id": 1, "a": 2}, {"id": 30, "a": 20}]"""));
        LogIn();
        Open("Shop");
        Tap("List/Offers/Products/PartChest");
        Answer("Yes");
        Run(seconds: 1);
        Assert.That(ZTWorldData.items["MaterialMetal"], Is.EqualTo(27));

        var fuel = ZTWorldData.playerInfo.fuel;
        Tap("List/Offers/Products/FuelBox");
        Answer("Yes");
        Assert.That(ZTWorldData.playerInfo.fuel, Is.EqualTo(fuel + 60));
    }

    [Test]
    public void AShopCanDoWithoutFuel()
    {
        Change("Define/PlayerItem.xml", "name=\"FuelBox\"", "name=\"OldBox\"");
        Change("Define/ShopProduct.xml", "name=\"FuelBox\" sort", "name=\"FuelBox\" enable=\"false\" sort");
        Assert.That(InfoPlayerItem.Init());
        Begin();
        Open("Shop");
        Assert.That(page.transform.Find("List/Offers/Products/PartChest")!.sceneObject.isActive);
    }

    [Test]
    public void NobodyPaysTwiceForWhatHeHasForGood()
    {
        Change("Define/ShopProduct.xml", "clazz=\"PlayerItem\" name=\"PartChest\"", "clazz=\"PlayerPermission\" name=\"CustomUnitSkin.MF_Anvil.Ember\"");
        Change("Define/Forge/Stores.xml", "</ForgeList>", """
            <Forge name="Yard" icon="HotMeals" openAlways="true"> <Reward clazz="PlayerPermission" name="Reinforce.HullYard" amount="1" /> </Forge></ForgeList>
            """);
        Begin();
        Open("Shop");
        Tap("List/Offers/Products/PartChest");
        Answer("Yes");
        Run(seconds: 1);
        Open("Shop");
        Assert.That((ZTWorldData.account.bill, page.transform.Find("List/Offers/Products/PartChest")), Is.EqualTo((100, (Transform?)null)));

        Open("Stores");
        Tap("Rows/Yard/Make");
        Run(seconds: 1);
        Assert.That(page.transform.Find("Rows/Yard/Make")!.sceneObject.isActive, Is.False);
    }

    [Test]
    public void AGiftForRenownMayBeSwitchedOffAndOthersCanBeAdded()
    {
        Change("Define/CommonBonus/RewardRenownLevelMiners.xml", "number=\"25\"", "number=\"25\" enable=\"false\"");
        Change("Define/CommonBonus/RewardRenownLevelMiners.xml", "number=\"70\"", "number=\"48\"");
        Begin();
        ChangeOnServer(Won(12), ("playerRenowns", """[{"id": 1, "a": 50, "l": 3, "c2": [true]}]"""));
        LogIn();
        VaelLuaClient.instance.Call("Missions.Load");
        VaelLuaClient.instance.lua!.Run("""
            for _, point in ipairs(Missions.others) do
                if point.openModule == "Harbour" and point.events[0].execParam == "Miners" then miners = point end
            end
            waiting = Missions.Module(miners).Waiting(miners)
            Missions.Module(miners).Show(miners)
            """, "test");
        Run(seconds: 0.5f);
        var gifts = SceneObject.Find("MessageBoxHarbour/Box/People/Renown/Gifts")!.transform;
        Assert.That((VaelLuaClient.instance.lua!.Run<int>("return waiting", "test"), gifts.childCount), Is.EqualTo((2, 3)));
        Press(gifts.Child(1));
        Settle();
        Assert.That(ZTWorldData.permissions["Reinforce.HullYard"], Is.EqualTo(1));
    }

    /// <summary>The craft of players who were there before have three.</summary>
    [TestCase(2, 3)]
    [TestCase(3, 2)]
    public void ASeatThatTheTableHasNoLongerIsNotOffered(int levels, int prices)
    {
        Begin();
        ConfigDriver._.SlotUnlockLevelRequire = ConfigDriver._.SlotUnlockLevelRequire[..levels];
        ConfigDriver._.SlotUnlockCost = ConfigDriver._.SlotUnlockCost[..prices];
        Open("Craft");
        Assert.That(Shown(page.transform.Find("Pilots/Seats")!), Is.EqualTo(2));
        var card = Resources.Load<SceneObject>("GUI/MessageBox/PopupDriverListView")!.Copy().GetBelow<GenericUnitDriverListView>()!;
        card.Init(ZT2GenericSource.OfCraft(WorldData.player, "Swift"));
        Assert.That(Shown(card.drvierGridPanel), Is.EqualTo(2));

        static int Shown(Transform seats) => seats.GetChildren().Count(seat => seat.sceneObject.isActive);
    }

    [Test]
    public void PartsOfALargeSetHideNoWords()
    {
        Change("Define/Forge/Build.xml", "type=\"OldWall\"", "type=\"Broadside\"");
        Begin();
        ChangeOnServer(Won(12));
        LogIn();
        Open("Build");
        Run(seconds: 0.1f);
        var row = page.transform.Find("List/Sets/Broadside")!;
        var (words, parts) = (((RectTransform)row.Find("Words")!).GetWorldArea(), row.Find("Parts")!);
        Assert.That(parts.childCount, Is.EqualTo(6));
        foreach (var part in parts.GetChildren().Select(part => ((RectTransform)part).GetWorldArea()))
            Assert.That((part.x >= words.max.X, part.y >= ((RectTransform)row).GetWorldArea().y), Is.EqualTo((true, true)));
    }

    [Test]
    public void EachFormulaOpensByItself()
    {
        Change("Define/Forge/Build.xml", "type=\"Broadside\" openCondition=\"10\"", "type=\"Broadside\" openCondition=\"13\"");
        Change("Define/Forge/Build.xml", "\"WL_Flak\" type", "\"WL_Flak\" hideWhenOpenConditionFail=\"false\" sort=\"1\" type");
        Change("Define/Forge/Build.xml", "<Consume clazz=\"PlayerCollection\" name=\"Blueprint.WL_Flak\"",
            "<Consume clazz=\"PlayerItem\" name=\"MaterialMetal\" amount=\"1\" /> <Consume clazz=\"PlayerCollection\" name=\"Blueprint.WL_Flak\"");
        Change("Define/Forge/Build.xml", "\"SH_Reserve\" type", "\"SH_Reserve\" openAlways=\"true\" createWaitTime=\"3\" type");
        Change("Define/Forge/Build.xml", "<Reward clazz=\"Part\" partMode=\"Template\" partTemplate=\"Broadside_SH_Reserve\"",
            "<StateSet name=\"SharedPart\" int=\"7\" /> <ScStateSet name=\"SeasonRank\" intAdd=\"3\" duration=\"1d\" /> "
            + "<Reward clazz=\"Part\" partMode=\"Template\" partTemplate=\"Broadside_SH_Reserve\"");
        Begin();
        ChangeOnServer(Won(12), ("playerCollections", """[{"id": 1, "n": "Blueprint.WL_Flak", "a": 12}, {"id": 2, "n": "Blueprint.SH_Reserve", "a": 10}]"""));
        LogIn();
        Open("Build");
        var parts = page.transform.Find("List/Sets/Broadside/Parts")!;
        Assert.That(parts.GetChildren().Where(part => part.sceneObject.isActive).Select(part => part.name),
            Is.EqualTo(["SH_Reserve", "WL_Flak"]));
        Assert.That(parts.Find("WL_Flak/Blueprints/Text")!.Get<Text>()!.text, Is.EqualTo("12 / 10"));

        Tap("List/Sets/Broadside/Parts/WL_Flak");
        Assert.That((page.transform.Find("Chosen/Make")!.sceneObject.isActive, page.transform.Find("Chosen/Missing/Text")!.Get<Text>()!.text),
            Is.EqualTo((false, "After mission 13")));

        Tap("List/Sets/Broadside/Parts/SH_Reserve");
        Tap("Chosen/Make");
        Run(seconds: 2.9f);
        Assert.That(ZTWorldData.parts.all.Values.Count(part => part.name == "SH_Reserve"), Is.Zero, "it takes three seconds");
        Run(seconds: 0.5f);
        Settle();
        LogIn();
        Assert.That(ZTWorldData.parts.all.Values.Count(part => part.name == "SH_Reserve"), Is.EqualTo(1));
        Assert.That((ZTWorldData.states.GetInt("SharedPart"), ZTWorldData.scStates.GetInt("SeasonRank")), Is.EqualTo((7, 3)));
    }

    /// <summary>A look may cost nothing, but not because of a slip.</summary>
    [TestCase("""<Consume clazz="Account" name="Money"> <Growth addition="25" /> </Consume>""", "", true, "")]
    [TestCase("Money", "Mony", false, "")]
    [TestCase("25", "2x", false, "")]
    [TestCase("<Forge ", "<Forge openCondition=\"12\" ", true, "After mission 12")]
    [TestCase("<Forge ", "<Forge openCondition=\"twelve\" ", true, "")]
    [TestCase("<Forge ", "<Forge enable=\"false\" ", false, "")]
    public void TheWorkshopOffersALookAtOtherTraitsWhenItsTableSaysSo(string old, string changed, bool isShown, string problem)
    {
        Change("Define/Forge/Traits.xml", old, changed);
        Begin();
        var gun = OwnGun();
        var workshop = Resources.Load<SceneObject>("GUI/Page/Workshop")!.Copy(SceneObject.Find("SceneUI/Pages")!.transform).Get<WorkshopPage>()!;
        workshop.Show("", gun.id);
        if (!isShown)
            ExpectErrors();
        Assert.That((workshop.goPart.isActive, workshop.buttonDraw.sceneObject.isActive, workshop.buttonDraw.errorMsg), Is.EqualTo((true, isShown, problem)));
    }

    [Test]
    public void ATraitThatIsSwitchedOffIsShownNowhere()
    {
        Change("Info/affix.csv", "1,KEE2,", "0,KEE2,");
        Assert.That(InfoAffix.Init());
        Begin();
        var gun = OwnGun();
        var workshop = Resources.Load<SceneObject>("GUI/Page/Workshop")!.Copy(SceneObject.Find("SceneUI/Pages")!.transform).Get<WorkshopPage>()!;
        workshop.Show("", gun.id);
        var cell = Resources.Load<SceneObject>("GUI/Prefab/PartGridCell")!.Copy().GetBelow<PartViewTipsPanel>(inactive: true)!;
        cell.Show(gun);
        Assert.That((workshop.oldTraits.childCount, cell.imageAffixNormal.Count(mark => mark.sceneObject.isActive)), Is.EqualTo((1, 1)));
    }

    [Test]
    public void ACrewMayForgetForAnything()
    {
        Change("Config/Price.xml", "<CustomUnitStatPointResetCost clazz=\"Account\" type=\"Bill\" amount=\"50\"", "<CustomUnitStatPointResetCost clazz=\"PlayerItem\" name=\"MaterialMetal\" amount=\"3\"");
        Assert.That(ConfigPrice.Init());
        Begin();
        ChangeOnServer(("scPlayerStates", """[{"id": 14, "i": 0, "s": "{\"1\": \"1,0,0,0,0,0\"}"}]"""));
        LogIn();
        var metal = ZTWorldData.items["MaterialMetal"];
        var crew = CrewWindow.Open(ZT2GenericSourceList.own!.GetCustomUnit(1)!).Get<CrewWindow>()!;
        Run(seconds: 0.5f);
        Press(crew.buttonReset.transform);
        Assert.That(SceneObject.FindOne<VaelMessageBox>()!.textMessage!.text, Does.EndWith("for 3 metal?"));
        Answer("Yes");
        Settle();
        Assert.That((crew.buttonReset.interactable, ZTWorldData.items["MaterialMetal"]), Is.EqualTo((false, metal - 3)));
    }

    [Test]
    public void AHangarMayHoldTwoKindsOfCraft()
    {
        Change("Define/Part/MC_SwiftBay.xml", "<FixSkillList>", """<UnitCreate unitName="Wren" unitCount="2" positionType="Side" /> <FixSkillList> <Skill name="LaunchEscorts" />""");
        Change("Info/Skill/LaunchEscorts.xml", "</Skill>", """<AttrBase unitCreateIndex="1" /> </Skill>""");
        Assert.That(PartDefine.Init() && InfoSkill.Init());
        Assert.That(PartDefine.FindLaunching("Wren"), Is.EqualTo("MC_WrenBay"));
        Begin();
        var ship = ZT2GenericSourceList.own!.GetCustomUnit(3)!;
        Assert.That((ShipCraft.IsLaunchedBy(ship, "Swift"), ShipCraft.IsLaunchedBy(ship, "Wren"), ShipCraft.IsLaunchedBy(ship, "Pike")), Is.EqualTo((true, true, false)));
        Open("Craft");
        Tap("List/Types/Wren");
        Assert.That(page.transform.Find("Stage/Kind")!.Get<Text>()!.text, Does.EndWith("Far Roost"));
    }

    [Test]
    public void ACodeForNothingIsNotUsedUp()
    {
        Change("Net/GiftCodes.ini", "FIRSTLIGHT = PartChest", "FirstLight = PartChst");
        Begin();
        Assert.That(Redeem(), Is.EqualTo(RspCode.CDKeyError_NotFound));
        ExpectError("PartChst");
        Change("Net/GiftCodes.ini", "PartChst", "PartChest");
        Assert.That(Redeem(), Is.Zero);

        static int Redeem()
        {
            var request = DataAPI.CDKeyReward_Redeem("FIRSTLIGHT")!;
            Settle();
            return request.rspCode;
        }
    }

    [Test]
    public void StoresMayGiveThingsAndAskNothing()
    {
        Change("Define/Forge/Stores.xml", "</ForgeList>", """
            <Forge name="Ration" icon="HotMeals" openAlways="true"> <Reward clazz="PlayerItem" name="FuelBox" amount="2" /> </Forge></ForgeList>
            """);
        Begin();
        Open("Stores");
        Tap("Rows/Ration/Make");
        Answer("Ok");
        LogIn();
        Assert.That(ZTWorldData.items["FuelBox"], Is.EqualTo(2));
    }

    [Test]
    public void StoresMayHelpForGoodAndStepByStep()
    {
        Change("Define/Forge/Stores.xml", "name=\"Reinforce.HotMeals\" int=\"1\" duration=\"2h\"", "name=\"Reinforce.HotMeals\" int=\"1\"");
        Change("Define/Forge/Stores.xml", "name=\"Reinforce.GunDrill\" int=\"1\" duration=\"2h\"", "name=\"Reinforce.GunDrill\" intAdd=\"1\" str=\"Guns\"");
        Begin();
        ChangeOnServer(Won(12));
        LogIn();
        Open("Stores");
        Tap("Rows/HotMeals/Make");
        Run(seconds: 1);
        Tap("Rows/GunDrill/Make");
        Run(seconds: 1);
        Tap("Rows/GunDrill/Make");
        Run(seconds: 1);
        Settle();
        Assert.That(page.transform.Find("Rows/HotMeals/Make")!.sceneObject.isActive, Is.False, "it is there for good");
        LogIn();
        Assert.That((ZTWorldData.vars.GetInt("Reinforce.HotMeals"), ZTWorldData.vars.GetInt("Reinforce.GunDrill")), Is.EqualTo((1, 2)));
    }

    /// <summary>At level 1 it brings 20.</summary>
    [Test]
    public void RestMayBeShortAndGrowWithThePlayer()
    {
        Change("Define/Forge/Stores.xml", "name=\"ShoreLeave\"", "name=\"ShoreLeave\" hideWhenLimited=\"true\"");
        Change("Define/Forge/Stores.xml", "name=\"MoraleIndex\" amount=\"9000\" />", "name=\"MoraleIndex\"> <Growth basic=\"1500\" addition=\"500\" /> </Reward>");
        Begin();
        ChangeOnServer(Won(12), ("scPlayerItems", """[{"id": 2, "a": 6000}]"""));
        LogIn();
        Open("Stores");
        Assert.That(page.transform.Find("Rows/ShoreLeave/Gain")!.Get<Text>()!.text, Is.EqualTo("Morale 80"));
        Tap("Rows/ShoreLeave/Make");
        Run(seconds: 1);
        Settle();
        LogIn();
        Assert.That(ZTWorldData.scItems.GetAmount("MoraleIndex"), Is.EqualTo(8000));
        Open("Stores");
        Assert.That(page.transform.Find("Rows/ShoreLeave/Gain")!.Get<Text>()!.text, Is.EqualTo("Morale 90"));
    }

    [Test]
    public void StoresStandInTheirOrderAndHideWhatIsFull()
    {
        Change("Define/Forge/Stores.xml", "</ForgeList>", """
            <Forge name="Ration" icon="HotMeals" openAlways="true" sort="-1"> <Reward clazz="PlayerItem" name="FuelBox" amount="2" /> </Forge>
            <Forge name="Rations" icon="HotMeals" openAlways="true" hideWhenLimited="true"> <Reward clazz="PlayerItem" name="FuelBox" amount="9999999" /> </Forge></ForgeList>
            """);
        Begin();
        ChangeOnServer(Won(12));
        LogIn();
        Open("Stores");
        var rows = page.transform.Find("Rows")!;
        Assert.That(rows.GetChildren().Where(row => row.sceneObject.isActive).Select(row => row.name),
            Is.EqualTo(["Ration", "HotMeals", "GunDrill", "WingDrill", "ShoreLeave"]));
    }

    [Test]
    public void ALongMealIsNotCutShortByAShortOne()
    {
        Change("Define/Forge/Stores.xml", "</ForgeList>", """
            <Forge name="Feast" icon="HotMeals" openAlways="true"> <VarSet name="Reinforce.HotMeals" int="1" duration="8h" /> </Forge></ForgeList>
            """);
        Begin();
        Open("Stores");
        Tap("Rows/Feast/Make");
        Run(seconds: 1);
        LogIn();
        Assert.That(ZTWorldData.vars.Get("Reinforce.HotMeals")!.valueTime, Is.GreaterThan(VaelNetworkTime.time.AddHours(7)));
    }

    [Test]
    public void StrongerHelpTakesThePlaceOfWeaker()
    {
        Change("Define/Forge/Stores.xml", "</ForgeList>", """
            <Forge name="Little" icon="HotMeals" openAlways="true"> <VarSet name="Reinforce.GunneryDrill" int="5" duration="2h" /> </Forge>
            <Forge name="Much" icon="HotMeals" openAlways="true"> <VarSet name="Reinforce.GunneryDrill" int="10" duration="2h" /> </Forge></ForgeList>
            """);
        Begin();
        Open("Stores");
        Tap("Rows/Little/Make");
        Run(seconds: 1);
        Settle();
        Tap("Rows/Much/Make");
        Answer("Yes");
        Run(seconds: 1);
        Settle();
        LogIn();
        Assert.That(ZTWorldData.vars.GetInt("Reinforce.GunneryDrill"), Is.EqualTo(10));
    }

    /// <summary>His meal is still warm when the table gets a better one, and a gift that comes with it is his already.</summary>
    [Test]
    public void HelpCanBeHadInAStrengthThatIsNew()
    {
        Change("Define/Forge/Stores.xml", "name=\"Reinforce.HotMeals\" int=\"1\" duration=\"2h\" />",
            "name=\"Reinforce.HotMeals\" int=\"2\" duration=\"2h\" /> <Reward clazz=\"PlayerPermission\" name=\"Reinforce.HullYard\" amount=\"1\" />");
        Begin();
        ChangeOnServer(Won(12), ("playerPermissions", """[{"id": 1, "n": "Reinforce.HullYard", "a": 1}]"""),
            ("playerVars", $$"""[{"id": 1, "n": "Reinforce.HotMeals", "i": 1, "s": "", "t": "{{VaelNetworkTime.time.AddHours(1).ToTimestamp()}}"}]"""));
        LogIn();
        Open("Stores");
        Tap("Rows/HotMeals/Make");
        Run(seconds: 1);
        Settle();
        LogIn();
        Assert.That(ZTWorldData.vars.GetInt("Reinforce.HotMeals"), Is.EqualTo(2));
    }

    /// <summary>Only what it brings is a secret.</summary>
    [Test]
    public void ARiddleTellsItsPrice()
    {
        Change("Define/Incident/IncidentQuestion.xml", "<Result value=\"Gate\">", "<Result value=\"Gate\"> <Consume clazz=\"Account\" name=\"Money\" amount=\"900\" />");
        Begin();
        ChangeOnServer(("scPlayerStates", """[{"id": 3, "i": 301, "s": ""}]"""));
        LogIn();
        VaelLuaClient.instance.lua!.Run("require 'windows/Signal' Signal.Show()", "test");
        Run(seconds: 0.5f);
        var answers = SceneObject.Find("MessageBoxSignal/Box/Call/Answers")!.transform;
        Assert.That(new[] { 0, 1 }.Select(i => answers.Child(i).Find("Price")!.sceneObject.isActive), Is.EqualTo([true, false]));
    }

    /// <summary>Nobody pays for it, but who has paid gets his battle.</summary>
    [TestCase("", false)]
    [TestCase("Hunt", true)]
    public void AnAnswerWhoseGainIsNoMoreIsForThoseWhoHavePaid(string paid, bool isShown)
    {
        Change("Define/Incident/IncidentBossBattle.xml", "PartGoldenChest", "GoldenBox");
        Begin();
        ChangeOnServer(("scPlayerStates", $$"""[{"id": 3, "i": 601, "s": "{{paid}}"}]"""));
        LogIn();
        VaelLuaClient.instance.lua!.Run("Signal.Show()", "test");
        Run(seconds: 0.5f);
        ExpectErrors();
        var answers = SceneObject.Find("MessageBoxSignal/Box/Call/Answers")!.transform;
        Assert.That(new[] { 0, 1 }.Select(i => answers.Child(i).sceneObject.isActive), Is.EqualTo([isShown, true]));
    }

    [TestCase("Signal", 901)]
    [TestCase("Stores", 901, 903)]
    [TestCase("Build", 901)]
    public void WhereAPartIsThePriceThePlayerSaysWhich(string where, params int[] paid)
    {
        Change("Define/Incident/IncidentRequest.xml", "<Consume clazz=\"Account\" name=\"Money\"> <Growth basic=\"200\" addition=\"100\" /> </Consume>",
            "<Consume clazz=\"Part\" name=\"WL_Flak\" />");
        Change("Define/Forge/Stores.xml", "<VarSet name=\"Reinforce.HotMeals\"", "<Consume clazz=\"Part\" name=\"WL_Flak\" /> <Consume clazz=\"Part\" name=\"WL_Flak\" /> <VarSet name=\"Reinforce.HotMeals\"");
        Change("Define/Forge/Build.xml", "<Reward clazz=\"Part\" partMode=\"Template\" partTemplate=\"Broadside_SH_Reserve\"",
            "<Consume clazz=\"Part\" name=\"WL_Flak\" /> <Reward clazz=\"Part\" partMode=\"Template\" partTemplate=\"Broadside_SH_Reserve\"");
        Begin();
        string[] parts = [.. ZTWorldData.parts.all.Values.Select(part => part.ToSimpleString(true)), "901|WL_Flak|0|0|1|0|||", "902|WL_Flak|0|0|1|3|||", "903|WL_Flak|0|0|1|0|||"];
        ChangeOnServer(("parts", $"[\"{string.Join("\",\"", parts)}\"]"), ("scPlayerStates", """[{"id": 3, "i": 201, "s": ""}]"""),
            Won(12), ("playerCollections", """[{"id": 1, "n": "Blueprint.SH_Reserve", "a": 10}]"""));
        LogIn();
        var windows = SceneObject.Find("SceneUI/Dialogs/Open")!.transform;
        if (where == "Signal")
        {
            VaelLuaClient.instance.lua!.Run<bool>("require 'windows/Signal' Signal.Show() return true", "test");
            Run(seconds: 0.5f);
            Press(windows.Find("MessageBoxSignal/Box/Call/Answers")!.Child(0));
        }
        else
        {
            Open(where);
            if (where == "Build")
                Tap("List/Sets/Broadside/Parts/SH_Reserve");
            Tap(where == "Build" ? "Chosen/Make" : "Rows/HotMeals/Make");
        }

        foreach (var id in paid)
        {
            Run(seconds: 0.5f);     // the next list has only just come
            windows.Child(windows.childCount - 1).sceneObject.GetAllBelow<PartGridButton>().First(cell => cell.partData?.id == id).OnClick();
        }

        Run(seconds: 2);
        Settle();
        LogIn();
        Assert.That(ZTWorldData.parts.all.Keys.Where(id => id > 900), Is.EquivalentTo(new[] { 901, 902, 903 }.Except(paid)));
    }

    [Test]
    public void ErrandsMayAskForAPartAndPayMoreToTheExperienced()
    {
        Change("Define/Quest.xml", "<Consume clazz=\"PlayerItem\" name=\"MaterialMetal\" amount=\"6\" />", "<Consume clazz=\"Part\" name=\"WL_Flak\" />");
        Change("Define/Quest.xml", "type=\"Day\"", "type=\"Night\"");
        Change("Define/Quest.xml", "id=\"14\" type=\"Night\" quest=\"Metal\" value=\"2\">",
            "id=\"14\" type=\"Day\" quest=\"Metal\" value=\"2\"> <Reward clazz=\"PlayerItem\" name=\"FuelBox\"> <Growth addition=\"1\" /> </Reward>");
        Begin();
        string[] parts = [.. ZTWorldData.parts.all.Values.Select(part => part.ToSimpleString(true)), "901|WL_Flak|0|0|1|0|||", "902|WL_Flak|0|0|1|3|||"];
        ChangeOnServer(("parts", $"[\"{string.Join("\",\"", parts)}\"]"), Won(12), ("playerBase", """{"level": 12, "exp": 0, "talentTechPoint": 0}"""));
        LetServerTimePass(TimeSpan.FromDays(1));
        LogIn();
        Open("Quests");
        Tap("DayRows/Metal/Take");
        Run(seconds: 0.5f);
        var windows = SceneObject.Find("SceneUI/Dialogs/Open")!.transform;
        windows.Child(windows.childCount - 1).sceneObject.GetAllBelow<PartGridButton>().First(cell => cell.partData?.id == 901).OnClick();
        Run(seconds: 1);
        Settle();
        LogIn();
        Assert.That((ZTWorldData.parts.all.ContainsKey(901), ZTWorldData.parts.all.ContainsKey(902), ZTWorldData.items["FuelBox"]), Is.EqualTo((false, true, 12)));
    }

    [Test]
    public void AnErrandMayAskForSeveralThingsAndPayHalfAsMuchAgain()
    {
        Change("Define/Quest.xml", "type=\"Day\"", "type=\"Night\"");
        Change("Define/Quest.xml", "id=\"14\" type=\"Night\" quest=\"Metal\" value=\"2\"", "id=\"14\" type=\"Day\" quest=\"Metal\" value=\"1.5\"");
        Change("Define/Quest.xml", "name=\"MaterialMetal\" amount=\"6\" />", "name=\"MaterialMetal\" amount=\"6\" /> <Consume clazz=\"Account\" name=\"Money\" amount=\"50000\" />");
        Begin();
        ChangeOnServer(Won(12));
        LetServerTimePass(TimeSpan.FromDays(1));
        LogIn();
        Open("Quests");
        var row = page.transform.Find("DayRows/Metal")!;
        Assert.That((row.Find("Take")!.sceneObject.isActive, row.Find("Bar/Text")!.Get<Text>()!.text), Is.EqualTo((false, "10,000 / 50,000")));
        Assert.That(ZTWorldData.scStates.GetStr("Quests.Day"), Does.Contain("\"n\":\"Money\",\"a\":450"));
    }

    [Test]
    public void AnErrandIsPaidWithoutWhatIsNoMore()
    {
        Begin();
        ChangeOnServer(Won(12), ("scPlayerStates", $$"""
            [{"id": 8, "i": 0, "t": "{{ZTWorldData.playerInfo.dailyRefreshTime.ToTimestamp()}}",
              "s": "[{\"id\": 1, \"done\": 99, \"rewards\": [{\"c\":\"PlayerItem\",\"n\":\"Gone\",\"a\":1}, {\"c\":\"Account\",\"n\":\"Money\",\"a\":70}]}]"}]
            """));
        LogIn();
        var money = ZTWorldData.account.money;
        Open("Quests");
        Tap("DayRows/Win/Take");
        Run(seconds: 1);
        ExpectErrors();
        LogIn();
        Assert.That(ZTWorldData.account.money, Is.EqualTo(money + 70));
    }

    /// <summary>The lesson would point at a way that is closed.</summary>
    [TestCase(2, "Base")]
    [TestCase(5, null)]
    public void TheFirstChestIsTaughtOnlyWhereTheShopIsOpen(int opensAfter, string? page)
    {
        Change("Config/Misc.xml", "<ShopOpenMissionCondition value=\"2\"", $"<ShopOpenMissionCondition value=\"{opensAfter}\"");
        Assert.That(ConfigMisc.Init());
        VaelUIGuideInfo.Init();
        Begin();
        ChangeOnServer(Won(2), ("playerItems", """[{"id": 11, "a": 1}]"""));
        LogIn();
        Assert.That(VaelLuaClient.instance.lua!.Run<string?>("return Lessons.PageOf('FirstChest')", "test"), Is.EqualTo(page));
    }

    [Test]
    public void AWorkshopThatOffersNothingIsClosed()
    {
        Change("Define/Forge/Stores.xml", "<Forge ", "<Forge enable=\"false\" ");
        Begin();
        ZTWorldData.states.Get("MissionPass")!.valueInt = 12;
        Open("Build");
        var tabs = page.transform.Find("Tabs")!;
        Assert.That(new[] { "Traits", "Build", "Stores" }.Where(tab => tabs.Find(tab)!.sceneObject.isActive), Is.EqualTo(["Traits", "Build"]));
    }

    [Test]
    public void TechnologiesWithoutAPlaceAreLeftOutAndBranchesAreNamed()
    {
        Change("Define/TalentTech.xml", "</ZTTalentTechDefine>", """<Tech type="MiddleDefencePenetrate" id="41" maxLevel="5" value="1" /></ZTTalentTechDefine>""");
        Change("Define/TalentTech.xml", "type=\"LightAttackAdd\" id=\"1\" classify=\"LightUnit\" maxLevel=\"5\"",
            "type=\"LightAttackAdd\" id=\"1\" classify=\"LightUnit\" maxLevel=\"9\" front=\"ClassifyHeavyUnit\" frontParam=\"2\"");
        Assert.That(ZTTalentTechDefine.Init());
        Begin();
        Open("Technology");
        Tap("Tree/LightAttackAdd");
        Assert.That(page.transform.Find("Chosen/Opens/Text")!.Get<Text>()!.text, Is.EqualTo("Opens when 2 points are spent on heavy escorts"));
        Assert.That(page.transform.Find("Tree/LightAttackAdd/Steps")!.childCount, Is.EqualTo(9));
    }

    [TestCase("Part/WL_Needler", "type=\"Weapon\"", 3)]
    [TestCase("Part/MF_Anvil", "type=\"MainFrame\"", 2)]
    [TestCase("CustomUnitTemplate/MF_ChangJian_Newbie", "<Unit", 2)]
    public void ANewcomerGetsWhatIsLeftOfHisFirstShips(string file, string text, int ships)
    {
        Change($"Define/{file}.xml", text, "type=\"Sail\"");
        Assert.That(PartDefine.Init() && CustomUnitTemplateDefine.Init());
        Begin();
        Settle();
        ExpectErrors();
        Assert.That(ZTWorldData.customUnits.all, Has.Count.EqualTo(ships));
    }

    [Test]
    public void ShipsMayComeWithFinerParts()
    {
        Change("Define/CustomUnitTemplate/MF_ChangJian_Newbie.xml", "name=\"WH_BeamLance\"", "name=\"WH_BeamLance\" quality=\"2\"");
        Assert.That(CustomUnitTemplateDefine.Init());
        Begin();
        Settle();
        LogIn();
        Assert.That(ZTWorldData.parts.all.Values.Single(part => part is { name: "WH_BeamLance", quality: 2 }).affixIds, Is.Not.Empty);
    }

    [Test]
    public void CraftThatNobodyCanFlyHaveNoSeats()
    {
        Change("Config/Driver.xml", "<InstallSlotCount value=\"3\" />", "<InstallSlotCount value=\"4\" />");
        Change("Define/SimpleUnit/Swift.xml", "<AllowDrivers> <Seat category=\"Attack\" /> <Seat category=\"Craft\" /> </AllowDrivers>", "");
        Assert.That(SimpleUnitDefine.Init() && ConfigDriver.Init() && InfoDriver.Init());
        Begin();
        ChangeOnServer(("playerBase", """{"level": 12, "exp": 0, "talentTechPoint": 0}"""));
        LogIn();
        Open("Craft");
        Assert.That(page.transform.Find("Pilots/Seats")!.sceneObject.GetAllBelow<Button>(), Is.Empty);

        ZTWorldData.units.Get("Wren")!.level = 1;
        Tap("List/Types/Wren");
        Assert.That(page.transform.Find("Pilots/Seats")!.childCount, Is.EqualTo(3), "the fourth has no price");
    }

    [Test]
    public void PilotsMayCostBlueprintsOfTheirCraft()
    {
        Change("Config/Driver.xml", "clazz=\"Account\" type=\"Money\"", "clazz=\"Blueprint\"");
        Change("Config/Driver.xml", "amount=\"5000\"", "amount=\"5\"");
        Change("Config/Driver.xml", "basic=\"500\" addition=\"250\"", "basic=\"2\"");
        Assert.That(ConfigDriver.Init());
        Begin();
        ChangeOnServer(("playerBase", """{"level": 12, "exp": 0, "talentTechPoint": 0}"""),
            ("genericUnits", """[{"id": 1, "n": "Swift", "l": 1, "s": 0, "b": 50, "i": [0, 0, 0], "sl": [0, 0, 0], "d": []}]"""));
        LogIn();
        Open("Craft");
        var seat = page.transform.Find("Pilots/Seats")!.Child(0);
        Press(seat.Find("Actions/LevelUp")!);
        Press(seat.Find("Actions/LevelUp")!);
        Assert.That(ZTWorldData.units.Get("Swift")!.drivers.Values.Single().level, Is.EqualTo(1), "a second touch still meant hiring him");
        Run(seconds: 0.7f);
        Press(seat.Find("Actions/LevelUp")!);
        LogIn();
        Assert.That((ZTWorldData.units.Get("Swift")!.blueprint, ZTWorldData.units.Get("Swift")!.drivers.Values.Single().level), Is.EqualTo((43, 2)));
    }

    [Test]
    public void AQualityThatMayNotBeSoldHasNoButtonForIt()
    {
        Change("Config/PartQuality.xml", "sell=\"true\"", "sell=\"false\"");
        Assert.That(ConfigPartQuality.Init());
        Begin();
        ZTWorldData.parts.AddInList(new DataPart(new JsonNode
        {
            ["id"] = 5000, ["n"] = "WL_Flak", ["q"] = 0, ["i"] = 0, ["l"] = 1, ["s"] = 0, ["a"] = "", ["t"] = "", ["f"] = "000",
        }));
        var main = Resources.Load<SceneObject>("GUI/Page/Parts")!.Copy(SceneObject.Find("SceneUI/Pages")!.transform).GetBelow<PartViewOperationMainPanel>()!;
        Assert.That((Has(main.sellSelectPanel), Has(main.resolveSelectPanel)), Is.EqualTo((false, true)));

        static bool Has(PartViewOperationFastSelectPanel panel)
        {
            panel.Show();
            return panel.GetBelow<PartViewOperationSelectButton>()!.interactable;
        }
    }

    [Test]
    public void NobodyIsAdvisedAStarThatTheTableForbids()
    {
        Change("Config/PartQuality.xml", "starUp=\"true\"", "starUp=\"false\"");
        Assert.That(ConfigPartQuality.Init());
        Begin();
        ZTWorldData.playerBase.level = 4;
        ZTWorldData.items.Get("MaterialMetal")!.amount = 500;
        Assert.That((ShipStars.IsPossible(1), ShipStars.TabOfStar(1)), Is.EqualTo((false, (string?)null)));
        Assert.That(new PartInfoOperButtonInfoStarUp(null).IsOffered(ZTWorldData.parts.Get(1)!), Is.False);
    }

    /// <summary>As in a language that somebody is still translating.</summary>
    [Test]
    public void AMailWithoutWordsHidesNoOthers()
    {
        Change("Lang/English/Mail.xml", "<Welcome>Welcome, Commander</Welcome>", "");
        Begin();
        Open("Mail");
        Assert.That(ZTWorldData.mails.list.ConvertAll(mail => mail.title), Is.EqualTo(["Welcome"]));
    }

    [Test]
    public void ASlipInTheWordsOfMailsEndsNoGame()
    {
        Change("Lang/English/Mail.xml", "</Sender>", "");
        Begin();
        ExpectErrors();
        Open("Mail");
        Assert.That(ZTWorldData.mails.list, Has.Count.EqualTo(1));
    }

    [Test]
    public void AGiftThatIsTooMuchKeepsNoOtherMailClosed()
    {
        Begin();
        ChangeOnServer(("mails", """
            {"mails": [{"id": 1, "text": "Gift", "attachments": [{"c": "PlayerItem", "n": "FuelBox", "a": 1000000}]},
                       {"id": 2, "text": "Welcome", "attachments": [{"c": "Account", "n": "Bill", "a": 100}]}]}
            """));
        LogIn();
        var bills = ZTWorldData.account.bill;
        Open("Mail");
        Tap("Letter/Actions/ClaimAll");
        Assert.That((ZTWorldData.account.bill - bills, ZTWorldData.mails.HasCanClaim()), Is.EqualTo((100, true)));
    }

    [Test]
    public void AnAnswerMayOpenAnyPlaceOfTheMap()
    {
        Change("Define/StarMapPoint/Places.xml", "\"Lit\"", "\"Lit again\"");
        Change("Define/StarMapPoint/Places.xml", "Lamp=Lit", "Lamp=Lit again");
        Change("Define/StarMapPoint/Harbours.xml", "title=\"Deepwell\"", "title=\"Deepwell\" flag=\"Lamp=Lit again\"");
        Begin();
        ChangeOnServer(Won(12));
        LogIn();
        VaelLuaClient.instance.Call("Missions.Load");
        Assert.That((Places(), Gift()), Is.EqualTo(("Arena LongQuay Buoy Wreck", (string?)null)));

        ZTWorldData.scStates.Get("Places")!.valueStr = """{"201": 0, "Lamp": "Lit again"}""";
        Assert.That((Places(), Gift()), Is.EqualTo(("Arena Deepwell LongQuay Wreck Choir", "6 Metal\nas a gift in Deepwell")));

        static string? Gift() => VaelLuaClient.instance.lua!.Run<string?>("return Answers.NextGift({ name = 'Miners', amount = 10 })", "test");
        static string Places() => VaelLuaClient.instance.lua!.Run<string>("""
            local names = {}
            for i, point in ipairs(Missions.Others()) do names[i] = point.title end
            return table.concat(names, " ")
            """, "test")!;
    }

    /// <summary>The log tells it, and all others are there.</summary>
    [TestCase("Build", "List/Sets/Broadside/Parts", 2, "Define/Forge/Build.xml", "\"PlayerCollection\" name=\"Blueprint.WL_Flak\"", "\"PlayerRenown\" name=\"Miners\"",
        TestName = "{m}(a price that nobody can pay)")]
    [TestCase("Build", "List/Sets", 2, "Define/PartSet.xml", "<PartSet name=\"Broadside\"", "<PartSet name=\"Broadsides\"", TestName = "{m}(a set that nobody knows)")]
    [TestCase("Shop", "List/Offers/Products", 5, "Define/ShopProduct.xml", "<Reward clazz=\"CustomUnit\" name=\"Yard_Maul\" />", "", TestName = "{m}(a product that is nothing)")]
    [TestCase("Shop", "List/Offers/Products", 5, "Define/Part/MF_Maul.xml", "type=\"MainFrame\"", "type=\"Sail\"", TestName = "{m}(a ship without its hull)")]
    [TestCase("Shop", "List/Offers/Products", 5, "Define/PlayerItem.xml", "name=\"HeroChest\"", "name=\"HeroBox\"", TestName = "{m}(goods that nobody knows)")]
    [TestCase("Shop", "List/Offers/Products", 5, "Define/ShopProduct.xml", "name=\"PartChest\" amount=\"1\" />",
        "name=\"PartChest\" amount=\"1\" /> <Reward clazz=\"PlayerCollection\" name=\"OldBacon\" amount=\"1\" />", TestName = "{m}(a misspelt relic beside a chest)")]
    [TestCase("Stores", "Rows", 3, "Define/Forge/Stores.xml", "\"MoraleIndex\"", "\"MoralIndex\"", TestName = "{m}(stores of nothing)")]
    [TestCase("Shop", "List/Offers/Products", 5, "Define/ShopProduct.xml", "clazz=\"PlayerItem\" name=\"PartChest\"", "clazz=\"Account\" name=\"Mony\"", TestName = "{m}(money that nobody knows)")]
    [TestCase("StarMap", "Map/Space/Points", 11, "Define/MissionDefine.xml", "<Mission id=\"5\"", "<Mission id=\"55\"", TestName = "{m}(a place without its mission)")]
    [TestCase("StarMap", "Map/Space/Harbours", 4, "Define/StarMapPoint/Harbours.xml", "<Event execMode=\"Harbour\" execParam=\"Miners\" />", "", TestName = "{m}(a harbour of nobody)")]
    public void AFaultyRecordCostsItsOwnRow(string name, string path, int left, string table, string old, string changed)
    {
        Change(table, old, changed);
        VaelResourceManager.ForgetContent();
        for (var steps = ConfigLoader.LoadConfig(); steps.MoveNext();)
        {
        }

        Begin();
        ChangeOnServer(Won(12));
        LogIn();
        VaelLuaClient.instance.Call("Missions.Load");
        Open(name);
        Assert.That(errors, Is.Not.Empty);
        ExpectErrors();
        var rows = page.transform.Find(path)!;
        Assert.That((rows.GetChildren().Count(row => row.sceneObject.isActive), page.Get<CanvasGroup>()!.interactable), Is.EqualTo((left, true)));
    }

    /// <summary>The campaign may have become shorter. Somebody calls from beside the last mission.</summary>
    [Test]
    public void TheStarMapOpensForWhoeverWonAMissionThatIsGone()
    {
        Change("Define/MissionDefine.xml", "<Mission id=\"12\"", "<Mission id=\"12x\"");
        Assert.That(InfoMission.Init());
        Begin();
        ChangeOnServer(Won(12), ("scPlayerStates", """[{"id": 3, "i": 201, "s": ""}]"""));
        LogIn();
        VaelLuaClient.instance.Call("Missions.Load");
        Open("StarMap");
        ExpectErrors();
        Assert.That((page.Get<CanvasGroup>()!.interactable, page.transform.Find("Map/Space/Signal")!.sceneObject.isActive), Is.EqualTo((true, true)));
    }

    [Test]
    public void TheShipsOfAMissionMayStandOnSeveralLines()
    {
        Change("Define/MissionDefine.xml", "\"Ember_Halberd,Ember_Scout\"", "\"\n    Ember_Halberd,\n    Ember_Scout\n  \"");
        Change("Define/MissionDefine.xml", "\"Row,PicketRow,x=0", "\"Row, PicketRow, x=0");
        Assert.That(InfoMission.Init());
        Begin();
        Assert.That(VaelLuaClient.instance.lua!.Run<string>("""
            local counts = {}
            for _, id in ipairs({ 1, 4 }) do
                for _, kind in ipairs(Missions.Enemies(InfoMission.Get(id))) do counts[#counts + 1] = kind.count end
            end
            return table.concat(counts, " ")
            """, "test"), Is.EqualTo("1 3 1 2 5"));
    }

    [Test]
    public void BattlesMayCostNoFuel()
    {
        Change("Config/Misc.xml", "<BattleFuelCost value=\"5\"", "<BattleFuelCost value=\"0\"");
        Assert.That(ConfigMisc.Init());
        Begin();
        VaelLuaClient.instance.Call("Missions.Load");
        PayForNextBattle();
        Assert.That(VaelLuaClient.instance.lua!.Run<bool>("return offer ~= nil", "test"));
    }

    /// <summary>Of a commander who has won all missions at a fifth difficulty, which has left the table since.</summary>
    [TestCase("Difficulty.xml", "level=\"23\"", "level=\"24\"", "Missions.Of(Missions.Find(5)):At(Missions.Hardest(5)).unitLevel == 24")]
    [TestCase("Difficulty.xml", "<Reward clazz=\"PlayerItem\" name=\"MaterialMetal\" amount=\"16\" />",
        "<Reward clazz=\"Part\" partMode=\"Template\" partTemplate=\"Plating_Good\" amount=\"1\" />",
        "RewardFactory.CreateByArray(ConfigDifficulty.GetRewards(Missions.Win(Missions.Find(1)).rewards, 1, false)):Join().Count == 5",
        TestName = "{m}(a part beside the one that the mission gives)")]
    [TestCase("Misc.xml", "<MoraleEffectRange1 value=\"30\"", "<MoraleEffectRange1 value=\"35\"", "Stores.LeastMorale() == 50")]
    [TestCase("Price.xml", "basic=\"6000\"", "basic=\"0\"", "School.GetPrice('Skill', 0) == 0 and School.GetPrice('Skill', 15) < 0")]
    [TestCase("Quest.xml", "<RandomQuestCount value=\"5\"", "<RandomQuestCount value=\"0\"", "Quests.AreOpen()")]
    public void PagesHearWhatATableAllows(string table, string old, string changed, string answer)
    {
        Change("Config/" + table, old, changed);
        Assert.That(ConfigDifficulty.Init() && ConfigMisc.Init() && ConfigPrice.Init() && ConfigQuest.Init());
        Begin();
        ChangeOnServer(Won(12, "555555555555"));
        LetServerTimePass(TimeSpan.FromDays(7));
        LogIn();
        VaelLuaClient.instance.Call("Missions.Load");
        Assert.That(VaelLuaClient.instance.lua!.Run<bool>("return " + answer, "test"));
    }

    [Test]
    public void FuelMayComeAtAnyPace()
    {
        Change("Config/Misc.xml", "<FuelIncreaseMinutes value=\"6\"", "<FuelIncreaseMinutes value=\"1.2\"");
        Assert.That(ConfigMisc.Init());
        Begin();
        VaelLuaClient.instance.Call("Missions.Load");
        PayForNextBattle();
        LetServerTimePass(TimeSpan.FromMinutes(4));
        LogIn();
        VaelLuaClient.instance.lua!.Run("Fuel.Refresh()", "test");
        Settle();
        Assert.That(ZTWorldData.playerInfo.fuel, Is.EqualTo(118));
    }

    /// <summary>Half of an answer would be cheaper than the whole.</summary>
    [Test]
    public void WhatCannotBeFilledCannotBePressed()
    {
        Begin();
        Open("Mail");
        VaelLuaClient.instance.lua!.Run("""
            local costs = { 1, 2 }
            View.Open("MessageBoxSignal", function(view)
                view:List("Box/Call/Answers", { "Pay", "Leave" }, function(row, answer)
                    row.object.name = answer
                    if answer == "Pay" then row:List("Price", costs, function(_, cost) if cost == 2 then error("no price") end end) end
                end)
            end)
            function MailPage:Refresh() if isBroken then error("no letters") end end
            """, "test");
        var answers = SceneObject.Find("MessageBoxSignal/Box/Call/Answers")!.transform;
        Assert.That((answers.Find("Pay")!.sceneObject.isActive, answers.Find("Leave")!.sceneObject.isActive), Is.EqualTo((false, true)));
        ExpectError("no price");

        VaelLuaClient.instance.lua!.Run("View.Open('MessageBoxArena', function() error('no rival') end)", "test");
        RunFrames(2);
        Assert.That(SceneObject.Find("SceneUI/Dialogs/Open")!.transform.childCount, Is.EqualTo(1), "only the first window is open");
        ExpectError("no rival");

        Open("Mail");
        Assert.That(IsPressable(), Is.True);
        VaelLuaClient.instance.lua!.Run("isBroken = true", "test");
        Open("Mail");
        Assert.That(IsPressable(), Is.False);
        ExpectError("no letters");
        ExpectErrors();

        bool IsPressable() => page.Get<CanvasGroup>()!.interactable;
    }

    /// <summary>Scripts find its answer in "offer".</summary>
    private void PayForNextBattle()
    {
        VaelLuaClient.instance.lua!.Run("StartCoroutine(function() offer = Battle.PayFuel(Missions.Of(Missions.Next())) end)", "test");
        Settle();
    }

    private static DataPart OwnGun()
    {
        var gun = new DataPart(new JsonNode
        {
            ["id"] = 5000, ["n"] = "WL_Flak", ["q"] = 2, ["i"] = 20, ["l"] = 1, ["s"] = 0, ["a"] = "PRE1KEE2", ["t"] = "", ["f"] = "000",
        });
        ZTWorldData.parts.AddInList(gun);
        return gun;
    }

    private static void Change(string table, string old, string changed)
    {
        var file = Path.Combine(DataFolder.persistent, "Data", table);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        var text = File.ReadAllText(File.Exists(file) ? file : ContentFolder.PathOf($"Data/{table}"));
        Assert.That(text, Does.Contain(old));
        File.WriteAllText(file, text.Replace(old, changed));
        Resources.source = new FolderSource([DataFolder.persistent, .. ContentFolder.roots]);
    }
}
