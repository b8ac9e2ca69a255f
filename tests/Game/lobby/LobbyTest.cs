/// <summary>The real lobby of a new player, on a real server.</summary>
public class LobbyTest : SessionTest
{
    private static LobbyPageManager pages => LobbyPageManager.instance!;

    [SetUp]
    public void EnterLobby()
    {
        ConstCommon.Init();
        LogIn();
        ZTFirstLoadingState.gameInitAndLoginOK = true;
        VaelLuaClient.instance.lua!.Run("LobbyMainLua.FirstTutorialBattle_IsNeedBoot = nil; UIGuideCheck.Check = nil", "test");
        Scenes.Load("ZTLobby");
        Run(seconds: 1);
    }

    /// <summary>A "-" after a page says that it is not to be remembered.</summary>
    [TestCase("Base StarMap Mission", "StarMap Base")]
    [TestCase("Base Mission- StarMap", "Base")]
    [TestCase("Base Mission", "StarMap Base")]
    [TestCase("Base StarMap StarMap Mission", "StarMap Base")]
    public void TheWayBackLeadsThroughThePagesThatThePlayerSaw(string visited, string expected)
    {
        var way = visited.Split(' ');
        for (var i = 1; i < way.Length; i++)
        {
            pages.Show(way[i].TrimEnd('-'), disableHistory: way[i - 1].EndsWith('-') ? 1 : 0);
            Run(seconds: 2);
        }

        Assert.That(pages.curPageName, Is.EqualTo(way[^1]));
        foreach (var page in expected.Split(' '))
        {
            Assert.That(pages.curPage!.GoBack(), "by the same button as a finger");
            Assert.That(pages.curPage.GoBack(), Is.False, "a second press during the change");
            Run(seconds: 2);
            Assert.That(pages.curPageName, Is.EqualTo(page));
        }

        Assert.That(LobbyPageManager.GetCallHistoryCount(), Is.Zero);
    }

    [TestCase("Mail", "Mail")]
    [TestCase("Nowhere", "Base")]
    public void TheLobbyCanBeginWithAnyPageThatThereIs(string name, string shown)
    {
        LobbyPageManager.firstPage = name;
        pages.FirstShow();
        if (name != shown)
            ExpectError("page is not found: " + name);
        Run(seconds: 1);
        Assert.That((pages.curPageName, pages.pageSwitchMask.isTarget), Is.EqualTo((shown, false)));
    }

    [Test]
    public void AChangeWithinAPageDoesNotStopTheWayToTheNextOne()
    {
        pages.Show("StarMap");
        RunFrames(2);
        var isCalled = false;
        pages.ShowSwitchMask(() => isCalled = true);
        Assert.That(isCalled);
        Run(seconds: 2);
        Assert.That((pages.curPageName, pages.pageSwitchMask.isTarget), Is.EqualTo(("StarMap", false)));
    }

    [TestCase("Base")]
    [TestCase("Mail", TestName = "{m}(the first one of the lobby)")]
    public void APageMayLeadOnAtOnce(string first)
    {
        pages.Show("Mail");
        Run(seconds: 1);
        pages.GoBack();
        Run(seconds: 1);
        VaelLuaClient.instance.lua!.Run("function MailPage:Open() GoTo('Shop') end", "test");
        if (first == "Base")
            pages.Show("Mail");
        else
        {
            LobbyPageManager.firstPage = first;
            pages.FirstShow();
        }

        Run(seconds: 2);
        Assert.That((pages.curPageName, pages.pageSwitchMask.isTarget), Is.EqualTo(("Shop", false)));
    }

    [Test]
    public void AFaultOfAPageLeavesTheLobbyUsable()
    {
        VaelLuaClient.instance.lua!.Run("local name = Missions.Name function Missions.Name() Missions.Name = name error('no stars') end", "test");
        pages.Show("StarMap");
        Run(seconds: 1);
        ExpectError("no stars");
        Assert.That(pages.pageSwitchMask.isTarget, Is.False, "the mask has opened");
        pages.ShowSwitchMask(() => throw new InvalidOperationException("no change"));
        Run(seconds: 1);
        ExpectError("no change");
        Assert.That(pages.pageSwitchMask.isTarget, Is.False, "after a change within the page, too");
        Assert.That(pages.curPage!.GoBack(), "the way back is there");
        Run(seconds: 1);
        Assert.That(pages.curPageName, Is.EqualTo("Base"));
    }

    /// <summary>It may say one thing and sell another. Each page is asked anew.</summary>
    [Test]
    public void OnHalfAPageOnlyTheWayBackCanBePressed()
    {
        foreach (var isBroken in (bool[])[false, true, false])
        {
            if (isBroken)
                VaelLuaClient.instance.lua!.Run("function MailPage:Open() MailPage.Open = nil error('no letters') end", "test");
            pages.Show("Mail");
            Run(seconds: 1);
            if (isBroken)
                ExpectError("no letters");
            Assert.That(pages.curPage!.Get<CanvasGroup>()!.interactable, Is.EqualTo(!isBroken));
            Assert.That(pages.curPage.GoBack());
            Run(seconds: 1);
        }
    }

