public class FullScreenBlockTest : WidgetTest
{
    private static T Make<T>(string template) where T : Component
    {
        var made = Resources.Load<SceneObject>("GUI/Prefab/" + template)!.Copy(manager.transform).Get<T>()!;
        Assert.That(made.sceneObject.isActive, Is.False);
        return made;
    }

    [Test]
    public void ItGoesByItselfAlsoWhileTheGameStands()
    {
        var block = Make<VaelFullScreenBlock>("FullScreenBlock");
        EngineTime.timeScale = 0;
        block.Show(0.5f);
        block.Show(0.2f);
        Run(seconds: 0.4f);
        Assert.That(block.shown, Is.True);
        Run(seconds: 0.2f);
        Assert.That((block.shown, block.sceneObject.isActive), Is.EqualTo((false, false)));

        block.Show();
        block.Show(0.1f);
        Run(seconds: 0.3f);
        Assert.That(block.shown, Is.True, "whoever raised it without a time takes it away");
    }

    [TestCase("Login", true)]
    [TestCase("", false)]
    public void OneWithANameThatStaysTooLongIsReported(string mark, bool isReported)
    {
        var block = Make<VaelFullScreenBlock>("FullScreenBlock");
        block.Show(mark, 10);
        Run(seconds: 5.1f);
        Assert.That((!block.shown, log.Any(l => l.text.Contains("show long time: Login"))), Is.EqualTo((isReported, isReported)));
    }

    [Test]
    public void ShortWaitsBlockUnseen()
    {
        var block = Make<VaelFullScreenBlockDelay>("FullScreenWait");
        var group = block.viewDelayShow!.Get<CanvasGroup>()!;
        block.Show(hard: false, fadeTime: 0.2f, delayTime: 0.5f);
        Run(seconds: 0.4f);
        Assert.That((block.sceneObject.isActive, block.viewDelayShow.isActive), Is.EqualTo((true, false)));
        Run(seconds: 0.4f);
        Assert.That((block.viewDelayShow.isActive, group.alpha), Is.EqualTo((true, 1f)));

        block.Hide(hard: false, fadeTime: 0.2f, delayTime: 0);
        block.Show();
        Run(seconds: 0.4f);
        Assert.That((block.sceneObject.isActive, group.alpha), Is.EqualTo((true, 1f)), "the end of the last one must not end this one");
        block.Hide(hard: false, fadeTime: 0.2f, delayTime: 0);
        Run(seconds: 0.4f);
        Assert.That(block.sceneObject.isActive, Is.False);
    }

    [TestCase(false)]
    [TestCase(true)]
    public void TheScreenIsBlockedAsLongAsAnAnswerIsAwaited(bool isBlack)
    {
        var screens = FullScreenBlockController.instance!;
        var block = (isBlack ? screens.blackMask : screens.rspWaitingDelay).sceneObject;
        var request = new VaelRequest();
        Await(request);
        Assert.That(block.isActive, Is.True);
        request.Start("fleet.get", null);
        Run(seconds: 0.4f);
        Assert.That(block.isActive, Is.False);

        Await(request);
        Await(null!);
        Assert.That(block.isActive, Is.False, "nothing will come any more");

        void Await(IVaelRequest awaited)
        {
            if (isBlack)
                FullScreenBlockController.ShowBlackMaskScreen(awaited);
            else
                FullScreenBlockController.ShowCommonRspWaitingScreen(awaited);
        }
    }
}
