/// <summary>The pages that list all ships, parts and captains of the player.</summary>
public class ListPagesTest : LobbyTest
{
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
        pages.Show("UnitEditor", "", 1);
        Run(seconds: 2);
        Assert.That((ships.Single(ship => ship.isShown).id, Cameras()), Is.EqualTo((1, 0)));

        static int Cameras() => ZT2GenericSourceExhibitNode.nodeExhibit.GetAllBelow<ZTFleetViewRRTCamera>().Count;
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

    /// <summary>The plainest one costs a whole chest.</summary>
    [Test]
    public void NoCaptainLeavesWithoutAQuestion()
    {
        ZTWorldData.states.Get("MissionPass")!.valueInt = ConfigMisc._.ShopOpenMissionCondition;
        ZTWorldData.parts.AddInList(new(new JsonNode
        {
            ["id"] = 5000, ["n"] = "MH_Boxer", ["q"] = 1, ["i"] = 30, ["l"] = 1, ["s"] = 0, ["a"] = "", ["t"] = "", ["f"] = "000",
        }));
        var ways = Ways("Captains");
        ways.buttonFastSell.OnPointerClick(new());
        ways.sellSelectPanel.GetAllBelow<PartViewOperationSelectButton>().Single(button => button.quality == 1).OnClick();
        Assert.That((VaelModalDialogManager.IsWindowInShown("MessageBoxPartsGo"), WorldData.parts.heroCount), Is.EqualTo((true, 1)));
    }

    /// <summary>Whoever gave away his first guns could never win again: nothing replaces them yet.</summary>
    [TestCase(1, false)]
    [TestCase(2, true)]
    public void PartsCanGoOnceTheShopIsOpen(int won, bool canGo)
    {
        ZTWorldData.states.Get("MissionPass")!.valueInt = won;
        var ways = Ways("Parts");
        ways.buttonFastSell.OnPointerClick(new());
        Assert.That(ways.sellSelectPanel.sceneObject.isActive, Is.EqualTo(canGo));
    }

    private static PartViewOperationMainPanel Ways(string page)
    {
        pages.Show(page);
        Run(seconds: 2);
        return pages.curPage!.GetBelow<PartViewOperationMainPanel>()!;
    }
}
