public class BattlePlaySpeedTest : BattleTest
{
    /// <summary>The button changes how fast the battle runs, below its pauses.</summary>
    [Test]
    public void TheChosenSpeedCountsAndPausesStayOnTop()
    {
        new SceneObject("Camera") { tag = "MainCamera" }.Add<Camera>();
        var screen = Resources.Load<SceneObject>("GUI/Prefab/BattleScreen")!.Copy(Resources.Load<SceneObject>("GUI/Skin/Screen")!.Copy().transform);
        screen.Get<BattleScreen>()!.buttons.isActive = true;
        var speed = screen.GetBelow<ZT2BattlePlaySpeedButton>()!.button;
        ZT2BattlePlaySpeedButton.hasAllSteps = true;
        BattleFramework.StartEnter();
        speed.OnPointerClick(new PointerEvent());
        Assert.That(EngineTime.timeScale, Is.EqualTo(1.5f));
        BattleFramework.BattlePause(true);
        speed.OnPointerClick(new PointerEvent());
        Assert.That(EngineTime.timeScale, Is.EqualTo(0));
        BattleFramework.BattlePause(false);
        Assert.That(EngineTime.timeScale, Is.EqualTo(2));
    }
}
