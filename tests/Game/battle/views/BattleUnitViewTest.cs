public class BattleUnitViewTest : BattleTest
{
    [SetUp]
    public void OpenTheScreen()
    {
        new SceneObject("Camera") { tag = "MainCamera" }.Add<Camera>().orthographicSize = 50;
        SceneObject.Find("Camera")!.Add<BattleCameraController>();
        Resources.Load<SceneObject>("GUI/Prefab/BattleScreen")!.Copy(Resources.Load<SceneObject>("GUI/Skin/Screen")!.Copy().transform);
    }

    /// <summary>The object of a ship that has left comes back as another one.</summary>
    [Test]
    public void AShipThatComesBackHasItsBarAndItsPlaceInThePicture()
    {
        var bars = BattleInGameUIManager.instance!.rootHpBarPanel;
        var ship = Ship(0, 0, 0, "Outrider");
        BattleUnitInGameViewCtrl.CreateInGameViewCtrl(ship);
        Assert.That(bars.childCount, Is.EqualTo(1));

        ship.Disapper("");
        ((BattleUnitInGameViewCtrl)ship.viewCtrl!).OnUnitLeave();
        Run(seconds: 8);
        Assert.That(bars.childCount, Is.EqualTo(0));
        var again = Ship(0, 0, 0, "Outrider");
        Assert.That(again, Is.SameAs(ship), "from the pool");
        BattleUnitInGameViewCtrl.CreateInGameViewCtrl(again);
        Assert.That(bars.childCount, Is.EqualTo(1));
    }

    [TestCase(0, TestName = "in the middle of the field")]
    [TestCase(45, TestName = "at its upper edge, where bubbles are kept in sight")]
    public void ShipsThatStandCloseDoNotCoverEachOthersWords(float y)
    {
        var bubbles = BattleInGameUIManager.instance!.rootHeroWordPanel;
        for (var x = -1; x <= 1; x++)
        {
            var ship = Ship(0, x, y);
            BattleInGameUIManager.CreateHeroWordPanel()!.Show(new BattleHeroWordInstance(ship, null, "BattleStart"), 2);
        }

        Run(seconds: 0.5f);
        var heights = bubbles.sceneObject.GetAllBelow<BattleHeroWordPanel>().Select(b => b.transform.position.Y).Order().ToArray();
        Assert.That(heights.Zip(heights.Skip(1), (low, high) => high - low), Is.All.GreaterThan(20));
    }

    [Test]
    public void CaptainsOfOneMindDoNotSpeakAtOnce()
    {
        InfoHeroWordLang.Load(new TextAsset("""<HeroWordLang> <Item name="Echo"> <d>Here!</d> </Item> </HeroWordLang>"""u8.ToArray()));
        for (var x = 0; x < 3; x++)
        {
            var ship = Ship(1, 10 * x, 0, "Outrider");
            BattleUnitInGameViewCtrl.CreateInGameViewCtrl(ship);
            ship.viewCtrl!.HeroWord("Echo");
        }

        var bubbles = BattleInGameUIManager.instance!.rootHeroWordPanel.sceneObject.GetAllBelow<BattleHeroWordPanel>();
        Assert.That(bubbles.Count(bubble => bubble.showing), Is.EqualTo(1));
    }
}
