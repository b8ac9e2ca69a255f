public class GlobalTutorialTest : GameUiTest
{
    [TestCase("GoBack", false)]
    [TestCase("PartOperButton.Lock", true)]
    public void OnlyChosenControlsAnswerDuringTheTutorial(string control, bool refused)
    {
        GlobalTutorial.disableAllWindows = true;
        GlobalTutorial.enableWindowNames.Add("GoBack");
        var button = (RectTransform)new SceneObject("Button", manager.transform).transform;

        Assert.That(GlobalTutorial.TestWindowDisable(control, button), Is.EqualTo(refused));
        Assert.That(VaelPopupTextWindow.IsShown(), Is.EqualTo(refused));
        if (refused)
            Assert.That(VaelPopupTextWindow.inst!.textMsg.text, Is.EqualTo("Click \"Skip tips\" first."));

        ZTWorldData.userState.tutorialMainFinish = true;
        Assert.That(GlobalTutorial.IsWindowDisable(control), Is.False);
    }

    [Test]
    public void TheWayBackWaitsForTheLesson()
    {
        var frame = new SceneObject("Back", manager.transform) { isActive = false };
        var back = frame.Add<LobbyPageGoBackButton>();
        back.imageIcon = new SceneObject("Icon", frame.transform).Add<Image>();
        back.button = back.imageIcon.sceneObject.Add<Button>();
        frame.isActive = true;
        var steps = 0;
        back.Show(() => steps++);

        GlobalTutorial.disableAllWindows = true;
        back.Call();
        Assert.That(steps, Is.Zero);
        GlobalTutorial.Reset();
        back.Call();
        Assert.That(steps, Is.EqualTo(1));
    }

    [TestCase(1700)]
    [TestCase(200)]
    public void TheReasonStandsBesideTheControlAndNotOnIt(float y)
    {
        GlobalTutorial.disableAllWindows = true;
        var button = (RectTransform)new SceneObject("Button", manager.transform).transform;
        button.sizeDelta = new Vector2(300, 100);
        button.position = new Vector3(540, y, 0);
        GlobalTutorial.TestWindowDisable("Forge", button);
        var reason = VaelPopupTextWindow.inst!.rect!;
        Assert.That(Math.Abs(reason.ToPixel().Y - y), Is.EqualTo((reason.size.Y + 100) / 2).Within(1));
    }
}
