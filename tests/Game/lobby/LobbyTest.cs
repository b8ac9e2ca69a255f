/// <summary>The real lobby of a new player, on a real server.</summary>
public class LobbyTest : SessionTest
{
    private static LobbyPageManager pages => LobbyPageManager.instance!;

    [SetUp]
    public void EnterLobby()
    {
        LogIn();
        ZTFirstLoadingState.gameInitAndLoginOK = true;
        VaelLuaClient.instance.lua!.Run("LobbyMainLua.FirstTutorialBattle_IsNeedBoot = nil; UIGuideCheck.Check = nil", "test");
        Scenes.Load("ZTLobby");
        Run(seconds: 1);
    }

    /// <summary>Each page by its letter; a "-" after it says that it is not to be remembered.</summary>
    [TestCase("Base StarMap Mission", "StarMap Base")]
    [TestCase("Base StarMap- Mission", "Base")]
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

    [Test]
    public void AFaultOfAPageLeavesTheLobbyUsable()
    {
        VaelLuaClient.instance.lua!.Run("function Missions.Name() error('no stars') end", "test");
        pages.Show("StarMap");
        Run(seconds: 1);
        ExpectError("no stars");
        Assert.That(pages.pageSwitchMask.isTarget, Is.False, "the mask has opened");
        pages.Show("Ships");
        Run(seconds: 1);
        Assert.That(pages.curPageName, Is.EqualTo("Ships"));
    }

    [Test]
    public void ShipsChangePlacesAndTheLastOneStays()
    {
        pages.Show("Fleet", "Main", 1);
        Run(seconds: 1);
        Drag("Lanes/Lane1", "Lanes/Lane3");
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

    [Test]
    public void TheWheelTurnsThePagesOfAllShips()
    {
        pages.Show("Ships");
        Run(seconds: 1);
        var store = pages.curPage!.GetBelow<CustomUnitWarehouseView>()!;
        store.Resize(2);
        InputQueue.MoveMouse(store.GetInCurPage(0).transform.ToPixel());
        RunFrames();
        InputQueue.Scroll(new Vector2(0, -1));
        Run(seconds: 0.5f);
        Assert.That((store.curPage, store.pageCount), Is.EqualTo((1, 2)));
    }

    private static string Stored()
    {
        Run(seconds: 1.5f);
        AwaitRest();
        return ZTWorldData.states.GetStr("Fleet.Main.1");
    }

    private static void Drag(string from, string to)
    {
        var editor = pages.curPage!.transform.Find("Editor")!;
        var (start, end) = (editor.Find(from)!.GetBelow<ZTFleetUseEditorItemDragButton>()!.transform.ToPixel(), editor.Find(to)!.ToPixel());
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
