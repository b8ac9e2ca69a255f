public class BattleUnitViewTest : BattleTest
{
    /// <summary>The object of a ship that has left comes back as another one.</summary>
    [Test]
    public void AShipThatComesBackHasItsBarAndItsPlaceInThePicture()
    {
        new SceneObject("Camera") { tag = "MainCamera" }.Add<Camera>();
        SceneObject.Find("Camera")!.Add<BattleCameraController>();
        Resources.Load<SceneObject>("GUI/Prefab/BattleScreen")!.Copy(Resources.Load<SceneObject>("GUI/Skin/Screen")!.Copy().transform);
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
}
