public class BattlePlaySpeedTest : BattleTest
{
    /// <summary>The button changes how fast the battle runs, below its pauses.</summary>
    [Test]
    public void TheChosenSpeedCountsAndPausesStayOnTop()
    {
        var speed = SpeedButton();
        BattleFramework.StartEnter();
        speed.OnPointerClick(new PointerEvent());
        Assert.That(EngineTime.timeScale, Is.EqualTo(1.5f));
        BattleFramework.BattlePause(true);
        speed.OnPointerClick(new PointerEvent());
        Assert.That(EngineTime.timeScale, Is.EqualTo(0));
        BattleFramework.BattlePause(false);
        Assert.That(EngineTime.timeScale, Is.EqualTo(2));
    }

    [Test]
    public void AScriptHurriesABattleWhateverThePlayerHasChosen()
    {
        SpeedButton();
        BattleFramework.SetSpeedUpMode(true);
        BattleFramework.StartEnter();
        ZT2BattlePlaySpeedButton.LoadState();
        Assert.That(EngineTime.timeScale, Is.EqualTo(2));
        BattleFramework.SetSpeedUpMode(false);
        Assert.That(EngineTime.timeScale, Is.EqualTo(1));
    }

    /// <summary>Once the way is free. Whoever comes then is fought at the chosen speed, and so is the next battle.</summary>
    [Test]
    public void ShipsThatOnlyFlyOnAreHurried()
    {
        SpeedButton();
        GivenShip("Flagship", hull: 1000, type: UnitType.Huge);
        Ship(0, 0, 0, "Flagship");
        BattleFramework.CreateBattleResultCondition("MoveUpArrive", "120");
        BattleFramework.StartEnter();
        BattleFramework.BattleStart();
        var speeds = new List<float>();
        for (var wave = 0; wave < 2; wave++)
        {
            var enemy = Ship(1, 0, 300);
            speeds.Add(SpeedAfterAFrame());
            enemy.Delete();
            speeds.Add(SpeedAfterAFrame());
        }

        BattleFramework.BattleStop((int)BattleResult.Win);
        BattleFramework.StartEnter();
        speeds.Add(EngineTime.timeScale);
        Assert.That(speeds, Is.EqualTo((float[])[1, 2, 1, 2, 1]));

        static float SpeedAfterAFrame()
        {
            RunFrames();
            BattleFramework.BattleUpdate();
            return EngineTime.timeScale;
        }
    }

    [Test]
    public void AFastBattleHasTheEffectsThatWereChosenForIt()
    {
        var speed = SpeedButton();
        ZTOption.displayEffectLevel.Set(DisplayEffectLevel.Low);
        SystemOptionHelper.Init();
        speed.OnPointerClick(new PointerEvent());
        var seen = new List<DisplayEffectLevel> { SystemOptionHelper.displayEffectLevel };
        ZTOption.displayEffectLevelFastSpeed.Set(DisplayEffectLevel.PowerSaving);
        for (var click = 0; click < 3; click++)
        {
            speed.OnPointerClick(new PointerEvent());
            seen.Add(SystemOptionHelper.displayEffectLevel);
        }

        GameState.BattleQuit();
        seen.Add(SystemOptionHelper.displayEffectLevel);
        const DisplayEffectLevel usual = DisplayEffectLevel.Low, saving = DisplayEffectLevel.PowerSaving;
        Assert.That(seen, Is.EqualTo((DisplayEffectLevel[])[usual, saving, usual, saving, usual]));
    }

    private static Button SpeedButton()
    {
        new SceneObject("Camera") { tag = "MainCamera" }.Add<Camera>();
        var screen = Resources.Load<SceneObject>("GUI/Prefab/BattleScreen")!.Copy(Resources.Load<SceneObject>("GUI/Skin/Screen")!.Copy().transform);
        screen.Get<BattleScreen>()!.buttons.isActive = true;
        ZT2BattlePlaySpeedButton.hasAllSteps = true;
        return screen.GetBelow<ZT2BattlePlaySpeedButton>()!.button;
    }
}
