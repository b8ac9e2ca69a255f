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
            Assert.That(VaelPopupTextWindow.inst!.textMsg.text, Is.EqualTo("This opens after the tutorial."));

        ZTWorldData.userState.tutorialMainFinish = true;
        Assert.That(GlobalTutorial.IsWindowDisable(control), Is.False);
    }
}
