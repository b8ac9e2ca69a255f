/// <summary>The ships that go into battle, and the order in which they fly.</summary>
public class FleetPageTest : LobbyTest
{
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

    [Test]
    public void ShipsTellNoHelpThatIsOver()
    {
        ChangeOnServer(("playerVars", $$"""[{"id": 1, "n": "Reinforce.HotMeals", "i": 1, "s": "", "t": "{{DateTime.Now.AddHours(1).ToTimestamp()}}"}]"""));
        EnterLobby();
        var ship = ZT2GenericSourceList.own!.customUnits[0].unit!;
        var fed = ship.hp;
        ZTWorldData.vars.Get("Reinforce.HotMeals")!.valueTime = DateTime.Now.AddSeconds(-1);
        Run(seconds: 61);
        Assert.That(ship.hp, Is.LessThan(fed));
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
        foreach (var leave in new Action[] { LoseLine, Refit, MessageBoxFleetUseEditor.HideWindowInPage, Refit })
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

    private static string Stored()
    {
        Run(seconds: 1.5f);
        AwaitRest();
        return ZTWorldData.states.GetStr("Fleet.Main.1");
    }

    private static void Drag(string from, string to) => Drag(pages.curPage!.transform.Find("Editor")!, from, to);

    private static void Drag(Transform editor, string from, string to) =>
        Drag(editor.Find(from)!.GetBelow<ZTFleetUseEditorItemDragButton>()!.transform.ToPixel(), editor.Find(to)!.ToPixel());
}