    [TestCase("""MailPage = Class("MailPage", Page) function MailPage:RestoreSubWindow() error('no door') end""", "no door")]
    [TestCase("letters = = 1", "unexpected symbol")]
    public void APageWithABrokenScriptCanBeLeft(string script, string fault)
    {
        var file = Path.Combine(DataFolder.persistent, "_URBase/cfg/dbx/lobby/MailPage.lua");
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, script);
        Resources.source = new FolderSource([DataFolder.persistent, .. ContentFolder.roots]);
        pages.Show("Mail");
        Run(seconds: 2);
        ExpectError(fault);
        pages.curPage!.ChangeSubWindow("Letter", funcGoBack: () => { });
        pages.curPage.ExecuteBackFromSubWindow();
        Run(seconds: 1);
        ExpectErrors();
        Assert.That(pages.curPage.GoBack());
        Run(seconds: 1);
        Assert.That(pages.curPageName, Is.EqualTo("Base"));
    }

    /// <summary>A slip in its name is enough.</summary>
    [TestCase(false)]
    [TestCase(true)]
    public void APageOpensWithoutItsScene(bool isPreloaded)
    {
        var letters = Resources.Load<SceneObject>("GUI/Page/Mail")!.Copy(pages.transform).Get<LobbyPagePanel>()!;
        letters.sceneObject.name = "Letters";
        letters.isSceneLoad = true;
        letters.preloadSceneOnBooting = isPreloaded;
        pages.BeginPreloadPageScene();
        Run(seconds: 0.1f);
        Assert.That(pages.IsPageScenePreloaded(), "the lobby waits for that");
        pages.Show("Letters");
        Run(seconds: 2);
        ExpectErrors();
        Assert.That((pages.curPageName, pages.pageSwitchMask.isTarget), Is.EqualTo(("Letters", false)));
    }

    [TestCase("function() end")]
    [TestCase("function() error('no paper') end")]
    public void APageWhoseDialogDoesNotComeCanBeLeft(string dialog)
    {
        pages.Show("Mail");
        Run(seconds: 2);
        VaelLuaClient.instance.lua!.Run($"""
            local page = LobbyPageManager.CurPage
            page:ChangeSubWindowForInPageMsgBox(nil, "Letter")
            shown = page.subWindow
            page:ChangeSubWindowForInPageMsgBox2({dialog}, "Letter")
            shown = shown .. page.subWindow
            """, "test");
        Run(seconds: 1);
        ExpectErrors();
        Assert.That((VaelLuaClient.instance.lua.Get<string>("shown"), pages.curPage!.subWindow), Is.EqualTo(("Letter", "")));
        Assert.That(pages.curPage.GoBack());
        Run(seconds: 1);
        Assert.That(pages.curPageName, Is.EqualTo("Base"));

        // The base has no way back, and gets none from a dialog that isn't there.
        VaelLuaClient.instance.lua.Run($"LobbyPageManager.CurPage:ChangeSubWindowForInPageMsgBox2({dialog}, 'Letter')", "test");
        Run(seconds: 1);
        ExpectErrors();
        Assert.That(LobbyPageGoBackButton.instance!.shown, Is.False);
    }

    /// <summary>It would lie over the first screens, and ask for things that are gone.</summary>
    [Test]
    public void ALessonEndsWithTheLobby()
    {
        VaelUIGuide.InitCfg();
        VaelUIGuide.Show("StarMap");
        Run(seconds: 1);
        Assert.That(VaelUIGuide.InWorking());
        Scenes.source = _ => _ => { };
        Scenes.Load("Elsewhere");
        RunFrames(2);
        Assert.That((VaelUIGuide.InWorking(), VaelUIGuide.instance!.isShown), Is.EqualTo((false, false)));
    }

    /// <summary>The scripts ask by the names in the table.</summary>
    [Test]
    public void EachLessonKnowsWhenItIsDue()
    {
        VaelUIGuide.InitCfg();
        Assert.That(VaelLuaClient.instance.lua!.Run<int>("""
            local asked = 0
            for name, stage in pairs(VaelUIGuideInfo.instance) do
                local question = stage.showCondition and stage.showCondition.tutorialStateName or ""
                if question ~= "" then
                    assert(type(TutorialSystem[question]()) == "boolean", name)
                    asked = asked + 1
                end
            end
            for _, point in ipairs(Missions.points) do
                local lesson = point.events[0]:GetResult("Win").guideStage
                assert(lesson == "" or VaelUIGuideInfo.GetStage(lesson), lesson)
            end
            return asked
            """, "test"), Is.Positive);
    }

    /// <summary>They come in at the same moment. Each opens a window, but the name waits for another page, and the last one only says something.</summary>
    [Test]
    public void WhoeverSpeaksByHimselfWaitsUntilThePlayerHasHeardTheOneBefore()
    {
        var lua = VaelLuaClient.instance.lua!;
        lua.Run("""
            heard = ""
            local function open(kind)
                heard = heard .. kind .. " "
                VaelModalDialogManager.ShowWindow_MessageBoxOK()
            end
            Turns.Take("Errands", function() heard = heard .. "Errands " end)
            Turns.Take("Advice", function() open("Advice") end)
            Turns.Take("Name", function() return LobbyPageManager.CurPage.name == "Ships" and open("Name") end)
            Turns.Take("Lesson", function() open("Lesson") end)
            """, "test");
        var windows = VaelModalDialogManager.instance!;
        foreach (var expected in new[] { "Lesson ", "Lesson Advice ", "Lesson Advice Errands " })
        {
            Run(seconds: 1);
            Assert.That(lua.Run<string>("return heard", "test"), Is.EqualTo(expected));
            windows.ExitAll(enableExitCallback: false, showAnim: false);
        }

        pages.Show("Ships");
        Run(seconds: 2);
        Assert.That(lua.Run<string>("return heard", "test"), Does.EndWith("Errands Name "));
    }

    /// <summary>One with a veil may lead to the next page itself.</summary>
    [TestCase("FleetOrder", false)]
    [TestCase("FirstChest", true)]
    public void ALessonThatLeavesThePlayerFreeEndsWithItsPage(string lesson, bool goesOn)
    {
        VaelUIGuide.InitCfg();
        VaelUIGuide.Show(lesson);
        RunFrames(2);
        pages.Show("Ships");
        RunFrames(2);
        Assert.That(VaelUIGuide.InWorking(), Is.EqualTo(goesOn));
    }

    [Test]
    public void ShipsChangePlacesAndTheLastOneStays()
    {
        pages.Show("Fleet", "Main", 1);
        Run(seconds: 1);
        Drag("Lanes/Lane1", "Lanes/Lane3");
        pages.curPage!.GetBelow<ZTFleetUseEditorMainPanel>()!.Init("Main", 1); // shown anew, as after advice, before it was stored
        Assert.That(Stored(), Is.EqualTo("3,2,1"));
        Drag("Lanes/Lane1", "List");
        Drag("Lanes/Lane2", "List");
        Drag("Lanes/Lane3", "List");
        Assert.That(Stored(), Is.EqualTo("0,0,1"));
        Drag("List/Ships/Page1", "Lanes/Lane3");
        Assert.That(Stored(), Does.Match("^0,0,[23]$"), "the list's first ship takes the place of the other");
        Assert.That(GameClient.isLoginOK);
    }

    [TestCase(0, false)]
    [TestCase(1, true)]
    public void WhoeverHasBlueprintsSeesHisCraftOnTheFleetPageToo(int blueprints, bool isOffered)
    {
        WorldData.units.Get("Pike")!.blueprint = blueprints;
        pages.Show("Fleet", "Main", 1);
        Run(seconds: 1);
        var editor = pages.curPage!.transform.Find("Editor")!;
        Assert.That(editor.Find("List/Kinds")!.sceneObject.isActive, Is.EqualTo(isOffered));
        if (!isOffered)
            return;

        Press("List/Kinds/Craft");
        Assert.That(Listed(), Is.EqualTo(["Swift", "Wren", "Pike", "Outrider"]));
        Press("List/Kinds/Tools/Middle");
        Assert.That(Listed(), Is.EqualTo(["Pike", "Outrider"]));
        Drag("List/Ships/Page1", "Lanes/Lane1");
        Assert.That(Stored(), Is.EqualTo("1,2,3"), "craft fly with their ship");
        Drag("Lanes/Lane3", "List");
        Assert.That(Listed(), Is.EqualTo([""]), "whoever moves a ship sees ships");

        void Press(string button) => editor.Find(button)!.Get<Button>()!.OnPointerClick(null!);

        IEnumerable<string> Listed() => editor.Find("List/Ships")!.GetAllBelow<ZTFleetUseEditorItemListSlot>().Select(cell => cell.Get()!.name);
    }

    /// <summary>It rises, its guns come out, and then its name stands below it.</summary>
    [Test]
    public void AShipUnfoldsInItsNewLane()
    {
        Add<TimerUpdater>();
        pages.Show("Fleet", "Main", 1);
        Run(seconds: 1);
        Drag("Lanes/Lane1", "Lanes/Lane3");
        var lane = pages.curPage!.transform.Find("Editor/Lanes/Lane3")!;
        var button = lane.GetBelow<ZTFleetUseEditorItemDragButton>()!;
        var (plate, ship) = (button.stateInSlotPanel!, (AssembleUnit)button.source!.unit!);
        Assert.That((plate.Get<CanvasGroup>()!.alpha, Guns().Max() < 0.05f), Is.EqualTo((0f, true)));
        Run(seconds: 4);
        Assert.That((plate.Get<CanvasGroup>()!.alpha, Guns().Min()), Is.EqualTo((1f, 1f)));
        Assert.That(plate.transform.position.X,
            Is.EqualTo(lane.transform.ToWorld(new Vector3(((RectTransform)lane.transform).rectangle.center, 0)).X).Within(0.1f));

        IEnumerable<float> Guns() => ship.allParts.Where(part => part.partType == PartType.Weapon).Select(gun => gun.transform.localScale.X);
    }

    /// <summary>A second finger can press the way back.</summary>
    [Test]
    public void AShipInTheHandGoesHomeWhenTheFleetIsLeft()
    {
        pages.Show("Fleet", "Main", 1);
        Run(seconds: 1);
        var start = pages.curPage!.transform.Find("Editor/Lanes/Lane1")!.GetBelow<ZTFleetUseEditorItemDragButton>()!.transform.ToPixel();
        InputQueue.PressMouse(0, true, start);
        RunFrames();
        InputQueue.MoveMouse(start + new Vector2(0, 100));
        RunFrames();
        Assert.That(ZTFleetUseEditorUIEvent.inDragging);
        pages.curPage.GoBack();
        Run(seconds: 1);
        Assert.That((pages.curPageName, ZTFleetUseEditorUIEvent.inDragging), Is.EqualTo(("Base", false)));

        InputQueue.PressMouse(0, false, start);
        pages.Show("Fleet", "Main", 1);
        Run(seconds: 1);
        Assert.That(pages.curPage.GetAllBelow<ZTFleetUseEditorInUseSlot>().Select(static lane => lane.lit.enabled), Is.All.False);
    }

    [Test]
    public void TheFleetEditorOverAPageIsLeftWithEscapeAndThePageShowsTheNewFleet()
    {
        pages.Show("Mission");
        Run(seconds: 1);
        var editor = MessageBoxFleetUseEditor.ShowWindowInPage("Main", 1, LobbyPageManager.GetLobbyWorldObject("FleetInUse"))!;
        Run(seconds: 1);
        var stage = LobbyPageManager.GetLobbyWorldObject("Mission/Fleet")!;
        Assert.That(stage.isActiveInScene, Is.False, "two fleets would stand in each other");
        Drag(editor.transform.Find("Editor")!, "Lanes/Lane1", "Lanes/Lane3");
        Run(seconds: 1);
        Assert.That(LobbyPageManager.GetLobbyWorldObject("FleetInUse")!.GetAllBelow<CustomUnit>(), Has.Count.EqualTo(3), "the page does not take them back");

        InputQueue.Press(Key.Escape, true);
        RunFrames();
        InputQueue.Press(Key.Escape, false);
        Run(seconds: 1);
        Assert.That((editor.shown, pages.curPageName), Is.EqualTo((false, "Mission")));
        Assert.That(stage.GetAllBelow<CustomUnit>().Select(ship => ship.customUnitId), Is.EqualTo(new[] { 3, 2, 1 }));
    }

    [Test]
    public void ShipsMayTakeTheirPlacesBeforeTheirStageIsSeen()
    {
        var world = LobbyPageManager.GetLobbyWorldObject("FleetInUse")!;
        Assert.That(world.isActive, Is.False);
        ShipStage.In(world)!.Show(0, ZT2GenericSourceList.own!.GetCustomUnitSource(1));
        world.isActive = true;
        Assert.That(world.GetAllBelow<CustomUnit>(), Has.Count.EqualTo(1));
    }

    /// <summary>One touch too many on the last part would spend all credits.</summary>
    [Test]
    public void TheButtonThatRaisesTheFleetStaysWhileAdviceIsTaken()
    {
        ChangeOnServer(("playerBase", """{"level": 3, "exp": 0, "talentTechPoint": 0}"""));
        EnterLobby();
        var ship = (CustomUnit)ZT2GenericSourceList.own!.GetCustomUnitSource(1)!.unit!;
        PartFitting.Uninstall(ship.allParts.First(part => part.partSub == PartSub.WeaponLight).dataPart!, ship);
        var window = ZTMsgBoxFleetSuggest.ShowAll();
        var (raise, parts) = (window.transform.Find("Box/Upgrade/Raise")!, window.transform.Find("Box/View/Parts")!);
        Run(seconds: 1);
        var place = raise.position;
        Assert.That(parts.childCount, Is.GreaterThan(0));
        while (parts.childCount > 0)
        {
            parts.Child(0).Find("Change")!.Get<Button>()!.OnPointerClick(null!);
            Run(seconds: 1);
            Assert.That((raise.sceneObject.isActiveInScene, raise.position), Is.EqualTo((true, place)));
        }
    }

    [Test]
    public void WhoHasSpentHisMoneyMeanwhileHearsWhyTheFleetCantGrow()
    {
        ZTWorldData.playerBase.level = 2;
        ZTMsgBoxFleetSuggest.ShowAll();
        ZTWorldData.account.FillData(new JsonNode { ["account"] = new JsonNode { ["moneyStr"] = "0", ["billStr"] = "0", ["crystalStr"] = "0" } });
        Click("MessageBoxFleetSuggest/Box/Upgrade/Raise");
        Assert.That(VaelPopupTextWindow.inst!.textMsg.text, Is.EqualTo(VaelLocalization.GetScene("Msg", "NoEnoughMoney")));
    }

    /// <summary>Or he pays for another battle than the one he wanted.</summary>
    [Test]
    public void WhoChangesHisFleetStaysWithHisMission()
    {
        pages.Show("StarMap", "", 1);
        Run(seconds: 2);
        pages.curPage!.transform.Find("Map/Space/Points")!.Child(1).Get<Button>()!.OnPointerClick(null!);
        pages.Show("Mission", "", 2);
        Run(seconds: 2);
        var mission = Title();
        foreach (var leave in new Action[] { MessageBoxFleetUseEditor.HideWindowInPage, Refit, LoseLine })
        {
            MessageBoxFleetUseEditor.ShowWindowInPage("Main", 1, LobbyPageManager.GetLobbyWorldObject("FleetInUse"));
            Run(seconds: 1);
            leave();
            Run(seconds: 2);
            Assert.That(Title(), Is.EqualTo(mission));
        }

        pages.GoBack();
        Run(seconds: 2);
        Assert.That(Title("Chosen/Name"), Is.EqualTo(mission), "the star map remembers it, too");

        static string Title(string line = "Head/Text") => pages.curPage!.transform.Find(line)!.Get<Text>()!.text;

        static void Refit()
        {
            pages.Show("UnitEditor");
            Run(seconds: 2);
            pages.GoBack();
        }

        void LoseLine()
        {
            line.Cut();
            Await(() => !GameClient.isLoginOK);
            Await(() => GameClient.isLoginOK);
        }
    }

    [Test]
    public void AfterALostLineTheShipsStandWhereTheyWere()
    {
        line.Cut();
        Await(() => !GameClient.isLoginOK);
        Await(() => GameClient.isLoginOK);
        Run(seconds: 1);
        var stage = LobbyPageManager.GetLobbyWorldObject("Base/Fleet")!;
        Assert.That(stage.GetAllBelow<CustomUnit>().Select(ship => ship.customUnitId), Is.EquivalentTo(new[] { 1, 2, 3 }));
        Assert.That(pages.curPageName, Is.EqualTo("Base"));
    }

    /// <summary>What the player would do with a part or ship of the login before is not stored.</summary>
    [Test]
    public void AfterANewLoginListsHoldThePartsAndShipsThatAreTrueNow()
    {
        var ship = ZT2GenericSourceList.own!.GetCustomUnit(1)!;
        PartFitting.Uninstall(ship.allParts.First(part => part.partType == PartType.Weapon).dataPart!, ship);
        WorldData.customUnits.LazyPush();
        AwaitRest();
        Assert.That(ShownAfterLogin<PartGridButton>("Parts").Single(cell => cell.partData is not null).partData,
            Is.SameAs(ZTWorldData.parts.all.Values.Single(part => !part.isInstalled)));
        Assert.That(ShownAfterLogin<ShipFilm>("Ships").Select(picture => picture.source), Is.EqualTo(ZT2GenericSourceList.own!.strongestFirst));

        static List<T> ShownAfterLogin<T>(string page) where T : Component
        {
            pages.Show(page);
            Run(seconds: 2);
            GameClient.Relogin();
            AwaitEnd();
            Run(seconds: 0.5f);
            return pages.curPage!.GetAllBelow<T>();
        }
    }

    [TestCase(false)]
    [TestCase(true)]
    public void WhoClosesTheGameInTheYardKeepsWhatHeHasBuilt(bool isAtOnce)
    {
        var (yard, ship) = OpenYard();
        PartFitting.Uninstall(ship.allParts.First(part => part.partType == PartType.Weapon).dataPart!, ship);
        yard.UnitRecalc();
        if (isAtOnce)
            Await(() => !GameLoop.hasLastWork!());
        else
            Run(seconds: 1.5f);
        AwaitRest();
        GameClient.Relogin();
        AwaitEnd();
        Assert.That(WorldData.customUnits.Get(1)!.slots.Select(slot => slot.name), Does.Not.Contain("WeaponHeavy1").And.Contains("WeaponLight1"));
    }

    [Test]
    public void PartsThatTheirHullTakesNoLongerGoBackToTheStore()
    {
        PartDefine.GetItem("WL_Flak")!.limitMainFrame = ["MF_Anvil"];
        var (_, ship) = OpenYard();
        Assert.That(ship.allParts.Select(part => part.name), Does.Not.Contain("WL_Flak").And.Contains("WL_Needler"));
        Assert.That(WorldData.parts.Find("WL_Flak")!.isInstalled, Is.False);
        Assert.That(WorldData.customUnits.Get(1)!.dirtySub, Is.False, "the server knows it");
    }

    [Test]
    public void InTheYardPartsTellTheirLevelWhateverTheStoreWasAskedFor()
    {
        PartViewTipsSwitchButton.Choose(PartViewTipsKind.GenericScoreLevel);
        var (yard, _) = OpenYard();
        yard.SlotLayerChange(SlotLayer.Weapon);
        var cells = yard.GetAllBelow<PartGridDragButton>().Where(cell => cell.partData is not null);
        Assert.That(cells.Select(cell => cell.textLevel.Live()?.text ?? cell.levelPanel!.textLevel.text), Is.All.EqualTo("1"));
        Assert.That(yard.GetBelow<PartViewTipsSwitchButton>()!.textDesc.text, Is.EqualTo("Shows level"));
    }

    /// <summary>They rest while the panels show the same.</summary>
    [Test]
    public void TheValuesBelowAShipAreItsOwnWhenTheyComeBack()
    {
        var (yard, _) = OpenYard();
        yard.SlotLayerChange(SlotLayer.Weapon);
        yard.SlotLayerChange(SlotLayer.MainFrame);
        yard.UnitChange(2, SlotLayer.MainFrame);
        yard.SlotLayerChange(SlotLayer.Weapon);
        var values = new[] { "Values/Strip", "LeftPanel/Rows" }.Select(path => yard.transform.Find($"Ship/{path}/Hp/Value")!.Get<Text>()!.text);
        Assert.That(values.Distinct().Count(), Is.EqualTo(1));
    }

    /// <summary>He rises when the lobby has opened, and the yard may be open by then.</summary>
    [Test]
    public void WhatTheCommandersNewLevelAllowsCanBeDoneAtOnce()
    {
        var (yard, _) = OpenYard();
        var button = yard.transform.Find("Info/Operations/LevelUp")!.Get<VaelButton>()!;
        Assert.That(button.interactable, Is.False);
        ZTWorldData.playerBase.level = 2;
        DataPlayerBase.onLevelUp!();
        Assert.That(button.interactable);

        yard.transform.Find("Info/Operations/MainFrameInfoShow")!.Get<Button>()!.OnPointerClick(null!);
        Click("PopupPartInfoWindow/Card/Actions/LevelUp");
        Assert.That(button.interactable, Is.False, "the window of its details has used it up");
    }

    [TestCase(false, 0)]
    [TestCase(true, 1)]
    public void APartTellsWhatItsHullAddsWhenAsked(bool isAsked, int blocks)
    {
        var gun = OpenYard().ship.allParts.First(part => part.partSub == PartSub.WeaponHeavy).dataPart!;
        ZTOption.partInfoOtherCharShow.Set(isAsked);
        var card = PartInfoPopupWindow.Show(gun, Vector2.Zero);
        card.Show(gun, null, null);
        Assert.That(card.panelAttributeList!.GetAllBelow<PartCharBlockInfoPanel>().Count(block => block.textInfo!.text.Contains("Halberd")), Is.EqualTo(blocks));
    }

    [Test]
    public void WorkAwayFromBattleIsToldOfShipsThatDoSome()
    {
        var (yard, ship) = OpenYard();
        Assert.That(Told(), Has.Length.EqualTo(6));
        ship.simAttr!.storage = 1;
        yard.SlotLayerChange(SlotLayer.MainFrame);
        Run(seconds: 1);
        Assert.That(Told().Except(["Attack", "Hp", "Defence", "HpRecover", "ShieldHp", "MoveSpeed"]), Is.EqualTo(["Storage"]));

        string[] Told() => [.. yard.transform.Find("Ship/LeftPanel/Rows")!.GetAllBelow<AssembleUnitInfo_Readout>()
            .Where(row => row.textValue.sceneObject.isActive).Select(row => row.name)];
    }

    [Test]
    public void PointsOfTheCrewCountUpForAnotherShip()
    {
        var (yard, ship) = OpenYard();
        var shown = yard.GetAllBelow<AssembleUnitInfo_StatPoint>().First(point => ship.statPoint!.statPoints[point.index] > 0);
        var points = $"{ship.statPoint!.statPoints[shown.index]}";
        Assert.That(shown.textValue.text, Is.EqualTo(points));
        shown.MC_Show(ship);
        Assert.That(shown.textValue.text, Is.EqualTo(points), "the same one");
        shown.MC_Show(ZT2GenericSourceList.own!.GetCustomUnit(2)!);
        shown.MC_Show(ship);
        Assert.That(shown.textValue.text, Is.EqualTo("0"));
        Run(seconds: 0.3f);
        Assert.That(shown.textValue.text, Is.EqualTo(points));
    }

    [Test]
    public void AnotherFilterOfTheYardsStoreBeginsWithItsFirstPage()
    {
        foreach (var name in Enumerable.Repeat("WL_Needler", 25))
            WorldData.parts.AddInList(new DataPart(PartDefine.GetItem(name)!));
        var (yard, _) = OpenYard();
        yard.SlotLayerChange(SlotLayer.Weapon);
        yard.partWarehouseView.SelectPage(2);
        Run(seconds: 1);
        yard.partWarehouseView.subFilterList.partSubFilter = PartSub.WeaponLight;
        Assert.That((yard.partWarehouseView.curPage, yard.partWarehouseView.pageCount), Is.EqualTo((0, 3)));
    }

    [Test]
    public void EachListOfPartsKeepsItsOwnChoice()
    {
        foreach (var name in Enumerable.Repeat("WL_Needler", 25).Append("WH_RailGun"))
            WorldData.parts.AddInList(new DataPart(PartDefine.GetItem(name)!));
        var (yard, _) = OpenYard();
        yard.SlotLayerChange(SlotLayer.Weapon);
        Press(yard, "Kind2");
        yard.partWarehouseView.SelectPage(2);
        Run(seconds: 1);
        var count = yard.partWarehouseView.totalCount;
        Assert.That(State(yard), Is.EqualTo((2, count, "Kind2")));

        foreach (var exit in new[] { ModalDialogExitCode.Cancel, ModalDialogExitCode.Yes })
        {
            var box = (PartWarehouseSelectMsgBox)VaelModalDialogManager.ShowWindow("MessageBoxPartWarehouseSelect")!;
            box.ShowSelect(PartViewOperationPanel.Kept(PartSub._Error), showFliter: true);
            Run(seconds: 1);
            Assert.That((Lit(box), box.partView.totalCount), Is.EqualTo(("", WorldData.parts.count)));
            Press(box, "Attack");
            Assert.That((Lit(box), box.partView.totalCount), Is.EqualTo(("Attack", 1)));
            box.Exit(exit);
            Run(seconds: 1);
            Assert.That(State(yard), Is.EqualTo((2, count, "Kind2")));
        }

        pages.Show("Parts");
        Run(seconds: 2);
        Press(pages.curPage!, "Support");
        pages.GoBack();
        Run(seconds: 2);
        Assert.That(State(yard), Is.EqualTo((0, count, "Kind2")));

        static (int page, int count, string signs) State(ZTUnitEditorPage yard) => (yard.partWarehouseView.curPage, yard.partWarehouseView.totalCount, Lit(yard));

        static string Lit(EngineComponent list) => string.Join(' ',
            list.GetAllBelow<PartListFilterButton>().Where(button => button is not PartListViewQualityFilterButton && button.highlight.isActive).Select(button => button.name));

        static void Press(EngineComponent list, string name)
        {
            list.GetAllBelow<PartListFilterButton>().First(button => button.name == name).Get<Button>()!.OnPointerClick(new PointerEvent());
            RunFrames(2);
        }
    }

    [TestCase("Attack", "Attack")]
    [TestCase("Defence", "", Description = "no heavy gun defends")]
    public void APlaceThatIsTouchedShowsWhatFitsThere(string category, string left)
    {
        WorldData.parts.AddInList(new DataPart(PartDefine.GetItem("WH_RailGun")!));
        var (yard, _) = OpenYard();
        yard.SlotLayerChange(SlotLayer.Weapon);
        var store = yard.partWarehouseView;
        store.subFilterList.partCategoryMain = category;
        yard.GetAllBelow<ZTUnitEditorUnitSlot>().First(place => place.slot!.slotEnable == PartSub.WeaponHeavy).OnPointerClick(new PointerEvent());
        Assert.That((store.subFilterList.partSubFilter, store.subFilterList.partCategoryMain, store.totalCount), Is.EqualTo((PartSub.WeaponHeavy, left, 1)));
    }

    [Test]
    public void ANewNameStandsAboveThePagesAtOnce()
    {
        UserAPI.NickNameModify("Ada");
        Await(() => ZTWorldData.user.nickName == "Ada");
        RunFrames();
        Assert.That(SceneObject.Find("UI/Pages/Frame/Commander/Name")!.Get<Text>()!.text, Is.EqualTo("Ada"));
    }

    [Test]
    public void TypingReplacesTheNameThatTheFormOffers()
    {
        ZTMsgBoxUserNickNameModify.ShowWindow(ZTMsgBoxUserNickNameModify.MsgType.NoNameAutoTips);
        var field = SceneObject.FindOne<ZTMsgBoxUserNickNameModify>()!.inputNickName;
        Run(seconds: 0.3f);
        Assert.That(field.text, Is.EqualTo(ZTWorldData.user.nickName).And.Not.Empty);

        // It has come just as he pressed something behind it.
        PressBeside();
        InputQueue.Type("Ada");
        RunFrames();
        Assert.That(field.text, Is.EqualTo("Ada"));
        Run(seconds: 0.6f);
        PressBeside();
        Run(seconds: 0.4f);
        Assert.That((field.text, field.sceneObject.isActiveInScene), Is.EqualTo(("Ada", true)), "a slip loses nothing that he has typed");
        field.text = ZTWorldData.user.nickName;
        RunFrames();
        PressBeside();
        Run(seconds: 0.4f);
        Assert.That(field.sceneObject.isActiveInScene, Is.False);

        void PressBeside()
        {
            InputQueue.PressMouse(0, true, new Vector2(10, 10));
            InputQueue.PressMouse(0, false, new Vector2(10, 10));
            RunFrames(2);
        }
    }

    [Test]
    public void TheLobbySpeaksANewLanguageAtOnce()
    {
        ZTMsgBoxOption.ShowSubWindow();
        var languages = SceneObject.FindOne<ZTMsgBoxOption>()!.dropdownLanguage;
        languages.value = languages.options.IndexOf("简体中文");
        Run(seconds: 2);
        Assert.That(new[] { "StarMap/Text", "Ships/Place1/Ship/Text" }.Select(words => pages.curPage!.transform.Find(words)!.Get<Text>()!.text),
            Is.EqualTo(new[] { "星图", "首击号" }));
        Assert.That(GameClient.isLoginOK);
    }

    [Test]
    public void WheelAndFingerTurnThePagesOfAllShips()
    {
        pages.Show("Ships");
        Run(seconds: 1);
        AwaitRest();
        var store = pages.curPage!.GetBelow<CustomUnitWarehouseView>()!;
        store.Resize(2);
        var ship = store.GetInCurPage(0).transform.ToPixel();
        InputQueue.MoveMouse(ship);
        RunFrames();
        InputQueue.Scroll(new Vector2(0, -1));
        Run(seconds: 0.5f);
        Assert.That((store.curPage, store.pageCount), Is.EqualTo((1, 2)));

        Drag(ship, ship + new Vector2(Screen.width / 2, 0));
        Run(seconds: 0.5f);
        Assert.That((store.curPage, VaelModalDialogManager.inModel), Is.EqualTo((0, false)), "a page back, and no card opens");
    }

    [Test]
    public void EachShipOfTheListHasACameraUntilItIsNeededElsewhere()
    {
        var ships = ZT2GenericSourceList.own!.customUnits;
        pages.Show("Ships");
        Run(seconds: 1);
        Assert.That((ships.Count(ship => ship.isShown), Cameras()), Is.EqualTo((ships.Count, ships.Count)));
        OpenYard();
        Assert.That((ships.Single(ship => ship.isShown).id, Cameras()), Is.EqualTo((1, 0)));

        static int Cameras() => ZT2GenericSourceExhibitNode.nodeExhibit.GetAllBelow<ZTFleetViewRRTCamera>().Count;
    }

    [Test]
    public void CardsStayWithTheirPage()
    {
        PartInfoPopupWindow.Show(ZTWorldData.parts.all[3], Vector2.Zero);
        VaelPopupMenu.ShowPopupMenu(Vector2.Zero, _ => { }, closeAllPopup: false);
        Run(seconds: 0.5f);
        pages.Show("Ships");
        Run(seconds: 2);
        Assert.That(VaelModalDialogManager.inModel, Is.False);
    }

    [Test]
    public void TheWayBackClosesASmallPanelFirst()
    {
        pages.Show("Parts");
        Run(seconds: 2);
        var panel = pages.curPage!.GetBelow<PartViewOperationFastSelectPanel>(inactive: true)!;
        panel.Show();
        Assert.That(pages.curPage.GoBack());
        Assert.That((panel.sceneObject.isActive, pages.curPageName), Is.EqualTo((false, "Parts")));
        Assert.That(pages.curPage.GoBack());
        Run(seconds: 2);
        Assert.That(pages.curPageName, Is.EqualTo("Base"));
    }

    /// <summary>Or their quarters stay full for ever.</summary>
    [TestCase(PartViewOperationMode.BatchSell)]
    [TestCase(PartViewOperationMode.BatchResolve)]
    public void CaptainsWithoutAShipCanBePartedWith(PartViewOperationMode way)
    {
        var ship = ZT2GenericSourceList.own!.GetCustomUnit(1)!;
        PartFitting.Uninstall(ship.allParts.First(part => part.partSub == PartSub.ModuleHero).dataPart!, ship);
        WorldData.customUnits.LazyPush();
        AwaitRest();
        pages.Show("Captains");
        Run(seconds: 2);
        var page = pages.curPage!.GetBelow<PartViewOperationPanel>()!;
        page.ModeSwitch(way);
        page.partView.OnClickSelectAutoAll();
        page.batchPanel.UpdateState();
        page.batchPanel.buttonEnter.OnClick();
        SceneObject.FindOne<VaelMessageBox>()!.ExitForce(ModalDialogExitCode.Yes);
        AwaitRest();
        Assert.That((GameClient.isLoginOK, WorldData.parts.heroCount, page.mode), Is.EqualTo((true, 0, PartViewOperationMode.Normal)));
    }

    /// <summary>The tab on is no way back.</summary>
    [Test]
    public void TheWayBackFromTheCaptainsLeadsOutOfTheStore()
    {
        pages.Show("Parts");
        Run(seconds: 2);
        pages.curPage!.transform.Find("Tabs/Captains")!.Get<Button>()!.OnPointerClick(null!);
        Run(seconds: 2);
        Assert.That(pages.curPageName, Is.EqualTo("Captains"));
        Assert.That(pages.curPage.GoBack());
        Run(seconds: 2);
        Assert.That(pages.curPageName, Is.EqualTo("Base"));
    }

    /// <summary>It reads all parts anew.</summary>
    [Test]
    public void TraitsThatWerePaidForOutlastANewLogin()
    {
        var gun = DrawTraits(out _);
        ZTWorldData.parts.ASRollback_Add(gun);
        ZTWorldData.parts.AddInList(FineGun());
        pages.Show("Base");
        Run(seconds: 2);
        pages.Show("Workshop");
        Run(seconds: 2);
        var workshop = (WorkshopPage)pages.curPage!;
        Assert.That((workshop.goPart.isActive, workshop.newTraits.childCount), Is.EqualTo((true, 2)));
    }

    [Test]
    public void TraitsThatTheServerRefusesAreTakenBack()
    {
        var gun = DrawTraits(out var workshop);
        Assert.That(gun.affixStr, Is.EqualTo("PRE1KEE2"), "the player has only seen others");
        workshop.buttonTake.OnClick();
        Assert.That(gun.affixStr, Is.Not.EqualTo("PRE1KEE2").And.Length.EqualTo(8));

        // The server does not know this part.
        Await(() => gun.affixStr == "PRE1KEE2");
        Assert.That((workshop.newTraits.childCount, workshop.oldTraits.childCount), Is.EqualTo((2, 2)), "they are paid for, and can be taken again");
    }

    [Test]
    public void TraitsThatWerePaidWaitUntilTheyCanBeTaken()
    {
        DrawTraits(out var workshop);
        GameClient.Free();
        workshop.buttonTake.OnClick();
        ExpectError("maybe on login");
        Assert.That(workshop.newTraits.childCount, Is.EqualTo(2));
    }

    [Test]
    public void AnUpgradeThatTheServerRefusesGivesItsPriceBack()
    {
        var (gun, recast) = BeginUpgrade(cores: 3);
        recast.Recast(recast.Draw());
        Assert.That((gun.quality, gun.affixStr.Length, Cores(), HasSecond()), Is.EqualTo((2, 8, 2, false)));

        // The server knows neither of the parts.
        Await(() => recast.result is null);
        Assert.That((gun.quality, gun.affixStr, Cores(), HasSecond()), Is.EqualTo((0, "", 3, true)));

        static int Cores() => WorldData.items.GetAmount(PartRecast.Core);
        bool HasSecond() => WorldData.parts.all.ContainsValue(recast.partQ6!);
    }

    [Test]
    public void AChosenPartIsNoLongerGreyAlsoWhereThePageOpenedWithoutOne()
    {
        pages.Show("Workshop");
        Run(seconds: 2);
        var workshop = (WorkshopPage)pages.curPage!;
        var (gun, recast) = BeginUpgrade(cores: 0);
        workshop.Show("", gun.id);
        var cell = workshop.costs.grids[0];
        Assert.That(cell.imageIcon.material, Is.EqualTo(cell.matDisable));
        cell.consume!.Pick(recast.partQ6);
        cell.Refresh();
        Assert.That(cell.imageIcon.material, Is.Not.EqualTo(cell.matDisable));
    }

    [TestCase(0, false, "invalid data", Description = "without the price")]
    [TestCase(3, true, "maybe on login")]
    public void NothingComesOfAnUpgradeThatCannotBeSent(int cores, bool isSignedOut, string error)
    {
        var (gun, recast) = BeginUpgrade(cores);
        if (isSignedOut)
            GameClient.Free();
        recast.Recast(recast.Draw());
        ExpectError(error);
        Assert.That((gun.quality, gun.affixStr, recast.result, WorldData.parts.all.ContainsValue(recast.partQ6!)), Is.EqualTo((0, "", (IReward?)null, true)));
    }

    /// <summary>He would never see what the first look showed.</summary>
    [Test]
    public void WhoAsksForOtherTraitsTwiceAtOncePaysOnce()
    {
        var money = WorldData.account.money;
        DrawTraits(out var workshop);
        var left = WorldData.account.money;
        Assert.That(left, Is.LessThan(money));
        workshop.buttonDraw.OnClick();
        Assert.That(WorldData.account.money, Is.EqualTo(left));
        Run(seconds: 1);
        workshop.buttonDraw.OnClick();
        Assert.That(WorldData.account.money, Is.EqualTo(left - (money - left)));
    }

    private static (DataPart gun, PartRecast recast) BeginUpgrade(int cores)
    {
        ZTWorldData.items.FillData(new JsonNode { ["playerItems"] = JsonNode.Parse($$"""[{"id": 33, "a": {{cores}}}]""") });
        DataPart[] guns = [PlainGun(5000), PlainGun(5001)];
        foreach (var gun in guns)
            ZTWorldData.parts.AddInList(gun);
        return (guns[0], new PartRecast(guns[0], isUp: true) { partQ6 = guns[1] });
    }

    private static DataPart PlainGun(int id) => new(new JsonNode
    {
        ["id"] = id, ["n"] = "WL_Flak", ["q"] = 0, ["i"] = 30, ["l"] = 1, ["s"] = 0, ["a"] = "", ["t"] = "", ["f"] = "000",
    });

    private static DataPart FineGun() => new(new JsonNode
    {
        ["id"] = 5000, ["n"] = "WL_Flak", ["q"] = 2, ["i"] = 20, ["l"] = 1, ["s"] = 0, ["a"] = "PRE1KEE2", ["t"] = "", ["f"] = "000",
    });

    private DataPart DrawTraits(out WorkshopPage workshop)
    {
        var gun = FineGun();
        ZTWorldData.parts.AddInList(gun);
        pages.Show("Workshop", "", gun.id);
        Run(seconds: 2);
        workshop = (WorkshopPage)pages.curPage!;
        workshop.buttonDraw.OnClick();
        return gun;
    }

    [Test]
    public void TheListBehindMoreGivesWayToWhatWasChosen()
    {
        GenericUnitInfoPopupWindowHelper.ShowPopupWindow(ZT2GenericSourceList.own!.GetCustomUnitSource(1)!, Vector2.Zero, upper: true);
        Click("PopupCustomUnitInfoWindow/Card/Actions/More");
        Click("PopupOperButtonListWindow/Operations/MainFrameInfoShow");
        Assert.That(new[] { "PopupCustomUnitInfoWindow", "PopupOperButtonListWindow", "PopupPartInfoWindow" }.Select(VaelModalDialogManager.IsWindowInShown),
            Is.EqualTo(new[] { true, false, true }));
    }

    [TestCase(3, false)]
    [TestCase(4, true)]
    public void StarsBehindMoreAreForThoseWhoMayHaveThem(int level, bool opens)
    {
        ZTWorldData.playerBase.level = level;
        GenericUnitInfoPopupWindowHelper.ShowPopupWindow(ZT2GenericSourceList.own!.GetCustomUnitSource(1)!, Vector2.Zero, upper: true);
        Click("PopupCustomUnitInfoWindow/Card/Actions/More");
        Click("PopupOperButtonListWindow/Operations/StarUp");
        Assert.That(VaelModalDialogManager.IsWindowInShown("MessageBoxPartStarUp"), Is.EqualTo(opens));
    }

    [Test]
    public void ACarriersCardLeadsToItsCraftWhichCanBeRaisedThere()
    {
        ZTWorldData.playerBase.level = 3;
        GenericUnitInfoPopupWindowHelper.ShowPopupWindow(ZT2GenericSourceList.own!.GetCustomUnitSource(3)!, Vector2.Zero, upper: true);
        Click("PopupCustomUnitInfoWindow/Card/Signs/Craft/Swift");
        Assert.That(VaelModalDialogManager.IsWindowInShown("PopupCustomUnitInfoWindow"), Is.False, "one card at a time");

        var card = VaelModalDialogManager.instance!.Find("PopupUnitInfoWindow")!;
        var craft = card.GetBelow<ZT2GenericInfoMainPanel>()!.source;
        var (money, hp, level) = (ZTWorldData.account.money, craft.unit!.hp, craft.level);
        Click("PopupUnitInfoWindow/Card/Actions/LevelUp");
        Assert.That((craft.levelBase, craft.level), Is.EqualTo((2, level + 1)), "what is learned of the kind counts for each craft");
        Assert.That(craft.unit.hp, Is.GreaterThan(hp));
        Assert.That(card.transform.Find("Card/All/Values/HP/Value")!.Get<Text>()!.text, Is.EqualTo($"{craft.unit.hp}"));
        Assert.That(ZTWorldData.account.money, Is.LessThan(money));
    }

    [Test]
    public void OnlyPartsThatAreCertainShowTheirCards()
    {
        var cell = Resources.Load<SceneObject>("GUI/Pieces/RewardCell")!.Copy(LobbyUI.instance!.rootUI).Get<RewardGridPanel>()!;
        var (byChance, certain) = (new RewardPart().Init_Random(1), new RewardPart().Init_Fix("MF_Maul"));
        cell.Show(byChance);
        cell.OnClickShowButton();
        Assert.That((byChance.dataPart, VaelModalDialogManager.IsWindowInShown("PopupPartInfoWindow")),
            Is.EqualTo(((DataPart?)null, false)), "nobody knows yet what it will be");
        cell.Show(certain);
        cell.OnClickShowButton();
        var card = VaelModalDialogManager.instance!.Find("PopupPartInfoWindow")!.GetBelow<PartInfoPanel>()!;
        Assert.That((card.partData!.name, card.partData.level), Is.EqualTo(("MF_Maul", 1)));

        Click("PopupPartInfoWindow/Card/Actions/BookMaxPreview");
        Assert.That((card.partData.level, certain.dataPart!.level), Is.EqualTo((ConfigCommon._.PlayerBaseMaxLevel, 1)), "seen at its best, and still given as it is");
    }

    [Test]
    public void WhatHasNoPictureShowsNone()
    {
        var cell = Resources.Load<SceneObject>("GUI/Pieces/RewardCell")!.Copy(LobbyUI.instance!.rootUI).Get<RewardGridPanel>()!;
        cell.Show(new RewardAccount(AccountType.Money, 5) { image = null });
        ExpectError("reward image is null");
        Assert.That(cell.imageIcon!.enabled, Is.False, "it would be a white box");
        cell.Show(new RewardAccount(AccountType.Money, 5));
        Assert.That(cell.imageIcon!.enabled);
    }

    [Test]
    public void AGiftCanSayWhatItIs()
    {
        var gift = Resources.Load<SceneObject>("GUI/Pieces/RewardGift")!.Copy(LobbyUI.instance!.rootUI).Get<RewardGridClaimButton>()!;
        var says = gift.sceneObject.Add<RewardInfoShowHolder>();
        gift.Show(new RewardAccount(AccountType.Money, 5200));
        says.OnPointerClick(new PointerEvent());
        Assert.That(VaelPopupTextWindow.inst!.textMsg.text, Is.EqualTo("5,200 Credits"));

        var part = new RewardPart().Init_Random(1);
        gift.Show(part);
        says.OnPointerClick(new PointerEvent());
        Assert.That(VaelModalDialogManager.IsWindowInShown("PopupPartInfoWindow"), Is.False, "nobody knows yet what it will be");
        part.CreateData();
        says.OnPointerClick(new PointerEvent());
        Assert.That(VaelModalDialogManager.instance!.Find("PopupPartInfoWindow")!.GetBelow<PartInfoPanel>()!.partData!.name, Is.EqualTo(part.dataPart!.name));
    }

    [Test]
    public void TheCaptainOfAnEnemyHasACardToo()
    {
        var enemy = new PlayerData();
        enemy.LoadDefaultComputer(1, faction: 0);
        GenericUnitInfoPopupWindowHelper.ShowPopupWindow(new ZT2GenericSource(enemy, "Ember_Citadel"), Vector2.Zero, upper: true);
        VaelModalDialogManager.instance!.Find("PopupComputerPrefabUnitInfoWindow")!.GetBelow<AssembleUnitInfo_Captain>()!.partGridButton.OnClick();
        var card = VaelModalDialogManager.instance.Find("PopupPartInfoWindow_Hero")!.GetBelow<PartInfoPanel>()!;
        Assert.That((card.part == null, card.textName!.text), Is.EqualTo((false, card.partData!.nameText)));
    }

    [Test]
    public void ACaptainIsShownAfterAShipWithoutOne()
    {
        var ship = ZT2GenericSourceList.own!.GetCustomUnit(1)!;
        PartFitting.Uninstall(ship.allParts.First(part => part.partSub == PartSub.ModuleHero).dataPart!, ship);
        Assert.That((CaptainOf(1), CaptainOf(2)), Is.EqualTo((("", "No captain"), ("Tobin Rusk", "Corsair, Bold"))));

        static (string, string) CaptainOf(int id)
        {
            Run(seconds: 0.5f); // a card can't be closed at once
            GenericUnitInfoPopupWindowHelper.Hide();
            GenericUnitInfoPopupWindowHelper.ShowPopupWindow(ZT2GenericSourceList.own!.GetCustomUnitSource(id)!, Vector2.Zero, upper: true);
            var captain = VaelModalDialogManager.instance!.Find("PopupCustomUnitInfoWindow")!.GetBelow<AssembleUnitInfo_Captain>()!;
            return (captain.textName.text, captain.textTitle!.text);
        }
    }

    [TestCase(1, "First Strike", "首击号")]
    [TestCase(1, "", "首击号")]
    [TestCase(1, "Old Patience", "Old Patience", TestName = "The usual name of another hull was a choice")]
    [TestCase(2, "老耐心号", "老伙计号", TestName = "A name that was usual once")]
    public void ShipsThatNobodyNamedFollowTheLanguage(int ship, string stored, string shown)
    {
        WorldData.customUnits.Get(ship)!.nickName = stored;
        GameLoader.LoadTexts("ChineseSimplified");
        var source = ZT2GenericSourceList.own!.GetCustomUnitSource(ship)!;
        Assert.That((source.unitAgentNameText, ((CustomUnit)source.unit!).nickName), Is.EqualTo((shown, shown)));
    }

    [TestCase("Commander1002", "指挥官1002")]
    [TestCase("Commander Ada", "Commander Ada")]
    public void CommandersThatChoseNoNameFollowTheLanguage(string stored, string shown)
    {
        GameLoader.LoadTexts("ChineseSimplified");
        Assert.That(CommanderNames.Of(stored), Is.EqualTo(shown));
    }

    private static (ZTUnitEditorPage yard, CustomUnit ship) OpenYard()
    {
        pages.Show("UnitEditor", "", 1);
        Run(seconds: 2);
        return ((ZTUnitEditorPage)pages.curPage!, ((ZTUnitEditorPage)pages.curPage!).unit!);
    }

    /// <summary>What it does at once: the server answers later.</summary>
    private static void Click(string path)
    {
        Run(seconds: 0.5f);
        SceneObject.Find("UI")!.transform.Find("Dialogs/Open/" + path)!.Get<Button>()!.OnPointerClick(null!);
    }

    private static string Stored()
    {
        Run(seconds: 1.5f);
        AwaitRest();
        return ZTWorldData.states.GetStr("Fleet.Main.1");
    }

    private static void Drag(string from, string to) => Drag(pages.curPage!.transform.Find("Editor")!, from, to);

    private static void Drag(Transform editor, string from, string to) =>
        Drag(editor.Find(from)!.GetBelow<ZTFleetUseEditorItemDragButton>()!.transform.ToPixel(), editor.Find(to)!.ToPixel());

    private static void Drag(Vector2 start, Vector2 end)
    {
        InputQueue.PressMouse(0, true, start);
        RunFrames();
        for (var i = 1; i <= 5; i++)
        {
            InputQueue.MoveMouse(Vector2.Lerp(start, end, i / 5f));
            RunFrames();
        }

        InputQueue.PressMouse(0, false, end);
        RunFrames(2);
    }
}
