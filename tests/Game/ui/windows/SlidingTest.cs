public class SlidingTest : GameUiTest
{
    private static T Make<T>(string name = "Slider") where T : Component, new()
    {
        var made = new SceneObject(name, manager.panelTemplate.transform);
        made.rect!.Fill();
        return made.Add<T>();
    }

    private static float X(Component what) => MathF.Round(what.transform.localPosition.X);

    [TestCase(typeof(ModalDialogMoveShow))]
    [TestCase(typeof(ModalDialogMoveShow2))]
    public void ADialogSlidesAcrossTheScreenThoughTheGameStandsStill(Type type)
    {
        var slider = new SceneObject("Slider", manager.panelTemplate.transform);
        slider.rect!.Fill();
        slider.Add(type);
        var dialog = manager.Show("Slider")!;
        Assert.That(X(dialog), Is.EqualTo(-1080));
        RunFrames(5);
        Assert.That(X(dialog), Is.InRange(-1000, -1));
        Run(seconds: 0.4f);
        Assert.That(X(dialog), Is.Zero);

        dialog.Exit();
        RunFrames(5);
        Assert.That((dialog.shown, dialog.sceneObject.isActive, X(dialog) > 1), Is.EqualTo((false, true, true)));
        Run(seconds: 0.3f);
        Assert.That((dialog.sceneObject.isActive, X(dialog)), Is.EqualTo((false, 1080)));
    }

    [Test]
    public void ADialogThatStillSlidesIsNotClosedByAClickBesideIt()
    {
        var slider = Make<ModalDialogMoveShow>();
        slider.sceneObject.Add<Image>();
        slider.sceneObject.Add<VaelModalDialogBlockExit>().defaultExitCode = ModalDialogExitCode.Cancel;
        var dialog = manager.Show("Slider")!;
        Run(seconds: 0.6f);
        Tap(540, 300);
        Assert.That(dialog.shown);
        Run(seconds: 0.2f);
        Tap(540, 300);
        Assert.That((dialog.shown, dialog.exitCode), Is.EqualTo((false, ModalDialogExitCode.Cancel)));
    }

    [Test]
    public void APanelOfAPageIsClosedByAPressBesideWhatLiesOnIt()
    {
        SceneObject Box(string name, Transform parent, float size)
        {
            var box = new SceneObject(name, parent);
            box.rect!.sizeDelta = new Vector2(size, size);
            box.Add<Image>();
            return box;
        }

        var closed = 0;
        var panel = Box("Panel", manager.transform, 800).Add<CloseEventPanel>();
        Box("List", panel.transform, 200);
        panel.clickAnywhereToClose = true;
        panel.OnClose(() => closed++);
        Tap(540, 700);
        Assert.That(closed, Is.Zero, "too early");
        Run(seconds: 0.8f);
        Tap(540, 960);
        Assert.That(closed, Is.Zero, "the list on it");
        Tap(540, 700);
        Assert.That(closed, Is.EqualTo(1));
    }

    [TestCase(typeof(WindowShow))]
    [TestCase(typeof(WindowShow2))]
    public void AWindowOfAHiddenPageIsThereWhenThePageComes(Type type)
    {
        var page = new SceneObject("Page", manager.transform);
        var window = (WindowShow)new SceneObject("Window", page.transform).Add(type);
        window.transform.localPosition = new Vector3(1080, 0, 0);
        page.isActive = false;
        window.Show(0.25f);
        page.isActive = true;
        Run(seconds: 0.3f);
        Assert.That(X(window), Is.Zero);
    }

    [TestCase(typeof(WindowShow), 2f, 15)]
    [TestCase(typeof(WindowShow2), 0.5f, 15)]
    public void AWindowSlidesInAndOut(Type type, float seconds, int frames)
    {
        var window = (WindowShow)new SceneObject("Window", manager.transform).Add(type);
        window.Show(seconds);
        window.Show(seconds);
        RunFrames(frames - 3);
        Assert.That(X(window), Is.LessThan(0));
        RunFrames(4);
        Assert.That(X(window), Is.Zero);
        window.Hide(0.25f);
        window.Show(0);
        Run(seconds: 0.5f);
        Assert.That((window.sceneObject.isActive, X(window)), Is.EqualTo((true, 0)), "shown again on its way out");
        window.Hide(0);
        Assert.That((window.sceneObject.isActive, X(window)), Is.EqualTo((false, 1080)));
    }

    [TestCase(typeof(WindowShow))]
    [TestCase(typeof(WindowShow2))]
    public void AWindowArrivesThoughItsPageIsClosedMeanwhile(Type type)
    {
        var page = new SceneObject("Page", manager.transform);
        var window = (WindowShow)new SceneObject("Window", page.transform).Add(type);
        window.Show(0.3f);
        RunFrames(5);
        page.isActive = false;
        RunFrames(5);
        page.isActive = true;
        RunFrames();
        Assert.That((window.sceneObject.isActive, X(window)), Is.EqualTo((true, 0)));

        window.Hide(0.3f);
        RunFrames(5);
        page.isActive = false;
        RunFrames(5);
        page.isActive = true;
        Run(seconds: 0.5f);
        Assert.That((window.sceneObject.isActive, X(window)), Is.EqualTo((false, 1080)));
    }

    [Test]
    public void AWindowThatComesBackIsNotHiddenByTheEndOfItsWayOut()
    {
        VaelResourceManager.Create_Resources();
        for (var frames = 10; frames < 20; frames++)
        {
            var account = Open("MessageBoxUserInfo");
            account.Exit();
            RunFrames(frames);
            manager.Show("MessageBoxUserInfo");
            Run(seconds: 0.5f);
            Assert.That(account.sceneObject.isActive, $"after {frames} frames");
            account.Exit();
            Run(seconds: 0.5f);
        }

        ExpectErrors(); // it looks for the player's things, and there are no tables
    }

    [Test]
    public void ADialogOnItsWayOutTakesNoMoreTaps()
    {
        var below = Open();
        var slider = Make<ModalDialogMoveShow>();
        var button = new SceneObject("Yes", slider.transform);
        button.rect!.sizeDelta = new Vector2(1080, 300);
        button.Add<Image>();
        button.Add<Button>();
        button.Add<VaelModalDialogButton>().mb = ModalDialogExitCode.Yes;
        var dialog = manager.Show("Slider")!;
        Run(seconds: 1);
        Tap(button.transform);
        Assert.That(dialog.shown, Is.False);
        Tap(button.transform);
        Assert.That(below.shown, "the second tap was not meant for the dialog below");

        Run(seconds: 1);
        manager.Show("Slider");
        Run(seconds: 1);
        Tap(button.transform);
        Assert.That(dialog.shown, Is.False, "opened again, it answers");
    }
}
