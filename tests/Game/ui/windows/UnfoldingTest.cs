public class UnfoldingTest : GameUiTest
{
    [Test]
    public void ATouchFoldsThePanelAndItsButtonDoesNotOpenItAgain()
    {
        File.WriteAllText(Path.Combine(DataFolder.persistent, "Orders.xml"), """
            <Object rect="center 0,0 700x800">
              <WindowShowWithEffect buttonShow="Open" panel="Panel" panelMaterial="PanelUnfold" arrow="Open/Icon" fadeGroups="Panel/Attack,Panel/Retreat" />
              <Use template="GUI/Skin/IconButton" name="Open" rect="top 0,0" />
              <Object name="Panel" rect="top 0,-120 700x500">
                <Image sprite="ui/panel" material="PanelUnfold" />
                <Use template="GUI/Skin/Row" name="Attack" rect="top 0,-40 620x88"> <CanvasGroup /> </Use>
                <Use template="GUI/Skin/Row" name="Retreat" rect="top 0,-140 620x88"> <CanvasGroup /> </Use>
              </Object>
            </Object>
            """);
        Resources.source = new FolderSource([DataFolder.persistent, .. ContentFolder.roots]);
        var orders = Resources.Load<SceneObject>("Orders")!.Copy(manager.transform).Get<WindowShowWithEffect>()!;
        Assert.That(orders.panel.isActive, Is.False);

        Tap(orders.buttonShow.transform);
        Run(seconds: 0.6f);
        Assert.That((orders.panel.isActive, orders.fadeGroups[1].alpha), Is.EqualTo((true, 1f)));
        Tap(orders.buttonShow.transform);
        Run(seconds: 0.6f);
        Assert.That((orders.panel.isActive, orders.shown), Is.EqualTo((false, false)));
        Tap(orders.buttonShow.transform);
        Assert.That(orders.shown);

        var (isChosen, row) = (false, orders.fadeGroups[0].transform);
        row.Get<Button>()!.onClick += () => isChosen = true;
        Run(seconds: 0.6f);
        InputQueue.PressMouse(0, true, row.ToPixel());
        Run(seconds: 1);
        InputQueue.PressMouse(0, false, row.ToPixel());
        RunFrames(2);
        Assert.That((isChosen, orders.shown), Is.EqualTo((true, false)), "a slow finger chooses, too");
    }
}
