public class UnfoldingTest : GameUiTest
{
    private WindowShowWithEffect _orders = null!;

    [SetUp]
    public void HangThemUp()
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
        _orders = Resources.Load<SceneObject>("Orders")!.Copy(manager.transform).Get<WindowShowWithEffect>()!;
    }

    [Test]
    public void ATouchFoldsThePanelAndItsButtonDoesNotOpenItAgain()
    {
        Assert.That(_orders.panel.isActive, Is.False);

        Tap(_orders.buttonShow.transform);
        Run(seconds: 0.6f);
        Assert.That((_orders.panel.isActive, _orders.fadeGroups[1].alpha), Is.EqualTo((true, 1f)));
        Tap(_orders.buttonShow.transform);
        Run(seconds: 0.6f);
        Assert.That((_orders.panel.isActive, _orders.shown), Is.EqualTo((false, false)));
        Tap(_orders.buttonShow.transform);
        Assert.That(_orders.shown);
    }

    [TestCase(0.1f, 0.05f)]
    [TestCase(0.1f, 1)]
    [TestCase(0.6f, 1)]
    public void ARowIsChosenHoweverSoonAndHoweverSlowly(float after, float seconds)
    {
        Tap(_orders.buttonShow.transform);
        var (isChosen, row) = (false, _orders.fadeGroups[0].transform);
        row.Get<Button>()!.onClick += () => isChosen = true;
        Run(after);
        InputQueue.PressMouse(0, true, row.ToPixel());
        Run(seconds);
        InputQueue.PressMouse(0, false, row.ToPixel());
        Run(seconds: 0.6f);
        Assert.That((isChosen, _orders.shown, _orders.panel.isActive), Is.EqualTo((true, false, false)));
    }
}
