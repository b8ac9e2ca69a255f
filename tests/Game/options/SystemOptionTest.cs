public class SystemOptionTest : EngineTest
{
    private readonly GraphicsDevice _device = GraphicsDevice.current;

    [SetUp]
    public void UseAGraphicsCard() => GraphicsDevice.current = new NullGraphicsDevice();

    [TearDown]
    public void GiveTheDeviceBack() => GraphicsDevice.current = _device;

    [TestCase(null, true, 2, 60, true)]
    [TestCase(DisplayEffectLevel.Low, false, 1, 60, true)]
    [TestCase(DisplayEffectLevel.PowerSaving, false, 0, 30, false)]
    public void TheStartTakesTheStoredLevelOfEffects(DisplayEffectLevel? stored, bool damage, int hits, int frames, bool battleSound)
    {
        if (stored is { } level)
            Preferences.SetInt("ZTOption_displayEffectLevel", (int)level);
        GameLoader.AppSystemConfigSetup();
        Assert.That((DisplayEffectDetailOption.flameEffect, DisplayEffectDetailOption.hullDamageEffect, DisplayEffectDetailOption.hitEffectCreateLevel),
            Is.EqualTo((true, damage, hits)));
        Assert.That((Screen.framesPerSecond, SystemOptionHelper.battleSoundEnable), Is.EqualTo((frames, battleSound)));
    }

    [Test]
    public void WithoutAGraphicsCardFewerFramesDoUntilThePlayerAsksForMore()
    {
        GraphicsDevice.current = new NullGraphicsDevice { isSoftware = true };
        GameLoader.AppSystemConfigSetup();
        var first = Screen.framesPerSecond;
        ZTOption.displayEffectLevel.Set(DisplayEffectLevel.High);
        SystemOptionHelper.Init();
        Assert.That((first, Screen.framesPerSecond), Is.EqualTo((30, 60)));
    }

    [Test]
    public void FastBattlesHaveEffectsOfTheirOwn()
    {
        GameLoader.AppSystemConfigSetup();
        var seen = new Watcher();
        SystemOptionHelper.RegisterDisplayEffectLevelChangeObserver(seen);
        ZTOption.displayEffectLevelFastSpeed.Set(DisplayEffectLevel.Low);
        ZTOption.battlePlaySpeedBattle.Set(1);
        GameState.BattleInit();
        GameState.BattleVisible(true);
        GameState.BattleVisible(true);
        GameState.BattleVisible(false);
        Assert.That(seen.levels, Is.EqualTo(new[] { DisplayEffectLevel.High, DisplayEffectLevel.Low, DisplayEffectLevel.High }));
    }

    private sealed class Watcher : IDisplayEffectLevelChangeObserver
    {
        public readonly List<DisplayEffectLevel> levels = [];
        public void OnLevelChange(DisplayEffectLevel level) => levels.Add(level);
    }
}
