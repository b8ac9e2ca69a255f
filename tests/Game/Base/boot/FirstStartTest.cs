public class FirstStartTest : EngineTest
{
    [Test]
    public void TheGameLoadsItsTablesAndOffersToQuit()
    {
        ConfigLoader.configLoaded = false;
        new SceneObject("Scripts").Add<LuaWrapBoot>();
        Scenes.Load("ZTFirstLoading");
        RunFrames(2);
        var (bar, seen) = (SceneObject.FindOne<ZTFirstLoadingProgress>()!, new List<float>());
        for (var frame = 0; frame < 600 && !VaelModalDialogManager.inModel; frame++)
        {
            RunFrames();
            seen.Add(bar.imageProgressBarL.fillAmount);
        }

        Assert.That(seen.Distinct().Count(), Is.GreaterThan(5), "the bar grows bit by bit");
        Assert.That((ConfigLoader.configLoaded, VaelLuaClient.isInit, seen.Max()), Is.EqualTo((true, true, 1f)));

        Run(seconds: 0.4f);
        var quit = SceneObject.FindOne<VaelModalDialogButton>()!.transform.position.Flat();
        InputQueue.PressMouse(0, true, quit);
        InputQueue.PressMouse(0, false, quit);
        RunFrames(3);
        Assert.That(GameLoop.exitCode, Is.Zero);
    }
}
